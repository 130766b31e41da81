#include "game/events/active/ActiveEventRemoteDataConfig.h"
#include "outside/Rounds.h"
#include "tests/runner/Words.h"

// "destinations" lets events take place, and puts other places and events on the travel map.

using namespace com::brenk::merge_game;

namespace {

std::shared_ptr<ActiveEventRemoteDataConfig> destinations;  // kept until the game asks for it

void PutDestinations(const Json& places) {
    destinations = Content::Load<ActiveEventRemoteDataConfig>("assets/ActiveEvents");
    destinations->isEventStart = true;
    FromJson(places, *destinations);
}

// Each run of an event has lessons of its own.
void EndLessonsOfEvents() {
    constexpr int kWeeks = 10;  // that a case may last
    const Json& plan = Content::Read("outside/RemoteSettings")["ActiveEvent"];
    for (int week = 0; destinations && week < kWeeks; ++week)
        for (const Json& run : outside::FillInRounds(plan, Clock::Now() + TimeSpan::Days(7 * week)).AsList())
            Settings::SetInt(run["dataSaveKey"].Text() + "TutorialPlayed", 1);
}

const AddWords kTravel({.content = {{"destinations", PutDestinations}}, .taught = {EndLessonsOfEvents}});

}  // namespace
