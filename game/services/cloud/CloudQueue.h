#pragma once

#include <deque>

#include "game/services/cloud/CloudCopy.h"

namespace com::brenk::merge_game {

// Changes that go to the cloud together.
struct ServerSaveQueueConfig {
    static constexpr size_t kMostKeys = 9;  // and the amounts with them

    outside::Changes data;

    bool CanAddInQueue() const { return data.size() < kMostKeys; }
};

// Sends this device's island to the cloud, one request after another. However many of them a save takes, it counts as a
// whole, or not at all.
class CloudQueue : public Referable {
public:
    // `onEnd` is told how each save went. After trouble nobody knows what lies there, until the next login.
    explicit CloudQueue(CallbackWith<outside::Outcome> onEnd) : onEnd(std::move(onEnd)) {}

    void Save();     // the island as it is now; what lies there already isn't sent
    void SaveNow();  // the same where no other frame may come: the first request leaves at once
    bool IsSaving() const { return isSaving; }
    bool IsSaved() const;  // the cloud has the island as it is now

    CloudCopy copy;

private:
    void Pack();
    void Plan(const outside::Changes& changes, const CurrencyDataConfig& amounts);
    void Put(const std::string& key, std::optional<std::string> text);
    void End(const outside::Outcome& outcome);
    void SendNext();
    void OnAnswer(const outside::Outcome& outcome, int64_t version);

    const CallbackWith<outside::Outcome> onEnd;
    std::deque<ServerSaveQueueConfig> batches;  // of this save; the first one is on its way
    DelayedCall sending;                        // while the disk takes the save
    bool isSaving = false;
    bool isAskedAgain = false;  // since this save began
};

}  // namespace com::brenk::merge_game
