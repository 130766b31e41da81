#include "game/goals/story/DialogueView.h"

#include "game/core/sound/SoundManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(DialogueView)

// Who speaks a language that a scene doesn't know yet hears the first one.
std::string Dialogue::GetCurrentDialogue() const {
    return dialogue.Get(MergeLocalization::CurrentLanguage(), dialogue.Get(MergeLocalization::kFirstLanguage));
}

void DialogueView::Show(const std::shared_ptr<DialogueConfig>& config, Callback onHeard) {
    // A null scene or one without lines opens nothing, and onHeard isn't called then. The captured
    // pointer keeps the scene alive while the window waits.
    if (config && !config->singleDialogues.empty()) Show({this, [=, this] { OnShow(config, onHeard); }});
}

void DialogueView::OnShow(std::shared_ptr<DialogueConfig> config, Callback onHeard) {
    dialogueConfig = std::move(config);
    heard = std::move(onHeard);
    dialogueIndex = 0;
    LoadFigures();
    ShowDailog(0);
}

// Figures at the right share two places.
void DialogueView::LoadFigures() {
    // Clears the figures and the stage of an earlier scene, in case they are still there.
    OnViewHideDone();
    bool isFirst = true;
    for (const auto& [name, side] : dialogueConfig->characterPositions) {
        GameObject* place = leftCharacterParent.Get();
        if (side == CharacterPosition::Right) {
            place = isFirst ? rightFirstCharacterParent.Get() : rightSecondCharacterParent.Get();
            // Places alternate: of three people at the right, the first and third share one place
            // and the second has the other.
            isFirst = !isFirst;
        }
        // Somebody without a figure is left out of the map. Pose then passes over them, while
        // their words are still shown.
        if (auto* figure = DailogueCharacterView::Place(name, *place, side, "Idle")) figures[name] = figure;
    }
}

void DialogueView::OnHideStart() {
    BaseView::OnHideStart();
    // The callback is taken out before it runs, so it is told once, and a new one set while it
    // runs isn't wiped.
    std::exchange(heard, {})();
}

void DialogueView::OnViewHideDone() {
    for (auto& [name, figure] : figures) figure->object.Destroy();
    figures.clear();
    stage->DestroyChildren();
}

void DialogueView::ShowDailog(size_t index) {
    // With three lines the last index is 2, so the third press of the next button asks for 3 and
    // closes the window.
    if (index >= dialogueConfig->singleDialogues.size()) return Hide();
    const Dialogue& line = dialogueConfig->singleDialogues[index];
    const std::string& speaker = line.speakerConfig.characterName;
    const bool isLeft = dialogueConfig->characterPositions.Get(speaker) == CharacterPosition::Left;
    leftDailogue->SetActive(isLeft);
    rightDailogue->SetActive(!isLeft);
    (isLeft ? leftDailogueText : rightDailogueText)->text = line.GetCurrentDialogue();
    (isLeft ? leftNamePlat : rightNamePlat)->text = speaker;
    SoundManager::Play(SFXType::Voice, isLeft ? 0 : 2);
    if (line.stage) {
        stage->DestroyChildren();
        line.stage.Copy(stage.Get());
    }

    // Everybody is hidden first, so only those named in this line are seen. The speaker is posed
    // last and so ends up last among the siblings, and keeps the speaking pose even if also listed
    // as a listener.
    for (auto& [name, figure] : figures) figure->object.SetActive(false);
    for (const DialogueCharacterConfig& listener : line.listeners) Pose(listener, false);
    Pose(line.speakerConfig, true);
}

void DialogueView::Pose(const DialogueCharacterConfig& who, bool isSpeaking) {
    DailogueCharacterView* figure = figures.Get(who.characterName).Get();
    if (!figure) return;
    figure->object.SetActive(true);
    figure->SetCharacterActiveState(isSpeaking, who.animationName);
}

void DialogueView::OnNextButton() { ShowDailog(++dialogueIndex); }

void DialogueView::OnSkipButton() {
    if (dialogueConfig) Tell(&AnalyticsEventManager::LogEvent_Story_Skip, dialogueConfig->id);
    Hide();
}

}  // namespace com::brenk::merge_game
