#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How a chest opens: it gathers itself and rattles, the lid lifts, and light comes out. The rarer it is, the longer
// that takes and the more it shines. Stands beside the picture of the closed chest, and shows it in pieces from then
// on. All of it follows from the time since then, so it can be cut short at any moment.
class ChestOpening : public Drawable {
public:
    void Open(int level);
    void StayOpen();             // it was opened some time ago
    float SecondsToLid() const;  // until what is in it can come out

    void OnCreated() override { isBlank = true; }
    void Draw(Painter& painter, const Flat& toWindow) override;
    float Reach() const override { return 3; }  // the light

    FIELDS_OF(Drawable, height, leap, lift, sparks)

private:
    struct Pose;
    Pose Now() const;
    void TakeOver(double liftsAt);
    void Burst();
    void DrawOpen(Painter& painter, const Flat& on, const Pose& pose) const;
    void DrawLight(Painter& painter, const Flat& on, float mouth, float width, float light) const;

    float height = 0;            // of the chest in its picture, in units of the world; 0: it has no lid, and only leaps
    Curve leap;                  // how much taller it is, from when the lid lifts
    Curve lift;                  // the lid: from 0, closed, to 1
    Ref<ParticleSystem> sparks;  // that fly out

    Ref<SpriteRenderer> closed;
    float gathering = 0;  // in seconds
    double liftsAt = 0;
    float shine = 1;  // of this level
};

}  // namespace com::brenk::merge_game
