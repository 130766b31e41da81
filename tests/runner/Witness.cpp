#include <filesystem>
#include <fstream>

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "tests/runner/Words.h"

// "witness" writes down how the board stands at the end of every frame; "witnessed" tells, after a "kill", whether it
// came back as it once stood, at most a second before.

using namespace com::brenk::merge_game;

namespace {

std::string File() { return Settings::Folder() + "/witness"; }

std::string Board() {
    std::string all;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (const BaseItem* item = cell->Item(); item && !cell->IsBlock())
                all += Text(area->AreaId(), "/", cell->CellId(), ":", item->MyItemID(), ",", item->Level(), " ");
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
            if (AreaManager::Instance)
                std::ofstream(File(), std::ios::app) << Clock::GameTime() << " " << Board() << "\n";
        }
    }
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
