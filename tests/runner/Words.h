#pragma once

#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/Engine.h"

// The words that cases are made of. Whoever builds a feature adds its words in a file beside its cases:
//
//   const Words kBoard({
//       .before = {{"items", PutItems}},
//       .steps = {{"remove", [](const Json& cell) { CellAt(cell).RemoveItem(); }}},
//       .expectations = {{"items", ExpectItems}},
//       .places = {CellOnScreen},
//   });
class Words {
public:
    using Does = void (*)(const engine::Json& with);
    using Table = std::vector<std::pair<std::string, Does>>;
    using Place = std::optional<engine::vec2> (*)(const engine::Json& place);

    struct Some {
        Table before;  // done once, when saved data can be written and nothing of it was read
        Table steps;
        Table expectations;
        std::vector<Place> places;  // where something is on the screen, in window pixels; none when it isn't known
    };
    explicit Words(Some words);

    static const Some& All();
    static Does Find(const Table& table, const std::string& word);  // null when nobody knows it
};

// What the words do their work with: a player with fingers and time.
namespace player {

void Play(float seconds);
void Press(engine::vec2 point);
void Move(engine::vec2 to);  // in a quarter of a second
void Lift();

// Where a thing that a case names is on the screen.
engine::vec2 PointOf(const engine::Json& place);

}  // namespace player

// Notes a difference: the case fails, and says what it expected.
void Differs(const std::string& what, const engine::Json& expected, const engine::Json& found);

// The same, unless `found` is as expected: numbers may be a hair apart, and a map may hold more.
void Expect(const std::string& what, const engine::Json& expected, const engine::Json& found);
