#pragma once

#include "engine/objects/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Label.h"
#include "engine/ui/Rect.h"

namespace engine {

// Shows the chosen one of several options; a tap opens the list of all.
class Dropdown : public Button {
public:
    Listeners<int> onChange;  // is told the new index

    void SetOptions(std::vector<std::string> newOptions);  // chooses the first one and tells nobody
    int OptionCount() const { return int(options.size()); }
    int Value() const { return value; }
    void Select(int index);  // another one than before: tells the listeners
    void SelectSilently(int index);

    void OnPointerClick(const Pointer& pointer) override;
    void OnDeactivated() override;

    FIELDS_OF(Button, caption, choices, content, option)

private:
    void Fill();
    void Close() { choices->SetActive(false); }

    Ref<Label> caption;
    Ref<GameObject> choices;  // switched on while it is open
    Ref<Rect> content;        // where the options stand
    Template option;          // a button with a text
    std::vector<std::string> options;
    int value = 0;
};

}  // namespace engine
