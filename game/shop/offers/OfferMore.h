#pragma once

#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// Opens the shop that has more of `what`, if any does.
void OfferMore(Counted what);

}  // namespace com::brenk::merge_game
