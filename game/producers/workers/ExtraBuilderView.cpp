#include "game/producers/workers/ExtraBuilderView.h"

namespace com::brenk::merge_game {

REGISTER(ExtraBuilderView)

}  // namespace com::brenk::merge_game
