/*
 * Lists what a player can look forward to, with the share of it that will be done when the next
 * session begins. Open gathers the goals: it first reads level, road, land and heroes as they
 * stand, then builds one Ready for the pause ahead and hands it to the castle, wishes and tasks,
 * so that these count on the same finished work. Gathered turns what lies on the board into a
 * share of one wanted piece, and Part keeps shares between 0 and 1. Nothing is stored between
 * calls; the result reflects the game at that moment, sorted for readers that look at its front.
 */
#include "tests/diary/Goals.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/board/unlock/GemAreaUnlocker.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/events/active/ActiveEvent.h"
#include "game/events/active/EventAreaUnlocker.h"
#include "game/events/active/EventDataManager.h"
#include "game/events/active/trading/EventTradingItems.h"
#include "game/events/timed/seasonal/SeasonalEvent.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/characters/HeroAreaUnlocker.h"
#include "game/goals/daily/DailyTaskManager.h"
#include "game/goals/quests/QuestManager.h"
#include "game/meta/homes/MetaCreatureAreaUnlocker.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/producers/items/TimerItem.h"
#include "tests/diary/Calendar.h"

using namespace com::brenk::merge_game;

namespace goals {

namespace {

// A goal that asks for nothing counts as done, so a land that costs 0 keys isn't held back by
// them, and there is no division by zero.
float Part(double done, double all) { return all > 0 ? Clamp01(float(done / all)) : 1; }

std::string NameOf(const BaseItem& item) {
    return MergeLocalization::GetTranslate(ResourceManager::Instance->GetItemName(item.MyItemID(), item.Level()));
}

// How many of a thing would come of all that lies on the board, if three of a level make one of the next. What was dug
// at or is still to be built doesn't merge.
double Gathered(int chain, int level) {
    // Counted in pieces of level 0, of which an item of level n is worth 3^n. Items above the
    // wanted level are left out.
    double pieces = 0;
    for (const BaseItem* item : AreaManager::Instance->GetAllItems())
        if (item->MyItemID() == chain && item->Level() <= level && !item->MyCell().IsBlock() &&
            (item->CanMergeItem() || item->IsReadyToPutInCastle()))
            pieces += std::pow(3, item->Level());
    // For level 2, two items of level 1 and three of level 0 give 6 + 3 = 9 pieces, and 9 / 9 is
    // one whole item. The result may exceed 1; callers that want a share pass it through Part.
    return pieces / std::pow(3, level);
}

float LevelBar(const XP& here) { return Part(here.Value(), here.TergetXp()); }

// How much is done of the way from the last step of the road to the next.
float ShareOfStep(const RoadProgress& road) {
    // With the last step at 20 stars and the next at 50, 35 stars are 15 of 30, so 0.5. Callers
    // rule out a finished road first.
    const int from = road.GetPreviousIndexStar();
    return Part(road.curruntPoint - from, road.GetCurrentIndexStar() - from);
}

// Of the levels ahead only the next one has begun: its bar shows how far.
float ShareOfLevel(int level) {
    // Levels count from 0 here: at a value of 4 the bar belongs to level 5, which Open shows as
    // "level 6", and level 6 still gives 0.
    if (Realm::Here().HasReached(level)) return 1;
    const XP& here = *Realm::Here().OwnExperience();
    return level == here.level->Value() + 1 ? LevelBar(here) : 0;
}

// Three of his last pieces make a hero.
float ShareOfHero(int hero) {
    if (Ask(&DiscoveryManager::IsItemDiscovered, ItemIDConstant::Character, hero)) return 1;
    // No piece exists above the last level, but asking Gathered for one level more makes three of
    // the last pieces come out as exactly 1.
    const int pieces = CharacterManager::Instance->GetCharacterItemID(hero);
    return Part(Gathered(pieces, ResourceManager::Instance->GetItemMaxLevel(pieces) + 1), 1);
}

// Chests bring things of one chain at a time. Whoever makes the next one finds a present in the book.
void AddNextForBook(std::vector<Goal>& goals) {
    const int chain = DecorationManager::GetCurrentDecorationItemId();
    if (chain == ItemIDConstant::None) return;
    // Goes down from the top until the level below has been discovered: with a top of 5 and levels
    // 0 to 2 known it stops at 3. With nothing known it ends at 0.
    int level = ResourceManager::Instance->GetItemMaxLevel(chain);
    while (level > 0 && !Ask(&DiscoveryManager::IsItemDiscovered, chain, level - 1)) --level;
    goals.push_back({MergeLocalization::GetTranslate(ResourceManager::Instance->GetItemName(chain, level)),
                     Part(Gathered(chain, level), 1)});
}

// How much there is of what the land lacks most; nothing while a land in front of it is closed.
float ShareOfLand(const Area& area) {
    // The kind of lock decides what is asked. Where several things are asked, the smallest share
    // counts, since the land stays closed until the last of them is there.
    const BaseAreaUnlocker& lock = area.Unlocker();
    if (auto* forGems = dynamic_cast<const GemAreaUnlocker*>(&lock)) {
        // The terms are read by name from what ToJson writes, so a renamed field in a lock has to
        // be renamed here too.
        const Json terms = ToJson(*forGems);
        return std::min(ShareOfLevel(terms["unlockLevel"].Int()),
                        Part(DataManager::Gems().Value(), terms["gemsCount"].Int()));
    }
    if (auto* forThing = dynamic_cast<const EventAreaUnlocker*>(&lock)) {
        const Json terms = ToJson(*forThing);
        return Part(Gathered(terms["itemId"].Int(), terms["level"].Int()), 1);
    }
    if (auto* home = dynamic_cast<const MetaCreatureAreaUnlocker*>(&lock))
        return std::min(ShareOfLevel(home->LevelAsked()), Part(Gathered(home->Animal(), home->AnimalLevel()), 1));
    const auto* forKeys = dynamic_cast<const MainGameAreaUnlocker*>(&lock);
    const auto* forHero = dynamic_cast<const AreaUnlocker*>(&lock);
    // A lock of another kind gives 0, so its land is still listed, but at the far end.
    if (!forKeys && !forHero) return 0;
    const Json terms = forKeys ? ToJson(*forKeys) : ToJson(*forHero);
    for (const Json& before : terms["requiredAreaIdsToUnlock"].AsList())
        if (!DataManager::Instance->IsAreaUnlock(before.Int())) return 0;
    // With the level reached, the hero found and 3 of 4 keys, the share is 0.75.
    return std::min({ShareOfLevel(terms["level"].Int()), ShareOfHero(terms["characterIdUnlock"].Int()),
                     Part(DataManager::Keys().Value(), terms["keysCount"].Int())});
}

// What workers and cooks will have done after a pause in which nobody looks after them.
struct Ready {
    int dishes = 0;
    std::vector<const BaseItem*> houses;
    std::vector<Goal> firsts;  // such as nobody has seen yet

    explicit Ready(TimeSpan pause) {
        for (const BaseItem* item : AreaManager::Instance->GetAllItems()) {
            // A cook adds one dish at most: either one that waits to be fetched or one that is
            // done within the pause.
            if (const auto* cook = dynamic_cast<const Character*>(item))
                dishes += cook->HasPendingReward() || (cook->IsItemInProgress() && cook->RecipeRemainTime() <= pause);
            const bool isBuilt = dynamic_cast<const TimerItem*>(item) || dynamic_cast<const CastleBeauty*>(item);
            const auto* work = isBuilt ? item->object.GetBelow<TimedWork>() : nullptr;
            if (!work || !work->IsUnderWay()) continue;
            const TimeSpan left = work->Timer().RemainTime();
            if (left <= pause) houses.push_back(item);
            // Work that needs 8 hours more gives 6 / 8 = 0.75 for a pause of 6 hours, and 1 if it
            // ends in time.
            if (!Ask(&DiscoveryManager::IsItemDiscovered, item->MyItemID(), item->Level()))
                firsts.push_back({"the first " + NameOf(*item), Part(pause.TotalSeconds(), left.TotalSeconds())});
        }
    }
};

Goal CastleGoal(const CastleBeauty& castle, const Ready& ready) {
    if (castle.IsFirstTimeConstructed())
        return {Text("star ", castle.Stars().FullStars() + 1, " of the castle"), castle.Stars().GetFillAmount()};
    // Houses still being built don't count in Gathered, so those finished within the pause are
    // added here without counting twice. One that is a level below what the castle takes is worth
    // a third.
    double buildings = castle.BuildingsPut() + Gathered(castle.PutItemID(), castle.PutItemLevel());
    for (const BaseItem* house : ready.houses)
        if (house->MyItemID() == castle.PutItemID()) buildings += std::pow(3, house->Level() - castle.PutItemLevel());
    return {"the castle", Part(buildings, castle.BuildingsNeeded())};
}

std::vector<Goal> Wishes(const Ready& ready) {
    std::vector<Goal> wishes;
    if (!QuestManager::Instance) return wishes;
    for (const auto& quest : QuestManager::Instance->CurrentQuestConfig()) {
        const auto* left = QuestManager::Instance->GetQuestData(quest->questID);
        // Dishes and houses that will be ready by then count ahead for the wishes that ask for
        // them.
        const int soon = quest->questType == QuestType::CommonQuestCompleteOrder ? ready.dishes
                         : quest->questType == QuestType::TimerItemQuest         ? int(ready.houses.size())
                                                                                 : 0;
        // The quest data holds what is still missing: of 10 with 4 left and 2 dishes soon ready, 8
        // are done, which is 0.8 and just near.
        if (quest->countCheck && left)
            wishes.push_back({quest->Description(), Part(quest->targetCount - left->count + soon, quest->targetCount)});
        else if (quest->questType == QuestType::Item && quest->itemID != ItemIDConstant::Castle)
            wishes.push_back({quest->Description(), Part(Gathered(quest->itemID, quest->itemLevel), 1)});
    }
    return wishes;
}

// Of the things that a hut wants, the one of which most is missing.
std::vector<Goal> Trades() {
    std::vector<Goal> trades;
    for (const auto* hut : Scenes::All<BaseEventTradingItem>()) {
        if (hut->IsAnyCellBlocked()) continue;
        float share = 1;
        // Starting from 1, an order can only lower the share: 2 of 4 and 3 of 3 give 0.5.
        for (const Order& order : hut->CurrentOrder())
            share = std::min(share, Part(Gathered(order.itemID, order.level), order.numberOfOrder));
        trades.push_back({"a swap at the " + NameOf(*hut), share});
    }
    return trades;
}

// The next steps on the roads of the events that will still run when the `next` session begins.
std::vector<Goal> EventSteps(DateTime next) {
    std::vector<Goal> steps;
    for (RoadKeeper* event : calendar::Held()) {
        // An event that is over by then would promise a step that nobody can take any more.
        if (!event->Dates().WasActive(next)) continue;
        const std::string title = MergeLocalization::GetTranslate(event->GetEventTitle());
        const auto* road = dynamic_cast<const RoadProgress*>(&event->Progress());
        if (road && !road->IsReachMaxLevel()) steps.push_back({"a step of " + title, ShareOfStep(*road)});
        // The number of steps reached is also the level of the piece wanted next: after 2 steps it
        // is level 2, or nine pieces of level 0. Once it equals the length of the road, nothing is
        // left to make.
        if (const auto* season = dynamic_cast<const SeasonalEvent*>(event))
            if (const int piece = calendar::StepsReached(event->Progress());
                piece < int(event->Progress().road->size()))
                steps.push_back({"a piece of " + title, Part(Gathered(season->About().eventItem, piece), 1)});
    }
    return steps;
}

std::vector<Goal> Tasks(const Ready& ready) {
    std::vector<Goal> tasks;
    for (const auto& task : DailyTaskManager::Instance->CurrentTasks()) {
        if (task->IsFinishTask()) continue;
        // Cooking is the one kind of work that goes on for a task during the pause.
        const int soon = task->Steps({Doing::Cook}) * ready.dishes;
        tasks.push_back({MergeLocalization::GetTranslate(task->lableStringText),
                         Part(task->CurrentCount() + soon, task->totalCount)});
    }
    return tasks;
}

}  // namespace

const RoadProgress* Road() {
    auto* event = EventDataManager::Instance ? Scenes::First<ActiveEvent>() : nullptr;
    return event ? &event->Progress() : nullptr;
}

std::vector<Goal> Open(DateTime next) {
    std::vector<Goal> open;
    if (const XP* here = Realm::Here().OwnExperience())
        open.push_back({Text("level ", here->level->Value() + 2), LevelBar(*here)});
    if (const RoadProgress* road = Road(); road && !road->IsReachMaxLevel())
        open.push_back({Text("step ", road->GetCurrentIndex()), ShareOfStep(*road)});
    for (auto& area : AreaManager::Instance->GetAreas())
        if (!area->IsAreaUnlock()) open.push_back({area->object.name, ShareOfLand(*area)});
    const auto* heroes = CharacterManager::Instance.Get();
    // Hero 0 is a valid one, so -1 stands for none, also where there is no character manager.
    if (const int hero = heroes ? heroes->GetNextUndiscoveredCharacherLevel() : -1; hero >= 0)
        open.push_back(
            {MergeLocalization::GetTranslate(heroes->GetCharacterDiscoveryConfig(hero)->name), ShareOfHero(hero)});

    const Ready ready(next - Clock::Now());
    // A castle with workers on it has no goal of its own here; its first construction can appear
    // among the firsts of Ready instead.
    for (const CastleBeauty* castle : Scenes::All<CastleBeauty>())
        if (!castle->MyCell().IsBlock() && !castle->Stars().IsMaxLevel() && !castle->IsWorkerInProgress())
            open.push_back(CastleGoal(*castle, ready));
    Append(open, ready.firsts);
    AddNextForBook(open);
    Append(open, Wishes(ready));
    Append(open, Trades());
    Append(open, EventSteps(next));
    // Tasks belong to a day: if the next session falls on another date, they are left out.
    if (DailyTaskManager::Instance && next.Date() == Clock::Now().Date()) Append(open, Tasks(ready));
    // The diary reads the front as the closest goal and stops listing at the first that isn't
    // near, so the order must be descending. Equal shares keep the order in which they were added.
    std::ranges::stable_sort(open, std::greater(), &Goal::share);
    return open;
}

}  // namespace goals
