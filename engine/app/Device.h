#pragma once

namespace engine {

// What the game may ask of the device and of how it was built.
struct Device {
    static inline int targetFrameRate = 60;  // frames a second; the loop never draws more

#ifdef DEVELOPMENT
    static constexpr bool isDevelopmentBuild = true;
#else
    static constexpr bool isDevelopmentBuild = false;  // true when compiled with -DDEVELOPMENT
#endif
};

}  // namespace engine
