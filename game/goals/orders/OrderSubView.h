#pragma once

#include "game/board/timers/FinishPrice.h"
#include "game/core/views/SubView.h"

namespace com::brenk::merge_game {

class Character;
class IngredientItem;
class PriceButton;

// The orders: one hero's in full, whom one sees and hears, and beside it those of all others.
class OrderSubView : public SubView {
public:
    void Show(Character* character, bool isCheckCharacter);  // the check: nothing happens if he is seen already
    void Show() override;
    void Hide() override;
    void OnFrame() override;

    void OnMakeButton();
    void OnGemsButton();
    void OnAdButtonClick();
    void OnClaimButton();

    FIELDS_OF(SubView, orderObjects, completeOrderMessage, characterParent, characterName, words, recipeImage,
              recipeName, recipeRightMarkObject, ingredientItem, ingredientItemParent, rewardImage, time,
              recipeTimeText, timerText, boosterEventBg, makeButton, missingButton, gemsButton, claimButton, adButton,
              pot, packParticles, orederItems)
    OPERATIONS(OnMakeButton, OnGemsButton, OnAdButtonClick, OnClaimButton)

private:
    void Listen(bool isOn);
    void ShowOrder();
    void ShowPerson();
    void ShowIngredients();
    void ShowOthers();
    void ScrollToSelected();
    void RefreshButtons();
    void RefreshCounts();
    void SetTimerText(TimeSpan left);
    void OnCharacterItemReady();
    void Say(const std::string& term, const std::string& pose);
    void OnPaid();
    void FinishEarly();
    void OnAdShown(bool isSuccess);

    Ref<GameObject> orderObjects;          // all of an order
    Ref<GameObject> completeOrderMessage;  // in its place while nobody wishes for anything
    Ref<GameObject> characterParent;
    Ref<Label> characterName;
    Ref<Label> words;
    Ref<Image> recipeImage;
    Ref<Label> recipeName;
    Ref<GameObject> recipeRightMarkObject;
    Template ingredientItem;
    Ref<GameObject> ingredientItemParent;
    Ref<Image> rewardImage;
    Ref<GameObject> time;  // how long it takes, or still takes
    Ref<Label> recipeTimeText;
    Ref<Label> timerText;
    Ref<GameObject> boosterEventBg;
    Ref<GameObject> makeButton;
    Ref<GameObject> missingButton;  // in place of `makeButton` while ingredients are missing: it offers them
    Ref<PriceButton> gemsButton;
    Ref<GameObject> claimButton;
    Ref<GameObject> adButton;
    Ref<GameObject> pot;
    Template packParticles;
    Ref<ScrollList> orederItems;

    Ref<Character> selectedCharacter;
    std::vector<Ref<IngredientItem>> ingredientItems;
    Ref<Animator> person;
    FinishPrice price;  // to finish early, as it is shown
};

}  // namespace com::brenk::merge_game
