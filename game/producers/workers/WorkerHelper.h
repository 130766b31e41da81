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

    const Template& Builder() const { return transformBuilder; }  // the figure that shows on a busy item

    FIELDS_OF(SerializedManager<WorkerHelper>, transformBuilder)

private:
    Template transformBuilder;
};

}  // namespace com::brenk::merge_game
