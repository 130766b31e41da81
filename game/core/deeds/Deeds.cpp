/*
 * Raises each reported deed to the ears, which queue it until `Listen` names a hearer and then
 * pass it on in order.
 */
#include "game/core/deeds/Deeds.h"

namespace com::brenk::merge_game {

namespace {
Listeners<const Deed&> ears;
}

void Report(const Deed& deed) { ears.Raise(deed); }

DeedEar::DeedEar() { ears.Add({this, &DeedEar::Hear}); }

void DeedEar::Hear(const Deed& deed) { hearer ? hearer(deed) : waiting.push_back(deed); }

void DeedEar::Listen(Hearer who) {
    hearer = std::move(who);
    // The queue is emptied before the first call, so the hearer may report deeds itself.
    for (const Deed& deed : std::exchange(waiting, {})) hearer(deed);
}

}  // namespace com::brenk::merge_game
