#pragma once

#include "engine/objects/GameObject.h"

namespace engine {

class LayoutGroup;

// Keeps the screen's canvases as large as the window, and lets layout groups place their children. A frame in which
// nothing changed costs nothing.
class Layout {
public:
    static void Step();  // once a frame, after objects are destroyed and before drawing

    // Lays out what has changed; whoever asks for a size comes by here.
    static void Settle() {
        if (isDue) SettleAll();
    }

private:
    friend class LayoutGroup;
    friend class Rect;
    static void SettleAll();
    static void MarkDue(const GameObject& object);  // its children are to be placed anew, if it has a group
    static void Join(LayoutGroup& group);
    static void Leave(LayoutGroup& group);

    static inline bool isDue = false;
};

}  // namespace engine
