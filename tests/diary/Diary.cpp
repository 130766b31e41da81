#include <cstdio>
#include <set>

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/BaseView.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/discovery/DiscoveryManager.h"
#include "game/goals/quests/QuestManager.h"
#include "game/producers/workers/WorkerHelper.h"
#include "game/services/localization/MergeLocalization.h"
#include "tests/diary/Islander.h"

// "explore": plays for so many seconds as somebody would who has just found the game. "session": the same for so many
// minutes, with a page of the diary.

using namespace com::brenk::merge_game;

namespace {

using Names = std::set<std::string>;

// What a player can be proud of, by its name.
struct Album {
    Names made, land, wishes;

    static Album Now() {
        Album now;
        for (const auto& [id, file] : ResourceManager::Instance->MappingConfig()->idMapping)
            for (int level = 0; level < 10; ++level)
                if (Ask(&DiscoveryManager::IsItemDiscovered, id, level)) now.made.insert(NameOf(id, level));
        for (auto& area : AreaManager::Instance->GetAreas())
            if (area->IsAreaUnlock()) now.land.insert(area->object.name);
        for (const auto& quest : QuestManager::Instance->CurrentQuestConfig()) now.wishes.insert(quest->Description());
        return now;
    }
    static std::string NameOf(int id, int level) {
        return MergeLocalization::GetTranslate(ResourceManager::Instance->GetItemName(id, level));
    }
};

std::string Without(const Names& all, const Names& known) {
    std::string rest;
    for (const std::string& name : all)
        if (!known.count(name)) rest += (rest.empty() ? "" : "; ") + name;
    return rest;
}

void Tell(const char* what, const std::string& told) {
    if (!told.empty()) std::printf("    %s: %s\n", what, told.c_str());
}

// The goals that are closest, and how much of each is done.
std::string NextGoals() {
    std::vector<std::pair<int, std::string>> goals;
    const auto add = [&](const std::string& name, int done, int all) {
        if (all > 0 && done < all) goals.push_back({100 * done / all, Text(name, " ", done, "/", all)});
    };
    add(Text("level ", DataManager::Level().Value() + 2), DataManager::XP().Value(), DataManager::XP().TergetXp());
    for (const auto& quest : QuestManager::Instance->CurrentQuestConfig())
        if (const auto* left = QuestManager::Instance->GetQuestData(quest->questID))
            add(quest->Description(), quest->targetCount - left->count, quest->targetCount);
    std::ranges::sort(goals, std::greater());
    std::string told;
    for (size_t i = 0; i < std::min(goals.size(), size_t(3)); ++i) told += (i ? ", " : "") + goals[i].second;
    return told;
}

std::string Purse() {
    const auto& workers = *WorkerHelper::Instance;
    const auto cells = AreaManager::Instance->GetUnlockCell();
    const auto free = std::ranges::count_if(cells, [](auto* cell) { return cell->IsFree(); });
    return Text(DataManager::Energy().Value(), " energy, ", workers.AvailableWorker(), " of ",
                workers.DefaultWorkerCount(), " workers free, ", free, " of ", cells.size(), " cells free, ",
                DataManager::Coin().Value(), " coins, ", DataManager::Gems().Value(), " gems, ",
                DataManager::Keys().Value(), " keys");
}

void PlaySession(const Json& minutes) {
    const Album before = Album::Now();
    const int level = DataManager::Level().Value() + 1;
    const DateTime begun = Clock::Now();
    Islander islander;
    const float seconds = islander.Play(float(minutes.Number()) * 60);
    const Album after = Album::Now();

    std::printf("Day %d, %d:%02d: %.0f minutes, %d merges, level %d to %d\n", begun.Day(), begun.Hour(), begun.Minute(),
                seconds / 60, islander.Merges(), level, DataManager::Level().Value() + 1);
    Tell("land", Without(after.land, before.land));
    Tell("new", after.made == before.made ? "nothing" : Without(after.made, before.made));
    Tell("done", Without(before.wishes, after.wishes));
    Tell("next", NextGoals());
    Tell("left", Purse());
    std::fflush(stdout);
    if (islander.Merges() == 0) Complain("the island is stuck: a whole session without a merge");
}

void Explore(const Json& seconds) { Islander().Play(float(seconds.Number())); }

Json ExploreAWhile(Dice& dice) {
    const bool isAlone = AreaManager::Instance && !BaseView::IsAnyViewOpen() && !Touches::IsAnyHeld();
    return isAlone ? Step("explore", 2 + dice.Below(8)) : Json();
}

const AddWords kDiary({.steps = {{"explore", Explore}, {"session", PlaySession}}, .ideas = {{1, ExploreAWhile}}});

}  // namespace
