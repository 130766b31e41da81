#pragma once

#include "game/goals/book/DiscoverTab.h"
#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

// The head of a hero, or its shadow; who has just come waits in a box.
class DiscoveryCharacterItem : public Component, public ClaimedOnce {
public:
    void SetCharacterInfoUI(const CharacterDiscoveryConfig& character);
    void SetAsSelected(bool isSelected);
    bool SetNotificationIcon();  // whether anything waits here
    const CharacterDiscoveryConfig& Character() const { return characterDiscoveryConfig; }

    void OnItemClick();
    bool DoesPresentWait() const override;

    FIELDS_OF(Component, itemRender, notifyIcon, boxIconImage, questionMark, frame, grayScaleUI, sleepingColor)
    OPERATIONS(OnItemClick)

private:
    UnlockRewardsConfig Present() const override;
    void RememberClaim() override;

    Ref<Image> itemRender;
    Ref<GameObject> notifyIcon;
    Ref<BoxEffect> boxIconImage;
    Ref<GameObject> questionMark;
    Ref<GameObject> frame;  // of the one who is looked at
    std::shared_ptr<Material> grayScaleUI;
    Color sleepingColor = Color::White;
    CharacterDiscoveryConfig characterDiscoveryConfig;
};

// All about a hero: who he is, or what leads to him.
class DiscoveryCharacterItemInfo : public Component {
public:
    void SetItemInfo(const CharacterDiscoveryConfig& character);
    void OnSWapButtonClick();

    FIELDS_OF(Component, characterParent, characterName, characterDiscription, itemParent, itemInfo, swapButtonObj,
              grayScaleUI, sleepingColor)
    OPERATIONS(OnSWapButtonClick)

private:
    void ShowPerson();
    void GenerateCharacterItems();
    void ShowPieces(bool isShown);

    Ref<GameObject> characterParent;        // where he stands
    std::shared_ptr<Material> grayScaleUI;  // for the shadow of a hero who hasn't come yet
    Color sleepingColor = Color::White;
    Ref<LocalizedLabel> characterName;
    Ref<LocalizedLabel> characterDiscription;
    Ref<LayoutGroup> itemParent;  // the pieces
    Template itemInfo;
    Ref<GameObject> swapButtonObj;
    CharacterDiscoveryConfig characterDiscoveryConfig;
};

// The heroes: their heads on one page, and on the other the one whom the player looks at.
class DiscoveryCharacterTab : public BaseDiscoverTab {
public:
    bool IsItemsLoaded() const override;
    void SetNotification() override;
    void Select(DiscoveryCharacterItem& item);

    void OnActivated() override;

    FIELDS_OF(BaseDiscoverTab, characterItems, discoveryCharacterItemInfo)

private:
    DiscoveryCharacterItem* FirstToShow() const;

    Ref<ScrollList> characterItems;
    Ref<DiscoveryCharacterItemInfo> discoveryCharacterItemInfo;
};

}  // namespace com::brenk::merge_game
