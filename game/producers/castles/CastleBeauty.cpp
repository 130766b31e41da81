/*
 * Takes a castle through its life: buildings are put in until buildingCount is 0, a worker builds
 * it, and then crafting, handing out and resting follow each other in a circle. A few saved fields
 * hold that state: buildingCount, isFirstTimeConstructed, pendingReward and endTime. Look derives
 * the pictures, effects and badges from them, so a change of state is followed by Look or by
 * Blossom, which calls it. Feeding runs beside the circle and raises the stars, which decide the
 * craft's price, its rewards and the picture.
 */
#include "game/producers/castles/CastleBeauty.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/info/TutorialPointer.h"
#include "game/board/workers/SpineWorker.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Constant.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"
#include "game/producers/castles/CastleSite.h"
#include "game/producers/castles/CastleViews.h"
#include "game/producers/items/TimerItem.h"
#include "game/producers/work/EnergyPrice.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/balloons/BalloonHelper.h"

namespace com::brenk::merge_game {

REGISTER(CastleBeauty)

namespace {

constexpr float kFlightSeconds = 0.45f;
constexpr float kCraftSeconds = 2;

}  // namespace

// --- From one start of the game to the next ---

LargeItem::Records CastleBeauty::Keeping() {
    return {*DataManager::Instance, &DataManager::GetCastleData, &DataManager::SaveCastleData, "CastlePosition"};
}

void CastleBeauty::InitItem(BaseCell& cell, const FieldMap* data) {
    // These defaults come before the base call, so that what it restores can replace them and a
    // new castle starts with all its buildings lacking.
    buildingCount = noOfBuildingForCastle;
    stars.Begin(castleStarData);
    LargeItem::InitItem(cell, data);
    // The number needed may have changed since the record was written. A saved 7 where 5 are
    // needed becomes 5, so BuildingsPut gives 0 and not -2.
    buildingCount = std::clamp(buildingCount, 0, noOfBuildingForCastle);
    stars.Bound();
    site->LayOut(noOfBuildingForCastle);
    // A rest that ended while the game was closed is dropped; one that still runs needs its
    // routine again, as routines aren't saved.
    if (endTime) endTime->IsOver() ? endTime.reset() : rest.Restart(WaitUntilRested());
    work->GoOn();
    // Saved points may already be enough for another star. A castle not yet built must not come
    // here: it holds the points of its first star from the start and would rise too early.
    if (isFirstTimeConstructed) GoUp(0);
    Look();
    const bool canAsk = BaseItemPopup::LeavesRoom() && Ask(&CameraMovement::Shows, object.Position());
    if (!pendingReward.empty() || canAsk) ShowWaiting();
}

// The keys are the format of existing records, so a renamed one loses its value. WriteOnly entries
// follow from other fields and aren't read back.
void CastleBeauty::Remember(Memory memory) {
    LargeItem::Remember(memory);
    RememberWaiting(memory, "LastPeddingReward");
    memory.Keep("StarCount", stars.starNum);
    memory.Keep("CurrentCount", stars.currentPoint);
    memory.KeepIfAny("EndTimeForCastle", endTime);
    memory.WriteOnly("IsAllItemPut", IsAllItemPut());
    memory.WriteOnly("IsDeadCastle", !isFirstTimeConstructed && !work->IsUnderWay());
    memory.Keep("BuildingCount", buildingCount);
    memory.Keep("IsFirstTimeConstructed", isFirstTimeConstructed);
    work->Remember(memory);
}

// --- How it looks ---

const Picture& CastleBeauty::LookWith(int fullStars) const {
    // Star counts begin at 1 and indexes at 0. With five pictures, 0 and 1 full stars give index
    // 0, 3 gives index 2 and 6 gives index 4. There must be at least one picture.
    return starLooks.at(size_t(std::clamp(fullStars, 1, int(starLooks.size())) - 1));
}

// The site shows as soon as there is something to put on it. Before that one sees, in grey, what it will be.
bool CastleBeauty::IsSite() const {
    // A castle with all its buildings that waits for its worker is still a site, since 0 is less
    // than the number needed.
    if (isFirstTimeConstructed || work->IsUnderWay()) return false;
    return buildingCount < noOfBuildingForCastle ||
           AreaManager::Instance->IsCastlePutItemTypeItemIsReady(putItemID, putItemLevel);
}

// Safe to repeat, as everything is worked out from the current state. The order of the choices
// counts: built comes before work under way, and that before the site.
void CastleBeauty::Look() {
    const bool isBuilt = isFirstTimeConstructed, isAwake = !IsAnyCellBlocked(), isSite = IsSite();
    animationConfig->ItemSprite->picture = isBuilt              ? LookWith(stars.FullStars())
                                           : work->IsUnderWay() ? workLook
                                           : isSite             ? siteLook
                                                                : LookWith(1);
    if (isAwake) ShowAhead(isBuilt ? LookWith(stars.FullStars() + 1) : work->IsUnderWay() ? LookWith(1) : workLook);
    if (isAwake) animationConfig->SetGrayMaterial(!isBuilt && !isSite && !work->IsUnderWay());
    site->object.SetActive(isSite);
    site->Show(BuildingsPut(), ResourceManager::Instance->GetItemRender(putItemID, putItemLevel));
    questionTag->SetActive(isAwake && !IsAllItemPut());
    starRow->object.SetActive(isBuilt);
    starRow->Show(stars);
    // Rewards that wait to be collected count as ready too, since pendingReward isn't asked about
    // here.
    const bool isReady = isBuilt && isAwake && !isCrafting && !endTime;
    isReady ? effectRewardReady->Play() : effectRewardReady->Stop();
    isCrafting ? effectCraft->Play() : effectCraft->Stop();
    const bool isUntouched = isAwake && !isBuilt && BuildingsPut() == 0;
    isUntouched ? effectWhiteSmoke->Play() : effectWhiteSmoke->Stop();
    work->ShowBadge();
    TellBuildings();
}

// The top-level buildings of a castle's chain show whether it waits for them.
void CastleBeauty::TellBuildings() const {
    // A castle with all its stars still takes buildings, for coins, but they no longer show that
    // it waits for them.
    for (BaseCell* cell : AreaManager::Instance->GetSameTypeAllItemCell(putItemID, putItemLevel))
        if (auto* building = dynamic_cast<TimerItem*>(cell->Item()))
            building->ShowCastleWaits(!stars.IsMaxLevel() && Wants(*building));
}

// A picture that is drawn for the first time takes a moment, which would be felt amid the dust. So the next look stands
// there already, too pale to be seen.
void CastleBeauty::ShowAhead(const Picture& next) {
    constexpr float kUntilCalm = 2.5f;
    // Cancelled first, so that after several quick changes only the latest picture is set. The
    // delayed call holds its own copy of it.
    showAhead.Cancel();
    if (nextLook->picture != next)
        showAhead = DelayInGameTime(kUntilCalm, {this, [=, this] { nextLook->picture = next; }});
}

// The castle's new look steps out of a cloud of dust.
void CastleBeauty::Blossom() {
    // Must be read before Look replaces it. Feeding that brings no new picture gives sparks but no
    // dust.
    const Picture before = animationConfig->ItemSprite->picture;
    Look();
    if (animationConfig->ItemSprite->picture != before) effectDust->Restart();
    effectSparks->Restart();
    Vfx()->PlayOnclickAnimationWithoutSound();
}

void CastleBeauty::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    LargeItem::SetMaterial(material, layer);
    Look();
}

// --- Taps and what is dropped on it ---

void CastleBeauty::OnItemClicked() {
    LargeItem::OnItemClicked();
    if (pointer->IsActive()) pointer->Hide({});
    // A tap does what the present stage calls for, and the checks below follow the order of the
    // castle's life. While it crafts, a tap does nothing more.
    if (isCrafting) return;
    if (!IsAllItemPut()) {
        if (auto* wishes = GameplayUIManager::Find<BuildCastlePopUp>()) wishes->Show(*this);
    } else if (!isFirstTimeConstructed) {
        work->OnTap();
    } else if (endTime) {
        if (auto* view = GameplayUIManager::Find<CastleLevelUpView>()) view->Show(*this);
    } else if (!pendingReward.empty()) {
        GiveRemainItems();
    } else {
        craftView->IsActive() ? craftView->Hide() : ShowCraftView();
    }
}

// True means that the castle has dealt with the item, even if AddItemInCastle sent it back to its
// place. False is for items of another chain.
bool CastleBeauty::TakeDelivery(BaseItem& item) {
    if (item.MyItemID() != putItemID) return false;
    AddItemInCastle(item);
    return true;
}

bool CastleBeauty::Wants(const BaseItem& item) const {
    if (IsAnyCellBlocked() || item.MyItemID() != putItemID) return false;
    if (!isFirstTimeConstructed) return !IsAllItemPut() && item.IsReadyToPutInCastle();
    return item.IsItemReadyToGiveAnySystem();
}

void CastleBeauty::AddItemInCastle(BaseItem& item) {
    if (!Wants(item)) return item.ResetItemPosition();
    isFirstTimeConstructed ? FeedToCastle(item) : PutBuildingInCastle(item);
}

// --- Built of buildings ---

void CastleBeauty::PutBuildingInCastle(BaseItem& building) {
    // Read before the item leaves its cell, because the flight starts from there.
    const vec3 from = building.object.Position();
    building.MyCell().RemoveItem(nullptr, 0);
    --buildingCount;
    SaveItem();
    Look();
    // The count has already gone down, so the new building has the last taken index: with 5
    // needed, the first one makes BuildingsPut 1 and goes to place 0. Look has to come first,
    // since it makes that building visible.
    site->Place(BuildingsPut() - 1).FlyIn(from);
    if (IsAllItemPut()) work->Offer();
}

bool CastleBeauty::WaitsForWorker() const {
    return IsAllItemPut() && !isFirstTimeConstructed && !IsAnyCellBlocked() && !work->IsUnderWay();
}

void CastleBeauty::OnWorkDone(bool isWhileAway) {
    // Set before the rest, because Look and AddToDiscovery both ask for it.
    isFirstTimeConstructed = true;
    // Begin stored exactly the points of the first star, so this uses them up and leaves 0 towards
    // the second.
    stars.Rise();  // the first one comes with the castle itself
    isWhileAway ? Look() : Blossom();
    AddToDiscovery();
    Report({.what = Doing::Build, .doneAt = work->DoneAt()});
    if (!isWhileAway) SoundManager::Play(SFXType::BuildingConstructionDone);
}

void CastleBeauty::AddToDiscovery() {
    if (isFirstTimeConstructed) LargeItem::AddToDiscovery();
}

void CastleBeauty::PlayUseWokerAnimation(const std::string&) {
    LargeItem::PlayUseWokerAnimation(WorkerAnimation::Hammer);
}

// --- Fed for stars ---

// A castle that has all its stars gives coins for the building.
void CastleBeauty::FeedToCastle(BaseItem& item) {
    // Levels beyond the table earn its last entry: with three entries, level 5 reads index 2. The
    // table must not be empty, or at() throws. The level is read before the item is removed.
    const int points = itemPutPoint.at(size_t(std::min(item.Level(), int(itemPutPoint.size()) - 1)));
    item.MyCell().RemoveItem(&MyCell(), kFlightSeconds);
    if (stars.IsMaxLevel()) return Give(Counted::Coins, points, *this);
    GoUp(points);
    Vfx()->PointAnimation(Constant::StarIcon, points, 0.35f);
    // Waits as long as the item flies, so that the castle changes when it arrives. Points and
    // stars have already counted by then.
    DelayInGameTime(kFlightSeconds, {this, &CastleBeauty::Blossom});
    // GoUp saves only when a star is gained; this keeps the points in the other case as well.
    SaveItem();
}

// By one star at a time; what is left of the points counts for the next one later.
void CastleBeauty::GoUp(int points) {
    // With 8 points of 10, feeding 15 makes 23: one star is taken for 10 and 13 stay, even if the
    // next star needs fewer. Full stars are compared, not the result of Rise, because the last
    // star fills without a rise.
    const int before = stars.FullStars();
    stars.currentPoint += points;
    stars.Rise();
    if (stars.FullStars() == before) return;
    SaveItem();
    if (stars.IsMaxLevel()) Tell(&BalloonHelper::SendNeedlessAway);
    if (auto* view = GameplayUIManager::Find<CastleNextLevelView>()) view->Show(*this);
}

// --- Crafting ---

void CastleBeauty::ShowCraftView() { craftView->Show(stars.Current().energy); }

void CastleBeauty::OnCraftButtonClick() {
    const bool canCraft = isFirstTimeConstructed && !isCrafting && !endTime && pendingReward.empty();
    // UseWorker stands last because it takes a worker, which must not happen when energy is short.
    if (canCraft && HasEnergyFor(stars.Current().energy) && UseWorker(true)) OnCraftUseWorkerSuccess();
}

Rewards CastleBeauty::Animals(int fullStars, bool areMet) const {
    Rewards animals;
    // Full stars are counted from 1 and the table from 0, so 3 full stars read entry 2; 0 and 1
    // both read entry 0. An entry with a count of 2 adds its animal twice.
    for (const auto& [itemId, animalLevel, count] : metaAnimalConfig.Get(std::max(0, fullStars - 1)))
        if (Ask(&DiscoveryManager::IsItemDiscovered, itemId, animalLevel) == areMet)
            animals.insert(animals.end(), size_t(count), {itemId, animalLevel});
    return animals;
}

// The crafted rewards are saved together with their price, and seen when the worker is done.
void CastleBeauty::OnCraftUseWorkerSuccess() {
    const int energy = stars.Current().energy;
    craftView->Hide();
    // The worker is already taken here, so a failed payment has to free him.
    if (!PayEnergy(energy, *this)) return FreeWorker(false);
    Report({.what = Doing::Craft, .energy = energy});
    pendingReward = stars.GetReward();
    Append(pendingReward, Animals(stars.FullStars(), true));
    // This flag isn't saved. If the game closes during the craft, the castle comes back with its
    // rewards waiting and no craft running.
    isCrafting = true;
    SaveItem();
    Look();
    ShakeScale(ItemSprite(), kCraftSeconds, 0.06f, 8);
    DelayInGameTime(kCraftSeconds, {this, &CastleBeauty::CraftedCastle});
}

void CastleBeauty::CraftedCastle() {
    // Cleared before the calls below, since both Look and ShowWaiting treat a crafting castle
    // differently.
    isCrafting = false;
    FreeWorker(false);
    Look();
    ShowWaiting();
}

// Shows what the castle has to give; else asks whether to craft.
void CastleBeauty::ShowWaiting() {
    if (!isFirstTimeConstructed || isCrafting || endTime || IsAnyCellBlocked()) return;
    pendingRewardView->Show(pendingReward);
    if (pendingReward.empty()) ShowCraftView();
}

void CastleBeauty::GiveRemainItems() {
    const bool isFull = !AreaManager::Instance->IsAnyEmptyCell();
    if (isFull) ShakeScale(ItemSprite(), 0.2f, 0.1f);
    const auto outcome =
        GiveAll(pendingReward,
                {.isMadeReady = false, .ifFull = isFull ? IfFull::Tell : IfFull::StayQuiet, .sound = SFXType::None});
    // With something left over, the castle doesn't rest yet: the rest is saved and the next tap
    // tries again.
    if (outcome != HandedOut::All) return SaveItem();
    Tell(&AnalyticsEventManager::LogEvent_Castle_RewardCollect, itemID, level, stars.starNum);
    Report({Doing::EmptyCastle});
    BuildingCastle();
}

// --- Its rest ---

void CastleBeauty::BuildingCastle() {
    // The end time is saved below, so the rest also passes while the game is closed.
    endTime.emplace().Begin(timeToReBuildCastle);
    rest.Restart(WaitUntilRested());
    SaveItem();
    Look();
}

Routine CastleBeauty::WaitUntilRested() {
    co_await TickUntil(*this, *endTime, {});
    BuiltCastleForCraft();
}

void CastleBeauty::EndRest() {
    if (!endTime) return;
    // The routine waits on the value inside endTime, so it must stop before BuiltCastleForCraft
    // empties that.
    rest.Stop();
    BuiltCastleForCraft();
}

void CastleBeauty::BuiltCastleForCraft() {
    endTime.reset();
    SaveItem();
    Look();
}

}  // namespace com::brenk::merge_game
