#pragma once

#include "outside/Door.h"

namespace outside {

// Takes notes of what happens in the game. Nobody waits for it, and it never fails aloud.
class Reports : public Referable {
public:
    enum class Service { Events, Design, Ads, Crashes, Loading };

    static Reports& Get();
    virtual void Write(Service service, const std::string& name, const Texts& parameters = {}) = 0;
    virtual void WatchForCrashes() = 0;  // from now on; each is reported at the next start
};

}  // namespace outside
