/*
 * Brings somebody from the board into the bag, dragged or sent by the popup. While he is dragged,
 * TakesOver shows him over the bag's face, and then either Swallow or GiveBack ends it. Send skips
 * the hovering. Both ways put him in through MetaStorageManager first and only then play FlyIn, so
 * the flight is mere show and the count doesn't depend on it.
 */
#include "game/meta/storage/IntoBag.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/info/PendingRewardView.h"
#include "game/board/items/BaseItem.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/meta/storage/MetaSendToStorageItemView.h"
#include "game/meta/storage/MetaStorageItemButtonSlot.h"
#include "game/meta/storage/MetaStorageManager.h"
#include "game/meta/storage/MetaStorageView.h"
#include "game/meta/storage/UIItemSpriteHandlerView.h"

namespace com::brenk::merge_game {

REGISTER(IntoBag)

using InFront = UIItemSpriteHandlerView;

void IntoBag::OnStarted() { AreaManager::Instance->RegisterOnItemClick({this, &IntoBag::OnItemClick}); }

BagFace* IntoBag::Face() const {
    const auto* window = GameplayUIManager::Find<MetaStorageView>();
    return window && window->IsActive() ? &window->Face() : button.Get();
}

// --- Dragged ---

bool IntoBag::LetsPick(const BaseItem& item) const {
    const MetaStorageManager& bag = *MetaStorageManager::Instance;
    // With the bag closed anybody may be picked up; with it open, only those it takes.
    return !bag.IsStorageViewActive() || bag.IsvalidItemToPutInStorage(item.MyItemID());
}

bool IntoBag::TakesOver(const BaseItem& item) {
    const MetaStorageManager& bag = *MetaStorageManager::Instance;
    const vec2 finger(Touches::PointerPosition());
    BagFace* face = Face();
    if (!face || !face->IsAt(finger)) return false;
    if (!bag.IsvalidItemToPutInStorage(item.MyItemID())) return face->Say("bag refuses", false), false;
    // A full bag takes over as well, so that a drop can reach Swallow, which then asks about more
    // places.
    bag.IsStorageFull() ? face->Say("Storage is Full", false) : face->Say("bag here", true);
    // Carry is called in the first frame of hovering only; later frames just Follow.
    if (!std::exchange(isHovering, true)) carried->Carry(item.Render(), InFront::Of(item));
    const float mouthful = InFront::Of(face->object).width;  // so that the open mouth is seen
    // With a face 100 pixels wide, he is held 70 above the finger and is 120 wide.
    carried->Follow({finger + vec2(0, 0.7f * mouthful), 1.2f * mouthful});
    return true;
}

void IntoBag::GiveBack() {
    isHovering = false;
    carried->Drop();
}

bool IntoBag::Swallow(BaseCell& from) {
    MetaStorageManager& bag = *MetaStorageManager::Instance;
    // After a refusal isHovering and carried stay as they are; it is GiveBack that clears them.
    if (!bag.PutIn(from)) return bag.AddSlot(), false;
    isHovering = false;
    FlyIn();
    return true;
}

void IntoBag::FlyIn() {
    constexpr float kSwallowed = 20;  // how wide it is in the end, in pixels
    BagFace* face = Face();
    if (!face) return carried->Drop();
    // Nobody hovers now to repeat it each frame, so half a second is asked for, to keep the mouth
    // open during the flight.
    face->Say("bag here", true, 0.5f);
    carried->FlyTo(face->Mouth(), kSwallowed, {face, &BagFace::Swallow});
}

// --- Sent by its popup ---

// A tap on somebody who thinks of a drop gives him that, and offers no bag.
void IntoBag::OnItemClick(int itemId, int level, BaseCell* cell) {
    const MetaStorageManager& bag = *MetaStorageManager::Instance;
    if (!bag.IsEnableStorage() || bag.IsStorageViewActive() || !bag.IsvalidItemToPutInStorage(itemId)) return;
    GameObject& item = cell->Item()->object;
    const auto* wish = item.GetBelow<PendingRewardView>();
    // Whoever has an offer already gets no second one.
    if ((wish && wish->IsActive()) || item.GetBelow<MetaSendToStorageItemView>()) return;
    auto& offer = popup.CopyInactive(&item).Need<MetaSendToStorageItemView>();
    offer.Show();
    // The popup is given as the asker, so the count beside the button goes when the popup is
    // destroyed.
    if (countInfo) countInfo->Show(itemId, level, offer);
}

void IntoBag::Send(BaseItem& item) {
    // Picture and place are read before PutIn, which takes him off his cell.
    const Picture look = item.Render();
    const auto from = InFront::Of(item);
    if (!MetaStorageManager::Instance->PutIn(item.MyCell())) return;
    // Hides the one on the board, so that he isn't seen twice while the carried picture flies.
    item.SetScaleZero(true);
    carried->Carry(look, from);
    FlyIn();
}

}  // namespace com::brenk::merge_game
