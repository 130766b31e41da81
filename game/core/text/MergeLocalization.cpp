/*
 * Looks terms up in the text file of the current language and keeps labels in step with it. The
 * language is settled when it is first asked for and then shared by all lookups. A change of
 * language, term or parameter makes a label build its whole text again.
 */
#include "game/core/text/MergeLocalization.h"

#include "game/core/popups/PopupTexts.h"
#include "outside/local/Sheet.h"

namespace com::brenk::merge_game {

REGISTER(LocalizedLabel)

namespace {

// Runs before main and hands the sheets this lookup; the constant itself is never read.
[[maybe_unused]] const auto kSheetsSpeak = outside::Sheet::translate = &MergeLocalization::GetTranslate;

// Being made at the first call, the string exists even when a lookup comes during the start of
// other static objects.
std::string& Spoken() {
    static std::string language;
    return language;
}

// A term is looked for as it stands, then in each category in the order of the file.
const Json* FindText(const std::string& term) {
    const Json& texts = Content::Read("texts/" + MergeLocalization::CurrentLanguage());
    if (const Json& text = texts[term]; text.IsText()) return &text;
    for (const auto& [category, terms] : texts.AsMap())
        if (const Json& text = terms[term]; text.IsText()) return &text;
    return nullptr;
}

}  // namespace

std::string MergeLocalization::GetTranslate(const std::string& term) {
    const Json* text = FindText(term);
    return text ? text->Text() : term;
}

bool MergeLocalization::HasText(const std::string& term) { return FindText(term) != nullptr; }

std::string MergeLocalization::UnlockAtLevel(int level) {
    return Text(GetTranslate(ToastMessageConstant::UnlockAtLevel), level + 1);
}

// --- The language ---

const std::string& MergeLocalization::CurrentLanguage() {
    if (Spoken().empty()) Spoken() = Settings::GetText(LANGUAGE, DeviceLanguage());
    // A language without a text file gives way to the first one for this run only; what the
    // settings hold stays as it is.
    if (!Content::Has("texts/" + Spoken())) Spoken() = kFirstLanguage;
    return Spoken();
}

std::string MergeLocalization::DeviceLanguage() {
    const Json& known = Content::Read("texts/Languages");
    // The device's order decides: the first code that the game knows wins, and the list turns it
    // into the name of a text file.
    for (const std::string& code : Device::Languages())
        if (known[code].IsText()) return known[code].Text();
    return kFirstLanguage;
}

void MergeLocalization::Choose(const std::string& language) {
    // Saved even if this language is spoken already, since Speak returns early then and saves
    // nothing.
    Settings::SetText(LANGUAGE, language);
    Speak(language);
}

void MergeLocalization::Speak(const std::string& language) {
    if (language == CurrentLanguage()) return;
    // Must come before the loop, because each speaker looks up its words in the language set here.
    Spoken() = language;
    for (Speaker* speaker : Scenes::All<Speaker>()) speaker->SayAnew();
}

// --- Labels ---

void LocalizedLabel::SetTerm(std::string newTerm) {
    term = std::move(newTerm);
    SayAnew();
}

void LocalizedLabel::SetParameter(int index, const std::string& text) {
    // Parameters may come in any order: setting number 2 first makes room for 0 and 1 as empty
    // texts.
    if (index >= int(parameters.size())) parameters.resize(size_t(index) + 1);
    parameters[size_t(index)] = text;
    SayAnew();
}

void LocalizedLabel::SayAnew() {
    // Starts from the term each time, as the places are gone from the text that the label shows.
    std::string text = MergeLocalization::GetTranslate(term);
    for (size_t i = 0; i < parameters.size(); ++i) {
        const std::string place = Text("{", i, "}"), words = MergeLocalization::GetTranslate(parameters[i]);
        // The search goes on behind the inserted words. If they contained the same place
        // themselves, it would otherwise be replaced without end.
        for (size_t at = text.find(place); at != text.npos; at = text.find(place, at + words.size()))
            text.replace(at, place.size(), words);
    }
    if (auto* label = object.Get<Label>()) label->text = text;
}

}  // namespace com::brenk::merge_game
