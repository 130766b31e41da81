#include "game/events/active/ActiveEventRemoteDataConfig.h"
#include "outside/Rounds.h"
#include "tests/runner/Words.h"

// "destinations" lets events take place, and puts other places and events on the travel map.

using namespace com::brenk::merge_game;

namespace {

std::shared_ptr<ActiveEventRemoteDataConfig> map;  // kept until the game asks for it

void PutDestinations(const Json& places) {
    map = Content::Load<ActiveEventRemoteDataConfig>("assets/ActiveEvents");
    map->isEventStart = true;
    FromJson(places, *map);
}

// Each run of an event has lessons of its own.
void EndLessonsOfEvents() {
    constexpr int kWeeks = 10;  // that a case may last
    const Json& plan = Content::Read("outside/RemoteSettings")["ActiveEvent"];
    for (int week = 0; map && week < kWeeks; ++week)
        for (const Json& run : outside::FillInRounds(plan, Clock::Now() + TimeSpan::Days(7 * week)).AsList())
            Settings::SetInt(run["dataSaveKey"].Text() + "TutorialPlayed", 1);
}

const AddWords kTravel({.content = {{"destinations", PutDestinations}}, .taught = {EndLessonsOfEvents}});

}  // namespace
