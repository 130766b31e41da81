/*
 * Turns spent energy into gems and keeps the one saved state of the pig: how many gems are in it,
 * when a full one ends and whether it was paid for. Spending leads through Fill to OnFull, which
 * starts the clock and the routine that empties the pig when time is up. A purchase marks it as
 * open, and collecting pays out the gems and empties it. SaveData also tells the listeners, so
 * changes to the state have to end there.
 */
#include "game/shop/piggybank/PiggyBankManager.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/presentation/effects/VFXView.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/piggybank/PiggyBankRewardView.h"
#include "game/shop/piggybank/PiggyBankView.h"

namespace com::brenk::merge_game {

REGISTER(PiggyBankManager)

void PiggyBankManager::Init() {
    constexpr int kLastLevelWithout = 5;
    piggyBankRemoteData = FirebaseRemoteConfig::GetRemoteData("PiggyBankConfig", piggyBankRemoteData);
    if (const auto& saved = DataManager::Instance->GetPiggyBankData()) FromText(*saved, data);
    // A target of 0 is ruled out because an empty pig would then count as full. The level is
    // looked at only here, so a player who reaches level 6 gets the pig with the next Init.
    isThere = piggyBankRemoteData.isPiggyBankActive && piggyBankRemoteData.finalGemTargetCount > 0 &&
              DataManager::Level().Value() > kLastLevelWithout;
    onChange.Raise();
    // Gems that were opened but not collected are offered again, even if the pig has been switched
    // off since; that is why this comes before the return.
    if (IsOpen()) GameplayUIManager::Instance->ShowView<PiggyBankRewardView>();
    if (!isThere) return;
    DataManager::Energy().RegisterOnCurrencySpendEvent({this, &PiggyBankManager::SetCurrentGemCount});
    if (IsPiggyBankFull()) waiting.StartOnce(WaitForEnd());  // one whose time is over is empty now
    if (IsPiggyBankFull() && Ask(&Greetings::BringsOnlyNews))
        Tell(&Greetings::Invite, "pig", data.endTime.End(), Callback{this, &PiggyBankManager::ShowPig});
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
    // Filled lies between 0 and 1, so the index stays in range. With five pictures a half full pig
    // gets index 2, and the last picture is kept for a full one.
    return looks.empty() ? Picture() : looks[size_t(Filled() * float(looks.size() - 1))];
}

void PiggyBankManager::SetCurrentGemCount(int energySpent, vec3 position) {
    if (!IsPiggyBankFull()) Fill(energySpent, position);
    // Asked anew, because Fill may just have filled it. Energy spent while it is already full
    // comes here, too.
    if (IsPiggyBankFull()) OnFull();
}

// Energy that a discount saves counts, too.
void PiggyBankManager::Fill(int energySpent, vec3 position) {
    constexpr int kEnergyForGem = 5;
    if (const auto* discount = BoosterEventManager::Running<EnergyDiscount>())
        energySpent = discount->GetFullEnergy(energySpent);
    // What is left of the division is lost: 12 energy bring 2 gems, and 4 bring none.
    const int gained = energySpent / kEnergyForGem;
    if (gained == 0) return;
    data.currentGemCount = std::min(data.currentGemCount + gained, Target());
    SaveData();
    if (const auto* effects = GameplayUIManager::Find<VFXView>())
        effects->piggyBankGemsAnimation->StartAnimation(position, gained);
}

// The first pig waits for ever. So that nobody misses a full one, its window opens by itself, but only once until the
// player leaves the island. Where windows open only for somebody who has just arrived, it waits for the next start.
void PiggyBankManager::OnFull() {
    // Without the look at HasEnd, each further spending of energy would start the time of a full
    // pig afresh.
    if (data.isTutorialComplete && !HasEnd()) {
        data.endTime.Begin(piggyBankRemoteData.endTimeInSeconds);
        SaveData();
    }
    waiting.StartOnce(WaitForEnd());
    if (!isPiggyBankViewShow && !isLessonRunning() && !Ask(&Greetings::BringsOnlyNews)) ShowPig();
}

void PiggyBankManager::ShowPig() {
    isPiggyBankViewShow = true;
    GameplayUIManager::Instance->ShowView<PiggyBankView>();
}

Routine PiggyBankManager::WaitForEnd() {
    // The loop also ends when the pig is emptied by collecting. It looks before it waits, so a pig
    // whose time ran out earlier is emptied without delay.
    while (IsPiggyBankFull()) {
        if (IsOver()) {
            ResetPiggyBank();
            GameplayUIManager::Instance->HideView<PiggyBankView>();
        }
        co_await Seconds(1);
    }
}

// Gems that were paid for stay until they are collected.
bool PiggyBankManager::IsOver() const {
    return data.isTutorialComplete && IsPiggyBankFull() && HasEnd() && data.endTime.IsOver() && !IsOpen();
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
    // If an opened pig still waits to be collected, the new gems are added: 600 and 600 make 1200.
    // Otherwise the larger number counts, so a pig that was emptied during the payment still
    // brings the 600 that were agreed.
    data.currentGemCount = IsOpen() ? data.currentGemCount + gems : std::max(data.currentGemCount, gems);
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
    // This comes last: it sets the count to 0, which had to be paid out before, and saves the
    // flags set above.
    ResetPiggyBank();
}

}  // namespace com::brenk::merge_game
