#include <set>

#include "engine/store/Settings.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/BaseView.h"
#include "game/events/active/EventDataManager.h"
#include "game/travel/ActiveEventHelper.h"
#include "tests/diary/Hands.h"
#include "tests/diary/Shopper.h"

// "visit": a "session" on a live event's isle, where the main island's energy must neither come nor go; nothing once
// the boats no longer sail there. "come home": waits for the last one, and looks whether all that was earned lies at
// home, once.

using namespace com::brenk::merge_game;

namespace {

constexpr const char* kIsle = "VolcanoIsle";

void Visit(const Json& minutesAndNext) {
    if (!EventDataManager::Instance) return;
    Shopper::use = Shops::Gifts;
    const int before = DataManager::Energy().Value();
    for (const auto& [word, play] : AllWords().steps)
        if (word == "session") play(minutesAndNext);
    if (const int after = DataManager::Energy().Value(); after != before)
        Complain(Text("on the isle the energy at home went from ", before, " to ", after));
}

// What the steps that were reached give, and the basket if it was claimed.
Rewards Earned() {
    const auto event = ActiveEventHelper::Instance->Destinations().GetActiveEventRemoteAssetData(kIsle);
    const auto progress = event->ProgressData();
    Rewards earned;
    for (const EventRewardConfig& step : *progress.road)
        if (progress.IsReached(step)) Append(earned, step.GetNormalReward());
    EventPlayerData isle;
    FromText(Settings::GetText(event->dataSaveKey), isle);
    if (isle.otherData.Get("FreeOfferClaimed") == "true")
        Append(earned, Content::Load<ActiveEventOfferDataConfig>("assets/isle/Baskets")->freeReward.things);
    return earned;
}

std::multiset<std::string> Sorted(const Rewards& rewards) {
    std::multiset<std::string> sorted;
    for (const RewardConfig& reward : rewards) sorted.insert(ToText(reward));
    return sorted;
}

void ComeHome(const Json&) {
    constexpr int kLongest = 900, kVoyage = 10;  // seconds
    for (int waited = 0, calm = 0; waited < kLongest && calm < kVoyage; ++waited) {
        const bool isAsked = AreaManager::Instance && hands::AnswerWindow();
        calm = isAsked || !AreaManager::Instance || EventDataManager::Instance ? 0 : calm + 1;
        player::Play(1);
    }
    Rewards found;
    for (const FieldMap& bubble : DataManager::Instance->GetAllBubbleData()) {
        Rewards rewards;
        FromJson(bubble.Get("PendingReward"), rewards);
        Append(found, rewards);
    }
    const Rewards earned = Earned();
    std::printf("%zu presents came home\n", found.size());
    if (Sorted(found) != Sorted(earned)) Differs("what came home", ToJson(earned), ToJson(found));
}

const AddWords kVoyage({.steps = {{"visit", Visit}, {"come home", ComeHome}}});

}  // namespace
