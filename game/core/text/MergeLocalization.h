#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Gives the player's words for the game's terms.
class MergeLocalization {
public:
    // The text of a term in the current language; the term itself when it has none.
    static std::string GetTranslate(const std::string& term);
    static bool HasText(const std::string& term);
    static std::string UnlockAtLevel(int level);  // "Opens at level 6" for level 5, as players count from 1

    // "English": what the player has chosen, else what his device speaks. All that stands on the screen follows at
    // once.
    static const std::string& CurrentLanguage();
    static void Choose(const std::string& language);
    static void Speak(const std::string& language);  // without remembering it
    static std::string DeviceLanguage();             // as far as the game knows it

    static constexpr const char* LANGUAGE = "Language";
    static constexpr const char* kFirstLanguage = "English";
};

// Something that looks up its own words and stays on the screen when the language changes. Windows needn't be one: they
// are filled whenever they open.
class Speaker {
public:
    virtual ~Speaker() = default;
    virtual void SayAnew() = 0;  // in another language
};

// A label whose text is a term, with places "{0}", "{1}" ... for what changes.
class LocalizedLabel : public Component, public Speaker {
public:
    std::string term;

    void SetTerm(std::string newTerm);
    // Parameters are translated too when they are terms.
    void SetParameter(int index, const std::string& text);

    void OnCreated() override { SayAnew(); }
    void SayAnew() override;

    FIELDS_OF(Component, term)

private:
    std::vector<std::string> parameters;
};

}  // namespace com::brenk::merge_game
