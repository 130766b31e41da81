#pragma once

#include "game/board/rewards/AnimalCategory.h"
#include "game/core/entrances/FaddedInOutAnimation.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"
#include "game/meta/storage/BagFace.h"

namespace com::brenk::merge_game {

class BaseCell;

// In which order the bag shows who sleeps in it.
enum class StorageButtonType { ByOrder, ByRarity, ByQuantuty };

// The open bag, below the board: first how many there are of each kind, then each by himself, to be pulled out.
class MetaStorageView : public BaseView {
public:
    static constexpr int kEverybody = -1;

    void ShowItemSubView(int itemId);  // those of a kind
    void Refresh(int = 0, int = 0);
    void SetFaddIn(bool isFaddIn);  // out of the way, and back
    BagFace& Face() const { return *face; }

    void OnBackButtonClick();
    void OnCloseButtonClick();

    void Init() override;
    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, fader, surroundings, face, titleText, storageText, order, back, empty, kinds, places,
              plusButton)
    OPERATIONS(OnBackButtonClick, OnCloseButtonClick)

private:
    static constexpr const char* ORDER = "MetaStorageCategoryButtonIndex";

    void ShowKinds(int = 0, int = 0);
    void Begin(ScrollList& list, const std::string& title);
    void OnOrder(int index);
    void OnMerge(int, int, const std::vector<Ref<BaseCell>>&) { Hide(); }

    Ref<FaddedInOutAnimation> fader;
    Ref<FaddedInOutAnimation> surroundings;  // what stands around the island
    Ref<BagFace> face;
    Ref<LocalizedLabel> titleText;
    Ref<Label> storageText;
    Ref<Dropdown> order;
    Ref<GameObject> back;
    Ref<GameObject> empty;  // tells how somebody gets in
    Ref<ScrollList> kinds;
    Ref<ScrollList> places;
    Template plusButton;       // the last one of either list
    std::optional<int> shown;  // whose places; none: the kinds
};

// More places, for gems.
class BagPlusButton : public Component {
public:
    void OnPlusButtonClick();

    void OnCreated() override;

    FIELDS_OF(Component, price)
    OPERATIONS(OnPlusButtonClick)

private:
    Ref<PriceButton> price;
};

// A button of the open bag: a kind, or everybody, and how many there are.
class MetaStorageMainButtonSlot : public Component {
public:
    void Show(int itemId, int count);
    void OnButtonClick();

    FIELDS_OF(Component, iconImage, itemNameText, countText, batchImage, badges)
    OPERATIONS(OnButtonClick)

private:
    Ref<Image> iconImage;
    Ref<LocalizedLabel> itemNameText;
    Ref<Label> countText;
    Ref<Image> batchImage;  // the family
    OrderedMap<AnimalCategory, Picture> badges;
    int itemId = 0;
};

}  // namespace com::brenk::merge_game
