#include "tests/diary/Timetables.h"

#include <algorithm>
#include <cstdio>

#include "tests/runner/Words.h"

using namespace engine;

namespace {

// When somebody comes each day, for how many minutes, and how he uses shops.
struct Life {
    std::string_view name;
    std::vector<const char*> visits;
    int minutes;
    const char* shops;
    bool travels = false;
};
const std::vector<const char*> kFourVisits{"08:00", "12:30", "17:30", "21:30"};
const Life kLives[] = {{"Coins", kFourVisits, 10, "Coins"},
                       {"Films", kFourVisits, 10, "Films"},
                       {"Casual", {"18:30"}, 8, "Coins"},
                       {"Keen", {"08:00", "10:30", "13:00", "15:30", "18:00", "20:30", "22:30"}, 13, "Coins"},
                       {"Traveller", kFourVisits, 10, "Coins", true},
                       {"", kFourVisits, 10, "None"}};

const Json::List kHome{"Island under the Clouds"}, kToIsle{"Hiccup's Isle", "Hiccup and the Dark", "One More Story",
                                                           "Nearly a Birthday"};  // as it is called that week

Json::List ToSleepers() {
    Json::List places{"Snoring Island"};
    Append(places, kToIsle);
    return places;
}

// He is called away, and the phone ends the game. It goes on as it was in its last second.
Json::List KilledAfter(size_t seconds) {
    return {Step("witness", true), Step("begin to play", int(seconds)), Step("kill", true),
            Step("expect", Step("witnessed", true))};
}

// After what there is to do at home he sails to another island, if a boat goes: every other time for longer, but then
// not to the sleepers. Now and then he ends the game there.
Json::List WithJourney(size_t visit, Json::List atHome, const char* next) {
    const bool isShort = visit % 2 == 1;
    Json::List steps;
    if (visit > 1) steps.push_back(Step("sail", kHome));
    if (visit % 7 == 3) Append(steps, KilledAfter(20 + visit * 37 % 100));
    Append(steps, atHome);
    steps.push_back(Step("sail", isShort ? ToSleepers() : kToIsle));
    if (visit % 5 == 0) Append(steps, KilledAfter(20 + visit * 53 % 100));
    steps.push_back(Step("visit", Json::List{isShort ? 5 : 10, next}));
    if (visit % 3 > 0) steps.push_back(Step("sail", kHome));
    return steps;
}

}  // namespace

Case Diary(int days, int seed, const std::string& size, const std::string& who) {
    const auto life = std::ranges::find(kLives, who, &Life::name);
    if (life == std::end(kLives)) return {"diary", {}, Text("nobody lives like \"", who, "\"")};
    Json json = Json::Parse(R"({ "name": "diary", "opening": true, "tutorial": true })");
    json["date"] = Text("2026-06-01T", life->visits.front());
    json["seed"] = seed;
    json["plan"] = true;
    int width = 0, height = 0;
    if (std::sscanf(size.c_str(), "%dx%d", &width, &height) == 2) json["size"] = Json::List{width, height};
    Json::List steps;
    const auto& visits = life->visits;
    for (size_t visit = 1; visit <= size_t(days) * visits.size(); ++visit) {
        const char* next = visits[visit % visits.size()];
        if (width > 0) steps.push_back(Step("stations", "diary-" + size));
        const Json::List atHome{Step("shops", life->shops), Step("session", Json::List{life->minutes, next})};
        Append(steps, life->travels ? WithJourney(visit, atHome, next) : atHome);
        steps.push_back(Step("restart", next));
    }
    steps.push_back(Step("look back", who));
    json["steps"] = std::move(steps);
    return {"diary", json};
}

// From the boat on Thursday to the next one, a week later. So many weeks later the isle has another chapter.
Case IsleDiary(bool isKeen, int seed, int weeks) {
    Json json = Json::Parse(
        R"({ "name": "isle diary", "tutorial": true, "saved": { "TutorialPlayed": 1 }, "destinations": {} })");
    json["seed"] = seed;
    const DateTime thursday = DateTime(2026, 5, 28) + TimeSpan::Days(7 * weeks);
    const auto at = [&](int day, const char* hour) {
        return Text((thursday + TimeSpan::Days(day)).ToText().substr(0, 10), "T", hour, ":00");
    };
    json["date"] = at(0, isKeen ? "18:05" : "21:30");
    std::vector<std::string> visits;
    const auto add = [&](int day, std::initializer_list<const char*> hours) {
        for (const char* hour : hours) visits.push_back(at(day, hour));
    };
    if (isKeen) add(0, {"20:00", "22:00"});
    for (const int day : {1, 2, 3})
        isKeen ? add(day, {"08:00", "10:00", "12:00", "14:00", "16:00", "18:00", "20:00", "22:00"})
               : add(day, {"08:00", "12:30", "17:30", "21:30"});
    isKeen ? add(4, {"08:00", "10:00", "12:00", "14:00", "16:00", "17:40", "18:30"})
           : add(4, {"08:00", "12:30", "17:30", "18:30"});

    Json::List steps{Step("wait", 5), Step("tap", "Sail there"), Step("wait", 8)};
    for (const std::string& next : visits) {
        steps.push_back(Step("visit", Json::List{isKeen ? 15 : 10, next}));
        steps.push_back(Step("restart", next));
    }
    Append(steps,
           Json::List{Step("come home", true), Step("look back", "from the isle"), Step("restart", at(7, "18:30")),
                      Step("wait", 5), Step("tap", "Sail there"), Step("wait", 8)});
    json["expect"] = Json::Parse(R"({ "open": [1, 7], "currencies": { "energy": 120 }, "texts": ["0/12"] })");
    json["steps"] = std::move(steps);
    return {"isle diary", json};
}

// Three weeks on the Snoring Island after its lessons, with two short visits a day. Each day the first island has coins
// to spare, and sends blankets.
Case SnoringDiary(int seed, const std::string& who) {
    constexpr int kDays = 21, kMinutes = 5;
    Json json = Json::Parse(R"({ "name": "snoring diary", "date": "2026-06-01T08:00:00",
        "saved": { "LastLoadedSceneName": "MetaGamePlayScene", "Level": 19, "Coin": 2000 } })");
    json["seed"] = seed;
    const Json fromLessons = Json::Parse(
        R"([["DewWells", 3], ["MossBalls", 1], ["Robins", 0], ["Blankets", 0], ["Blankets", 1], ["Pocket", 0]])");
    Json::List steps{Step("wait", 4), Step("bubble", fromLessons)};
    for (int day = 1; day <= kDays; ++day) {
        Append(steps,
               Json::List{Step("wait", 4), Step("earn", Json::Map{{"coins", 1000}}), Step("presents from home", 5)});
        for (const char* next : {"18:00", "08:00"})
            Append(steps, Json::List{Step("wake sleepers", Json::List{kMinutes, day, who}), Step("restart", next)});
    }
    steps.push_back(Step("wait", 4));
    steps.push_back(Step("all home", true));
    json["steps"] = std::move(steps);
    return {"snoring diary", json};
}
