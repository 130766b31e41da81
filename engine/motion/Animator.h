#pragma once

#include <optional>

#include "engine/motion/Animated.h"
#include "engine/motion/Curve.h"

namespace engine {

// How one object moves in a clip, while time goes from 0 to 1. All is measured from the pose that it has at rest.
struct ClipTrack {
    std::string object;  // its path below the animator's object; none: that object itself
    std::optional<Curve> x, y;
    std::optional<Curve> scale, scaleX, scaleY;  // factors
    std::optional<Curve> turn;                   // degrees, to the left
    std::optional<Curve> alpha;                  // of its Group
    FIELDS(object, x, y, scale, scaleX, scaleY, turn, alpha)
};

struct Clip {
    float length = 1;  // in seconds
    bool isLooping = false;
    std::vector<ClipTrack> tracks;
    FIELDS(length, isLooping, tracks)
};

// Plays authored clips by their names; a clip may be a file that others share.
//   "Animator": { "state": "Idle", "clips": {
//       "Idle": { "length": 2, "isLooping": true, "tracks": [ { "object": "Sun", "turn": [[0, 0], [1, 360]] } ] } } }
class Animator : public Animated {
public:
    OrderedMap<std::string, std::shared_ptr<Clip>> clips;
    std::string state;  // what plays whenever the object is switched on; none: nothing
    float speed = 1;
    float blend = 0;  // seconds to go over into a new clip; above 0, what that clip doesn't move goes back to rest

    void Play(const std::string& name);           // from its beginning; the last pose of a clip stays
    float LengthOf(std::string_view name) const;  // 0 when there is no such clip

    void Step(float seconds) override;
    void OnActivated() override;

    FIELDS_OF(Animated, clips, state, speed, blend)
    OPERATIONS(Play)

private:
    struct Pose {
        vec3 position, rotation, scale;
        float alpha = 1;
    };
    struct Part {
        Ref<GameObject> object;
        Pose rest, before, now;  // before: when the clip began
    };
    Part& PartAt(const std::string& path);
    static Pose PoseOf(GameObject& object);
    static void Move(Pose& pose, const Pose& rest, const ClipTrack& track, float time);
    static void Take(GameObject& object, const Pose& pose);
    void Show(const Clip& clip, float time);

    std::shared_ptr<Clip> playing;
    float time = 0;
    float sinceBegin = 0;                 // in seconds
    OrderedMap<std::string, Part> parts;  // by their paths
};

}  // namespace engine
