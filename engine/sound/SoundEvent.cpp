/*
 * Turns note texts from content into steps, choices and notes, and picks what sounds at a given
 * turn. ReadFrom splits a text first at spaces, then at '|' and '+', and has ReadNote check each
 * name. Turn and VoicesAt only read the result, so an equal turn gives equal notes.
 */
#include "engine/sound/SoundEvent.h"

#include <algorithm>
#include <random>

#include "engine/app/Log.h"
#include "engine/data/Numbers.h"

namespace engine {

namespace {

std::vector<std::string_view> Split(std::string_view text, char at) {
    std::vector<std::string_view> parts;
    // After the last part end is npos, so end + 1 wraps to 0 and nothing is removed; an empty text
    // still gives one empty part.
    for (size_t end = 0; end != text.npos; text.remove_prefix(std::min(end + 1, text.size()))) {
        end = text.find(at);
        parts.push_back(text.substr(0, end));
    }
    return parts;
}

// "F#5:0.5"
bool ReadNote(std::string_view text, Melody::Note& note) {
    // A letter's place here is its half-tones above C: F is at 5, G at 7.
    constexpr std::string_view kNames = "C D EF G A B";
    const auto parts = Split(text, ':');
    std::string_view name = parts[0];
    const size_t key = name.empty() ? name.npos : kNames.find(name[0]);
    if (key == kNames.npos || name[0] == ' ' || parts.size() > 2) return false;
    name.remove_prefix(1);
    const int half = name.starts_with('#') ? 1 : name.starts_with('b') ? -1 : 0;
    if (half) name.remove_prefix(1);
    int octave = 0;
    if (!ReadNumber(name, octave) || octave < 0 || octave > 8) return false;
    note.key = 12 * (octave + 1) + int(key) + half;
    return parts.size() == 1 || (ReadNumber(parts[1], note.volume) && note.volume >= 0 && note.volume <= 4);
}

// Moves a key by counting scale notes from key 0: E5, 76, is note 32, and one higher is 33, which
// is G5, 79. A key between two keeps its distance, so F5, 77, becomes 80.
int Higher(int key, int by) {
    constexpr int kScale[] = {0, 2, 4, 7, 9};  // C D E G A
    int at = 4;
    while (kScale[at] > key % 12) --at;
    const int aside = key % 12 - kScale[at];  // of a half-tone between two of them
    const int raised = std::max(at + by + 5 * (key / 12), 0);
    return std::min(raised / 5 * 12 + kScale[raised % 5] + aside, 127);
}

}  // namespace

std::vector<Melody::Note> Melody::Turn(int turn, int higher) const {
    std::vector<Note> notes;
    std::mt19937 choose{unsigned(turn)};  // of its own, so that music changes nothing in the game
    for (const auto& choices : steps)
        for (Note note : choices[choices.size() > 1 ? choose() % choices.size() : 0]) {
            note.key = Higher(note.key, higher);
            notes.push_back(note);
        }
    return notes;
}

bool Melody::HasChoices() const {
    return std::ranges::any_of(steps, [](const auto& choices) { return choices.size() > 1; });
}

void Melody::ReadFrom(const Json& from) {
    text = from.Text();
    // The space keeps the last note of one text apart from the first of the next.
    for (const Json& line : from.AsList()) text += line.Text() + " ";
    if (text.empty()) return Expected("notes as a text, or a list of such", from);
    steps.clear();
    for (std::string_view step : Split(text, ' ')) {
        if (step.empty()) continue;
        auto& choices = steps.emplace_back();
        for (std::string_view choice : Split(step, '|')) {
            auto& notes = choices.emplace_back();
            // A pause stays as a choice without notes, so later steps keep their time.
            if (choice == ".") continue;
            for (std::string_view name : Split(choice, '+')) {
                Note note{int(steps.size()) - 1, 0, 1};
                if (ReadNote(name, note))
                    notes.push_back(note);
                else
                    Expected(Text("notes like \"C5\" or \"F#4:0.5\", but \"", name, "\" is none"), from);
            }
        }
    }
}

std::vector<const Voice*> SoundEvent::VoicesAt(int turn) const {
    std::vector<const Voice*> voices{this};
    for (const Voice& voice : with) voices.push_back(&voice);
    if (!parts.empty())
        for (const Voice& voice : parts[size_t(turn) % parts.size()]) voices.push_back(&voice);
    return voices;
}

bool SoundEvent::HasChoices() const {
    // Turn 0 is enough: with at most one part, every turn has the same voices.
    const auto voices = VoicesAt(0);
    return parts.size() > 1 || std::ranges::any_of(voices, [](auto* voice) { return voice->notes.HasChoices(); });
}

}  // namespace engine
