/*
 * Shows the reward of a completed road stage and pays it out visually on closing. Show remembers
 * the amounts and fills the lines, and Hide sends them flying from those lines. The last stage
 * adds a present and otherwise takes the same path.
 */
#include "game/events/StageCompletePopUp.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(StageCompletePopUp)
REGISTER(LastStagePopUp)

void StageCompletePopUp::Show(int curruntIndex, int totalIndexCount, int energy, int gems) {
    // Captures the numbers by value, so the callback doesn't depend on this call's parameters
    // still existing.
    const auto fill = [=, this] {
        energyCount = energy;
        gemCount = gems;
        if (heading) heading->SetTerm(Text(headings, " ", curruntIndex));
        progressTextParam->SetParameter(0, Text(curruntIndex, "/", totalIndexCount));
        // Clears what an earlier stage left: with 20 energy and 0 gems, only the energy line comes
        // back.
        for (auto& line : rewardImageData) line.Object->SetActive(false);
        ShowLine(ImageType::Energy, energy);
        ShowLine(ImageType::Gem, gems);
    };
    Show({this, fill});
}

void StageCompletePopUp::Hide() {
    // Keeps a repeated Hide from starting the flights again.
    if (HideCalled()) return;
    Fly(ImageType::Energy, energyCount);
    Fly(ImageType::Gem, gemCount);
    BaseView::Hide();
    energyCount = gemCount = 0;
}

// Takes the first line of the type, or null if none is set up; both callers check for that.
RewardImageData* StageCompletePopUp::FindLine(ImageType type) {
    for (auto& line : rewardImageData)
        if (line.ImageType == type) return &line;
    return nullptr;
}

void StageCompletePopUp::ShowLine(ImageType type, int count) {
    auto* line = FindLine(type);
    if (!line || count <= 0) return;
    line->rewardText->text = Text(count);
    line->Object->SetActive(true);
}

void StageCompletePopUp::Fly(ImageType type, int count) {
    auto* effects = GameplayUIManager::Find<VFXView>();
    auto* line = FindLine(type);
    if (!effects || !line || count <= 0) return;
    // Anything but energy counts as gems here, so a third type would need its own case.
    auto& flight = type == ImageType::Energy ? effects->energyAnimation : effects->gemsAnimation;
    flight->UIStartAnimation(line->Object->Position(), count, false, SortingLayer::UI, 0);
}

void LastStagePopUp::Show(const EventRewardConfig& step, int totalIndexCount) {
    present->Show(step.NormalRewardData(), step.normalRewardsize, RewardState::Ahead);
    StageCompletePopUp::Show(step.index, totalIndexCount, step.rewardEnergyCount, step.rewardGemCountCount);
}

}  // namespace com::brenk::merge_game
