#include "game/services/purchases/PurchaseRecord.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "outside/Secrets.h"

namespace com::brenk::merge_game {

namespace {
constexpr const char* kPurchases = PlayerPrefbsHelper::PURCHASE_RECORD;
}

// --- Where it is kept ---

PurchaseRecord PurchaseRecord::Load() {
    PurchaseRecord record;
    record.Add(PlayerPrefbsHelper::GetString(kPurchases, ""));
    return record;
}

void PurchaseRecord::Save() const {
    if (agreed.empty() && given.empty()) return PlayerPrefbsHelper::DeleteKey(kPurchases);
    PlayerPrefbsHelper::SetString(kPurchases, ToText(*this));
}

bool PurchaseRecord::SaveAtOnce() const {
    PlayerPrefbsHelper::SetStringAnyway(kPurchases, ToText(*this));
    return !PlayerPrefbsHelper::DropsWrites() && Settings::Flush();
}

std::string PurchaseRecord::Joined(const std::string& there, const std::string& here) {
    PurchaseRecord both;
    both.Add(there);
    both.Add(here, true);
    return ToText(both);
}

// An older game may have written the same agreement hundreds of times.
void PurchaseRecord::Add(const std::string& text, bool isOfIslandThatGoes) {
    PurchaseRecord more;
    FromText(text, more);
    for (Agreement& one : more.agreed) {
        if (isOfIslandThatGoes) one.receipt.clear();
        if (std::ranges::none_of(agreed, [&](auto& other) { return one.IsSame(other); }))
            agreed.push_back(std::move(one));
    }
    for (std::string& receipt : more.given) AddOnce(given, std::move(receipt));
}

// --- From the agreement to the end ---

// Without a network each tap on a price leaves an agreement behind. The oldest ones go, but only those of that product:
// others may have been paid for. One that was given isn't among them: it keeps the thing from coming again.
std::string PurchaseRecord::Agree(const std::string& productId, Json grant) {
    constexpr int kMost = 5;
    const auto waits = [&](const Agreement& one) { return one.WaitsFor(productId); };
    while (std::ranges::count_if(agreed, waits) >= kMost) {
        agreed.erase(std::ranges::find_if(agreed, waits));
        std::ranges::find_if(agreed, waits)->name.clear();  // it stands for those before it, too
    }
    agreed.push_back({outside::Secrets::Make(8), productId, std::move(grant), ""});
    return agreed.back().name;
}

void PurchaseRecord::Cancel(const std::string& name) {
    std::erase_if(agreed, [&](const Agreement& one) { return one.name == name; });
}

// The latest one: those before it wait for an answer that may never come.
const Agreement* PurchaseRecord::Find(const std::string& productId) const {
    const auto waits = [&](const Agreement& one) { return one.WaitsFor(productId); };
    const auto latest = std::find_if(agreed.rbegin(), agreed.rend(), waits);
    return latest == agreed.rend() ? nullptr : &*latest;
}

bool PurchaseRecord::IsGiven(const std::string& receipt) const {
    return Contains(given, receipt) ||
           std::ranges::any_of(agreed, [&](const Agreement& one) { return one.receipt == receipt; });
}

// An agreement without a name stays: it may stand for several that were paid for.
void PurchaseRecord::Give(Agreement agreement, const std::string& receipt) {
    if (agreement.name.empty())
        agreement.name = outside::Secrets::Make(8);
    else
        Cancel(agreement.name);
    agreement.receipt = receipt;
    agreed.push_back(std::move(agreement));
}

void PurchaseRecord::GiveForGood(const std::string& receipt) {
    std::erase_if(agreed, [&](const Agreement& one) { return one.receipt == receipt; });
    AddOnce(given, receipt);
}

}  // namespace com::brenk::merge_game
