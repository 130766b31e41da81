#include "game/shop/gems/GemsShopView.h"

namespace com::brenk::merge_game {}  // namespace com::brenk::merge_game
