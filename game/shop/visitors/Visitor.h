#pragma once

#include "game/board/movement/BubbleMovement.h"

namespace com::brenk::merge_game {

// Somebody who drifts over the board, from the left to the right, until there is no more land. A finger can drag him.
// While a window is open he stands still, while something is dragged one sees through him, and no lesson has to share
// the player with him, unless he is what it is about.
class Visitor : public Floating {
public:
    void ComeDown();  // out of the sky, to where he is now
    void Leave();     // into the sky
    bool IsLeaving() const { return isLeaving; }
    bool IsPartOfLesson() const { return isPartOfLesson; }

    // How many things the player sees between these corners, counted from a place on the ground: somebody there hides
    // them.
    static size_t ThingsBehind(vec3 place, vec2 least, vec2 most);

    void OnPointerDown() override;
    void SyncPosition(vec3 position) override;
    void OnPointerUp() override { isHeld = false; }

    void OnCreated() override { SetAlpha(0); }
    void OnStarted() override;
    void OnFrame() override;

    FIELDS_OF(Floating, speed, followSpeed, isPartOfLesson)

protected:
    virtual void OnWorldEnd() { object.Destroy(); }

private:
    void Move();
    void ChooseWhereToWait();
    bool IsAwaited() const;
    void Fade();
    void SetAlpha(float alpha);
    Routine FlyDown();
    Routine FlyUp();

    float speed = 1;         // units a second
    float followSpeed = 12;  // after the finger
    float worldEnd = 0;      // how far to the right
    float alpha = 0;
    bool isPartOfLesson = false;
    float waitsAt = 0;  // while a lesson is about him: so far from the left, as a part of the view
    bool isHeld = false;
    bool isLeaving = false;
    std::optional<vec3> grip;  // from the finger to him
    vec3 target{0};            // where the finger wants him
    RoutineRun flight;
};

}  // namespace com::brenk::merge_game
