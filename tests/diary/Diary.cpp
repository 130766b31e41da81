#include <cstdio>
#include <set>

#include "engine/store/Settings.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/BaseView.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/daily/DailyTaskManager.h"
#include "game/goals/discovery/DiscoveryManager.h"
#include "game/goals/quests/QuestManager.h"
#include "game/producers/workers/WorkerHelper.h"
#include "game/services/localization/MergeLocalization.h"
#include "tests/diary/Islander.h"
#include "tests/diary/Stations.h"

// "explore": plays for so many seconds as somebody would who has just found the game. "session": the same for so many
// minutes, with a page of the diary. "look back": a line for each day; one without a new thing, or that ended stuck, is
// wrong.

using namespace com::brenk::merge_game;

namespace {

constexpr const char* kPages = "diary";  // kept with what the game saves, as each session is a run of its own
constexpr int kLeastRoom = 3;            // free cells without which nothing can be dug, opened or built any more

using Names = std::set<std::string>;

std::string NameOf(int id, int level) {
    return MergeLocalization::GetTranslate(ResourceManager::Instance->GetItemName(id, level));
}

// What a player can be proud of, by its name.
struct Album {
    Names made, land, wishes, tasks;

    static Album Now() {
        Album now;
        for (const auto& [id, file] : ResourceManager::Instance->MappingConfig()->idMapping)
            for (int level = 0; level < 10; ++level)
                if (Ask(&DiscoveryManager::IsItemDiscovered, id, level)) now.made.insert(NameOf(id, level));
        for (auto& area : AreaManager::Instance->GetAreas())
            if (area->IsAreaUnlock()) now.land.insert(area->object.name);
        for (const auto& quest : QuestManager::Instance->CurrentQuestConfig()) now.wishes.insert(quest->Description());
        for (const auto& task : DailyTaskManager::Instance->CurrentTasks())
            if (task->IsFinishTask()) now.tasks.insert(MergeLocalization::GetTranslate(task->lableStringText));
        return now;
    }
};

Names Without(const Names& all, const Names& known) {
    Names rest;
    std::ranges::set_difference(all, known, std::inserter(rest, rest.end()));
    return rest;
}

std::string List(const Names& names) {
    std::string list;
    for (const std::string& name : names) list += (list.empty() ? "" : "; ") + name;
    return list;
}

void Tell(const char* what, const std::string& told) {
    if (!told.empty()) std::printf("    %s: %s\n", what, told.c_str());
}

// How much of a goal is done.
struct Goal {
    std::string name;
    int done = 0, all = 1;
    float Share() const { return float(done) / float(all); }
};

// Those that are closest come first.
std::vector<Goal> NextGoals() {
    std::vector<Goal> goals{
        {Text("level ", DataManager::Level().Value() + 2), DataManager::XP().Value(), DataManager::XP().TergetXp()}};
    for (const auto& quest : QuestManager::Instance->CurrentQuestConfig())
        if (const auto* left = QuestManager::Instance->GetQuestData(quest->questID))
            goals.push_back({quest->Description(), quest->targetCount - left->count, quest->targetCount});
    for (const auto& task : DailyTaskManager::Instance->CurrentTasks())
        if (!task->IsFinishTask())
            goals.push_back(
                {MergeLocalization::GetTranslate(task->lableStringText), task->CurrentCount(), task->totalCount});
    std::ranges::sort(goals, std::greater(), &Goal::Share);
    return goals;
}

int FreeCells() {
    return int(
        std::ranges::count_if(AreaManager::Instance->GetUnlockCell(), [](auto* cell) { return cell->IsFree(); }));
}

std::string Purse() {
    const auto& workers = *WorkerHelper::Instance;
    return Text(DataManager::Energy().Value(), " energy, ", workers.AvailableWorker(), " of ",
                workers.DefaultWorkerCount(), " workers free, ", FreeCells(), " of ",
                AreaManager::Instance->GetUnlockCell().size(), " cells free, ", DataManager::Coin().Value(), " coins, ",
                DataManager::Gems().Value(), " gems, ", DataManager::Keys().Value(), " keys");
}

// A session, as far as the look back needs it.
struct Page {
    int day = 0, level = 0, made = 0, goals = 0, room = 0;
    float next = 0;  // how much of the closest goal is done
    std::string land;
    Deeds deeds;
    FIELDS(day, level, made, goals, room, next, land, deeds)
};

std::vector<Page> Pages() {
    std::vector<Page> pages;
    FromText(Settings::GetText(kPages), pages);
    return pages;
}

void PlaySession(const Json& minutes) {
    Islander islander;
    islander.WatchOpening();
    const Album before = Album::Now();
    const int level = DataManager::Level().Value() + 1;
    const DateTime begun = Clock::Now();
    const float seconds = islander.Play(float(minutes.Number()) * 60);

    const Album after = Album::Now();
    const Deeds& deeds = islander.Done();
    const Names made = Without(after.made, before.made), land = Without(after.land, before.land);
    const Names wishes = Without(before.wishes, after.wishes), tasks = Without(after.tasks, before.tasks);
    const auto next = NextGoals();
    const int risen = DataManager::Level().Value() + 1 - level;
    std::printf("Day %d, %d:%02d: %.0f minutes, %d merges, level %d to %d\n", begun.Day(), begun.Hour(), begun.Minute(),
                seconds / 60, deeds.merges, level, level + risen);
    Tell("land", List(land));
    Tell("new", made.empty() ? "nothing" : List(made));
    Tell("done", List(wishes));
    Tell("tasks of the day", List(tasks));
    if (deeds.orders > 0) Tell("served", Text(deeds.orders, " orders"));
    std::string close;
    for (size_t i = 0; i < std::min(next.size(), size_t(3)); ++i)
        close += Text(i ? ", " : "", next[i].name, " ", next[i].done, "/", next[i].all);
    Tell("next", close);
    Tell("left", Purse());
    std::fflush(stdout);

    auto pages = Pages();
    const size_t goals = land.size() + wishes.size() + tasks.size() + size_t(deeds.orders + risen);
    pages.push_back({begun.Day(), level + risen, int(made.size()), int(goals), FreeCells(), next.front().Share(),
                     List(land), deeds});
    Settings::SetText(kPages, ToText(pages));
}

void LookBack(const Json&) {
    std::map<int, std::vector<Page>> days;
    Deeds all;
    for (Page& page : Pages()) days[page.day].push_back(page);
    for (const auto& [day, pages] : days) {
        int made = 0, goals = 0, without = 0;
        Names land;
        float least = 1;
        for (const Page& page : pages) {
            all += page.deeds;
            made += page.made;
            goals += page.goals;
            without += page.goals == 0;
            least = std::min(least, page.next);
            if (!page.land.empty()) land.insert(page.land);
        }
        const Page& last = pages.back();
        std::printf(
            "Day %d: level %d, %d new things, %d goals (%d sessions without), the next one at least %.0f %% done, "
            "%d cells free%s%s\n",
            day, last.level, made, goals, without, least * 100, last.room,
            land.empty() ? "" : "; land: ", List(land).c_str());
        if (made == 0) Complain(Text("day ", day, " brought nothing new"));
        if (last.deeds.merges == 0 || last.room < kLeastRoom) Complain(Text("day ", day, " ended stuck"));
    }
    std::printf("In all: %d merges, %d quests, %d orders served, %d tasks of the day\n", all.merges, all.quests,
                all.orders, all.tasks);
}

void TakePictures(const Json& folder) { stations::TakePicturesTo(folder.Text()); }

void Explore(const Json& seconds) { Islander().Play(float(seconds.Number())); }

Json ExploreAWhile(Dice& dice) {
    const bool isAlone = AreaManager::Instance && !BaseView::IsAnyViewOpen() && !Touches::IsAnyHeld();
    return isAlone ? Step("explore", 2 + dice.Below(8)) : Json();
}

const AddWords kDiary(
    {.steps = {{"explore", Explore}, {"session", PlaySession}, {"stations", TakePictures}, {"look back", LookBack}},
     .ideas = {{1, ExploreAWhile}}});

}  // namespace
