#pragma once

#include "game/Game.h"
#include "game/board/land/Survey.h"

namespace com::brenk::merge_game {

// Where two lands of different height meet, the higher one ends in a low bank. It is only painted: all cells lie at one
// height.
class Banks : public Drawable {
public:
    float step = 0.13f;  // the height of one

    void Draw(Painter& painter, const Flat& toWindow) override;

    FIELDS_OF(Drawable, step)

private:
    // A point of the edge, with the colours that the light gives it there.
    struct Ridge {
        vec2 at;
        vec2 rimEnd;  // on the higher land
        float fall;   // how far below it the foot is seen; 0 where the bank looks away
        Color rim, side, foot, shadow;
    };
    struct Bank {
        Ridge from, to;
    };

    void LayOut();
    Ridge RidgeAt(const Survey::Point& point, float height, float slope, const Color& lower) const;

    std::vector<Bank> banks;  // the farthest from the camera first
    bool isLaidOut = false;
};

}  // namespace com::brenk::merge_game
