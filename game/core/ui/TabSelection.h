#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One tab: its button, and what is shown while it is the selected one.
class TabSelectionConfig : public Component {
public:
    void Init(Callback resetAllTab, bool isTabSelect);  // isTabSelect: its button selects it
    void OnTabClick();
    void Reset();

    FIELDS_OF(Component, mainTab, selectedTab)
    OPERATIONS(OnTabClick)

private:
    Ref<Button> mainTab;
    Ref<GameObject> selectedTab;
    Callback resetAllTab;
};

// A group of tabs, one of which is selected.
class TabSelection : public Component {
public:
    void Init(bool isTabSelect);
    void SetDefaultTab(int tabNumber);  // the first one when there are not so many
    void ResetAllTab();

    FIELDS_OF(Component, tabSelectionConfig)

private:
    std::vector<Ref<TabSelectionConfig>> tabSelectionConfig;
};

}  // namespace com::brenk::merge_game
