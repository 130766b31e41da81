#pragma once

#include "game/board/workers/WorkerHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

// Offers more workers for some days.
class ExtraBuilderView : public BaseView {
public:
    void OnBuyButtonClick(const ExtraWorkerSlotDataConfig& config);
    void OnFailedOfferPurchase(std::string id);
    void OnCloseButtonClick();

    void Init() override;
    void OnShowStart() override;

    FIELDS_OF(BaseView, characterName, characterParent, characterAnimationName)
    OPERATIONS(OnCloseButtonClick)

private:
    std::string characterName = "Niles";  // who shows what he can
    Ref<GameObject> characterParent;
    std::string characterAnimationName = "Niles_Builderpose";
};

// One of the offers: how many workers, for how long, and the price.
class ExtraBuilderViewSlot : public Component {
public:
    void SetLayout();
    void OnBuyButtonClick();
    void OnStarted() override { SetLayout(); }

    FIELDS_OF(Component, extraWorkerSlotDataConfig, buyButton, extraBuilderCountText, dayCountParam)
    OPERATIONS(OnBuyButtonClick)

private:
    ExtraWorkerSlotDataConfig extraWorkerSlotDataConfig;
    Ref<BuyButton> buyButton;
    Ref<Label> extraBuilderCountText;
    Ref<LocalizedLabel> dayCountParam;
};

}  // namespace com::brenk::merge_game
