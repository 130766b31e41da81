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
    // All cases of a file, which holds one or a list of them.
    static std::vector<Case> In(const std::string& file);

    // Reads the content that most cases begin with, once for all that are played from here on.
    static void ReadAhead();

    // Somebody plays for so many days, four times a day, and keeps a diary. With a size of the window, as "1920x1080",
    // there are pictures in it of whatever is new to them. `who` buys for "Coins" or watches "Films" as well, or is
    // "Casual" or "Keen".
    static Case Diary(int days, int seed, const std::string& size = {}, const std::string& who = {});

    // The same for the four days of a live event: who is free sails there four times a day, who is keen every two
    // hours.
    static Case IsleDiary(bool isKeen, int seed);
    static Case SnoringDiary(int seed, const std::string& who);

    // All of it is chance.
    static Case AtRandom(double minutes, uint64_t seed);

    std::string Name() const;

    // Says what differs, and in how many things.
    int Play() const;

    // The shortest way to the same fault that was found, as a file: leaves out whatever it doesn't need.
    void Shorten() const;

    struct Course;

private:
    Case(std::string file, engine::Json json, std::string mistake)
        : file(std::move(file)), json(std::move(json)), mistake(std::move(mistake)) {}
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

    std::string file;
    engine::Json json;
    std::string mistake;  // in the file
};
