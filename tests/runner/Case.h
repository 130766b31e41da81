#pragma once

#include <string>
#include <vector>

#include "engine/data/Json.h"

// What a player does, and what must be so afterwards, as a file tells it:
//   { "name": "a ball follows the finger", "scene": "cases/Ball",
//     "steps": [ { "drag": ["Ball", [5, 0, 3]] }, { "wait": 1 } ],
//     "expect": { "places": { "Ball": [5, 0, 3] } } }
// Every case has a game, saved data, a clock and a source of chance of its own. With "at random": [minutes, seed] it
// goes on by chance when its steps are over.
class Case {
public:
    // What a file tells, or whoever makes a case up. `mistake`: what keeps it from being played.
    Case(std::string file, engine::Json json, std::string mistake = {})
        : file(std::move(file)), json(std::move(json)), mistake(std::move(mistake)) {}

    // All cases of a file, which holds one or a list of them.
    static std::vector<Case> In(const std::string& file);

    // Reads the content that most cases begin with, once for all that are played from here on.
    static void ReadAhead();

    // All of it is chance.
    static Case AtRandom(double minutes, uint64_t seed);

    std::string Name() const;

    // Says what differs, and in how many things.
    int Play() const;

    // Leaves out of a file's only case whatever its fault doesn't need. False: there is no such case.
    static bool Shorten(const std::string& file);

    struct Course;

private:
    std::string Scene() const;
    void Play(Course& course) const;
    [[noreturn]] void Live(Course& course, const std::string& folder) const;
    void Prepare() const;
    void ChangeContent() const;
    engine::Json NextStep(const Course& course, const std::string& folder) const;
    std::string PlaySteps(Course& course, const std::string& folder) const;
    void Keep(const std::string& folder) const;
    void Write(const std::string& name) const;
    Case With(engine::Json::List steps) const;
    void LeaveOutSteps() const;

    std::string file;
    engine::Json json;
    std::string mistake;  // in the file
};
