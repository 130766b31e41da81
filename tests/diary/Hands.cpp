/*
 * Carries out what a player wants on the board with presses, moves and lifts of simulated fingers,
 * and mostly reports by a bool whether it worked. Acting on a place begins with LookAt, which
 * pulls the land until the place is in view and uncovered; points on the screen are worked out
 * again after a pull, since the land has moved by then. Windows are handled through TapOn and
 * PressButton, on which AnswerWindow and Agree rest. Game time runs on between the steps, so
 * things may vanish meanwhile, and a Ref is tested again before it is used.
 */
#include "tests/diary/Hands.h"

#include "game/board/info/BaseItemPopup.h"
#include "game/board/items/BaseItem.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/views/BaseView.h"
#include "game/hud/ShovelButton.h"
#include "game/meta/storage/MetaSendToStorageItemView.h"
#include "outside/local/Sheet.h"

namespace hands {

namespace {

vec2 OnScreen(vec3 place) { return vec2(Camera::Main()->WorldToScreen(place)); }

// Where one sees what stands there.
vec2 Hold(const BaseCell& cell) { return player::PointOf(Text(cell.MyArea().AreaId(), "/", cell.CellId())); }

// The margins are fractions of the screen: at 1000 by 2000 pixels a point counts between 50 and
// 920 across and between 100 and 1740 along the other axis.
bool IsInView(vec2 point) {
    const vec2 part = point / vec2(Screen::Size());
    return part.x > 0.05f && part.y > 0.05f && part.x < 0.92f && part.y < 0.87f;
}

constexpr size_t kTries = 12;  // to pull something into view

// Where a finger takes hold of the land: on empty places, and on a crowded board wherever nothing comes along with it.
std::vector<vec2> Holds() {
    std::vector<vec2> holds;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (const vec2 point = OnScreen(cell->Position()); (!cell->HasItem() || cell->IsBlock()) && IsClear(point))
                holds.push_back(point);
    // With more than kTries free places LookAt can begin each of its tries at a different one.
    // With fewer, a grid over the screen adds points where the nearest thing hit is no item that
    // would be dragged along.
    if (holds.size() > kTries) return holds;
    for (float x = 0.1f; x < 0.9f; x += 0.05f)
        for (float y = 0.1f; y < 0.85f; y += 0.1f) {
            const vec2 point = vec2(Screen::Size()) * vec2(x, y);
            const Hit hit = Picking::Nearest(Camera::Main()->RayThrough(point));
            const auto* item = hit ? hit.object->GetAbove<BaseItem>() : nullptr;
            if ((!item || !item->CanMoveItem()) && IsClear(point)) holds.push_back(point);
        }
    return holds;
}

const Button* LastButton(const GameObject& window) {
    const auto buttons = window.GetAllActiveBelow<Button>();
    return buttons.empty() ? nullptr : buttons.back();
}

// Windows with something to say or to give. From all others one goes back.
bool IsGood(const BaseView& view) {
    constexpr std::string_view kGood[] = {
        "LevelUpView",        "NewQuestView", "QuestComplateView", "NewRecipeView",   "CharacterUnlockView",
        "CastleUnlockView",   "DialogueView", "OpenChestPopup",    "YourRewardPopUp", "StageCompletePopUp",
        "WildlifeUnlockView", "Trade",        "FarewellView"};
    return Contains(kGood, view.object.name);
}

}  // namespace

int FreeCells() {
    return int(
        std::ranges::count_if(AreaManager::Instance->GetUnlockCell(), [](auto* cell) { return cell->IsFree(); }));
}

bool IsClear(vec2 point) { return IsInView(point) && EventSystem::ObjectsAt(point).empty(); }

// Compares the window of the topmost thing under the middle with the window of the part. For a
// part outside any window both are null, so a window lying over it makes this fail instead of
// taking the tap.
bool TapOn(const Component& part) {
    const vec2 middle = *player::MiddleOf(part.object);
    const auto touched = EventSystem::ObjectsAt(middle);
    if (touched.empty() || touched.front()->GetAbove<BaseView>() != part.object.GetAbove<BaseView>()) return false;
    player::Tap(middle);
    return true;
}

bool LookAt(vec3 place) {
    // This is about the centre of what IsInView accepts, not of the screen, so a place pulled
    // there has room on all sides.
    const vec2 size(Screen::Size()), middle = size * vec2(0.48f, 0.46f);
    for (size_t tries = 0; tries < kTries && !IsClear(OnScreen(place)); ++tries) {
        // Asked for again in each try, because the last pull has moved the land. The index below
        // spreads the tries over the list: of 30 holds, try 5 takes number 5 * 30 / 12 = 12.
        const auto holds = Holds();
        if (holds.empty()) return false;
        // Something tall may stand before a place and be taken instead, so each try begins at another one.
        const vec2 from = holds[tries * holds.size() / kTries];
        player::Press(from);
        // The finger goes as far as the place is away from the middle, but stays within the view.
        // On a screen 1000 wide, from 600 with the place at 1800, the goal of -720 becomes 60: the
        // land comes 540 nearer, and the next try does the rest.
        player::Move(clamp(from + middle - OnScreen(place), size * 0.06f, size * vec2(0.9f, 0.84f)));
        player::Lift();
        player::Play(0.3f);
    }
    return IsClear(OnScreen(place));
}

// Two fingers draw together on free ground.
void StepBack() {
    constexpr float kEnough = 45;  // of the land in view, as its half width times its half height
    const float pull = Screen::Size().y * 0.04f;
    const auto seen = [] {
        const Camera* camera = Camera::Main();  // none while the game begins anew
        return camera ? camera->Reach().x * camera->Reach().y : kEnough;
    };
    for (int tries = 0; tries < 8 && seen() < kEnough; ++tries) {
        const auto holds = Holds();
        if (holds.size() < 2) return;
        // The holds with the least and the greatest y lie furthest apart in height, which leaves
        // the fingers way to go towards each other. Each moves by 4% of the screen's height.
        const auto [low, high] = std::ranges::minmax_element(holds, {}, &vec2::y);
        const vec2 points[] = {*low, *high};
        for (const int finger : {0, 1}) {
            player::UseFinger(finger);
            player::Press(points[finger]);
        }
        for (const int finger : {1, 0}) {
            player::UseFinger(finger);
            player::Move(points[finger] + vec2(0, finger ? -pull : pull));
        }
        player::LiftAll();
        player::Play(0.3f);
    }
}

bool Tap(vec3 place) {
    if (!LookAt(place)) return false;
    player::Tap(OnScreen(place));
    player::Play(0.3f);
    return true;
}

// The land follows what is held at the edge of the screen.
bool Drag(const BaseCell& from, const BaseCell& to) {
    const auto isSeen = [](const BaseCell& cell) { return IsInView(OnScreen(cell.Position())); };
    // Looking at the point halfway may bring both cells into view, so that the thing needn't be
    // carried along the edge.
    if (!isSeen(from) || !isSeen(to)) LookAt((from.Position() + to.Position()) / 2.f);
    if (!LookAt(from.Position())) return false;
    player::Press(Hold(from));
    player::Play(0.25f);
    const vec2 size(Screen::Size()), middle = size / 2.f;
    for (int tries = 0; tries < 30 && !isSeen(to); ++tries) {
        // Stretches the way from the middle until it nearly meets the edge. With a middle of (500,
        // 1000) and a way of (1000, 200) the greater part is 2, so the finger goes to (992.5,
        // 1098.5). The way can't be zero here, since the middle itself counts as seen.
        const vec2 way = OnScreen(to.Position()) - middle, part = abs(way) / middle;
        player::Move(middle + way / std::max(part.x, part.y) * 0.985f);
    }
    const bool isThere = isSeen(to);
    // When the goal never came into view, the thing is let go in the middle, and the caller hears
    // false though it may lie elsewhere now.
    player::Move(isThere ? OnScreen(to.Position()) : middle);
    player::Play(0.1f);
    player::Lift();
    return isThere;
}

bool PressButton(std::string_view name, const GameObject* below) {
    for (const Ref<const Button> button : below ? below->GetAllActiveBelow<Button>() : Scenes::All<Button>())
        if (button && button->object.name == name && button->object.IsActiveInHierarchy() && button->isInteractable) {
            // A button in a list may be scrolled out of sight, so it is pulled up to ten times
            // until its middle lies in the viewport. Pulling takes time, hence the new test of the
            // button afterwards.
            const Ref<const ScrollView> list = button->object.GetAbove<ScrollView>();
            const auto isSeen = [&] { return list->viewport->IsAt(*player::MiddleOf(button->object), false); };
            for (int tries = 0; list && button && tries < 10 && !isSeen(); ++tries) player::Pull(button->object);
            if (!button || !TapOn(*button)) return false;
            player::Play(0.5f);
            return true;
        }
    return false;
}

// Looks at the land in front of the offer, since no place under a button counts as clear.
bool Press(const Component& offer) {
    const auto buttons = offer.object.GetAllActiveBelow<Button>();
    if (buttons.empty()) return false;
    // The camera's up direction, laid flat on the ground and turned round, points towards the
    // viewer. A place 1.5 units that way is looked at instead of the offer's own.
    const vec3 before = normalize(Camera::Main()->object.Up() * vec3(-1, 0, -1)) * 1.5f;
    const Ref<const Button> button = buttons.front();
    return LookAt(offer.object.Position() + before) && button && TapOn(*button);
}

bool AnswerWindow() {
    // A sheet in the middle of the screen is answered first, and its result is final: the game's
    // own windows aren't looked at then.
    for (const GameObject* seen : EventSystem::ObjectsAt(vec2(Screen::Size()) / 2.f))
        if (const auto* sheet = seen->GetAbove<outside::Sheet>())
            return PressButton("closeButton", &sheet->object) || PressButton("Cancel", &sheet->object);
    const BaseView* open = BaseView::LastOpenView();
    if (!open || !open->object.IsActiveInHierarchy()) return false;
    const Button* button = IsGood(*open) ? LastButton(open->object) : nullptr;
    // For a window closed by its button the press alone isn't enough: it counts as done when
    // another window, or none, is the last open one. A good window without buttons goes this way
    // too.
    const bool isDone =
        button ? TapOn(*button) : PressButton("closeButton", &open->object) && BaseView::LastOpenView() != open;
    if (!isDone) {  // another window may lie over that button, and lessons don't listen to the back key
        const auto seen = EventSystem::ObjectsAt(vec2(Screen::Size()) / 2.f);
        const auto* over = seen.empty() ? nullptr : seen.front()->GetAbove<BaseView>();
        if (!over || !PressButton("closeButton", &over->object)) Touches::InjectBack();
    }
    player::Play(0.5f);
    return true;
}

bool Agree() {
    player::Play(1);
    const BaseView* question = BaseView::LastOpenView();
    return question && question->IsActive() && PressButton("GreenButton", &question->object);
}

bool DigAway(const BaseCell& cell) {
    const auto* shovel = Scenes::First<ShovelButton>();
    // The land is moved before the shovel is taken, since LookAt uses the finger itself and would
    // lift it.
    if (!shovel || !LookAt(cell.Position())) return false;
    player::Press(*player::MiddleOf(shovel->object));
    player::Play(0.1f);
    player::Move(OnScreen(cell.Position()));
    player::Play(0.1f);
    player::Lift();
    player::Play(1);
    const auto* question = dynamic_cast<const RemoveConformationView*>(BaseView::LastOpenView());
    if (!question || !question->IsActive()) return false;
    player::Tap(player::PointOf("Yes"));
    player::Play(0.5f);
    return true;
}

bool Use(const BaseItem& item) {
    const Ref<const BaseItem> tapped = item;
    const auto asks = [&] {
        const auto* popup = BaseItemPopup::LastOpenPopup.Get();
        return tapped && popup && popup->IsActive() && popup->object.GetAbove<BaseItem>() == tapped.Get();
    };
    const bool isAsking = asks();                                  // another tap would send it away
    if (!LookAt(item.object.Position()) || !tapped) return false;  // some things go by themselves
    if (!isAsking) {
        player::Tap(Hold(item.MyCell()));
        player::Play(0.3f);
    }
    // No question after the tap means that the tap itself was the whole use, so this counts as
    // success.
    if (!asks()) return true;
    if (dynamic_cast<const MetaSendToStorageItemView*>(BaseItemPopup::LastOpenPopup.Get())) return true;  // stays here
    const auto buttons = BaseItemPopup::LastOpenPopup->object.GetAllActiveBelow<Button>();
    if (buttons.empty() || buttons.front()->object.name == "Now") return false;  // that one costs gems
    if (!TapOn(*buttons.front())) return false;
    player::Play(0.3f);
    return true;
}

}  // namespace hands
