#pragma once

#include "engine/data/Fields.h"

namespace engine {

// Notes as a text, one step after the other: "C5 E5 . G4+G5 A5:0.5 C5|E5|."
// "." is a pause, "+" joins what sounds together, ":" gives a note its own volume, and of what "|" parts another one is
// taken each time it is played. Long ones may be a list of texts. C5 is the middle of the game's sounds; '#' and 'b'
// come before the octave.
class Melody {
public:
    struct Note {
        int step;
        int key;  // as on a keyboard, 69 is A4
        float volume;
    };

    // What is played at one turn, each note `higher` by so many notes of the scale C D E G A.
    std::vector<Note> Turn(int turn, int higher = 0) const;
    int Steps() const { return int(steps.size()); }
    bool HasChoices() const;

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const { to.Text(text); }

private:
    std::string text;
    std::vector<std::vector<std::vector<Note>>> steps;  // of each step its choices, of each choice its notes
};

// What a tone is made of.
enum class Wave { Kalimba, Marimba, Bell, Glass, Drop, Wood, Air, Brush };

// One instrument and what it plays.
struct Voice {
    Melody notes;
    Wave wave = Wave::Kalimba;
    float step = 0.08f;  // seconds from note to note
    float fade = 1.2f;   // seconds until a note is silent
    float volume = 1;
    float slide = 0;  // each note begins so many half-tones beside its pitch
    FIELDS(notes, wave, step, fade, volume, slide)
};

// What is heard under one name: a few notes, or an audio file.
//   "Coin": { "notes": "B5 E6", "wave": "Bell", "fade": 0.7 }
struct SoundEvent : Voice {
    std::vector<Voice> with;                // other voices that play along
    std::vector<std::vector<Voice>> parts;  // of a long piece: who joins in, one part after the other
    std::string file;                       // below content, in place of notes: "sounds/rain.ogg"
    std::string bus = "bus:/Sfx";
    bool isLooping = false;  // begins again when its last step is over, with the next part and other choices of notes
    float echo = 0.15f;
    float fadeOut = 0.2f;  // seconds that stopping it takes
    int climb = 0;         // played again and again, it sounds a note higher each time, up to so many
    float patience = 1;    // seconds after which the climb begins anew

    std::vector<const Voice*> VoicesAt(int turn) const;
    bool HasChoices() const;
    FIELDS_OF(Voice, with, parts, file, bus, isLooping, echo, fadeOut, climb, patience)
};

}  // namespace engine
