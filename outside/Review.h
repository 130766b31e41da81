#pragma once

#include "outside/Door.h"

namespace outside {

// Asks the player for stars, in the words of wherever the game came from.
class Review : public Referable {
public:
    static Review& Get();
    virtual void Prepare(Answer<> answer) = 0;
    virtual void Show(Answer<> answer) = 0;
};

}  // namespace outside
