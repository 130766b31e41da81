/*
 * Keeps a canvas among the sheets from its creation to its destruction, and marks them changed
 * whenever it is switched on or off. The outermost canvas on the screen is fitted to the window;
 * one in the world draws its sheet as a Drawable.
 */
#include "engine/ui/Canvas.h"

#include "engine/pictures/Screen.h"
#include "engine/ui/Sheets.h"

namespace engine {

REGISTER(Canvas)

const Canvas& Canvas::Outermost() const {
    const Canvas* above = object.Parent() ? object.Parent()->GetAbove<Canvas>() : nullptr;
    return above ? above->Outermost() : *this;
}

void Canvas::OnCreated() {
    // FitToWindow and Draw use the Rect without asking whether it is there.
    if (!Rect::Of(object)) object.Add<Rect>();
    FitToWindow();
    Sheets::Join(*this);
}

void Canvas::OnActivated() {
    if (Outermost().isInWorld) Drawable::OnActivated();
    Sheets::MarkChanged();
}

void Canvas::OnDeactivated() {
    Drawable::OnDeactivated();
    Sheets::MarkChanged();
}

void Canvas::Draw(Painter& painter, const Flat& toWindow) {
    constexpr float kLowest = 8;  // in units of the screen
    const float height = Rect::Of(object)->Size().y * glm::length(toWindow.up) / Screen::PixelsPerUnit();
    const Sheet* sheet = Sheets::Of(*this);
    if (!sheet || (height > 0 && height < kLowest)) return;
    // From the world's units to the canvas's own: at a scale of 0.01, a size of 1 becomes 100.
    const vec2 size = shaded / vec2(object.LocalScale());
    painter.SetShade(shade, {{-size.x / 2, 0}, {size.x / 2, size.y}}, toWindow);
    sheet->Draw(painter);
    painter.SetShade(Color::White);
}

void Canvas::OnDestroyed() { Sheets::Leave(*this); }

void Canvas::FitToWindow() {
    const bool isPartOfUi = object.Parent() && Rect::Of(*object.Parent());  // which may be put away for a while
    if (isInWorld || isPartOfUi || &Outermost() != this) return;
    const vec2 window = Screen::Size();
    const float scale = Screen::PixelsPerUnit();
    Rect& rect = *Rect::Of(object);
    // A window of 1200 × 540 at 0.5 pixels per unit gives 2400 × 1080 units.
    rect.SetSize(window / scale);
    object.SetPosition(vec3(rect.Pivot() * window, 0));
    object.SetLocalScale(vec3(scale, scale, 1));
}

}  // namespace engine
