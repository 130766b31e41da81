#pragma once

#include "game/board/bubbles/UIRewardBubble.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/presentation/flights/ObjectMoveAnimation.h"

namespace com::brenk::merge_game {

class BaseRewardBubble;

// What the player gets in one visit to a window: it flies into the window's own bubble, and once he leaves all of it
// floats over the board in one.
class VisitBubble : public Component {
public:
    void Add(const Rewards& rewards, const Component& from);  // saved at once, whether the window is still open or not
    // `Add` in two steps, for rewards that the player is to see later than he owns them.
    void Keep(const Rewards& rewards);
    void Show(const Rewards& rewards, const Component& from);
    void Leave();  // the window begins to close

    void OnActivated() override;

    FIELDS_OF(Component, bubble, flight, start, seconds)

private:
    void Fly(const Picture& picture, vec3 from);

    Ref<UIRewardBubble> bubble;
    Ref<ObjectMoveAnimation> flight;
    Ref<GameObject> start;  // of a flight
    float seconds = 0.14f;  // that the bubble takes to leave
    bool isVisited = false;
    Ref<BaseRewardBubble> kept;  // the one over the board, hidden until then
};

}  // namespace com::brenk::merge_game
