/*
 * Holds the ways to earn a box behind one interface: doing nothing, watching a film, or paying.
 * The caller shows `GetButtonText` and passes the box to `GiveReward`, which settles when the
 * box's own `Give` is called: at once, after the film, or by way of the store.
 */
#include "game/events/timed/train/TreasureTrainBoxConfig.h"

#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/services/ads/AdManager.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(FreeTrainRewardClaimConfig, BaseTrainRewardClaimConfig)
REGISTER_KIND(AdWatchTrainRewardClaimConfig, BaseTrainRewardClaimConfig)
REGISTER_KIND(IAPTrainRewardClaimConfig, BaseTrainRewardClaimConfig)

std::string FreeTrainRewardClaimConfig::GetButtonText() const {
    return MergeLocalization::GetTranslate(LocalizationKeyConstant::FREE);
}

std::string AdWatchTrainRewardClaimConfig::GetButtonText() const {
    // The tag puts a sprite before the word that a free box shows alone, so the player can tell
    // the two apart.
    return "<sprite=5> " + MergeLocalization::GetTranslate(LocalizationKeyConstant::FREE);
}

void AdWatchTrainRewardClaimConfig::GiveReward(std::shared_ptr<PaidGrant> box) const {
    if (!Ask(&AdManager::IsRewardVideoAvailable)) return ToastMessageView::Tell(ToastMessageConstant::AdNotAvailable);
    // The callback copies the `shared_ptr`, which keeps the box alive until the film is over. If
    // it reports `false`, the box isn't given.
    const auto give = [=](bool wasSeen) {
        if (wasSeen) box->Give();
    };
    Tell(&AdManager::ShowRewardAd, {AdManager::Instance.Get(), give});
}

std::string IAPTrainRewardClaimConfig::GetButtonText() const {
    return Extension::GetIapPriceText(Ask(&IAPManager::GetLocalPrice, iapId));
}

void IAPTrainRewardClaimConfig::GiveReward(std::shared_ptr<PaidGrant> box) const {
    // The store takes over the box; the empty last argument means that nothing here answers to a
    // failed purchase.
    Tell(&IAPManager::PurchaseProduct, iapId, std::move(box), {});
}

}  // namespace com::brenk::merge_game
