#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(LocalizedLabel)

namespace {

// A term is looked for as it stands, then in each category in the order of the file.
const Json* FindText(const std::string& term) {
    const Json& texts = Content::Read("texts/English");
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

const std::string& MergeLocalization::CurrentLanguage() {
    static const std::string kOnly = "English";
    return kOnly;
}

void LocalizedLabel::OnCreated() { ShowText(); }

void LocalizedLabel::SetTerm(std::string newTerm) {
    term = std::move(newTerm);
    ShowText();
}

void LocalizedLabel::SetParameter(int index, const std::string& text) {
    if (index >= int(parameters.size())) parameters.resize(size_t(index) + 1);
    parameters[size_t(index)] = MergeLocalization::GetTranslate(text);
    ShowText();
}

void LocalizedLabel::ShowText() {
    std::string text = MergeLocalization::GetTranslate(term);
    for (size_t i = 0; i < parameters.size(); ++i) {
        const std::string place = Text("{", i, "}");
        for (size_t at = text.find(place); at != text.npos; at = text.find(place, at + parameters[i].size()))
            text.replace(at, place.size(), parameters[i]);
    }
    if (auto* label = object.Get<Label>()) label->text = text;
}

}  // namespace com::brenk::merge_game
