#pragma once

#include "engine/Engine.h"

// The services that the game leans on. Each has a door: a small abstract class that says what can be asked. Behind it
// somebody does the job; on this machine it is a stand-in that needs no network. See outside/README.md.
namespace outside {
using namespace engine;

// How something ended that was asked of the outside.
struct Outcome {
    int code = 0;  // 0: well
    std::string message;

    explicit operator bool() const { return code == 0; }
    static Outcome Failed(std::string why) { return {1, std::move(why)}; }
};

// Comes exactly once, in a later frame, also when it went wrong.
template <class... Result> using Answer = CallbackWith<Outcome, Result...>;

using Texts = OrderedMap<std::string, std::string>;

}  // namespace outside
