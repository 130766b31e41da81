#pragma once

#include "outside/Door.h"

namespace outside {

// Whether there is a way out of this device.
class Network : public Referable {
public:
    static Network& Get();
    virtual bool IsThere() = 0;
    virtual void Head(const std::string& address, float seconds, Answer<int> answer) = 0;  // the status: 200 is well
};

}  // namespace outside
