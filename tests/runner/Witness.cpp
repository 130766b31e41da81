#include <filesystem>
#include <fstream>

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/save/PlayerData.h"
#include "tests/runner/Words.h"

// "witness" looks at the end of every frame whether the board is saved as it stands, and writes down how it stands;
// "witnessed" tells, after a "kill", whether it came back as it once stood, at most a second before.

using namespace com::brenk::merge_game;

namespace {

std::string File() { return Settings::Folder() + "/witness"; }

std::string Describe(const BaseCell& cell, int itemId, int level) {
    return Text(cell.MyArea().AreaId(), "/", cell.CellId(), ":", itemId, ",", level, " ");
}

std::string Items() {
    std::string all;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (const BaseItem* item = cell->Item()) all += Describe(*cell, item->MyItemID(), item->Level());
    return all;
}

std::string Board() {
    std::string all = Items() + "blocked: ";
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (cell->IsBlock()) all += Text(area->AreaId(), "/", cell->CellId(), " ");
    return all;
}

// What would lie on the board if the game were killed now.
std::string SavedItems(const std::string& saved) {
    PlayerData data;
    FromText(saved, data);
    std::string all;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (const auto config = data.GetCellData(area->AreaId(), cell->CellId()); config && config->itemData)
                all += Describe(*cell, (*config->itemData)["ItemID"].Int(), (*config->itemData)["Level"].Int());
    return all;
}

class BoardWitness : public Component {
public:
    void OnActivated() override { Start(Watch()); }
    FIELDS_OF(Component)

private:
    Routine Watch() {
        for (;;) {
            co_await EndOfFrame();
            if (!AreaManager::Instance) continue;
            std::ofstream(File(), std::ios::app) << Clock::GameTime() << " " << Board() << "\n";
            CompareWithSaved();
        }
    }

    void CompareWithSaved() {
        const std::string saved = Settings::GetText("PlayerData"), items = Items();
        if (saved == lastSaved && items == lastItems) return;
        if (const std::string savedItems = SavedItems(saved); savedItems != items)
            Differs(Text("what is saved of the board at ", Clock::GameTime(), " s"), items, savedItems);
        lastSaved = saved;
        lastItems = items;
    }

    std::string lastSaved;
    std::string lastItems;
};
REGISTER(BoardWitness)

void BeginToWatch(const Json&) { GameObject::Make("Witness").Add<BoardWitness>(); }

void ExpectWitnessed(const Json& wanted) {
    std::vector<std::pair<double, std::string>> seen;
    std::ifstream file(File());
    for (double time; file >> time;) std::getline(file >> std::ws, seen.emplace_back(time, "").second);
    const std::string now = Board();
    const bool isKnown = std::any_of(seen.begin(), seen.end(), [&](auto& then) {
        constexpr double kASecond = 1.05;
        return then.second == now && then.first > seen.back().first - kASecond;
    });
    Expect("whether the board stood so within the last second", wanted, isKnown);
}

const AddWords kWitness({.steps = {{"witness", BeginToWatch}}, .expectations = {{"witnessed", ExpectWitnessed}}});

}  // namespace
