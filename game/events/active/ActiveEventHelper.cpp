#include "game/events/active/ActiveEventHelper.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/MessageView.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/ads/AdManager.h"
#include "game/services/content/AddressableManager.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventHelper)

void ActiveEventHelper::OnCreated() {
    Manager::OnCreated();
    TimeManager::Instance->RegisterOnTimerPause({this, &ActiveEventHelper::OnAway});
    Device::onFocus.Add({this, &ActiveEventHelper::OnFocus});
    AddressableManager::LoadAssetAsync<ActiveEventRemoteDataConfig>("ActiveEvents",
                                                                    {this, &ActiveEventHelper::KeepDestinations});
}

void ActiveEventHelper::KeepDestinations(std::shared_ptr<ActiveEventRemoteDataConfig> config) {
    activeEventRemoteDataConfig = config ? config : std::make_shared<ActiveEventRemoteDataConfig>();
    ReadPlan();
    UpdateLastLoadedScene();
    OnLoadingDone();
}

// Phones and computers keep a game open for days. Who comes back after hours finds what has begun meanwhile, as after a
// start. During lessons nothing begins, and nobody is sent away from the till or a film.
void ActiveEventHelper::OnAway(bool isPaused, TimeSpan away) {
    constexpr TimeSpan kLong = TimeSpan::Hours(2);
    if (isPaused || away < kLong || isInLesson()) return;
    if (Ask(&IAPManager::IsPaying) || Ask(&AdManager::IsWatching)) return;
    SceneManager::Instance->RestartGame();
}

// Behind other windows the game goes on, and nothing tells of a pause.
void ActiveEventHelper::OnFocus(bool isHere) {
    const auto left = std::exchange(leftAt, isHere ? std::nullopt : std::optional(TimeManager::Now()));
    if (isHere && left) OnAway(false, TimeManager::Now() - *left);
}

// A remembered scene that is no longer open gives way to the main game.
void ActiveEventHelper::UpdateLastLoadedScene() {
    if (!IsActiveSceneAvailable(SceneManager::CurrentScene()))
        SceneManager::SetCurrentScene(BuildInSceneName::GAMEPLAY_SCENE);
}

bool ActiveEventHelper::IsActiveSceneAvailable(const std::string& sceneName) const {
    const auto event = Destinations().GetActiveEventRemoteAssetData(sceneName);
    const bool isOpen = !event || (event->sceneName == sceneName && event->IsAddToCurrentEventData() &&
                                   event->activeEventData.HasBegun());
    return isOpen && Content::Has("scenes/" + sceneName);
}

// --- Travelling: leave, load what is needed there, enter ---

void ActiveEventHelper::Travel(const std::string& sceneName, std::shared_ptr<ActiveEventRemoteAssetData> event) {
    if (std::exchange(isTravelling, true)) return;
    auto* content = AddressableManager::Instance.Get();
    const auto keys =
        event ? event->GetBundleList() : content->RemoteData().GetRemoteData(sceneName).GetRemoteAssetKey();
    const Callback leave{this, [=, this] { Leave(sceneName); }};
    const Callback giveUp{this, &ActiveEventHelper::OfferMainGame};
    const auto take = [=](bool isKnown, int64_t bytes) {
        if (!isKnown) return giveUp();
        if (bytes <= 0) return leave();
        content->DownloadBundleData(keys, bytes, leave, giveUp);
    };
    content->AskWhatIsMissing(keys, {this, take});
}

void ActiveEventHelper::Leave(const std::string& sceneName) {
    if (!Content::Has("scenes/" + sceneName)) return OfferMainGame();
    Start(Unload(sceneName));
}

// The island stays in sight until the sea lies over it.
Routine ActiveEventHelper::Unload(std::string sceneName) {
    if (auto* loading = ResourceManager::Instance->GetLoadingView()) {
        loading->ShowVoyage(Destinations().PlaceOf(SceneManager::CurrentScene()), Destinations().PlaceOf(sceneName));
        while (loading->IsVoyage() && loading->HideCalled()) co_await NextFrame();
    }
    SceneManager::Instance->UnloadLastLoadedScene({this, [=, this] { Enter(sceneName); }});
}

void ActiveEventHelper::Enter(const std::string& sceneName) {
    ResourceManager::Instance->UnloadLocalBundles();
    SceneManager::Instance->LoadScene(sceneName, {this, &ActiveEventHelper::Arrive});
}

void ActiveEventHelper::Arrive() {
    isTravelling = false;
    if (auto* loading = ResourceManager::Instance->GetLoadingView()) loading->Hide();
}

void ActiveEventHelper::OfferMainGame() {
    Arrive();
    auto* message = GameplayUIManager::Find<MessageView>();
    if (!message) return;
    const auto leave = [this] { Travel(BuildInSceneName::GAMEPLAY_SCENE); };
    message->Show("Way barred", "Way barred help", true, {{ButtonType::GreenButton, "Ok", {this, leave}}});
}

}  // namespace com::brenk::merge_game
