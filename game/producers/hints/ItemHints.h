#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

// Asks over a castle whether to craft, for how much energy.
class CraftPopupView : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(int energy);

    FIELDS_OF(BaseItemPopup, button)

private:
    Ref<EnergyButton> button;
};

// Asks over an item whether to take it: "5 coins".
class ConformationPopup : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(const std::string& text);

    FIELDS_OF(BaseItemPopup, buttonText)

private:
    Ref<Label> buttonText;
};

}  // namespace com::brenk::merge_game
