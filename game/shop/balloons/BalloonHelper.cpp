/*
 * Keeps the balloons over the board: makes them from the save or for a newly made item, sells what
 * they carry and sends away what is no longer needed. The children of this object are themselves
 * the list, so Save writes whatever Balloons finds and has to follow each change. A new balloon
 * goes from AddBalloon through CanAddNewBalloon, QuietPlace and Make, and is saved before it
 * descends. A sale comes back from the balloon's offer into Sell.
 */
#include "game/shop/balloons/BalloonHelper.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/rewards/HandOut.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/realm/ClosedForGood.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/Lessons.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/market/Demand.h"

namespace com::brenk::merge_game {

REGISTER(BalloonHelper)

bool BalloonHelper::IsBalloonEnable() { return FirebaseRemoteConfig::IsFeatureEnable("BuildingBalloonEnable"); }

void BalloonHelper::OnStarted() {
    std::vector<BalloonSaveData> saved;
    FromText(PlayerPrefbsHelper::GetString(DataSaveKey(), ""), saved);
    // Goes through Make alone: neither the remote switch nor the price list is asked again, and no
    // sound or analytics event is repeated for a balloon that was already there.
    for (const BalloonSaveData& load : saved) Make(load);
    ItemUpgradeManager::Instance->RegisterOnItemUpgrade({this, &BalloonHelper::AddBalloonForCharacter});
    // Once a hero has come, nobody needs more pieces of him.
    Tell(&CharacterManager::RegisterOnCharacterAdded, {this, &BalloonHelper::SendAllAway});
}

// --- Balloons that bring something ---

std::vector<ItemBuyBalloon*> BalloonHelper::Balloons() const {
    auto balloons = object.GetAllBelow<ItemBuyBalloon>();
    // A leaving balloon may still be a child of this object. Left in the list, it would be saved
    // again and would keep a new one of the same kind from coming.
    std::erase_if(balloons, [](auto* balloon) { return balloon->IsLeaving(); });
    return balloons;
}

ItemBuyBalloon& BalloonHelper::Make(const BalloonSaveData& load) {
    auto& balloon = balloonPrefab.Copy(&object).Need<ItemBuyBalloon>();
    balloon.Init(load);
    return balloon;
}

void BalloonHelper::Save() {
    std::vector<BalloonSaveData> records;
    for (const auto* balloon : Balloons()) records.push_back(balloon->GetSaveData());
    PlayerPrefbsHelper::SetString(DataSaveKey(), ToText(records));
}

// Pieces of a hero; he himself isn't for sale.
void BalloonHelper::AddBalloonForCharacter(int itemId, int level, const ItemUpgradeManager::Cells&) {
    if (itemId != ItemIDConstant::Character && Ask(&CharacterManager::IsCharacterItem, itemId))
        AddBalloon(itemId, level);
}

bool BalloonHelper::IsOfUse(int itemId, int level) { return IsNeeded(itemId, level) && !IsIsleClosing(); }

bool BalloonHelper::CanAddNewBalloon(int itemId, int level) const {
    const auto* levels = balloonItemPurchaseValues->purchaseValue.Find(itemId);
    // An item or level without an entry in the price list never gets past this point. The search
    // for a like balloon passes over those that are leaving, so a new one may come while the old
    // one goes.
    return levels && levels->Has(level) && IsOfUse(itemId, level) &&
           std::ranges::none_of(Balloons(), [=](auto* balloon) { return balloon->HasSameBalloon(itemId, level); });
}

void BalloonHelper::AddBalloon(int itemId, int level) {
    if (!IsBalloonEnable() || isLessonRunning() || !CanAddNewBalloon(itemId, level)) return;
    ItemBuyBalloon& balloon = Make({QuietPlace(), itemId, level});
    // Saved before the descent, so a game that is closed while the balloon comes down still has
    // it; loading puts it on the ground at the same x and z.
    Save();
    balloon.ComeDown();
    Sounds::Play("Balloon");
    Tell(&AnalyticsEventManager::LogEvent_IAPBalloonData, itemId, level, "Triggered");
}

void BalloonHelper::SendAllAway() {
    for (auto* balloon : Balloons()) balloon->Leave();
    Save();
}

void BalloonHelper::SendNeedlessAway() {
    bool isAny = false;
    for (auto* balloon : Balloons()) {
        const BalloonSaveData load = balloon->GetSaveData();
        // The same question as for a new balloon, but without the price list: a balloon whose item
        // has lost its entry there may stay.
        if (IsOfUse(load.itemId, load.itemLevel)) continue;
        balloon->Leave();
        isAny = true;
    }
    if (isAny) Save();
}

// Where a balloon hides the fewest things, as near to the middle of what the player sees as possible.
vec3 BalloonHelper::QuietPlace() {
    const vec2 least(-1.2f, -0.5f), most(1.2f, 2.8f);  // of a balloon
    const auto* view = CameraMovement::Instance.Get();
    // Without a camera the last place serves again; before the first balloon that is the origin.
    if (!view) return pos;
    // Tries 15 points of the screen, three heights by five columns, with the middle column first
    // in each row. Only a strictly smaller count replaces the best, so a tie goes to the earlier
    // point: if (0.5, 0.42) hides 2 things and (0.38, 0.42) also hides 2, the first is kept.
    size_t fewest = SIZE_MAX;
    for (float down : {0.42f, 0.34f, 0.26f})
        for (float right : {0.5f, 0.38f, 0.62f, 0.26f, 0.74f}) {
            vec3 place = pos;
            view->GetHitPoint(place, vec2(right, down) * Screen::Size());
            const size_t hidden = Visitor::ThingsBehind(place, least, most);
            if (hidden < fewest) fewest = hidden, pos = place;
        }
    return pos;
}

// --- What they cost ---

int BalloonHelper::GetFirstLevelItem(int itemId) const {
    const auto levels = balloonItemPurchaseValues->purchaseValue.Get(itemId);
    const auto first = std::ranges::min_element(levels, {}, [](auto& level) { return level.first; });
    return first == levels.end() ? -1 : first->first;
}

BalloonItemBuyConfig BalloonHelper::PriceOf(int itemId, int level) const {
    return balloonItemPurchaseValues->purchaseValue.Get(itemId).Get(level);
}

void BalloonHelper::Sell(int itemId, int level, Ref<ItemBuyBalloon> balloon) {
    Rewards bought{{itemId, level}};
    // Has to come before Unload, as the reward starts from the balloon; if that is gone, it starts
    // from this object.
    HandOut(bought, balloon ? balloon->object : object, {.ifFull = IfFull::Float, .isBesideItsLike = true});
    if (balloon) balloon->Unload();
    // Only after Unload, when the sold balloon no longer counts; saved earlier, it would be back
    // after loading and could be sold again.
    Save();
    TellOfSale(itemId, level);
}

void BalloonHelper::TellOfSale(int itemId, int level) const {
    Tell(&AnalyticsEventManager::LogEvent_IAPBalloonData, itemId, level, "Success");
    Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Gems_spent_Balloon", "Aud_Gems_spent_Balloon___");
}

}  // namespace com::brenk::merge_game
