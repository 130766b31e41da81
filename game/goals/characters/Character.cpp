/*
 * Runs a hero on the board through a loop: he draws a dish, shows it, cooks it against a
 * countdown, keeps the reward until a tap puts it on the board, and draws again after a pause. No
 * single variable names the stage. It follows from recipeEndTime (he cooks), pendingReward (a
 * cooked dish still has something to give) and currentRecipes (he has a wish), so these must
 * change together and be saved after the change. The wish itself comes from CharacterManager,
 * which notes the dish as held until it is given back.
 */
#include "game/goals/characters/Character.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/cells/BaseCell.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/info/PendingRewardView.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/board/rewards/HandOut.h"
#include "game/board/timers/ItemTicker.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/characters/HeroFigure.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/orders/OrderView.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/ads/AdConfigManager.h"

namespace com::brenk::merge_game {

REGISTER(Character)

namespace {

constexpr float kSecondsUntilHungry = 10;
constexpr float kSecondsOfJoy = 2.4f;
constexpr float kHeight = 0.65f;  // of whoever it is, up to the eyes

}  // namespace

// --- From one start of the game to the next ---

void Character::InitItem(BaseCell& cell, const FieldMap* data) {
    BaseItem::InitItem(cell, data);
    settling.StartOnce(Settle());
    if (!IsMyTutorialComplete())
        Tell(&TutorialManager::RegisterOnTutorialStepStart, {this, &Character::OnTutorialStepComplete});
    // ShowReward passes the rewards through DecorationManager::OfUse, so the picture is made anew
    // when a decoration is added. With nothing pending the call returns at once.
    Tell(&DecorationManager::RegisterOnDecorationItemAdd, {this, &Character::ShowReward});
    ShowReward();
}

// A hero joins those on the board before the book hears of him: as soon as it does, others ask who comes next.
Routine Character::Settle() {
    while (!CharacterManager::Instance || !InventoryManager::Instance) co_await NextFrame();
    CharacterManager::Instance->AddCharacter(*this);
    co_await Seconds(1);
    // A remembered id is looked up without a wait. With kNoRecipe, and no reward pending, a new
    // dish is drawn after zero seconds.
    RequestRecipe(recipeId, 0);
    InventoryManager::Instance->RegisterOnIngredientAdd({this, &Character::SetRedNotification});
}

void Character::Remember(Memory memory) {
    BaseItem::Remember(memory);
    // Only the id is kept, not the recipe: RequestRecipe looks it up again at the next start, and
    // has to cope when it is no longer found.
    memory.Keep("RecipeId", recipeId);
    memory.Keep("LastRecipeId", lastRecipeId);
    memory.KeepIfAny("RecipeEndTime", recipeEndTime);
    memory.KeepIfAny("Promised", promised);
    memory.KeepIfAny("PendingReward", pendingReward);
}

void Character::SaveAndTell() {
    MyCell().SaveData();
    SetRedNotification();
}

// --- A wish ---

void Character::RequestRecipe(int recepiId, float waitTime) {
    if (recepiId != kNoRecipe) {
        currentRecipes = CharacterManager::Instance->GetRecipeConfig(recepiId);
        if (currentRecipes) return ShowOrder();
        recipeId = kNoRecipe;  // content has it no longer, or not yet
        recipeEndTime.reset();
        // A hero who was cooking the lost dish doesn't lose his pay: the promise falls due at
        // once. The exchange empties `promised`, so the same reward can't be appended a second
        // time.
        Append(pendingReward, std::exchange(promised, {}));
        MyCell().SaveData();
    }
    if (HasPendingReward()) return ShowReward();  // once that is given, he wishes for the next one
    drawing.Restart(DrawAfter(waitTime));
}

Routine Character::DrawAfter(float seconds) {
    co_await Seconds(seconds);
    OnRecipeWaitComplete();
}

// Nobody wishes for the same dish twice in a row if there is another one.
void Character::OnRecipeWaitComplete() {
    auto& kitchen = *CharacterManager::Instance;
    // Gives back the dish he still holds, else his own hold would count against him in the next
    // draw.
    if (currentRecipes) kitchen.RemoveCurrentRecipe(currentRecipes->id);
    currentRecipes = kitchen.GetRecipeConfig();
    if (currentRecipes && currentRecipes->id == lastRecipeId) {
        // Must come before the second draw. With the dishes 7 and 9, nobody else holding one, and
        // 7 cooked last, a drawn 7 is given back and the turn has moved on to 9. With 7 as the
        // only dish it comes again, and is accepted, as nothing compares it a second time; still
        // held, it would be refused.
        kitchen.RemoveCurrentRecipe(std::exchange(lastRecipeId, kNoRecipe));
        currentRecipes = kitchen.GetRecipeConfig();
    }
    recipeId = currentRecipes ? currentRecipes->id : kNoRecipe;
    if (!currentRecipes) {
        MyCell().SaveData();
        // No dish was to be had. He stays without a wish and asks again in 10 seconds.
        return drawing.Restart(DrawAfter(kSecondsUntilHungry));
    }
    lastRecipeId = recipeId;
    MyCell().SaveData();
    ShowOrder();
}

void Character::ShowOrder() {
    // The order of these tests matters. OnRecipeGet is more than a question: it resumes the
    // countdown or finishes the dish, so it may run only when no reward waits and heroes take
    // orders.
    if (!HasPendingReward() && IsMyTutorialComplete() && OnRecipeGet()) {
        pendingRewardView->Show(currentRecipes->Render());
        rightMark->SetActive(false);
    }
    SetRedNotification();
}

bool Character::CanCook() const { return HasOrder() && CouldCook(); }

bool Character::CouldCook() const {
    // Searches the plain list, not GetRecipeConfig(id), which would note the dish as held merely
    // because somebody asked.
    const Recipe dish = HasOrder() ? currentRecipes : FindRecipe(CharacterManager::Instance->RecipeConfigs(), recipeId);
    return dish && !IsItemInProgress() && !HasPendingReward() && dish->IsIngredientSufficient();
}

void Character::SetRedNotification() {
    redMark->SetActive(!HasPendingReward() && currentRecipes && currentRecipes->IsIngredientSufficient());
}

// --- In the kitchen ---

// Whether he is free to wish; else he goes on with what he cooked before, which may be done by now.
bool Character::OnRecipeGet() {
    if (!recipeEndTime) return true;
    // The countdown may have run out while the game was closed. Then the dish is finished here,
    // just as if the ticker had reached its end.
    recipeEndTime->IsOver() ? OnTimerEnd() : Count();
    return false;
}

TimeSpan Character::GetRecipeTime() const {
    const int seconds = currentRecipes ? currentRecipes->timeInSeconds : 0;
    // MakeRecipe reads this once, when it starts the countdown. A booster that begins or ends
    // later doesn't change a dish that is cooking already.
    const auto* fast = BoosterEventManager::Running<FastOrder>();
    return TimeSpan::Seconds(fast ? fast->GetReduceTimeForFastOrderEvent(seconds) : seconds);
}

void Character::MakeRecipe() {
    // Neither checks nor takes the ingredients; that is up to the caller. A second call while he
    // cooks changes nothing, so the countdown can't be started over.
    if (!HasOrder() || IsItemInProgress() || HasPendingReward()) return;
    recipeEndTime.emplace().Begin(GetRecipeTime().TotalSeconds());
    promised = {currentRecipes->reward};
    pendingRewardView->Hide();
    Count();
    SaveAndTell();
}

void Character::Count() {
    if (auto* person = Person()) person->Play("Cook");
    pot->SetActive(true);
    timerTicker->Show(*recipeEndTime, true, {}, {this, &Character::OnTimerEnd}, {this, &Character::OnTimerTick});
}

void Character::OnTimerTick(TimeSpan left) {
    onTimerTick.Raise(left);
    timerTicker->SetAdIcon(Ask(&AdConfigManager::IsCharacterOrderAdAvailable, left) && timerTicker->IsTicking());
}

// An ad may end when the dish is done already.
void Character::OnSkip() {
    if (IsItemInProgress()) OnTimerEnd();
}

// Reached from the ticker, from OnSkip, and from OnRecipeGet after a start.
void Character::OnTimerEnd() {
    pot->SetActive(false);
    timerTicker->StopTicking();
    timerTicker->SetAdIcon(false);
    if (timerTicker->IsActive()) timerTicker->Hide();
    recipeEndTime.reset();
    if (promised.empty()) promised = {currentRecipes->reward};  // an older game didn't keep it
    Append(pendingReward, std::exchange(promised, {}));
    ShowReward();
    onItemReady.Raise();
    // Saves last, when the countdown is gone and the reward has moved to pendingReward. Saved
    // earlier, the dish could be found cooking again after a restart.
    SaveAndTell();
}

// --- His thanks ---

void Character::ShowReward() {
    if (!HasPendingReward()) return;
    Rewards shown = pendingReward;  // which stays as it is: content may lack a decoration for a single start
    std::ranges::transform(shown, shown.begin(), &DecorationManager::OfUse);
    if (auto* person = Person()) person->Play("Proud");
    pendingRewardView->Show(shown);
    rightMark->SetActive(true);
}

void Character::GiveReward(bool isRedirectCamera) {
    if (!HasPendingReward()) return;
    // Unlike in ShowReward, the exchanged rewards replace the pending ones here, since now they
    // are really given.
    std::ranges::transform(pendingReward, pendingReward.begin(), &DecorationManager::OfUse);
    HandOut(pendingReward, MyCell(), {.isMadeReady = false, .isRedirectCamera = isRedirectCamera});
    // What HandOut leaves in the list stays pending and is shown again, and the order ends only
    // with the last of it. Until then each tap tries once more.
    if (pendingReward.empty()) {
        CompleteOrder();
    } else {
        pendingRewardView->Show(pendingReward);
        pendingRewardView->SetRedBG();
    }
    SaveAndTell();
}

void Character::CompleteOrder() {
    // Needs recipeId, so it comes before the reset below. After a lost recipe the id is kNoRecipe
    // already, and nothing is given back.
    CharacterManager::Instance->RemoveCurrentRecipe(recipeId);
    pendingRewardView->Hide();
    rightMark->SetActive(false);
    recipeId = kNoRecipe;
    currentRecipes = nullptr;
    if (auto* person = Person()) {
        person->Play("Idle");
        person->PlayFor(kSecondsOfJoy, "Cheer");
    }
    VFXManager::Instance->PlayHeartFeedBackParticles(MyCell().Position() + vec3(0, kHeight, 0));
    RequestRecipe(kNoRecipe, kSecondsUntilHungry);
    Report({Doing::Cook});
}

// --- Taps ---

void Character::OnItemClicked() {
    if (MyCell().IsBlock()) return;
    BaseItem::OnItemClicked();
    if (!IsMyTutorialComplete())
        return tutorialInfoPopup->IsActive() ? tutorialInfoPopup->Hide() : tutorialInfoPopup->Show();
    // The reward goes first: while one waits, a tap never opens the order view.
    if (HasPendingReward()) return GiveReward(false);
    if (auto* view = GameplayUIManager::Find<OrderView>()) view->Show(this);
}

// Null when the animation is of another kind; callers have to check.
HeroFigure* Character::Person() const { return dynamic_cast<HeroFigure*>(animationConfig.Get()); }

const std::string& Character::Figure() const {
    // The name is returned by reference, so the empty one must outlive the call.
    static const std::string nobody;
    const HeroFigure* person = Person();
    return person ? person->Name() : nobody;
}

// --- While the player is taught ---

// Heroes wish for dishes while the first guest's lesson leads through the kitchen, and again from `Lesson::Harvest` on.
bool Character::IsMyTutorialComplete() {
    return (IsPast(Lesson::FirstGuest, 1) && !IsPast(Lesson::FirstGuest, 6)) || IsPast(Lesson::Harvest);
}

void Character::OnTutorialStepComplete(int tutorialId, int step) {
    const auto lesson = Lesson(tutorialId);
    if (lesson == Lesson::FirstGuest && step == 1) return RequestRecipe(kNoRecipe, 0);
    const bool isLast = lesson == Lesson::FirstLand && step == 1;
    // ShowOrder asks IsMyTutorialComplete itself. If heroes don't take orders yet, this refreshes
    // no more than the red mark.
    if (currentRecipes && (isLast || IsMyTutorialComplete())) ShowOrder();
    if (isLast) Tell(&TutorialManager::DeregisterOnTutorialStepStart, {this, &Character::OnTutorialStepComplete});
}

}  // namespace com::brenk::merge_game
