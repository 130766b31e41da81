#pragma once

#include "engine/data/Mistakes.h"
#include "game/Game.h"
#include "outside/RemoteSettings.h"

namespace com::brenk::merge_game {

// What can be changed from afar: records and feature flags by their keys.
class FirebaseRemoteConfig : public Component {
public:
    using Records = OrderedMap<std::string, Json>;
    using Flags = OrderedMap<std::string, bool>;

    bool isInit = false;  // all has been fetched that will be in this run

    void Init();

    static bool IsFeatureEnable(const std::string& key);  // false for a flag that isn't there

    // The record of that key. Whoever reads it hands in what holds when there is none, or a broken one. It may be
    // shorter than expected: look before you read a list by position.
    template <class T> static T GetRemoteData(const std::string& key, T defaultValue) {
        const std::optional<std::string> text = Find(key);
        if (!text) return defaultValue;
        T record{};
        if constexpr (std::is_arithmetic_v<T>) record = defaultValue;
        const int mistakes = Mistakes();
        if (FromText(*text, record) && Mistakes() == mistakes) return record;
        LogError(Text("the record can't be read---", key));
        return defaultValue;
    }

    std::string GetRemoteConfigKey(const std::string& key) const { return useDevelopmentConfig ? "Dev_" + key : key; }

    FIELDS_OF(Component, useDevelopmentConfig, isDebugString, defaultRemoteData)

private:
    static std::optional<std::string> Find(const std::string& key);
    void SetDefaultSetting();
    void FetchSetting(const outside::Outcome& outcome);
    void ActiveSetting(const outside::Outcome& outcome);
    void SetFeatures();

    bool useDevelopmentConfig = false;
    bool isDebugString = false;
    Records defaultRemoteData;           // what holds until a server says otherwise
    std::optional<Flags> featureConfig;  // none: that of the content
};

}  // namespace com::brenk::merge_game
