/*
 * Carries out what lesson steps ask for by finding the window concerned and calling the method
 * behind its button. Where a window is absent the operations mostly do nothing, but the market and
 * order steps move the lesson on instead, so that it can't wait for a button that isn't there.
 * Apart from the lessons, the component watches the player's level and opens the travel map once
 * the second island is due. A saved flag remembers that this has happened.
 */
#include "game/hud/lessons/TutorialHelper.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/info/TutorialPointer.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/daily/DailyTaskView.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/orders/OrderSubView.h"
#include "game/goals/orders/OrderView.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestViews.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "game/goals/tutorial/TutorialView.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/shop/market/MarketSlotView.h"
#include "game/shop/market/MarketView.h"
#include "game/shop/pixies/PixiHelper.h"
#include "game/travel/TravelView.h"

namespace com::brenk::merge_game {

REGISTER(TutorialHelper)

namespace {
constexpr const char* kWasIslandShown = "IsPlayMetaViewTutorialInMainGame";
}

// --- The way to the second island ---

void TutorialHelper::OnStarted() {
    // Zero switches the feature off, so not even the level is watched.
    if (metaUnlockLevel == 0) return;
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &TutorialHelper::OnLevel});
    // Catches up for a player who reached the level earlier but was never shown the map. With
    // metaUnlockLevel 5 and no flag, a start at level 7 still shows it.
    if (!GetFlag(kWasIslandShown) && DataManager::Level().Value() >= metaUnlockLevel) StartTraveViewMetaTutorial();
}

void TutorialHelper::OnLevel(int level) {
    // Equality, not "at least": otherwise each later level would open the map again.
    if (level == metaUnlockLevel) StartTraveViewMetaTutorial();
}

// The map opens by itself, as soon as nobody is busy.
void TutorialHelper::StartTraveViewMetaTutorial() {
    const auto show = [] {
        auto* map = GameplayUIManager::Find<TravelView>();
        if (!map) return;
        map->Show();
        map->ShowArrowOnMetaSlot();
        // Set after the map has opened. If the scene has no TravelView, the flag stays unset and a
        // later start tries again.
        SetFlag(kWasIslandShown, true);
    };
    // Queued with the greetings instead of run at once, so the map waits for its turn.
    Tell(&Greetings::Add, {this, show});
}

// --- Windows and their buttons ---

void TutorialHelper::ShowView(const char* name) {
    // The name must be that of the view's class, since it is resolved at run time and the compiler
    // can't check it. Renaming a view class means changing the strings here too.
    if (BaseView* view = GameplayUIManager::Instance->FindView(ComponentClass::Find(name))) view->Show();
}

void TutorialHelper::HideView(const char* name) {
    BaseView* view = GameplayUIManager::Instance->FindView(ComponentClass::Find(name));
    // A view that isn't open must be left alone, as hiding can have effects of its own:
    // LevelUpView::Hide sends rewards flying and runs a callback.
    if (view && view->IsActive()) view->Hide();
}

void TutorialHelper::HighlightDailyTask() {
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->HighlightFirstTask();
}

void TutorialHelper::OnQuestButtonClick() {
    const auto quest = Ask(&QuestColumn::GetLastQuestItem);
    // Needs both the window and a quest; with no quest in the column, nothing opens.
    if (auto* view = GameplayUIManager::Find<QuestInfoView>(); view && quest) view->Show(quest);
}

void TutorialHelper::OnQuestFindButton() {
    if (auto* view = GameplayUIManager::Find<QuestInfoView>()) view->OnFindButton();
}

void TutorialHelper::ShowMarketView() {
    if (auto* market = GameplayUIManager::Find<MarketView>()) market->Show(MarketTabType::Special);
}

void TutorialHelper::MakeMarketPresent(int itemId, int level) {
    if (auto* market = GameplayUIManager::Find<MarketView>()) market->MakePresent(itemId, level);
}

// Who has taken the free chest already is led on.
void TutorialHelper::SetMarketButton() {
    const auto* market = GameplayUIManager::Find<MarketView>();
    const Ref<MarketSlotView> slot = market ? market->GetSlotFreeChestSlot() : nullptr;
    const TutorialManager& lessons = *TutorialManager::Instance;
    // Without a slot there is nothing to press, so the step counts as done.
    if (!slot) return lessons.CurrentTutorial()->MoveToNextStep();
    AuthoredEvent press;
    // The slot's Ref is captured by value because the press comes after this method has returned,
    // when a reference to the local would dangle.
    press.Add({this, [=, this] { OnMarketButtonClick(*slot); }});
    // A copy of the lesson's button is put on the slot's claimButton, and pressing it runs
    // OnMarketButtonClick.
    lessons.ButtonPrefab().Copy(slot->object.Child("claimButton")).Get<TutorialButton>()->SetAction(press);
}

void TutorialHelper::OnMarketButtonClick(MarketSlotView& slot) {
    // The purchase comes first, then the step ends; the lesson moves on whatever the purchase did.
    slot.OnBuyButtonClick();
    TutorialManager::Instance->CurrentTutorial()->MoveToNextStep();
}

// --- The kitchen ---

void TutorialHelper::BringIngredients() {
    const Character* cook = Ask(&CharacterManager::GetCurrentCharacter);
    // Leaves the stock alone unless an order is still to be cooked: a dish in progress or a reward
    // to be claimed needs no more ingredients.
    if (!cook || !cook->HasOrder() || cook->IsItemInProgress() || cook->HasPendingReward()) return;
    // Tops up by the shortfall: an entry with 2 missing adds 2, one with 0 adds nothing.
    for (auto& [id, missing] : Ask(&InventoryManager::MissingOf, cook->currentRecipes->ingredients))
        if (missing > 0) InventoryManager::Instance->AddIngrediant(id, missing);
}

// Where nobody is hungry, there is nothing to be learnt in the kitchen.
void TutorialHelper::OnOrderButton() {
    const Character* cook = Ask(&CharacterManager::GetCurrentCharacter);
    // A pending reward counts as well, since it is claimed in the same window.
    const bool isAwaited = cook && (cook->HasOrder() || cook->HasPendingReward());
    isAwaited ? ShowView("OrderView") : TutorialManager::Instance->CurrentTutorial()->MoveToNextStep();
}

// Takes the button as a member pointer, so that cooking, paying with gems and claiming share one
// lookup. If either the OrderView or its sub view is absent, nothing is pressed.
static void PressInOrder(void (OrderSubView::*button)()) {
    const auto* view = GameplayUIManager::Find<OrderView>();
    if (auto* order = view ? view->GetView<OrderSubView>() : nullptr) (order->*button)();
}

void TutorialHelper::OnOrderCookButton() { PressInOrder(&OrderSubView::OnMakeButton); }
void TutorialHelper::OnOrderFreeButton() { PressInOrder(&OrderSubView::OnGemsButton); }
void TutorialHelper::OnOrderClaimButton() { PressInOrder(&OrderSubView::OnClaimButton); }

// --- The board ---

void TutorialHelper::ShowPointerOnKeyOrCharacter() { AreaManager::Instance->ShowPointerOnKey(); }

void TutorialHelper::ShowAreaRemovePopup(int areaId) { AreaManager::Instance->ShowAreaRemovePopup(areaId); }

void TutorialHelper::ShowArrowOnCastle(int id) {
    const CastleBeauty* castle = Ask(&CastleAndMineHelper::GetCastle, id);
    // The offset is fixed and the same for whichever castle the id finds; an unknown id shows no
    // arrow.
    if (castle) castle->Pointer().Show({-1.94f, 0, 2.96f}, 0);
}

void TutorialHelper::SpawnPixiWithArrow() { Tell(&PixiHelper::SpawnPixiWithArrow); }

void TutorialHelper::Say(const std::string& term) { ToastMessageView::Tell(term); }

void TutorialHelper::ShowCompleteTutorialToastMessage() {
    ToastMessageView::Tell(ToastMessageConstant::CompleteTutorial);
}

}  // namespace com::brenk::merge_game
