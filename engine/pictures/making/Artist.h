#pragma once

#include <atomic>
#include <memory>

namespace engine {

class Recipe;

// Draws pictures on a thread of its own and keeps them, so that no frame has to wait for it: those that are asked for,
// and then all that content has, in the sizes in which things are usually seen.
class Artist {
public:
    static void Step();  // once a frame, while there is a player
    static void Stop();  // before any recipe goes
    static bool IsAtWork();

    using Order = std::shared_ptr<std::atomic<bool>>;  // whether it is kept by now
    static Order Ask(const Recipe& recipe, float pixelsPerUnit);
};

}  // namespace engine
