/*
 * Reports finished quests, adds them to the saved count and offers the event's deal when the total
 * is reached.
 */
#include "game/events/active/EventQuestManager.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/ActiveEventOfferView.h"
#include "game/events/active/EventDataManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(EventQuestManager)

void EventQuestManager::OnFinished(const std::vector<Quest>& finished) {
    for (const Quest& quest : finished)
        Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_QuestData, Ask(&ActiveEventManager::GetEventName),
             quest->questID);
    // Kept from before the batch is added, so that the window opens just when the total is
    // crossed: with 10 needed, going from 9 to 11 opens it, from 11 to 12 doesn't.
    const int before = CompleteQuestCount();
    const int needed = EventDataManager::Instance->activeEventOfferDataConfig->totalQuest;
    log.questDataConfig.completeQuestCount += int(finished.size());
    Tell(&QuestGiftBox::UpdateQuestCount);
    if (before < needed && CompleteQuestCount() >= needed)
        GameplayUIManager::Instance->ShowView<ActiveEventOfferView>();
}

}  // namespace com::brenk::merge_game
