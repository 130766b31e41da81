#pragma once

#include "outside/Door.h"

namespace outside {

// A window of the outside, above everything of the game. It answers once, with the name of the pressed button, or with
// "Cancel" when it goes without one.
class Sheet : public Component {
public:
    static constexpr int kFrameTurn = -4;  // before the game: the back key is for what lies in front

    // How the game says these words in the player's language.
    static inline std::string (*translate)(const std::string& words) = [](const std::string& words) { return words; };

    static Sheet& Show(const std::string& file, CallbackWith<std::string> answer);

    void Say(const char* where, const std::string& words);  // "Panel/Name"
    void Choose(std::string button);

    void OnFrame() override;
    void OnDestroyed() override;

    FIELDS_OF(Component, back)
    OPERATIONS(Choose)

private:
    std::string back = "Cancel";  // what the back key chooses
    CallbackWith<std::string> answer;
};

}  // namespace outside
