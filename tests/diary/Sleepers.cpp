#include <cstdio>

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/core/deeds/Deeds.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/meta/homes/MetaCreatureAreaUnlocker.h"
#include "game/meta/save/MetaDataManager.h"
#include "tests/diary/Islander.h"
#include "tests/diary/Shopper.h"

// "wake sleepers": plays on the Snoring Island for so many minutes, with a line of the diary for this day: [5, 3], or
// [5, 3, "Hoarder"]; a visit that ends with no room and nothing to merge is wrong. "all home": by now each kind should
// have found its bed. "presents from home": so many blankets, as the first island sends them in a day, once it sends
// anything.

using namespace com::brenk::merge_game;

namespace {

std::vector<std::string> Homes(bool areOpen) {
    std::vector<std::string> names;
    for (auto& area : AreaManager::Instance->GetAreas())
        if (area->IsAreaUnlock() == areOpen && dynamic_cast<const MetaCreatureAreaUnlocker*>(&area->Unlocker()))
            names.push_back(area->object.name);
    return names;
}

void WakeSleepers(const Json& minutesAndDay) {
    Shopper::use = Shops::Coins;
    const auto before = Homes(true);
    Islander islander;
    islander.isHoarding = minutesAndDay[2].Text() == "Hoarder";
    Shopper shopper;
    int drinks = 0;
    DeedEar ear;
    ear.Listen({MetaFeedManager::Instance.Get(), [&](const Deed& done) { drinks += done.what == Doing::GiveDew; }});
    const float seconds = islander.Play(float(minutesAndDay[0].Number()) * 60, &shopper);
    std::string home;
    for (const std::string& name : Homes(true))
        if (!Contains(before, name)) home += (home.empty() ? "; home: " : ", ") + name;
    const int room = hands::FreeCells();
    std::printf("Day %d, %d:%02d: %.1f minutes, level %d, %d merges, %d drinks, %d of %zu cells free, %d coins%s\n",
                minutesAndDay[1].Int(), Clock::Now().Hour(), Clock::Now().Minute(), seconds / 60,
                MetaDataManager::Instance->MetaPlayerLevel->Value() + 1, islander.Done().merges, drinks, room,
                AreaManager::Instance->GetUnlockCell().size(), CurrencyOf(Counted::Coins).Value(), home.c_str());
    std::fflush(stdout);
    if (room < hands::kLeastRoom && !AreaManager::Instance->HasThreeAlike())
        Complain(Text("day ", minutesAndDay[1].Int(), " ended stuck"));
}

void BringPresents(const Json& blankets) {
    if (MetaDataManager::Instance->IsMetaRewardLoad())
        RewardBubbleHelper::Instance->AddNewBubble(Rewards(size_t(blankets.Int()), {ChainOf("Blankets"), 0}));
}

void ExpectAllHome(const Json&) {
    for (const std::string& name : Homes(false)) Complain(Text(name, " isn't home"));
}

const AddWords kSleepers(
    {.steps = {{"wake sleepers", WakeSleepers}, {"presents from home", BringPresents}, {"all home", ExpectAllHome}}});

}  // namespace
