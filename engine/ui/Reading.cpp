/*
 * Brings text from reading order into the order seen from the left. JoinLetters chooses each shape
 * by the neighbours in reading order, so it has to run before PutInOrderOfSight moves the signs.
 * ReadsFromRight finds the direction of a whole text, which is what `fromRight` expects.
 * PutInOrderOfSight gives every sign a way, mirrors brackets and reverses runs; a second call
 * would turn such a line round again.
 */
#include "engine/ui/Reading.h"

#include <algorithm>
#include <string_view>

#include "engine/pictures/Letters.h"
#include "engine/ui/Lines.h"

namespace engine {

namespace {

bool IsWithin(char32_t letter, char32_t first, char32_t last) { return letter >= first && letter <= last; }

// --- Letters that take hands ---

constexpr char32_t kFirstArabic = 0x621, kStroke = 0x640, kLam = 0x644;
constexpr char32_t kFirstShape = 0xFE80, kFirstLamWithAlef = 0xFEF5;

// How many shapes each letter has, from the first one on. All shapes stand in one row: alone, at the end of a word, at
// its beginning, within it.
constexpr std::string_view kShapes = "122224242444442222444444440000004444444224";

// 0 outside the row and also for places within it that have no shapes. The stroke is one of these,
// which is why the two tests for hands name it themselves.
int ShapesOf(char32_t letter) {
    return IsWithin(letter, kFirstArabic, kFirstArabic + kShapes.size() - 1) ? kShapes[letter - kFirstArabic] - '0' : 0;
}

char32_t FirstShapeOf(char32_t letter) {
    char32_t shape = kFirstShape;
    // Adds up the shapes of all letters before this one: 0x621 has 1 and 0x622 has 2, so 0x623
    // starts at 0xFE80 + 3 = 0xFE83.
    for (char32_t before = kFirstArabic; before < letter; ++before) shape += char32_t(ShapesOf(before));
    return shape;
}

bool TakesHandBefore(char32_t letter) { return ShapesOf(letter) >= 2 || letter == kStroke; }
bool TakesHandAfter(char32_t letter) { return ShapesOf(letter) == 4 || letter == kStroke; }

// Lam and the alef behind it become one letter. Which of the four; -1: none.
int AlefBehind(char32_t letter, char32_t next) {
    constexpr std::u32string_view kAlefs = U"\u0622\u0623\u0625\u0627";
    const size_t place = letter == kLam ? kAlefs.find(next) : kAlefs.npos;
    return place == kAlefs.npos ? -1 : int(place);
}

// Vowel marks are left out: readers do without them, as in most books.
bool IsVowelMark(const Sign& sign) { return IsWithin(sign.letter, 0x64B, 0x652); }

// --- Directions ---

enum class Way { Either, FromLeft, FromRight };

bool IsDigit(char32_t letter) { return IsWithin(letter, U'0', U'9'); }

Way WayOf(char32_t letter) {
    if (IsWithin(letter, 0x590, 0x6FF) || IsWithin(letter, 0xFB1D, 0xFDFF) || IsWithin(letter, 0xFE70, 0xFEFF))
        return Way::FromRight;
    // `| 0x20` turns A to Z into a to z. The ranges from the right must be tested before this, as
    // some of them also lie above 0x900.
    const bool isLatin = IsWithin(letter | 0x20, U'a', U'z') || IsWithin(letter, 0xC0, 0x58F) || letter >= 0x900;
    const bool isPunctuation = IsWithin(letter, 0x2000, 0x2BFF);
    return IsDigit(letter) || (isLatin && !isPunctuation) ? Way::FromLeft : Way::Either;
}

// A number keeps its digits together, as does a clock, "02h:05m", and is part of the text around it. What stands
// between two words goes the way of both, else that of the whole.
std::vector<Way> WaysOf(const std::vector<Sign>& line, Way whole) {
    const auto isDigit = [&](size_t i) { return i < line.size() && IsDigit(line[i].letter); };
    const auto isFromLeft = [&](size_t i) { return i < line.size() && WayOf(line[i].letter) == Way::FromLeft; };
    const auto isInNumber = [&](size_t i) {
        // In "02h:05m" the colon has h before it and a digit behind it, so it joins the number. At
        // 0, `i - 1` wraps to a huge index, which the size test turns down.
        return isDigit(i) || (isFromLeft(i - 1) && isDigit(i + 1) && line[i].letter != U' ');
    };
    std::vector<Way> ways;
    for (size_t i = 0; i < line.size(); ++i) ways.push_back(isInNumber(i) ? Way::FromLeft : WayOf(line[i].letter));
    // A number answers with the way of the whole, so a space beside it follows the text and not
    // the digits. The same goes for both edges of the line.
    const auto wayBeside = [&](size_t i) { return i >= ways.size() || isInNumber(i) ? whole : ways[i]; };
    for (size_t from = 0, to = 0; from < ways.size(); from = to + 1) {
        for (to = from; to < ways.size() && ways[to] == Way::Either;) ++to;
        const Way before = wayBeside(from - 1);
        std::fill(ways.begin() + long(from), ways.begin() + long(to), before == wayBeside(to) ? before : whole);
    }
    return ways;
}

char32_t Mirrored(char32_t letter) {
    constexpr std::u32string_view kPairs = U"()[]{}<>\u00AB\u00BB";
    const size_t place = kPairs.find(letter);
    // Partners stand at 0 and 1, 2 and 3 and so on, so flipping the lowest bit swaps them.
    return place == kPairs.npos ? letter : kPairs[place ^ 1];
}

}  // namespace

void JoinLetters(std::vector<Sign>& text) {
    if (std::ranges::none_of(text, [](const Sign& sign) { return ShapesOf(sign.letter) > 0; })) return;
    std::erase_if(text, IsVowelMark);
    bool isHandHeldOut = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char32_t letter = text[i].letter, next = i + 1 < text.size() ? text[i + 1].letter : 0;
        const bool isHeldBefore = isHandHeldOut && TakesHandBefore(letter);
        const int alef = AlefBehind(letter, next);
        isHandHeldOut = alef < 0 && TakesHandAfter(letter);
        if (alef >= 0) {
            // Each alef has two shapes, alone and held: the last one, 3, behind a joining letter
            // gives 0xFEF5 + 7 = 0xFEFC.
            text[i].letter = kFirstLamWithAlef + char32_t(alef * 2 + isHeldBefore);
            text.erase(text.begin() + long(i) + 1);
        } else if (ShapesOf(letter) > 0) {
            const bool isHeldAfter = isHandHeldOut && TakesHandBefore(next);
            // 0 is alone, 1 the end, 2 the beginning, 3 within. A letter of two shapes holds out
            // no hand, so it stays at 0 or 1 and never reaches the shapes of the next letter.
            text[i].letter = FirstShapeOf(letter) + char32_t(isHeldBefore + 2 * isHeldAfter);
        }
        if (text[i].letter != letter) text[i].width = Letters::Width(text[i].letter);
    }
}

bool ReadsFromRight(const std::vector<Sign>& text) {
    // Digits run from the left in either kind of text, so they decide nothing here.
    for (const Sign& sign : text)
        if (const Way way = WayOf(sign.letter); way != Way::Either && !IsDigit(sign.letter))
            return way == Way::FromRight;
    return false;
}

void PutInOrderOfSight(std::vector<Sign>& line, bool fromRight) {
    const Way whole = fromRight ? Way::FromRight : Way::FromLeft;
    std::vector<Way> ways = WaysOf(line, whole);
    if (std::ranges::count(ways, Way::FromRight) == 0) return;
    for (size_t i = 0; i < line.size(); ++i)
        if (ways[i] == Way::FromRight) line[i].letter = Mirrored(line[i].letter);
    if (fromRight) {
        // Everything is reversed, then the runs from the left are turned back: with X and Y from
        // the right, X Y 1 2 becomes 2 1 Y X and then 1 2 Y X.
        std::ranges::reverse(line);
        std::ranges::reverse(ways);
    }
    for (size_t from = 0, to = 0; from < line.size(); from = to) {
        while (to < line.size() && ways[to] == ways[from]) ++to;
        if (ways[from] != whole) std::reverse(line.begin() + long(from), line.begin() + long(to));
    }
}

}  // namespace engine
