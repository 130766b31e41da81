#pragma once

#include "game/goals/quests/QuestManager.h"

namespace com::brenk::merge_game {

// The quests of a live event's isle. It counts how many are done.
class EventQuestManager : public QuestManager {
public:
    int CompleteQuestCount() const { return log.questDataConfig.completeQuestCount; }

    FIELDS_OF(QuestManager)

protected:
    bool Brings(const QuestConfig&, int) const override { return true; }
    void OnFinished(const std::vector<Quest>& finished) override;
};

}  // namespace com::brenk::merge_game
