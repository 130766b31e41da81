#pragma once

#include "outside/Ads.h"

namespace outside {

// Films of the game's own island, five seconds long. Who closes one early gets nothing for it.
class LocalAds : public Ads {
public:
    void Start(const std::string& key, bool hasConsent) override;
    void Load(const std::string& unit) override;
    bool IsReady(const std::string& unit) override { return Contains(ready, unit); }
    void Show(const std::string& unit) override;

private:
    void Tell(const std::string& unit, AdEvent::What what, int code = 0);
    void OnEnded(const std::string& unit, bool isWatched);

    std::vector<std::string> ready;
};

// A film of `LocalAds`, with a counter and a cross that closes it. Each film shows the next one of the `words`.
class Film : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, seconds, words, text, counter)

private:
    Routine Play();

    float seconds = 5;
    std::vector<std::string> words;
    static inline size_t next = 0;
    Ref<Label> text, counter;
};

}  // namespace outside
