/*
 * Plays one clip at a time on an object and on parts below it. Play picks the clip and notes the
 * pose of the parts known so far; each Step then moves the time on, and Show works out new poses
 * from the rest poses, blended out of the noted ones. A part is looked up by its path at first
 * use, and the pose it has at that moment counts as its rest from then on.
 */
#include "engine/motion/Animator.h"

#include "engine/app/Log.h"
#include "engine/ui/Group.h"

namespace engine {

REGISTER(Animator)

void Animator::OnActivated() {
    // The inherited version isn't called, so without a state nothing wakes the animator here; Play
    // does it.
    playing = nullptr;
    if (!state.empty()) Play(state);
}

void Animator::Play(const std::string& name) {
    const auto* clip = clips.Find(name);
    if (!clip || !*clip) return LogError(Text("\"", object.name, "\" has no clip \"", name, "\""));
    playing = *clip;
    if (IsActive()) Wake();
    time = sinceBegin = 0;
    for (auto& [path, part] : parts)
        if (part.object) part.before = PoseOf(*part.object);
}

float Animator::LengthOf(std::string_view name) const {
    const auto* clip = clips.Find(name);
    return clip && *clip ? (*clip)->length : 0;
}

void Animator::Step(float seconds) {
    if (!playing) return Rest();
    // This copy keeps the clip alive for Show after `playing` is cleared.
    const auto clip = playing;
    // Time counts in clip lengths: at speed 1, half a second of a 2 second clip adds 0.25. A clip
    // without length is over at once.
    time += clip->length > 0 ? seconds * speed / clip->length : 1;
    sinceBegin += seconds;
    const bool isOver = time >= 1 && !clip->isLooping;
    // A short clip is held at its end until the blend is done: with a length of 0.2 and a blend of
    // 0.5 it is shown for half a second.
    if (isOver && sinceBegin >= blend) playing = nullptr;
    Show(*clip, isOver ? 1 : time - std::floor(time));
}

void Animator::Show(const Clip& clip, float at) {
    // Makes missing parts first, since adding one may move the others in memory and would leave it
    // without a `now`.
    for (const ClipTrack& track : clip.tracks) PartAt(track.object);
    for (auto& [path, part] : parts)
        if (part.object) part.now = blend > 0 ? part.rest : PoseOf(*part.object);
    for (const ClipTrack& track : clip.tracks) {
        Part& part = PartAt(track.object);
        Move(part.now, part.rest, track, at);
    }
    // Falls from 1 to 0 during the blend. Opacity isn't mixed but switches once this is below a
    // half.
    const float left = blend > 0 ? 1 - glm::smoothstep(0.f, blend, sinceBegin) : 0;
    for (auto& [path, part] : parts) {
        if (!part.object) continue;
        Take(*part.object,
             {glm::mix(part.now.position, part.before.position, left),
              glm::mix(part.now.rotation, part.before.rotation, left),
              glm::mix(part.now.scale, part.before.scale, left), left < 0.5f ? part.now.alpha : part.before.alpha});
    }
}

void Animator::Move(Pose& pose, const Pose& rest, const ClipTrack& track, float at) {
    const auto value = [at](const std::optional<Curve>& curve, float otherwise) {
        return curve ? (*curve)(at) : otherwise;
    };
    // A track with only x also puts y and z back to rest.
    if (track.x || track.y) pose.position = rest.position + vec3(value(track.x, 0), value(track.y, 0), 0);
    if (track.turn) pose.rotation = rest.rotation + vec3(0, 0, value(track.turn, 0));
    if (track.scale || track.scaleX || track.scaleY)
        pose.scale = rest.scale * value(track.scale, 1) * vec3(value(track.scaleX, 1), value(track.scaleY, 1), 1);
    if (track.alpha) pose.alpha = value(track.alpha, 1);
}

Animator::Pose Animator::PoseOf(GameObject& object) {
    const Group* group = object.Get<Group>();
    return {object.LocalPosition(), object.LocalRotation(), object.LocalScale(), group ? group->alpha : 1};
}

void Animator::Take(GameObject& object, const Pose& pose) {
    if (pose.position != object.LocalPosition()) object.SetLocalPosition(pose.position);
    if (pose.rotation != object.LocalRotation()) object.SetLocalRotation(pose.rotation);
    if (pose.scale != object.LocalScale()) object.SetLocalScale(pose.scale);
    if (Group* group = object.Get<Group>()) group->alpha = pose.alpha;
}

Animator::Part& Animator::PartAt(const std::string& path) {
    // A path without an object is kept too, so its error is logged only once.
    if (Part* known = parts.Find(path)) return *known;
    Part& part = parts[path];
    part.object = path.empty() ? &object : object.Child(path);
    if (part.object)
        part.rest = part.before = PoseOf(*part.object);
    else
        LogError(Text("a clip of \"", object.name, "\" moves \"", path, "\", but there is no such object"));
    return part;
}

}  // namespace engine
