/*
 * Starts dialogues when something happens in the game: a cell or an area opens, a level is
 * reached, or an animal is happy. OnStarted registers for the first three, while OnHappyAnimal is
 * called from outside. Each looks up its story and passes it to StartStory.
 */
#include "game/goals/story/StoryManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/goals/story/DialogueView.h"

namespace com::brenk::merge_game {

REGISTER(StoryManager)

void StoryManager::OnStarted() {
    AreaManager::Instance->RegisterOnCellUnblock({this, &StoryManager::OnCellUnblock});
    AreaManager::Instance->RegisterAreaUnlockEvent({this, &StoryManager::OnAreaUnlock});
    if (const XP* experience = Realm::Here().OwnExperience())
        experience->level->RegisterOnCurrencyEarnedEvent({this, &StoryManager::OnNewLevel});
}

// A null story opens nothing, as DialogueView::Show turns it away, so callers needn't check.
void StoryManager::StartStory(const std::shared_ptr<DialogueConfig>& story) {
    if (auto* view = GameplayUIManager::Find<DialogueView>()) view->Show(story);
}

// The story comes after the player has seen what woke up.
void StoryManager::OnCellUnblock(int areaId, int cellId) {
    constexpr float kSecondsToLook = 1.2f;
    for (const CellHealStoryConfig& cell : cellUnblockStoryAreaidCellID.Get(areaId)) {
        if (cell.cellId != cellId) continue;
        GameplayUIManager::LetSee(kSecondsToLook);
        // The first entry for the cell ends the search, so one cell tells at most one story.
        return StartStory(cell.story);
    }
}

void StoryManager::OnAreaUnlock(int areaId) { StartStory(areaUnlockStory.Get(areaId)); }

// The window that celebrates the level comes first.
void StoryManager::OnNewLevel(int, vec3) {
    // Read now and captured by value, so a further level gained before the delayed call doesn't
    // change which story is told.
    const int level = Realm::Here().OwnExperience()->level->Value();
    Delay(0, {this, [=, this] { StartStory(metaLevelUpStory.Get(level)); }});
}

void StoryManager::OnHappyAnimal() {
    constexpr const char* kWasShown = "metaFirstAnimalUnlockStoryShown";
    // During a lesson it returns before the flag is set, so the story can still be told at a later
    // call.
    if (!metaFirstAnimalUnlockStory || isInLesson() || GetFlag(kWasShown)) return;
    SetFlag(kWasShown, true);
    StartStory(metaFirstAnimalUnlockStory);
}

}  // namespace com::brenk::merge_game
