/*
 * Runs a dragon that drinks droplets, gives rewards for each meal and sleeps once all are eaten
 * and given. Its mood isn't stored as the truth but worked out by MoodNow from its cells, the
 * feeding flag, the pending rewards and the meals left; Look compares that with the mood last
 * shown and switches views and animation. Code that changes this state therefore has to call Look
 * afterwards. A single run, doing, holds the current animation routine, so starting one ends the
 * one before.
 */
#include "game/producers/dragons/DragonItem.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/board/timers/ItemTicker.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Constant.h"
#include "game/core/views/Lessons.h"
#include "game/goals/characters/HeroFigure.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/presentation/flights/MoveWithCurve.h"
#include "game/producers/items/CollectablesItems.h"

namespace com::brenk::merge_game {

REGISTER(DragonFeedView)
REGISTER(DragonItem)

namespace {

constexpr int kMostDrops = 5;  // that are seen
constexpr float kDrinkSeconds = 1;
constexpr float kJoySeconds = 0.8f;
constexpr float kNodSeconds = 1.6f;

}  // namespace

// --- From one start of the game to the next ---

LargeItem::Records DragonItem::Keeping() {
    return {*DataManager::Instance, &DataManager::GetDragonData, &DataManager::SaveDragonData, "DragonPosition"};
}

void DragonItem::InitItem(BaseCell& cell, const FieldMap* data) {
    meals = EachByItself(feedConfigs);
    // The full count must be set before the record is handed on, so that a dragon without one
    // starts with all its meals and a remembered count isn't overwritten.
    const int all = currentHarvestCount = int(meals.size());
    LargeItem::InitItem(cell, data);
    Tell(&ItemMovementHelper::RegisterOnItemPick, {this, &DragonItem::OnItemPicked});
    dragonFeedView->SetFillCount(all);
    // The meal table may have become shorter than the record: 6 meals remembered out of 4 become
    // 4.
    currentHarvestCount = std::clamp(currentHarvestCount, 0, all);
    rebuildCount = std::max(0, rebuildCount);
    // A new dragon has nothing to give yet, nor has one whose table couldn't be read when it woke.
    const auto isEmpty = [](const auto& meal) { return meal.second.empty(); };
    if (currentHarvestCount > 0 && std::ranges::all_of(savedRewards, isEmpty)) {
        SetInitialRewardData();
        SaveItem();
    }
    // The sleep may have run out while the game was closed, when no timer could wake the dragon.
    if (MoodNow() == Mood::Sleeping && endTime.IsOver()) WakeUp();
    AddToDiscovery();
}

void DragonItem::Remember(Memory memory) {
    LargeItem::Remember(memory);
    // These names are the keys in saved games; under a changed name, older records would no longer
    // be found.
    memory.Keep("HarvestCount", currentHarvestCount);
    memory.Keep("SavedReward", savedRewards);
    RememberWaiting(memory);
    memory.Keep("EndTime", endTime);
    memory.Keep("RebuildCount", rebuildCount);
}

// Until its land is awake, a dragon begins anew at each start.
void DragonItem::SaveItem() {
    if (!IsAnyCellBlocked()) LargeItem::SaveItem();
}

void DragonItem::AddToDiscovery() {
    if (!IsAnyCellBlocked()) LargeItem::AddToDiscovery();
}

// --- What it gives ---

std::vector<Rewards*> DragonItem::Waiting() {
    std::vector<Rewards*> all{&pendingReward};
    for (auto& [meal, rewards] : savedRewards) all.push_back(&rewards);
    return all;
}

void DragonItem::ShowWaiting() {
    if (MoodNow() == Mood::Giving) pendingRewardView->Show(pendingReward);
}

// Shares the rewards out evenly among the meals. Where they don't come out even, the later meals bring more.
void DragonItem::SetInitialRewardData() {
    Rewards all = reward ? reward->GetRewards() : Rewards();
    Random::Shuffle(all);
    savedRewards.clear();
    const int count = int(meals.size());
    // Each meal takes its share of what is left. 7 rewards over 3 meals give 7 / 3 = 2, then 5 / 2
    // = 2, then 3 / 1 = 3, so the last meal takes all that remains.
    for (int meal = 0; meal < count; ++meal) savedRewards[meal] = TakeFirst(all, int(all.size()) / (count - meal));
}

void DragonItem::GiveReward() {
    GiveAll(pendingReward, {.isMadeReady = false, .ifFull = IfFull::StayQuiet, .sound = SFXType::None});
    // Sleep starts only if the rewards are all gone, so this follows GiveAll; it comes before the
    // save so that the end time is recorded too.
    SleepIfSated();
    SaveItem();
    Look();
}

// --- Taps, and water that is dropped on it ---

DragonItem::Mood DragonItem::MoodNow() const {
    // The order of the checks decides. After the last sip no meals are left and rewards wait, yet
    // the dragon counts as drinking until isfeeding is cleared, so a tap can't interrupt its joy.
    if (IsAnyCellBlocked()) return Mood::LandAsleep;
    if (isfeeding) return Mood::Drinking;
    if (!pendingReward.empty()) return Mood::Giving;
    return currentHarvestCount > 0 ? Mood::Thirsty : Mood::Sleeping;
}

void DragonItem::OnItemClicked() {
    LargeItem::OnItemClicked();
    switch (MoodNow()) {
        case Mood::Thirsty:
            return dragonFeedView->IsActive() ? dragonFeedView->Hide() : ShowFeedView();
        case Mood::Giving:
            return GiveReward();
        case Mood::Sleeping:
            return timerTicker->OfferToFinish();
        default:
            return;
    }
}

bool DragonItem::Wants(const BaseItem& item) const {
    // The meal is asked for only while the dragon is thirsty. The cast at the end is what allows
    // the static casts in Keeps and TakeDelivery.
    return IsThirsty() && item.MyItemID() == Meal().feedItemId && dynamic_cast<const CollectablesItems*>(&item);
}

bool DragonItem::Keeps(const BaseItem& item) const {
    return Wants(item) && static_cast<const CollectablesItems&>(item).IsInventoryItems();
}

// A tap on water that isn't a whole droplet yet tells what to do with it.
bool DragonItem::TakeDelivery(BaseItem& item) {
    if (!Wants(item)) return false;
    const auto* water = static_cast<CollectablesItems*>(&item);
    if (!water->IsInventoryItems()) return item.OnItemClicked(), false;
    // Place, kind and size are read before the item is removed. The droplets are added before
    // HasEnoughFor is asked, so this delivery counts towards the meal.
    const vec3 from = item.object.Position();
    InventoryManager::Instance->AddDroplet(item.MyItemID(), water->Size());
    item.MyCell().RemoveItem(nullptr, 0);
    HasEnoughFor(Meal()) ? FeedDragon(from) : ShowFeedView();
    return true;
}

// --- A meal ---

bool DragonItem::HasEnoughFor(const DragonFeedConfig& meal) const {
    return Ask(&InventoryManager::GetDropletSize, meal.feedItemId) >= meal.feedItemValue;
}

void DragonItem::OnHarvestButtonClick() {
    if (!IsThirsty()) return;
    if (HasEnoughFor(Meal())) return FeedDragon(dragonFeedView->object.Position());
    dragonFeedView->Hide();
    ToastMessageView::Tell("Not enough droplet to feed");
    Find(onDropletInsufficient);
}

void DragonItem::FeedDragon(vec3 from) {
    // Set before Look, which then sees the drinking mood and hides the feed view and bar. From
    // here on the dragon isn't thirsty, so another tap can't start a second meal.
    isfeeding = true;
    Look();
    doing.Restart(Drink(from));
}

Routine DragonItem::Drink(vec3 from) {
    Figure().Play("Drink");
    dropsFrom->SetPosition(from);
    // A meal of 12 droplets shows 5 drops, one of 3 shows 3.
    drops->InitObjectsAnimation(std::min(Meal().feedItemValue, kMostDrops));
    co_await Seconds(kDrinkSeconds);
    if (HasEnoughFor(Meal())) {  // another dragon may have been faster
        Swallow();
        Figure().Play("Happy");
        co_await Seconds(kJoySeconds);
    }
    // Reached without a meal as well, and then the dragon is thirsty again. Look comes last,
    // because it may restart doing, the run that this routine belongs to.
    isfeeding = false;
    Look();
}

// The water is paid in the moment that brings something for it.
void DragonItem::Swallow() {
    // The meal is copied and its rewards are moved to pendingReward before the count goes down, as
    // the current meal may change with it. The save comes after SleepIfSated and so holds the
    // payment, the rewards and any new end time together.
    const DragonFeedConfig meal = Meal();
    InventoryManager::Instance->AddDroplet(meal.feedItemId, -meal.feedItemValue);
    pendingReward = savedRewards.Get(CurrentRewardIndex(), {});
    savedRewards.Remove(CurrentRewardIndex());
    --currentHarvestCount;
    SleepIfSated();
    SaveItem();
    GiveExperience(meal.xp);
    GiveCoins(meal.coin);
    SoundManager::Play(SFXType::FoodCollect);
    VFXManager::Instance->PlayHeartFeedBackParticles(mouth->Position());
    Report({Doing::FeedDragon});
    AreaManager::Instance->OnItemHarvest(itemID, level, MyCell());
}

// --- Its sleep ---

void DragonItem::SleepIfSated() {
    if (currentHarvestCount > 0 || !pendingReward.empty()) return;
    const size_t last = coolDownTimeData.size() - 1;
    // Each waking moves on to the next time in the table, and the last one repeats: with 3 times,
    // wakings 0, 1, 2 and 5 use entries 0, 1, 2 and 2. The table needs at least one entry.
    endTime.Begin(coolDownTimeData.at(std::min(size_t(rebuildCount), last)));
}

// Raises the count that picks the next sleep's length, and refills meals and rewards. It leaves
// Look to the caller.
void DragonItem::WakeUp() {
    ++rebuildCount;
    currentHarvestCount = int(meals.size());
    SetInitialRewardData();
    SaveItem();
}

void DragonItem::OnCoolDownTimerOver() {
    // If the dragon has already left its sleep some other way, a late timer must not wake it twice
    // and skip a cooldown time.
    if (MoodNow() != Mood::Sleeping) return;
    WakeUp();
    Look();
}

// --- How it looks ---

HeroFigure& DragonItem::Figure() const { return dynamic_cast<HeroFigure&>(*animationConfig); }

void DragonItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    LargeItem::SetMaterial(material, layer);
    Look();
}

void DragonItem::Look() {
    dragonFeedView->SetFillBar(currentHarvestCount);
    const Mood before = std::exchange(mood, MoodNow());
    // The bar above is updated on each call, but an unchanged mood stops here, so the running
    // animation doesn't start over.
    if (mood == before) return;
    if (before == Mood::Sleeping) timerTicker->Hide();
    if (before == Mood::Thirsty) {
        if (dragonFeedView->IsActive()) dragonFeedView->Hide();
        harvestFillbar->Hide();
    }
    ShowWaiting();
    switch (mood) {
        case Mood::Thirsty:
            harvestFillbar->Show();
            // The feed view opens by itself after sleep, but not when the board has just loaded,
            // right after rewards were given, or during a lesson.
            if (before != Mood::None && before != Mood::Giving && !isInLesson()) ShowFeedView();
            return doing.Restart(Wait());
        case Mood::Giving:
            return Figure().Play("Happy");
        case Mood::Sleeping:
            return doing.Restart(Sleep(before != Mood::None));
        case Mood::LandAsleep:
            return Figure().Play("Sleep");
        default:
            return;
    }
}

void DragonItem::ShowFeedView() {
    dragonFeedView->Show(Ask(&InventoryManager::GetDropletSize, Meal().feedItemId), Meal().feedItemValue);
}

// The dragon mostly sits there, and now and then does something else.
Routine DragonItem::Wait() {
    constexpr float kOften = 0.25f;
    const AnimationConfigData idle{"Idle", 3.6f};
    for (;;) {
        // About one turn in four is a pastime; with none configured it is always idle. The loop
        // has no end of its own and runs until doing is restarted or stopped.
        const AnimationConfigData& now = Random::Part() < kOften && !pastimes.empty() ? Random::Pick(pastimes) : idle;
        Figure().Play(now.animationName);
        co_await Seconds(now.durationInSeconds);
    }
}

// As long as the player holds water, the dragon waits with an open mouth.
void DragonItem::OnItemPicked(int itemId, int, BaseCell*) {
    if (IsThirsty() && itemId == Meal().feedItemId) doing.Restart(Beg());
}

Routine DragonItem::Beg() {
    Figure().Play("Beg");
    co_await Until([] { return !ItemMovementHelper::Instance->IsItemPicked(); });
    // Goes on waiting within the same run, so a later Restart of doing ends this too.
    co_await Wait();
}

Routine DragonItem::Sleep(bool nodsOff) {
    if (nodsOff) {
        Figure().Play("FallAsleep");
        co_await Seconds(kNodSeconds);
    }
    Figure().Play("Sleep");
    // The timer appears only after the nodding off, which is skipped if the dragon was already
    // asleep when the board was loaded.
    timerTicker->Show(endTime, {}, {this, &DragonItem::OnCoolDownTimerOver});
}

void DragonFeedView::Show(int held, int needed) {
    // Holding 3 of 5 shows a red 3 before "/5"; holding 7 shows a plain "7/5".
    const std::string amount = held < needed ? Text("<color=red>", held, "</color>") : Text(held);
    price->text = Text(Constant::DropletIcon, " ", amount, "/", needed);
    Show();
}

bool DragonFeedView::BringsBarBack() const { return object.NeedAbove<DragonItem>().IsThirsty(); }

}  // namespace com::brenk::merge_game
