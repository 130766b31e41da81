#pragma once

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/shop/pixies/Pixi.h"

namespace com::brenk::merge_game {

// Shows a film, and gives one of its presents for it. Until then it shows a picture of each in turn.
class AdPixi : public Pixi {
public:
    // How energy is written among the presents. It is the energy that is spent on this board.
    static RewardConfig Energy(int amount) { return {ItemIDConstant::None, amount}; }
    static bool IsEnergy(const RewardConfig& present) { return present.itemID == ItemIDConstant::None; }
    static Picture PictureOf(const RewardConfig& present);

    // Pieces of a hero are always those of the next one.
    Rewards Presents() const;

    void Init(const Rewards& carried) override;
    void OnClick() override;

    FIELDS_OF(Pixi, iconImage)

private:
    Routine ShowPresents();

    Ref<SpriteRenderer> iconImage;
};

}  // namespace com::brenk::merge_game
