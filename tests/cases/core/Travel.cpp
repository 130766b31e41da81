#include "game/events/active/ActiveEventRemoteDataConfig.h"
#include "tests/runner/Words.h"

// "destinations" lets events take place, and puts other places and events on the travel map.

using namespace com::brenk::merge_game;

namespace {

void PutDestinations(const Json& places) {
    static std::shared_ptr<ActiveEventRemoteDataConfig> map;  // kept until the game asks for it
    map = Content::Load<ActiveEventRemoteDataConfig>("assets/ActiveEvents");
    map->isEventStart = true;
    FromJson(places, *map);
}

const AddWords kTravel({.content = {{"destinations", PutDestinations}}});

}  // namespace
