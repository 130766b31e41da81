/*
 * Offers the presents of a pixie, one slot for each, and hands one out for a film. A slot starts
 * the film and tells the window how it ended; the window then gives the present if the film was
 * watched, sends the pixie away and closes. The flag isRewardClaim connects giving and closing, so
 * that each opening is reported either as used or as not used.
 */
#include "game/shop/pixies/AdPixiRewardView.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/rewards/HandOut.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/popups/InfoView.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/pixies/PixiHelper.h"

namespace com::brenk::merge_game {

REGISTER(AdPixiRewardView)
REGISTER(AdpixiSlotView)

// --- The window ---

void AdPixiRewardView::Show(AdPixi& from) {
    // The pixie is held by a Ref, not by the plain reference, because it may leave while the
    // window is open.
    const auto fill = [this, from = Ref(from)] {
        pixi = from;
        isRewardClaim = false;
        presents = {};
        const Rewards offered = from->Presents();
        // This list is for the reports only. Two presents with the same id share an entry, and the
        // later level stays.
        for (const RewardConfig& present : offered) presents[present.itemID] = present.level;
        for (size_t i = 0; i < adpixiSlotViews.size(); ++i) {
            // Slots beyond the number of presents are hidden, since they may still show those of
            // an earlier pixie.
            adpixiSlotViews[i]->object.SetActive(i < offered.size());
            if (i < offered.size()) adpixiSlotViews[i]->Show(offered[i]);
        }
        Tell(&AnalyticsEventManager::LogEvent_Ads_pixie_IconClick, presents);
    };
    Show({this, fill});
}

void AdPixiRewardView::OnFilmShown(bool isWatched, const RewardConfig& present) {
    // Giving comes before the pixie leaves, so the present can start from it, and before Hide,
    // which would otherwise report that nothing was taken.
    if (isWatched) Give(present);
    if (pixi) pixi->Leave();
    Hide();
}

// The pixie may be gone by now: then the present comes from the helper that sends the pixies.
void AdPixiRewardView::Give(const RewardConfig& present) {
    isRewardClaim = true;
    GameObject& giver = pixi ? pixi->object : PixiHelper::Instance->object;
    Rewards given{present};
    // Energy isn't a piece for the board: it has no item id, and its amount stands in level.
    if (AdPixi::IsEnergy(present))
        merge_game::Give(Counted::Energy, present.level, giver);
    else
        HandOut(given, giver, {.ifFull = IfFull::Float, .isBesideItsLike = true});
    PixiHelper::Instance->WatchedAd(present);
    Report({Doing::TapPixie});
    Tell(&AnalyticsEventManager::LogEvent_Ads_pixie_RewardClick, "Clicked", presents, present.itemID, present.level);
}

void AdPixiRewardView::OnHideStart() {
    BaseView::OnHideStart();
    // There was no present, so -1 stands for both its id and its level.
    if (!isRewardClaim) Tell(&AnalyticsEventManager::LogEvent_Ads_pixie_RewardClick, "NotClicked", presents, -1, -1);
}

// --- A present ---

void AdpixiSlotView::Show(const RewardConfig& present) {
    rewardConfig = present;
    // The slot is used again for other pixies, and its last film has left the button switched off.
    button->isInteractable = true;
    iconImage->picture = AdPixi::PictureOf(present);
    if (GameObject* info = object.Child("Info")) info->SetActive(!AdPixi::IsEnergy(present));  // no page tells of it
    itemNameText->text = AdPixi::IsEnergy(present) ? Text(IconOf(Counted::Energy), present.level)
                                                   : MergeLocalization::GetTranslate(present.GetRewardName());
}

void AdpixiSlotView::OnFreeButtonClick() {
    // Switched off at once, so that one slot can't ask for two films in a row.
    button->isInteractable = false;
    auto& window = object.NeedAbove<AdPixiRewardView>();
    // The present is copied into the callback, so the player gets what he chose even if the slot
    // shows something else when the film ends.
    const auto onShown = [&window, present = rewardConfig](bool isWatched) { window.OnFilmShown(isWatched, present); };
    Tell(&AdManager::WatchFilm, "AdPixi", "Aud_Ad_pixi", {&window, onShown});
}

// Tells what the book says of the present's kind.
void AdpixiSlotView::OnInfoButtonClick() {
    const auto page = Ask(&DiscoveryManager::GetDiscoveryConfigUI, rewardConfig.itemID);
    auto* info = GameplayUIManager::Find<InfoView>();
    // Without a page in the book there is nothing to tell, and the click does nothing.
    if (page && info) info->Show(rewardConfig.GetRewardName(), page->itemName + " line", true);
}

}  // namespace com::brenk::merge_game
