#include "game/board/cells/AreaManager.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/meta/feeding/MetaHarvestItem.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// All drops that have ever come out of wells which can be seen: those that wait there, lie about, are counted, or were
// drunk. None is lost or doubled.
void ExpectDewDrops(const Json& expected) {
    constexpr int kDew = 106, kPointsOfDrop = 2;
    const auto& feeding = *MetaFeedManager::Instance;
    int drops = int(AreaManager::Instance->FindItemCell(kDew, 0).size()) + feeding.Dew();
    drops += (feeding.CurrentPoint() + feeding.RewardCount() * feeding.MaxPoint()) / kPointsOfDrop;
    for (const auto& well : Scenes::All<MetaHarvestItem>()) {
        const FieldMap saved = well->GetSaveData();
        const Json* waiting = saved.Find("PendingReward");
        if (waiting && !well->MyCell().IsBlock()) drops += int(waiting->AsList().size());
    }
    Expect("dew drops", expected, drops);
}

const AddWords kDew({.expectations = {{"dew drops", ExpectDewDrops}}});

}  // namespace
