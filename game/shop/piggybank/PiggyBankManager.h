#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

// How the piggy bank works, as decided away from the device.
struct PiggyBankRemoteData {
    bool isPiggyBankActive = false;
    int gemMilestoneCount = 0;  // above 0: so many gems can be bought before it is full
    int finalGemTargetCount = 600;
    std::string productId;
    int endTimeInSeconds = 900;  // that it stays full
    FIELDS(isPiggyBankActive, gemMilestoneCount, finalGemTargetCount, productId, endTimeInSeconds)
};

// What is remembered of the piggy bank.
struct PiggyBankSaveData {
    bool isTutorialComplete = false;  // the first one, which is small and free, has been opened
    int currentGemCount = 0;
    Countdown endTime;  // of the full one; the earliest date: not set
    bool isRewardCollected = false;
    bool isPurchased = false;  // it was opened
    FIELDS(isTutorialComplete, currentGemCount, endTime, isRewardCollected, isPurchased)
};

// A pig that finds a gem for every five energy the player uses. The first one is opened for nothing, all others for
// money; who doesn't want that finds it empty again after a while.
class PiggyBankManager : public Manager<PiggyBankManager> {
public:
    void Init();

    void SetCurrentGemCount(int energySpent, vec3 position);
    void PuchaseSuccessfully(int gems);  // it opens, with at least what was agreed
    void PiggyBankBreakSuccessfully();   // its gems are the player's
    void ResetPiggyBank();

    bool IsThere() const { return isThere; }  // the player has come that far
    int CurrentGemCount() const { return data.currentGemCount; }
    int Target() const;
    bool IsPiggyBankFull() const { return CurrentGemCount() >= Target(); }
    bool CanBeOpened() const;
    float Filled() const { return Clamp01(float(CurrentGemCount()) / float(std::max(Target(), 1))); }
    Picture Look() const;
    Countdown GetEndTime() const { return data.endTime; }
    bool IsTutorialComplete() const { return data.isTutorialComplete; }
    const merge_game::PiggyBankRemoteData& PiggyBankRemoteData() const { return piggyBankRemoteData; }

    // Called when there is more or less in it, and when it is full again or no longer.
    void RegisterOnChange(Callback callback) { onChange.Add(std::move(callback)); }

    void OnStarted() override { Init(); }

    FIELDS_OF(Manager<PiggyBankManager>, piggyBankRemoteData, looks)

private:
    void Fill(int energySpent, vec3 position);
    void OnFull();
    void ShowPig();
    void SaveData();
    Routine WaitForEnd();
    bool IsOver() const;
    bool HasEnd() const { return data.endTime.End() != DateTime(); }
    bool IsOpen() const { return data.isPurchased && !data.isRewardCollected; }  // its gems wait to be collected

    merge_game::PiggyBankRemoteData piggyBankRemoteData;
    std::vector<Picture> looks;  // from nearly empty to full
    PiggyBankSaveData data;
    bool isThere = false;
    bool isPiggyBankViewShow = false;  // it has opened by itself
    Listeners<> onChange;
    RoutineRun waiting;
};

}  // namespace com::brenk::merge_game
