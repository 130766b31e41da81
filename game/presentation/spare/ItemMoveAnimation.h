#pragma once

#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

// Pictures of one item that are carried from one place of the screen to another, each on a way of its own. Content
// calls it, from buttons and animations.
class ItemMoveAnimation : public CurveMover {
public:
    void Animate();       // one picture, if one is free
    void FunctionCall();  // half of them, one after another
    void SetSprite(const Picture& picture);
    void SetScaleWithCamera();  // the farther the board, the smaller they start
    void Stop() { StopRoutines(); }

    void OnStarted() override;

    FIELDS_OF(CurveMover, objectToAnimate, StartRect, initObjects, speed, colorOverLifeTime)
    OPERATIONS(Animate, FunctionCall, SetSprite, SetScaleWithCamera, Stop)

private:
    Routine AnimateThroughLoop();
    Routine Carry(Ref<Image> picture, vec3 aside);

    Template objectToAnimate;
    Ref<Rect> StartRect;
    int initObjects = 6;
    float speed = 0.5f;  // seconds that one flies
    Gradient colorOverLifeTime;
    std::vector<Ref<Image>> instanceObjects;
    std::vector<vec3> temp;  // how far the ways bend aside, in units of the world
    vec3 tempScale{1};
};

}  // namespace com::brenk::merge_game
