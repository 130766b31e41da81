#pragma once

#include "game/core/views/SubView.h"

namespace com::brenk::merge_game {

class Shopkeeper;

// The cards of the energy shop, each of which is an EnergySlot, and who sells them.
class EnergyShopView : public SubView {
public:
    void SetLayout();
    void Thank();  // for what was bought

    void OnActivated() override { Start(LookEachSecond()); }

    FIELDS_OF(SubView, keeper)

private:
    Routine LookEachSecond();

    Ref<Shopkeeper> keeper;
};

}  // namespace com::brenk::merge_game
