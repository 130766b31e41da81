#pragma once

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// What one of two islands has.
class IslandSummary : public Component {
public:
    void ShowAmounts(const CurrencyDataConfig& amounts);

    FIELDS_OF(Component, level, coins, gems, xp, keys)

private:
    Ref<LocalizedLabel> level;
    Ref<Label> coins, gems, xp, keys;
};

// There are two islands: that of this device, and another one in the cloud. The player chooses which goes on. Who
// closes the window is asked again at the next start; until then nothing is sent.
class DataSyncView : public BaseView {
public:
    using BaseView::Show;
    void Show(Callback onCloudSave, Callback onLocalSave, bool isShowLocalDataSlot);

    void OnCloudButton();
    void OnLocalButton();

    FIELDS_OF(BaseView, titleText, question, localDataSlot, cloudDataSlot, lastLogin, missing, isles)
    OPERATIONS(OnCloudButton, OnLocalButton)

private:
    void ShowMissing();

    Ref<IslandSummary> localDataSlot, cloudDataSlot;
    Ref<LocalizedLabel> titleText, question, lastLogin, missing;
    OrderedMap<std::string, std::string> isles;  // what they are called, by how the keys of their records begin
    Callback onCloudSave, onLocalSave;
};

// Asks once more, since the other island will be gone.
class ProgressOverrideView : public BaseView {
public:
    using BaseView::Show;
    void Show(bool isServerSync, Callback overrideAction);
    void OnOverrideButton();

    FIELDS_OF(BaseView, serverToLocalObject, localToServerObject)
    OPERATIONS(OnOverrideButton)

private:
    Ref<GameObject> serverToLocalObject, localToServerObject;
    Callback overrideAction;
};

}  // namespace com::brenk::merge_game
