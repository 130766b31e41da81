#pragma once

#include "outside/Door.h"

namespace outside {

// Asks the player to rate the game with stars.
class Review : public Referable {
public:
    static Review& Get();
    virtual void Prepare(Answer<> answer) = 0;
    virtual void Show(Answer<> answer) = 0;
};

}  // namespace outside
