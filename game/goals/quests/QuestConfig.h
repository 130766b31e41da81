#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One quest: what is to be done, and how often. Its progress lies in the quests' saved record.
struct QuestConfig {
    int questID = 0;
    int itemID = -1;  // -1: it asks for no item
    int itemLevel = 0;
    int targetCount = 1;
    Picture questSprite;     // none: that of the item
    Callback onQuestUpdate;  // something was done for it

    Picture GetQuestIcon() const;

    FIELDS(questID, itemID, itemLevel, targetCount, questSprite)
};

}  // namespace com::brenk::merge_game
