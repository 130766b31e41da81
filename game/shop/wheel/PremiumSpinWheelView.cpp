/*
 * Runs the premium wheel from payment to the next deal. A press on the button checks the turn and
 * takes the price, StartTurn draws and grants the reward, and GoOn shows it after the wheel has
 * landed. Then DealAnew lays out the next turn, or the window hides if none is left. The shop's
 * manager holds the progress, while the view remembers only which turn it has shown.
 */
#include "game/shop/wheel/PremiumSpinWheelView.h"

#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/story/DailogueCharacterView.h"
#include "game/presentation/effects/Give.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/energy/EnergyView.h"

namespace com::brenk::merge_game {

REGISTER(PremiumSpinWheelView)
REGISTER(PremiumSpinWheelSign)

namespace {

EnergyShopManager& Shop() { return *EnergyShopManager::Instance; }
const PremiumSpinWheelRemoteConfigData& Turns() { return Shop().PremiumSpinConfig(); }

}  // namespace

void PremiumSpinWheelView::Init() {
    WheelView::Init();
    DailogueCharacterView::Place(characterName, *characterParent, CharacterPosition::Left, characterAnimationName);
}

void PremiumSpinWheelView::Show(Callback action, bool isForceShow) {
    // Does nothing without a manager or a turn on offer, since the code behind it uses both
    // unchecked.
    if (EnergyShopManager::Instance && Shop().PremiumSpinTurn() >= 0) WheelView::Show(std::move(action), isForceShow);
}

void PremiumSpinWheelView::OnShowStart() {
    WheelView::OnShowStart();
    // A deal cut short may have left the slots shrunk or turned, so its tweens are stopped before
    // scale and rotation are reset.
    for (GameObject* moved : {slotParent.Get(), &spinButton->object}) {
        Tweens::KillAllOf(*moved);
        moved->SetLocalScale(vec3(1));
        moved->SetLocalRotation(vec3(0));
    }
    ShowSections();
}

void PremiumSpinWheelView::OnHideStart() {
    WheelView::OnHideStart();
    visit->Leave();
}

void PremiumSpinWheelView::ShowSections() {
    // Needs a turn on offer, as the sections are used without a null check. The turn is remembered
    // so that a press can tell whether the display is out of date.
    const int turn = shownTurn = Shop().PremiumSpinTurn();
    const auto& sections = *Turns().SectionsOf(turn);
    for (int section = 0; section < Turns().kSections; ++section) {
        const Reward* reward = sections.Find(section);
        SpinWheelSlot& slot = *spinWheel->Slot(section);
        // A turn may fill fewer than eight sections; the slots of the others are switched off.
        slot.object.SetActive(reward);
        if (reward)
            slot.Show(reward->IsEnergy() ? PictureOf(reward->iconId) : reward->Things().front().GetRewardSprite(),
                      reward->amount);
    }
    remainingTurnText->SetParameter(0, Text(Turns().defaultTurns - turn));
    spinButton->object.Need<PriceButton>().Ask(Counted::Gems, Turns().gemsCostList[size_t(turn)]);
}

// --- A turn ---

// Midnight may have dealt a new set: nobody pays for other sections than he sees.
void PremiumSpinWheelView::OnGemsSpinButtonClick() {
    const int turn = Shop().PremiumSpinTurn();
    if (turn < 0) return Hide();
    if (turn != shownTurn) return ShowSections();
    // Counted ahead of StartTurn, whose draw uses the number of sets to look up fixed wins.
    if (turn == 0) Shop().CountPremiumSpinSet();
    const int price = Turns().gemsCostList[size_t(turn)];
    if (price == 0) return StartTurn();
    DataManager::Gems().Add(-price, {this, &PremiumSpinWheelView::StartTurn});
}

// What the turn brings is given with the price, and seen when the wheel has landed.
void PremiumSpinWheelView::StartTurn() {
    const int turn = Shop().PremiumSpinTurn(), section = Turns().Draw(Shop().PremiumSpinTotalAttempts(), turn);
    // Turn and reward are kept as copies because CountPremiumSpinTurn moves the shop on, and
    // PremiumSpinTurn no longer answers with the turn being played.
    const Reward reward = Turns().SectionsOf(turn)->at(section);
    Shop().CountPremiumSpinTurn();
    reward.IsEnergy() ? CurrencyOf(Counted::Energy).Add(reward.amount) : visit->Keep(reward.Things());
    Tell(&AnalyticsEventManager::LogEvent_PremiumSpin_GemsSpend, turn, turn > 0 ? "Yes" : "No");
    // This turn is already used: the first of three, turn 0, leaves 3 - 0 - 1 = 2.
    remainingTurnText->SetParameter(0, Text(Turns().defaultTurns - turn - 1));
    Turn(section, {this, [=, this] { Start(GoOn(section, reward)); }});
}

Routine PremiumSpinWheelView::GoOn(int section, Reward reward) {
    const Ref<SpinWheelSlot> slot = spinWheel->Slot(section);
    if (!reward.IsEnergy()) visit->Show(reward.Things(), *slot);
    co_await Seconds(0.25f);
    // The energy was credited in StartTurn; adding it here again would pay twice.
    if (reward.IsEnergy()) Fly(Counted::Energy, reward.amount, slot->object);
    SoundManager::Play(SFXType::SpinWheelReward);
    claimEffect->Restart();
    co_await Seconds(2);
    // The shop has moved on since StartTurn, so this asks about the next turn, not the one just
    // won.
    if (Shop().PremiumSpinTurn() >= 0)
        co_await DealAnew();
    else
        Hide();
}

// The sections are drawn into the hub, and others come out.
Routine PremiumSpinWheelView::DealAnew() {
    constexpr float kGather = 1.2f, kDeal = 0.6f;
    const Curve deal({{0, 0, 3}, {0.7f, 1.12f, 0}, {1, 1, 0}});
    upgradeEffect->Restart();
    // The full turn lasts 1.8 seconds, as long as shrinking and growing together. The sections are
    // exchanged between the two, while the slots are at 0.15 of their size.
    TurnTo(slotParent, {0, 0, 360}, kGather + kDeal).With(Ease::OutCubic);
    ShakeRotation(spinButton, kGather + kDeal, 5);
    co_await ScaleTo(slotParent, 0.15f, kGather).With(Ease::InCubic);
    ShowSections();
    co_await ScaleTo(slotParent, 1, kDeal).With(deal);
    // A full turn looks like none, but the stored rotation is set back to 0 before the wheel
    // awaits its next turn.
    slotParent->SetLocalRotation(vec3(0));
    AwaitTurn();
}

// --- The sign ---

Routine PremiumSpinWheelSign::LookEachSecond() {
    // The turn is asked for again each second, so the sign follows when the last one is used or a
    // new set is dealt.
    for (;;) {
        const bool isTurnLeft = Ask(&EnergyShopManager::PremiumSpinTurn) >= 0;
        object.Need<Button>().isInteractable = isTurnLeft;
        label->SetTerm(isTurnLeft ? "Wheel" : "Tomorrow");
        co_await Seconds(1);
    }
}

}  // namespace com::brenk::merge_game
