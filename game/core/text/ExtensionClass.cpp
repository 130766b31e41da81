/*
 * Prices a remaining time in gems at two rates, the lower one for what goes beyond an hour, and
 * strips a title down to a fixed set of characters.
 */
#include "game/core/text/ExtensionClass.h"

namespace com::brenk::merge_game {

namespace {
constexpr float kGemsPerSecond = 0.01067f;      // within the first hour
constexpr float kGemsPerLaterSecond = 0.0072f;  // beyond it
// Must match the first rate: 3600 * 0.01067 is 38.4, rounded up to 39. Otherwise the price would
// jump at one hour.
constexpr int kGemsForAnHour = 39;

int InWholeGems(double seconds, float each) { return int(std::ceil(float(seconds * double(each)))); }
}  // namespace

int ExtensionClass::GetGemsCount(TimeSpan left) {
    constexpr TimeSpan kHour = TimeSpan::Hours(1);
    if (left <= kHour) return InWholeGems(std::max(left.TotalSeconds(), 0.0), kGemsPerSecond);
    // Two hours cost 26 for the second hour, from 25.92, and 39 for the first. Less than nothing
    // left costs 0 by the line above.
    return InWholeGems((left - kHour).TotalSeconds(), kGemsPerLaterSecond) + kGemsForAnHour;
}

std::string ExtensionClass::GetEventTitle(std::string title) {
    constexpr std::string_view kKept = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789_. ";
    std::erase_if(title, [&](char letter) { return kKept.find(letter) == kKept.npos; });
    return title;
}

}  // namespace com::brenk::merge_game
