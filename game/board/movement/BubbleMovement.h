#pragma once

#include "game/board/movement/BaseItemMovement.h"

namespace com::brenk::merge_game {

class BaseRewardBubble;

// The hand on reward bubbles: a tap opens one, anything longer only moves it.
class BubbleMovement : public BaseItemMovement {
public:
    bool ItemPick(vec3 position) override;
    vec3 ItemDrag(vec3 position) override;
    void ItemPut(vec3 position) override;
    void OnTouchCancel() override;

    FIELDS_OF(BaseItemMovement)

private:
    Ref<BaseRewardBubble> bubble;
    double tapEnds = 0;  // in real time
};

}  // namespace com::brenk::merge_game
