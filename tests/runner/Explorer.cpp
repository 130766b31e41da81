/*
 * Plays the merge game by itself: it looks at the board, picks one thing to do, and does it with
 * touches at points on the screen. Each round answers an open window, or else merges items, or
 * else opens new land, and the play ends when time is up or none of these is possible. Before a
 * touch on the board, LookAt pulls the land until the place is in view, and IsFree keeps drags off
 * the counters and buttons. The board is read afresh each round, so nothing but two counts is
 * carried along. It needs a loaded board and a main camera.
 */
#include <map>

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/unlock/MapGemsBuyView.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "tests/runner/Words.h"

// "explore": plays for so many seconds as somebody would who has just found the game. All by touch.

using namespace com::brenk::merge_game;

namespace {

constexpr float kLook = 0.7f;  // seconds between two doings

class Explorer {
public:
    void Play(float seconds) {
        const double end = Clock::GameTime() + seconds;
        while (Clock::GameTime() < end) {
            player::Play(kLook);
            // The order matters, as an open window lies over the board. The first that returns
            // true ends the round, so there is at most one deed between two looks.
            if (!AnswerWindow() && !Merge() && !OpenArea()) break;  // nothing is left to do
        }
        // Time spent is what was asked for less what is left: 60 s with 20 left gives 40. Levels
        // are stored from 0 and told from 1.
        Log(Text("after ", int(seconds - (end - Clock::GameTime())), " s: ", merges, " merges, ", opened,
                 " new areas, level ", DataManager::Level().Value() + 1, ", ", DataManager::Gems().Value(), " gems"));
    }

private:
    // Presses what ends the window that is open: its last button.
    static bool AnswerWindow() {
        // False without an open view or an active button, and the round goes on to the board.
        const BaseView* open = BaseView::LastOpenView();
        if (!open || !open->object.IsActiveInHierarchy()) return false;
        const auto buttons = open->object.GetAllActiveBelow<Button>();
        if (buttons.empty()) return false;
        player::Tap(*player::MiddleOf(buttons.back()->object));
        player::Play(0.5f);
        return true;
    }

    using Group = std::vector<BaseCell*>;

    // The likest things first: those that lie together already, then the smallest.
    bool Merge() {
        // The map is sorted by level, then by id, so the lowest level is tried first. Items that
        // can't be merged or moved are never put in.
        std::map<std::pair<int, int>, Group> groups;
        for (BaseCell* cell : AreaManager::Instance->GetUnlockCell())
            if (const BaseItem* item = cell->Item(); item && item->CanMergeItem() && item->CanMoveItem())
                groups[{item->Level(), item->MyItemID()}].push_back(cell);
        // Fewer than three of a kind can't be merged and are left where they are.
        for (auto& [kind, group] : groups)
            if (group.size() >= 3 && Gather(group)) return true;
        return false;
    }

    // Drops the nearest third one on a pair, or makes a pair.
    bool Gather(const Group& group) {
        // A cell with a like neighbour is a pair, and the nearest other one is dropped on it. If
        // that way is too long to drag, Carry brings the item closer and a later round finishes
        // it.
        for (BaseCell* target : group) {
            const Group beside = LikeBeside(*target, group);
            if (beside.empty()) continue;
            BaseCell* third = Nearest(*target, group, beside.front());
            return third && (Drag(*third, *target) ? ++merges : Carry(*third, *target));
        }
        // There is no pair yet, so one is made on an empty cell beside the first that has one. The
        // next round can then find it above.
        for (BaseCell* target : group)
            if (BaseCell* free = target->GetNearEmptyCell())
                if (BaseCell* other = Nearest(*target, group)) return Drag(*other, *free) || Carry(*other, *free);
        return false;
    }

    static BaseCell* Nearest(const BaseCell& target, const Group& group, const BaseCell* except = nullptr) {
        return NearestTo(target.Position(), Refs(group),
                         [&](const BaseCell& cell) { return &cell != &target && &cell != except; });
    }
    static std::vector<Ref<BaseCell>> Refs(const Group& group) { return {group.begin(), group.end()}; }

    // Part of a way that is too long for one screen.
    bool Carry(const BaseCell& from, const BaseCell& towards) {
        if (!LookAt(from.Position())) return false;
        const BaseCell* best = nullptr;
        // A stop must be more than 1 nearer to the goal: from 10 away, only cells less than 9 away
        // will do. Without this an item could be moved about with no gain.
        float nearest = glm::distance(from.Position(), towards.Position()) - 1;
        for (BaseCell* cell : AreaManager::Instance->GetUnlockCell()) {
            const float distance = glm::distance(cell->Position(), towards.Position());
            if (!cell->IsFree() || distance >= nearest || !IsFree(OnScreen(cell->Position()))) continue;
            nearest = distance;
            best = cell;
        }
        return best && Drag(from, *best);
    }

    static Group LikeBeside(const BaseCell& cell, const Group& group) {
        Group found;
        for (BaseCell* other : cell.GetNeighborCell())
            if (std::find(group.begin(), group.end(), other) != group.end()) found.push_back(other);
        return found;
    }

    // The cheapest one that is within reach.
    bool OpenArea() {
        const auto& areas = AreaManager::Instance->GetAreas();
        // Takes the areas in the order of the list and stops at the first that opens. Open taps
        // and plays even when it fails, so each try costs time.
        return std::any_of(areas.begin(), areas.end(),
                           [this](auto& area) { return !area->IsAreaUnlock() && Open(*area); });
    }

    // Taps the land, and buys it if it is for sale.
    bool Open(const Area& area) {
        const auto& cells = area.Cells();
        // This search moves the land: LookAt pulls at it for one cell after another until one is
        // in view.
        const auto cell =
            std::find_if(cells.begin(), cells.end(), [this](auto& one) { return LookAt(one->Position()); });
        if (cell == cells.end()) return false;
        player::Tap(OnScreen((*cell)->Position()));
        player::Play(1);
        auto* view = GameplayUIManager::Find<MapGemsBuyView>();
        if (!view->IsActive()) return false;
        player::Tap(player::PointOf("SceneViews/uiParent/MapGemsBuyView/Buy"));
        player::Play(3);
        // A view that stays open, as when the purchase didn't go through, would lie over the land
        // in the rounds to come.
        if (view->IsActive()) view->Hide();
        player::Play(1);
        opened += area.IsAreaUnlock();
        return area.IsAreaUnlock();
    }

    bool Drag(const BaseCell& from, const BaseCell& to) {
        // Looking at the midpoint gives both ends the best chance to be in view. They are tested
        // only afterwards, since the land may have moved. True means that the drag was made, not
        // what came of it.
        if (!LookAt((from.Position() + to.Position()) / 2.f)) return false;
        if (!IsFree(OnScreen(from.Position())) || !IsFree(OnScreen(to.Position()))) return false;
        player::Press(OnScreen(from.Position()));
        player::Play(0.25f);
        player::Move(OnScreen(to.Position()));
        player::Play(0.1f);
        player::Lift();
        return true;
    }

    static vec2 OnScreen(vec3 place) { return vec2(Camera::Main()->WorldToScreen(place)); }
    // Clear of the counters and buttons.
    static bool IsFree(vec2 point) {
        // Of 1920 by 1080 this leaves x from 96 to 1766 and y from 54 to 940, where no interface
        // object may lie either.
        const vec2 part = point / vec2(Screen::Size());
        return part.x > 0.05f && part.y > 0.05f && part.x < 0.92f && part.y < 0.87f &&
               EventSystem::ObjectsAt(point).empty();
    }

    // Pulls the land under the middle of the screen, by an empty place.
    bool LookAt(vec3 place) {
        // About the middle of what IsFree allows, not of the whole screen: halfway from 0.05 to
        // 0.87 is 0.46.
        const vec2 size(Screen::Size()), middle = size * vec2(0.48f, 0.46f);
        for (int tries = 0; tries < 12; ++tries) {
            const vec2 way = middle - OnScreen(place);
            if (glm::length(way) < size.y / 4) return true;
            const BaseCell* hold = EmptyPlace();
            if (!hold) return IsFree(OnScreen(place));
            const vec2 from = OnScreen(hold->Position());
            player::Press(from);
            // A long way is cut off at the edge of the usable part, and the next try pulls the
            // rest. The press is on an empty cell, since on an item it could drag that instead of
            // the land.
            player::Move(glm::clamp(from + way, size * 0.06f, size * vec2(0.9f, 0.84f)));
            player::Lift();
            player::Play(0.3f);
        }
        return IsFree(OnScreen(place));
    }

    // Locked areas count too, as the cell only serves as a hold for the finger.
    static const BaseCell* EmptyPlace() {
        for (auto& area : AreaManager::Instance->GetAreas())
            for (auto& cell : area->Cells())
                if (!cell->HasItem() && IsFree(OnScreen(cell->Position()))) return cell.Get();
        return nullptr;
    }

    int merges = 0;
    int opened = 0;
};

void Explore(const Json& seconds) { Explorer().Play(float(seconds.Number())); }

Json ExploreAWhile(Dice& dice) {
    // A finger that is held or an open window would get in the way of the touches, so there is no
    // step then. Otherwise it lasts 2 to 9 s.
    const bool isAlone = AreaManager::Instance && !BaseView::IsAnyViewOpen() && !Touches::IsAnyHeld();
    return isAlone ? Step("explore", 2 + dice.Below(8)) : Json();
}

const AddWords kExplorer({.steps = {{"explore", Explore}}, .ideas = {{1, ExploreAWhile}}});

}  // namespace
