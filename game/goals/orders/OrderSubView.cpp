/*
 * Shows one hero's order with its dish, ingredients, words and buttons, beside a list of the
 * heroes who have orders, and carries out cooking, hurrying and claiming. The methods share
 * `selectedCharacter`: `Show` settles who he is, then `Listen` ties the view to his ticks and his
 * readiness and to new ingredients. A tick goes through `SetTimerText`, which works out `price`
 * and then sets the buttons. The callbacks must be taken off one hero before another is selected,
 * and much of the drawing reads him without a check, so he has to be settled first.
 */
#include "game/goals/orders/OrderSubView.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/board/timers/CompleteActionPopup.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/orders/IngredientItem.h"
#include "game/goals/orders/IngredientsBuyView.h"
#include "game/goals/orders/OrderItem.h"
#include "game/goals/story/DailogueCharacterView.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(OrderSubView)

namespace {

// The heroes who wish for something, each always in the same place.
std::vector<Character*> WhoHasOrders() {
    std::vector<Character*> all;
    // Without a manager the list stays empty, which the callers take to mean that nobody has an
    // order.
    if (const auto* heroes = CharacterManager::Instance.Get())
        for (auto& [level, character] : heroes->characters)
            if (character && character->HasOrder()) all.push_back(character.Get());
    return all;
}

// The first hero whose dish is done, or else the first for whom one can cook.
Character* WhoComesFirst() {
    const auto all = WhoHasOrders();
    // `max_element` keeps the first among equals: ranks 0, 1, 2, 2 give the third hero. If nobody
    // is done and nothing can be cooked, the ranks are 0 throughout and the first hero is taken.
    const auto rank = [](const Character* hero) { return hero->HasPendingReward() ? 2 : hero->CanCook() ? 1 : 0; };
    return all.empty() ? nullptr : *std::ranges::max_element(all, {}, rank);
}

void TellOfRecipe(const Character& character, const char* what) {
    Tell(&AnalyticsEventManager::LogEvent_RecipeInfo, character.currentRecipes->recipeName, what);
}

void TellOfSpeedUp(const Character& character, const FinishPrice& price) {
    const std::string& recipe = character.currentRecipes->recipeName;
    // A price of 0 is reported as free whatever currency it is in, so this has to be asked before
    // the currency.
    if (price.amount == 0) {
        TellOfRecipe(character, "Free");
    } else if (price.in == Counted::Coins) {
        TellOfRecipe(character, "Coin");
        Tell(&AnalyticsEventManager::BoosterEvent_GoldenTimer_Dish, price.amount, recipe);
    } else {
        TellOfRecipe(character, "Gem");
        Tell(&AnalyticsEventManager::LogEvent_RecipeSpeedupWithGem, recipe, price.amount);
        Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Gems_spent_recepie", "");
    }
}

}  // namespace

// --- Whose order is seen ---

void OrderSubView::Show(Character* character, bool isCheckCharacter) {
    // With the check, a null `character` still goes on, and `Show` then picks someone. Without it,
    // the same hero is drawn anew.
    if (isCheckCharacter && character && selectedCharacter == character) return;
    // Has to come before the assignment: `Listen` works on `selectedCharacter`, so the former hero
    // would otherwise go on calling this view.
    Listen(false);
    selectedCharacter = character;
    // May replace a hero who has no order, and fills the list anew, so the scrolling can only
    // follow it.
    Show();
    if (!isCheckCharacter) ScrollToSelected();  // whom the player tapped in the list is seen there already
}

void OrderSubView::ScrollToSelected() {
    const auto all = WhoHasOrders();
    // The first hero gives 1 and the last 0: the third of five has place 2, and 1 - 2 / 4 = 0.5.
    // For a single hero the divisor is held at 1, which gives 1 instead of a division by zero.
    const auto place = float(std::ranges::find(all, selectedCharacter.Get()) - all.begin());
    orederItems->SetPosition({0, 1 - place / std::max(float(all.size()) - 1, 1.f)});
}

void OrderSubView::Show() {
    SubView::Show();
    // Showing twice in a row must not register the callbacks twice, and the next line may change
    // the hero, so the present one is let go here.
    Listen(false);
    if (!selectedCharacter || !selectedCharacter->HasOrder()) selectedCharacter = WhoComesFirst();
    orderObjects->SetActive(bool(selectedCharacter));
    completeOrderMessage->SetActive(!selectedCharacter);
    // With nobody selected, no callback is registered. `OnFrame` then looks for the next order.
    if (!selectedCharacter) return;
    Listen(true);
    ShowOrder();
}

void OrderSubView::Hide() {
    // The hero stays selected, so a later `Show` returns to him as long as he has an order.
    Listen(false);
    SubView::Hide();
}

// Who is asked for a moment's patience sees the first wish that comes.
void OrderSubView::OnFrame() {
    if (!selectedCharacter && WhoComesFirst()) Show();
}

void OrderSubView::Listen(bool isOn) {
    // Built here for both directions, so that what is taken off matches what was put on: the same
    // object and the same method.
    const CallbackWith<TimeSpan> onTick{this, &OrderSubView::SetTimerText};
    const Callback onReady{this, &OrderSubView::OnCharacterItemReady}, onIngredient{this, &OrderSubView::RefreshCounts};
    // Does not depend on a hero, so it stands before the check below. Behind it, a hero who has
    // gone would leave this view registered with the inventory.
    if (!isOn) Tell(&InventoryManager::DeregisterOnIngredientAdd, onIngredient);
    if (!selectedCharacter) return;  // he may have left the board meanwhile
    if (isOn) {
        Tell(&InventoryManager::RegisterOnIngredientAdd, onIngredient);
        selectedCharacter->RegisterOnTimeTick(onTick);
        selectedCharacter->RegisterOnItemReady(onReady);
    } else {
        selectedCharacter->DeregisterOnTimeTick(onTick);
        selectedCharacter->DeregisterOnItemReady(onReady);
    }
}

// --- His order ---

void OrderSubView::ShowOrder() {
    const RecipeConfig& recipe = *selectedCharacter->currentRecipes;
    recipeImage->picture = recipe.Render();
    recipeName->text = recipe.DishName();
    rewardImage->picture = DecorationManager::OfUse(recipe.reward).GetRewardSprite();
    ShowPerson();
    ShowIngredients();
    ShowOthers();
    // Stands last because it works out `price` and sets the buttons through `RefreshButtons`,
    // which completes the picture.
    SetTimerText(selectedCharacter->RecipeRemainTime());
}

void OrderSubView::ShowPerson() {
    constexpr int kThanks = 5, kWordsWhileCooking = 3;  // that each hero has in the texts
    characterParent->DestroyChildren();
    const auto* figure =
        DailogueCharacterView::Place(selectedCharacter->Figure(), *characterParent, CharacterPosition::Left, "Idle");
    // `Say` plays its poses on this, so it is set before the words are chosen. Without a figure it
    // is null, and the words appear alone.
    person = figure ? figure->object.Get<Animator>() : nullptr;
    const std::string who =
        ResourceManager::Instance->GetItemName(selectedCharacter->MyItemID(), selectedCharacter->Level());
    characterName->text = selectedCharacter->Name();
    // The recipe's id picks the words, so a dish keeps the same ones however often it is shown. Id
    // 12 gives thanks number 1 + 12 % 5 = 3 and, while it cooks, words number 1 + 12 % 3 = 1.
    if (selectedCharacter->HasPendingReward())
        Say(Text(who, " thanks ", 1 + selectedCharacter->currentRecipes->id % kThanks), "Cheer");
    else if (selectedCharacter->IsItemInProgress())
        Say(Text(who, " cooks ", 1 + selectedCharacter->currentRecipes->id % kWordsWhileCooking), "Cook");
    else
        Say(selectedCharacter->currentRecipes->recipeName, "Talk");
}

// `term` is a key for the translation, not the text to be shown.
void OrderSubView::Say(const std::string& term, const std::string& pose) {
    words->text = MergeLocalization::GetTranslate(term);
    if (person) person->Play(pose);
    PunchScale(words->object.Parent(), vec3(0.06f), 0.4f, 3);
}

void OrderSubView::ShowIngredients() {
    // The list is emptied before its items are destroyed, so nothing can reach them through it.
    // Items that have gone already are passed over.
    for (auto& old : std::exchange(ingredientItems, {}))
        if (old) old->object.Destroy();
    // Cooking begins with `TakeIngredients`, so from then until the reward is given the items are
    // told that theirs are used.
    const bool isUsed = selectedCharacter->IsItemInProgress() || selectedCharacter->HasPendingReward();
    for (auto& [id, count] : selectedCharacter->currentRecipes->ingredients) {
        auto& item = ingredientItem.Copy(ingredientItemParent.Get()).Need<IngredientItem>();
        item.SetDetail(id, count, isUsed);
        ingredientItems.push_back(item);
    }
}

void OrderSubView::ShowOthers() {
    orederItems->Clear();
    for (Character* character : WhoHasOrders()) {
        auto& item = orederItems->Add<OrderItem>();
        item.SetDetail(*character);
        // Each item is given the hero on view, not its own, and can tell from that whether it is
        // the selected one. He stands in this list himself.
        item.SetAsSelected(selectedCharacter.Get());
    }
}

void OrderSubView::RefreshCounts() {
    // Also called by the inventory, at a time when the hero may have gone.
    if (!selectedCharacter) return;
    const bool isUsed = selectedCharacter->IsItemInProgress() || selectedCharacter->HasPendingReward();
    for (auto& item : ingredientItems)
        if (item) item->SetCountText(isUsed);
    // The ingredient that came in may serve other heroes too, so their items are refreshed along
    // with this order.
    for (auto* item : object.GetAllActiveBelow<OrderItem>()) item->Refresh();
    RefreshButtons();
}

void OrderSubView::RefreshButtons() {
    // A finished dish wins over one in progress, so the gems and claim buttons are not shown
    // together. A hero must be selected here.
    const bool isReady = selectedCharacter->HasPendingReward();
    const bool isCooking = !isReady && selectedCharacter->IsItemInProgress();
    const bool isFast = BoosterEventManager::Running<FastOrder>();
    makeButton->SetActive(selectedCharacter->CanCook());
    missingButton->SetActive(!isReady && !isCooking && !selectedCharacter->CanCook());
    gemsButton->object.SetActive(isCooking);
    claimButton->SetActive(isReady);
    recipeRightMarkObject->SetActive(isReady);
    pot->SetActive(isCooking);
    time->SetActive(!isReady);
    // Before cooking one sees how long the dish will take. While it cooks, the time left stands in
    // its place.
    recipeTimeText->object.SetActive(!isCooking);
    timerText->object.SetActive(isCooking);
    boosterEventBg->SetActive(isFast && !isReady);
    // The time left is passed along, so whether a film is offered can depend on it.
    adButton->SetActive(isCooking &&
                        Ask(&AdConfigManager::IsCharacterOrderAdAvailable, selectedCharacter->RecipeRemainTime()));
}

void OrderSubView::SetTimerText(TimeSpan left) {
    // Kept for `OnGemsButton`, so that a tap costs what the button shows rather than a sum worked
    // out at that moment.
    price = FinishPrice::Of(left);
    gemsButton->Ask(price.in, price.amount);
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
    recipeTimeText->text = Extension::FormateTimeSpanForDaysInTwoDigit(selectedCharacter->GetRecipeTime());
    RefreshButtons();
}

void OrderSubView::OnCharacterItemReady() {
    packParticles.Copy(&recipeImage->object);
    // Both calls ask the hero for his state again. With a reward pending, they turn to the thanks
    // and the claim button.
    ShowPerson();
    RefreshButtons();
}

// --- Cooking ---

void OrderSubView::OnMakeButton() {
    // The shop below gets this method as its callback, so the hero's state is checked afresh: he
    // may have changed between the first tap and the purchase.
    if (!selectedCharacter || !selectedCharacter->HasOrder() || selectedCharacter->IsItemInProgress() ||
        selectedCharacter->HasPendingReward())
        return;
    const RecipeConfig& recipe = *selectedCharacter->currentRecipes;
    // If this fails, cooking does not begin. `BringIn` is tried first, and when it succeeds the
    // player has to tap again. Otherwise the shop opens, and its callback leads back here.
    if (!recipe.TakeIngredients()) {
        if (Ask(&InventoryManager::BringIn, recipe.ingredients)) return ToastMessageView::Tell("Brought in");
        if (auto* shop = GameplayUIManager::Find<IngredientsBuyView>())
            shop->Show(recipe.ingredients, {this, &OrderSubView::OnMakeButton}, true, recipe.recipeName);
        return;
    }
    SoundManager::Play(SFXType::Sweep);
    selectedCharacter->MakeRecipe();
    TellOfRecipe(*selectedCharacter, "Cook");
    // Needs `MakeRecipe` before it, since the time left, the price and the pot all follow from the
    // cooking that has just begun.
    SetTimerText(selectedCharacter->RecipeRemainTime());
    ShowPerson();
    for (auto& item : ingredientItems) {
        item->PlayDefauleAnimation(pot->Position());
        item->SetMaterial(true);
    }
    // The ingredients spent here may be missing for another hero now, so the list beside the order
    // is brought up to date as well.
    RefreshCounts();
}

// --- In a hurry ---

// Neither many gems nor many coins are spent by a single tap.
void OrderSubView::OnGemsButton() {
    const int many = price.in == Counted::Gems ? 10 : kManyCoins;
    if (!selectedCharacter || !selectedCharacter->IsItemInProgress()) return;
    // No time is left to buy, so nothing is charged or reported.
    if (selectedCharacter->recipeEndTime->IsOver()) return FinishEarly();  // the phone has slept meanwhile
    if (price.amount == 0) return OnPaid();
    auto* question = GameplayUIManager::Find<CompleteActionPopup>();
    // 9 gems are spent at once, 10 bring up the question. `OnPaid` takes no money itself, so the
    // popup has to charge the price before it calls back.
    if (question && price.amount >= many)
        return question->Show(*selectedCharacter->recipeEndTime, {.okAction = {this, &OrderSubView::OnPaid}});
    TellOfSpeedUp(*selectedCharacter, price);
    // Goes on to `FinishEarly` and not to `OnPaid`, which would report the same purchase a second
    // time.
    CurrencyOf(price.in).Add(-price.amount, {this, &OrderSubView::FinishEarly});
}

void OrderSubView::OnPaid() {
    if (selectedCharacter) TellOfSpeedUp(*selectedCharacter, price);
    FinishEarly();
}

void OrderSubView::FinishEarly() {
    // Reached from payments and films as well, whose answers may come after the hero has gone.
    if (!selectedCharacter) return;
    selectedCharacter->OnSkip();
    RefreshButtons();
}

void OrderSubView::OnAdButtonClick() {
    adButton->SetActive(false);
    gemsButton->object.SetActive(false);
    Tell(&AdManager::WatchFilm, "CharacterOrder", "Aud_Ad_character_order", {this, &OrderSubView::OnAdShown});
}

void OrderSubView::OnAdShown(bool isSuccess) {
    if (!selectedCharacter) return;
    // Without success the gems button returns if he is still cooking. The ad button is left to the
    // next `RefreshButtons`.
    if (!isSuccess) return gemsButton->object.SetActive(selectedCharacter->IsItemInProgress());
    FinishEarly();
    Tell(&AdConfigManager::WatchedAd, AdsRewardType::CharacterOrder);
    TellOfRecipe(*selectedCharacter, "Ad");
}

// --- Done ---

// All that is done is served at once. What finds no room waits over its hero.
void OrderSubView::OnClaimButton() {
    object.NeedAbove<BaseView>().Hide();
    SoundManager::Play(SFXType::Discovery);
    // The loop runs over a list of its own, so `GiveReward` may change who has an order without
    // disturbing it.
    for (Character* hero : WhoHasOrders()) {
        if (!hero->HasPendingReward()) continue;
        // Reported before the reward is given, while the recipe is still that of the finished
        // dish.
        TellOfRecipe(*hero, "Claim");
        hero->GiveReward(hero == selectedCharacter.Get());
    }
}

}  // namespace com::brenk::merge_game
