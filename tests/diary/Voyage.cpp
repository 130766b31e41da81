#include <set>

#include "engine/store/Settings.h"
#include "game/core/save/DataManager.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/BaseView.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/events/active/EventDataManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/travel/TravelSlot.h"
#include "tests/diary/Hands.h"
#include "tests/diary/Shopper.h"
#include "tests/diary/Stations.h"

// "sail": takes the travel map to the first of these places to which a boat goes, if any does: ["Snoring Island"].
// "visit": a "session" anywhere but at home; on a live event's isle only time may change the energy at home.
// "come home": waits for the last boat from there, and looks whether all that was earned lies at home, once.

using namespace com::brenk::merge_game;

namespace {

constexpr const char* kIsle = "VolcanoIsle";

std::multiset<std::string> Sorted(const Rewards& rewards) {
    std::multiset<std::string> sorted;
    for (const RewardConfig& reward : rewards) sorted.insert(ToText(reward));
    return sorted;
}

// What waits in bubbles on an island.
Rewards Waiting(Realm& island) {
    Rewards found;
    for (const FieldMap& bubble : island.GetAllBubbleData()) {
        Rewards rewards;
        FromJson(bubble.Get("PendingReward"), rewards);
        Append(found, rewards);
    }
    return found;
}

// What was earned and isn't on a board. On the way there may come more, but nothing is lost.
struct Luggage {
    std::multiset<std::string> waiting = Sorted(Waiting(*DataManager::Instance)),
                               waitingThere = Sorted(Waiting(*MetaDataManager::Instance));
    std::vector<int> purse{DataManager::Coin().Value(), DataManager::Gems().Value(), DataManager::Keys().Value()};

    bool IsIn(const Luggage& later) const {
        return std::ranges::includes(later.waiting, waiting) &&
               std::ranges::includes(later.waitingThere, waitingThere) &&
               std::ranges::equal(purse, later.purse, std::less_equal());
    }
};

// The button of a place's card on the open map.
const GameObject* CardOf(const std::string& place) {
    for (const TravelSlot* card : Scenes::All<TravelSlot>()) {
        const auto texts = card->object.GetAllActiveBelow<Label>();
        if (std::ranges::count(texts, place, &Label::text) > 0) return &card->object;
    }
    return nullptr;
}

void Sail(const Json& places) {
    constexpr int kLongest = 60;  // seconds
    for (int windows = 0; windows < 20 && hands::AnswerWindow(); ++windows) player::Play(0.5f);
    const std::string from = SceneManager::CurrentScene();
    if (Ask(&TutorialManager::IsTutorialRunning) || !hands::PressButton("Travel")) return;
    player::Play(1.5f);
    const auto takeBoat = [](const Json& place) {
        const GameObject* card = CardOf(place.Text());
        return card && hands::PressButton("goButton", card);
    };
    stations::Pass();
    const Luggage packed;
    if (!std::ranges::any_of(places.AsList(), takeBoat)) return void(hands::AnswerWindow());
    const auto isThere = [&] { return AreaManager::Instance && SceneManager::CurrentScene() != from; };
    for (int second = 0; second < kLongest && !(isThere() && EventSystem::IsInputOn()); ++second) player::Play(1);
    if (!isThere()) Complain(Text("no boat arrives from ", from));
    if (!packed.IsIn(Luggage())) Complain(Text("something was lost on the boat from ", from));
    player::Play(3);
    stations::Pass(SceneManager::CurrentScene());
}

void Visit(const Json& minutesAndNext) {
    if (Realm::Here().Island() == GameType::MainGame) return;
    Shopper::use = EventDataManager::Instance ? Shops::Gifts : Shops::Coins;
    const int before = DataManager::Energy().Value();
    const double begun = Clock::GameTime();
    for (const auto& [word, play] : AllWords().steps)
        if (word == "session") play(minutesAndNext);
    const int slept = int((Clock::GameTime() - begun) / DataManager::Energy().UnitTimeUpdate()) + 1;
    const int after = DataManager::Energy().Value();
    if (EventDataManager::Instance && (after < before || after > before + slept))
        Complain(Text("on the isle the energy at home went from ", before, " to ", after));
}

// What the steps that were reached give, and the basket if it was claimed.
Rewards Earned() {
    const auto event = ActiveEventHelper::Instance->Destinations().GetActiveEventRemoteAssetData(kIsle);
    const auto progress = event->ProgressData();
    Rewards earned;
    for (const EventRewardConfig& step : *progress.road)
        if (progress.IsReached(step)) Append(earned, step.GetNormalReward());
    EventPlayerData isle;
    FromText(Settings::GetText(event->dataSaveKey), isle);
    if (isle.otherData.Get("FreeOfferClaimed") == "true")
        Append(earned, Content::Load<ActiveEventOfferDataConfig>("assets/isle/Baskets")->freeReward.things);
    return earned;
}

void ComeHome(const Json&) {
    constexpr int kLongest = 900, kVoyage = 10;  // seconds
    for (int waited = 0, calm = 0; waited < kLongest && calm < kVoyage; ++waited) {
        const bool isAsked = AreaManager::Instance && hands::AnswerWindow();
        calm = isAsked || !AreaManager::Instance || EventDataManager::Instance ? 0 : calm + 1;
        player::Play(1);
    }
    const Rewards found = Waiting(*DataManager::Instance), earned = Earned();
    std::printf("%zu presents came home\n", found.size());
    if (Sorted(found) != Sorted(earned)) Differs("what came home", ToJson(earned), ToJson(found));
}

const AddWords kVoyage({.steps = {{"sail", Sail}, {"visit", Visit}, {"come home", ComeHome}}});

}  // namespace
