#pragma once

#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// Opens where there is more of it, or says how one comes by it.
void OfferMore(Counted what);

// Says how one comes by something that can't be bought: by a title, for which the texts have a "... help".
void Explain(const char* thing);

}  // namespace com::brenk::merge_game
