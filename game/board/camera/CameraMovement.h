#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Moves the board's camera on its rig: a finger holds on to the ground under it, two fingers zoom, and other features
// send it to a place.
class CameraMovement : public Manager<CameraMovement> {
public:
    static constexpr int kFrameTurn = -1;

    void SetCameraPosition(vec3 position, Callback onArrive = {});  // in half a second
    // The same, but only if the player doesn't see the place yet, or what stands so far `beside` it.
    void BringIntoView(vec3 place, vec3 beside = vec3(0));
    bool Shows(vec3 place) const;                  // on the screen, and behind neither buttons nor what is being said
    void SetMinZoom() { Start(DoZoom(0.5f, 0)); }  // as close as it gets
    bool GetHitPoint(vec3& point, vec2 screenPosition) const;  // on the ground
    vec3 OverLand(vec3 place) const;  // the nearest point of the ground that can be the middle of the view
    void MoveToDiration(vec3 target, float factor);  // a step there, while something is dragged to the edge
    // The middle of as many of these places as one sees together from close up, with the first among them. The others
    // are taken out of the list.
    vec3 MiddleOf(std::vector<vec3>& places) const;
    void SaveCameraPosition();
    void ResetMovingCam();

    BoxCollider* LeftCollider() const { return bounsColliders.empty() ? nullptr : bounsColliders.front().Get(); }

    // A locked camera shows what a lesson is about: it follows no touch, and nobody sends it elsewhere.
    bool LockCamera() const { return lockCamera; }
    void SetLockCamera(bool isLocked) { lockCamera = isLocked; }

    void OnCreated() override;
    void OnFrame() override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<CameraMovement>, minMaxZoom, minBoundsForMinZoom, maxBoundsForMinZoom, minBoundsForMaxZoom,
              maxBoundsForMaxZoom, reach, startPosition, leastReach, partBehind, wordMask, camera, edges,
              zoomPositionOffset, isGameplayCamera, bounsColliders)

private:
    bool CanMoveCamera() const;  // true: it must not follow the touch
    void MobileInput();
    void Pinch(const Touch& zero, const Touch& one);
    void Pan(const Touch& touch);
    void Fling();
    void Zoom(float increment, vec3 centre);
    Routine DoZoom(float duration, float to);
    float NearestSize() const;
    float FirstSize() const;
    float Size() const;
    void SetSize(float size);
    vec3 FirstPosition() const;
    void FitWindow();
    void KeepOverLand() { camPosition = OverLand(camPosition); }
    void PutRig();
    std::string KeyOf(const char* what) const;

    vec2 minMaxZoom{2.7f, 5.3f};
    vec3 minBoundsForMinZoom{-10, 0, -10};
    vec3 maxBoundsForMinZoom{10, 0, 10};
    std::optional<vec3> minBoundsForMaxZoom, maxBoundsForMaxZoom;  // left out: as for `MinZoom`
    std::optional<vec2> reach;  // how far it goes from the middle to the sides, and to the front and back
    vec3 startPosition{0};
    float leastReach = 0;     // that the first view has to the sides
    float partBehind = 0.6f;  // of what a high window shows more than others; the rest lies in front
    LayerMask wordMask{"Ground"};
    Ref<Camera> camera;
    Ref<GameObject> edges;  // holds the zones at the edges of the view, which reaches from -1 to 1
    vec3 zoomPositionOffset{0};
    bool isGameplayCamera = true;
    std::vector<Ref<BoxCollider>> bounsColliders;  // the zones at the edges; the left one first

    float out = 0;        // how far the view is from its nearest on the way to its farthest, in any window
    vec3 camPosition{0};  // where the rig is to be
    vec3 touchStart{0};   // the point of the ground that the finger holds
    int touchId = -1;     // that finger; none while two zoom
    bool isMiddlePointSelected = false;
    vec3 middlePoint{0};
    vec3 cameraLastPosition{0};
    vec3 mouseUpPos{0};
    float learpFector = -1;
    bool canTakePos = false;
    bool isItemWasPicked = false;  // the touch belongs to something else
    bool isCameraMoving = false;
    bool lockCamera = false;
    Tween resetMovingCamTween;
};

// A zone at the edge of the screen: while something is dragged into it, the camera follows.
class BoundsMovementHelper : public Component, public PointerTarget {
public:
    static constexpr int kFrameTurn = -2;

    void OnBoundEnter();
    void OnBoundExit() { isEnter = false; }

    void OnEnter() override { OnBoundEnter(); }
    void OnLeave() override { OnBoundExit(); }
    void OnFrame() override;

    FIELDS_OF(Component)
    OPERATIONS(OnBoundEnter, OnBoundExit)

private:
    vec2 InnerSideAt(vec2 finger) const;

    bool isEnter = false;
    vec2 enterPosition{0};
};

}  // namespace com::brenk::merge_game
