#pragma once

#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/core/time/Countdown.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

class AnimatedTimeTicker;
class BaseItemPopup;
class HeroFigure;
class PendingRewardView;

// A hero on the board. He wishes for a dish, cooks it from the player's ingredients, and gives something for it; a
// little later he is hungry again.
class Character : public BaseItem {
public:
    Recipe currentRecipes;                   // what he wishes for or cooks
    std::optional<Countdown> recipeEndTime;  // while he cooks
    Rewards pendingReward;                   // cooked, and not on the board yet

    bool HasOrder() const { return bool(currentRecipes); }
    bool HasPendingReward() const { return !pendingReward.empty(); }
    bool IsItemInProgress() const { return recipeEndTime.has_value(); }
    bool CanCook() const;    // he wishes for a dish, and all that it takes is there
    bool CouldCook() const;  // the same, also just after a start, when he remembers his wish but hasn't told it yet
    int RecipeId() const { return recipeId; }
    TimeSpan RecipeRemainTime() const { return recipeEndTime ? recipeEndTime->Left() : TimeSpan(); }
    TimeSpan GetRecipeTime() const;  // how long his dish would take now
    const std::string& Figure() const;
    static bool IsMyTutorialComplete();  // whether heroes take orders yet

    void MakeRecipe();  // begins to cook; the ingredients are paid for
    void OnSkip();      // what he cooks is done at once
    void GiveReward(bool isRedirectCamera);
    void SetRedNotification();

    // Called once a second while he cooks, and when the dish is done.
    void RegisterOnTimeTick(CallbackWith<TimeSpan> callback) { onTimerTick.Add(std::move(callback)); }
    void DeregisterOnTimeTick(const CallbackWith<TimeSpan>& callback) { onTimerTick.Remove(callback); }
    void RegisterOnItemReady(Callback callback) { onItemReady.Add(std::move(callback)); }
    void DeregisterOnItemReady(const Callback& callback) { onItemReady.Remove(callback); }

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    bool CanCallHold() const override { return false; }
    void Remember(Memory memory) override;
    void OnItemClicked() override;

    FIELDS_OF(BaseItem, pendingRewardView, timerTicker, tutorialInfoPopup, rightMark, redMark, pot)

private:
    static constexpr int kNoRecipe = -1;

    Routine Settle();
    void RequestRecipe(int recepiId, float waitTime);
    Routine DrawAfter(float seconds);
    void OnRecipeWaitComplete();
    void ShowOrder();
    bool OnRecipeGet();
    void Count();
    void OnTimerTick(TimeSpan left);
    void OnTimerEnd();
    void ShowReward();
    void CompleteOrder();
    void OnTutorialStepComplete(int tutorialId, int step);
    void SaveAndTell();
    HeroFigure* Person() const;

    Ref<PendingRewardView> pendingRewardView;  // shows the dish, and later what he gives for it
    Ref<AnimatedTimeTicker> timerTicker;
    Ref<BaseItemPopup> tutorialInfoPopup;
    Ref<GameObject> rightMark;  // something is ready to be fetched
    Ref<GameObject> redMark;    // he could cook at once
    Ref<GameObject> pot;        // in front of him while he does

    int recipeId = kNoRecipe;
    int lastRecipeId = kNoRecipe;
    Rewards promised;  // for what he cooks, whatever content says later; at once when it has lost the recipe
    RoutineRun settling;
    RoutineRun drawing;  // at most one, so that no dish changes under the cook's hands
    Listeners<TimeSpan> onTimerTick;
    Listeners<> onItemReady;
};

}  // namespace com::brenk::merge_game
