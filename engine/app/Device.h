#pragma once

#include <glm/vec2.hpp>
#include <string>
#include <vector>

#include "engine/waits/Callback.h"

namespace engine {

// What the game may ask of the device and of how it was built.
struct Device {
    static inline int targetFrameRate = 60;  // frames a second; the loop never draws more
    static inline glm::vec2 cutOuts{0};      // what cameras and round corners cover at the left and right, in pixels
    static inline std::string openedBy;      // the name of the notice that was tapped to start the game

    static inline Listeners<bool> onFocus;  // another program's window was chosen, or the game's again

    // What the player has told the device to speak, as "de" or "en", the dearest first.
    static std::vector<std::string> Languages();

#ifdef DEVELOPMENT
    static constexpr bool isDevelopmentBuild = true;
#else
    static constexpr bool isDevelopmentBuild = false;  // true when compiled with -DDEVELOPMENT
#endif
};

}  // namespace engine
