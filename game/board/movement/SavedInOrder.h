#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Things that float over a board, each at the place at which its record stands in the saved list.
template <class Thing> class SavedInOrder {
public:
    int PlaceOf(Thing& thing) {  // a new one comes last
        const auto at = std::ranges::find(things, Ref(thing));
        const int place = int(at - things.begin());
        if (at == things.end()) things.push_back(thing);
        return place;
    }

    std::optional<int> Remove(Thing& thing) {  // from where; none: it wasn't there
        const auto at = std::ranges::find(things, Ref(thing));
        if (at == things.end()) return {};
        const int place = int(at - things.begin());
        things.erase(at);
        return place;
    }

    auto begin() const { return things.begin(); }
    auto end() const { return things.end(); }

private:
    std::vector<Ref<Thing>> things;
};

}  // namespace com::brenk::merge_game
