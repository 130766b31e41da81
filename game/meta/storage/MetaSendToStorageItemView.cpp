#include "game/meta/storage/MetaSendToStorageItemView.h"

#include "game/board/items/BaseItem.h"
#include "game/meta/storage/IntoBag.h"
#include "game/meta/storage/MetaStorageManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaSendToStorageItemView)

void MetaSendToStorageItemView::OnSendButtonClick() {
    auto& item = object.NeedAbove<BaseItem>();
    Hide({});
    MetaStorageManager::Instance->object.Need<IntoBag>().Send(item);
}

// The popup goes for good: whoever is tapped next gets one of his own.
void MetaSendToStorageItemView::Hide(Callback onHideComplete) {
    const auto leave = [=, this] {
        object.Destroy();
        onHideComplete();
    };
    BaseItemPopup::Hide({this, leave});
}

}  // namespace com::brenk::merge_game
