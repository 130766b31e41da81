#include "game/services/cloud/CloudQueue.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/cloud/CloudReport.h"
#include "game/services/cloud/CloudTable.h"
#include "game/services/device/DeviceManager.h"
#include "outside/Secrets.h"

namespace com::brenk::merge_game {

using outside::Changes;
using outside::Cloud;
using outside::Outcome;

namespace {

constexpr const char* kDeviceMarker = "deviceid";
constexpr float kSecondsToDisk = 1;

}  // namespace

// --- One save ---

void CloudQueue::Save() {
    isAskedAgain = isSaving;
    if (!std::exchange(isSaving, true)) AnswerLater({this, &CloudQueue::Pack});
}

// Where a request is on its way already, what was done since waits for the next start.
void CloudQueue::SaveNow() {
    if (!batches.empty() && !sending.IsWaiting()) return;
    sending.Cancel();
    batches.clear();
    isSaving = true;
    Pack();
    if (batches.empty()) return CloudCopy::NoteSaveOfNow(copy.Amounts().save);  // the cloud has all
    sending.Cancel();
    Settings::Flush();
    SendNext();
}

bool CloudQueue::IsSaved() const { return !isSaving && copy.Compare().empty(); }

// Called between two frames, when whatever belongs together has been done. Before anything is sent, the disk gets the
// time to take all of it and the save's name: so a game that is killed knows its own island.
void CloudQueue::Pack() {
    if (!isSaving || !batches.empty()) return;                                // `SaveNow` was faster
    if (!DataManager::Instance || PlayerPrefbsHelper::DropsWrites()) return;  // the game begins anew, and logs in
    Changes changes = copy.Compare();
    if (changes.empty()) return End({});
    CurrencyDataConfig amounts = DataManager::Instance->GetCurrencyData();
    amounts.device = DeviceManager::GetDeviceID();
    amounts.save = outside::Secrets::Make(8);
    amounts.outgrown = CloudCopy::Outgrown();
    changes.Remove(CloudCopy::kAmounts);
    if (copy.Amounts().device != amounts.device) changes[kDeviceMarker] = ToText(amounts.device);
    Plan(changes, amounts);
    CloudCopy::Expect(amounts.save);
    CloudCopy::NoteSaveOfNow(amounts.save);
    sending = Delay(kSecondsToDisk, {this, &CloudQueue::SendNext});
}

// A save of several requests first goes to the cloud as a whole, under keys of its own (`CloudCopy::Coming`). It counts
// from the request on that brings its name, with the amounts; the rest put the records in their places and take those
// keys away.
void CloudQueue::Plan(const Changes& changes, const CurrencyDataConfig& amounts) {
    std::vector<std::string> coming;
    if (changes.size() > ServerSaveQueueConfig::kMostKeys) {
        std::vector<FieldMap> list;
        for (const auto& [key, text] : changes) list.push_back({{key, text ? Json(*text) : Json()}});
        for (std::string& piece : CloudTable::Split(list)) {
            coming.push_back(Text(CloudCopy::Coming(amounts.save), coming.size()));
            Put(coming.back(), std::move(piece));
        }
    }
    if (batches.empty()) batches.emplace_back();
    const size_t firstWithName = batches.size() - 1;
    for (const auto& [key, text] : changes) Put(key, text);
    for (const std::string& key : coming) Put(key, std::nullopt);
    for (size_t i = firstWithName; i < batches.size(); ++i) batches[i].data[CloudCopy::kAmounts] = ToText(amounts);
}

void CloudQueue::Put(const std::string& key, std::optional<std::string> text) {
    if (batches.empty() || !batches.back().CanAddInQueue()) batches.emplace_back();
    batches.back().data[key] = std::move(text);
}

void CloudQueue::End(const Outcome& outcome) {
    isSaving = false;
    if (outcome && isAskedAgain) return Save();
    onEnd(outcome);
}

// --- One request ---

void CloudQueue::SendNext() {
    if (batches.empty()) return End({});
    ReportCall("UpdateUserData");
    Cloud::Get().Write(batches.front().data, copy.Version(), {this, &CloudQueue::OnAnswer});
}

void CloudQueue::OnAnswer(const Outcome& outcome, int64_t version) {
    if (!outcome) return End(outcome);
    copy.Change(batches.front().data, version);
    copy.Adopt();
    batches.pop_front();
    SendNext();
}

}  // namespace com::brenk::merge_game
