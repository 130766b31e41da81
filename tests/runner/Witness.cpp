#include <filesystem>
#include <fstream>
#include <map>
#include <set>

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerData.h"
#include "game/events/road/RoadEvent.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/meta/homes/MetaAreaUnlocker.h"
#include "game/producers/castles/LargeItem.h"
#include "game/producers/items/TimerItem.h"
#include "tests/runner/Words.h"

// "witness" looks at the end of every frame whether the board is saved as it stands, and whether each item came and
// went for a reason. It writes down how the board stands; "witnessed" tells, after a "kill", whether it came back as it
// once stood, at most a second before.

using namespace com::brenk::merge_game;

namespace {

std::string File() { return Settings::Folder() + "/witness"; }

std::string Describe(const BaseCell& cell, int itemId, int level) {
    return Text(cell.MyArea().AreaId(), "/", cell.CellId(), ":", itemId, ",", level, " ");
}

bool IsLoaded(const BaseCell& cell) { return bool(Realm::Here().GetCellData(cell.MyArea().AreaId(), cell.CellId())); }

// Land that isn't loaded yet holds only large items, which have records of their own.
std::string Items() {
    std::string all;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (const BaseItem* item = cell->Item(); item && IsLoaded(*cell))
                all += Describe(*cell, item->MyItemID(), item->Level());
    return all;
}

// A cell that a key has healed is free before it shows that, and so is land that sleeps on until the player looks at
// it.
bool IsHealed(const BaseCell& cell) {
    const auto config = Realm::Here().GetCellData(cell.MyArea().AreaId(), cell.CellId());
    const bool isLate = cell.TmpLock || dynamic_cast<const MetaAreaUnlocker*>(&cell.MyArea().Unlocker());
    return isLate && cell.MyArea().IsAreaUnlock() && config && !config->isCellLock;
}

std::string Board() {
    const GameObject* scene = &AreaManager::Instance->object;
    while (scene->Parent()) scene = scene->Parent();
    std::string all = Text(scene->name, " ", Items(), "blocked: ");
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (cell->IsBlock() && !IsHealed(*cell)) all += Text(area->AreaId(), "/", cell->CellId(), " ");
    return all;
}

// What would lie on the board if the game were killed now.
std::string SavedItems(const std::string& saved) {
    PlayerData data;  // or another board's, whose cells are the same
    FromText(saved, data);
    std::string all;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (const auto config = data.GetCellData(area->AreaId(), cell->CellId()); config && config->itemData)
                all += Describe(*cell, (*config->itemData)["ItemID"].Int(), (*config->itemData)["Level"].Int());
    return all;
}

using Kind = std::pair<int, int>;  // an item's id and level
using Amounts = std::map<Kind, int>;

// What lies on the board must be what lay there, and what was added, without what was removed. A merge makes new ones
// of those that it removes.
class Ledger {
public:
    void Begin(AreaManager& of) {
        board = of;
        loaded.clear();
        board->RegisterOnItemAdd(
            {board.Get(), [this](int id, int level, BaseCell* cell) { Note(due, id, level, cell); }});
        board->RegisterOnItemRemove(
            {board.Get(), [this](int id, int level, BaseCell* cell) { Note(removed, id, level, cell); }});
        owned = Count();
        due.clear();
        removed.clear();
        experience = Experience();
    }
    bool IsOf(const AreaManager& which) const { return board == &which; }

    void Balance() {
        const Amounts now = Count();
        int gone = 0, made = 0, earned = 0;
        for (const auto& [kind, count] : removed) gone += count, owned[kind] -= count;
        removed.clear();
        for (const auto& [kind, count] : now) owned.try_emplace(kind, 0);
        for (auto& [kind, before] : owned) {
            const auto found = now.find(kind);
            int more = (found == now.end() ? 0 : found->second) - before;
            const int arrived = std::clamp(more, 0, due[kind]);
            due[kind] -= arrived;
            more -= arrived;
            if (more < 0) Complain(Text(-more, " of item ", kind.first, ",", kind.second, " are lost"));
            made += std::max(more, 0);
            earned += std::max(more, 0) * MergeXp(kind);
        }
        // Three make one, and five make two.
        if (2 * gone < 5 * made) Complain(Text(made, " items came of ", gone, " others"));
        if (const int now = Experience(); now - std::exchange(experience, now) < earned)
            Complain(Text("a merge brought less than ", earned, " XP"));
        owned = now;
    }

private:
    // Nothing is noted on land that hasn't been counted yet: what has come and gone there shows when the land is
    // counted.
    void Note(Amounts& in, int id, int level, const BaseCell* cell) {
        if (!cell || loaded.contains(cell->MyArea().AreaId())) ++in[{id, level}];
    }

    // Land that is loaded later brings its own items, except for the large ones, which were there before.
    Amounts Count() {
        Amounts all;
        for (auto& area : board->GetAreas()) {
            const bool isNew = IsLoaded(*area->Cells().front()) && loaded.insert(area->AreaId()).second;
            for (const BaseItem* item : area->GetAllItems()) {
                const Kind kind(item->MyItemID(), item->Level());
                ++all[kind];
                if (isNew && !dynamic_cast<const LargeItem*>(item)) ++owned[kind];
            }
        }
        return all;
    }

    // A building brings experience when it is built, not when it is merged.
    static int MergeXp(const Kind& kind) {
        if (!Realm::Here().OwnExperience()) return 0;
        const auto chain = ResourceManager::Instance->GetItemContainer(kind.first);
        const ItemConfig* config = chain ? chain->GetItemConfig(kind.second) : nullptr;
        return config && !config->baseItem.Get<TimerItem>() ? config->mergeXp.value_or(kind.second) : 0;
    }

    static int Experience() {
        const XP* experience = Realm::Here().OwnExperience();
        if (!experience) return 0;
        int all = experience->Value();
        for (int level = 0; level < experience->level->Value(); ++level) all += experience->TergetXp(level);
        return all;
    }

    Ref<AreaManager> board;
    Amounts owned, due, removed;
    std::set<int> loaded;
    int experience = 0;
};

Ledger ledger;
bool isWatching = false;

// Things whose cell is no longer on the board wait while the board is full: a later start brings them.
bool DoesAnythingWait() {
    return std::ranges::any_of(AreaManager::Instance->GetAreas(),
                               [](auto& area) { return !area->LostCells().empty(); });
}

void WriteDown() {
    constexpr double kBeat = 0.1;
    static std::string before;
    static double written = 0;
    const std::string now = Board();
    if (now == before && Clock::GameTime() < written + kBeat) return;
    before = now;
    written = Clock::GameTime();
    if (DoesAnythingWait()) return void(std::ofstream(File(), std::ios::trunc));  // nobody knows how it comes back
    std::ofstream(File(), std::ios::app) << written << " " << now << "\n";
}

void CompareWithSaved() {
    static std::string savedBefore, itemsBefore;
    const std::string saved = Settings::GetText(Realm::Here().SaveKey()), items = Items();
    if (saved == savedBefore && items == itemsBefore) return;
    if (const std::string savedItems = SavedItems(saved); savedItems != items)
        Differs(Text("what is saved of the board at ", Clock::GameTime(), " s"), items, savedItems);
    savedBefore = saved;
    itemsBefore = items;
}

// All that one can own but money.
Json Goods(const std::string& saved) {
    Json record = Json::Parse(saved);
    record["otherData"] = {};
    return record;
}

// What isn't among the goods of a board: the film club, boosters, and steps and tickets of an event's road.
std::string Bought() {
    std::string all = Settings::GetText("AdPassData") + Settings::GetText("BoosterEventSaveData");
    for (RoadEvent* event : Scenes::All<RoadEvent>())
        all += Text(event->Progress().curruntPoint, " ", event->Progress().isTicketBuy, " ");
    return all;
}

// Who pays has something for it in the same frame: so a game that is killed then comes back with the one or the other.
void ComparePrices() {
    static std::vector<int> purseBefore;
    static std::string savedBefore, boughtBefore;
    const std::vector<int> purse{Realm::Here().OwnEnergy().Value(), DataManager::Gems().Value(),
                                 DataManager::Coin().Value(), DataManager::Keys().Value()};
    const std::string saved = Settings::GetText(Realm::Here().SaveKey()), bought = Bought();
    if (!purseBefore.empty() && purse != purseBefore && bought == boughtBefore) {
        bool isAnyLess = false, isAnyMore = false;
        for (size_t i = 0; i < purse.size(); ++i) {
            isAnyLess |= purse[i] < purseBefore[i];
            isAnyMore |= purse[i] > purseBefore[i];
        }
        if (isAnyLess && !isAnyMore && Goods(saved) == Goods(savedBefore))
            Complain(Text("something was paid for nothing at ", Clock::GameTime(), " s"));
    }
    purseBefore = purse;
    savedBefore = saved;
    boughtBefore = bought;
}

// Some kinds of items are read only when they are needed.
bool IsStillRead(const BaseCell& cell) {
    if (cell.HasItem()) return false;
    const auto saved = Realm::Here().GetCellData(cell.MyArea().AreaId(), cell.CellId());
    const int id = saved && saved->itemData ? saved->itemData->Get("ItemID").Int() : -1;
    return id >= 0 && ResourceManager::Instance->CanGive(id, 0) && !ResourceManager::Instance->GetItemContainer(id);
}

// While a scene begins or ends, its board is there for longer than what lies on it.
bool IsWhole(const AreaManager& board) {
    const auto isThere = [](auto& one) { return one && !IsStillRead(*one); };
    const auto& areas = board.GetAreas();
    return std::ranges::all_of(areas, [&](auto& area) { return area && std::ranges::all_of(area->Cells(), isThere); });
}

void Watch() {
    AreaManager* board = isWatching ? AreaManager::Instance.Get() : nullptr;
    if (!board || !IsWhole(*board) || board->GetAllItems().empty()) return;
    if (!TutorialManager::IsOver()) return;  // lessons bring what they need, and begin anew when the game is killed
    WriteDown();
    CompareWithSaved();
    ComparePrices();
    if (ledger.IsOf(*board))
        ledger.Balance();
    else
        ledger.Begin(*board);
}

void BeginToWitness(const Json&) {
    std::ofstream(File(), std::ios::trunc);
    isWatching = true;
    Watch();  // what is done before the next frame has a state to come back to
}

void ExpectWitnessed(const Json& wanted) {
    std::vector<std::pair<double, std::string>> seen;
    std::ifstream file(File());
    for (double time; file >> time;) std::getline(file >> std::ws, seen.emplace_back(time, "").second);
    const std::string now = Board(), scene = now.substr(0, now.find(' '));
    if (!seen.empty() && !seen.back().second.starts_with(scene)) return;  // the player was on the way to another board
    bool isKnown = false;
    for (size_t i = 0; i < seen.size(); ++i) {
        constexpr double kASecond = 1.05;
        const double until = seen[std::min(i + 1, seen.size() - 1)].first;
        isKnown |= seen[i].second == now && until > seen.back().first - kASecond;
    }
    if (isKnown != wanted.Bool() && !seen.empty()) Differs("the board after its end", seen.back().second, now);
}

const AddWords kWitness({.steps = {{"witness", BeginToWitness}},
                         .expectations = {{"witnessed", ExpectWitnessed}},
                         .everyFrame = {Watch}});

}  // namespace
