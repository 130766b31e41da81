#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/shop/visitors/Visitor.h"

namespace com::brenk::merge_game {

// Somebody very small who has picked up what lay about. A tap, and it lets go.
class Pixi : public Visitor {
public:
    virtual void Init(const Rewards& carried) { load = carried; }  // nothing: the crop of which the board has least

    void OnClick() override;
    void OnStarted() override;

    FIELDS_OF(Visitor, scaleRange, held)

protected:
    void OnWorldEnd() override;

    Rewards load;

    Ref<GameObject> held;  // what hangs from its hands

private:
    vec2 scaleRange{1};  // how small and how large they are
};

// Comes with something of its own, and one sees what it is.
class LadenPixi : public Pixi {
public:
    void Init(const Rewards& carried) override;

    FIELDS_OF(Pixi)
};

}  // namespace com::brenk::merge_game
