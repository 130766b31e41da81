/*
 * Tests sound at three depths: recordings are made in memory and measured, melodies are read from
 * text and compared as keys, and whole events are played on SDL's dummy device. For the last, a
 * hook behind the mixer counts samples and waves in shared atomic counters, while the test lets
 * frames pass and watches them. The driver has to be chosen before the sounds are started, and a
 * start is matched by an end.
 */
#include <SDL.h>
#include <SDL_mixer.h>

#include <atomic>

#include "engine/sound/Synthesizer.h"
#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

constexpr int kRate = 8000;  // enough to measure, and quickly made

struct Heard {
    float peak = 0, first = 0, last = 0, seconds = 0;

    // Samples of two channels alternate, so 32,000 of them at 8000 a second are 2 seconds.
    // Loudness is a share of the highest possible, 32768. An empty recording leaves zeros, and its
    // peak then fails the test for being too quiet.
    explicit Heard(const Recording& of) : seconds(float(of.samples.size()) / (2 * kRate)) {
        for (int16_t sample : of.samples) peak = std::max(peak, std::abs(float(sample)) / 32768);
        if (of.samples.empty()) return;
        first = std::abs(float(of.samples.front())) / 32768;
        last = std::abs(float(of.samples.back())) / 32768;
    }
};

class SoundTest : public EngineTest {};

TEST_F(SoundTest, EveryEventOfTheGameIsHeardSoftly) {
    int count = 0;
    for (const std::string& file : Content::List("sounds"))
        for (const auto& [name, json] : Content::Read(file).AsMap()) {
            SoundEvent event;
            FromJson(json, event);
            if (!event.file.empty()) continue;
            const Heard heard(Synthesize(event, kRate));
            EXPECT_GT(heard.peak, 0.04f) << name;
            EXPECT_LT(heard.peak, 0.55f) << name;
            EXPECT_LT(heard.first, 0.01f) << name << " begins with a click";
            EXPECT_LT(heard.last, 0.01f) << name << " ends with a click";
            EXPECT_LT(heard.seconds, event.isLooping ? 60 : 4) << name;
            ++count;
        }
    // Makes sure that the loops had something to test; an empty list would pass otherwise.
    EXPECT_GT(count, 30);
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(SoundTest, NotesAreReadAndRaisedWithinTheScale) {
    // Writes each note as its step and its key, so that rests show as gaps between the steps.
    const auto keys = [](const char* text, int higher) {
        Melody melody;
        FromJson(Json(text), melody);
        std::string found;
        for (const Melody::Note& note : melody.Turn(0, higher)) found += Text(note.step, ":", note.key, " ");
        return found;
    };
    // The point is a rest and leaves out step 1, and the plus puts two notes on step 2.
    EXPECT_EQ(keys("A4 . C5+F#5:0.5 Bb3", 0), "0:69 2:72 2:78 3:58 ");
    // Raised by one place in a scale of five notes, C D E G A: C goes to D, E to G, G to A, and A
    // to the C above. Five places, below, are an octave, 12 keys.
    EXPECT_EQ(keys("C5 E5 G5 A5", 1), "0:74 1:79 2:81 3:84 ");
    EXPECT_EQ(keys("C5 A5", 5), "0:84 1:93 ");
    EXPECT_EQ(NewErrors(), 0);
    // Four notes are faulty. Each costs one error and leaves its step silent, so E5 keeps step 4.
    EXPECT_EQ(keys("H5 C C5:x C99 E5", 0), "4:76 ");
    EXPECT_EQ(NewErrors(), 4);
}

TEST_F(SoundTest, MusicVariesFromTurnToTurn) {
    Melody melody;
    FromJson(Json("C5|D5 C5|D5 C5|D5 C5|D5 C5|D5 C5|D5 C5|D5 C5|D5"), melody);
    const auto keys = [&](int turn) {
        std::string found;
        for (const Melody::Note& note : melody.Turn(turn)) found += note.key == 72 ? 'C' : 'D';
        return found;
    };
    // The choice depends on the number of the turn, so a turn can be played again exactly.
    EXPECT_EQ(keys(3), keys(3));
    EXPECT_NE(keys(3), keys(4));
    EXPECT_NE(keys(3).find('D'), std::string::npos);
    EXPECT_NE(keys(3).find('C'), std::string::npos);
}

// Plays on a device that is made up, and listens to what would come out of it.
class DeviceTest : public SoundTest {
protected:
    DeviceTest() {
        SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
        Sounds::Start();
        // The hook is a plain C function without captures and runs on the mixer's thread, hence
        // the static atomic counters.
        Mix_SetPostMix(
            [](void*, Uint8* stream, int bytes) {
                const auto* samples = reinterpret_cast<int16_t*>(stream);
                // Looks at one of the two channels and starts at 2, because each sample is
                // compared with the one before it in that channel. A wave is counted where the
                // sound rises above zero: -5, 0, 3 counts once, at the 3.
                for (int i = 2; i < bytes / 2; i += 2) {
                    if (samples[i] == 0) continue;
                    isHeard = true;
                    ++heard;
                    if (samples[i] > 0 && samples[i - 2] <= 0) ++waves;
                }
            },
            nullptr);
    }
    ~DeviceTest() override { Sounds::End(); }

    // Returns as soon as something is heard, so a generous limit costs time only in silence. With
    // 50 it tries ten frames, 5 milliseconds apart.
    static bool IsHeardWithin(int milliseconds) {
        isHeard = false;
        for (; milliseconds > 0 && !isHeard; milliseconds -= 5) Frame(), SDL_Delay(5);
        return isHeard;
    }
    // In waves a second, from its beginning. No time passes in the game.
    static float PitchOf(const char* event) {
        Sounds::StopNow(event);
        Sounds::Play(event);
        // Silent samples aren't counted, so a late beginning doesn't lower the result. 50 waves in
        // 2500 samples give 44100 * 50 / 2500 = 882.
        for (heard = waves = 0; heard < 2500;) Frame(0), SDL_Delay(1);
        return 44100 * float(waves) / float(heard);
    }

    static inline std::atomic<bool> isHeard;
    static inline std::atomic<int> heard, waves;
};

TEST_F(DeviceTest, PlaysStopsAndMutes) {
    Sounds::Play("there is no such sound");
    Sounds::Stop("nor this one");
    EXPECT_FALSE(IsHeardWithin(50));

    Sounds::Play("Merge");
    EXPECT_TRUE(Sounds::IsPlaying("Merge"));
    EXPECT_TRUE(IsHeardWithin(5000));
    Sounds::Play("Merge");
    Sounds::Play("Merge", 2);
    EXPECT_TRUE(IsHeardWithin(5000));

    Sounds::SetMuted("bus:/Sfx", true);
    // Takes in what was already being mixed when the bus was muted; the next line then judges what
    // comes after.
    IsHeardWithin(50);
    EXPECT_FALSE(IsHeardWithin(100));
    EXPECT_TRUE(Sounds::IsPlaying("Merge")) << "goes on unheard";
    Sounds::SetMuted("bus:/Sfx", false);
    EXPECT_TRUE(IsHeardWithin(200));

    Sounds::Play("IslandMusic");
    EXPECT_TRUE(IsHeardWithin(5000));
    Sounds::Pause(true);
    IsHeardWithin(50);
    EXPECT_FALSE(IsHeardWithin(100));
    Sounds::Pause(false);
    EXPECT_TRUE(IsHeardWithin(200));
    // Ended here, or it would be heard in the silence that is expected below.
    Sounds::StopNow("IslandMusic");

    Sounds::StopNow("Merge");
    EXPECT_FALSE(Sounds::IsPlaying("Merge"));
    IsHeardWithin(50);
    EXPECT_FALSE(IsHeardWithin(100));
    Sounds::Play("Merge");
    // Released while it may still be playing, after which it must be possible to play it again.
    Sounds::Release("Merge");
    Sounds::Play("Merge");
    EXPECT_TRUE(IsHeardWithin(5000));
    EXPECT_EQ(NewErrors(), 1) << "Only the sound that doesn't exist is one.";
}

TEST_F(DeviceTest, CountersThatFillOneAfterTheOtherClimbTheScale) {
    const float first = PitchOf("FillBar"), second = PitchOf("FillBar"), third = PitchOf("FillBar");
    // A semitone is about 6 percent and a whole tone 12, so each step has to be more than a
    // semitone.
    EXPECT_GT(second, 1.08f * first);
    EXPECT_GT(third, 1.08f * second);
    // Once enough time has passed in the game, the climb begins again from the bottom.
    for (int i = 0; i < 100; ++i) Frame();
    EXPECT_NEAR(PitchOf("FillBar"), first, 0.03f * first);
}

// Built on the plain fixture, as the other one would have started the dummy device already. A
// missing device isn't logged as an error.
TEST_F(SoundTest, WithoutADeviceTheGameGoesOn) {
    SDL_setenv("SDL_AUDIODRIVER", "none of these", 1);
    Sounds::Start();
    Sounds::Play("Merge");
    Frame();
    EXPECT_FALSE(Sounds::IsPlaying("Merge"));
    Sounds::End();
    EXPECT_EQ(NewErrors(), 0);
}

}  // namespace
