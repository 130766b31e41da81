/*
 * Turns time spans and shop prices into text for the screen. Each public time format names three
 * layouts, for spans from a day, from an hour and below; one Fill picks the layout by the length
 * of the span, the other writes it out. Nothing is stored between calls.
 */
#include "game/core/text/Extension.h"

#include <cmath>

#include "engine/data/Numbers.h"

namespace com::brenk::merge_game {

namespace {

// Fills a layout such as "Dd:Hh:Mm" with two digits each: D days, H hours, T hours in total, M minutes, S seconds.
std::string Fill(const char* layout, TimeSpan span) {
    std::string text;
    for (const char* at = layout; *at; ++at) {
        int value = 0;
        switch (*at) {
            case 'D':
                value = span.Days();
                break;
            case 'H':
                value = span.Hours();
                break;
            case 'T':
                // Whole hours with the days counted in: a span of 26 hours gives 26 here, where H
                // gives 2.
                value = int(span.TotalHours());
                break;
            case 'M':
                value = span.Minutes();
                break;
            case 'S':
                value = span.Seconds();
                break;
            default:
                // Case matters: in "Dd" the capital becomes the number and the small letter is
                // copied as it stands. The continue belongs to the loop, so it skips the writing
                // of a number below.
                text += *at;
                continue;
        }
        // The sign comes before the padding, so -5 becomes "-05".
        if (value < 0) text += '-';
        if (std::abs(value) < 10) text += '0';
        text += std::to_string(std::abs(value));
    }
    return text;
}

std::string Fill(TimeSpan span, const char* fromOneDay, const char* fromOneHour, const char* below) {
    // The bounds belong to the longer layout: exactly 24 hours are written with days, and exactly
    // 60 minutes with hours.
    if (span.TotalHours() >= 24) return Fill(fromOneDay, span);
    return Fill(span.TotalMinutes() >= 60 ? fromOneHour : below, span);
}

}  // namespace

std::string Extension::FormateTimeSpan(TimeSpan span) { return Fill(span, "T:M:S", "T:M:S", "M:S"); }
std::string Extension::FormateTimeSpanForDays(TimeSpan span) { return Fill(span, "Dd:Hh:Mm", "T:M:S", "M:S"); }
std::string Extension::FormateTimeSpanForDaysInTwoDigit(TimeSpan span) { return Fill(span, "Dd:Hh", "Hh:Mm", "M:S"); }

std::string Extension::FormateTimeSpanForDaysInThreeDigit(TimeSpan span) {
    // A span that has run below zero is written as "00:00", without minus signs.
    return Fill(std::max(span, TimeSpan()), "Dd:Hh:Mm", "Hh:Mm", "M:S");
}

std::string Extension::FormateTimeSpanWithoutColon(TimeSpan span) {
    return Fill(span, "Dd Hh Mm", "Th Mm Ss", "Mm Ss");
}

std::string Extension::GetIapPriceText(const std::pair<std::string, std::string>& price) {
    const auto& [key, value] = price;
    double number = 0;
    // A value that can't be read as a number is shown unchanged after its key.
    if (!ReadNumber(value, number)) return key + " " + value;
    char digits[400];  // the largest number fills 309
    // Rounds to hundredths: 4.994 becomes 499.4, then 499, then 4.99.
    const double rounded = std::nearbyint(number * 100) / 100;
    // Without a given precision the shortest digits are written, so 5.00 ends up as "5" and 4.50
    // as "4.5"; the fixed format keeps exponents out of large prices.
    const char* end = std::to_chars(digits, std::end(digits), rounded, std::chars_format::fixed).ptr;
    return Text(key, " ", std::string_view(digits, end));
}

}  // namespace com::brenk::merge_game
