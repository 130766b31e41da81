#include "game/shop/piggybank/PiggyBankManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/boosters/BoosterEventManager.h"
#include "game/presentation/effects/VFXView.h"
#include "game/presentation/hud/MainView.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/piggybank/PiggyBankRewardView.h"
#include "game/shop/piggybank/PiggyBankView.h"

namespace com::brenk::merge_game {

REGISTER(PiggyBankManager)

void PiggyBankManager::Init() {
    constexpr int kLastLevelWithout = 5;
    piggyBankRemoteData = FirebaseRemoteConfig::GetRemoteData("PiggyBankConfig", piggyBankRemoteData);
    if (const auto& saved = DataManager::Instance->GetPiggyBankData()) FromText(*saved, data);
    const bool isThere = piggyBankRemoteData.isPiggyBankActive && DataManager::Level().Value() > kLastLevelWithout;
    if (auto* hud = GameplayUIManager::Find<MainView>()) hud->SetPiggyBankButton(isThere);
    if (!isThere) return;

    DataManager::Energy().RegisterOnCurrencySpendEvent({this, &PiggyBankManager::SetCurrentGemCount});
    if (data.isPurchased && !data.isRewardCollected)
        GameplayUIManager::Instance->ShowView<PiggyBankRewardView>();
    else if (IsPiggyBankFull())
        waiting.StartOnce(WaitForEnd());
}

// --- Filling ---

int PiggyBankManager::Target() const {
    constexpr int kFirstTarget = 10;
    return data.isTutorialComplete ? piggyBankRemoteData.finalGemTargetCount : kFirstTarget;
}

bool PiggyBankManager::CanBeOpened() const {
    const int milestone = piggyBankRemoteData.gemMilestoneCount;
    return IsPiggyBankFull() || (milestone > 0 && CurrentGemCount() >= milestone);
}

Picture PiggyBankManager::Look() const {
    return looks.empty() ? Picture() : looks[size_t(Filled() * float(looks.size() - 1))];
}

void PiggyBankManager::SetCurrentGemCount(int energySpent, vec3 position) {
    if (!IsPiggyBankFull()) Fill(energySpent, position);
    if (IsPiggyBankFull()) OnFull();
    SaveData();
}

// What a discount saves counts, too.
void PiggyBankManager::Fill(int energySpent, vec3 position) {
    constexpr int kEnergyForGem = 5;
    if (const auto* discount = BoosterEventManager::Running<EnergyDiscount>())
        energySpent = discount->GetFullEnergy(energySpent);
    const int gained = energySpent / kEnergyForGem;
    data.currentGemCount = std::min(data.currentGemCount + gained, Target());
    const auto* effects = GameplayUIManager::Find<VFXView>();
    if (gained > 0 && effects) effects->piggyBankGemsAnimation->StartAnimation(position, gained);
}

// The first one waits for ever. It opens by itself once, so that nobody misses it.
void PiggyBankManager::OnFull() {
    if (data.isTutorialComplete && data.endTime.End() == DateTime())
        data.endTime.Begin(piggyBankRemoteData.endTimeInSeconds);
    waiting.StartOnce(WaitForEnd());
    if (isPiggyBankViewShow || isInLesson()) return;
    isPiggyBankViewShow = true;
    GameplayUIManager::Instance->ShowView<PiggyBankView>();
}

Routine PiggyBankManager::WaitForEnd() {
    while (IsPiggyBankFull()) {
        if (IsOver()) {
            ResetPiggyBank();
            GameplayUIManager::Instance->HideView<PiggyBankView>();
        }
        co_await Seconds(1);
    }
}

// What was paid for stays until it is collected.
bool PiggyBankManager::IsOver() const {
    return data.isTutorialComplete && IsPiggyBankFull() && data.endTime.End() != DateTime() && data.endTime.IsOver() &&
           !(data.isPurchased && !data.isRewardCollected);
}

void PiggyBankManager::ResetPiggyBank() {
    data.currentGemCount = 0;
    data.endTime = {};
    SaveData();
}

void PiggyBankManager::SaveData() {
    DataManager::Instance->SavePiggyBankData(ToText(data));
    onChange.Raise();
}

// --- Opening ---

void PiggyBankManager::PuchaseSuccessfully(int gems) {
    const bool isOpen = data.isPurchased && !data.isRewardCollected;
    data.currentGemCount = isOpen ? data.currentGemCount + gems : std::max(data.currentGemCount, gems);
    data.isPurchased = true;
    data.isRewardCollected = false;
    SaveData();
    GameplayUIManager::Instance->HideView<PiggyBankView>();
    GameplayUIManager::Instance->ShowView<PiggyBankRewardView>();
}

void PiggyBankManager::PiggyBankBreakSuccessfully() {
    DataManager::Gems().Add(data.currentGemCount);
    data.isRewardCollected = data.isTutorialComplete = true;
    data.isPurchased = false;
    ResetPiggyBank();
}

}  // namespace com::brenk::merge_game
