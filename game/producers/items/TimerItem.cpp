/*
 * Turns a building that is still under construction into a usable one. InitItem either shows a
 * finished building quietly or lets its timed work go on, and a tap goes to that work until the
 * building is ready. OnWorkDone and MakeReadyItem both finish it through MakeReady, which sets
 * isItemReady. The methods that give XP, coins, event points and the discovery entry test this
 * flag, so MakeReady has to run before them.
 */
#include "game/producers/items/TimerItem.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/workers/SpineWorker.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/Lessons.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/shop/balloons/BalloonHelper.h"

namespace com::brenk::merge_game {

REGISTER(TimerItem)

namespace {
constexpr const char* kHasGivenEventPoint = "HasGivenEventPoint";

// The player is learning what gnomes are for: they are to build it, and nobody else.
bool IsLeftToGnomes() { return IsPast(Lesson::Shortcuts) && !IsPast(Lesson::Shortcuts, 1); }

}  // namespace

// --- From one start of the game to the next ---

void TimerItem::InitItem(BaseCell& cell, const FieldMap* data) {
    BaseItem::InitItem(cell, data);
    // An empty Celebration leaves castle, balloon and particles alone, so a building that was
    // finished earlier only gets its looks back. As the flag is already true, MakeReady doesn't
    // add it to the discoveries again.
    if (isItemReady) return MakeReady({});
    work->GoOn();
    ShowScaffold();
    work->ShowBadge();
    if (WaitsForWorker() && !IsLeftToGnomes() && BaseItemPopup::LeavesRoom()) work->Offer();
}

void TimerItem::Remember(Memory memory) {
    BaseItem::Remember(memory);
    memory.Keep("IsItemReady", isItemReady);
    // The work and the event point mark matter only until the building is ready, so a finished one
    // keeps neither.
    if (isItemReady) return;
    memory.KeepIfAny(kHasGivenEventPoint, hasGivenEventPoint);
    work->Remember(memory);
}

std::optional<DateTime> TimerItem::TakeEventPoint(FieldMap& saved) {
    const Json* end = saved.Find(SaveKeys().endTime);
    // Without an end time, or with either of the two keys there, the answer is nothing and `saved`
    // stays as it was.
    if (!end || !saved.Has("IsItemReady") || saved.Has(kHasGivenEventPoint)) return {};
    Countdown work;
    FromJson(*end, work);
    if (!work.IsOver()) return {};
    // The mark is set only together with an answer. With an end at 12:00, a call at 11:00 returns
    // nothing and marks nothing; one at 13:00 marks it and returns 12:00, not 13:00.
    saved[kHasGivenEventPoint] = true;
    return work.End();
}

// --- Taps and what is dropped on it ---

void TimerItem::OnItemClicked() {
    BaseItem::OnItemClicked();
    if (IsLeftToGnomes()) return;
    if (!isItemReady) return work->OnTap();
    // Below the top level, or when no castle is found, the pointer is null and the tap ends here.
    CastleBeauty* castle = IsReadyToPutInCastle() ? Ask(&CastleAndMineHelper::GetCastle, castleId) : nullptr;
    if (!castle) return;
    if (castle->Stars().IsMaxLevel()) return ToastMessageView::Tell("All its stars");  // it has to be dragged there
    castle->AddItemInCastle(*this);
}

// After a merge the player is asked at once whether to build what it made.
void TimerItem::OnItemMergeDone() {
    if (WaitsForWorker() && !BaseItemPopup::LastOpenPopup) work->Offer();
}

// --- Built ---

void TimerItem::OnWorkDone(bool isWhileAway) {
    if (!isWhileAway) SoundManager::Play(SFXType::BuildingConstructionDone);
    const bool isSeen = !isWhileAway;
    // This comes before the gifts below, since each of them does nothing while isItemReady is
    // false. Work that ended while the player was away skips sound and effects, but is still
    // reported and rewarded.
    MakeReady({isSeen, isSeen, isSeen});
    Report({.what = Doing::Build, .doneAt = work->DoneAt()});
    GiveXp();
    GiveMergeCoin();
    GiveEventPoint();
}

// Finishes the building without its work having run out: the castle and the particles react, but
// no balloon, XP, coins or event points are given here.
void TimerItem::MakeReadyItem() {
    MakeReady({.activeCastle = true, .isPlayParticle = true});
    if (!MyCell().IsBlock()) Report({Doing::GetBuilding});
    work->TellReady();
    MyCell().SaveData();
}

void TimerItem::MakeReady(Celebration how) {
    // The flag is set first because IsReadyToPutInCastle and AddToDiscovery below read it. The old
    // value tells a building that has just been finished from one that was ready before.
    const bool isNew = !std::exchange(isItemReady, true);
    if (how.activeCastle && IsReadyToPutInCastle()) Tell(&CastleAndMineHelper::ActivateCastle, castleId);
    if (how.isAddBalloon && level >= Ask(&BalloonHelper::GetFirstLevelItem, itemID))
        Tell(&BalloonHelper::AddBalloon, itemID, level);
    work->HideOffer();
    work->ShowBadge();
    ShowScaffold();
    if (how.isPlayParticle) VFXManager::Instance->PlaySpwanParticle(MyCell(), {}, 0);
    PlayInitAnimation(true);
    if (!MyCell().IsBlock()) animationConfig->SetGrayMaterial(false);
    if (isNew) AddToDiscovery();
}

void TimerItem::GiveXp() {
    if (isItemReady) BaseItem::GiveXp();
}
void TimerItem::GiveMergeCoin() {
    if (isItemReady) BaseItem::GiveMergeCoin();
}
void TimerItem::GiveEventPoint() {
    // Points that TakeEventPoint gave out while the board was only saved must not come a second
    // time.
    if (isItemReady && !hasGivenEventPoint) Tell(&AreaManager::OnItemDone, *this, work->DoneAt());
}
void TimerItem::AddToDiscovery() {
    if (isItemReady) BaseItem::AddToDiscovery();
}

// --- How it looks ---

void TimerItem::ShowScaffold() { scaffold->SetActive(work->IsUnderWay()); }

// The scaffold rises from the ground.
void TimerItem::OnWorkBegin() {
    // InitItem may have put the scaffold up already; without this check it would collapse and rise
    // again.
    if (scaffold->IsActive()) return;
    ShowScaffold();
    scaffold->SetLocalScale({1, 0, 1});
    ScaleTo(scaffold, 1, 0.4f);
}

void TimerItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    // Until it is built, grey wins over whatever material the caller asks for. In a blocked cell
    // the caller's material stays.
    const bool isGrey = !isItemReady && !MyCell().IsBlock();
    BaseItem::SetMaterial(isGrey ? ResourceManager::Instance->GrayScaleMaterial() : material, layer);
    work->ShowBadge();
}

void TimerItem::PlayUseWokerAnimation(const std::string&) { BaseItem::PlayUseWokerAnimation(WorkerAnimation::Hammer); }

}  // namespace com::brenk::merge_game
