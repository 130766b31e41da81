#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {

TimeSpan MarketManager::MarketResetReaminTime() const {
    return NotBuiltYet("MarketManager::MarketResetReaminTime"), TimeSpan();
}

}  // namespace com::brenk::merge_game
