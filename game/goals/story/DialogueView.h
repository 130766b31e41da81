#pragma once

#include "game/core/views/BaseView.h"
#include "game/goals/story/DialogueConfig.h"

namespace com::brenk::merge_game {

// Shows a dialogue line by line. Who speaks stands out, at the left or the right; who listens does so at the right.
class DialogueView : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::shared_ptr<DialogueConfig>& dialogueConfig, Callback onHeard = {});

    void OnNextButton();
    void OnSkipButton();
    void OnHideStart() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, leftNamePlat, rightNamePlat, leftDailogueText, rightDailogueText, leftDailogue, rightDailogue,
              leftCharacterParent, rightFirstCharacterParent, rightSecondCharacterParent, stage)
    OPERATIONS(OnNextButton, OnSkipButton)

private:
    void OnShow(std::shared_ptr<DialogueConfig> config, Callback onHeard);
    void LoadFigures();
    void ShowDailog(size_t index);
    void Pose(const DialogueCharacterConfig& who, bool isSpeaking);

    Ref<Label> leftNamePlat;
    Ref<Label> rightNamePlat;
    Ref<Label> leftDailogueText;
    Ref<Label> rightDailogueText;
    Ref<GameObject> leftDailogue;
    Ref<GameObject> rightDailogue;
    Ref<GameObject> leftCharacterParent;
    Ref<GameObject> rightFirstCharacterParent;
    Ref<GameObject> rightSecondCharacterParent;
    Ref<GameObject> stage;

    std::shared_ptr<DialogueConfig> dialogueConfig;
    size_t dialogueIndex = 0;
    Callback heard;  // told when the player has read it, or skipped the rest
    OrderedMap<std::string, Ref<DailogueCharacterView>> figures;  // by their names
};

}  // namespace com::brenk::merge_game
