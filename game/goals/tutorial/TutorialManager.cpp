/*
 * Keeps one position, a tutorial and a step, that decides which lessons are past, and saves it
 * whenever it changes. OnCreated loads it and collects the tutorials below the object; OnStarted
 * then either begins the game anew or lets InitAllTutorials resume the remembered tutorial. From
 * there the tutorials report back, through SetCurrentTutorial when one begins or ends and
 * SaveTutorialStep as it moves on. After MakeTutorialPlayed every step counts as complete.
 */
#include "game/goals/tutorial/TutorialManager.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/info/BaseItemPopup.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerDataConstant.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/views/BaseView.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(TutorialManager)

namespace {

// Initialising this constant hands over the answers to the three questions of Lessons.h. Each `&&`
// goes on only if the `Is` before it returned true.
const bool kKnowsLessons = isInLesson.Is([] { return !TutorialManager::IsOver(); }) && isLessonRunning.Is([] {
    return Ask(&TutorialManager::IsTutorialRunning);
}) && isLessonAhead.Is([](Lesson lesson, int step) { return !TutorialManager::IsPast(int(lesson), step); });

bool IsOnMainIsland() { return Realm::Here().Island() == GameType::MainGame; }

// A place without a name is the main island, or a board that is remembered under the name of its record.
std::string NameOf(const std::string& place) {
    return place.empty() && !IsOnMainIsland() ? Realm::Here().SaveKey() : place;
}

}  // namespace

// --- Where the player stands ---

void TutorialManager::OnCreated() {
    Manager::OnCreated();
    if (Instance != this) return;
    for (TutorialMono* one : object.GetAllBelow<TutorialMono>()) tutorialMonos.push_back(*one);
    tutorialServerData = TutorialServerData::Saved(NameOf(Place()));
    // Without lessons this counts as played in memory only; the flag in the record stays as it
    // was.
    isTutorialPlayed = !HasLessons() || tutorialServerData.isTutorialPlayed;
    if (!isTutorialPlayed && IsExperienced()) MakeTutorialPlayed();
}

bool TutorialManager::HasLessons() const { return DataManager::Instance->StartTutorial; }

bool TutorialManager::IsExperienced() const {
    const XP* experience = Realm::Here().OwnExperience();
    return experience && experience->level->Value() >= levelOfTheExperienced;
}

void TutorialManager::OnStarted() {
    // At 0 there is no progress that a new version could upset, so the current version is simply
    // adopted. Further on, a differing version restarts the game on the main island only; on other
    // boards InitAllTutorials takes the new version over and goes on.
    const bool isAtBeginning = OrderOf(tutorialServerData.tutorialId, tutorialServerData.tutorialStep) == 0;
    if (isAtBeginning) SetCanRestartTuroial(tutorialVersion);
    if (!isTutorialPlayed) {
        if (IsOnMainIsland() && tutorialServerData.tutorialVersion != tutorialVersion) return RestartGame();
        Log("InitAllTutorials");
        InitAllTutorials();
    }
}

bool TutorialManager::IsTutorialStepComplete(int tutorialId, int tutorialStepId) const {
    // The remembered step itself is still open. At tutorial 2, step 3 the position is 203: step 2
    // (202) is complete, step 3 isn't. The order holds only while step numbers stay below 100.
    return isTutorialPlayed || OrderOf(tutorialId, tutorialStepId) <
                                   OrderOf(tutorialServerData.tutorialId, tutorialServerData.tutorialStep);
}

bool TutorialManager::IsTutorialMyTutorialRuuning(int tutorialId) const {
    return currentTutorial && currentTutorial->TutorialId() == tutorialId;
}

bool TutorialManager::IsTutorialMyTutorialStepRuuning(int tutorialId, int stepId) const {
    return IsTutorialMyTutorialRuuning(tutorialId) && currentTutorial->CurrentStep() == stepId;
}

// Land may open, and begin a tutorial, while another one still talks. An item's open popup would be in the way.
void TutorialManager::SetCurrentTutorial(TutorialMono* tutorial) {
    // Only a successor breaks the current one off; null comes from a tutorial that has ended by
    // itself and gives up its place.
    if (currentTutorial && tutorial) currentTutorial->BreakOff();
    if (tutorial) BaseItemPopup::HideItemLastView();
    currentTutorial = tutorial;
}

void TutorialManager::SaveTutorialStep(int tutorialID, int step) {
    tutorialServerData.tutorialId = tutorialID;
    tutorialServerData.tutorialStep = step;
    SavePosition();
}

void TutorialManager::SetCanRestartTuroial(int version) {
    tutorialServerData.tutorialVersion = version;
    SavePosition();
}

void TutorialManager::SavePosition() {
    const std::string name = NameOf(Place());
    tutorialServerData.Save(name);
    PlayerPrefbsHelper::SetString(name + PlayerDataConstant::TUTORIAL_DATA_KEY, ToText(tutorialServerData));
}

// --- From the first tutorial to the last ---

// Tutorials before the remembered one are over. The remembered one goes on first, even if another one's time has come.
void TutorialManager::InitAllTutorials() {
    SetCanRestartTuroial(tutorialVersion);
    // A copy, because a tutorial that starts writes its own step into tutorialServerData, while
    // the comparisons and the resumed step must keep to the loaded position.
    const merge_game::TutorialServerData saved = tutorialServerData;
    for (auto& one : tutorialMonos)
        if (one->TutorialId() == saved.tutorialId) currentTutorial = one;
    for (auto& one : tutorialMonos)
        if (one->TutorialId() >= saved.tutorialId) one->Init();
    // Emptied before the start, or SetCurrentTutorial would find this same tutorial as the current
    // one and break it off.
    if (const auto left = std::exchange(currentTutorial, nullptr)) left->StartTutorial(saved.tutorialStep);
}

void TutorialManager::NextStep(int tutorialId) {
    const auto isIt = [=](auto& one) { return one->TutorialId() == tutorialId; };
    if (const auto at = std::ranges::find_if(tutorialMonos, isIt); at != tutorialMonos.end()) (*at)->MoveToNextStep();
}

void TutorialManager::OnTutorialStepStart(int tutorialId, int step) {
    onTutorialStepStart.Raise(tutorialId, step);
    TellOfStep(tutorialId, step);
}

void TutorialManager::TellOfStep(int tutorialId, int step) {
    Tell(&AnalyticsEventManager::LogEvent_TutorialStepEvent, tutorialId, step);
}

void TutorialManager::MakeTutorialPlayed() {
    isTutorialPlayed = tutorialServerData.isTutorialPlayed = true;
    for (auto& one : tutorialMonos) one->StopListening();
    SavePosition();
    OnPlayed();
}

void TutorialManager::OnPlayed() {
    CoroutineRunner::instance().Wait(10, {this, &TutorialManager::OnTutorialOver});
    Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Tutorial_Finisher", "Aud_Tutorial_Finisher___");
    Log("finishTutorial");
}

void TutorialManager::RegisteronTutorialOver(Callback callback) {
    if (!isTutorialPlayed) onTutorialOver.Add(std::move(callback));
}

// --- A new version of the tutorial ---

// Who was in the middle of an old version begins the game anew. In the cloud, too, the new game replaces the old one.
void TutorialManager::RestartGame() {
    // Read before the progress is deleted and put back afterwards, so that the opening isn't
    // forgotten with the rest.
    const bool hasSeenOpening = DataManager::Instance->IsCutScenePlayed();
    PlayerPrefbsHelper::DeleteProgress();
    DataManager::Instance->SetPlayerDataNull();
    tutorialServerData = {};
    // Saves the emptied position together with the current version, so that the next start finds
    // no mismatch.
    SetCanRestartTuroial(tutorialVersion);
    DataManager::Instance->SetCutScenePlayed(hasSeenOpening);
    BaseView::ResetViews();
    SceneManager::Instance->RestartGame();
}

void TutorialManager::FindItemAndSetCamera(int itemId, int level) {
    const auto cells = AreaManager::Instance->FindItemCell(itemId, level);
    // With several such items the first cell found wins; with none the camera stays where it is.
    if (!cells.empty()) CameraMovement::Instance->SetCameraPosition(cells.front()->Position());
}

}  // namespace com::brenk::merge_game
