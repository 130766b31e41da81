#include "engine/ui/Layout.h"

#include "engine/pictures/Screen.h"
#include "engine/ui/Sheets.h"

namespace engine {

namespace {

void DrawScreenCanvases(Painter& painter) {
    for (const Sheet& sheet : Sheets::All())
        if (!sheet.isInWorld) sheet.Draw(painter);
}

}  // namespace

void Layout::Step() {
    static vec2 window{0};
    if (window == Screen::Size()) return;
    window = Screen::Size();
    Screen::DrawInFront(&DrawScreenCanvases);
    for (Canvas* canvas : Sheets::Canvases()) canvas->FitToWindow();
}

}  // namespace engine
