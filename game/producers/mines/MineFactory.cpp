/*
 * Runs a mine through its cycle: dig, collect, and build up again once all digs are used. A tap
 * opens the HarvestView, whose button sends a worker; after the dig MineTree takes the energy and
 * leaves rewards waiting, and the next tap hands them out. When the last dig is collected, taps go
 * to TimedWork, which reports back through OnWorkDone. The three counters and isCutMineDone decide
 * between them what a tap does and which picture is shown, and all of them are saved.
 */
#include "game/producers/mines/MineFactory.h"

#include "game/board/find/FindAction.h"
#include "game/board/workers/SpineWorker.h"
#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/producers/castles/CastleStars.h"
#include "game/producers/hints/HarvestView.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

REGISTER(MineFactory)

namespace {

constexpr float kDigSeconds = 1;
constexpr float kChangeSeconds = 0.5f;  // to shrink, and again to grow

}  // namespace

// --- From one start of the game to the next ---

LargeItem::Records MineFactory::Keeping() {
    return {*DataManager::Instance, &DataManager::GetMineData, &DataManager::SaveMineData, "Pos", "Position"};
}

// A mine that nobody has touched draws anew what it will give.
void MineFactory::InitItem(BaseCell& cell, const FieldMap* data) {
    LargeItem::InitItem(cell, data);
    // The star comes first, since Star() uses it as an index and the next two limits are read from
    // that entry. There must be at least one entry in starConfigs, or the upper bound would fall
    // below 0.
    currentStarNum = std::clamp(currentStarNum, 0, int(starConfigs.size()) - 1);
    currentMineCount = std::clamp(currentMineCount, 0, Star().mineCountForOneBuild);
    currentBuildCount = std::clamp(currentBuildCount, 0, int(Star().buildCountForFillStar));
    // Rewards can only wait if the last dig still has an entry. With no digs the key is -1, which
    // PrepareReward never creates, so the flag is dropped.
    isCutMineDone = isCutMineDone && pendingRewards.Has(currentMineCount - 1);
    harvestView->SetFillCount(Star().mineCountForOneBuild);
    // Work that ended while the game was closed calls OnWorkDone from here, which changes the
    // counters and rewards. So this needs the clamped values, and has to come before Look.
    work->GoOn();
    // None of the counters is negative after the clamps, so the sum is 0 only when each of them
    // is.
    if (currentMineCount + currentBuildCount + currentStarNum == 0) {
        PrepareReward();
        SaveItem();
    }
    Look();
    ShowWaiting();
}

void MineFactory::Remember(Memory memory) {
    LargeItem::Remember(memory);
    memory.Keep("MineCurrentCount", currentMineCount);
    memory.Keep("LastPeddingReward", pendingRewards);
    memory.Keep("BuildCurrentCount", currentBuildCount);
    memory.Keep("StarCount", currentStarNum);
    memory.Keep("isCutMine", isCutMineDone);
    work->Remember(memory);
}

// Shares out among the digs all that the mine gives until it is worked out.
void MineFactory::PrepareReward() {
    pendingRewards.clear();
    Rewards all = Star().rewardData ? Star().rewardData->GetRewards() : Rewards();
    Random::Shuffle(all);
    const auto& counts = Star().itemCount;
    for (size_t i = 0; i < size_t(Star().mineCountForOneBuild); ++i) {
        const int share = i < counts.size() ? counts[i] : 0;
        // With itemCount {2, 1}, three digs and six rewards, the first dig gets 2, the second the
        // remaining 4 and the third none. A last count of 0 does not take the rest.
        const bool takesTheRest = i + 1 == counts.size() && share > 0;
        pendingRewards[int(i)] = TakeFirst(all, takesTheRest ? int(all.size()) : share);
    }
}

// --- How it looks ---

bool MineFactory::IsWorkedOut() const {
    // Such a mine has to be built up before its first dig, though no dig has been used. Rewards
    // that still wait keep any mine from counting as worked out, so no building starts before they
    // are collected.
    const bool isRuin = isFirstTimeRebuild && currentBuildCount == 0 && currentStarNum == 0;
    return !isCutMineDone && (isRuin || currentMineCount >= Star().mineCountForOneBuild);
}

const Picture& MineFactory::LookNow() const {
    // The work is asked first: a mine being built up still counts as worked out, because its digs
    // are reset only in OnWorkDone.
    return work->IsUnderWay() ? buildingSprite : IsWorkedOut() ? brokenmineSprite : mineSprite;
}

void MineFactory::Look() {
    animationConfig->ItemSprite->picture = LookNow();
    starRow->object.SetActive(!IsWorkedOut() && !IsAnyCellBlocked());
    // Stars are counted from 0 here but shown from 1. One build out of 4 fills a quarter of the
    // next star.
    starRow->Show(currentStarNum + 1, float(currentBuildCount) / Star().buildCountForFillStar);
    harvestView->SetFillBar(Star().mineCountForOneBuild - currentMineCount);
    work->ShowBadge();
}

// The mine sinks into the ground, and comes up as what it is now.
Routine MineFactory::Change() {
    co_await ScaleTo(ItemSprite(), 0, kChangeSeconds).With(Ease::InBack);
    Look();
    co_await ScaleTo(ItemSprite(), 1, kChangeSeconds);
}

void MineFactory::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    LargeItem::SetMaterial(material, layer);
    Look();
}

std::vector<Rewards*> MineFactory::Waiting() {
    std::vector<Rewards*> all;
    for (auto& entry : pendingRewards) all.push_back(&entry.second);
    return all;
}

void MineFactory::ShowWaiting() {
    // The dig has already been counted, so its rewards lie one below the counter: after the third
    // dig, under key 2.
    if (isCutMineDone) pendingRewardView->Show(pendingRewards[currentMineCount - 1]);
}

// --- Taps ---

void MineFactory::OnItemClicked() {
    LargeItem::OnItemClicked();
    if (isMining || IsAnyCellBlocked()) return;
    if (isCutMineDone) return GiveRemainItems();
    if (IsWorkedOut()) return work->OnTap();
    // The counter is also the key of the next dig, so this previews what that one will bring.
    harvestView->IsActive() ? harvestView->Hide()
                            : harvestView->Show(Star().energy, pendingRewards.Get(currentMineCount));
}

// --- Digging ---

void MineFactory::OnMineButtonClick() {
    if (isMining || isCutMineDone || IsWorkedOut()) return;
    // Energy is checked before a worker is asked for, so a lack of it ties nobody up. Nothing is
    // paid yet.
    if (HasEnergyFor(Star().energy) && UseWorker(true)) OnWorkerUseSuccess();
}

void MineFactory::OnWorkerUseSuccess() {
    isMining = true;
    harvestView->Hide();
    SoundManager::Play(SFXType::Mine);
    stones->Play();
    ShakeScale(ItemSprite(), kDigSeconds, 0.06f, 8);
    DelayInGameTime(kDigSeconds, {this, &MineFactory::MineTree});
}

// The energy is paid in the moment that brings what was dug for. It may have gone elsewhere by then.
void MineFactory::MineTree() {
    // Reset before the payment can fail, or the mine would ignore every later tap.
    isMining = false;
    stones->Stop();
    FreeWorker(false);
    const int energy = Star().energy;
    // Without payment the dig does not count: the worker is free again, and the same rewards stay
    // for the next try.
    if (!PayEnergy(energy, *this)) return;
    ++currentMineCount;
    isCutMineDone = true;
    harvestView->SetFillBar(Star().mineCountForOneBuild - currentMineCount);
    ShowWaiting();
    SaveItem();
    Report({.what = Doing::DigMine, .energy = energy});
}

void MineFactory::GiveRemainItems() {
    const int dig = currentMineCount - 1;
    // Unless everything was handed out, the entry and the flag stay, and the next tap tries again.
    // The state is saved either way.
    if (GiveAll(pendingRewards[dig], {}) == HandedOut::All) {
        pendingRewards.Remove(dig);
        isCutMineDone = false;
        GiveExperience(Star().xp);
        Report({Doing::EmptyMine});
        // Only meaningful after the flag is cleared, as IsWorkedOut is false while it is set.
        if (IsWorkedOut()) change.Restart(Change());
    }
    SaveItem();
}

// --- Built up again ---

int MineFactory::WorkSeconds() const {
    const auto& seconds = Star().rebuildTimeInSecond;
    // Builds beyond the list use its last time: with {60, 120} the third build also takes 120
    // seconds. An empty list means no time at all.
    return seconds.empty() ? 0 : seconds[std::min(size_t(currentBuildCount), seconds.size() - 1)];
}

bool MineFactory::WaitsForWorker() const { return IsWorkedOut() && !IsAnyCellBlocked() && !work->IsUnderWay(); }

// With its last star the mine goes on for ever.
void MineFactory::OnWorkDone(bool isWhileAway) {
    currentMineCount = 0;
    // If a star needs 3 builds, the first two only raise the count; the third sets it back to 0
    // and moves on to the next star.
    if (float(++currentBuildCount) >= Star().buildCountForFillStar) {
        currentBuildCount = 0;
        currentStarNum = std::min(currentStarNum + 1, int(starConfigs.size()) - 1);
    }
    // Drawn after the star may have changed, because the rewards and the number of digs come from
    // the current one.
    PrepareReward();
    harvestView->SetFillCount(Star().mineCountForOneBuild);
    // While the game loads, InitItem calls Look itself right after GoOn, so nothing has to be
    // animated.
    if (!isWhileAway) {
        change.Restart(Change());
        SoundManager::Play(SFXType::BuildingConstructionDone);
    }
    Report({.what = Doing::BuildUp, .doneAt = work->DoneAt()});
}

void MineFactory::PlayUseWokerAnimation(const std::string& workerAnimation) {
    LargeItem::PlayUseWokerAnimation(IsWorkedOut() ? WorkerAnimation::Hammer : workerAnimation);
}

namespace {

// Shows the first mine.
class MineFindAction : public FindAction {
public:
    bool FindTask() override {
        // The pointer is null when there is no such mine, and then PointAt gets no cell.
        const MineFactory* mine = Ask(&CastleAndMineHelper::GetMine, 0);
        return PointAt(mine ? &mine->MyCell() : nullptr);
    }
    FIELDS_OF(FindAction)
};
REGISTER_KIND(MineFindAction, FindAction)

}  // namespace

}  // namespace com::brenk::merge_game
