#pragma once

#include "game/core/views/BaseView.h"
#include "game/events/active/ActiveEventButton.h"
#include "game/events/timed/boosters/BoosterEventButton.h"
#include "game/events/timed/leaderboard/LeaderBoardButton.h"
#include "game/events/timed/passive/PasiveEventButton.h"
#include "game/events/timed/seasonal/SeasonalEventButton.h"
#include "game/goals/find/MainUIPointer.h"
#include "game/presentation/hud/KeyedButtons.h"
#include "game/shop/offers/IAPOfferViewButton.h"

namespace com::brenk::merge_game {

class PiggyBankButton;
class QuestUIItem;
class TreasureTrainButton;
class TutorialObjectActivator;
struct QuestConfig;

// What stands around the island all the time: the quests, the buttons that open windows, and those that come and go
// with events and offers. Each feature tells it what to show of it; it keeps nothing of the game itself.
class MainView : public BaseView {
public:
    bool showsAllButtons = false;  // those as well whose view isn't there: for who wants to see them together

    void OnStarted() override;

    // The quests. The newest one stands on top, and is the last one in the list.
    void AddNewQuest(const std::shared_ptr<QuestConfig>& questConfig);
    void RemoveQuest(const QuestConfig& questConfig);
    QuestUIItem* GetQuestUiItem(const QuestConfig& questConfig) const;
    std::shared_ptr<QuestConfig> GetLastQuestItem() const;
    void SetQuestBackGround();

    // What the buttons do.
    void OnDailyTaskButtonClick();
    void OnDiscoveryButtonClick();
    void OnOrderButton();
    void OnInventoryButton();
    void OnMarketButtonClick();
    void OnBoosterAddButtonClick();
    void OnPermanentOfferButtonClick();
    void OnPiggyBankButtonClick();
    void OnTravelButtonClick();
    void OnRestoreButtonClick();
    void OnRemoveButton();
    void OnDeveloperViewClick();
    void ShowInterstitialAd();

    // Their badges.
    void SetDailyTaskButtonUI(bool isGreenIconActive, bool isRedIconActive);
    void SetDiscoveryNotification(int itemId, int itemLevel);
    bool CanShowNotificationOnDiscovery() const;
    void SetMarketNotification(bool isActive);
    void SetOrderNotification();
    void SetTravelNotification(bool isActive);  // something waits elsewhere

    // The buttons of events. What is earned for an event flies to the place that `Get...Trasform` answers.
    void AddActiveEventButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress);
    void RemoveActiveEventButton(const std::string& eventId) { activeEventButtons.Remove(eventId); }
    void SetNotificationOnActiveEventButton(const std::string& eventId, bool canShow);
    GameObject* GetEventButtonTrasform(const std::string& eventID) const;

    void AddPasiveEventButton(const std::shared_ptr<EventRewardProgressData>& progress);
    void RemovePasiveEventButton(int eventId) { pasiveEventButtons.Remove(eventId); }
    void SetNotificationOnPasiveEventButton(int eventId, bool canShow);
    void SetPassiveEventButton(int eventID);  // its progress has changed
    GameObject* GetEventButtonTrasform(int eventID) const;

    void AddLeaderBoardButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress);
    void RemoveLeaderBoardButton(int eventId) { leaderBoardButtons.Remove(eventId); }
    void SetNotificationOnLeaderBoardButton(int eventId, bool canShow, bool isShowRedNotification);
    void SetRankNumberLeaderBoardButton(int eventId, int rankNumber, bool isUnlockLeaderboard);
    GameObject* GetLeaderBoardButtonTrasform(int eventID) const;

    void AddSeasonalEventButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress);
    void RemoveSeasonalEventButton(const std::string& eventId) { seasonalEventButtons.Remove(eventId); }
    void SetNotificationOnSeasonalEventButton(const std::string& eventId, bool canShow);

    void AddBoosterEventButton(int boosterEventType);
    void RemoveBoosterEventButton(int boosterEventType) { boosterEventButtons.Remove(boosterEventType); }
    void SetBoosterEventAddButton(bool isActive);

    void SetTreasureTrainButton(bool isActive);

    // The buttons of offers.
    void AddOfferButton(int offerID, const Template& look);
    void RemoveOfferButton(int offerId);
    void SetDecoyOfferButton();
    void SetPermanentOfferButton(bool isActive);
    void SetPiggyBankButton(bool isActive);
    PiggyBankButton* GetPiggyBankButton() const { return piggyBankButton.Get(); }

    // For those who guide the player.
    void SetTutorialButton(int tutorialId, int tutorialStep);
    void SetRestoreButton(int tutorialId = 0, int level = 0);
    Rect* GetPointer(MainUIPointer pointerType) const { return pointers.Get(pointerType).Get(); }
    void OnAreaUnlock(int) {}

    FIELDS_OF(BaseView, showsAllButtons, questItemPrefab, questUIItemParent, questBackground, questScrollRect, pointers,
              dailyTaskExclamationMarkAnimationView, discoveryExclamationMarkAnimationView,
              marketExclamationMarkAnimationView, orderExclamationMarkAnimationView, travelMarkAnimationView,
              inventoryMarkAnimationView, objectActivators, addItemButtons, buttonPerent, pasiveEventButton,
              activeEventButton, leaderboardButton, seasonalEventButton, treasureTrainButton, boosterEventButton,
              boosterEventButtonParent, boosterEventAddButton, OfferButtunPerent, decoyOfferButton,
              permanentOfferButton, restoreButton, piggyBankButton)
    OPERATIONS(OnDailyTaskButtonClick, OnDiscoveryButtonClick, OnOrderButton, OnInventoryButton, OnMarketButtonClick,
               OnBoosterAddButtonClick, OnPermanentOfferButtonClick, OnPiggyBankButtonClick, OnTravelButtonClick,
               OnRestoreButtonClick, OnRemoveButton, OnDeveloperViewClick, ShowInterstitialAd)

private:
    void SetQuest();
    QuestUIItem& MakeQuestItem(const std::shared_ptr<QuestConfig>& questConfig);
    bool IsListed(const std::shared_ptr<QuestConfig>& questConfig) const;
    void RefreshFixedOffers();

    Template questItemPrefab;
    Ref<Rect> questUIItemParent;
    Ref<GameObject> questBackground;
    Ref<ScrollView> questScrollRect;
    std::vector<Ref<QuestUIItem>> questUiItems;  // in the order in which they came

    OrderedMap<MainUIPointer, Ref<Rect>> pointers;
    std::vector<Ref<TutorialObjectActivator>> objectActivators;

    // A button whose feature isn't there is gone, and its badge with it.
    Ref<ExclamationMarkAnimationView> dailyTaskExclamationMarkAnimationView;
    Ref<ExclamationMarkAnimationView> discoveryExclamationMarkAnimationView;
    Ref<ExclamationMarkAnimationView> marketExclamationMarkAnimationView;
    Ref<ExclamationMarkAnimationView> orderExclamationMarkAnimationView;
    Ref<ExclamationMarkAnimationView> travelMarkAnimationView;
    Ref<ExclamationMarkAnimationView> inventoryMarkAnimationView;

    Ref<Rect> buttonPerent;
    Template pasiveEventButton, activeEventButton, leaderboardButton, seasonalEventButton;
    KeyedButtons<PasiveEventButton, &PasiveEventButton::eventID> pasiveEventButtons;
    KeyedButtons<ActiveEventButton, &ActiveEventButton::eventID> activeEventButtons;
    KeyedButtons<LeaderBoardButton, &LeaderBoardButton::eventID> leaderBoardButtons;
    KeyedButtons<SeasonalEventButton, &SeasonalEventButton::eventID> seasonalEventButtons;
    Ref<TreasureTrainButton> treasureTrainButton;

    Template boosterEventButton;
    Ref<Rect> boosterEventButtonParent;
    Ref<GameObject> boosterEventAddButton;
    KeyedButtons<BoosterEventButton, &BoosterEventButton::boosterEventType> boosterEventButtons;

    Ref<Rect> OfferButtunPerent;
    KeyedButtons<IAPOfferViewButton, &IAPOfferViewButton::offerID> IAPButtons;
    Ref<GameObject> decoyOfferButton;
    Ref<GameObject> permanentOfferButton;
    Ref<GameObject> restoreButton;
    Ref<GameObject> addItemButtons;  // for developers
    Ref<PiggyBankButton> piggyBankButton;
};

}  // namespace com::brenk::merge_game
