#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Label.h"

union SDL_Event;

namespace engine {

// One line that the player writes. A tap on it brings up the keyboard; Enter or a tap elsewhere ends it.
class TextField : public Button {
public:
    int longest = 24;                  // in letters
    bool isSecret = false;             // nobody can read over the player's shoulder
    Listeners<std::string> onWritten;  // is told the text when the player is done with it

    const std::string& Written() const { return text; }
    void Write(std::string text);  // in place of what stands there

    void OnFrame() override;
    void OnDeactivated() override;

    FIELDS_OF(Button, label, hint, longest, isSecret)

    // Called by the application with each event of the window.
    static void Read(const SDL_Event& event);

private:
    void Type(std::string_view letters);
    void RemoveLast();
    void Show();
    bool IsChosen() const;

    Ref<Label> label;
    Ref<GameObject> hint;  // seen while nothing is written
    std::string text;
    bool isWriting = false;
};

}  // namespace engine
