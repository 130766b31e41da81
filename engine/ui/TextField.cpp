/*
 * Lets the player write a line with the keyboard. Read hands window events to the selected field,
 * which changes its UTF-8 text and redraws the label through Show. OnFrame compares isWriting with
 * the selection and, where they differ, switches SDL's text input, raising onWritten when the
 * writing ends.
 */
#include "engine/ui/TextField.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <cmath>

#include "engine/app/Clock.h"
#include "engine/ui/EventSystem.h"

namespace engine {

REGISTER(TextField)

namespace {

// In UTF-8 the bytes after a letter's first have the form 10xxxxxx: "é" is c3 a9, and only c3
// counts.
bool BeginsLetter(char byte) { return (byte & 0xc0) != 0x80; }

std::string Dots(const std::string& text) {
    std::string dots;
    for (auto letters = std::ranges::count_if(text, BeginsLetter); letters > 0; --letters) dots += "•";
    return dots;
}

}  // namespace

void TextField::Write(std::string newText) {
    text = std::move(newText);
    Show();
}

// The keyboard belongs to the field that was tapped last.
void TextField::Read(const SDL_Event& event) {
    GameObject* chosen = EventSystem::Selected();
    TextField* field = chosen ? chosen->Get<TextField>() : nullptr;
    if (!field) return;
    if (event.type == SDL_TEXTINPUT) field->Type(event.text.text);
    if (event.type != SDL_KEYDOWN) return;
    const SDL_Keycode key = event.key.keysym.sym;
    if (key == SDLK_BACKSPACE) field->RemoveLast();
    // Only drops the selection; OnFrame notices that and ends the writing.
    if (key == SDLK_RETURN || key == SDLK_KP_ENTER) EventSystem::Select(nullptr);
}

void TextField::Type(std::string_view letters) {
    for (size_t at = 0, end = 0; at < letters.size(); at = end) {
        for (end = at + 1; end < letters.size() && !BeginsLetter(letters[end]);) ++end;
        // A letter goes in whole or not at all: with 23 of 24 written, "éa" adds only the é.
        if (std::ranges::count_if(text, BeginsLetter) < longest) text += letters.substr(at, end - at);
    }
    Show();
}

void TextField::RemoveLast() {
    while (!text.empty()) {
        const char last = text.back();
        text.pop_back();
        if (BeginsLetter(last)) break;
    }
    Show();
}

bool TextField::IsChosen() const { return EventSystem::Selected() == &object; }

void TextField::OnFrame() {
    if (isWriting) Show();
    if (isWriting == IsChosen()) return;
    isWriting = !isWriting;
    isWriting ? SDL_StartTextInput() : SDL_StopTextInput();
    Show();
    if (!isWriting) onWritten.Raise(text);
}

void TextField::OnDeactivated() {
    Button::OnDeactivated();
    // Ends the writing without raising onWritten.
    if (std::exchange(isWriting, false)) SDL_StopTextInput();
}

// While one writes, a mark blinks at the end of the text.
void TextField::Show() {
    // Seen in the first half of each second: at 7.3 the rest is 0.3, at 7.8 it is too much.
    const bool hasMark = isWriting && std::fmod(Clock::RealTime(), 1.0) < 0.5;
    label->text = (isSecret ? Dots(text) : text) + (hasMark ? "|" : "");
    if (hint) hint->SetActive(text.empty() && !isWriting);
}

}  // namespace engine
