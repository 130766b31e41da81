/*
 * Finds a basket by theme and slot in the configured lists.
 */
#include "game/shop/baskets/ProgressionBundleIAPManager.h"

namespace com::brenk::merge_game {

REGISTER(ProgressionBundleIAPManager)

BundleSlotConfig ProgressionBundleIAPManager::Basket(int theme, int slot) const {
    // A negative index becomes a huge size_t, so one comparison covers both ends.
    if (size_t(theme) >= bundleDataDirectory.size()) return {};
    const auto& baskets = bundleDataDirectory[size_t(theme)];
    return size_t(slot) < baskets.size() ? baskets[size_t(slot)] : BundleSlotConfig();
}

}  // namespace com::brenk::merge_game
