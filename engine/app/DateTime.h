#pragma once

#include <compare>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

class Json;
class JsonWriter;

// A length of time, in steps of 100 ns. It may be negative; whole numbers are cut off toward zero.
class TimeSpan {
public:
    constexpr TimeSpan() = default;
    static constexpr TimeSpan Ticks(int64_t ticks) { return TimeSpan(ticks); }
    static constexpr TimeSpan Seconds(double seconds) {
        return TimeSpan(int64_t(seconds * kSecond + (seconds < 0 ? -0.5 : 0.5)));
    }
    static constexpr TimeSpan Minutes(double minutes) { return Seconds(minutes * 60); }
    static constexpr TimeSpan Hours(double hours) { return Seconds(hours * 3600); }
    static constexpr TimeSpan Days(double days) { return Seconds(days * 86400); }

    constexpr int64_t Ticks() const { return ticks; }
    constexpr double TotalSeconds() const { return double(ticks) / kSecond; }
    constexpr double TotalMinutes() const { return TotalSeconds() / 60; }
    constexpr double TotalHours() const { return TotalSeconds() / 3600; }

    // The parts of "1 day 02:03:04.005".
    constexpr int Days() const { return int(ticks / (86400 * kSecond)); }
    constexpr int Hours() const { return int(ticks / (3600 * kSecond) % 24); }
    constexpr int Minutes() const { return int(ticks / (60 * kSecond) % 60); }
    constexpr int Seconds() const { return int(ticks / kSecond % 60); }
    constexpr int Milliseconds() const { return int(ticks / (kSecond / 1000) % 1000); }

    constexpr auto operator<=>(const TimeSpan&) const = default;
    constexpr TimeSpan operator+(TimeSpan other) const { return TimeSpan(ticks + other.ticks); }
    constexpr TimeSpan operator-(TimeSpan other) const { return TimeSpan(ticks - other.ticks); }
    constexpr TimeSpan operator-() const { return TimeSpan(-ticks); }

    static constexpr int64_t kSecond = 10'000'000;

private:
    explicit constexpr TimeSpan(int64_t ticks) : ticks(ticks) {}
    int64_t ticks = 0;
};

enum class Weekday { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

// A local date and time, in steps of 100 ns since 0001-01-01T00:00:00, which means "none" or "never".
class DateTime {
public:
    constexpr DateTime() = default;
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
    static constexpr DateTime FromTicks(int64_t ticks) {
        DateTime made;
        made.ticks = ticks;
        return made;
    }
    static DateTime Max();  // later than any other: "never"

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const;
    int Minute() const;
    int Second() const;
    engine::Weekday Weekday() const;
    DateTime Date() const;  // midnight of the same day
    DateTime NextMidnight() const { return Date() + TimeSpan::Days(1); }

    DateTime operator+(TimeSpan span) const;  // stays within the earliest and the largest date
    DateTime operator-(TimeSpan span) const { return *this + -span; }
    constexpr TimeSpan operator-(DateTime other) const { return TimeSpan::Ticks(ticks - other.ticks); }
    DateTime& operator+=(TimeSpan span) { return *this = *this + span; }
    constexpr auto operator<=>(const DateTime&) const = default;

    // "2026-12-24T18:30:00.1234567": no zone, up to 7 decimals. Reading keeps the clock's digits and ignores any zone;
    // a day alone means its midnight.
    std::string ToText() const;
    static bool FromText(std::string_view text, DateTime& date);

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    int64_t ticks = 0;
};

}  // namespace engine
