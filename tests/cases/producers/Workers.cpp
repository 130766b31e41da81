#include "game/board/cells/Area.h"
#include "game/board/items/BaseItem.h"
#include "game/board/timers/ItemTicker.h"
#include "game/producers/workers/WorkerHelper.h"
#include "tests/runner/Words.h"

// Whoever isn't free is busy with something that stands on the board and counts down.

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

const AddWords kWorkers({.atRest = {IdleWorkers}});

}  // namespace
