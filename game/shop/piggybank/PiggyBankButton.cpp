#include "game/shop/piggybank/PiggyBankButton.h"

namespace com::brenk::merge_game {

REGISTER(PiggyBankButton)

}  // namespace com::brenk::merge_game
