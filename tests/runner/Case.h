#pragma once

#include <string>
#include <vector>

#include "engine/data/Json.h"

// What a player does, and what must be so afterwards, as a file tells it:
//   { "name": "a ball follows the finger", "scene": "cases/Ball",
//     "steps": [ { "drag": ["Ball", [5, 0, 3]] }, { "wait": 1 } ],
//     "expect": { "places": { "Ball": [5, 0, 3] } } }
// Every case has a game, saved data, a clock and a source of chance of its own.
class Case {
public:
    // All cases of a file, which holds one or a list of them.
    static std::vector<Case> In(const std::string& file);

    // Reads the content that most cases begin with, once for all that are played from here on.
    static void ReadAhead();

    std::string Name() const;

    // Says what differs, and in how many things.
    int Play() const;

private:
    struct Course;
    Case(std::string file, engine::Json json, std::string mistake)
        : file(std::move(file)), json(std::move(json)), mistake(std::move(mistake)) {}
    std::string Scene() const;
    [[noreturn]] void Live(Course& course, const std::string& folder) const;
    void Prepare() const;
    std::string PlaySteps(Course& course) const;
    void Check() const;

    std::string file;
    engine::Json json;
    std::string mistake;  // in the file
};
