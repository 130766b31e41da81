#include "engine/sound/Sounds.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <cmath>
#include <future>
#include <map>
#include <mutex>
#include <set>

#include "engine/app/Clock.h"
#include "engine/app/Log.h"
#include "engine/data/Content.h"
#include "engine/data/DidYouMean.h"
#include "engine/motion/Vectors.h"
#include "engine/sound/Synthesizer.h"

namespace engine {

namespace {

constexpr int kChannels = 4;       // of each event: while one rings on, the next begins again
constexpr int kRestartFade = 160;  // in ms: how long a sound rings on that starts again
constexpr double kBlink = 0.035;   // seconds within which two plays are heard as one
constexpr int kHighest = 7;        // notes that it is raised at most, so that it stays soft
constexpr int kVariants = 4;       // of an effect that has choices
constexpr size_t kMostTakes = 12;  // that an effect keeps
constexpr float kAhead = 5;        // seconds before its time that the next turn of a loop is made
constexpr double kLead = 0.3;      // seconds of silence before such a turn, which slow frames may use up

std::set<std::string, std::less<>> mutedBuses;
int samplesPerSecond = 0;  // none: there is no audio device
Uint64 pausedAt = 0, pausedFor = 0;

// Music goes by this, since the clocks of the game stand still whenever a frame takes long.
double SecondsHeard() { return double((pausedAt ? pausedAt : SDL_GetTicks64()) - pausedFor) / 1000; }

Recording LoadFile(const std::string& path, float volume) {
    static std::mutex one;  // the mixer's readers aren't made for several threads
    std::scoped_lock lock(one);
    Recording made;
    Mix_Chunk* loaded = Mix_LoadWAV(path.c_str());
    if (!loaded) return made;
    const auto* samples = reinterpret_cast<const int16_t*>(loaded->abuf);
    made.samples.assign(samples, samples + loaded->alen / sizeof(int16_t));
    Mix_FreeChunk(loaded);
    for (int16_t& sample : made.samples) sample = int16_t(float(sample) * Clamp01(volume));
    return made;
}

// One recording of an event. It is made in a thread of its own, so that no frame waits for it.
class Take {
public:
    Take(const SoundEvent& event, int turn, int higher) : file(event.file), isLooping(event.isLooping) {
        const std::string path = Content::PathOf(file);
        making = std::async(std::launch::async, [=, rate = samplesPerSecond] {
            return path.empty() ? Synthesize(event, rate, turn, higher) : LoadFile(path, event.volume);
        });
    }

    bool IsReady() {
        if (!making.valid()) return true;
        if (making.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
        made = making.get();
        if (made.samples.empty() && !file.empty()) LogError(Text("can't play the sound \"", file, "\""));
        if (HasTurns()) made.samples.insert(made.samples.begin(), SamplesIn(kLead), 0);
        return true;
    }

    // Begins after `delay` seconds if it has turns, else at once.
    void Begin(int channel, double delay) {
        const size_t skipped = HasTurns() ? SamplesIn(kLead - delay) : 0;
        if (made.samples.size() <= skipped) return;
        chunk.abuf = reinterpret_cast<Uint8*>(&made.samples[skipped]);
        chunk.alen = Uint32((made.samples.size() - skipped) * sizeof(int16_t));
        Mix_PlayChannel(channel, &chunk, isLooping && !HasTurns() ? -1 : 0);
    }

    // Whether another turn follows, while this one rings on.
    bool HasTurns() const { return isLooping && made.length > 0; }

    void SetMuted(bool isMuted) { chunk.volume = isMuted ? 0 : MIX_MAX_VOLUME; }
    float Length() const { return made.length; }
    Mix_Chunk chunk{};

private:
    static size_t SamplesIn(double seconds) { return 2 * size_t(seconds * samplesPerSecond); }

    std::string file;
    bool isLooping;
    std::future<Recording> making;
    Recording made;
};

// An event with the channels that are its own.
class Playing {
public:
    Playing(SoundEvent event, int firstChannel)
        : event(std::move(event)), firstChannel(firstChannel), channel(firstChannel) {}

    void Play(int higherBy) {
        const double pause = Clock::RealTime() - std::exchange(playedAt, Clock::RealTime());
        if (pause < kBlink && IsPlaying()) return;
        climbed = pause < event.patience ? std::min(climbed + 1, event.climb) : 0;
        if (!samplesPerSecond) return;
        higher = std::min(higherBy + climbed, kHighest);
        wanted = &TakeOf(turn);
        if (isVaried && !event.isLooping) turn = (turn + 1) % kVariants;
        due = 0;
        nextTurn = INFINITY;
        BeginIfReady();
    }

    void Stop(float fadeSeconds) {
        wanted = nullptr;
        nextTurn = INFINITY;
        for (int i = 0; i < kChannels; ++i) FadeOut(firstChannel + i, int(fadeSeconds * 1000));
    }

    void Release() {
        Stop(0);
        takes.clear();
    }

    // Makes an effect before anybody wants it, so that it is heard at once also the first time. Answers whether that is
    // done.
    bool IsMadeAhead() {
        if (!event.isLooping && !isMadeAhead) isMadeAhead = TakeOf(turn).IsReady();
        return event.isLooping || isMadeAhead;
    }

    void Step() {
        const double left = nextTurn - SecondsHeard();
        if (left <= kAhead) TakeOf(turn + 1);
        if (left <= kLead) {
            due = std::exchange(nextTurn, INFINITY);
            wanted = &TakeOf(++turn);
        }
        BeginIfReady();
    }

    bool IsPlaying() const {
        return wanted || nextTurn < INFINITY || (Mix_Playing(channel) && Mix_FadingChannel(channel) != MIX_FADING_OUT);
    }

    double PlayedAt() const { return playedAt; }

    void UpdateMuted() {
        for (auto& [key, take] : takes) take.SetMuted(mutedBuses.count(event.bus));
    }

    const SoundEvent event;

private:
    Take& TakeOf(int turn) {
        const std::pair key{isVaried ? turn : 0, higher};
        auto found = takes.find(key);
        if (found == takes.end()) {
            if (event.isLooping || takes.size() >= kMostTakes) ForgetWhatIsOver();
            found = takes.try_emplace(key, event, key.first, higher).first;
            found->second.SetMuted(mutedBuses.count(event.bus));
        }
        return found->second;
    }

    void ForgetWhatIsOver() {
        std::erase_if(takes, [this](auto& each) {
            bool isHeard = &each.second == wanted;
            for (int on = firstChannel; on < firstChannel + kChannels; ++on)
                isHeard |= Mix_Playing(on) && Mix_GetChunk(on) == &each.second.chunk;
            return !isHeard;
        });
    }

    void BeginIfReady() {
        if (pausedAt || !wanted || !wanted->IsReady()) return;
        Take& take = *std::exchange(wanted, nullptr);
        if (due == 0) FadeOut(channel, kRestartFade);
        channel = firstChannel + (channel - firstChannel + 1) % kChannels;
        Mix_HaltChannel(channel);
        const double now = SecondsHeard(), delay = std::clamp(due - now, 0.0, kLead);
        take.Begin(channel, delay);
        if (take.HasTurns()) nextTurn = now + delay + take.Length();
    }

    static void FadeOut(int channel, int milliseconds) {
        if (milliseconds > 0)
            Mix_FadeOutChannel(channel, milliseconds);
        else
            Mix_HaltChannel(channel);
    }

    std::map<std::pair<int, int>, Take> takes;  // by turn and how much higher
    Take* wanted = nullptr;                     // to be heard as soon as it is ready
    const int firstChannel;
    int channel;  // the one that began last
    int turn = 0;
    int higher = 0;
    int climbed = 0;
    double playedAt = -INFINITY;  // in real time
    bool isMadeAhead = false;
    const bool isVaried = event.HasChoices();
    double due = 0;              // when what is wanted begins, by `SecondsHeard`; 0: at once
    double nextTurn = INFINITY;  // by the same
};

std::map<std::string, Playing, std::less<>>& Events() {
    static std::map<std::string, Playing, std::less<>> events;
    return events;
}

Playing* Find(std::string_view event) {
    auto found = Events().find(event);
    return found == Events().end() ? nullptr : &found->second;
}

bool IsKnown(std::string_view event) { return event.empty() || Events().empty() || Events().contains(event); }

std::vector<std::string> Names() {
    std::vector<std::string> names;
    for (const auto& [name, event] : Events()) names.push_back(name);
    return names;
}

bool OpenDevice() {
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
    if (Mix_OpenAudioDevice(44100, AUDIO_S16SYS, 2, 512, nullptr, SDL_AUDIO_ALLOW_FREQUENCY_CHANGE) != 0) return false;
    return Mix_QuerySpec(&samplesPerSecond, nullptr, nullptr) != 0;
}

}  // namespace

void Sounds::Start(bool isHeard) {
    if (isHeard && !OpenDevice()) Log(Text("There is no sound: ", SDL_GetError()));
    for (const std::string& file : Content::List("sounds"))
        for (const auto& [name, json] : Content::Read(file).AsMap()) {
            SoundEvent event;
            FromJson(json, event);
            Events().try_emplace(name, std::move(event), kChannels * int(Events().size()));
        }
    if (samplesPerSecond) Mix_AllocateChannels(kChannels * int(Events().size()));
}

void Sounds::End() {
    const bool isOpen = samplesPerSecond > 0;
    if (isOpen) Mix_HaltChannel(-1);
    Events().clear();
    if (isOpen) Mix_CloseAudio();
    samplesPerSecond = 0;
}

void Sounds::Step() {
    if (!samplesPerSecond) return;
    for (auto& [name, event] : Events()) event.Step();
    std::ranges::all_of(Events(), [](auto& each) { return each.second.IsMadeAhead(); });  // one after the other
}

void Sounds::Play(std::string_view event, int higher) {
    if (Playing* found = Find(event))
        found->Play(higher);
    else if (!IsKnown(event))
        LogError(Text("there is no sound \"", event, "\"", DidYouMean(event, Names())));
}

void Sounds::Stop(std::string_view event) {
    if (Playing* found = Find(event)) found->Stop(found->event.fadeOut);
}

void Sounds::StopNow(std::string_view event) {
    if (Playing* found = Find(event)) found->Stop(0);
}

void Sounds::Release(std::string_view event) {
    if (Playing* found = Find(event)) found->Release();
}

bool Sounds::IsPlaying(std::string_view event) {
    const Playing* found = Find(event);
    return found && found->IsPlaying();
}

bool Sounds::IsLooping(std::string_view event) {
    const Playing* found = Find(event);
    return found && found->event.isLooping;
}

double Sounds::PlayedAt(std::string_view event) {
    const Playing* found = Find(event);
    return found ? found->PlayedAt() : -INFINITY;
}

void Sounds::Pause(bool isPaused) {
    if (!samplesPerSecond || isPaused == (pausedAt > 0)) return;
    if (!isPaused) pausedFor += SDL_GetTicks64() - pausedAt;
    pausedAt = isPaused ? SDL_GetTicks64() : 0;
    isPaused ? Mix_Pause(-1) : Mix_Resume(-1);
}

void Sounds::SetMuted(std::string_view bus, bool isMuted) {
    if (isMuted)
        mutedBuses.emplace(bus);
    else if (auto found = mutedBuses.find(bus); found != mutedBuses.end())
        mutedBuses.erase(found);
    for (auto& [name, event] : Events()) event.UpdateMuted();
}

}  // namespace engine
