#pragma once

#include "game/core/ui/PageDots.h"

namespace com::brenk::merge_game {

// Pages side by side, of which one is seen. Let go between two, they glide to the one that the finger went for.
class PageScroller : public ScrollView {
public:
    void ShowPage(int newPage);  // at once

    bool Turn(float) override { return false; }  // a wheel would stop between two
    void OnDragStart(const Pointer& pointer) override;
    void OnDragEnd(const Pointer& pointer) override;

    FIELDS_OF(ScrollView, dots)

private:
    int PageCount() const;
    float PlaceOf(int ofPage) const;
    float Place() const { return Position().x; }
    void SetPlace(float place) { SetPosition({place, 1}); }

    Ref<PageDots> dots;
    int page = 0;
    Tween gliding;
};

}  // namespace com::brenk::merge_game
