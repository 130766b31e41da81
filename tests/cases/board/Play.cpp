#include <map>
#include <set>

#include "game/board/cells/AreaManager.h"
#include "game/board/cells/Sight.h"
#include "game/board/info/BaseItemPopup.h"
#include "game/board/items/BaseItem.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/hud/ShovelButton.h"
#include "game/hud/topbar/TopbarView.h"
#include "game/producers/castles/LargeItem.h"
#include "game/travel/GamePlaySceneInitializer.h"
#include "tests/runner/Words.h"

// How the board is played at random, and what holds on it whenever all is at rest.

using namespace com::brenk::merge_game;

namespace {

std::string NameOf(const BaseCell& cell) { return Text(cell.MyArea().AreaId(), "/", cell.CellId()); }

// --- Ideas ---

// Whether a cell is on the screen, and no control, bubble, sign or other thing is seen before its middle.
bool IsWithinReach(const BaseCell& cell) {
    if (!Camera::Main()) return false;
    const vec2 at(Camera::Main()->WorldToScreen(cell.Position())), part = at / vec2(Screen::Size());
    const BaseItem* seen = ItemSeenAt(Camera::Main()->ScreenToWorld(vec3(at, 0)));
    if (seen && !seen->IsMyCell(cell)) return false;
    return part.x > 0 && part.y > 0 && part.x < 1 && part.y < 1 && EventSystem::ObjectsAt(at).empty() &&
           !Picking::Nearest(Camera::Main()->RayThrough(at), LayerMask{"Bubble", "Sign"});
}

template <class IsGood> std::vector<BaseCell*> CellsWithinReach(IsGood isGood) {
    std::vector<BaseCell*> found;
    if (!AreaManager::Instance) return found;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (isGood(*cell) && IsWithinReach(*cell)) found.push_back(cell.Get());
    return found;
}

bool CanBeTaken(const BaseCell& cell) { return cell.HasItem() && !cell.IsBlock(); }
bool IsAny(const BaseCell&) { return true; }

Json Merge(Dice& dice) {
    std::map<std::pair<int, int>, std::vector<BaseCell*>> groups;
    for (BaseCell* cell : CellsWithinReach(CanBeTaken))
        groups[{cell->Item()->MyItemID(), cell->Item()->Level()}].push_back(cell);
    std::erase_if(groups, [](auto& group) { return group.second.size() < 2; });
    if (groups.empty()) return {};
    const auto& group = std::next(groups.begin(), dice.Below(int(groups.size())))->second;
    const BaseCell *from = dice.Pick(group), *to = dice.Pick(group);
    return from == to ? Json() : Step("drag", Json::List{NameOf(*from), NameOf(*to)});
}

Json DragAnywhere(Dice& dice) {
    const auto items = CellsWithinReach(CanBeTaken), cells = CellsWithinReach(IsAny);
    return items.empty() ? Json() : Step("drag", Json::List{NameOf(*dice.Pick(items)), NameOf(*dice.Pick(cells))});
}

Json TapCell(Dice& dice) {
    const auto cells = CellsWithinReach(IsAny);
    return cells.empty() ? Json() : Step("tap", NameOf(*dice.Pick(cells)));
}

// Taps an item. One that can do something opens a popup over itself, whose button makes it begin.
void LetWork(const Json& place) {
    player::Tap(player::PointOf(place));
    player::Play(0.4f);
    const auto popup = BaseItemPopup::LastOpenPopup;
    if (!popup || !popup->IsActive()) return;
    const auto buttons = popup->object.GetAllActiveBelow<Button>();
    const auto middle = buttons.empty() ? std::nullopt : player::MiddleOf(buttons.front()->object);
    if (middle) player::Tap(*middle);
}

Json Work(Dice& dice) {
    const auto cells = CellsWithinReach([](auto& cell) {
        return CanBeTaken(cell) && !cell.Item()->object.template GetAllBelow<BaseItemPopup>().empty();
    });
    return cells.empty() ? Json() : Step("let work", NameOf(*dice.Pick(cells)));
}

Json HoldItem(Dice& dice) {
    const auto items = CellsWithinReach(CanBeTaken);
    return items.empty() ? Json() : Step("hold", Json::List{NameOf(*dice.Pick(items)), dice.Between(0.1f, 1.5f)});
}

// An item like one that lies somewhere already: in reach, so that there is always something to merge, or far away.
// Large items aren't given, as there is only one of each.
Json Give(Dice& dice) {
    const auto cells = CellsWithinReach([](auto& cell) { return !cell.IsBlock(); });
    auto items = CellsWithinReach(CanBeTaken);
    if (cells.empty()) return {};
    if (items.empty() || dice.Below(5) == 0)
        for (const BaseItem* item : AreaManager::Instance->GetAllItems()) items.push_back(&item->MyCell());
    if (items.empty()) return Step("give", Json::List{NameOf(*dice.Pick(cells)), 20, 0});
    const BaseItem& like = *dice.Pick(items)->Item();
    if (dynamic_cast<const LargeItem*>(&like)) return {};
    const int level = std::max(like.Level() - dice.Below(2), 0);
    return Step("give", Json::List{NameOf(*dice.Pick(cells)), like.MyItemID(), level});
}

Json Dig(Dice& dice) {
    const auto cells = CellsWithinReach(IsAny);
    return cells.empty() || !Scenes::First<ShovelButton>()
               ? Json()
               : Step("drag", Json::List{"ShovelButton", NameOf(*dice.Pick(cells))});
}

// Whatever was done before: an item that one can see can be taken.
void PickUp(const Json& place) {
    player::LiftAll();
    player::Rest();
    int areaId = 0, cellId = 0;
    std::sscanf(place.Text().c_str(), "%d/%d", &areaId, &cellId);
    const BaseCell* cell = AreaManager::Instance ? AreaManager::Instance->FindCell(areaId, cellId) : nullptr;
    if (!cell || !CanBeTaken(*cell) || !IsWithinReach(*cell) || BaseView::IsAnyViewOpen()) return;
    player::Press(player::PointOf(place));
    player::Play(0.1f);
    const bool isCalm = !BaseView::IsAnyViewOpen() && TutorialManager::IsOver();  // nothing took it out of his hand
    if (isCalm && !ItemMovementHelper::Instance->IsItemPicked())
        Complain(Text("the item on ", place.Text(), " can't be taken"));
    player::Lift();
}

Json PickUpSomething(Dice& dice) {
    const auto items = CellsWithinReach(CanBeTaken);
    return items.empty() ? Json() : Step("pick up", NameOf(*dice.Pick(items)));
}

Json UseKey(Dice& dice) {
    const auto cells = CellsWithinReach(CanBeTaken);
    return cells.empty() ? Json() : Step("key", NameOf(*dice.Pick(cells)));
}

// One journey after the other. Castles and dragons are remembered by where they stand on their own island, so a board
// of a case that has some is never left.
Json Travel(Dice& dice) {
    const auto* scene = GamePlaySceneInitializer::Instance.Get();
    if (!scene || !scene->IsInit() || !PlayerPrefbsHelper::SaveData()) return {};
    if (SceneManager::CurrentScene() != "GamePlay" && !Scenes::All<LargeItem>().empty()) return {};
    const char* boards[] = {"GamePlay", "cases/Row12", "cases/Row16", "MetaGamePlayScene"};
    const std::string board = dice.Pick(boards);
    return board == SceneManager::CurrentScene() || !AreaManager::Instance ? Json() : Step("travel", board);
}

// --- In the hand ---

// Whether the ground glows under what the finger holds: there a drop is taken.
void ExpectGlow(const Json& expected) {
    const BaseCell* picked = ItemMovementHelper::Instance->ItemMovement()->PickedCell();
    const GameObject* glow = picked ? picked->Item()->object.Child("ground/Effects/tileSelectionParticles") : nullptr;
    Expect("whether the ground glows", expected, glow && glow->IsActive());
}

// --- At rest ---

std::string CellsAstray() {
    if (!AreaManager::Instance) return {};
    std::set<const BaseItem*> placed;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells()) {
            const BaseItem* item = cell->Item();
            if (!item) continue;
            if (item->IsMyCell(*cell) && &item->MyCell() != cell.Get()) continue;  // it covers several
            if (!placed.insert(item).second) return Text("the item of cell ", NameOf(*cell), " lies on two");
            if (&item->MyCell() != cell.Get()) return Text("the item of cell ", NameOf(*cell), " knows another one");
            if (!item->object.IsActiveInHierarchy())
                return Text("the item of cell ", NameOf(*cell), " is switched off");
        }
    return {};
}

// Whoever looks for a kind of items finds just those that are there.
std::string IndexAstray() {
    if (!AreaManager::Instance) return {};
    for (auto& area : AreaManager::Instance->GetAreas()) {
        std::map<std::pair<int, int>, size_t> kinds;
        for (auto& cell : area->Cells())
            if (const BaseItem* item = cell->Item(); item && &item->MyCell() == cell.Get())
                ++kinds[{item->MyItemID(), item->Level()}];
        for (auto [kind, count] : kinds)
            if (const size_t found = area->GetSameTypeItemCell(kind.first, kind.second).size(); found != count)
                return Text("area ", area->AreaId(), " finds ", found, " items ", kind.first, ",", kind.second, " of ",
                            count);
    }
    return {};
}

// The counters show what is owned, unless a window keeps something until it closes.
std::string AmountsAstray() {
    const auto* bar = GameplayUIManager::Find<TopbarView>();
    if (!bar || !bar->IsActive() || BaseView::IsBlockingViewOpen()) return {};
    std::vector<std::pair<std::string, int>> counters;
    for (const auto& [name, what] : {std::pair("Coins", Counted::Coins),
                                     {"Gems", Counted::Gems},
                                     {"Keys", Counted::Keys},
                                     {"Energy", Counted::Energy}})
        counters.emplace_back(Text("Pills/", name, "/Amount"), CurrencyOf(what).Value());
    if (const XP* experience = Realm::Here().OwnExperience()) {
        counters.emplace_back("level/Star/Number", experience->level->Value() + 1);
        counters.emplace_back("level/Bar/Label", experience->Value());
    }
    for (const auto& [path, owned] : counters) {
        const GameObject* counter = bar->object.Child(path);
        if (!counter) return Text("there is no ", path);
        // "1,250", in other languages with a point or a narrow blank; "<color=green>120</color>/100"
        std::string shown = counter->NeedBelow<Label>().text;
        std::erase_if(shown, [](char letter) { return letter == ',' || letter == '.' || letter < 0; });
        shown.erase(0, shown.find_first_of("0123456789"));
        if (std::atoi(shown.c_str()) != owned) return Text(path, " shows ", shown, ", but there are ", owned);
    }
    return {};
}

std::string ThingsInHand() {
    const auto* hand = ItemMovementHelper::Instance.Get();
    return hand && hand->IsAnyItemPicked() ? "something is still in the hand" : "";
}

const AddWords kPlay({
    .steps = {{"pick up", PickUp}, {"let work", LetWork}},
    .expectations = {{"glow", ExpectGlow}},
    .atRest = {CellsAstray, IndexAstray, AmountsAstray, ThingsInHand},
    .ideas = {{14, Merge},
              {6, DragAnywhere},
              {3, TapCell},
              {6, Work},
              {2, HoldItem},
              {2, PickUpSomething},
              {2, Dig},
              {1, Travel}},
    .gifts = {{6, Give}, {1, UseKey}},
});

}  // namespace
