#include "engine/sound/Synthesizer.h"

#include <algorithm>
#include <cmath>
#include <complex>
#include <glm/gtc/constants.hpp>
#include <random>

namespace engine {

namespace {

using Samples = std::vector<float>;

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
        {{{1, 0.02f, true}}, 0.01f, true, 0.5f},                                             // Brush
    };
    return timbres[int(wave)];
}

constexpr size_t kBlock = 64;  // samples for which a sliding pitch stays as it is
constexpr size_t kAtOnce = 8;

// One note with all that belongs to it, on its way into the two sides of a recording.
struct Tone {
    const Voice& voice;
    const Timbre& timbre;
    float pitch;  // in Hz
    float volume;
    int rate;

    // High notes ring shorter, as on a real instrument.
    float Seconds() const { return voice.fade * std::pow(523.f / pitch, 0.35f); }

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

    // Lets it begin and end without a click.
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
    void AddTo(Samples& left, Samples& right, size_t at) const {
        Samples middle(size_t(Seconds() * float(rate)) / kBlock * kBlock + kBlock), side(middle.size());
        for (const Partial& partial : timbre.partials) {
            AddWave(middle, partial.pitch, partial.volume, partial.fade * Seconds());
            AddWave(side, partial.pitch * 1.0015f, 0.3f * partial.volume, partial.fade * Seconds());
        }
        if (timbre.noise > 0) AddNoise(middle, 3 * timbre.noise);
        Shape(middle);
        Shape(side);
        const float place = std::clamp((std::log2(pitch) - 9.3f) * 0.15f, -0.25f, 0.25f);  // low left, high right
        for (size_t i = 0; i < middle.size() && at + i < left.size(); ++i) {
            left[at + i] += volume * (1 - place) * (middle[i] + side[i]);
            right[at + i] += volume * (1 + place) * (middle[i] - side[i]);
        }
    }
};

// A small room: echoes that come back ever softer and duller, blurred into one another.
Samples Room(const Samples& dry, int rate, int spread) {
    Samples wet(dry.size());
    const auto lengthOf = [&](int at44100) { return size_t((at44100 + spread) * (rate / 44100.f)); };
    for (int length : {1557, 1617, 1491, 1422}) {
        Samples line(lengthOf(length));
        size_t at = 0;
        float dull = 0;
        for (size_t i = 0; i < dry.size(); ++i) {
            const float back = line[at];
            wet[i] += back;
            dull = back * 0.65f + dull * 0.35f;
            line[at] = dry[i] + dull * 0.8f;
            if (++at == line.size()) at = 0;
        }
    }
    for (int length : {225, 556}) {
        Samples line(lengthOf(length));
        size_t at = 0;
        for (float& sample : wet) {
            const float back = line[at];
            line[at] = sample + back * 0.5f;
            sample = back - sample * 0.5f;
            if (++at == line.size()) at = 0;
        }
    }
    return wet;
}

// How loud the loudest tenth of a second is to an ear, which hears low tones less.
float Loudness(const Samples& left, const Samples& right, int rate) {
    const size_t window = size_t(rate / 10);
    const float slow = 1 - std::exp(-glm::two_pi<float>() * 400 / float(rate));
    float low = 0, sum = 0, loudest = 0;
    for (size_t i = 0; i < left.size(); ++i) {
        const float both = (left[i] + right[i]) / 2;
        low += (both - low) * slow;
        const float heard = both - 0.7f * low;
        sum += heard * heard;
        if ((i + 1) % window && i + 1 < left.size()) continue;
        loudest = std::max(loudest, std::exchange(sum, 0.f));
    }
    return std::sqrt(loudest / float(window));
}

float Peak(const Samples& samples) {
    float peak = 0;
    for (float sample : samples) peak = std::max(peak, std::abs(sample));
    return peak;
}

}  // namespace

Recording Synthesize(const SoundEvent& event, int rate, int turn, int higher) {
    std::vector<const Voice*> voices{&event};
    for (const Voice& voice : event.with) voices.push_back(&voice);

    std::vector<std::pair<float, Tone>> tones;  // with the moment of each
    float end = 0;
    Recording made;
    for (const Voice* voice : voices) {
        made.length = std::max(made.length, float(voice->notes.Steps()) * voice->step);
        for (const Melody::Note& note : voice->notes.Turn(turn, higher)) {
            const float pitch = 440 * std::exp2(float(note.key - 69) / 12);
            const float volume = voice == &event ? note.volume : note.volume * voice->volume;
            const Tone tone{*voice, TimbreOf(voice->wave), pitch, volume, rate};
            tones.emplace_back(float(note.step) * voice->step, tone);
            end = std::max(end, tones.back().first + tone.Seconds());
        }
    }

    Samples left(size_t((end + (event.echo > 0 ? 0.7f : 0)) * float(rate))), right(left.size());
    for (auto& [at, tone] : tones) tone.AddTo(left, right, size_t(at * float(rate)));
    if (event.echo > 0) {
        const Samples wetLeft = Room(left, rate, 0), wetRight = Room(right, rate, 23);
        for (size_t i = 0; i < left.size(); ++i) {
            left[i] += event.echo * 0.25f * wetLeft[i];
            right[i] += event.echo * 0.25f * wetRight[i];
        }
    }

    // All events are equally loud, whatever they play, unless their volume says otherwise.
    const float loudness = Loudness(left, right, rate), peak = std::max(Peak(left), Peak(right));
    if (loudness <= 0) return made;
    const float gain = std::min(0.1f * event.volume / loudness, 0.5f / peak);

    while (!left.empty() && std::abs(left.back()) * gain < 0.0005f && std::abs(right.back()) * gain < 0.0005f)
        left.pop_back(), right.pop_back();
    made.samples.reserve(2 * left.size());
    for (size_t i = 0; i < left.size(); ++i)
        for (float side : {left[i], right[i]}) made.samples.push_back(int16_t(std::lround(side * gain * 32767)));
    return made;
}

}  // namespace engine
