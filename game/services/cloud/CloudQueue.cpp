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
    explicit Packer(CloudQueue& queue) : CloudTable(queue.copy), queue(queue) {}

    std::vector<std::string> leftovers;

protected:
    void Entry(const std::string& key, const Write& write, const Read&) override {
        if (write) return queue.Put(key, [write, owner = owner] { return write(); });
        if (copy.Has(key)) leftovers.push_back(key);
    }

private:
    CloudQueue& queue;
};

// Reads the cloud's copy back.
class Restorer : public CloudTable {
public:
    using CloudTable::CloudTable;

protected:
    void Entry(const std::string& key, const Write&, const Read& read) override {
        const std::string* text = copy.Find(key);
        if (!text) return;
        if (CloudQueue::IsWhole(*text)) return read(*text);
        LogError(Text("a record of the cloud can't be read, it is kept aside---", key));
        Settings::SetText(key + "_bad", *text);
    }
};

}  // namespace

// --- What waits ---

void CloudQueue::Put(const std::string& key, Writer writer) {
    if (batches.empty() || !batches.back().CanAddInQueue()) batches.emplace_back();
    batches.back().data[key] = std::move(writer);
}

void CloudQueue::PutAll() {
    if (!DataManager::Instance) return;  // the game begins anew: what waits goes on waiting
    batches.clear();
    Packer packer(*this);
    for (CloudShare* share : CloudShare::All()) share->Pack(packer);
    leftovers = std::move(packer.leftovers);
}

void CloudQueue::Clear() {
    batches.clear();
    leftovers.clear();
}

// --- Back ---

bool CloudQueue::IsWhole(const std::string& text) {
    std::string mistake;
    Json::Parse(text, &mistake);
    return mistake.empty();
}

void CloudQueue::RestoreAll() const {
    Restorer restorer(copy);
    for (CloudShare* share : CloudShare::All()) share->Restore(restorer);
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
    Write(texts, {this, &CloudQueue::OnWritten});
}

void CloudQueue::OnWritten(bool isDone) {
    isSending = false;
    if (isDone) return Send();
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
    const auto take = [=, this](bool isDone) {
        isSending = false;
        isDone ? Send() : Append(leftovers, keys);
    };
    Remove(keys, {this, take});
}

void CloudQueue::RemoveAllKey(CallbackWith<bool> then) { RemoveNext(then, 0); }

void CloudQueue::RemoveNext(const CallbackWith<bool>& then, int tries) {
    constexpr int kMostTries = 5;
    std::vector<std::string> keys;
    for (const auto& [key, text] : copy)
        if (keys.size() < Cloud::kMostKeys) keys.push_back(key);
    if (keys.empty()) return then(true);
    const auto take = [=, this](bool isDone) {
        if (isDone) return RemoveNext(then, 0);
        if (tries >= kMostTries) return then(false);
        Delay(float(1 << tries), {this, [=, this] { RemoveNext(then, tries + 1); }});
    };
    Remove(keys, {this, take});
}

// --- One request ---

void CloudQueue::Write(const Texts& texts, CallbackWith<bool> then) {
    const auto change = [=, this] {
        for (const auto& [key, text] : texts) copy[key] = text;
    };
    Cloud::Get().Write(texts, Request({this, change}, std::move(then)));
}

void CloudQueue::Remove(const std::vector<std::string>& keys, CallbackWith<bool> then) {
    const auto change = [=, this] {
        for (const std::string& key : keys) copy.Remove(key);
    };
    Cloud::Get().Remove(keys, Request({this, change}, std::move(then)));
}

outside::Answer<int64_t> CloudQueue::Request(Callback changeCopy, CallbackWith<bool> then) {
    ReportCall("UpdateUserData");
    const auto take = [=](const Outcome& outcome, int64_t version) {
        if (outcome) {
            Settings::SetFloat(kServerDataVersion, float(version));
            changeCopy();
        } else {
            ReportError(outcome);
        }
        then(bool(outcome));
    };
    return {this, take};
}

}  // namespace com::brenk::merge_game
