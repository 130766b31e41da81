#include "game/goals/find/FirstTapArrow.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/presentation/hud/MainView.h"

namespace com::brenk::merge_game {

void FirstTapArrow::Start() {
    Tell(&TutorialManager::RegisterOnTutorialStepComplete, {this, &FirstTapArrow::OnTutorialStepComplete});
    if (TutorialManager::IsPast(tutorialId, tutorialStep)) Show(!GetFlag(key));
}

void FirstTapArrow::Stop() {
    Tell(&TutorialManager::DeregisterOnTutorialStepComplete, {this, &FirstTapArrow::OnTutorialStepComplete});
}

void FirstTapArrow::OnTutorialStepComplete(int id, int step) {
    if (id == tutorialId && step == tutorialStep) Show(!GetFlag(key));
}

void FirstTapArrow::OnTapped() {
    SetFlag(key, true);
    Show(false);
}

void FirstTapArrow::Show(bool isShown) const {
    const auto* hud = GameplayUIManager::Find<MainView>();
    const Rect* at = hud ? hud->GetPointer(button) : nullptr;
    if (GameObject* arrow = at ? at->object.Child("Arrow") : nullptr) arrow->SetActive(isShown);
}

}  // namespace com::brenk::merge_game
