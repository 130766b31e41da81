/*
 * Decides about twice a second whether an arrow should point at its button. The Watch routine runs
 * from activation until the flag under key is set, scanning the board for a visible merge and
 * passing the result to Show. OnTapped sets that same flag, which ends the routine for good.
 */
#include "game/hud/FirstTapArrow.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(FirstTapArrow)

namespace {

constexpr size_t kLeastToMerge = 3;
constexpr size_t kParts = 10;  // of the island

// Judged by the object's position alone, with the borders counted as outside: on a screen 1080
// wide, x = 1080 is not seen.
bool IsSeen(const GameObject& thing) {
    const vec2 at = vec2(Camera::Main()->WorldToScreen(thing.Position())), screen = Screen::Size();
    return at.x > 0 && at.y > 0 && at.x < screen.x && at.y < screen.y;
}

bool IsMergeReady(BaseCell& cell) {
    const BaseItem* item = cell.Item();
    return item && !cell.IsBlock() && item->CanMergeItem() && IsSeen(item->object) &&
           cell.MyArea().FindNeighborsWithSameItem(nullptr, cell).size() >= kLeastToMerge;
}

// Strides through the areas: of 23, part 2 looks at 2, 12 and 22, part 3 at 3 and 13. Parts 0 to 9
// together cover each area once. Without a board no merge is found.
bool IsMergeReadyIn(size_t part) {
    const auto* board = AreaManager::Instance.Get();
    for (size_t area = part; board && area < board->GetAreas().size(); area += kParts)
        for (const auto& cell : board->GetAreas()[area]->Cells())
            if (IsMergeReady(*cell)) return true;
    return false;
}

}  // namespace

// Looks for a merge in a tenth of the land each frame: a large island would take too long for one.
Routine FirstTapArrow::Watch() {
    while (!GetFlag(key)) {
        co_await Seconds(0.5f);
        bool isMergeReady = false;
        for (size_t part = 0; part < kParts && !isMergeReady && IsItsTurn(); ++part) {
            isMergeReady = IsMergeReadyIn(part);
            co_await NextFrame();
        }
        // The scan is spread over up to ten frames, in which the button may be tapped or a lesson
        // begin, so the turn is asked for again.
        Show(!isMergeReady && IsItsTurn());
    }
}

bool FirstTapArrow::IsItsTurn() const {
    if (GetFlag(key) || isLessonRunning()) return false;
    return TutorialManager::IsPast(tutorialId, 0);
}

void FirstTapArrow::OnTapped() {
    // Set before the arrow shrinks, so that a running Watch can't bring it back.
    SetFlag(key, true);
    Show(false);
}

void FirstTapArrow::Show(bool isShown) {
    // A repeated request ends here, or each round of Watch would start the growth anew.
    if (std::exchange(isPointing, isShown) == isShown) return;
    constexpr float kSeconds = 0.25f;
    // An arrow that was inactive starts from nothing, whatever scale it was left with.
    if (!arrow->IsActive()) arrow->SetLocalScale(vec3(0));
    isShown ? growth.Grow(*arrow, vec3(1), kSeconds) : growth.Shrink(*arrow, kSeconds);
}

}  // namespace com::brenk::merge_game
