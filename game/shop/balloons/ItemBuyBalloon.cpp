/*
 * Shows one item with its price in gems and turns a tap into an offer. Init fills the balloon from
 * a record, and GetSaveData gives the record back with the present position. The sale itself runs
 * in BalloonHelper, which then calls Unload; OnPointerUp and OnWorldEnd have the whole list saved
 * again.
 */
#include "game/shop/balloons/ItemBuyBalloon.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/text/Constant.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/balloons/BalloonHelper.h"
#include "game/shop/balloons/SpecialOfferPopUp.h"

namespace com::brenk::merge_game {

REGISTER(ItemBuyBalloon)

// The saved height doesn't count: the balloon may still have been coming down.
void ItemBuyBalloon::Init(const BalloonSaveData& saved) {
    load = saved;
    object.SetPosition({saved.position.x, 0, saved.position.z});
    render->picture = ResourceManager::Instance->GetItemRender(load.itemId, load.itemLevel);
    // The price after the discount, in whole gems: for 99 gems and 25 percent, 99 * 25 / 100 is
    // cut to 24, which leaves 75.
    price->text =
        Text(Constant::GemsIcon, " ", Ask(&BalloonHelper::PriceOf, load.itemId, load.itemLevel).GetGemsCount());
}

BalloonSaveData ItemBuyBalloon::GetSaveData() const { return {object.Position(), load.itemId, load.itemLevel}; }

void ItemBuyBalloon::Unload() {
    render->object.SetActive(false);
    Leave();
}

void ItemBuyBalloon::OnPointerUp() {
    Visitor::OnPointerUp();
    Tell(&BalloonHelper::Save);
}

void ItemBuyBalloon::OnClick() {
    // Takes a copy of the load and a Ref to the balloon, as the balloon may be gone when the
    // window is answered.
    const auto sell = [item = load, balloon = Ref(this)] {
        Tell(&BalloonHelper::Sell, item.itemId, item.itemLevel, balloon);
    };
    if (auto* offer = GameplayUIManager::Find<SpecialOfferPopUp>())
        offer->Show(load.itemId, load.itemLevel, {BalloonHelper::Instance.Get(), sell});
    Tell(&AnalyticsEventManager::LogEvent_IAPBalloonData, load.itemId, load.itemLevel, "Attampted");
}

void ItemBuyBalloon::OnWorldEnd() {
    Leave();
    Tell(&BalloonHelper::Save);
}

}  // namespace com::brenk::merge_game
