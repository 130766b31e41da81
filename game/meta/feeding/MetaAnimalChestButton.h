#pragma once

#include "game/core/ui/FillBarAnimation.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The bar that drinks fill. Once it is full, a tap fetches the blanket; until then a tap tells about blankets.
class MetaAnimalChestButton : public Component {
public:
    void OnFeedButtonClick();

    void OnStarted() override;

    FIELDS_OF(Component, fillBarAnimation, points, claimGO, arrow)
    OPERATIONS(OnFeedButtonClick)

private:
    static void Explain();
    void SetAnimalPointAmount(int arrived, bool isLast);
    void SetRewardClaimGo(bool isActive);

    Ref<FillBarAnimation> fillBarAnimation;
    Ref<Label> points;
    Ref<GameObject> claimGO;  // while a blanket waits
    Ref<GameObject> arrow;    // until the first blanket was fetched
    int shown = 0;            // points: as many as have arrived
};

// Ada tells how drops become a blanket.
class AnimalChestInfoView : public BaseView {
public:
    int NewsCount() const override;

    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
