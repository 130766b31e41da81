#pragma once

#include "game/goals/story/DailogueCharacterView.h"

namespace com::brenk::merge_game {

// Somebody in a line, and what they do meanwhile.
struct DialogueCharacterConfig {
    std::string characterName;
    std::string animationName = "Idle";
    FIELDS(characterName, animationName)
};

// One line of a dialogue: who says what, and who listens.
struct Dialogue {
    DialogueCharacterConfig speakerConfig{"", "Talk"};
    OrderedMap<std::string, std::string> dialogue;  // language → words
    std::vector<DialogueCharacterConfig> listeners;
    Template stage;  // what is seen behind the people from this line on; none: as before

    std::string GetCurrentDialogue() const;

    FIELDS(speakerConfig, dialogue, listeners, stage)
};

// A short scene between people.
struct DialogueConfig {
    int id = 0;
    OrderedMap<std::string, CharacterPosition> characterPositions;
    std::vector<Dialogue> singleDialogues;
    FIELDS(id, characterPositions, singleDialogues)
};

}  // namespace com::brenk::merge_game
