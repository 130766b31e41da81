/*
 * Opens an area as part of a bought offer: AskForPayment shows the offer and sends a PaidLand
 * along, whose Give finds the area by its id and opens it.
 */
#include "game/shop/offers/IAPAreaUnlocker.h"

#include "game/board/cells/AreaManager.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(IAPAreaUnlocker, BaseAreaUnlocker)

namespace {

// Land that comes with an offer.
class PaidLand : public PaidGrant {
public:
    PaidLand() = default;
    explicit PaidLand(int areaId) : areaId(areaId) {}

    bool Give() const override {
        const Area* land = AreaManager::Instance ? AreaManager::Instance->GetArea(areaId) : nullptr;
        // Land with another kind of unlocker counts as not found: it stays shut, and Give answers
        // false.
        auto* unlocker = land ? dynamic_cast<PaidAreaUnlocker*>(&land->Unlocker()) : nullptr;
        if (unlocker) unlocker->Open();
        return unlocker;
    }

    FIELDS(areaId)

private:
    int areaId = 0;
};
REGISTER_KIND(PaidLand, PaidGrant)

}  // namespace

void IAPAreaUnlocker::AskForPayment() {
    Tell(&IAPOfferManager::ShowIAPOffer, offerId, std::make_shared<PaidLand>(area->AreaId()));
}

}  // namespace com::brenk::merge_game
