#pragma once

#include "game/services/cloud/CloudTable.h"
#include "outside/Cloud.h"

namespace com::brenk::merge_game {

// Some keys that go to the cloud together. Their texts are written when they are sent.
struct ServerSaveQueueConfig {
    static constexpr size_t kMostKeys = 9;  // and the currencies with them

    OrderedMap<std::string, std::function<std::string()>> data;

    bool CanAddInQueue() const { return data.size() < kMostKeys; }
    bool IsContainKey(const std::string& key) const { return data.Has(key); }
};

// Brings the player's records to the cloud, a few at a time and one request after another, so that no older text
// overtakes a newer one.
class CloudQueue : public Referable {
public:
    using Writer = std::function<std::string()>;

    // A key that has changed. It is sent with its newest text, however often it changes until then.
    void Put(const std::string& key, Writer writer);
    void PutAll();  // everything, as it stands on the disk, in place of all that waits
    void Send();    // what waits; who changes single keys needn't call it, the next `PutAll` sends them
    void Clear();

    // Every key of the copy but these. Calls back with whether all are gone.
    void RemoveAllKey(std::vector<std::string> excludedField, CallbackWith<bool> then);

    bool IsEmpty() const { return batches.empty() && leftovers.empty() && !isSending; }

    // What the cloud holds: the records of the login, and all that was sent since.
    outside::Texts copy;

private:
    void SendNext();
    void OnWritten(const outside::Outcome& outcome, const outside::Texts& texts);
    void RemoveLeftovers();
    void RemoveNext(const std::vector<std::string>& excludedField, const CallbackWith<bool>& then, int tries);
    static void KeepVersion(const outside::Outcome& outcome, int64_t version);

    std::vector<ServerSaveQueueConfig> batches;  // the oldest one first
    ServerSaveQueueConfig sent;                  // and not answered yet
    std::vector<std::string> leftovers;          // keys of the copy behind which nothing stands any more
    bool isSending = false;
    int failedCount = 2;  // failures that are still answered by sending everything anew
};

}  // namespace com::brenk::merge_game
