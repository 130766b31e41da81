/*
 * Translates between whole pages and a scroll position that runs from 0 at the first page to 1 at
 * the last. Only active children count as pages. A drag ends a glide under way, and letting go
 * starts a new one to the page decided on.
 */
#include "game/core/ui/PageScroller.h"

namespace com::brenk::merge_game {

REGISTER(PageScroller)

int PageScroller::PageCount() const {
    return int(std::ranges::count_if(content->object.Children(), [](GameObject* one) { return one->IsActive(); }));
}

// Of 5 pages, the one with index 2 lies at 0.5. The lower bound of 1 avoids a division by zero
// with a single page.
float PageScroller::PlaceOf(int ofPage) const { return float(ofPage) / float(std::max(PageCount() - 1, 1)); }

void PageScroller::ShowPage(int newPage) {
    gliding.Kill();
    page = std::clamp(newPage, 0, std::max(PageCount() - 1, 0));
    dots->Show(page, PageCount());
    SetPlace(PlaceOf(page));
}

void PageScroller::OnDragStart(const Pointer& pointer) {
    gliding.Kill();
    ScrollView::OnDragStart(pointer);
}

void PageScroller::OnDragEnd(const Pointer& pointer) {
    constexpr float kPartToTurn = 0.12f;  // of the width of a page
    constexpr float kSeconds = 0.25f;
    ScrollView::OnDragEnd(pointer);
    StopMoving();
    // The way from the current page, in pages: 0.04 among 5 pages is 0.16, enough to turn. However
    // far the drag went, it turns by one page at most.
    const float way = (Place() - PlaceOf(page)) * float(PageCount() - 1);
    if (std::abs(way) > kPartToTurn) page = std::clamp(page + (way > 0 ? 1 : -1), 0, PageCount() - 1);
    dots->Show(page, PageCount());
    gliding = ChangeTo(this, &PageScroller::Place, &PageScroller::SetPlace, PlaceOf(page), kSeconds);
}

}  // namespace com::brenk::merge_game
