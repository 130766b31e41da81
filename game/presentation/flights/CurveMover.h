#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How much smaller things begin a flight over the screen while the camera sees more of the board.
float SmallerByCamera();

// Lets copies of an object fly from a start over a bend to an end, while they change their size, and shows where they
// land. All in game time.
class CurveMover : public Component {
public:
    FIELDS_OF(Component, midPos, endPos, startSize, endSize, moveCurve, scaleCurve, useOnPlaceAnimation, speedOnPlace,
              startSizeOnPlace, endSizeOnPlace, scaleCurveOnPlace)

protected:
    using Path = std::function<vec3(float part)>;  // in the world
    // Takes its `seconds`, also when the copy has gone meanwhile.
    Routine Fly(Ref<GameObject> copy, float seconds, Path path, vec3 firstSize, bool isReversed = false);
    Path ByBend(vec3 from, vec3 to) const;

    // Lets the place of an arrival, or the copy itself, change its size for a moment.
    Tween Pulse(const Ref<GameObject>& place) const;

    Ref<GameObject> midPos;  // the way is drawn towards it
    Ref<GameObject> endPos;
    vec3 startSize{1};
    vec3 endSize{1};
    Curve moveCurve;
    Curve scaleCurve;

    bool useOnPlaceAnimation = false;
    float speedOnPlace = 0.2f;  // in seconds
    vec3 startSizeOnPlace{1};
    vec3 endSizeOnPlace{1};
    Curve scaleCurveOnPlace;
};

}  // namespace com::brenk::merge_game
