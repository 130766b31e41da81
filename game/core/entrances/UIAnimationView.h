#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How one piece of a screen moves, grows, turns and fades; each only where its switch is on.
struct AnimationData {
    bool isPosition = false;
    vec3 startPos{0}, endPos{0};
    Curve positionCurve;
    bool isScale = false;
    vec3 startScale{1}, endScale{1};
    Curve scaleCurve;
    bool isRotation = false;
    vec3 startRotation{0}, endRotation{0};
    Curve rotationCurve;
    bool isAlpha = false;
    float startAlpha = 0, endAlpha = 1;
    Curve alphaCurve;

    void Start(GameObject& target, Group* cg) const;
    void Pose(GameObject& target, Group* cg, float progress) const;
    void End(GameObject& target, Group* cg) const;

    FIELDS(isPosition, startPos, endPos, positionCurve, isScale, startScale, endScale, scaleCurve, isRotation,
           startRotation, endRotation, rotationCurve, isAlpha, startAlpha, endAlpha, alphaCurve)

private:
    void Put(GameObject& target, Group* cg, const std::function<float(const Curve&)>& part) const;
};

// Brings one piece of a screen in and out, in real time.
class UIAnimationView : public Component {
public:
    bool CanPlayInAnimation = true;
    float inAnimationTime = 0;
    AnimationData inAnim;
    bool CanPlayOutAnimation = true;
    float outAnimationTime = 0;
    AnimationData outAnim;

    // It rests in its first pose until `waitTime` is over.
    void PlayInAnimation(float waitTime);
    void PlayOutAnimation(float waitTime);

    void ResetViewToInAnimationData();
    void SetInAnimationStateInData() { inAnim.Start(object, GetCanvasGroup()); }
    void SetInAnimationStateOutData() { inAnim.End(object, GetCanvasGroup()); }
    void SetOutAnimationStateInData() { outAnim.Start(object, GetCanvasGroup()); }
    void SetOutAnimationStateOutData() { outAnim.End(object, GetCanvasGroup()); }
    void OnInitInAnimationState() { SetInAnimationStateInData(); }
    void SetAnimationData();  // comes in to where it stands now, and leaves from there

    Group* GetCanvasGroup() const { return object.Get<Group>(); }

    FIELDS_OF(Component, CanPlayInAnimation, inAnimationTime, inAnim, CanPlayOutAnimation, outAnimationTime, outAnim)
    OPERATIONS(PlayInAnimation, PlayOutAnimation, OnInitInAnimationState)

private:
    Routine Play(bool isIn, float waitTime);
};

}  // namespace com::brenk::merge_game
