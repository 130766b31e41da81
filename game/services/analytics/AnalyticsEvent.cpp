/*
 * Turns an event's two templates and the values of one call into finished text. Design and
 * Parameters both go through Fill, which copies the plain text and hands what stands between
 * braces to FillGap; that looks up the gap's first word in kWritings and lets the writer found
 * there read the value or the player's current state. Parameters cuts its template at ";" and "="
 * before it fills the pieces, so these signs inside a value can't split anything.
 */
#include "game/services/analytics/AnalyticsEvent.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/ExtensionClass.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/cloud/PlayfabManager.h"

namespace com::brenk::merge_game {

namespace {

// Reads two neighbours in the list: {item 1} needs values 1 and 2.
std::string Item(const Json* value) { return AnalyticsEventManager::GetItemName(value[0].Int(), value[1].Int()); }
std::string Chain(const Json* value) { return AnalyticsEventManager::GetItemName(value->Int(), -1); }

std::string Date(const Json* value) {
    DateTime date;
    FromJson(*value, date);
    return Text(date.Day(), "d", date.Month(), "m", date.Year(), "y");
}

std::string List(const Json* value) {
    OrderedMap<int, int> counts;
    FromJson(*value, counts);
    std::string list;
    for (const auto& [chain, count] : counts) list += AnalyticsEventManager::GetItemName(chain, count) + "_";
    return list;
}

std::string Minutes(const Json* value) {
    constexpr int kExact = 10, kStep = 5;
    const int minutes = value->Int();
    // Rounds up: 12 becomes (12 + 4) / 5 * 5 = 15, while 10 stays 10 and 9 is told exactly.
    return Text(minutes < kExact ? minutes : (minutes + kStep - 1) / kStep * kStep);
}

// How a value is written, by the word before its place.
struct Writing {
    std::string_view word;
    std::string (*write)(const Json* value);
};
constexpr Writing kWritings[] = {
    {"item", Item},
    {"chain", Chain},
    {"date", Date},
    {"list", List},
    {"minutes", Minutes},
    {"name", [](const Json* value) { return ExtensionClass::GetEventTitle(value->Text()); }},
    {"level", [](const Json*) { return Text(DataManager::Level().Value()); }},
    {"cell", [](const Json*) { return AnalyticsEventManager::GetLastHealCellName(); }},
    {"player", [](const Json*) { return PlayfabManager::PlayfabId(); }},
};

// "item 0", or "0" alone.
std::string FillGap(std::string_view gap, const Json::List& values) {
    // Letters come after '9', so {level} has no place and value stays null; only one digit is
    // read, which limits places to 0 to 9.
    const bool hasPlace = gap.back() <= '9';
    const Json* value = hasPlace ? &values.at(size_t(gap.back() - '0')) : nullptr;
    for (const Writing& writing : kWritings)
        if (writing.word == gap.substr(0, gap.find(' '))) return writing.write(value);
    // Without a match the gap must be a bare place, as value is null for a word without a digit.
    return value->IsText() ? value->Text() : value->Write();
}

std::string Fill(std::string_view text, const Json::List& values) {
    std::string filled;
    for (size_t open; (open = text.find('{')) != text.npos;) {
        const size_t close = text.find('}', open);
        filled += text.substr(0, open);
        filled += FillGap(text.substr(open + 1, close - open - 1), values);
        text.remove_prefix(close + 1);
    }
    return filled += text;
}

}  // namespace

std::string AnalyticsTexts::Design(const Json::List& values) const { return Fill(design, values); }

outside::Texts AnalyticsTexts::Parameters(const Json::List& values) const {
    outside::Texts filled;
    for (std::string_view rest = parameters; !rest.empty();) {
        const std::string_view one = rest.substr(0, rest.find(';'));
        const size_t equals = one.find('=');
        filled[Fill(one.substr(0, equals), values)] = Fill(one.substr(equals + 1), values);
        // The last piece has no ";" behind it, so size + 1 would go one beyond the end.
        rest.remove_prefix(std::min(one.size() + 1, rest.size()));
    }
    return filled;
}

}  // namespace com::brenk::merge_game
