#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Says what a product of the store costs where the player lives. What isn't sold there can't be pressed.
class BuyButton : public Component {
public:
    void Sell(const std::string& newProduct);

    void OnActivated() override;

    FIELDS_OF(Component, product, label)

private:
    std::string product;
    Ref<Label> label;
};

}  // namespace com::brenk::merge_game
