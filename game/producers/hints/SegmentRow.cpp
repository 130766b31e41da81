/*
 * Builds a row of segments, lights them from the first on, and lets the last lit one blink.
 * SetFillCount has to come first, since SetFillBar clamps its count to the segments that exist.
 */
#include "game/producers/hints/SegmentRow.h"

namespace com::brenk::merge_game {

REGISTER(SegmentRow)
REGISTER(HarvestFillbar)

namespace {
constexpr float kBlinkSeconds = 0.6f;
constexpr float kDimmed = 0.2f;
constexpr float kGrowSeconds = 0.3f;
constexpr float kGap = 0.03f;  // between two segments
}  // namespace

void SegmentRow::SetFillCount(int size) {
    for (auto& old : segments) old->object.Destroy();
    segments.clear();
    // A row 1.2 wide with 4 segments allows each 0.3 - 0.03 = 0.27.
    const float widest = object.Need<Rect>().Size().x / float(size) - kGap;  // many become narrower
    for (int i = 0; i < size; ++i) {
        auto& made = segment.Copy(&object).Need<Rect>();
        made.SetWidth(std::min(made.Size().x, widest));
        segments.push_back(made.object.Get<Image>());
    }
    SetFillBar(size);
}

void SegmentRow::SetFillBar(int count) {
    lit = std::clamp(count, 0, int(segments.size()));
    // This also ends a half-dimmed state that the last blink left behind.
    for (int i = 0; i < int(segments.size()); ++i) segments[size_t(i)]->color = Color(1, 1, 1, i < lit ? 1.f : 0.f);
    if (object.IsActiveInHierarchy()) OnActivated();
}

void SegmentRow::OnActivated() { blinking.Restart(Blink()); }

Routine SegmentRow::Blink() {
    // With none lit, the index below would be -1.
    if (lit == 0) co_return;
    // With 3 lit, this is the one at index 2.
    const Ref<Image> next = segments[size_t(lit - 1)];
    for (;;)
        co_await Progress(kBlinkSeconds, [=, this](float part) {
            next->color.a = std::lerp(1.f, kDimmed, AlphaCurve(std::min(part, 1.f)));
        });
}

void HarvestFillbar::Show() { growth.Grow(object, vec3(1), kGrowSeconds); }
void HarvestFillbar::Hide() { growth.Shrink(object, kGrowSeconds); }

void HarvestFillbar::ShowIf(bool isShown) {
    if (isShown != object.IsActive()) isShown ? Show() : Hide();
}

}  // namespace com::brenk::merge_game
