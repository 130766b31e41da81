#pragma once

#include "outside/Door.h"

namespace outside {

// The way to other programs of this device.
class Links : public Referable {
public:
    static Links& Get();

    // In the browser or the mail program. Takes "https:", "mailto:" and the game's own pages ("pages/Terms"), nothing
    // else: what is opened may have come from outside.
    bool Open(const std::string& address);
    virtual void Copy(const std::string& text) = 0;

protected:
    virtual void OpenChecked(const std::string& address) = 0;
};

}  // namespace outside
