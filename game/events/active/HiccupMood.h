#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/sound/Music.h"

namespace com::brenk::merge_game {

// The volcano that can't sleep. He hiccups, so that the isle shivers and things hop, leans over to what is merged, and
// grows drowsier with the road of stars, until he sleeps.
class HiccupMood : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, figure, body, song, stars)

private:
    Routine Live();
    Routine Hic();
    Routine FallAsleep();
    void Sleep();
    void Take(const std::string& newPose);
    void OnDeed(const Deed& deed);
    void Shake() const;

    Ref<Animator> figure;
    Ref<GameObject> body;   // what leans over
    Ref<Music> song;        // of the isle: it grows drowsy with him
    Ref<GameObject> stars;  // that fall while he sleeps
    std::string pose;
    DeedEar deeds;
    bool isBusy = false;  // with a hiccup, or asleep
};

}  // namespace com::brenk::merge_game
