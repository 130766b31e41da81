#include "game/board/cells/Area.h"
#include "game/board/items/BaseItem.h"
#include "game/board/timers/ItemTicker.h"
#include "game/board/workers/ItemWokerNotifyHelper.h"
#include "game/board/workers/WorkerHelper.h"
#include "tests/runner/Words.h"

// A worker who isn't free is busy with something that stands on the board and counts down. "waiting signs": over so
// many things one sees that they wait for a worker.

using namespace com::brenk::merge_game;

namespace {

std::string IdleWorkers() {
    if (!WorkerHelper::Instance) return {};
    for (const auto& busy : WorkerHelper::Instance->WorkerUseItem()) {
        if (!busy || busy->MyCell().Item() != busy.Get()) return "a worker is busy with something that is gone";
        if (std::ranges::none_of(busy->object.GetAllBelow<ItemTicker>(), &ItemTicker::IsTicking))
            return Text("a worker stands idle at item ", busy->MyItemID(), ",", busy->Level(), " of cell ",
                        busy->MyCell().MyArea().AreaId(), "/", busy->MyCell().CellId());
    }
    return {};
}

void ExpectWaitingSigns(const Json& count) {
    const auto signs = Scenes::All<ItemWokerNotifyHelper>();
    const auto isSeen = [](const ItemWokerNotifyHelper* sign) { return sign->object.IsActiveInHierarchy(); };
    Expect("things with a sign that they wait", count, int(std::ranges::count_if(signs, isSeen)));
}

const AddWords kWorkers({.expectations = {{"waiting signs", ExpectWaitingSigns}}, .atRest = {IdleWorkers}});

}  // namespace
