#include "game/goals/tutorial/TutorialMono.h"

#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/ui/EventSystemHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialTrigger.h"
#include "game/services/cloud/PlayfabManager.h"

namespace com::brenk::merge_game {

REGISTER(TutorialMono)

namespace {

constexpr float kBeforeStep = 0.2f;

// Ties a tutorial to the island.
class MainGameTutorialMono : public BaseTutorialMonoBehaviour {
public:
    void OnTutorialStepStart(int id, int step) override { Tell(&TutorialManager::OnTutorialStepStart, id, step); }
    void SaveTutorialStep(int id, int step) override { Tell(&TutorialManager::SaveTutorialStep, id, step); }
    void OnTutorialStepComplete(int id, int step) override { Tell(&TutorialManager::OnTutorialStepComplete, id, step); }
    void OnTutorialStart(int id) override { Tell(&TutorialManager::OnTutorialStart, id); }
    void SetCurruntTutorialNull(TutorialMono* one) override { Tell(&TutorialManager::SetCurrentTutorial, one); }
    void OnTutorialComplete(int id) override { Tell(&TutorialManager::OnTutorialComplete, id); }
    void InvokeCurruntStep(std::vector<TutorialStep>& steps, int step) override {
        if (step >= 0 && step < int(steps.size())) steps[size_t(step)].Active();
    }
    FIELDS_OF(BaseTutorialMonoBehaviour)
};
REGISTER_KIND(MainGameTutorialMono, BaseTutorialMonoBehaviour)

}  // namespace

void HandsOff::Take() {
    if (!std::exchange(isTaken, true)) EventSystemHelper::TakeHands(1);
}

void HandsOff::GiveBack() {
    if (std::exchange(isTaken, false)) EventSystemHelper::TakeHands(-1);
}

// --- A step ---

void TutorialStep::Init(int tutorialId) {
    std::erase(thingsTodo, nullptr);  // of types that this game doesn't know
    for (auto& thing : thingsTodo) thing->Init(tutorialId);
}

bool TutorialStep::MustWait() const { return BaseView::IsViewInQueue() || (needsBoard && BaseView::IsAnyViewOpen()); }

void TutorialStep::Active() {
    if (MustWait())
        BaseView::RegisterOnViewHide({this, &TutorialStep::OnViewHide});
    else
        ActiveStep();
}

void TutorialStep::OnViewHide(BaseView*) {
    hands.Take();
    afterView = DelayInGameTime(kBeforeStep, {this, &TutorialStep::OnViewHidden});
}

void TutorialStep::OnViewHidden() {
    hands.GiveBack();
    if (MustWait()) return;
    BaseView::DeregisterOnViewHide({this, &TutorialStep::OnViewHide});
    ActiveStep();
}

// Any of its things may end the step at once.
void TutorialStep::ActiveStep() {
    Tell(&ItemMovementHelper::CancelPickItem);
    isUnderWay = true;
    Tell(&AreaManager::RegisterOnItemAdd, ear.For(this, &TutorialStep::OnBoardChange));
    Tell(&AreaManager::RegisterOnItemRemove, ear.For(this, &TutorialStep::OnBoardChange));
    for (auto& thing : thingsTodo)
        if (isUnderWay) thing->Active();
    if (isUnderWay) SkipIfPointless();
}

// The change may be what the step waits for: so its things hear of it first.
void TutorialStep::OnBoardChange(int, int, BaseCell*) {
    if (!afterChange.IsWaiting()) afterChange = DelayInGameTime(0, {this, &TutorialStep::SkipIfPointless});
}

// Nobody is asked for what can't be done, or is done already.
void TutorialStep::SkipIfPointless() {
    isSkipped = std::ranges::any_of(thingsTodo, [](auto& thing) { return thing->IsPointless(); });
    if (isSkipped) TutorialManager::Instance->CurrentTutorial()->MoveToNextStep();
}

void TutorialStep::Deactive() {
    BaseView::DeregisterOnViewHide({this, &TutorialStep::OnViewHide});  // it may still have waited for its turn
    afterView.Cancel();
    afterChange.Cancel();
    ear.Close();
    isUnderWay = false;
    hands.GiveBack();
    for (auto& thing : thingsTodo) {
        thing->ear.Close();
        thing->Deactive();
    }
}

// --- One after the other ---

void TutorialMono::Init() {
    if (!baseTutorialMonoBehaviour) baseTutorialMonoBehaviour = std::make_shared<MainGameTutorialMono>();
    if (trigger) trigger->Init(*this);
    for (TutorialStep& step : steps) step.Init(tutorialId);
}

void TutorialMono::StartTutorial(int index) {
    baseTutorialMonoBehaviour->SetCurruntTutorialNull(this);
    hands.GiveBack();
    currentStep = index;
    if (!HasStep()) return EndTutorial();  // nothing that anybody could finish
    Start(Begin());
    baseTutorialMonoBehaviour->SaveTutorialStep(tutorialId, currentStep);
    baseTutorialMonoBehaviour->OnTutorialStart(tutorialId);
    baseTutorialMonoBehaviour->OnTutorialStepStart(tutorialId, currentStep);
    Log(Text("StartTutorial:- ", tutorialId, "_", currentStep));
}

// The board may still be on its way, or something happens there that is worth seeing.
Routine TutorialMono::Begin() {
    co_await Seconds(kBeforeStep);
    while (isSceneStarting() || GameplayUIManager::StopUIInteraction()) co_await NextFrame();
    baseTutorialMonoBehaviour->InvokeCurruntStep(steps, currentStep);
}

// An item that the player carries may be put down first. The next step is saved before that: so who leaves the game
// meanwhile isn't given the things of this step again.
Routine TutorialMono::GoOn(int by) {
    if (HasStep()) {
        TutorialStep& step = steps[size_t(currentStep)];
        step.Deactive();
        if (HasStep(currentStep + by)) baseTutorialMonoBehaviour->SaveTutorialStep(tutorialId, currentStep + by);
        while (Ask(&ItemMovementHelper::IsAnyItemPicked)) co_await NextFrame();
        hands.Take();
        co_await Seconds(step.NextStepWait());
    }
    Log(Text("OnTutorialStepComplete:-", tutorialId, "_", currentStep));
    baseTutorialMonoBehaviour->OnTutorialStepComplete(tutorialId, currentStep);
    currentStep += by;
    co_await EndOfFrame();
    if (!HasStep()) {
        hands.GiveBack();
        EndTutorial();
        co_return;
    }
    baseTutorialMonoBehaviour->SaveTutorialStep(tutorialId, currentStep);
    baseTutorialMonoBehaviour->OnTutorialStepStart(tutorialId, currentStep);
    Log(Text("OnTutorialStepStart:-", tutorialId, "_", currentStep));
    co_await Seconds(kBeforeStep);
    hands.GiveBack();
    baseTutorialMonoBehaviour->InvokeCurruntStep(steps, currentStep);
}

void TutorialMono::BreakOff() {
    StopRoutines();  // it may be on its way to a step
    hands.GiveBack();
    if (HasStep()) steps[size_t(currentStep)].Deactive();
}

void TutorialMono::StopListening() {
    if (trigger) trigger->OnComplete();
}

void TutorialMono::EndTutorial() {
    baseTutorialMonoBehaviour->SetCurruntTutorialNull(nullptr);
    StopListening();
    baseTutorialMonoBehaviour->OnTutorialComplete(tutorialId);
    Tell(&PlayfabManager::ForceSaveLocalDataToServer);
    Log(Text("EndTutorial:-", tutorialId));
}

}  // namespace com::brenk::merge_game
