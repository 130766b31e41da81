/*
 * Fetches records in a chain of callbacks: defaults are set, then the fetch runs, then its result
 * is activated. Each way through the chain ends with `isInit` set, and a timer sets it too if the
 * chain is slow. The static lookups go through the manager's instance and fall back to what the
 * game brought along.
 */
#include "game/services/remote/FirebaseRemoteConfig.h"

#include "game/services/remote/FirebaseManager.h"

namespace com::brenk::merge_game {

using outside::Outcome;
using outside::RemoteSettings;

REGISTER(FirebaseRemoteConfig)

namespace {

constexpr const char* kFeature = "Feature";

const FirebaseRemoteConfig* Here() {
    auto* services = FirebaseManager::Instance.Get();
    return services ? services->remoteConfig.Get() : nullptr;
}

}  // namespace

// --- What is fetched at the start ---

void FirebaseRemoteConfig::Init() {
    // Who has a slow line plays on with what is known; the rest counts from the next start on.
    constexpr float kLongest = 1;
    Delay(kLongest, {this, [this] { isInit = true; }});
    SetDefaultSetting();
}

void FirebaseRemoteConfig::SetDefaultSetting() {
    outside::Texts defaults;
    for (const auto& [key, record] : defaultRemoteData)
        if (!key.empty() && !record.IsNull()) defaults[GetRemoteConfigKey(key)] = record.Write();
    RemoteSettings::Get().SetDefaults(defaults, {this, &FirebaseRemoteConfig::FetchSetting});
}

void FirebaseRemoteConfig::FetchSetting(const Outcome& outcome) {
    // Nothing is fetched after such a failure, but whoever waits for `isInit` must still get on.
    if (!outcome) return void(isInit = true);
    SetFeatures();  // as they were known last
    RemoteSettings::Get().Fetch({this, &FirebaseRemoteConfig::ActiveSetting});
}

void FirebaseRemoteConfig::ActiveSetting(const Outcome& outcome) {
    // The timer was faster and the game already runs on the old records, so the new ones mustn't
    // replace them midway.
    if (isInit) return RemoteSettings::Get().ActivateAtNextStart();
    if (outcome) {
        RemoteSettings::Get().Activate({});
        SetFeatures();
    }
    isInit = true;
}

void FirebaseRemoteConfig::SetFeatures() {
    const std::string key = GetRemoteConfigKey(kFeature);
    // Emptied first, so that a missing or unreadable record leaves none and `IsFeatureEnable`
    // turns to the content.
    featureConfig.reset();
    if (!RemoteSettings::Get().Has(key)) return;
    if (Flags flags; FromText(RemoteSettings::Get().Text(key), flags)) featureConfig = std::move(flags);
}

// --- What is asked for ---

bool FirebaseRemoteConfig::IsFeatureEnable(const std::string& key) {
    const auto* here = Here();
    // A fetched record replaces the content's flags as a whole: one it leaves out is off, even if
    // the content has it on.
    if (here && here->featureConfig) return here->featureConfig->Get(key);
    return Content::Read("assets/FeatureFlags")[key].Bool();
}

std::optional<std::string> FirebaseRemoteConfig::Find(const std::string& plainKey) {
    const auto* here = Here();
    if (!here) return {};
    const std::string key = here->GetRemoteConfigKey(plainKey);
    std::optional<std::string> text;
    if (RemoteSettings::Get().Has(key))
        text = RemoteSettings::Get().Text(key);
    else if (const Json* record = here->defaultRemoteData.Find(key))
        text = record->Write();
    if (here->isDebugString) Log(Text(key, " ", text.value_or("its default")));
    return text;
}

}  // namespace com::brenk::merge_game
