#include "engine/motion/Animator.h"

#include "engine/app/Log.h"
#include "engine/ui/Group.h"

namespace engine {

REGISTER(Animator)

void Animator::OnActivated() {
    Animated::OnActivated();
    playing = nullptr;
    if (!state.empty()) Play(state);
}

void Animator::Play(const std::string& name) {
    const auto* clip = clips.Find(name);
    if (!clip || !*clip) return LogError(Text("\"", object.name, "\" has no clip \"", name, "\""));
    playing = *clip;
    time = 0;
}

float Animator::LengthOf(std::string_view name) const {
    const auto* clip = clips.Find(name);
    return clip && *clip ? (*clip)->length : 0;
}

void Animator::Step(float seconds) {
    if (!playing) return;
    const auto clip = playing;
    time += clip->length > 0 ? seconds * speed / clip->length : 1;
    const bool isOver = time >= 1 && !clip->isLooping;
    if (isOver) playing = nullptr;
    for (const ClipTrack& track : clip->tracks) Pose(track, isOver ? 1 : time - std::floor(time));
}

void Animator::Pose(const ClipTrack& track, float at) {
    const Part& part = PartAt(track.object);
    if (!part.object) return;
    const auto value = [at](const std::optional<Curve>& curve, float otherwise) {
        return curve ? (*curve)(at) : otherwise;
    };
    GameObject& moved = *part.object;
    if (track.x || track.y) moved.SetLocalPosition(part.position + vec3(value(track.x, 0), value(track.y, 0), 0));
    if (track.turn) moved.SetLocalRotation(part.rotation + vec3(0, 0, value(track.turn, 0)));
    if (track.scale || track.scaleX || track.scaleY)
        moved.SetLocalScale(part.scale * value(track.scale, 1) *
                            vec3(value(track.scaleX, 1), value(track.scaleY, 1), 1));
    if (Group* group = moved.Get<Group>(); group && track.alpha) group->alpha = value(track.alpha, 1);
}

Animator::Part& Animator::PartAt(const std::string& path) {
    if (Part* known = parts.Find(path)) return *known;
    Part& part = parts[path];
    part.object = path.empty() ? &object : object.Child(path);
    if (!part.object) {
        LogError(Text("a clip of \"", object.name, "\" moves \"", path, "\", but there is no such object"));
        return part;
    }
    part.position = part.object->LocalPosition();
    part.rotation = part.object->LocalRotation();
    part.scale = part.object->LocalScale();
    return part;
}

}  // namespace engine
