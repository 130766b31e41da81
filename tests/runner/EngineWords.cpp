#include <SDL2/SDL_events.h>

#include <filesystem>

#include "tests/runner/Sight.h"
#include "tests/runner/Words.h"

// The words that need nothing of this game.

using namespace engine;

namespace {

// --- Before ---

void Remember(const Json& values) {
    for (const auto& [key, value] : values.AsMap()) {
        if (value.IsWhole())
            Settings::SetInt(key, value.Int());
        else if (value.IsNumber())
            Settings::SetFloat(key, float(value.Number()));
        else
            Settings::SetText(key, value.IsText() ? value.Text() : value.Write());
    }
}

// --- Steps ---

void Drag(const Json& places) {
    player::Press(player::PointOf(places[0]));
    player::Move(player::PointOf(places[1]));
    player::Lift();
}

void Tap(const Json& place) { player::Tap(player::PointOf(place)); }

void Hold(const Json& placeAndSeconds) {
    player::Press(player::PointOf(placeAndSeconds[0]));
    player::Play(float(placeAndSeconds[1].Number()));
    player::Lift();
}

void Press(const Json& place) { player::Press(player::PointOf(place)); }
void Move(const Json& place) { player::Move(player::PointOf(place)); }
void Jump(const Json& place) { player::Jump(player::PointOf(place)); }
void Lift(const Json&) { player::Lift(); }

void TurnWheel(const Json& notches) {
    SDL_Event event{};
    event.type = SDL_MOUSEWHEEL;
    event.wheel.preciseY = float(notches.Number());
    Touches::Read(event);
    player::Play(1);
}

// Whatever the first finger does meanwhile.
void TapWithSecondFinger(const Json& place) {
    constexpr int kSecond = 1;
    Touches::Inject(Touches::Does::Press, player::PointOf(place), kSecond);
    player::Play(0.1f);
    Touches::Inject(Touches::Does::Lift, player::PointOf(place), kSecond);
    player::Play(0.1f);
}

void Wait(const Json& seconds) { player::Play(float(seconds.Number())); }

void Pause(const Json& seconds) {
    App::Pause(true);
    Clock::MoveWallClock(TimeSpan::Seconds(seconds.Number()));
    App::Pause(false);
}

void MoveClock(const Json& seconds) { Clock::MoveWallClock(TimeSpan::Seconds(seconds.Number())); }

// Writes what a player would see into the current folder, whatever else the name says.
void TakePicture(const Json& name) {
    const std::string file = std::filesystem::path(name.Text()).stem().string() + ".png";
    if (Screen::SavePicture(file)) Log(Text("wrote ", file));
}

// --- Expectations ---

Json Saved(const std::string& key, const Json& like) {
    if (!Settings::Has(key)) return {};
    if (like.IsWhole()) return Settings::GetInt(key);
    if (like.IsNumber()) return Settings::GetFloat(key);
    const std::string text = Settings::GetText(key);
    return like.IsText() ? Json(text) : Json::Parse(text);
}

void ExpectSaved(const Json& values) {
    for (const auto& [key, value] : values.AsMap()) Expect(Text("saved ", key), value, Saved(key, value));
}

void ExpectPlaces(const Json& places) {
    for (const auto& [name, place] : places.AsMap()) {
        const GameObject* object = Scenes::Find(name);
        Expect(Text("the place of ", name), place, object ? ToJson(object->Position()) : Json());
    }
}

// The colour that a player sees in the middle of each thing.
void ExpectColors(const Json& colors) {
    const Sight sight;
    if (!sight) return Differs("the picture", "one", Json());
    for (const auto& [name, color] : colors.AsMap()) {
        const vec3 seen = sight.At(player::PointOf(name));
        Color expected;
        expected.ReadFrom(color);
        const vec3 apart = abs(vec3(expected.r, expected.g, expected.b) - seen);
        if (std::max({apart.x, apart.y, apart.z}) > 0.08f)
            Differs(Text("the colour of ", name), color, ToJson(Color{seen.r, seen.g, seen.b, 1}));
    }
}

// --- Places ---

std::optional<vec2> PointOnScreen(const Json& place) {
    if (!place.IsList() || place.AsList().size() != 2) return {};
    return vec2(place[0].Number(), place[1].Number());
}

std::optional<vec2> PointInWorld(const Json& place) {
    if (!place.IsList() || place.AsList().size() != 3 || !Camera::Main()) return {};
    return vec2(Camera::Main()->WorldToScreen({place[0].Number(), place[1].Number(), place[2].Number()}));
}

std::optional<vec2> ObjectOnScreen(const Json& name) {
    const GameObject* object = name.IsText() ? Scenes::Find(name.Text()) : nullptr;
    return object ? player::MiddleOf(*object) : std::nullopt;
}

const AddWords kEngine({
    .before = {{"saved", Remember}},
    .steps = {{"drag", Drag},
              {"tap", Tap},
              {"hold", Hold},
              {"press", Press},
              {"move", Move},
              {"jump", Jump},
              {"lift", Lift},
              {"wheel", TurnWheel},
              {"second finger", TapWithSecondFinger},
              {"wait", Wait},
              {"pause", Pause},
              {"clock", MoveClock},
              {"picture", TakePicture}},
    .expectations = {{"saved", ExpectSaved}, {"places", ExpectPlaces}, {"colors", ExpectColors}},
    .places = {PointOnScreen, PointInWorld, ObjectOnScreen},
});

}  // namespace
