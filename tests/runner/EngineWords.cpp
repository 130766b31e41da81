/*
 * Turns the words of a case file into deeds and checks on the engine. The table at the end ties
 * each word to a function, which is given the Json that stands beside the word. Steps act through
 * touches, the clocks, the settings and the window, and many let the game play on for a moment so
 * that it can react. Expectations read the live scenes, the settings or a picture and report what
 * differs. Ideas do neither: they only throw dice and hand back a step, written in the same words
 * as those of a file.
 */
#include <SDL2/SDL_events.h>

#include <cmath>
#include <filesystem>

#include "engine/ui/Sheets.h"
#include "tests/runner/Sight.h"
#include "tests/runner/Words.h"

// The words that need nothing of this game.

using namespace engine;

namespace {

// --- Before ---

void Remember(const Json& values) {
    // The order of the tests matters: 5 is kept as an int, 2.5 as a float. What is neither number
    // nor text, such as a list, is kept as its written Json, which Saved parses again. The two
    // must stay in step.
    for (const auto& [key, value] : values.AsMap()) {
        if (value.IsWhole())
            Settings::SetInt(key, value.Int());
        else if (value.IsNumber())
            Settings::SetFloat(key, float(value.Number()));
        else
            Settings::SetText(key, value.IsText() ? value.Text() : value.Write());
    }
}

// --- What can be read ---

// What is drawn after a label lies over it: a panel that is no mere shade hides the label.
bool IsCovered(const Label& label, vec2 point) {
    // Walks through all entries in the order of drawing and ignores those that come before the
    // label. The flag is set after the test, so that a label never covers itself. One that stands
    // in no sheet is not drawn and counts as covered.
    bool isBelow = false;
    for (const Sheet& sheet : Sheets::All())
        for (const Sheet::Entry& entry : sheet.entries) {
            // A shade with an alpha of 0.5 hides nothing; a panel with 1 does, if it touches the
            // point.
            if (isBelow && entry.graphic->color.a > 0.9f && sheet.Touches(entry, point)) return true;
            isBelow |= entry.graphic == &label;
        }
    return !isBelow;
}

// Only the middle of the label is tested, against masks, screen and panels. A text whose edge
// alone is covered still counts as legible.
bool IsLegible(const Label& label) {
    if (!label.IsActive()) return false;
    float alpha = label.color.a;
    const vec2 point = *player::MiddleOf(label.object);
    // Starts at the label's own object and goes up to the root, as every group on the way dims it:
    // a label of 0.5 in a group of 0.5 has 0.25 left, too little for the 0.3 below. A mask must
    // hold the point, or the text is scrolled out of its list.
    for (const GameObject* at = &label.object; at; at = at->Parent()) {
        if (const Group* group = at->Get<Group>()) alpha *= group->alpha;
        if (at->Get<Mask>() && !at->Get<Rect>()->IsAt(point, false)) return false;
    }
    const bool isOnScreen = all(greaterThan(point, vec2(0))) && all(lessThan(point, Screen::Size()));
    return alpha > 0.3f && isOnScreen && !IsCovered(label, point);
}

// A part of a label is enough: "Buy" is found in "Buy 5". The cheap search comes before the walk
// through all sheets.
bool CanRead(const std::string& text) {
    const auto labels = Scenes::All<Label>();
    return std::ranges::any_of(
        labels, [&](const Label* label) { return label->text.find(text) != std::string::npos && IsLegible(*label); });
}

}  // namespace

Json player::TextsInSight() {
    Json::List texts;
    for (const Label* label : Scenes::All<Label>())
        if (!label->text.empty() && IsLegible(*label)) texts.push_back(label->text);
    return texts;
}

// A button counts only if it is the first object at its own middle. One that lies under something
// else is left out, though it is active.
Json player::ButtonsInSight() {
    Json::List names;
    for (const Button* button : Scenes::All<Button>()) {
        const auto touched = EventSystem::ObjectsAt(*MiddleOf(button->object));
        if (!touched.empty() && touched.front() == &button->object) names.push_back(button->object.name);
    }
    return names;
}

// The tap has to come first, as the letters are sent to no field in particular. The event is
// zeroed, so the byte after each letter ends the text.
void player::Type(const Json& field, const std::string& text) {
    Tap(PointOf(field));
    SDL_Event event{};
    event.type = SDL_TEXTINPUT;
    for (const char letter : text) {
        event.text.text[0] = letter;
        TextField::Read(event);
    }
}

namespace {

// --- Steps ---

void Drag(const Json& places) {
    const vec2 from = player::PointOf(places[0]), to = player::PointOf(places[1]);  // the scene may change meanwhile
    player::Press(from);
    player::Move(to);
    player::Lift();
}

void Tap(const Json& place) { player::Tap(player::PointOf(place)); }

// The finger stays at its point, whatever stands there by then.
void KeepTapping(const Json& placeAndTimes) {
    const vec2 point = player::PointOf(placeAndTimes[0]);
    // Each tap gets 0.2 s of play after it, so five of them take at least a second. With 0 times
    // nothing is touched.
    for (int i = 0; i < placeAndTimes[1].Int(); ++i) {
        player::Tap(point);
        player::Play(0.2f);
    }
}

void Type(const Json& fieldAndText) { player::Type(fieldAndText[0], fieldAndText[1].Text()); }

// The seconds pass between press and lift, and the finger keeps to the point where the thing stood
// at first.
void Hold(const Json& placeAndSeconds) {
    player::Press(player::PointOf(placeAndSeconds[0]));
    player::Play(float(placeAndSeconds[1].Number()));
    player::Lift();
}

// These four leave time to the steps between them, so that a case can spell out a gesture which
// "drag" does in one go.
void Press(const Json& place) { player::Press(player::PointOf(place)); }
void Move(const Json& place) { player::Move(player::PointOf(place)); }
void Jump(const Json& place) { player::Jump(player::PointOf(place)); }
void Lift(const Json&) { player::Lift(); }

// Where the finger was last.
void TurnWheel(const Json& notches) {
    // A motion to where the pointer already is goes ahead of the wheel. SDL counts y from the top
    // and the game from the bottom, hence the flip: 300 on a screen 1080 high becomes 780.
    SDL_Event event{};
    event.type = SDL_MOUSEMOTION;
    event.motion.x = int(Touches::PointerPosition().x);
    event.motion.y = int(Screen::Size().y - Touches::PointerPosition().y);
    Touches::Read(event);
    // SDL_Event is a union, so what the motion left in it has to be cleared before it becomes a
    // wheel event.
    event = {};
    event.type = SDL_MOUSEWHEEL;
    event.wheel.preciseY = float(notches.Number());
    Touches::Read(event);
    player::Play(1);
}

// Whatever the first finger does meanwhile.
void TapWithSecondFinger(const Json& place) {
    // Names its finger itself and so leaves the choice made by "finger" alone. The place is looked
    // up again for the lift, which therefore lands where the thing is by then. The play in between
    // lets the game see a press and a lift in different frames.
    constexpr int kSecond = 1;
    Touches::Inject(Touches::Does::Press, player::PointOf(place), kSecond);
    player::Play(0.1f);
    Touches::Inject(Touches::Does::Lift, player::PointOf(place), kSecond);
    player::Play(0.1f);
}

void UseFinger(const Json& number) { player::UseFinger(number.Int()); }
void PressBack(const Json&) {
    Touches::InjectBack();
    player::Play(0.1f);
}
void Resize(const Json& size) {
    Screen::OpenHidden({size[0].Int(), size[1].Int()});
    player::Play(0.1f);
}

void Wait(const Json& seconds) { player::Play(float(seconds.Number())); }

// Plays a frame first, so that the game has seen what was done before the pause.
void Pause(const Json& seconds) {
    // The wall clock moves between the two calls of App::Pause, so the game finds the time gone
    // when it comes back, and no frames are played for it.
    player::Play(0.001f);
    App::Pause(true);
    Clock::MoveWallClock(TimeSpan::Seconds(seconds.Number()));
    App::Pause(false);
}

void WriteToDisk(const Json&) { Settings::Flush(); }

// A folder stands where the next file would be written.
void FailToSave(const Json& toFail) {
    // Whatever is in the way goes first, so the step can be repeated, and with false it clears the
    // path and saves. After true the folder stays, and later saves meet it too.
    const std::string inTheWay = Settings::Folder() + "/settings.new";
    std::filesystem::remove_all(inTheWay);
    if (toFail.Bool()) std::filesystem::create_directory(inTheWay);
    Settings::SetInt("FailsToSave", toFail.Bool());  // something to save
    Settings::Flush();
}

// Somebody plays for so long, though only the clock moves: an hour at a time, as several would say that he was away.
void PlayOn(const Json& seconds) {
    constexpr double kHour = 3600;
    // 9000 s go by as 3600, 3600 and 1800, with a frame after each.
    for (double left = seconds.Number(); left > 0; left -= kHour) {
        Clock::MoveWallClock(TimeSpan::Seconds(std::min(left, kHour)));
        player::Play(0.001f);
    }
}

// Only the wall clock moves and no frame is played, unlike "wait", which plays the seconds.
void MoveClock(const Json& seconds) { Clock::MoveWallClock(TimeSpan::Seconds(seconds.Number())); }

// All fingers are lifted, and what moves arrives; then everything is looked at.
void Rest(const Json&) {
    player::LiftAll();
    player::Rest();
}

// Moves the list in which a text stands until that can be seen.
void ScrollTo(const Json& text) {
    // The label must equal the text as a whole, whereas CanRead takes a part. The first match ends
    // the search, even if 40 pulls didn't bring it into sight; "texts" can tell that afterwards.
    for (const Label* label : Scenes::All<Label>()) {
        if (!label->object.GetAbove<ScrollView>() || !label->IsActive() || label->text != text.Text()) continue;
        for (int tries = 0; tries < 40 && !IsLegible(*label); ++tries) player::Pull(label->object);
        return;
    }
    throw std::runtime_error(Text("no list holds ", text.Write()));
}

// Writes what a player would see into the current folder, whatever else the name says.
void TakePicture(const Json& name) {
    // Folders and ending are dropped: "../shots/end.jpg" is written as "end.png".
    const std::string file = std::filesystem::path(name.Text()).stem().string() + ".png";
    if (Screen::SavePicture(file)) Log(Text("wrote ", file));
}

// --- Expectations ---

Json Saved(const std::string& key, const Json& like) {
    // The expected value decides how the setting is read, by the same order of types as in
    // Remember. A key that isn't there gives an empty Json, which differs from any real value.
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
        // An object that can't be found is compared as an empty Json, so it is reported like a
        // wrong place.
        const GameObject* object = Scenes::Find(name);
        Expect(Text("the place of ", name), place, object ? ToJson(object->Position()) : Json());
    }
}

void ExpectTexts(const Json& texts) {
    for (const Json& text : texts.AsList())
        if (!CanRead(text.Text())) Differs("what can be read", text, player::TextsInSight());
}

// One legible label that contains the text is enough to complain, so "Buy" also forbids "Buy 5".
void ExpectNoTexts(const Json& texts) {
    for (const Json& text : texts.AsList())
        if (CanRead(text.Text())) Complain(Text(text.Place(), ": one can read ", text.Write()));
}

// The colour that a player sees in the middle of each thing.
void ExpectColors(const Json& colors) {
    // One picture serves all colours, so they are compared at the same moment. Without it there is
    // a single complaint instead of one for each thing.
    const Sight sight;
    if (!sight) return Differs("the picture", "one", Json());
    for (const auto& [name, color] : colors.AsMap()) {
        const vec3 seen = sight.At(player::PointOf(name));
        Color expected;
        expected.ReadFrom(color);
        // The channel that is furthest off decides: for 0.5, a seen 0.57 passes and 0.6 doesn't.
        // Alpha isn't compared.
        const vec3 apart = abs(vec3(expected.r, expected.g, expected.b) - seen);
        if (std::max({apart.x, apart.y, apart.z}) > 0.08f)
            Differs(Text("the colour of ", name), color, ToJson(Color{seen.r, seen.g, seen.b, 1}));
    }
}

// --- Places ---

std::optional<vec2> PointOnScreen(const Json& place) {
    // The first element must be a number, as a list of two may also hold something else. An empty
    // result means that this is no such place.
    if (!place.IsList() || place.AsList().size() != 2 || !place[0].IsNumber()) return {};
    return vec2(place[0].Number(), place[1].Number());
}

std::optional<vec2> PointInWorld(const Json& place) {
    // Three elements are a point in the world, which takes a main camera to find on the screen.
    if (!place.IsList() || place.AsList().size() != 3 || !Camera::Main()) return {};
    return vec2(Camera::Main()->WorldToScreen({place[0].Number(), place[1].Number(), place[2].Number()}));
}

// Every text has room where it stands.
std::string TextOutOfFrame() {
    // Tells of the first such label only; like StillLoading, it answers with an empty text if all
    // is well.
    for (Label* label : Scenes::All<Label>())
        if (label->IsActive() && !label->FitsIn())
            return Text("\"", label->text, "\" runs out of its frame, \"", label->object.name, "\"");
    return {};
}

// --- At random ---

Json WaitABit(Dice& dice) { return Step("wait", dice.Between(0.03f, 1.5f)); }
// The exponent is drawn, not the time, so short and long absences are equally likely: from 1 s for
// 0 to about 316000 s, over three days, for 5.5.
Json GoElsewhere(Dice& dice) { return Step("pause", int(std::pow(10, dice.Between(0, 5.5f)))); }
// Goes back as well as forward, by up to 10000 s, which is nearly three hours.
Json ChangeClock(Dice& dice) { return Step("clock", dice.Below(20000) - 10000); }
Json StartAgain(Dice& dice) { return Step(dice.Below(2) ? "restart" : "kill", true); }
Json GoBack(Dice&) { return Step("back", true); }
Json ChangeSize(Dice& dice) {
    static const Json sizes = Json::Parse("[[1920, 1080], [2532, 1170], [2048, 1536], [1170, 2532]]");
    return Step("size", dice.Pick(sizes.AsList()));
}

// One of three fingers does something, whatever the others do.
Json MoveFinger(Dice& dice) {
    // Makes one step of two words, such as { "finger": 1, "press": [300, 400] }. "lift" gets a
    // point too, but ignores it.
    Json step = Step("finger", dice.Below(3));
    const Json point(Json::List{dice.Below(int(Screen::Size().x)), dice.Below(int(Screen::Size().y))});
    const char* what[] = {"press", "move", "lift"};
    step[dice.Pick(what)] = point;
    return step;
}

std::string StillLoading() { return App::IsLoading() ? "something is still loading" : ""; }

// Nothing refers to this object by name: it is built at the start of the program, and that makes
// the words known. "saved" stands in three lists, to set values before the start or in between and
// to check them afterwards.
const AddWords kEngine({
    .before = {{"saved", Remember}},
    .steps = {{"saved", Remember},
              {"drag", Drag},
              {"tap", Tap},
              {"keep tapping", KeepTapping},
              {"hold", Hold},
              {"type", Type},
              {"press", Press},
              {"move", Move},
              {"jump", Jump},
              {"lift", Lift},
              {"wheel", TurnWheel},
              {"second finger", TapWithSecondFinger},
              {"wait", Wait},
              {"pause", Pause},
              {"write to disk", WriteToDisk},
              {"fail to save", FailToSave},
              {"clock", MoveClock},
              {"play on", PlayOn},
              {"picture", TakePicture},
              {"finger", UseFinger},
              {"back", PressBack},
              {"size", Resize},
              {"scroll to", ScrollTo},
              {"rest", Rest}},
    .expectations = {{"saved", ExpectSaved},
                     {"places", ExpectPlaces},
                     {"colors", ExpectColors},
                     {"texts", ExpectTexts},
                     {"no texts", ExpectNoTexts}},
    .atRest = {StillLoading, TextOutOfFrame},
    .places = {PointOnScreen, PointInWorld},
    .ideas = {{8, WaitABit},
              {2, GoElsewhere},
              {1, ChangeClock},
              {1, StartAgain},
              {2, GoBack},
              {1, ChangeSize},
              {8, MoveFinger}},
});

}  // namespace
