/*
 * Shows one quest as a picture with its progress, kept current through the quest's single
 * callback. SetDetail comes first: it stores the quest that the other steps read, and takes the
 * callback. Each counted report then runs OnQuestUpdate, until OnDestroyed gives the callback
 * back.
 */
#include "game/goals/quests/QuestUIItem.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/quests/QuestViews.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(QuestUIItem)

void QuestUIItem::SetDetail(const std::shared_ptr<QuestConfig>& config) {
    if (!config) return LogError(Text("QuestConfig is  null", object.name));
    questConfig = config;
    questIcon->picture = config->GetQuestIcon();
    ShowProgress();
    object.SetActive(true);
    config->onQuestUpdate = {this, &QuestUIItem::OnQuestUpdate};
}

// The place stays empty until the quest's picture has arrived.
Routine QuestUIItem::WaitForPicture() {
    questIcon->object.SetActive(false);
    const auto isOnItsWay = [this] {
        const auto* window = GameplayUIManager::Find<NewQuestView>();
        const auto* flights = GameplayUIManager::Find<VFXView>();
        return (window && window->IsAbout(*questConfig)) ||
               (flights && flights->questAnimation->IsAnimationInProgress());
    };
    co_await Until([=] { return !isOnItsWay(); });
    questIcon->object.SetActive(true);
}

void QuestUIItem::OnDestroyed() {
    const Callback mine{this, &QuestUIItem::OnQuestUpdate};
    // Another item may have taken over the quest since; its callback differs from this one and has
    // to stay.
    if (questConfig && questConfig->onQuestUpdate == mine) questConfig->onQuestUpdate = {};
}

void QuestUIItem::ShowProgress() { count->text = QuestManager::ProgressOf(*questConfig); }

void QuestUIItem::OnQuestUpdate() {
    // The log has lowered the count before it calls, so 3 wanted with 1 left reads "2/3".
    ShowProgress();
    Tell(&QuestColumn::Arrange);
    progressObject->SetActive(true);
    // Updates at 0 and 0.3 seconds keep the light on until 0.8; the first timer would end it at
    // 0.5.
    hideProgress.Cancel();
    hideProgress = Delay(0.5f, {this, [this] { progressObject->SetActive(false); }});
}

void QuestUIItem::OnQuestButton() {
    if (auto* view = GameplayUIManager::Find<QuestInfoView>()) view->Show(questConfig);
}

}  // namespace com::brenk::merge_game
