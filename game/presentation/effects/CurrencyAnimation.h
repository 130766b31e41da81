#pragma once

#include "engine/waits/KeyedListeners.h"
#include "game/presentation/effects/AnimateObject.h"
#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

// Lets icons of a currency burst out of a place and fly to where it is counted. Each tells its listeners how much it
// brings, so that a counter can count up as they arrive. Lengths are those of the UI.
class CurrencyAnimation : public CurveMover {
public:
    using OnArrival = CallbackWith<int, bool>;  // how much, and whether it was the last one

    // From a place on the board.
    void StartAnimation(vec3 worldPosition, int amount);
    void StartAnimation(vec3 worldPosition, int amount, const Picture& picture, bool isReverse);
    void StartAnimation(vec3 worldPosition, int amount, GameObject& end);
    void StartAnimation(const std::string& key, vec3 worldPosition, int amount, GameObject& end);
    // From a place of the UI. In reverse they fly from the counter to it.
    void UIStartAnimation(vec3 position, int amount, bool isReverse, SortingLayer layer, int sortingOrder);
    void UIStartAnimation(const Component& from, const Picture& picture, GameObject& end);

    bool IsAnimationInProgress() const { return !inFlight.empty(); }
    void RegisterObjectAnimationComplete(OnArrival callback) { onArrival.Add(std::move(callback)); }
    void DeregisterObjectAnimationComplete(const OnArrival& callback) { onArrival.Remove(callback); }
    // Told only of icons that were launched with this `key`, as those of one event.
    void RegisterObjectAnimationComplete(const std::string& key, OnArrival callback) {
        onKeyedArrival.Add(key, std::move(callback));
    }
    void DeregisterObjectAnimationComplete(const std::string& key, const OnArrival& callback) {
        onKeyedArrival.Remove(key, callback);
    }

    void SetScaleWithCamera();  // the farther the board, the smaller they start
    void AssignMidTwoAsSelf() { midPos2 = midPos; }

    void OnStarted() override { initialStartSize = startSize; }
    void OnDeactivated() override;

    using CurveMover::endPos;  // where it is counted, from the next launch on

    FIELDS_OF(CurveMover, objectToAnimate, picture, StartRect, midPos2, feedBackParticles, speed, interval,
              isLeftDirection, canPlaySound)
    OPERATIONS(SetScaleWithCamera, AssignMidTwoAsSelf)

private:
    struct Launch {
        int amount = 0;
        bool isReverse = false;
        SortingLayer layer = SortingLayer::UI;
        int sortingOrder = 0;
        std::string key = {};
        Ref<GameObject> end = {};
    };

    bool PutStartAt(vec3 worldPosition);
    void Begin(Launch launch);
    Routine LaunchAll(std::vector<Ref<AnimateObject>> icons, Launch launch);
    Routine FlyOne(Ref<AnimateObject> icon, vec3 from, bool isLast, Launch launch);
    void Arrive(AnimateObject& icon, bool isLast, const Launch& launch);
    void Tell(int brought, bool isLast, const std::string& key) const;
    void Land(const Ref<GameObject>& place);
    vec3 BurstPoint(vec3 from) const;
    vec3 InOwnSpace(const Ref<GameObject>& place) const { return object.ToLocal(place->Position()); }

    Template objectToAnimate;
    Picture picture;
    Ref<Rect> StartRect;
    Ref<GameObject> midPos2;  // may be absent
    Ref<ParticleSystem> feedBackParticles;
    float speed = 1500;  // a second
    float interval = 0.1f;
    bool isLeftDirection = true;
    bool canPlaySound = true;

    vec3 initialStartSize{0.3f};
    vec2 lastViewport{0.5f};
    Listeners<int, bool> onArrival;
    KeyedListeners<int, bool> onKeyedArrival;
    std::vector<Ref<AnimateObject>> inFlight;
    Tween pulse;
};

}  // namespace com::brenk::merge_game
