#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseItem;

// What work on the board costs at this moment: less while a booster runs.
int EnergyPrice(int energy);

// Whether the player has enough energy for work, at its price of this moment. Who hasn't is led to the energy shop.
bool HasEnergyFor(int energy);

// Pays for work, in the same frame in which the item saves what comes of it. False when the energy has gone elsewhere
// meanwhile, or the item has left the board.
bool PayEnergy(int energy, BaseItem& item);

// A button that costs energy. Beside a lower price it shows the full one, struck through.
class EnergyButton : public Component {
public:
    void Ask(int energy);

    void OnCreated() override;

    FIELDS_OF(Component, price, fullPrice)

private:
    int asked = 0;  // without a discount
    Ref<Label> price;
    Ref<Label> fullPrice;
};

}  // namespace com::brenk::merge_game
