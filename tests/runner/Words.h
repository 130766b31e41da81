#pragma once

#include <optional>
#include <random>
#include <string>
#include <utility>
#include <vector>

#include "engine/Engine.h"

// Chance for play at random: the game's own source isn't touched by it.
class Dice {
public:
    explicit Dice(uint64_t seed) : source(seed) {}
    int Below(int end) { return int(source() % uint64_t(end)); }
    float Between(float from, float to) { return from + (to - from) * float(Below(10001)) / 10000; }
    template <class List> const auto& Pick(const List& list) { return list[size_t(Below(int(std::size(list))))]; }

private:
    std::mt19937_64 source;
};

// Something that one might do now: a step as cases have it. Null when there is no occasion.
struct Idea {
    int weight;  // how often it comes, against the others
    engine::Json (*think)(Dice& dice);
};

// A step or an expectation of one word.
engine::Json Step(const char* word, engine::Json with);

// The words that cases are made of: tables of small functions. Whoever builds a feature adds its own beside its cases:
//
//   const AddWords kBoard({
//       .before = {{"items", PutItems}},
//       .steps = {{"remove", [](const Json& cell) { CellAt(cell).RemoveItem(); }}},
//       .expectations = {{"items", ExpectItems}},
//       .places = {CellOnScreen},
//       .ideas = {{6, DragAnItem}},
//       .atRest = {ItemsAstray},
//   });
struct Words {
    using Does = void (*)(const engine::Json& with);
    using Table = std::vector<std::pair<std::string, Does>>;
    using Place = std::optional<engine::vec2> (*)(const engine::Json& place);
    using Complaint = std::string (*)();

    Table before = {};                    // done once, when saved data can be written and nothing of it was read
    Table content = {};                   // the same for what changes the content: done at each start of the game
    std::vector<void (*)()> taught = {};  // done before a case of somebody who has played all lessons
    Table steps = {};
    Table expectations = {};
    std::vector<bool (*)()> ready = {};  // whether a player could begin
    std::vector<Complaint> atRest = {};  // what is wrong once nothing moves any more, after every case; none: nothing
    std::vector<Place> places = {};  // where a thing is on the screen, in window pixels; none for what it doesn't know
    std::vector<Idea> ideas = {};    // for play at random
    std::vector<Idea> gifts = {};    // the same, of what nobody can do by touch; newcomers get none
    std::vector<void (*)()> everyFrame = {};  // called after each frame
};

struct AddWords {
    explicit AddWords(Words words);
};

const Words& AllWords();

// "12:30": when the clock shows that next.
engine::DateTime Next(const std::string& time);

// The id of a chain, which cases name as content does: 14 or "Corn".
int ChainOf(const engine::Json& written);

// What the words do their work with: a player with fingers and time.
namespace player {

void Play(float seconds);

// While it lives, nothing is written to disk: quicker, when nobody kills the game.
struct SavesLater {
    SavesLater();
    ~SavesLater();
};

void UseFinger(int number);  // for what follows; 0 at first
void Press(engine::vec2 point);
void Move(engine::vec2 to);  // in a quarter of a second
void Jump(engine::vec2 to);  // at once
void Lift();
void Tap(engine::vec2 point);
void Pull(const engine::GameObject& entry);  // the list in which it stands, to bring it to the middle
void Type(const engine::Json& field, const std::string& text);  // after what stands there
void LiftAll();

// Waits until all is as it must be at rest. What isn't so after a while never will be: that is a difference.
void Rest();

// Where a thing that a case names is on the screen, and where an object is.
engine::vec2 PointOf(const engine::Json& place);
std::optional<engine::vec2> MiddleOf(const engine::GameObject& object);

// What could be tapped now: all texts that a player can read, and the names of the buttons.
engine::Json TextsInSight();
engine::Json ButtonsInSight();

}  // namespace player

// Notes that something is wrong: the case fails. `Differs` says what it expected as well.
void Complain(const std::string& what);
void Differs(const std::string& what, const engine::Json& expected, const engine::Json& found);

// Notes a difference, unless `found` is as expected: numbers may be a hair apart, and a map may hold more.
void Expect(const std::string& what, const engine::Json& expected, const engine::Json& found);
