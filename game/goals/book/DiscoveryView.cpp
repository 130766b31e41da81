/*
 * Opens the book at the tab where news waits and lets the player change tabs. On showing, the tabs
 * first set their bookmark icons; these decide which tab opens, and a little later that tab
 * scrolls to its present. The listener and the delayed scroll last only as long as the view is
 * shown.
 */
#include "game/goals/book/DiscoveryView.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/popups/ToastMessageView.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryView)

void DiscoveryView::Init() {
    BaseView::Init();
    tabSelection->Init(false);
}

void DiscoveryView::OnShowStart() {
    BaseView::OnShowStart();
    Tell(&DiscoveryManager::RegisterOnUnClaimedItemValueChange, {this, &DiscoveryView::OnUnClaimedItemValueChange});
    SetNotification();
    // Reads the icons that SetNotification has just set, so the two can't change places.
    const int tab = GetNotificationTabNumber();
    tabSelection->SetDefaultTab(tab);
    scrolling = Delay(0.45f, {tabDetails[size_t(tab)].Get(), &BaseDiscoverTab::SetScrollValue});
}

void DiscoveryView::OnHideStart() {
    BaseView::OnHideStart();
    // A scroll that is still pending must not start in a closed book.
    scrolling.Cancel();
    Tell(&DiscoveryManager::RemoveOnUnClaimedItemValueChange, {this, &DiscoveryView::OnUnClaimedItemValueChange});
}

// Dragons don't count here: their presents are fetched in the pantry.
int DiscoveryView::NewsCount() const {
    int presents = 0;
    if (const auto* book = DiscoveryManager::Instance.Get())
        for (const auto& [itemId, levels] : book->unClaimedItem)
            if (itemId != ItemIDConstant::DragonItem) presents += int(levels.size());
    return presents;
}

void DiscoveryView::SetNotification() {
    for (auto& tab : tabDetails) tab->SetNotification();
}

int DiscoveryView::GetNotificationTabNumber() const {
    auto first = std::ranges::find_if(tabDetails, [](auto& tab) { return tab->IsNotificationActive(); });
    if (first == tabDetails.end())
        first = std::ranges::find_if(tabDetails, [](auto& tab) { return tab->IsItemsLoaded(); });
    // The first tab with news wins, then the first with any content. The 0 is used as an index, so
    // there has to be at least one tab.
    return first == tabDetails.end() ? 0 : int(first - tabDetails.begin());
}

void DiscoveryView::OnTabButton(int number) {
    const auto& tab = tabDetails[size_t(number)];
    if (!tab->IsItemsLoaded()) return ToastMessageView::Tell(ToastMessageConstant::ComingSoon);
    // The player's own choice replaces the scroll planned at opening, even if he taps the tab that
    // is already open.
    scrolling.Cancel();
    if (tab->object.IsActive()) return;
    tabSelection->SetDefaultTab(number);
    // Has to follow the opening, since DiscoverTab goes to the top and kills its scrolling when it
    // is activated.
    tab->SetScrollValue();
}

}  // namespace com::brenk::merge_game
