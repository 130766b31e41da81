#pragma once

#include "outside/Door.h"

namespace outside {

// Brings messages of the makers to this device.
class Push : public Referable {
public:
    static Push& Get();
    virtual void AskToken(Answer<std::string> answer) = 0;  // what a sender needs to reach this device: a secret
    virtual void Join(const std::string& topic) = 0;
    virtual void Leave(const std::string& topic) = 0;

    Listeners<std::string> onToken;  // there is a new one
};

}  // namespace outside
