#include "game/events/active/ActiveEventRemoteDataConfig.h"
#include "tests/runner/Words.h"

// "destinations" puts other places and events on the travel map.

using namespace com::brenk::merge_game;

namespace {

void PutDestinations(const Json& places) {
    FromJson(places, *Content::Load<ActiveEventRemoteDataConfig>("assets/ActiveEvents"));
}

const AddWords kTravel({.before = {{"destinations", PutDestinations}}});

}  // namespace
