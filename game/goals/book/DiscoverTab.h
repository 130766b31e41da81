#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/goals/book/DiscoveryItemInfo.h"

namespace com::brenk::merge_game {

// What a bookmark leads to.
class BaseDiscoverTab : public Component {
public:
    DiscoveryTabType discoverTab = DiscoveryTabType::Character;

    virtual bool IsItemsLoaded() const { return true; }  // whether there is anything to see
    virtual void SetNotification() = 0;                  // looks whether a present waits here
    virtual void SetScrollValue() {}                     // moves to the first present that waits
    bool IsNotificationActive() const { return notificationIcon->IsActive(); }

    FIELDS_OF(Component, discoverTab, notificationIcon)

protected:
    Ref<GameObject> notificationIcon;  // on the bookmark
};

// A page of the book: a chain, with all that comes of it.
class DiscoveryItemContainerView : public Component {
public:
    void SetPage(std::shared_ptr<DiscoveryUiConfig> page);
    bool ShowNextThing();  // whether there was one more

    FIELDS_OF(Component, itemName, itemLine, itemParent, itemInfo)

private:
    Ref<LocalizedLabel> itemName;
    Ref<LocalizedLabel> itemLine;  // what is said of it
    Ref<LayoutGroup> itemParent;
    Template itemInfo;
    std::shared_ptr<DiscoveryUiConfig> page;
    int columns = 0;  // for which the arrows between its things were set
};

// Many pages below each other. Only those that were seen are made, and they fill one thing after another: so a thick
// book opens quickly, even when most of its pictures were never drawn before.
class DiscoverTab : public BaseDiscoverTab {
public:
    bool IsItemsLoaded() const override { return !Pages().empty(); }
    void SetNotification() override { notificationIcon->SetActive(FirstPageWithPresent() >= 0); }
    void SetScrollValue() override;

    void OnActivated() override;
    void OnFrame() override;

    FIELDS_OF(BaseDiscoverTab, places, itemContainerViewPrefab, scrollTime)

private:
    DiscoveryPages Pages() const;
    int FirstPageWithPresent() const;  // -1: none waits
    void MakePages();
    bool IsSeen(const Rect& place) const;

    Ref<ScrollList> places;  // one for each page
    Template itemContainerViewPrefab;
    float scrollTime = 0.6f;
    DiscoveryPages items;
    Tween scrolling;
};

}  // namespace com::brenk::merge_game
