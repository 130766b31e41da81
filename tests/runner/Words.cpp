/*
 * Gathers the words that test cases are made of in one shared table, compares what a case expects
 * with what it found, and plays the game by injected touches. AddWords objects fill the table, and
 * the player code reads it. Touches and waits go through Frame, which moves the game on by a
 * thirtieth of a second.
 */
#include "tests/runner/Words.h"

#include <cstdio>
#include <map>
#include <stdexcept>

#include "engine/app/SlowFrames.h"
#include "engine/pictures/making/Artist.h"

using namespace engine;

namespace {

Words& Known() {
    // Built at the first call, so global AddWords objects can add to it whichever source file is
    // initialised first.
    static Words known;
    return known;
}

bool IsAsExpected(const Json& expected, const Json& found) {
    if (expected.IsNumber() && found.IsNumber()) return std::abs(expected.Number() - found.Number()) < 0.01;
    if (expected.IsMap() && found.IsMap()) {
        const auto& entries = expected.AsMap();
        // Only the expected keys are looked up: {"a": 1} accepts {"a": 1.005, "b": 2}, while a
        // list [1] refuses [1, 2].
        return std::ranges::all_of(entries,
                                   [&](const auto& entry) { return IsAsExpected(entry.second, found[entry.first]); });
    }
    if (expected.IsList() && found.IsList())
        return std::equal(expected.AsList().begin(), expected.AsList().end(), found.AsList().begin(),
                          found.AsList().end(), IsAsExpected);
    return expected == found;
}

}  // namespace

// A table added to Words needs its line here too, or what is registered in it gets lost.
AddWords::AddWords(Words words) {
    Append(Known().before, words.before);
    Append(Known().taught, words.taught);
    Append(Known().content, words.content);
    Append(Known().steps, words.steps);
    Append(Known().expectations, words.expectations);
    Append(Known().ready, words.ready);
    Append(Known().atRest, words.atRest);
    Append(Known().places, words.places);
    Append(Known().ideas, words.ideas);
    Append(Known().gifts, words.gifts);
    Append(Known().everyFrame, words.everyFrame);
}

Json Step(const char* word, Json with) {
    Json step;
    step[word] = std::move(with);
    return step;
}

const Words& AllWords() { return Known(); }

int ChainOf(const Json& written) {
    int id = -1;
    FromJson(written, id);
    return id;
}

DateTime Next(const std::string& time) {
    if (DateTime day; time.find('T') != time.npos && DateTime::FromText(time, day)) return day;
    int hour = 0, minute = 0;
    std::sscanf(time.c_str(), "%d:%d", &hour, &minute);
    const DateTime today = Clock::Now().Date() + TimeSpan::Minutes(hour * 60 + minute);
    // At 12:00, "12:30" is today; at 12:30 sharp or later it is tomorrow.
    return today > Clock::Now() ? today : today + TimeSpan::Days(1);
}

void Expect(const std::string& what, const Json& expected, const Json& found) {
    if (!IsAsExpected(expected, found)) Differs(what, expected, found);
}

// --- The player ---

namespace player {

namespace {

constexpr float kFrame = 1 / 30.f;
std::map<int, vec2> fingers;  // where they are, or were last
int used = 0;
bool isSavedMeanwhile = true;

// Time runs quicker here than for the artist: he gets as much of it as in play.
void Show() {
    Screen::Draw();
    Artist::GiveTime(kFrame);
}

// Time runs quicker here than for the thread that saves: what it promises within a second is done by hand.
void Frame() {
    static float unsaved = 0;
    App::Frame(kFrame);
    if (SlowFrames::areWatched) Show();
    for (const auto& step : AllWords().everyFrame) step();
    // Time adds up only while saving is on, and about 27 frames reach 0.9 s. The hooks above run
    // before the flush.
    if (!isSavedMeanwhile || (unsaved += kFrame) < 0.9f) return;
    unsaved = 0;
    Settings::Flush();
}

void Do(Touches::Does what) {
    // Each touch gets a frame of its own, so a Tap takes two.
    Touches::Inject(what, fingers[used], used);
    Frame();
}

}  // namespace

SavesLater::SavesLater() { isSavedMeanwhile = false; }

SavesLater::~SavesLater() { isSavedMeanwhile = true; }

void Play(float seconds) {
    // Rounds up to whole frames: 0.05 s takes two, and 0 s none.
    for (float played = 0; played < seconds; played += kFrame) Frame();
}

void UseFinger(int number) { used = number; }

void Press(vec2 point) {
    fingers[used] = point;
    Do(Touches::Does::Press);
}

void Move(vec2 to) {
    constexpr int kFrames = 8;
    // Kept apart because the loop overwrites the finger's place: from 0 to 80 it goes 10, 20 and
    // so on, and ends at 80.
    const vec2 from = fingers[used];
    for (int frame = 1; frame <= kFrames; ++frame) {
        fingers[used] = mix(from, to, float(frame) / kFrames);
        Do(Touches::Does::Move);
    }
}

void Lift() { Do(Touches::Does::Lift); }

void LiftAll() {
    for (const auto& [finger, place] : fingers) Touches::Inject(Touches::Does::Lift, place, finger);
    Frame();
}

void Jump(vec2 to) {
    fingers[used] = to;
    Do(Touches::Does::Move);
}

void Tap(vec2 point) {
    Press(point);
    Lift();
}

void Pull(const GameObject& entry) {
    const ScrollView& list = entry.NeedAbove<ScrollView>();
    // One drag covers at most 0.4 of the viewport's size each way: for 500 that is 200, even if
    // the entry is 300 off.
    const vec2 middle = *MiddleOf(list.viewport->object), reach = list.viewport->Size() * 0.4f;
    Press(middle);
    Move(middle + clamp(middle - *MiddleOf(entry), -reach, reach));
    Play(0.2f);
    Lift();
    Play(0.3f);
}

void Rest() {
    constexpr float kLongest = 10;
    const auto& checks = AllWords().atRest;
    const auto isRight = [](Words::Complaint complaint) { return complaint().empty(); };
    // Ends at once when nothing is wrong. The checks are called again below, so complaints tell
    // the state after the wait.
    for (float waited = 0; waited < kLongest && !std::ranges::all_of(checks, isRight); waited += 0.1f) Play(0.1f);
    for (const Words::Complaint complaint : checks)
        if (const std::string wrong = complaint(); !wrong.empty()) Complain(wrong);
}

// Finds any object by its path, and a button by its name alone.
static std::optional<vec2> ObjectOnScreen(const Json& name) {
    if (!name.IsText()) return {};
    // An object found by path decides the answer, even when it has no point; buttons are tried
    // only if none is found.
    if (const GameObject* object = Scenes::Find(name.Text())) return MiddleOf(*object);
    for (const Button* button : Scenes::All<Button>())
        if (button->object.name == name.Text() && button->object.IsActiveInHierarchy()) return MiddleOf(button->object);
    return {};
}

vec2 PointOf(const Json& place) {
    for (const Words::Place find : AllWords().places)
        if (const auto point = find(place)) return *point;
    if (const auto point = ObjectOnScreen(place)) return *point;  // last: a text may say the same as an object's name
    throw std::runtime_error(Text("there is no place ", place.Write()));
}

std::optional<vec2> MiddleOf(const GameObject& object) {
    const Rect* rect = object.Get<Rect>();
    const BoxCollider* box = object.Get<BoxCollider>();
    vec3 own(0);
    if (box) own = box->Center();
    // A Rect overrides the collider; with neither, the object's origin is taken.
    if (rect) own = vec3((rect->Min() + rect->Max()) / 2.f, 0);
    const vec3 middle = object.ToWorld(own);
    const Canvas* canvas = object.GetAbove<Canvas>();
    // Under a canvas that isn't in the world, world coordinates serve as window pixels. All else
    // needs the main camera: without one there is no point.
    if (canvas && !canvas->Outermost().isInWorld) return vec2(middle);
    return Camera::Main() ? std::optional(vec2(Camera::Main()->WorldToScreen(middle))) : std::nullopt;
}

}  // namespace player
