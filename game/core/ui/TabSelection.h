#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One tab: a button, and what is shown while it is the selected one.
class TabSelectionConfig : public Component {
public:
    void Init(Callback resetAllTab, bool isTabSelect);  // isTabSelect: its button selects it
    void OnTabClick();
    void Reset();

    FIELDS_OF(Component, selectedTab, page)
    OPERATIONS(OnTabClick)

private:
    Ref<GameObject> selectedTab;
    Ref<GameObject> page;  // shown with it, if there is one
    Callback resetAllTab;
};

// A group of tabs, one of which is selected. If it names none, it is all those below it.
class TabSelection : public Component {
public:
    void Init(bool isTabSelect);
    void SetDefaultTab(int tabNumber);  // the first one when there are not so many
    void ResetAllTab();

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Component, tabSelectionConfig, worksAlone)

private:
    std::vector<Ref<TabSelectionConfig>> tabSelectionConfig;
    bool worksAlone = false;  // no view sets it up
};

}  // namespace com::brenk::merge_game
