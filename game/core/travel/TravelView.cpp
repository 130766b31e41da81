/*
 * Makes the cards of the travel map anew when the view is filled and destroys them once it is
 * hidden. Show wraps the caller's action so that the cards are there before it runs.
 */
#include "game/core/travel/TravelView.h"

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

void TravelView::ClearSlots() {
    for (auto& card : slots)
        if (card) card->object.Destroy();
    slots.clear();
}

void TravelView::MakeSlots() {
    ClearSlots();
    const auto* places = ActiveEventHelper::Instance.Get();
    if (!places) return;
    // Its entries point to the cards that ClearSlots has just destroyed.
    cardAnimation->runTimelistUIAnimationViewData.clear();
    for (const StaticGamePlayConfig& place : places->Destinations().staticGamePlays) {
        auto& card = *slot.Copy(&slotParent->object).Get<TravelSlot>();
        card.SetDetail(place);
        // Each card goes in front of the earlier ones, so the children lie in the reverse order of
        // the destinations.
        card.object.SetAsFirstSibling();
        // Counts the cards made before this one: the delays are 0.05, 0.1, 0.15 and so on.
        const float delay = 0.05f + 0.05f * float(slots.size());
        cardAnimation->runTimelistUIAnimationViewData.push_back({card.GetCardAnimation(), delay});
        slots.push_back(card);
    }
    cardAnimation->AddToStaticList();
    cardAnimation->ShowAnimation({});
}

}  // namespace com::brenk::merge_game
