/*
 * Lets the player choose between this device's island and the cloud's, in two steps.
 * `DataSyncView` fills both cards and keeps one callback for each choice. Its buttons change
 * nothing yet: they hand the callback to `ProgressOverrideView`, which runs it once the player
 * confirms.
 */
#include "game/services/cloud/DataSyncView.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/text/Constant.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/cloud/PlayfabManager.h"

namespace com::brenk::merge_game {

REGISTER(IslandSummary)
REGISTER(DataSyncView)
REGISTER(ProgressOverrideView)

void IslandSummary::ShowAmounts(const CurrencyDataConfig& amounts) {
    // Levels are stored from zero: a stored 0 is shown as 1.
    level->SetParameter(0, Text(amounts.level + 1));
    coins->text = Text(Constant::CoinIcon, " ", amounts.coin);
    gems->text = Text(Constant::GemsIcon, " ", amounts.gems);
    xp->text = Text(Constant::XPIcon, " ", amounts.xp);
    keys->text = Text(Constant::KeyIcon, " ", amounts.key);
}

void DataSyncView::Show(Callback onCloud, Callback onLocal, bool isShowLocalDataSlot) {
    onCloudSave = std::move(onCloud);
    onLocalSave = std::move(onLocal);
    const PlayfabManager& cloud = *PlayfabManager::Instance;
    const std::string title = isShowLocalDataSlot ? "Two islands" : "Island found";
    titleText->SetTerm(title);
    question->SetTerm(title + " message");
    // Without this device's card the window speaks of a single island that was found, though the
    // hidden card is filled all the same.
    localDataSlot->object.SetActive(isShowLocalDataSlot);
    localDataSlot->ShowAmounts(DataManager::Instance->GetCurrencyData());
    cloudDataSlot->ShowAmounts(cloud.GetData(PlayerDataConstant::CURRENCY_KEY, CurrencyDataConfig()));
    // Whole days only: 0 reads "Less than a day since", 1 "One day since", and 5 "Days since" with
    // the 5 as its parameter.
    const int days = (TimeManager::Now() - cloud.LastLoginTime()).Days();
    lastLogin->SetTerm(days > 1 ? "Days since" : days == 1 ? "One day since" : "Less than a day since");
    lastLogin->SetParameter(0, Text(days));
    ShowMissing();
    Show();
}

// Names the islands that this device has lost: neither the level nor the amounts on its card tell of them.
void DataSyncView::ShowMissing() {
    std::string names;
    // A lost record whose key begins like none of `isles` goes unnamed; without a single name the
    // whole line is hidden.
    for (const std::string& key : DataManager::LostRecords())
        for (const auto& [beginning, name] : isles)
            if (key.starts_with(beginning))
                names += (names.empty() ? "" : ", ") + MergeLocalization::GetTranslate(name);
    missing->object.SetActive(!names.empty());
    missing->SetParameter(0, names);
}

void DataSyncView::OnCloudButton() {
    // `question` is the second window here, not the label of that name. It gets a copy of the
    // callback, so a player who closes it can still press either button.
    if (auto* question = GameplayUIManager::Find<ProgressOverrideView>()) question->Show(true, onCloudSave);
}
void DataSyncView::OnLocalButton() {
    if (auto* question = GameplayUIManager::Find<ProgressOverrideView>()) question->Show(false, onLocalSave);
}

void ProgressOverrideView::Show(bool isServerSync, Callback action) {
    serverToLocalObject->SetActive(isServerSync);
    localToServerObject->SetActive(!isServerSync);
    overrideAction = std::move(action);
    Show();
}

// Taken out before it runs, so one `Show` allows one run, and the action may hide this window or
// show it anew without touching the callback that is running.
void ProgressOverrideView::OnOverrideButton() { std::exchange(overrideAction, {})(); }

}  // namespace com::brenk::merge_game
