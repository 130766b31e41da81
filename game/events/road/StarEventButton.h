#pragma once

#include "game/core/ui/FillBarAnimation.h"
#include "game/events/EventButton.h"
#include "game/events/EventDates.h"
#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

// The button of an event with a road of rewards. Stars fly into it, and its bar shows the way to the next step.
class StarEventButton : public EventButton {
public:
    // Lets stars that were just earned fly to `star`, the one on the button that was bound to `starKey`.
    static void FlyStars(const std::string& starKey, vec3 from, int stars, GameObject* star);

    void OnDestroyed() override;

    FIELDS_OF(EventButton, fillBarAnimation, points)

protected:
    // From now on the button counts the stars that fly by this key.
    void Bind(const std::string& starKey, std::shared_ptr<const RoadProgress> newProgress);
    // What the bar shows for so many stars: the way to the next step, unless the event says otherwise.
    struct Way {
        std::string text;
        float part;  // that is filled
    };
    virtual Way WayOf(int stars) const;
    void CountDownWith(const EventDates& dates);  // to the start without the bar, then to the end
    void HideBar() { fillBarAnimation->object.SetActive(false); }

private:
    void OnStars(int arrived, bool isLast);

    std::string key;
    std::shared_ptr<const RoadProgress> progress;
    int shown = 0;  // stars: as many as have arrived
    Ref<FillBarAnimation> fillBarAnimation;
    Ref<Label> points;
};

}  // namespace com::brenk::merge_game
