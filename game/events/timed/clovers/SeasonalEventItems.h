#pragma once

#include "game/events/timed/clovers/SeasonalEventClover.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/producers/hints/ItemHints.h"
#include "game/producers/items/TimerItem.h"

namespace com::brenk::merge_game {

std::string OfferOf(int clovers);  // "Sell for: 30"

// What is special about the pieces of a season; `Base` is what else one is. While its season runs, a new one drops a
// clover. Afterwards a tap offers to sell it for one.
template <class Base> class SeasonalItem : public Base {
public:
    void OnItemClicked() override {
        if (IsInSeason() || !this->IsItemReadyToGiveAnySystem()) return Base::OnItemClicked();
        itemSellPopUp->IsActive() ? itemSellPopUp->Hide() : itemSellPopUp->Show(OfferOf(tradePoints));
    }

    void GiveEventPoint() override {
        if (IsInSeason() && this->IsItemReadyToGiveAnySystem()) DropClover(buildPoints);
    }

    // The cell lets go of the piece at once, so that a second tap finds nothing to sell.
    void OnSellButtonClick() {
        if (tradePoints <= 0 || this->MyCell().Item() != this) return;
        itemSellPopUp->Hide();
        DropClover(tradePoints);
        this->MyCell().RemoveItem(nullptr, 0.15f);
    }

    FIELDS_OF(Base, itemSellPopUp, buildPoints, tradePoints)

private:
    bool IsInSeason() const { return Ask(&SeasonalEventManager::IsMySeasonalEventRunning, this->MyItemID()); }

    void DropClover(int points) const {
        constexpr vec3 kAbove{0, 0.7f, 0};
        if (points > 0) Tell(&SeasonalEventCloverHelper::AddNewKeyObject, this->MyCell().Position() + kAbove, points);
    }

    Ref<ConformationPopup> itemSellPopUp;
    int buildPoints = 0;  // in the clover that comes with it
    int tradePoints = 0;  // in the one that is paid for it
};

// A piece that is there as soon as it is made.
class SeasonalEventSimpleItem : public SeasonalItem<BaseItem> {
public:
    FIELDS_OF(SeasonalItem<BaseItem>)
    OPERATIONS(OnSellButtonClick)
};

// A piece that is built. No castle wants it.
class SeasonalEventTimerItem : public SeasonalItem<TimerItem> {
public:
    bool IsReadyToPutInCastle() const override { return false; }

    FIELDS_OF(SeasonalItem<TimerItem>)
    OPERATIONS(OnSellButtonClick)
};

}  // namespace com::brenk::merge_game
