#include "engine/ui/Canvas.h"

#include "engine/pictures/Screen.h"
#include "engine/ui/Sheets.h"

namespace engine {

REGISTER(Canvas)

bool Canvas::IsOutermost() const { return !object.Parent() || !object.Parent()->GetAbove<Canvas>(); }

void Canvas::OnCreated() {
    if (!Rect::Of(object)) object.Add<Rect>();
    FitToWindow();
    Sheets::Join(*this);
}

void Canvas::OnActivated() { Sheets::MarkChanged(); }
void Canvas::OnDeactivated() { Sheets::MarkChanged(); }
void Canvas::OnDestroyed() { Sheets::Leave(*this); }

void Canvas::FitToWindow() {
    if (isInWorld || !IsOutermost()) return;
    const vec2 window = Screen::Size();
    const float scale = std::min(window.x / kSize.x, window.y / kSize.y);
    Rect& rect = *Rect::Of(object);
    rect.SetSize(window / scale);
    object.SetPosition(vec3(rect.Pivot() * window, 0));
    object.SetLocalScale(vec3(scale, scale, 1));
}

}  // namespace engine
