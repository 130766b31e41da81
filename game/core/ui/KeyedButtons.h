#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The buttons of one kind that stand in a row while something of theirs runs, each known by its key:
//   KeyedButtons<PasiveEventButton, &PasiveEventButton::eventID> pasiveEventButtons;
template <class Button, auto key> class KeyedButtons {
public:
    using Key = std::remove_cvref_t<decltype(std::declval<Button>().*key)>;

    const std::vector<Ref<Button>>& All() const { return all; }

    Button* Find(const Key& asked) const {
        for (const Ref<Button>& button : all)
            if (button && (*button).*key == asked) return button.Get();
        return nullptr;
    }

    // In place of an earlier one with that key.
    Button& Add(const Template& look, GameObject& row, const Key& asked) {
        Remove(asked);
        GameObject& made = look.CopyInactive(&row);
        auto& button = made.Need<Button>();
        button.*key = asked;
        all.push_back(button);
        made.SetActive(true);
        return button;
    }

    void Remove(const Key& asked) {
        Button* button = Find(asked);
        if (!button) return;
        std::erase(all, button);
        button->object.SetActive(false);
        button->object.Destroy();
    }

private:
    std::vector<Ref<Button>> all;
};

}  // namespace com::brenk::merge_game
