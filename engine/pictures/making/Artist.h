#pragma once

#include <atomic>
#include <functional>
#include <memory>

#include "engine/pictures/making/PixelCache.h"

namespace engine {

class Recipe;

// Draws pictures on threads of its own, so that no frame has to wait for it: those that are asked for, and ahead of
// time all that content has, in the sizes in which things are usually seen. What was named lately comes first.
class Artist {
public:
    static void Step();  // once a frame, while there is a player
    static void Stop();  // before any recipe goes
    static bool IsAtWork();

    struct Order {
        std::function<Pixels()> draw;
        Pixels pixels;
        std::atomic<bool> isDone = false;
    };
    static std::shared_ptr<Order> Ask(std::function<Pixels()> draw);  // letting go of the order cancels it
    static void Expect(const Recipe& recipe);                         // it was named, and may soon be seen

    // Waits until it has worked for so many seconds more, or has nothing to do: a test plays quicker than a player.
    static void GiveTime(double seconds);
};

}  // namespace engine
