#pragma once

#include "game/core/catalogue/UnlockRewards.h"

namespace com::brenk::merge_game {

// Something whose present the player claims once: a task, a thing in the book, a milestone. Whoever builds on it says
// what the present is and remembers that it was claimed. All else happens here, so that nobody is paid twice.
class ClaimedOnce {
public:
    virtual ~ClaimedOnce() = default;
    virtual bool DoesPresentWait() const = 0;
    bool Claim(const Component& from);  // whether there was anything; it flies from there to its counters

protected:
    virtual UnlockRewardsConfig Present() const = 0;
    virtual void RememberClaim() = 0;  // comes first, and is saved in the same frame
};

}  // namespace com::brenk::merge_game
