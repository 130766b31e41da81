#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseCell;
class BaseItem;

// Moves an item over the board, and nothing else does. So it is under way in one manner at a time, and always towards
// the cell that it has at that moment: an item that is pushed aside, or let go, gets there from wherever it is.
class ItemMover {
public:
    explicit ItemMover(BaseItem& item) : item(item) {}

    void GoHome();             // glides, unless a way leads there already
    void Follow(vec3 point);   // in the hand: a step towards it, each frame, until it goes home
    void Hide(bool isHidden);  // wherever it is and goes

    // Where an item is while time goes from 0 to 1, and its part of the full size. In the end it is home.
    struct Pose {
        vec3 place{0};
        float size = 1;
    };
    using Way = std::function<Pose(float time, vec3 home)>;
    void Appear(float delay, float seconds, Way way, Callback onHome);   // unseen until the delay is over
    void Perform(float delay, float seconds, Way way, Callback onHome);  // `Appear` for one that is there already

    // For good: where it is, or on its way into a cell.
    void Vanish(float seconds, Callback onGone);
    void VanishInto(const BaseCell& cell, float seconds, Callback onGone);

private:
    void Take(float delay, float seconds, Way newWay, Callback onHome);
    void Begin();
    void Step();
    void Arrive();
    void Leave();
    void Put(Pose pose);
    void Touch(bool isOnItsCell);

    BaseItem& item;
    Tween steps;  // runs while the item is on its way home
    bool isGone = false;
    bool isHidden = false;
    float size = 1;
    Picture foot;  // while it is away from its cell: what lies under it there

    Way way;  // none: it glides
    double wayBegins = 0;
    float waySeconds = 0;
    Callback atHome;

    std::optional<vec3> aim;  // its home, when the way was last laid
    vec3 aside{0};            // how far from the way it was then; that much it glides
    double glideBegan = 0;
};

}  // namespace com::brenk::merge_game
