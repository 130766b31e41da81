#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/Engine.h"

// The words that cases are made of: tables of small functions. Whoever builds a feature adds its own beside its cases:
//
//   const AddWords kBoard({
//       .before = {{"items", PutItems}},
//       .steps = {{"remove", [](const Json& cell) { CellAt(cell).RemoveItem(); }}},
//       .expectations = {{"items", ExpectItems}},
//       .places = {CellOnScreen},
//   });
struct Words {
    using Does = void (*)(const engine::Json& with);
    using Table = std::vector<std::pair<std::string, Does>>;
    using Place = std::optional<engine::vec2> (*)(const engine::Json& place);
    using Complaint = std::string (*)();

    Table before = {};  // done once, when saved data can be written and nothing of it was read
    Table steps = {};
    Table expectations = {};
    std::vector<bool (*)()> ready = {};  // whether a player could begin
    std::vector<Complaint> atRest = {};  // what is wrong once nothing moves any more, after every case; none: nothing
    std::vector<Place> places = {};  // where a thing is on the screen, in window pixels; none for what it doesn't know
};

struct AddWords {
    explicit AddWords(Words words);
};

const Words& AllWords();

// What the words do their work with: a player with fingers and time.
namespace player {

void Play(float seconds);
void Press(engine::vec2 point);
void Move(engine::vec2 to);  // in a quarter of a second
void Jump(engine::vec2 to);  // at once
void Lift();
void Tap(engine::vec2 point);

// Waits until nothing is wrong of all that must be so at rest; else it says what is.
std::string WaitForRest();

// Where a thing that a case names is on the screen, and where an object is.
engine::vec2 PointOf(const engine::Json& place);
std::optional<engine::vec2> MiddleOf(const engine::GameObject& object);

}  // namespace player

// Notes a difference: the case fails, and says what it expected.
void Differs(const std::string& what, const engine::Json& expected, const engine::Json& found);

// The same, unless `found` is as expected: numbers may be a hair apart, and a map may hold more.
void Expect(const std::string& what, const engine::Json& expected, const engine::Json& found);
