/*
 * Brings up the main scene in a fixed order and hides the loading view at the end. The season
 * comes first, and the other steps wait, frame by frame, until it is ready. Each step goes through
 * RunStep under a name of its own.
 */
#include "game/travel/GamePlaySceneInitializer.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/passive/PassiveEventManager.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(GamePlaySceneInitializer)

namespace {

// Answers isSceneStarting: true while an initializer exists that hasn't finished, and false in a
// scene that has none.
const bool kKnowsStart = isSceneStarting.Is([] {
    const auto* start = GamePlaySceneInitializer::Instance.Get();
    return start && !start->IsInit();
});

void StartEnergy() {
    CurrencyTimeBaseEnergy& energy = DataManager::Energy();
    // Registered before Init, so that the energy is already listening for the season pass when it
    // starts.
    Tell(&SeasonalEventManager::RegisterOnSeasonalEventPassBuyOrNot,
         {&energy, &CurrencyTimeBaseEnergy::OnSeasonalPass});
    energy.Init();
}

}  // namespace

void GamePlaySceneInitializer::OnStarted() { Start(StartUp()); }

// A step that breaks doesn't keep the player waiting for the others.
Routine GamePlaySceneInitializer::StartUp() {
    RunStep("the start of the season", [] { Tell(&SeasonalEventManager::Init); });
    while (!SeasonalEventManager::IsReady()) co_await NextFrame();
    RunStep("the start of the offers", [] { Tell(&IAPOfferManager::Init); });
    RunStep("the start of the energy", StartEnergy);
    RunStep("the start of the board", [] { AreaManager::Instance->Init(); });
    RunStep("the start of the tournaments", [] { Tell(&LeaderBoardManager::Init); });
    RunStep("the start of the star events", [] { Tell(&PassiveEventManager::Init); });
    // Set before the loading view hides, so that the scene no longer counts as starting once the
    // view goes.
    isInit = true;
    if (auto* loading = ResourceManager::Instance->GetLoadingView()) loading->Hide();
}

}  // namespace com::brenk::merge_game
