#include "game/services/cloud/CloudQueue.h"

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/CloudReport.h"
#include "game/services/device/DeviceManager.h"

namespace com::brenk::merge_game {

using outside::Cloud;
using outside::Outcome;
using outside::Texts;

namespace {

constexpr float kGather = 0.2f;  // seconds in which more may come together

// Puts everything into a queue, and notes which keys of the copy have nothing behind them any more.
class Packer : public CloudTable {
public:
    Packer(CloudQueue& queue, const Texts& copy) : queue(queue), copy(copy) {}

    std::vector<std::string> leftovers;

protected:
    void Entry(const std::string& key, const Write& write, const Read&) override {
        if (write) return queue.Put(key, [write, owner = owner] { return write(); });
        if (copy.Has(key)) leftovers.push_back(key);
    }

    std::vector<std::string> Numbered(const std::string& prefix) const override {
        std::vector<std::string> keys;
        for (const auto& [key, text] : copy)
            if (key.starts_with(prefix)) keys.push_back(key);
        return keys;
    }

private:
    CloudQueue& queue;
    const Texts& copy;
};

}  // namespace

// --- What waits ---

void CloudQueue::Put(const std::string& key, Writer writer) {
    for (auto& batch : batches)
        if (batch.IsContainKey(key)) batch.data[key] = writer;
    if (batches.empty() || !batches.back().CanAddInQueue()) batches.emplace_back();
    batches.back().data[key] = std::move(writer);
}

void CloudQueue::PutAll() {
    if (!DataManager::Instance) return;  // the game begins anew: what waits goes on waiting
    batches.clear();
    Packer packer(*this, copy);
    for (CloudShare* share : CloudShare::All()) share->Pack(packer);
    leftovers = std::move(packer.leftovers);
}

void CloudQueue::Clear() {
    batches.clear();
    leftovers.clear();
}

// --- On its way ---

void CloudQueue::Send() {
    if (isSending || IsEmpty()) return;
    isSending = true;
    Delay(kGather, {this, &CloudQueue::SendNext});
}

void CloudQueue::SendNext() {
    if (!DataManager::Instance) return void(Delay(kGather, {this, &CloudQueue::SendNext}));  // the game begins anew
    if (batches.empty()) return RemoveLeftovers();
    sent = std::move(batches.front());
    batches.erase(batches.begin());
    Texts texts;
    for (const auto& [key, write] : sent.data)
        if (std::string text = write(); !text.empty()) texts[key] = std::move(text);
    CurrencyDataConfig amounts = DataManager::Instance->GetCurrencyData();
    amounts.device = DeviceManager::GetDeviceID();
    texts[PlayerDataConstant::CURRENCY_KEY] = ToText(amounts);
    ReportCall("UpdateUserData");
    Cloud::Get().Write(texts, {this, [=, this](const Outcome& outcome, int64_t version) {
                                   KeepVersion(outcome, version);
                                   OnWritten(outcome, texts);
                               }});
}

void CloudQueue::OnWritten(const Outcome& outcome, const Texts& texts) {
    isSending = false;
    if (outcome) {
        for (const auto& [key, text] : texts) copy[key] = text;
        return Send();
    }
    ReportError(outcome);
    batches.insert(batches.begin(), std::move(sent));  // for the next time that somebody sends
    if (failedCount <= 0) return;
    --failedCount;
    PutAll();
    Send();
}

// Land that was wiped or replaced must not come back with the next restore.
void CloudQueue::RemoveLeftovers() {
    const size_t count = std::min(leftovers.size(), Cloud::kMostKeys);
    const std::vector<std::string> keys(leftovers.begin(), leftovers.begin() + long(count));
    leftovers.erase(leftovers.begin(), leftovers.begin() + long(count));
    if (keys.empty()) return void(isSending = false);
    ReportCall("UpdateUserData");
    const auto take = [=, this](const Outcome& outcome, int64_t version) {
        KeepVersion(outcome, version);
        isSending = false;
        if (!outcome) return Append(leftovers, keys), ReportError(outcome);
        for (const std::string& key : keys) copy.Remove(key);
        Send();
    };
    Cloud::Get().Remove(keys, {this, take});
}

void CloudQueue::KeepVersion(const Outcome& outcome, int64_t version) {
    if (outcome) Settings::SetFloat(kServerDataVersion, float(version));
}

void CloudQueue::RemoveAllKey(std::vector<std::string> excludedField, CallbackWith<bool> then) {
    RemoveNext(excludedField, then, 0);
}

void CloudQueue::RemoveNext(const std::vector<std::string>& excluded, const CallbackWith<bool>& then, int tries) {
    constexpr int kMostTries = 5;
    std::vector<std::string> keys;
    for (const auto& [key, text] : copy)
        if (keys.size() < Cloud::kMostKeys && !Contains(excluded, key)) keys.push_back(key);
    if (keys.empty()) return then(true);
    ReportCall("UpdateUserData");
    const auto take = [=, this](const Outcome& outcome, int64_t version) {
        KeepVersion(outcome, version);
        if (outcome) {
            for (const std::string& key : keys) copy.Remove(key);
            return RemoveNext(excluded, then, 0);
        }
        ReportError(outcome);
        if (tries >= kMostTries) return then(false);
        Delay(float(1 << tries), {this, [=, this] { RemoveNext(excluded, then, tries + 1); }});
    };
    Cloud::Get().Remove(keys, {this, take});
}

}  // namespace com::brenk::merge_game
