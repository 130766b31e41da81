#pragma once

#include "game/board/movement/DropPlace.h"
#include "game/meta/storage/BagFace.h"

namespace com::brenk::merge_game {

class MetaItemCountInfoButton;
class UIItemSpriteHandlerView;

// The ways into the bag: somebody is dropped on its button, or on its window while that is open, or sent there by the
// small popup that a tap on him opens.
class IntoBag : public DropPlace {
public:
    bool LetsPick(const BaseItem& item) const override;
    bool TakesOver(const BaseItem& item) override;
    void GiveBack() override;
    bool Swallow(BaseCell& from) override;

    void Send(BaseItem& item);  // it flies there

    void OnStarted() override;

    FIELDS_OF(DropPlace, button, countInfo, popup, carried)

private:
    BagFace* Face() const;  // the one that is seen
    void FlyIn();
    void OnItemClick(int itemId, int level, BaseCell* cell);

    Ref<BagFace> button;
    Ref<MetaItemCountInfoButton> countInfo;  // beside it
    Template popup;
    Ref<UIItemSpriteHandlerView> carried;  // who hovers over it, or flies in
    bool isHovering = false;
};

}  // namespace com::brenk::merge_game
