/*
 * Keeps one tab of a group open. Init hands each tab a callback that resets the whole group, and
 * opening a tab runs it before switching on its own mark and page. A group that doesn't work alone
 * needs Init called on it before any tab is opened.
 */
#include "game/core/ui/TabSelection.h"

namespace com::brenk::merge_game {

REGISTER(TabSelectionConfig)
REGISTER(TabSelection)

void TabSelectionConfig::Init(Callback reset, bool isTabSelect) {
    resetAllTab = std::move(reset);
    // Without isTabSelect taps are not listened to, but SetDefaultTab can still open the tab.
    if (auto* button = object.Get<Button>(); button && isTabSelect)
        button->click.Add({this, &TabSelectionConfig::OnTabClick});
}

void TabSelectionConfig::OnTabClick() {
    // Has to be first, as it switches this tab off as well.
    resetAllTab();
    selectedTab->SetActive(true);
    if (page) page->SetActive(true);
}

void TabSelectionConfig::Reset() {
    selectedTab->SetActive(false);
    if (page) page->SetActive(false);
}

void TabSelection::OnCreated() {
    // Tabs listed beforehand keep their order; only an empty list is filled from the children.
    if (!tabSelectionConfig.empty()) return;
    for (auto* tab : object.GetAllBelow<TabSelectionConfig>()) tabSelectionConfig.push_back(tab);
}

void TabSelection::OnStarted() {
    if (worksAlone) Init(true);
}

void TabSelection::Init(bool isTabSelect) {
    for (auto& tab : tabSelectionConfig) tab->Init({this, &TabSelection::ResetAllTab}, isTabSelect);
    SetDefaultTab(0);
}

void TabSelection::SetDefaultTab(int tabNumber) {
    if (tabSelectionConfig.empty()) return;
    // A number out of range opens the first tab: 7 among 3 tabs gives tab 0.
    const bool exists = tabNumber >= 0 && tabNumber < int(tabSelectionConfig.size());
    tabSelectionConfig[exists ? size_t(tabNumber) : 0]->OnTabClick();
}

void TabSelection::ResetAllTab() {
    for (auto& tab : tabSelectionConfig) tab->Reset();
}

}  // namespace com::brenk::merge_game
