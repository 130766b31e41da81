/*
 * Registers the event cell, whose loading rule stands in its class.
 */
#include "game/events/active/EventCell.h"

namespace com::brenk::merge_game {

REGISTER(EventCell)

}  // namespace com::brenk::merge_game
