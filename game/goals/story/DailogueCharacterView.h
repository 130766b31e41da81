#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Where somebody stands who talks.
enum class CharacterPosition { Left, Right };

// Finds those who talk.
class Utility {
public:
    // One of `content/figures`; none when nobody is called so.
    static Template GetDailogueCharacterView(const std::string& charcterName);
};

// A figure that takes part in a dialogue, or stands beside a window.
class DailogueCharacterView : public Component {
public:
    // Puts somebody below an object, turned to the middle; none when nobody is called so.
    static DailogueCharacterView* Place(const std::string& name, GameObject& below, CharacterPosition side,
                                        const std::string& animationName);

    void SetCharacterActiveState(bool isActive, const std::string& animationName);  // who listens steps back
    void SetCharacterActiveState(const std::string& animationName);
    void SetCharacterFacing(CharacterPosition position);

    FIELDS_OF(Component, imagecScale, colorCharacterNotHighlight, colorCharacterHighlight)

private:
    void Pose(float scale, Color color, const std::string& animationName);

    float imagecScale = 1.08f;  // of who speaks
    Color colorCharacterNotHighlight{0.62f, 0.66f, 0.74f, 1};
    Color colorCharacterHighlight{1, 1, 1, 1};
    float facing = 1;
};

}  // namespace com::brenk::merge_game
