#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

struct SeasonalEventData;

// How a season goes, told by somebody who stands beside it.
class SeasonalEventInfoPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(const SeasonalEventData& season);

    void Init() override;

    FIELDS_OF(BaseView, characterName, characterAnimationName, characterParent, chestItemImage, ItemImage)

private:
    std::string characterName, characterAnimationName;
    Ref<GameObject> characterParent;
    Ref<Image> chestItemImage;  // where its pieces come from
    Ref<Image> ItemImage;       // the last of them
};

}  // namespace com::brenk::merge_game
