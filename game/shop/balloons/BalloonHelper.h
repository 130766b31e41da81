#pragma once

#include "game/board/merge/ItemUpgradeManager.h"
#include "game/shop/balloons/ItemBuyBalloon.h"

namespace com::brenk::merge_game {

// What a thing costs that comes by balloon.
struct BalloonItemBuyConfig {
    int gemsPurchaseCount = 100;
    bool isActiveOffer = false;  // the window tells of the discount
    int offerPercentage = 0;     // which counts in either case

    int GetGemsCount() const { return gemsPurchaseCount - gemsPurchaseCount * offerPercentage / 100; }

    FIELDS(gemsPurchaseCount, isActiveOffer, offerPercentage)
};

// Everything that may come by balloon: item id → level.
struct BalloonItemPurchaseValues {
    OrderedMap<int, OrderedMap<int, BalloonItemBuyConfig>> purchaseValue;
    FIELDS(purchaseValue)
};

// The balloons over the board. Whoever has built a house, or has made a piece of a hero, is offered another one like it
// for gems. The balloons are children of this object, and what is saved is always their list.
class BalloonHelper : public Manager<BalloonHelper> {
public:
    static bool IsBalloonEnable();

    void AddBalloon(int itemId, int level);                         // unless there is one like it already
    int GetFirstLevelItem(int itemId) const;                        // the lowest level that is sold; -1: none
    BalloonItemBuyConfig PriceOf(int itemId, int level) const;      // the usual one for what isn't sold any more
    void Sell(int itemId, int level, Ref<ItemBuyBalloon> balloon);  // `balloon` may be gone by now
    void SendNeedlessAway();                                        // balloons with what is of no use any more
    void Save();

    virtual std::string DataSaveKey() const { return "balloonsdata"; }

    void OnStarted() override;

    FIELDS_OF(Manager<BalloonHelper>, balloonPrefab, balloonItemPurchaseValues)

protected:
    virtual void TellOfSale(int itemId, int level) const;

private:
    void AddBalloonForCharacter(int itemId, int level, const ItemUpgradeManager::Cells&);
    void SendAllAway();
    static bool IsOfUse(int itemId, int level);
    bool CanAddNewBalloon(int itemId, int level) const;
    std::vector<ItemBuyBalloon*> Balloons() const;  // that aren't leaving
    ItemBuyBalloon& Make(const BalloonSaveData& load);
    vec3 QuietPlace();

    Template balloonPrefab;
    std::shared_ptr<BalloonItemPurchaseValues> balloonItemPurchaseValues =
        std::make_shared<BalloonItemPurchaseValues>();
    vec3 pos{0};  // where the last one came down
};

}  // namespace com::brenk::merge_game
