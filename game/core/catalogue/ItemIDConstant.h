/*
 * Gives names to item ids that code refers to directly. The numbers have to match the ids in the
 * content, or code would act on a different chain.
 */
#pragma once

namespace com::brenk::merge_game {

// The item ids that the code knows by name.
struct ItemIDConstant {
    // The same value that GetIdFromName returns for an unknown name.
    static constexpr int None = -1;
    // 0 is a real id, so compare with None instead of testing for zero.
    static constexpr int Coin = 0;
    static constexpr int Gems = 1;
    static constexpr int Key = 2;
    static constexpr int Crystal = 3;
    static constexpr int InstantWorker = 4;
    static constexpr int Recipe = 5;
    static constexpr int Character = 6;
    static constexpr int Mine = 7;
    static constexpr int Castle = 8;
    // The numbers have gaps from here on, so they can't be walked through as a range.
    static constexpr int CropBag = 10;
    static constexpr int FreeChest = 12;
    static constexpr int CharacterChest = 13;
    static constexpr int corn = 14;
    static constexpr int SeasonalEventChest_NotToUseInItem = 93;  // the current season's, in reward tables
    static constexpr int SeasonalEventItem_NotToUseInItem = 94;
    static constexpr int MetaMarketChest = 108;
    static constexpr int MetaFreeChest = 111;
    static constexpr int Juice = 116;
    static constexpr int Droplet = 118;
    static constexpr int DragonItem = 119;
    static constexpr int Draconite = 120;
};

}  // namespace com::brenk::merge_game
