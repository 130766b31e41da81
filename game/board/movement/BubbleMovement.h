#pragma once

#include "game/board/movement/BaseItemMovement.h"

namespace com::brenk::merge_game {

// Something that floats over the board, as the hand knows it: reward bubbles, balloons, pixies.
class Floating : public Component {
public:
    virtual void OnPointerDown() {}
    virtual void SyncPosition(vec3 position) { (void)position; }  // of the finger, on the ground
    virtual void OnPointerUp() {}
    virtual void OnClick() {}

    FIELDS_OF(Component)
};

// What hovers over the board at a height of its own, and stays there under the finger.
class Hovering : public Floating {
public:
    void SyncPosition(vec3 position) override;

    FIELDS_OF(Floating)
};

// The hand on what floats. A tap clicks it, and so does a drag that is over in a moment; a longer drag only moves it.
class BubbleMovement : public BaseItemMovement {
public:
    bool ItemPick(vec3 position) override;
    vec3 ItemDrag(vec3 position) override;
    void ItemPut(vec3 position) override;
    void OnTouchCancel() override;

    FIELDS_OF(BaseItemMovement)

private:
    Ref<Floating> held;
    double tapEnds = 0;  // in real time
};

}  // namespace com::brenk::merge_game
