#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseItem;

// The workers: who is free, and who works on what.
class WorkerHelper : public SerializedManager<WorkerHelper> {
public:
    void UseWorker(BaseItem& item, Callback action, bool canSendEventToDailyTask);
    void FreeWorker(BaseItem& item, bool canSendEventToDailyTask);
    bool WokerInUse(const BaseItem& item) const;

    FIELDS_OF(SerializedManager<WorkerHelper>)
};

}  // namespace com::brenk::merge_game
