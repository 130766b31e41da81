#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Where one of the buildings goes that a castle is made of.
class CastlePlace : public Component {
public:
    void Show(const Picture& look, bool isTaken, bool isNext);
    void FlyIn(vec3 from);  // its building comes from somewhere else

    FIELDS_OF(Component, building, ring, marker)

private:
    Ref<SpriteRenderer> building;
    Ref<GameObject> ring;    // on the empty ground
    Ref<GameObject> marker;  // over the next place to be taken
};

// The ground on which a castle will stand, with a place for each building that it is made of.
class CastleSite : public Component {
public:
    void LayOut(int count);
    void Show(int taken, const Picture& building);
    CastlePlace& Place(int index) const { return *places.at(size_t(index)); }

    FIELDS_OF(Component, place)

private:
    Template place;
    std::vector<Ref<CastlePlace>> places;
};

}  // namespace com::brenk::merge_game
