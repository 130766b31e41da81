#pragma once

#include <string_view>
#include <vector>

#include "engine/objects/GameObject.h"

namespace engine {

// Leads the first touch to the UI objects under it, and knows which one of them is selected. While one is, a touch
// belongs to the UI and not to the board.
class EventSystem {
public:
    // A press selects the control under it; a press on anything else clears the selection, as does switching off or
    // destroying the selected object.
    static GameObject* Selected();
    static void Select(GameObject* object);

    // All UI objects that a touch there would meet, the front one first. Without a point: where the pointer is.
    static std::vector<GameObject*> ObjectsUnderPointer();
    static std::vector<GameObject*> ObjectsAt(vec2 screenPoint);
    static bool IsPointerOver(std::string_view objectName);
    static bool IsPointerOverUI();  // also while something is selected

    static bool Scroll(vec2 screenPoint, float pixels);  // the list there, up or back; false: there is none to move

    // The one switch for all touches, on the UI and on the board; the back key works all the same. A press under way
    // ends without a click.
    static void SetInputOn(bool isOn);
    static bool IsInputOn();

    static void Step();  // once a frame, from `Touches::Step`
};

}  // namespace engine
