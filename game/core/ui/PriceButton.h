#pragma once

#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// A button that says what it costs, outlined in another colour while the player has too little.
class PriceButton : public Component {
public:
    void Ask(Counted of, int amount);
    bool IsTooDear() const;

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, of, amount, label, tooDear, priced, free, freeOutline)

private:
    void Show(int = 0);

    Counted of = Counted::Coins;
    int amount = 0;
    Ref<Label> label;
    Color tooDear;  // of the outline while the player has too little
    std::optional<Color> plain;
    Picture priced;  // its face
    Picture free;    // the same when it costs nothing
    Color freeOutline;
};

}  // namespace com::brenk::merge_game
