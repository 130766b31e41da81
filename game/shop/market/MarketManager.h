#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/realm/Realm.h"
#include "game/shop/market/MarketTabData.h"

namespace com::brenk::merge_game {

// Keeps a board's market: what is there now, how often it was bought, and when there are new things. Each board has a
// table of its own.
class MarketManager : public Manager<MarketManager> {
public:
    // --- What there is ---
    const std::vector<MarketCoinSlotConfig>& GetCoinTabData() const { return marketTabData->marketCoinSlotData->packs; }
    std::vector<MarketGoods> GetItemTabData(MarketTabType tab);  // for this player; what is drawn by lot is kept
    bool HasFreeChest(MarketTabType tab) const;                  // that waits for him
    bool HasFreeChest() const;
    int GetPurchaseAmount(int castleId, int castleItemLevel) const {
        return marketHousesCoinPurchaseValues->GetPurchaseAmount(castleId, castleItemLevel);
    }
    int GetSeasonalEventtPurchaseValue(int level) const {
        return marketHousesCoinPurchaseValues->GetSeasonalEventtPurchaseValue(level);
    }

    // Counts a purchase towards its limit, unless there are new things by now. The caller hands out what was bought.
    void CountPurchase(MarketGoods& sold);

    // --- New things ---
    Countdown EndTime() const { return data.endTime; }
    TimeSpan MarketResetReaminTime() const { return data.endTime.Left(); }
    void ResetMarket();  // at once; the next ones come after a whole period

    bool IsFreeChestReady() const;  // lessons have told of it

    void OnStarted() override;

    FIELDS_OF(Manager<MarketManager>, resetHour, freeChestLesson, marketHousesCoinPurchaseValues, marketTabData)

protected:
    virtual bool IsSold(const MarketGoods& goods) const;  // to this player
    virtual void TellOfPurchase(const MarketGoods& sold) const;
    virtual void TellOfReset() const;

private:
    void Load();
    void Restock(DateTime end);
    Routine WaitForNewThings();
    void Save() { Realm::Here().SaveMarketData(ToText(data)); }
    TimeSpan Period() const { return TimeSpan::Hours(std::max(resetHour, 1)); }
    MarketGoods GoodsIn(MarketTabType tab, const std::shared_ptr<MarketItemSlotConfig>& slot) const;
    const MarketSlotSaveDataConfig* GetSaveItem(MarketTabType tab, int slotId) const;  // none: nobody has seen it yet

    int resetHour = 6;
    std::optional<int> freeChestLesson;  // that tells of it; none: it is there from the beginning
    std::shared_ptr<MarketHousesPurchaseValues> marketHousesCoinPurchaseValues =
        std::make_shared<MarketHousesPurchaseValues>();
    std::shared_ptr<MarketTabData> marketTabData = std::make_shared<MarketTabData>();

    MarketDataConfig data;
    int restocks = 0;  // since the scene began
};

}  // namespace com::brenk::merge_game
