/*
 * Builds the cards of the travel map each time it is shown and destroys them once it is hidden.
 * Show hands BaseView a callback that makes the cards before the caller's action runs, so that
 * action can already find them. MakeSlots adds the permanent places first and then the events, and
 * collects the cards' animations to play them together.
 */
#include "game/travel/TravelView.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/events/active/ActiveEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(TravelView)

void TravelView::Show(Callback action, bool isForceShow) {
    const auto fill = [=, this] {
        MakeSlots();
        action();
    };
    BaseView::Show({this, fill}, isForceShow);
}

void TravelView::OnViewHideDone() {
    BaseView::OnViewHideDone();
    ClearSlots();
}

int TravelView::NewsCount() const { return Ask(&ItemRewardseparateHelper::IslandsThatWait); }

void TravelView::ClearSlots() {
    for (auto& card : slots)
        if (card) card->object.Destroy();
    slots.clear();
}

void TravelView::MakeSlots() {
    ClearSlots();
    const auto* places = ActiveEventHelper::Instance.Get();
    if (!places) return;
    // The old entries point to cards that ClearSlots has just destroyed.
    cardAnimation->runTimelistUIAnimationViewData.clear();
    AddSlots(places->Destinations().staticGamePlays, 0);
    // Place 1 puts the events right behind the foremost permanent card.
    if (places->CanActiveEventStart()) AddSlots(places->Destinations().activeEvents, 1);
    cardAnimation->AddToStaticList();
    cardAnimation->ShowAnimation({});
}

template <class Places> void TravelView::AddSlots(const Places& places, int siblingIndex) {
    float delay = 0;
    for (const auto& place : places) {
        auto& card = *slot.Copy(&slotParent->object).Get<TravelSlot>();
        card.SetDetail(place);
        // Each card pushes back those placed before it: A, B, C end up as C, B, A.
        card.object.SetSiblingIndex(siblingIndex);
        // The cards pop up after 0.05, 0.10, 0.15 seconds and so on. The delay starts over for the
        // events.
        cardAnimation->runTimelistUIAnimationViewData.push_back({card.GetCardAnimation(), delay += 0.05f});
        slots.push_back(card);
    }
}

void TravelView::ShowArrowOnMetaSlot() {
    // Without a meta slot among the cards, no arrow appears.
    const auto second = std::ranges::find_if(slots, [](auto& card) { return card && card->IsMetaSlot(); });
    if (second != slots.end()) (*second)->ShowArrow();
}

}  // namespace com::brenk::merge_game
