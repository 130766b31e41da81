#include "game/events/active/ActiveEventManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/events/active/ActiveEventAnalyticEventHelper.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/events/active/ActiveEventPopUps.h"
#include "game/events/active/EventDataManager.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventManager)

// On the island events begin once the lessons are over. On an isle its event begins at once, as the lessons there are
// part of it.
void ActiveEventManager::OnStarted() {
    if (EventDataManager::Instance) {
        AreaManager::Instance->RegisterOnItemDone({this, &ActiveEventManager::AddPoint});
        return StartActiveEvents();
    }
    Tell(&TutorialManager::RegisteronTutorialOver, {this, &ActiveEventManager::StartActiveEvents});
    if (!isInLesson()) StartActiveEvents();
}

void ActiveEventManager::StartActiveEvents() {
    auto* places = ActiveEventHelper::Instance.Get();
    if (!places || !places->CanActiveEventStart()) return;
    if (!EventDataManager::Instance) places->ReadPlan();  // on an isle the run stays the one whose record is loaded
    for (const auto& event : places->Destinations().activeEvents) event->CloseRunsBefore();
    for (const auto& event : places->Destinations().activeEvents)
        if (!EventDataManager::Instance || event->sceneName == SceneManager::CurrentScene()) TakeUp(event);
    if (!EventDataManager::Instance || !activeEvents.empty()) return;
    if (auto* over = GameplayUIManager::Find<EventCompletedPopUp>()) over->Show();  // an isle without its event
}

// An event that the player can't come back to may have ended while the game was closed: then its end is reported now.
void ActiveEventManager::TakeUp(std::shared_ptr<ActiveEventRemoteAssetData> event) {
    if (!EventDataManager::Instance) event->Settle();
    if (!event->IsAddToCurrentEventData() && !event->ProgressData().IsLastBoatWaiting())
        return ActiveEventAnalyticEventHelper::TellEndIfSpent(event->dataSaveKey, event->activeEventData.eventName);
    auto& made = GameObject::Make(event->dataSaveKey, &object).Add<ActiveEvent>();
    activeEvents.push_back(made);
    made.Init(std::move(event));
}

void ActiveEventManager::AddPoint(const BaseItem* made, DateTime doneAt) {
    for (auto& event : activeEvents)
        event->AddStars(made->MyCell().Position(), made->MyItemID(), made->Level(), doneAt);
}

void ActiveEventManager::OnEventButton(std::string eventId) {
    for (auto& event : activeEvents)
        if (event->EventID() == eventId) event->OnButtonClick();
}

std::string ActiveEventManager::GetEventName() const {
    return activeEvents.empty() ? "NoNameFound" : activeEvents.front()->GetEventTitle();
}

float ActiveEventManager::PartOfRoad() const {
    if (activeEvents.empty()) return 0;
    const RoadProgress& progress = activeEvents.front()->Progress();
    if (progress.IsReachMaxLevel()) return 1;
    return float(progress.GetCurrentIndex() - 1) / float(std::max(progress.GetTotalIndexCount(), 1));
}

// The lessons of other islands go on for days, and keep nobody from sailing.
bool ActiveEventManager::CanEventShowInTravel(const ActiveEventRemoteAssetData& event) {
    const bool isNewcomer = Realm::Here().Island() == GameType::MainGame && isInLesson();
    return Ask(&ActiveEventHelper::CanActiveEventStart) && !isNewcomer && event.IsAddToCurrentEventData();
}

}  // namespace com::brenk::merge_game
