#include "tests/runner/Words.h"

#include <stdexcept>

using namespace engine;

namespace {

Words& Known() {
    static Words known;
    return known;
}

template <class List> void Append(List& to, List& from) {
    to.insert(to.end(), std::make_move_iterator(from.begin()), std::make_move_iterator(from.end()));
}

bool IsAsExpected(const Json& expected, const Json& found) {
    if (expected.IsNumber() && found.IsNumber()) return std::abs(expected.Number() - found.Number()) < 0.01;
    if (expected.IsMap() && found.IsMap()) {
        const auto& entries = expected.AsMap();
        return std::all_of(entries.begin(), entries.end(),
                           [&](const auto& entry) { return IsAsExpected(entry.second, found[entry.first]); });
    }
    if (expected.IsList() && found.IsList())
        return std::equal(expected.AsList().begin(), expected.AsList().end(), found.AsList().begin(),
                          found.AsList().end(), IsAsExpected);
    return expected == found;
}

}  // namespace

AddWords::AddWords(Words words) {
    Append(Known().before, words.before);
    Append(Known().steps, words.steps);
    Append(Known().expectations, words.expectations);
    Append(Known().ready, words.ready);
    Append(Known().atRest, words.atRest);
    Append(Known().places, words.places);
}

const Words& AllWords() { return Known(); }

void Expect(const std::string& what, const Json& expected, const Json& found) {
    if (!IsAsExpected(expected, found)) Differs(what, expected, found);
}

// --- The player ---

namespace player {

namespace {

constexpr float kFrame = 1 / 30.f;
vec2 finger{0};

}  // namespace

void Play(float seconds) {
    static float unsaved = 0;
    for (float played = 0; played < seconds; played += kFrame) {
        App::Frame(kFrame);
        // Time runs quicker here than for the thread that saves: what it promises within a second is done by hand.
        if ((unsaved += kFrame) < 1) continue;
        unsaved = 0;
        Settings::Flush();
    }
}

void Press(vec2 point) {
    finger = point;
    Touches::Inject(Touches::Does::Press, finger);
    App::Frame(kFrame);
}

void Move(vec2 to) {
    constexpr int kFrames = 8;
    const vec2 from = finger;
    for (int frame = 1; frame <= kFrames; ++frame) {
        finger = mix(from, to, float(frame) / kFrames);
        Touches::Inject(Touches::Does::Move, finger);
        App::Frame(kFrame);
    }
}

void Jump(vec2 to) {
    finger = to;
    Touches::Inject(Touches::Does::Move, finger);
    App::Frame(kFrame);
}

void Lift() {
    Touches::Inject(Touches::Does::Lift, finger);
    App::Frame(kFrame);
}

void Tap(vec2 point) {
    Press(point);
    Lift();
}

std::string WaitForRest() {
    constexpr float kLongest = 3;
    std::string wrong;
    for (float waited = 0; waited < kLongest; waited += 0.1f) {
        wrong.clear();
        for (const Words::Complaint complain : AllWords().atRest) wrong += complain();
        if (wrong.empty()) break;
        Play(0.1f);
    }
    return wrong;
}

vec2 PointOf(const Json& place) {
    for (const Words::Place find : AllWords().places)
        if (const auto point = find(place)) return *point;
    throw std::runtime_error(Text("there is no place ", place.Write()));
}

std::optional<vec2> MiddleOf(const GameObject& object) {
    const Rect* rect = object.Get<Rect>();
    const BoxCollider* box = object.Get<BoxCollider>();
    vec3 own(0);
    if (box) own = box->Center();
    if (rect) own = vec3((rect->Min() + rect->Max()) / 2.f, 0);
    const vec3 middle = object.ToWorld(own);
    const Canvas* canvas = object.GetAbove<Canvas>();
    if (canvas && !canvas->Outermost().isInWorld) return vec2(middle);
    return Camera::Main() ? std::optional(vec2(Camera::Main()->WorldToScreen(middle))) : std::nullopt;
}

}  // namespace player
