/*
 * Turns a plan of repeating rounds into the plan of one moment. `FillInRounds` walks through the
 * JSON, picks the turn of each "every" map and hands texts to `FillIn`, which replaces the words
 * between braces through `Written`. Both read a round with `Read` and leave the counting to
 * `Round`.
 */
#include "outside/Rounds.h"

namespace outside {

using namespace engine;

namespace {

// A round of so many days, or one that begins each year on the same day. Whole days are counted, not hours: otherwise
// summer time would move the evenings.
struct Round {
    int days = 7, later = 0;
    int month = 0, day = 0;  // of a yearly one

    // For a yearly round this is the year in which the running one began: with 12-20, January 7,
    // 2026 still belongs to 2025.
    int Number(DateTime now) const {
        if (month > 0) return now.Year() - (now < DateTime(now.Year(), month, day));
        const int since = (now.Date() - FirstDay()).Days();
        // Rounds down also before the first day. With 7 days, -1 gives (-1 - 7 + 1) / 7 = -1,
        // where plain division would give 0 and make round 0 twice as long.
        return (since < 0 ? since - days + 1 : since) / days;
    }
    DateTime Begin(DateTime now) const {
        if (month > 0) return DateTime(Number(now), month, day);
        return FirstDay() + TimeSpan::Days(double(Number(now)) * days);
    }

private:
    DateTime FirstDay() const { return DateTime(2025, 1, 1) + TimeSpan::Days(later); }  // a Wednesday
};

// "7", "56+5" or "12-20"
bool Read(const char*& at, Round& round) {
    int length = 0;
    // For "56+5" this fails at the missing "-", but has already put 56 into the month; hence it is
    // set back to 0 below. Days end at 28 because every month of every year has that one.
    if (std::sscanf(at, "%d-%d%n", &round.month, &round.day, &length) == 2) {
        at += length;
        return round.month >= 1 && round.month <= 12 && round.day >= 1 && round.day <= 28;
    }
    round.month = 0;
    if (std::sscanf(at, "%d%n", &round.days, &length) != 1 || round.days <= 0) return false;
    at += length;
    if (*at == '+' && std::sscanf(at, "+%d%n", &round.later, &length) == 1) at += length;
    return true;
}

// What the words between two braces stand for now; nothing when they aren't about rounds.
std::string Written(const std::string& words, DateTime now) {
    Round round;
    int day = 0, hour = 0, minute = 0, length = 0;
    const char* at = words.c_str();
    if (words.starts_with("round ")) {
        at += 6;
        return Read(at, round) && !*at ? Text(round.Number(now)) : "";
    }
    // The count is 1 even when the slash is missing; only a `length` above 0 shows that it was
    // read.
    if (std::sscanf(at, "day %d/%n", &day, &length) != 1 || length == 0) return {};
    at += length;
    if (!Read(at, round)) return {};
    if (*at && (std::sscanf(at, " %d:%d%n", &hour, &minute, &length) != 2 || at[length])) return {};
    const DateTime date = round.Begin(now) + TimeSpan::Days(day);
    // Put together from its parts, so that the hour is the one on the clock. For "day 1/7 18:00"
    // on January 10, 2025, the round began on January 8, which gives January 9, 18:00.
    return DateTime(date.Year(), date.Month(), date.Day(), hour, minute).ToText();
}

Json FillIn(const std::string& text, DateTime now) {
    std::string filled;
    size_t from = 0;
    for (size_t open; (open = text.find('{', from)) != std::string::npos;) {
        const size_t close = text.find('}', open);
        if (close == std::string::npos) break;
        const std::string written = Written(text.substr(open + 1, close - open - 1), now);
        // Braces that aren't about rounds stay in the text as they were.
        filled += text.substr(from, open - from) + (written.empty() ? text.substr(open, close + 1 - open) : written);
        from = close + 1;
    }
    filled += text.substr(from);
    // Only a text in which braces were passed can become a number: "={round 7}1" in round 3 gives
    // "=31" and so 31, while a plain "=31" stays a text.
    const bool isNumber = from > 0 && filled.size() > 1 && filled[0] == '=';
    return isNumber ? Json(int64_t(std::atoll(filled.c_str() + 1))) : Json(filled);
}

}  // namespace

Json FillInRounds(const Json& plan, DateTime now) {
    if (plan.IsText()) return FillIn(plan.Text(), now);
    if (plan.IsList()) {
        Json::List list;
        for (const Json& one : plan.AsList()) list.push_back(FillInRounds(one, now));
        return list;
    }
    if (!plan.IsMap()) return plan;

    Json::Map map;
    for (const auto& [name, value] : plan.AsMap()) {
        Round round;
        // An empty text makes `Read` fail, so any other name is an ordinary entry.
        const char* at = name.starts_with("every ") ? name.c_str() + 6 : "";
        const auto& turns = value.AsList();
        if (!turns.empty() && Read(at, round) && std::string_view(at) == " days") {
            const int number = round.Number(now), count = int(turns.size());
            // The turn takes the place of the whole map, other entries included, and is filled in
            // itself. Adding `count` keeps the index in range before the first day: of 3 turns,
            // round -1 takes (-1 + 3) % 3 = 2, the last.
            return FillInRounds(turns[size_t((number % count + count) % count)], now);
        }
        map[name] = FillInRounds(value, now);
    }
    return map;
}

}  // namespace outside
