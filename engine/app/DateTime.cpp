/*
 * Converts between a count of 100 ns ticks since the first day of year 1 and calendar fields, text
 * and JSON. That count is the whole state: the getters divide it afresh, and std::chrono does the
 * calendar's work. Text is taken apart from the front by a reader, checked, and then built through
 * the same constructor that other code uses.
 */
#include "engine/app/DateTime.h"

#include <algorithm>
#include <chrono>
#include <cstdio>

#include "engine/data/Fields.h"

namespace engine {

namespace {

using std::chrono::sys_days;
using std::chrono::year_month_day;

constexpr int64_t kMinute = 60 * TimeSpan::kSecond;
constexpr int64_t kHour = 60 * kMinute;
constexpr int64_t kDay = 24 * kHour;
constexpr sys_days kFirstDay{std::chrono::year{1} / 1 / 1};
// The last tick of 9999-12-31: + 1 counts that day in full, - 1 steps back from the midnight after
// it.
constexpr int64_t kMaxTicks = ((sys_days{std::chrono::year{9999} / 12 / 31} - kFirstDay).count() + 1) * kDay - 1;

year_month_day DayOf(int64_t ticks) { return kFirstDay + std::chrono::days(ticks / kDay); }

year_month_day MakeDay(int year, int month, int day) {
    return {std::chrono::year(year), std::chrono::month(unsigned(month)), std::chrono::day(unsigned(day))};
}

// Reads the pieces of a date from the front of a text.
class Reader {
public:
    explicit Reader(std::string_view text) : left(text) {}

    bool IsAtEnd() const { return left.empty(); }

    // Takes the sign away only if it is there, so a caller can also use it to test for an optional
    // piece.
    bool Sign(char sign) {
        if (!left.starts_with(sign)) return false;
        left.remove_prefix(1);
        return true;
    }

    // A number of exactly so many digits.
    bool Number(int digits, int& number) {
        // A failure may come after some digits were already taken, so the reader can't go back and
        // try something else.
        number = 0;
        for (; digits > 0; --digits)
            if (!Digit(number)) return false;
        return true;
    }

    // The part of a second after its point; what is finer than 100 ns is left out.
    int64_t Part() {
        // Missing decimals are filled up with zeros to whole ticks: ".25" reads 25 from two
        // digits, then five more steps make it 2,500,000 ticks, a quarter of a second.
        int part = 0, digits = 0;
        while (digits < 7 && Digit(part)) ++digits;
        for (; digits < 7; ++digits) part *= 10;
        return part;
    }

private:
    bool Digit(int& number) {
        if (left.empty() || left.front() < '0' || left.front() > '9') return false;
        number = number * 10 + (left.front() - '0');
        left.remove_prefix(1);
        return true;
    }

    std::string_view left;
};

}  // namespace

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second) {
    // A day past the end of its month rolls over here instead of failing: 2026-02-30 becomes 2
    // March. FromText therefore checks the day before it comes this far.
    const int64_t days = (sys_days(MakeDay(year, month, day)) - kFirstDay).count();
    ticks = days * kDay + hour * kHour + minute * kMinute + second * TimeSpan::kSecond;
}

DateTime DateTime::Max() { return FromTicks(kMaxTicks); }

int DateTime::Year() const { return int(DayOf(ticks).year()); }
int DateTime::Month() const { return int(unsigned(DayOf(ticks).month())); }
int DateTime::Day() const { return int(unsigned(DayOf(ticks).day())); }
int DateTime::Hour() const { return int(ticks / kHour % 24); }
int DateTime::Minute() const { return int(ticks / kMinute % 60); }
int DateTime::Second() const { return int(ticks / TimeSpan::kSecond % 60); }
Weekday DateTime::Weekday() const { return engine::Weekday((ticks / kDay + 1) % 7); }  // the first day was a Monday
DateTime DateTime::Date() const { return FromTicks(ticks - ticks % kDay); }

DateTime DateTime::operator+(TimeSpan span) const {
    // Clamped before the sum, so that not even the longest span overflows.
    return FromTicks(ticks + std::clamp(span.Ticks(), -ticks, kMaxTicks - ticks));
}

std::string DateTime::ToText() const {
    char text[40];
    int length = std::snprintf(text, sizeof text, "%04d-%02d-%02dT%02d:%02d:%02d", Year(), Month(), Day(), Hour(),
                               Minute(), Second());
    if (const int part = int(ticks % TimeSpan::kSecond)) {
        // Half a second is 5,000,000 ticks, printed as ".5000000" and cut to ".5". The part isn't
        // 0 here, so the cutting stops at a digit before it reaches the point.
        length += std::snprintf(text + length, sizeof text - size_t(length), ".%07d", part);
        while (text[length - 1] == '0') --length;
    }
    return {text, size_t(length)};
}

bool DateTime::FromText(std::string_view text, DateTime& date) {
    Reader read(text);
    int year, month, day, hour = 0, minute = 0, second = 0;
    if (!read.Number(4, year) || !read.Sign('-') || !read.Number(2, month) || !read.Sign('-') || !read.Number(2, day))
        return false;
    // Year 0 would give negative ticks, and ok() turns down days such as 30 February or a month
    // 13.
    if (year < 1 || !MakeDay(year, month, day).ok()) return false;

    int64_t part = 0;
    if (!read.IsAtEnd()) {
        if (!read.Sign('T') || !read.Number(2, hour) || !read.Sign(':') || !read.Number(2, minute)) return false;
        // Seconds may be left out, as in "18:30", but a colon must be followed by two digits.
        if (read.Sign(':') && !read.Number(2, second)) return false;
        if (hour > 23 || minute > 59 || second > 59) return false;
        if (read.Sign('.')) part = read.Part();
    }
    // The result is written only here, so a text that fails leaves the caller's date as it was.
    date = DateTime(year, month, day, hour, minute, second) + TimeSpan::Ticks(part);
    return true;
}

void DateTime::ReadFrom(const Json& from) {
    // Null keeps the value that the date already has.
    if (from.IsNull()) return;
    if (!FromText(from.Text(), *this)) Expected("a date like \"2026-12-24T18:30:00\"", from);
}

void DateTime::WriteTo(JsonWriter& to) const { to.Text(ToText()); }

}  // namespace engine
