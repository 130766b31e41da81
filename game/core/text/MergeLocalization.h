#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Gives the player's words for the game's terms.
class MergeLocalization {
public:
    // The text of a term in the current language; the term itself when it has none.
    static std::string GetTranslate(const std::string& term);
    static bool HasText(const std::string& term);
    static const std::string& CurrentLanguage();  // "English"
};

// A label whose text is a term, with places "{0}", "{1}" ... for what changes.
class LocalizedLabel : public Component {
public:
    std::string term;

    void SetTerm(std::string newTerm);
    // Parameters are translated too when they are terms.
    void SetParameter(int index, const std::string& text);

    void OnCreated() override;

    FIELDS_OF(Component, term)

private:
    void ShowText();
    std::vector<std::string> parameters;
};

}  // namespace com::brenk::merge_game
