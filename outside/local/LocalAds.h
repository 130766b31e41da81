#pragma once

#include "outside/Ads.h"

namespace outside {

// Films of the game's own pictures, five seconds long. Who closes one early gets nothing for it.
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

// Plays one: a card after the other, with a counter. Its cross closes it.
class Film : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, seconds, pictures, words, picture, text, counter)

private:
    Routine Play();

    float seconds = 5;
    std::vector<Picture> pictures;
    std::vector<std::string> words;
    Ref<Image> picture;
    Ref<Label> text, counter;
};

}  // namespace outside
