#pragma once

#include "game/core/time/Countdown.h"
#include "game/goals/characters/RecipeConfig.h"
#include "game/producers/items/GivingItem.h"

namespace com::brenk::merge_game {

class AnimatedTimeTicker;

// Presses juices from the player's ingredients, one after the other, also while the game is closed. Finished juices
// wait in it until it is tapped.
class JuicerItem : public GivingItem {
public:
    const std::vector<Recipe>& RecipeConfigs() const { return recipeConfigs; }
    bool IsPressing() const { return !juiceIdQueue.empty(); }
    Countdown EndTime() const { return endTime; }      // of the juice that is being pressed
    int NumberOfSlot() const { return numberOfSlot; }  // for juices, the one that is being pressed among them
    Recipe GetJuice() const { return GetQueued(0); }   // that one; may be none
    Recipe GetQueueSlotFromId(int id) const { return GetQueued(size_t(id) + 1); }  // who waits there; may be none

    bool OnAddJuiceButton(const RecipeConfig& recipe);  // uses up its ingredients; false: says why it can't
    void OnJuicerTimerComplete();                       // the juice is done, however long it would have taken
    void AddPurchasedQueueSlot(int value);
    void OnSkipButton();

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    bool CanCallHold() const override { return false; }
    void Remember(Memory memory) override;
    void OnItemClicked() override;

    FIELDS_OF(GivingItem, recipeConfigs, timeTicker, offset, defaultSlotCount)
    OPERATIONS(OnSkipButton)

private:
    void ShowWaiting() override { SetUiPopUp(); }

    Recipe GetQueued(size_t place) const;
    void CheckCompletedJuiceInQueue();
    void FillGlass();
    void SendToJuicer();
    void StartTimer();
    Routine JuicerTimer();
    void SetUiPopUp();
    void SaveAndTell();

    std::vector<Recipe> recipeConfigs;
    Ref<AnimatedTimeTicker> timeTicker;
    vec3 offset{0};  // from the item to where the camera looks when it is tapped
    int defaultSlotCount = 1;

    std::vector<int> juiceIdQueue;           // recipes; the first one is being pressed
    OrderedMap<int, RewardConfig> promised;  // for these: it comes at once when content has lost the recipe
    Countdown endTime;
    int numberOfSlot = 0;
    RoutineRun pressing;
};

}  // namespace com::brenk::merge_game
