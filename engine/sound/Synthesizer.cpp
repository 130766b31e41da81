#include "engine/sound/Synthesizer.h"

#include <algorithm>
#include <cmath>
#include <complex>
#include <glm/gtc/constants.hpp>
#include <random>

#include "engine/motion/Vectors.h"

namespace engine {

namespace {

using Samples = std::vector<float>;
struct Sides {
    Samples left, right;
};

// A tone is a handful of sine waves, each a multiple of the pitch that fades at its own pace.
struct Partial {
    float pitch, volume, fade;
};
struct Timbre {
    std::vector<Partial> partials;
    float attack;             // seconds until it is at its loudest
    bool isBreathed = false;  // it swells and fades, in place of being struck
    float noise = 0;          // how much of it is noise about the pitch
};

const Timbre& TimbreOf(Wave wave) {
    static const Timbre timbres[] = {
        {{{1, 1, 1}, {2, 0.14f, 0.5f}, {3.01f, 0.05f, 0.3f}, {5.42f, 0.1f, 0.1f}}, 0.003f},  // Kalimba
        {{{1, 1, 0.8f}, {3.98f, 0.22f, 0.22f}, {9.6f, 0.05f, 0.07f}}, 0.003f},               // Marimba
        {{{1, 1, 1}, {2.76f, 0.25f, 0.45f}, {5.4f, 0.1f, 0.2f}}, 0.002f},                    // Bell
        {{{1, 1, 1}, {2, 0.3f, 0.8f}, {3, 0.08f, 0.5f}, {4.2f, 0.06f, 0.25f}}, 0.006f},      // Glass
        {{{1, 1, 0.6f}, {2, 0.08f, 0.4f}}, 0.006f},                                          // Drop
        {{{1, 1, 0.35f}, {2.42f, 0.35f, 0.2f}, {4.1f, 0.12f, 0.1f}}, 0.002f, false, 0.15f},  // Wood
        {{{1, 1, 1}, {2, 0.2f, 1}, {3, 0.06f, 1}, {0.5f, 0.25f, 1}}, 0.02f, true},           // Air
        {{{1, 0.02f, 1}}, 0.01f, true, 0.5f},                                                // Brush
    };
    return timbres[int(wave)];
}

constexpr float kRoomSeconds = 0.7f;  // that the echo outlasts the last note
constexpr float kLongest = 300;       // whatever a content file says
constexpr size_t kBlock = 64;         // samples for which a sliding pitch stays as it is
constexpr size_t kAtOnce = 8;

// One note with all that belongs to it, on its way into the two sides of a recording.
struct Tone {
    const Voice& voice;
    const Timbre& timbre;
    float pitch;  // in Hz
    float volume;
    int rate;

    // High notes ring shorter, as on a real instrument.
    float Seconds() const { return std::clamp(voice.fade, 0.05f, 20.f) * std::pow(523.f / pitch, 0.35f); }

    float PitchAt(float time) const {
        return voice.slide == 0 ? pitch : pitch * std::exp2(voice.slide / 12 * std::exp(-time / 0.05f));
    }

    // Adds one sine wave, which turns on like the hand of a clock: several moments at a time, since no moment needs to
    // know the one before it. Pitch and loudness go on smoothly from block to block.
    void AddWave(Samples& to, float multiple, float loudness, float fade) const {
        const float fall = timbre.isBreathed ? 1 : std::exp(-6.9f / (fade * float(rate)));
        const size_t block = voice.slide == 0 ? to.size() : kBlock;
        std::complex<float> hand(0, -loudness);
        for (size_t begin = 0; begin < to.size(); begin += block) {
            const float frequency = multiple * PitchAt(float(begin) / float(rate));
            if (frequency > 0.45f * float(rate)) return;
            const auto turn = std::polar(fall, glm::two_pi<float>() * frequency / float(rate));
            const auto leap = std::pow(turn, int(kAtOnce));
            const float leapX = leap.real(), leapY = leap.imag();
            float x[kAtOnce], y[kAtOnce];
            for (size_t k = 0; k < kAtOnce; ++k, hand *= turn) x[k] = hand.real(), y[k] = hand.imag();

            for (float* at = &to[begin]; at != &to[begin] + block; at += kAtOnce)
                for (size_t k = 0; k < kAtOnce; ++k) {
                    at[k] += x[k];
                    const float nextX = x[k] * leapX - y[k] * leapY;
                    y[k] = x[k] * leapY + y[k] * leapX;
                    x[k] = nextX;
                }
            hand = {x[0], y[0]};
        }
    }

    // Noise that is heard only about the pitch.
    void AddNoise(Samples& to, float loudness) const {
        std::minstd_rand chance(7);
        constexpr float kWidth = 0.985f;  // the nearer to 1, the more it sounds like a tone
        float turn = 0, last = 0, before = 0, lastWhite = 0, whiteBefore = 0;
        for (size_t i = 0; i < to.size(); ++i) {
            const float time = float(i) / float(rate);
            if (i % kBlock == 0) turn = 2 * kWidth * std::cos(glm::two_pi<float>() * PitchAt(time) / float(rate));
            const float white = float(chance()) / float(chance.max()) * 2 - 1;
            const float now = turn * last - kWidth * kWidth * before + (1 - kWidth) * (white - whiteBefore);
            before = std::exchange(last, now);
            whiteBefore = std::exchange(lastWhite, white);
            to[i] += loudness * now * (timbre.isBreathed ? 1 : std::exp(-time / 0.012f));
        }
    }

    // Lets the tone begin and end without a click.
    void Shape(Samples& tone) const {
        const size_t rise = size_t(timbre.attack * float(rate)), fall = size_t(rate / 50);
        for (size_t i = 0; i < std::min(rise, tone.size()); ++i) {
            const float part = float(i) / float(rise);
            tone[i] *= part * part * (3 - 2 * part);
        }
        for (size_t i = 0; i < std::min(fall, tone.size()); ++i) tone[tone.size() - 1 - i] *= float(i) / float(fall);
        if (!timbre.isBreathed) return;
        for (size_t i = 0; i < tone.size(); ++i) {
            const float swell = std::sin(glm::pi<float>() * std::sqrt(float(i) / float(tone.size())));
            tone[i] *= swell * swell;
        }
    }

    // A second, slightly higher tone stands only between the sides: it shimmers, and is gone where both are mixed.
    void AddTo(Sides& sides, size_t at) const {
        Samples middle(size_t(Seconds() * float(rate)) / kBlock * kBlock + kBlock), side(middle.size());
        for (const Partial& partial : timbre.partials) {
            AddWave(middle, partial.pitch, partial.volume, partial.fade * Seconds());
            AddWave(side, partial.pitch * 1.0015f, 0.3f * partial.volume, partial.fade * Seconds());
        }
        if (timbre.noise > 0) AddNoise(middle, 3 * timbre.noise);
        Shape(middle);
        Shape(side);
        const float place = std::clamp((std::log2(pitch) - 9.3f) * 0.15f, -0.25f, 0.25f);  // low left, high right
        for (size_t i = 0; i < middle.size() && at + i < sides.left.size(); ++i) {
            sides.left[at + i] += volume * (1 - place) * (middle[i] + side[i]);
            sides.right[at + i] += volume * (1 + place) * (middle[i] - side[i]);
        }
    }
};

// Gives each sample back after a while.
struct Echo {
    explicit Echo(size_t delay) : line(delay) {}

    float Back() const { return line[at]; }
    void Take(float sample) {
        line[at] = sample;
        if (++at == line.size()) at = 0;
    }

private:
    Samples line;
    size_t at = 0;
};

// Adds a small room: echoes that come back ever softer and duller, blurred into one another.
void AddRoom(Samples& to, float loudness, int rate, int spread) {
    const auto echoAfter = [&](int samplesAt44100) {
        return Echo(size_t((samplesAt44100 + spread) * (rate / 44100.f)));
    };
    Samples wet(to.size());
    for (int delay : {1557, 1617, 1491, 1422}) {
        Echo echo = echoAfter(delay);
        float dull = 0;
        for (size_t i = 0; i < to.size(); ++i) {
            wet[i] += echo.Back();
            dull = Blend(dull, echo.Back(), 0.65f);
            echo.Take(to[i] + dull * 0.8f);
        }
    }
    for (int delay : {225, 556}) {
        Echo echo = echoAfter(delay);
        for (float& sample : wet) {
            const float back = echo.Back();
            echo.Take(sample + back * 0.5f);
            sample = back - sample * 0.5f;
        }
    }
    for (size_t i = 0; i < to.size(); ++i) to[i] += loudness * wet[i];
}

// How loud the loudest tenth of a second is to an ear, which hears low tones less.
float LoudnessOf(const Sides& sides, int rate) {
    const size_t window = size_t(rate / 10);
    const float slow = 1 - std::exp(-glm::two_pi<float>() * 400 / float(rate));
    float low = 0, sum = 0, loudest = 0;
    for (size_t i = 0; i < sides.left.size(); ++i) {
        const float both = (sides.left[i] + sides.right[i]) / 2;
        low = Blend(low, both, slow);
        const float heard = both - 0.7f * low;
        sum += heard * heard;
        if ((i + 1) % window == 0 || i + 1 == sides.left.size()) loudest = std::max(loudest, std::exchange(sum, 0.f));
    }
    return std::sqrt(loudest / float(window));
}

float PeakOf(const Sides& sides) {
    float peak = 0;
    for (const Samples* side : {&sides.left, &sides.right})
        for (float sample : *side) peak = std::max(peak, std::abs(sample));
    return peak;
}

// Everything is equally loud, whatever it plays, unless its volume says otherwise.
std::vector<int16_t> Finish(const Sides& sides, float volume, int rate) {
    const float peak = PeakOf(sides);
    if (peak <= 0) return {};
    const float gain = 32767 * std::min(0.1f * volume / LoudnessOf(sides, rate), 0.5f / peak);
    size_t length = sides.left.size();
    while (length > 0 && std::max(std::abs(sides.left[length - 1]), std::abs(sides.right[length - 1])) * gain < 16)
        --length;

    std::vector<int16_t> samples;
    samples.reserve(2 * length);
    for (size_t i = 0; i < length; ++i)
        for (float side : {sides.left[i], sides.right[i]}) samples.push_back(int16_t(std::lround(side * gain)));
    return samples;
}

}  // namespace

Recording Synthesize(const SoundEvent& event, int rate, int turn, int higher) {
    // Music is played by hand, not by a clock: its notes come a little late, and some softer.
    std::minstd_rand hand(unsigned(turn) + 1);
    const auto upTo = [&](float most) { return event.isLooping ? most * float(hand()) / float(hand.max()) : 0; };

    Recording made;
    std::vector<std::pair<float, Tone>> tones;  // with the moment of each
    float end = 0;
    for (const Voice* voice : event.VoicesAt(turn)) {
        const float step = std::clamp(voice->step, 0.01f, 10.f);
        made.length = std::max(made.length, float(voice->notes.Steps()) * step);
        for (const Melody::Note& note : voice->notes.Turn(turn, higher)) {
            const float pitch = 440 * std::exp2(float(note.key - 69) / 12);
            const float volume = (voice == &event ? 1 : voice->volume) * note.volume * (1 - upTo(0.25f));
            const float at = note.step * step + upTo(0.02f);
            const Tone& tone = tones.emplace_back(at, Tone{*voice, TimbreOf(voice->wave), pitch, volume, rate}).second;
            end = std::max(end, at + tone.Seconds());
        }
    }

    const size_t length = size_t(std::min(end + kRoomSeconds, kLongest) * float(rate));
    Sides sides{Samples(length), Samples(length)};
    for (const auto& [at, tone] : tones) tone.AddTo(sides, size_t(at * float(rate)));
    if (event.echo > 0) {
        AddRoom(sides.left, event.echo / 4, rate, 0);
        AddRoom(sides.right, event.echo / 4, rate, 23);
    }
    made.samples = Finish(sides, event.volume, rate);
    return made;
}

}  // namespace engine
