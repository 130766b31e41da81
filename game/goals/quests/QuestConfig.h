#pragma once

#include "game/board/find/FindAction.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/goals/quests/QuestType.h"
#include "game/goals/story/DialogueConfig.h"

namespace com::brenk::merge_game {

// How a finished quest is celebrated. `None`: its reward flies off, without a window.
enum class QuestViewType { CompleteView, CharacterUnlockView, CastleUnlockView, None };

// One quest: what is to be done, how often, and what comes of it. Its progress lies in the quests' saved record.
struct QuestConfig {
    int questID = 0;
    QuestType questType = QuestType::Item;
    int itemID = -1;             // -1: any, or none
    int itemLevel = 0;           // -1: any
    int madeOf = -1;             // the chain whose last things a building is made of; -1: no building
    bool countCheck = false;     // counts whatever item it is done with
    bool countsEarlier = false;  // what was made before the quest came counts as well
    int targetCount = 1;
    bool addTypeToCompleteQuests = false;  // its chain is never asked for again
    UnlockRewardsConfig reward;
    // Coins and experience for each level that the player has when the quest comes, or when the game starts later on.
    UnlockRewardsConfig rewardPerLevel;
    Rewards presents;                   // come in a bubble over the board
    std::optional<RewardConfig> found;  // the book has this from when the quest is finished
    Picture questSprite;                // none: that of the item, or of what is found
    std::string title;                  // terms; left out: "quest 12"
    std::string discription;            // "quest 12 help"
    int nextQuest = 0;                  // 0: none

    // What people say when it comes, and when it is done.
    std::shared_ptr<DialogueConfig> newQuestDialogueConfigMaper;
    std::shared_ptr<DialogueConfig> completeQuestDialogueConfigMaper;

    QuestViewType questViewType = QuestViewType::CompleteView;
    FindActions findActions;  // show the player where to go on

    Callback onQuestUpdate;  // something was done for it

    Picture GetQuestIcon() const;
    std::string TitleTerm() const;  // also its name in reports
    std::string Title() const;
    std::string Description() const;

    void SettleReward();  // where it grows with the player's level

    bool IsLike(const QuestConfig& other) const;  // what is done for one counts for the other, too

    // Whether the quest asks for a building: each level of its chain is another one, none better than the others.
    bool IsForBuilding() const;

    FIELDS(questID, questType, itemID, itemLevel, madeOf, countCheck, countsEarlier, targetCount,
           addTypeToCompleteQuests, reward, rewardPerLevel, presents, found, questSprite, title, discription, nextQuest,
           newQuestDialogueConfigMaper, completeQuestDialogueConfigMaper, questViewType, findActions)
};

}  // namespace com::brenk::merge_game
