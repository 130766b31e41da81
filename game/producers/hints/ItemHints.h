#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

// Shows over an item what it has to give next. It is red after a tap that found no room for it.
class PendingRewardView : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    void Show(const Picture& picture, bool isHarvestItem = false);
    void Show(const Rewards& pending, bool isHarvestItem = false);  // the first one; with none it goes
    void SetRedBG() { SetRed(true); }
    void Hide(Callback onHideComplete = {}) override;
    bool AddToLastOpenView() const override { return false; }

    FIELDS_OF(BaseItemPopup, rewardImage, bgImage, pointImage, keyImage, redColor)

private:
    void SetRed(bool isRed);

    Ref<Image> rewardImage;
    Ref<Image> bgImage;
    Ref<Image> pointImage;     // the tip below
    Ref<GameObject> keyImage;  // a booster may add a key; may be none
    Color redColor{1, 0.4f, 0.35f, 1};
};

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
