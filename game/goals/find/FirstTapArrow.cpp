/*
 * Decides twice a second whether an arrow should point at a button, until a saved flag says that
 * the button was tapped. The arrow waits for its tutorial to be past and for a moment when no
 * tutorial runs and no merge is ready on screen. A tap sets the flag, which hides the arrow and
 * ends the watch.
 */
#include "game/goals/find/FirstTapArrow.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(FirstTapArrow)

namespace {

constexpr size_t kLeastToMerge = 3;

bool IsSeen(const GameObject& thing) {
    const vec2 at = vec2(Camera::Main()->WorldToScreen(thing.Position())), screen = Screen::Size();
    return at.x > 0 && at.y > 0 && at.x < screen.x && at.y < screen.y;
}

bool IsMergeReady(const BaseItem* item) {
    BaseCell& cell = item->MyCell();
    // The cheap checks come first, and the neighbour search runs only for a mergeable item in
    // view.
    return !cell.IsBlock() && item->CanMergeItem() && IsSeen(item->object) &&
           cell.MyArea().FindNeighborsWithSameItem(nullptr, cell).size() >= kLeastToMerge;
}

}  // namespace

Routine FirstTapArrow::Watch() {
    while (!GetFlag(key)) {
        co_await Seconds(0.5f);
        Show(IsItsTurn());
    }
}

bool FirstTapArrow::IsItsTurn() const {
    // The flag is read again because the tap may have come during the half second that Watch
    // waits.
    if (GetFlag(key) || Ask(&TutorialManager::IsTutorialRunning)) return false;
    if (!TutorialManager::IsPast(tutorialId, 0)) return false;
    return std::ranges::none_of(Ask(&AreaManager::GetAllItems), IsMergeReady);
}

void FirstTapArrow::OnTapped() {
    SetFlag(key, true);
    Show(false);
}

void FirstTapArrow::Show(bool isShown) {
    // Watch calls this on every round, so an unchanged state must return early or the animation
    // would start over each time.
    if (std::exchange(isPointing, isShown) == isShown) return;
    constexpr float kSeconds = 0.25f;
    // A hidden arrow starts from nothing, while one still shrinking grows back from its present
    // size.
    if (!arrow->IsActive()) arrow->SetLocalScale(vec3(0));
    isShown ? growth.Grow(*arrow, vec3(1), kSeconds) : growth.Shrink(*arrow, kSeconds);
}

}  // namespace com::brenk::merge_game
