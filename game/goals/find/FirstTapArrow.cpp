#include "game/goals/find/FirstTapArrow.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/presentation/hud/MainView.h"

namespace com::brenk::merge_game {

void FirstTapArrow::Start() {
    Tell(&TutorialManager::RegisterOnTutorialStepStart, {this, &FirstTapArrow::OnTutorialStepStart});
    Tell(&TutorialManager::RegisterOnTutorialStepComplete, {this, &FirstTapArrow::OnTutorialStepComplete});
    if (TutorialManager::IsPast(tutorialId, tutorialStep)) Show(!GetFlag(key));
}

void FirstTapArrow::Stop() {
    Tell(&TutorialManager::DeregisterOnTutorialStepStart, {this, &FirstTapArrow::OnTutorialStepStart});
    Tell(&TutorialManager::DeregisterOnTutorialStepComplete, {this, &FirstTapArrow::OnTutorialStepComplete});
}

// While a lesson speaks of something else, nothing points here.
void FirstTapArrow::OnTutorialStepStart(int, int) { Show(false); }

void FirstTapArrow::OnTutorialStepComplete(int id, int step) {
    const bool isItsStep = id == tutorialId && step == tutorialStep;
    if (isItsStep || TutorialManager::IsPast(tutorialId, tutorialStep)) Show(!GetFlag(key));
}

void FirstTapArrow::OnTapped() {
    SetFlag(key, true);
    Show(false);
}

void FirstTapArrow::Show(bool isShown) {
    const auto* hud = GameplayUIManager::Find<MainView>();
    const Rect* at = hud ? hud->GetPointer(button) : nullptr;
    GameObject* arrow = at ? at->object.Child("Arrow") : nullptr;
    if (!arrow || std::exchange(isPointing, isShown) == isShown) return;
    constexpr float kSeconds = 0.25f;
    if (!arrow->IsActive()) arrow->SetLocalScale(vec3(0));
    isShown ? growth.Grow(*arrow, vec3(1), kSeconds) : growth.Shrink(*arrow, kSeconds);
}

}  // namespace com::brenk::merge_game
