/*
 * Releases pixies over the board wave by wave, and limits the presents that film pixies offer. One
 * routine sleeps, calls SendWave to choose how many pixies come and of which kinds, then sleeps
 * for as long as SendWave answers. Each group goes out in a Send routine of its own, which adds
 * its pixies as children of this object. The children and the counter of those still coming tell
 * whether a wave is out; while one is, the next is put off. WatchedAd saves the counts that
 * DrawPresents consults for later waves.
 */
#include "game/shop/pixies/PixiHelper.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/board/camera/CameraMovement.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/BaseView.h"
#include "game/core/views/Lessons.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(PixiHelper)

namespace {

constexpr const char* kWatchedPixies = "Ad_PIXI_Data";
constexpr int kFromLevel = 3;  // as it is stored

// Picks with repetition, so one ingredient may come twice. With nothing unlocked the result is
// empty, which a plain Pixi takes as carrying the crop the board has least of.
Rewards DrawIngredients(int count) {
    const auto known = Ask(&InventoryManager::GetUnlockIngredient);
    Rewards drawn;
    for (; count > 0 && !known.empty(); --count) drawn.push_back({Random::Pick(known), 0, 100});
    return drawn;
}

}  // namespace

void PixiHelper::OnStarted() {
    adPixiRemoteConfig = FirebaseRemoteConfig::GetRemoteData("MainGameAdPixiConfig", adPixiRemoteConfig);
    FromText(PlayerPrefbsHelper::GetString(kWatchedPixies, ""), watched);
    visits.Restart(Visit(SecondsToFirstWave()));
}

// --- Waves ---

Routine PixiHelper::Visit(float pause) {
    // SendWave runs in the loop's step, after the pause, so its answer becomes the length of the
    // next wait.
    for (;; pause = SendWave()) co_await Seconds(pause);
}

float PixiHelper::SendWave() {
    constexpr int kFew = 54, kMany = 90;  // of a crop, in pieces of its first level
    struct Wave {
        int pixies;
        float pause;
    };
    // Set anew on each call. If pixies are still out, the routine looks again after 90 seconds,
    // unless NotCollectRemovePixi restarts it sooner.
    isOverdue = IsAnyFlying();
    const auto* store = InventoryManager::Instance.Get();
    const bool isTime = DataManager::Level().Value() >= kFromLevel && !isLessonRunning();
    if (isOverdue || !isTime || !store) return 90;

    const auto crops = store->GetUnlockCrops();
    const auto isAny = [&](auto is) {
        return std::ranges::any_of(crops, [&](int crop) { return is(store->WeightOnBoard(crop)); });
    };
    // The scarcest crop decides first: weights of 54 and 200 bring six pixies, as 54 is still few.
    // Weights of 60 and 91 bring one, and 60 and 90 bring three. With no crop unlocked both tests
    // fail, and three come.
    const Wave wave = isAny([](int weight) { return weight <= kFew; })   ? Wave{6, 90}
                      : isAny([](int weight) { return weight > kMany; }) ? Wave{1, 180}
                                                                         : Wave{3, 120};
    Start(Send(pixiPrefab, wave.pixies, [] { return Rewards(); }));
    SendThoseOfBoosters();
    if (!Ask(&AdManager::IsRewardVideoAvailable)) return wave.pause;
    const Rewards presents = DrawPresents();
    if (!presents.empty()) Start(Send(adPixiPrefab, 1, [=] { return presents; }));
    return wave.pause;
}

void PixiHelper::SpawnPixiWithArrow() {
    Start(Send(taughtPixiPrefab, 3, [] { return Rewards(); }));
}

void PixiHelper::SendThoseOfBoosters() {
    if (const auto* awake = BoosterEventManager::Running<Pixies>())
        Start(Send(energyPixiPrefab, awake->numberOfPixies, [] { return Rewards(); }));
    if (const auto* cooks = BoosterEventManager::Running<IngredientPixies>())
        Start(Send(ingredientPixiPrefab, cooks->pixiesCount,
                   [each = cooks->ingredientPerPixies] { return DrawIngredients(each); }));
}

bool PixiHelper::IsAnyFlying() const {
    // Pixies that are leaving or being destroyed don't count, though they are still children.
    // Those not yet placed are covered by the counter.
    const auto isFlying = [](auto* pixi) { return !pixi->IsLeaving() && !pixi->object.IsDying(); };
    return coming > 0 || std::ranges::any_of(object.GetAllBelow<Pixi>(), isFlying);
}

// While a window is open pixies stand still, so the next one waits, too.
Routine PixiHelper::Send(Template who, int count, std::function<Rewards()> load) {
    // The whole group is counted before the first wait, so a wave counts as out before any pixie
    // is seen. Each is taken off only after it has become a child, which leaves no gap for
    // IsAnyFlying. The load is made once per pixie, so each ingredient pixie draws its own.
    for (coming += count; count > 0; --count, --coming) {
        co_await Until([] { return !BaseView::IsAnyViewOpen(); });
        co_await Seconds(Random::Range(0.5f, 2.f));
        auto& pixi = who.Copy(&object).Need<Pixi>();
        pixi.object.SetPosition(BeginningOfAWay());
        pixi.Init(load());
    }
}

// Beyond the left edge of what the player sees. Of a few ways the one that leads past the fewest things.
vec3 PixiHelper::BeginningOfAWay() {
    // Tries four random heights, a twentieth of the screen's width beyond the left edge. The first
    // place always beats SIZE_MAX, and a tie keeps the earlier one. Without a camera view the
    // origin is returned.
    constexpr int kWays = 4;
    const vec2 least(0, 0.2f), most(100, 1.8f);  // of what a pixie hides as it passes
    const auto* view = CameraMovement::Instance.Get();
    vec3 best(0);
    size_t fewest = SIZE_MAX;
    for (int way = 0; view && way < kWays; ++way) {
        vec3 place(0);
        view->GetHitPoint(place, vec2(-0.05f, Random::Range(0.2f, 0.65f)) * Screen::Size());
        const size_t hidden = Visitor::ThingsBehind(place, least, most);
        if (hidden < fewest) fewest = hidden, best = place;
    }
    return best;
}

// When a wave was due and only waited for the others, it comes as soon as the last of them is gone.
void PixiHelper::NotCollectRemovePixi() {
    // The pixie that goes must already be leaving or dying, or it counts as flying itself and
    // nothing is restarted. When no wave is overdue, the current pause runs on.
    if (isOverdue && !IsAnyFlying()) visits.Restart(Visit(0));
}

// --- Presents for a film ---

Rewards PixiHelper::DrawPresents() {
    if (!adPixiRemoteConfig.isEnable) return {};
    Random::Shuffle(adPixiRewardDatas);
    for (const RewardData& table : adPixiRewardDatas) {
        // One reward over its limit rules out the whole table. If no table passes, the empty
        // result means that no film pixie comes.
        const Rewards drawn = table.GetRewards();
        if (!drawn.empty() && std::ranges::all_of(drawn, [this](auto& one) { return IsAvailable(one); })) return drawn;
    }
    return {};
}

bool PixiHelper::IsAvailable(const RewardConfig& present) const {
    const auto levels = adPixiRemoteConfig.itemIdLevelWithCountRemoteConfig.Get(present.itemID);
    const int* most = levels.Find(present.level);
    // Once the time is over the old counts are still stored, as only WatchedAd clears them, so
    // they are ignored here. Before that, a limit of 2 allows a present at counts 0 and 1, and
    // refuses it at 2.
    if (!most || watched.endTime.IsOver()) return true;
    return watched.itemIdLevelWithCounts.Get(present.itemID).Get(present.level) < *most;
}

void PixiHelper::WatchedAd(const RewardConfig& taken) {
    // The old counts must go before the new film is added. The time starts with this film and
    // isn't prolonged by later ones.
    if (watched.endTime.IsOver()) {
        watched.itemIdLevelWithCounts = {};
        watched.endTime.Begin(adPixiRemoteConfig.resetTimeInSeconds);
    }
    ++watched.itemIdLevelWithCounts[taken.itemID][taken.level];
    PlayerPrefbsHelper::SetString(kWatchedPixies, ToText(watched));
}

}  // namespace com::brenk::merge_game
