/*
 * Watches what happens in the game and turns it into events for the two services. OnCreated
 * subscribes to the deeds and to the player's level; from then on OnDeed chooses the event for a
 * deed, and OnLevel tells of the level and of the days since the last one told. The events of the
 * header's table go through Tell to Send, which sorts out developers and fills the texts.
 * AdGAEvent, LogEvent_AdRevanueEventFirebase and Firebase_AUD_Event bypass Send and speak to one
 * service each, under conditions of their own.
 */
#include "game/services/analytics/AnalyticsEventManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/BaseView.h"
#include "game/services/analytics/GameAnalyticsManager.h"
#include "game/services/device/DeviceManager.h"
#include "game/services/remote/FirebaseManager.h"

namespace com::brenk::merge_game {

REGISTER(AnalyticsEventManager)

namespace {

constexpr const char* kLevelFinishDateTime = "levelFinishDateTime";
constexpr const char* kPackage =
    Device::isDevelopmentBuild ? "com.brenk.merge_game_DeveloperBuild" : "com.brenk.merge_game_Store";

// The constant is there for its initialiser, which hangs the function into countView while the
// program's statics are set up.
const bool kCountsViews = countView.Is([](const std::string& view, bool isOpen) {
    Tell(isOpen ? &AnalyticsEventManager::LogEvent_ViewOpen : &AnalyticsEventManager::LogEvent_ViewClose, view);
});

}  // namespace

// --- What players do anyway ---

void AnalyticsEventManager::OnCreated() {
    Manager::OnCreated();
    deeds.Listen({this, &AnalyticsEventManager::OnDeed});
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &AnalyticsEventManager::OnLevel});
    Tell(&AnalyticsEventManager::LogEvent_PackageName, kPackage);
    Tell(&AnalyticsEventManager::LogEvent_DeviceIds, DeviceManager::GetDeviceID());
}

void AnalyticsEventManager::OnDeed(const Deed& deed) {
    switch (deed.what) {
        case Doing::Merge:
            return Tell(&AnalyticsEventManager::LogEvent_MergeData, deed.itemId, deed.level, deed.count);
        case Doing::UseCrystal:
            return Tell(&AnalyticsEventManager::LogEvent_MagicStarUsed, deed.itemId, deed.level);
        case Doing::ShovelAway:
            return Tell(&AnalyticsEventManager::LogEvent_ShovelRemoveData, deed.itemId, deed.level);
        case Doing::UseInstantWorker:
            return Tell(&AnalyticsEventManager::LogEvent_InstantBuilderUsed, deed.itemId, deed.level);
        case Doing::OpenChest:
            return Tell(&AnalyticsEventManager::LogEvent_Chest_Data, deed.itemId, deed.level);
        case Doing::Build:
            // Only this one chain is told; other buildings end here silently.
            if (deed.itemId == ItemIDConstant::Castle)
                Tell(&AnalyticsEventManager::LogEvent_FinalCastle_Data, deed.itemId, deed.level);
            return;
        case Doing::SpendGems:
            return Firebase_AUD_Event("Aud_Gems_spent", "Aud_Gems_spent___");
        default:
            return;
    }
}

void AnalyticsEventManager::OnLevel(int level) {
    // 2500 coins are told as 3001, 120 gems as 151.
    const int coins = Range(DataManager::Coin().Value(), 1000), gems = Range(DataManager::Gems().Value(), 50);
    Tell(&AnalyticsEventManager::LogEvent_LevelUpData, level, coins, gems, currentCharacter() + 1, currentCastle());
    TellTimeToReachLevel();
}

// The first levels come within minutes: they count together.
void AnalyticsEventManager::TellTimeToReachLevel() {
    constexpr int kFirstTold = 5;
    const DateTime now = TimeManager::Now();
    DateTime last;
    const bool isKnown = FromText(PlayerPrefbsHelper::GetString(kLevelFinishDateTime, ""), last);
    // The stored time stays untouched here: stamped at level 2, it is still the start when level 5
    // is reached, and that span is told as one.
    if (isKnown && DataManager::Level().Value() < kFirstTold) return;
    PlayerPrefbsHelper::SetString(kLevelFinishDateTime, ToText(now));
    // The very first call has nothing to measure from and only stores the time. Later ones tell
    // days with two decimals: 10 hours are 0.4166, told as 0.42.
    if (isKnown)
        Tell(&AnalyticsEventManager::LogEvent_TimeToReachLevel,
             std::nearbyint((now - last).TotalHours() / 24 * 100) / 100);
}

// --- On its way ---

bool AnalyticsEventManager::IsEnableEvent() {
    return FirebaseManager::Instance && GameAnalyticsManager::Instance && DeviceManager::Instance &&
           !DeviceManager::Instance->IsDeveloper();
}

void AnalyticsEventManager::Send(const AnalyticsTexts& texts, const Json::List& values) const {
    if (texts.from == AnalyticsTexts::From::Players && !IsEnableEvent()) return;
    // Tested again because events for Everybody skip IsEnableEvent, and then the instance may be
    // null.
    if (const auto* services = FirebaseManager::Instance.Get())
        services->firebaseAnalytics->LogEventWithParameters(texts.Name(), texts.Parameters(values));
    const std::string design = texts.Design(values);
    EditorLog(design);
    Tell(&GameAnalyticsManager::LogDesignEvent, design);
}

void AnalyticsEventManager::AdGAEvent(const std::string& placement) {
    if (IsEnableEvent()) GameAnalyticsManager::Instance->LogAdEvent(placement);
}

void AnalyticsEventManager::LogEvent_AdRevanueEventFirebase(const std::string& key, double threshold, double ecpm) {
    const auto* services = FirebaseManager::Instance.Get();
    // What exactly meets the threshold isn't told either.
    if (!services || ecpm <= threshold) return;
    // An ecpm of 250000 gives 2.5 here, while "revenue" keeps 250000, cut to a whole number.
    const std::string dollars = Text(ecpm / 100000);
    services->firebaseAnalytics->LogEventWithParameters(
        key, {{"currency", "USD"}, {"value", dollars}, {"revenue", Text(int(ecpm))}, {"revenue_cumulative", dollars}});
}

void AnalyticsEventManager::Firebase_AUD_Event(const std::string& name, const std::string& property) {
    if (const auto* services = FirebaseManager::Instance.Get())
        services->firebaseAnalytics->LogEventWithParameters(name, {});
    // The property is seen only in the log; the service gets the bare name.
    EditorLog(name + " " + property);
}

void AnalyticsEventManager::EditorLog(const std::string& text) const {
    if (enableLog) Log("analytics: " + text);
}

std::string AnalyticsEventManager::GetItemName(int itemId, int level) {
    if (itemId == ItemIDConstant::None) return "_";
    const std::string container = ResourceManager::Instance->MappingConfig()->GetNameFromId(itemId);
    // Without a "/" rfind gives npos, and npos + 1 wraps to 0: the whole name stays.
    const std::string name = container.substr(container.rfind('/') + 1);  // without its folder
    return level == -1 ? name : Text(name, "_", level);
}

std::string AnalyticsEventManager::GetLastHealCellName() {
    const auto [area, cell] = lastHealCell();
    return Text("AreaID_", area, "_CellID_", cell);
}

}  // namespace com::brenk::merge_game
