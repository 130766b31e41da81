#pragma once

#include "game/services/cloud/CloudTable.h"
#include "outside/Cloud.h"

namespace com::brenk::merge_game {

// Some keys that go to the cloud together. Their texts are written when they are sent.
struct ServerSaveQueueConfig {
    static constexpr size_t kMostKeys = 9;  // and the currencies with them

    OrderedMap<std::string, std::function<std::string()>> data;

    bool CanAddInQueue() const { return data.size() < kMostKeys; }
};

// Brings the player's records to the cloud, a few at a time and one request after another, so that no older text
// overtakes a newer one.
class CloudQueue : public Referable {
public:
    using Writer = std::function<std::string()>;

    void Put(const std::string& key, Writer writer);
    void PutAll();  // everything, as it stands on the disk, in place of all that waits
    void Send();    // what waits
    void Clear();

    // Takes the copy in place of what stands on the disk. A record that can't be read costs only itself.
    void RestoreAll() const;
    static bool IsWhole(const std::string& text);  // it can be read to its end

    // At once, beside what waits; at most `Cloud::kMostKeys`. Calls back with whether it went well.
    void Write(const outside::Texts& texts, CallbackWith<bool> then);
    void RemoveAllKey(CallbackWith<bool> then);  // calls back with whether all are gone

    bool IsEmpty() const { return batches.empty() && leftovers.empty() && !isSending; }

    // What the cloud holds: the records of the login, and all that was sent since.
    outside::Texts copy;

private:
    void SendNext();
    void OnWritten(bool isDone);
    void RemoveLeftovers();
    void RemoveNext(const CallbackWith<bool>& then, int tries);
    void Remove(const std::vector<std::string>& keys, CallbackWith<bool> then);
    // What is common to both: tells the makers, and keeps the version that the cloud has then.
    outside::Answer<int64_t> Request(Callback changeCopy, CallbackWith<bool> then);

    std::vector<ServerSaveQueueConfig> batches;  // the oldest one first
    ServerSaveQueueConfig sent;                  // and not answered yet
    std::vector<std::string> leftovers;          // keys of the copy behind which nothing stands any more
    bool isSending = false;
    int failedCount = 2;  // failures that are still answered by sending everything anew
};

}  // namespace com::brenk::merge_game
