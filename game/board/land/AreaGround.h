#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What land is made of: its tiles, and what shows around them.
struct Ground {
    std::vector<Picture> tiles;  // in turns, like a chequerboard
    Color top;
    Color side;                   // where the land falls to the shore
    std::vector<Picture> growth;  // at its edge; left out: nothing

    const Picture& TileAt(vec3 place) const;
    FIELDS(tiles, top, side, growth)
};

// Gives the cells of an area the look of its ground. Stands behind the area on its object.
class AreaGround : public Component {
public:
    std::shared_ptr<Ground> ground;

    void OnCreated() override;

    FIELDS_OF(Component, ground)
};

// Land that bears no cells, only something to look at.
class Mound : public Component {
public:
    vec2 size{1};  // as many places of the board, about the middle of its object
    std::shared_ptr<Ground> ground;

    static const std::vector<Mound*>& All() { return all; }

    void OnCreated() override { all.push_back(this); }
    void OnDestroyed() override { std::erase(all, this); }

    FIELDS_OF(Component, size, ground)

private:
    static inline std::vector<Mound*> all;
};

}  // namespace com::brenk::merge_game
