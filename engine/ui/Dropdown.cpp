/*
 * Keeps a list of options with one chosen, and builds a button for each anew whenever a tap opens
 * the list.
 */
#include "engine/ui/Dropdown.h"

#include <algorithm>

namespace engine {

REGISTER(Dropdown)

void Dropdown::SetOptions(std::vector<std::string> newOptions) {
    options = std::move(newOptions);
    Close();
    SelectSilently(0);
}

void Dropdown::Select(int index) {
    const int before = value;
    SelectSilently(index);
    if (value != before) onChange(value);
}

void Dropdown::SelectSilently(int index) {
    // Of three options, index 7 chooses the last, 2. Without options the value is 0 and the
    // caption empty.
    value = std::clamp(index, 0, std::max(OptionCount() - 1, 0));
    caption->text = options.empty() ? "" : options[size_t(value)];
}

void Dropdown::OnPointerClick(const Pointer&) {
    if (!CanBeUsed()) return;
    click();
    if (choices->IsActive()) return Close();
    Fill();
    choices->SetActive(true);
}

void Dropdown::OnDeactivated() {
    Control::OnDeactivated();
    Close();
}

void Dropdown::Fill() {
    for (GameObject* old : content->object.Children()) old->DestroyNow();
    for (int i = 0; i < OptionCount(); ++i) {
        GameObject& made = option.Copy(&content->object);
        made.NeedBelow<Label>().text = options[size_t(i)];
        const auto choose = [this, i] {
            // Closed first, so that listeners of onChange find the list already shut.
            Close();
            Select(i);
        };
        made.Need<Button>().click.Add({this, choose});
    }
}

}  // namespace engine
