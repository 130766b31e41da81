#pragma once

#include <string>
#include <type_traits>

namespace engine {

// Finds what makes the game stutter: with SLOW_FRAMES=16 in the environment, each frame that works for more than 16 ms
// is a line of output, with what took most of it. What it waits for doesn't count, as when other programs are busy.
class SlowFrames {
public:
    static const bool areWatched;
    static void Begin();  // of a frame
    static void End();

    // A piece of a frame's work, as long as it lives. What it is called is asked only if it was slow.
    template <class Describe> class Part {
    public:
        explicit Part(const Describe& describe) : describe(describe) {
            if (areWatched) begin = Enter(around);
        }
        ~Part() {
            if (!areWatched) return;
            const double own = Leave(begin, around);
            if (own < kWorthTelling) return;
            if constexpr (std::is_invocable_v<const Describe&>)
                Blame(describe(), own);
            else
                Blame(describe, own);
        }
        Part(const Part&) = delete;
        Part& operator=(const Part&) = delete;

    private:
        const Describe& describe;
        double begin = 0, around = 0;
    };

private:
    static constexpr double kWorthTelling = 0.0001;  // seconds

    static double Enter(double& around);
    static double Leave(double begin, double around);  // seconds, without those of the parts within
    static void Blame(std::string part, double seconds);
};

}  // namespace engine
