#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"
#include "game/events/timed/passive/PassiveEventRecords.h"
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"
#include "game/goals/quests/QuestConfig.h"
#include "game/presentation/hud/MainView.h"
#include "tests/runner/Words.h"

// What stands around the island.

using namespace com::brenk::merge_game;

namespace {

std::shared_ptr<QuestConfig> QuestFor(int id, int itemID, int level, int count) {
    auto quest = std::make_shared<QuestConfig>();
    quest->questID = id;
    quest->itemID = itemID;
    quest->itemLevel = level;
    quest->targetCount = count;
    return quest;
}

template <class Record> std::shared_ptr<Record> EventNamed(decltype(Record::eventId) id) {
    auto progress = std::make_shared<Record>();
    progress->eventId = id;
    return progress;
}

void AddQuests(MainView& hud, int count) {
    const int chains[] = {14, 20, 30, 40, 41, 42, 44};
    for (int id = 0; id < count; ++id) hud.AddNewQuest(QuestFor(id, chains[id % 7], 2 + id % 4, 1 + id * 3));
}

// All that features can ever put there at once, with their badges.
void ShowEverything(const Json&) {
    auto& hud = *GameplayUIManager::Find<MainView>();
    AddQuests(hud, 7);
    hud.AddActiveEventButton(EventNamed<ActiveEventRewardProgressData>("Circus"));
    hud.AddPasiveEventButton(EventNamed<EventRewardProgressData>(1));
    hud.AddLeaderBoardButton(EventNamed<LeaderBoardRewardProgressData>(2));
    hud.AddSeasonalEventButton(EventNamed<SeasonalEventRewardProgressData>("Summer"));
    hud.SetTreasureTrainButton(true);
    for (int type = 0; type < 7; ++type) hud.AddBoosterEventButton(type);
    for (int offer = 0; offer < 3; ++offer) hud.AddOfferButton(offer, Template("views/IAPOfferViewButton"));
    for (const char* fixed : {"OfferButtunPerent/decoyOfferButton", "OfferButtunPerent/permanentOfferButton",
                              "boosterEventButtonParent/boosterEventAddButton"}) {
        GameObject& button = *hud.object.Child(Text("Edges/", fixed));
        button.SetActive(true);
        button.SetAsLastSibling();
    }
    hud.SetPiggyBankButton(true);

    hud.SetDailyTaskButtonUI(true, false);
    hud.SetMarketNotification(true);
    hud.SetTravelNotification(true);
    hud.SetNotificationOnActiveEventButton("Circus", true);
    hud.SetNotificationOnPasiveEventButton(1, true);
    hud.SetNotificationOnLeaderBoardButton(2, false, true);
    hud.SetRankNumberLeaderBoardButton(2, 11, true);

    // What their owners will write and draw on them
    const char* boosters[] = {"gnome hammer", "timer", "butterfly", "frying pan", "energy", "corn cob", "basket"};
    int booster = 0;
    for (auto* button : hud.object.GetAllBelow<BoosterEventButton>())
        button->object.Child("logo")->Get<Image>()->picture = Picture(boosters[booster++ % 7]);
    for (Label* label : hud.object.GetAllBelow<Label>())
        if (label->object.name == "timerText" && label->text.empty()) label->text = "2d:04h";
}

void ShowQuests(const Json& count) { AddQuests(*GameplayUIManager::Find<MainView>(), count.Int()); }

const AddWords kHud({.steps = {{"all buttons", ShowEverything}, {"quests", ShowQuests}}});

}  // namespace
