/*
 * Keeps a budget of seconds that building uses up, stores what is left with the item and shows it
 * as a bar or in figures. The worker signs on with WorkerHelper when he is set up or his material
 * changes, and signs off when he leaves or is destroyed. UseWorker spends the budget; when nothing
 * is left, the reward is handed out and he is taken from his cell.
 */
#include "game/board/workers/InstantWorker.h"

#include "game/board/cells/Area.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/rewards/HandOut.h"
#include "game/board/workers/BuilderTimerView.h"
#include "game/board/workers/WorkerHelper.h"

namespace com::brenk::merge_game {

REGISTER(InstantWorker)

namespace {
constexpr float kJumpSeconds = 0.45f;
constexpr float kWorkSeconds = 0.5f;
constexpr float kJumpHeight = 1.5f;
}  // namespace

void InstantWorker::InitItem(BaseCell& cell, const FieldMap* data) {
    // The full budget stands unless the base call puts another value in its place, so it has to be
    // set before that call. The clamp comes after it, to turn a negative result into 0.
    remainTime = timeInSeconds;
    BaseItem::InitItem(cell, data);
    remainTime = std::max(0, remainTime);
    Register();
    ShowBudget();
}

void InstantWorker::Remember(Memory memory) {
    BaseItem::Remember(memory);
    memory.Keep("RemainTime", remainTime);
}

// `WorkerHelper` learns of an instant worker only when his cell isn't blocked.
void InstantWorker::Register() {
    if (!MyCell().IsBlock()) Tell(&WorkerHelper::AddInstantWokerValue, *this);
}

void InstantWorker::OnLeave() {
    Tell(&WorkerHelper::RemoveInstaceWorker, *this);
    BaseItem::OnLeave();
}

void InstantWorker::OnDestroyed() {
    // If OnLeave has already signed him off, this finds nothing to remove and raises no event.
    Tell(&WorkerHelper::RemoveInstaceWorker, *this);
    BaseItem::OnDestroyed();
}

void InstantWorker::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    BaseItem::SetMaterial(material, layer);
    // May run many times for one worker; AddInstantWokerValue skips those it already knows.
    Register();
}

void InstantWorker::OnItemClicked() {
    builderTimerView->IsActive() ? builderTimerView->Hide() : builderTimerView->Show(remainTime, timeInSeconds);
    BaseItem::OnItemClicked();
    Tell(&WorkerHelper::OnInstantWorkTap);
}

// The bar waits until the figures have closed.
void InstantWorker::ShowBudget() {
    if (!builderTimerView->IsActive()) return builderFillbar->Show(remainTime, timeInSeconds);
    // The new times go in before Hide, as the bar that follows the popup is filled from them.
    builderTimerView->SetPopUp(remainTime, timeInSeconds);
    builderTimerView->Hide();
}

// --- At work ---

void InstantWorker::UseWorker(int seconds, BaseCell& itemCell) {
    remainTime -= seconds;
    Tell(&WorkerHelper::OnInstantWorkUse);
    if (const BaseItem* built = itemCell.Item()) built->Report({Doing::UseInstantWorker});
    // A job may cost more than he has: with 20 seconds left, one of 30 gives -10 and ends him just
    // as 0 would.
    if (remainTime > 0) {
        ShowBudget();
        return MyCell().SaveData();
    }
    // The reward is handed out at the cell that was built on, not at the worker's own.
    GiveRemoveReward(itemCell);
    MyCell().RemoveItem(nullptr, 0.15f);
}

// Rewards that find no room float over the board.
void InstantWorker::GiveRemoveReward(BaseCell& itemCell) {
    if (!rewardData) return;
    Rewards drop = rewardData->GetRewards();
    HandOut(drop, itemCell, {.ifFull = IfFull::Float, .sound = SFXType::None, .delay = 0.7f});
}

void InstantWorker::AnimateInstantWorker(BaseItem& target) {
    const vec3 there = target.MyCell().Position();
    const vec3 from = object.Position();
    const auto& effects = *VFXManager::Instance;
    const auto way = [=, &effects](float time, vec3 home) {
        // `time` is the share of the whole way, which takes 2 * 0.45 + 0.5 = 1.4 seconds. At 0.25,
        // `part` is 0.35 s and the jump there is 0.78 done. From 0.45 s to 0.95 s `jump` is above
        // 1, and the clamp below keeps him at the target; then the way back starts again from 0.
        const float part = time * (2 * kJumpSeconds + kWorkSeconds);
        const bool isBack = part > kJumpSeconds + kWorkSeconds;
        const float jump = isBack ? (part - kJumpSeconds - kWorkSeconds) / kJumpSeconds : part / kJumpSeconds;
        const vec3 begin = isBack ? there : from, end = isBack ? home : there;
        const float t = std::clamp(jump, 0.f, 1.f);
        // 4 * t * (1 - t) is 0 at both ends and 1 halfway, so each jump peaks 1.5 above the
        // straight line.
        const vec3 place = glm::mix(begin, end, t) + vec3(0, kJumpHeight * 4 * t * (1 - t), 0);
        return ItemMover::Pose{place, isBack ? effects.easeOutCurve(t) : 1 - effects.easeInCurve(t)};
    };
    Mover().Perform(0, 2 * kJumpSeconds + kWorkSeconds, way,
                    {this, [this] { Vfx()->PlayOnclickAnimationWithSound(); }});
}

}  // namespace com::brenk::merge_game
