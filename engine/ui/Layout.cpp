#include "engine/ui/Layout.h"

#include "engine/pictures/Screen.h"
#include "engine/ui/Sheets.h"

namespace engine {

void Layout::Step() {
    static glm::ivec2 window{0};
    if (window == Screen::Size()) return;
    window = Screen::Size();
    for (Canvas* canvas : Sheets::Canvases()) canvas->FitToWindow();
}

}  // namespace engine
