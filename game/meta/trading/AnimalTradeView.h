#pragma once

#include "game/board/bubbles/VisitBubble.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/ui/TabSelection.h"
#include "game/core/views/BaseView.h"
#include "game/meta/trading/AnimalTradeManager.h"

namespace com::brenk::merge_game {

// Who is offered on the left side of the window for swaps.
enum class AnimalTradeButtonType { All, Common, Rare };

// An animal in the window for swaps, and how many there are.
class TradeItemButtonSlot : public Component {
public:
    void SetDetails(const AnimalsOfKind& animals);
    void Select(bool isSelected) { tick->SetActive(isSelected); }
    const AnimalsOfKind& Animals() const { return shown; }
    void OnButtonClick();

    FIELDS_OF(Component, iconImage, itemCountText, tick)
    OPERATIONS(OnButtonClick)

private:
    Ref<Image> iconImage;
    Ref<Label> itemCountText;
    Ref<GameObject> tick;
    AnimalsOfKind shown;
};

// Asks whether the last one of a kind shall really go.
class AnimalTradeConfirmationView : public RemoveConformationView {
public:
    FIELDS_OF(RemoveConformationView)
};

// Swaps animals: who can be sent off on the left, whom they fetch on the right. Those who come wait in the window's
// bubble.
class AnimalTradeView : public BaseView {
public:
    void Choose(TradeItemButtonSlot& animal);
    void OnFilterButtonClick(int type);
    void OnTradeButtonClick();

    void Init() override;
    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, filter, animalTradeSlot, animalRecieveSlot, receiveSlotInfo, tradeButton, visit)
    OPERATIONS(OnFilterButtonClick, OnTradeButtonClick)

private:
    void SetSlots();
    void SetReceiveSlots(std::optional<AnimalCategory> family);
    std::optional<AnimalCategory> FamilyFetched() const;
    static void Mark(Ref<TradeItemButtonSlot>& chosen, TradeItemButtonSlot& tapped);
    void Trade();

    Ref<TabSelection> filter;
    Ref<ScrollList> animalTradeSlot;
    Ref<ScrollList> animalRecieveSlot;
    Ref<GameObject> receiveSlotInfo;  // until somebody is chosen who can leave
    Ref<Button> tradeButton;
    Ref<VisitBubble> visit;

    AnimalTradeButtonType shown = AnimalTradeButtonType::All;
    Ref<TradeItemButtonSlot> leaves;  // chosen by the player
    Ref<TradeItemButtonSlot> comes;
};

}  // namespace com::brenk::merge_game
