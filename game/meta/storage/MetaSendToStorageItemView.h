#pragma once

#include "game/board/info/BaseItemPopup.h"

namespace com::brenk::merge_game {

// Offers to put the one who was tapped into the bag.
class MetaSendToStorageItemView : public BaseItemPopup {
public:
    void OnSendButtonClick();
    void Hide(Callback onHideComplete) override;

    FIELDS_OF(BaseItemPopup)
    OPERATIONS(OnSendButtonClick)
};

}  // namespace com::brenk::merge_game
