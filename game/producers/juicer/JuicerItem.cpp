/*
 * Runs a queue of juices in which the first is being pressed and the others wait. OnAddJuiceButton
 * takes the ingredients and fills the queue; when time is up, FillGlass moves the first juice's
 * reward to pendingReward and the next one starts. Time that passed unwatched is made up for by
 * CheckCompletedJuiceInQueue, both on loading and after a long sleep. A tap hands out what is
 * finished, or opens the view if nothing is.
 */
#include "game/producers/juicer/JuicerItem.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/timers/ItemTicker.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/producers/juicer/JuicerView.h"

namespace com::brenk::merge_game {

REGISTER(JuicerItem)

namespace {

constexpr const char* IDLE_ANIMTION = "Idle";
constexpr const char* ACTION_ANIMATION = "Action";

// A juice that is later than this was done while the game slept.
constexpr TimeSpan kLongestTick = TimeSpan::Seconds(5);

}  // namespace

// --- From one start of the game to the next ---

void JuicerItem::InitItem(BaseCell& cell, const FieldMap* data) {
    GivingItem::InitItem(cell, data);
    // A recipe that still exists renews its promise; for one that is gone, the promised reward
    // becomes ready at once. With a queue of 5 and 9 where 9 is gone, the reward of 9 waits for a
    // tap and only 5 stays. The ids must be erased after this loop, which needs them, and before
    // anything calls GetJuice()->, which would be null for them.
    for (const int id : juiceIdQueue) {
        if (const auto recipe = FindRecipe(recipeConfigs, id))
            promised[id] = recipe->reward;
        else if (const auto* reward = promised.Find(id))
            pendingReward.push_back(*reward);
    }
    std::erase_if(juiceIdQueue, [this](int id) { return !FindRecipe(recipeConfigs, id); });
    // A new juicer has 0 places and gets the default; a larger saved number, with bought places in
    // it, is kept.
    numberOfSlot = std::max(defaultSlotCount, numberOfSlot);
    CheckCompletedJuiceInQueue();
}

void JuicerItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    memory.Keep("QueueJuiceId", juiceIdQueue);
    memory.KeepIfAny("Promised", promised);
    memory.Keep("EndTime", endTime);
    RememberWaiting(memory);
    memory.Keep("NumberOfSlot", numberOfSlot);
}

// While nobody looked, each juice was begun when the one before it was done.
void JuicerItem::CheckCompletedJuiceInQueue() {
    // Asked before the loop, since the loop itself changes the answer.
    const bool isAnyDone = IsPressing() && endTime.IsOver();
    while (IsPressing() && endTime.IsOver()) {
        FillGlass();
        // Counts from the end of the last juice, not from now. If one ended at 10:00 and the next
        // take 5 and 10 minutes, then at 10:07 the first of these is done too and the other ends
        // at 10:15. Each round shortens the queue, so the loop ends.
        if (IsPressing()) endTime = endTime.End() + TimeSpan::Seconds(GetJuice()->timeInSeconds);
    }
    StartTimer();
    if (isAnyDone) SaveAndTell();
}

// --- Pressing ---

bool JuicerItem::OnAddJuiceButton(const RecipeConfig& recipe) {
    const bool isFull = int(juiceIdQueue.size()) >= numberOfSlot;
    // Fullness is tested first, so that a full juicer never uses up ingredients.
    if (isFull || !recipe.TakeIngredients()) {
        ToastMessageView::Tell(isFull ? "All juicer slots area full" : "Not enough ingredients!");
        return false;
    }
    juiceIdQueue.push_back(recipe.id);
    promised[recipe.id] = recipe.reward;
    // Only a juice that found the queue empty starts the clock; otherwise the one being pressed
    // would begin again.
    if (juiceIdQueue.size() == 1) SendToJuicer();
    SaveAndTell();
    return true;
}

void JuicerItem::SendToJuicer() {
    // Gives the first juice its full time from now on, unlike the catching up above.
    if (IsPressing()) endTime.Begin(GetJuice()->timeInSeconds);
    StartTimer();
}

void JuicerItem::StartTimer() {
    if (!IsPressing()) endTime = {};
    animationConfig->StartAnimations(IsPressing() ? ACTION_ANIMATION : IDLE_ANIMTION);
    IsPressing() ? pressing.Restart(JuicerTimer()) : pressing.Stop();
    SetUiPopUp();
}

Routine JuicerItem::JuicerTimer() {
    co_await TickUntil(*this, endTime, {});
    // A juice noticed 3 seconds late ends normally and the next one starts now. One noticed an
    // hour late goes through the catching up, so that the hour counts for the juices behind it as
    // well.
    const bool hasSlept = Clock::Now() - endTime.End() > kLongestTick;
    hasSlept ? CheckCompletedJuiceInQueue() : OnJuicerTimerComplete();
}

void JuicerItem::OnJuicerTimerComplete() {
    // Skipping and the popup can get here too, and FillGlass needs a juice in the queue.
    if (!IsPressing()) return;
    FillGlass();
    SendToJuicer();
    SaveAndTell();
}

// The button goes with the hourglass: a second tap meets it on its way out, when the next juice is being pressed.
void JuicerItem::OnSkipButton() {
    if (timeTicker->IsTicking()) OnJuicerTimerComplete();
}

void JuicerItem::FillGlass() {
    // The reward is taken before the erase, after which GetJuice means the next juice.
    pendingReward.push_back(GetJuice()->reward);
    juiceIdQueue.erase(juiceIdQueue.begin());
}

Recipe JuicerItem::GetQueued(size_t place) const {
    return place < juiceIdQueue.size() ? FindRecipe(recipeConfigs, juiceIdQueue[place]) : nullptr;
}

void JuicerItem::AddPurchasedQueueSlot(int value) {
    numberOfSlot += value;
    SaveAndTell();
}

void JuicerItem::SaveAndTell() {
    MyCell().SaveData();
    if (auto* view = GameplayUIManager::Find<JuicerView>()) view->Refresh(*this);
}

// --- What is seen over it, and what a tap does ---

// A finished juice hides how long the next one takes.
void JuicerItem::SetUiPopUp() {
    pendingRewardView->Show(pendingReward);
    if (IsPressing() && pendingReward.empty()) {
        if (!timeTicker->IsTicking()) timeTicker->Show(endTime, true);
    } else if (timeTicker->IsActive()) {
        timeTicker->StopTicking();
        timeTicker->Hide();
    }
}

void JuicerItem::OnItemClicked() {
    GivingItem::OnItemClicked();
    Tell(&CameraMovement::SetCameraPosition, MyCell().Position() + offset, Callback());
    if (pendingReward.empty()) {
        if (auto* view = GameplayUIManager::Find<JuicerView>()) view->Show(*this);
        return;
    }
    if (GiveAll(pendingReward, {}) == HandedOut::All) SetUiPopUp();
    // Saved whatever GiveAll answered, not only when everything was handed out.
    MyCell().SaveData();
}

}  // namespace com::brenk::merge_game
