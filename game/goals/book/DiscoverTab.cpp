/*
 * Fills a scrolling tab with pages bit by bit. OnActivated lays out one empty place for each page;
 * from then on OnFrame makes the pages whose places are in sight and adds a few things to them.
 * Places and items share their index, so both are renewed together. SetScrollValue glides to the
 * first page with a present and needs the places to be there already.
 */
#include "game/goals/book/DiscoverTab.h"

#include "game/board/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryItemContainerView)
REGISTER(DiscoverTab)

namespace {
// The limit is for the whole tab, not for each page.
constexpr int kThingsAFrame = 2;
}

// --- A page ---

void DiscoveryItemContainerView::SetPage(std::shared_ptr<DiscoveryUiConfig> newPage) {
    page = std::move(newPage);
    itemName->SetTerm(page->itemName);
    itemLine->SetTerm(page->itemName + " line");
}

// When the phone is turned, the rows of a page hold more things or fewer: then all of them come anew.
bool DiscoveryItemContainerView::ShowNextThing() {
    // Stores the new number while comparing with the old one. As columns starts at 0, the first
    // call usually lands here too, with nothing to destroy.
    if (std::exchange(columns, itemParent->columns) != itemParent->columns)
        for (GameObject* old : itemParent->object.Children()) old->DestroyNow();
    // The number of things already there is the index of the next one, so the old ones have to be
    // gone at once, not at the end of the frame.
    const size_t next = size_t(itemParent->object.ChildCount());
    if (next >= page->itemConfigs.size()) return false;
    ShowThing(*page, next, *itemParent, itemInfo);
    return true;
}

// --- All of a tab ---

DiscoveryPages DiscoverTab::Pages() const {
    const auto* book = DiscoveryManager::Instance.Get();
    return book ? book->Contents().PagesOf(discoverTab) : DiscoveryPages();
}

int DiscoverTab::FirstPageWithPresent() const {
    const DiscoveryPages pages = Pages();
    const auto first =
        std::ranges::find_if(pages, [](auto& page) { return Ask(&DiscoveryManager::HasPresentOn, *page); });
    return first == pages.end() ? -1 : int(first - pages.begin());
}

void DiscoverTab::OnActivated() {
    scrolling.Kill();
    places->Clear();
    items = Pages();
    for (size_t i = 0; i < items.size(); ++i) places->Add();
    places->SetPosition({0, 1});
    // Run once right away, so that the first things are there without waiting for a frame.
    OnFrame();
}

void DiscoverTab::OnFrame() {
    MakePages();
    // A page of 5 things gets 2, 2 and 1; what is left of the third frame goes to the next active
    // page.
    int left = kThingsAFrame;
    for (auto* page : places->object.GetAllActiveBelow<DiscoveryItemContainerView>())
        while (left > 0 && page->ShowNextThing()) --left;
}

void DiscoverTab::MakePages() {
    for (size_t i = 0; i < items.size(); ++i) {
        GameObject& place = *places->content->object.Child(int(i));
        const bool isSeen = IsSeen(*Rect::Of(place));
        // A page that was made once is only switched off and on again, and keeps its things.
        if (place.ChildCount() > 0)
            place.Child(0)->SetActive(isSeen);
        else if (isSeen)
            itemContainerViewPrefab.Copy(&place).Need<DiscoveryItemContainerView>().SetPage(items[i]);
    }
}

bool DiscoverTab::IsSeen(const Rect& place) const {
    // Both edges are compared in the viewport's own space. If that reaches from -500 to 500, a
    // place 200 high with its middle at 550 is seen, since its lower edge is at 450; at 650 it is
    // not.
    const float middle = places->viewport->object.ToLocal(place.object.Position()).y;
    return middle + place.Max().y > places->viewport->Min().y && middle + place.Min().y < places->viewport->Max().y;
}

// Pages that all have room at once don't scroll.
void DiscoverTab::SetScrollValue() {
    scrolling.Kill();
    const int first = FirstPageWithPresent();
    const float hidden = places->content->Size().y - places->viewport->Size().y;
    // Page 0 needs no scrolling, as OnActivated starts at the top. The check of hidden also keeps
    // the division below from a zero.
    if (!object.IsActiveInHierarchy() || first <= 0 || hidden <= 0) return;
    const GameObject& place = *places->content->object.Child(first);
    const float above = places->content->Max().y - place.LocalPosition().y - Rect::Of(place)->Max().y;
    // Position 1 is the top and 0 the bottom. With 2000 hidden and 500 above the page it goes to
    // 0.75; with 2400 above, the min stops it at 0.
    scrolling = ChangeTo(places, &ScrollView::Position, &ScrollView::SetPosition,
                         vec2(0, 1 - std::min(above / hidden, 1.f)), scrollTime);
}

}  // namespace com::brenk::merge_game
