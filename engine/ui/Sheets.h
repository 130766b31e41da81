#pragma once

#include <optional>

#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Group.h"
#include "engine/ui/Mask.h"

namespace engine {

// What is drawn in one go: the graphics of one canvas, without those of the canvases below it.
struct Sheet {
    Canvas* canvas;
    bool isInWorld;  // as the outermost canvas is

    struct Entry {
        Graphic* graphic;
        int scope;  // the groups and masks that hold for it
    };
    std::vector<Entry> entries;

    void Draw(Painter& painter) const;

    bool Touches(const Entry& entry, vec2 screenPoint) const;

    // By how many pixels a finger misses an entry. None: the finger would miss it even if it were at least `smallest`
    // pixels wide and high.
    std::optional<float> Misses(const Entry& entry, vec2 screenPoint, float smallest) const;

private:
    bool IsOpen(int scope, vec2 screenPoint) const;  // no group keeps touches off there, and no mask hides it
};

// Everything that the canvases show, in the order in which it is drawn. It is gathered anew only after a change of the
// tree.
class Sheets {
public:
    static std::vector<Sheet>& All();              // those in the world first, the front one last
    static const Sheet* Of(const Canvas& canvas);  // none while it isn't shown
    static void MarkChanged();
    static void Join(Canvas& canvas);
    static void Leave(Canvas& canvas);
    static const std::vector<Canvas*>& Canvases();  // in the order in which they were made
};

}  // namespace engine
