/*
 * Fills the windows about a single castle: building it, resting, its rewards, a new star, and
 * feeding it. Showing one for a castle hands a fill callback to the base view; that callback
 * stores the castle and then calls the virtual OnShow, where each window first lets CastleView set
 * the picture and stars and then adds its own parts. The windows read the castle afresh on each
 * show and clear their lists before filling them, as they are used again. Only the resting window
 * changes anything: it can end the castle's rest for a price.
 */
#include "game/producers/castles/CastleViews.h"

#include "game/board/rewards/RewardData.h"
#include "game/board/timers/FinishPrice.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/ItemSlot.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(BuildCastlePopUp)
REGISTER(CastleLevelUpView)
REGISTER(CastleRewardView)
REGISTER(CastleRewardInfoView)
REGISTER(CastleRewardSlotInfoView)
REGISTER(CastleNextLevelView)
REGISTER(UpgradeCastleViewItem)
REGISTER(HowToUpgradeCastleView)

namespace {

// Lists what a castle gives with so many stars, each picture once. All animals of the second island that the player has
// yet to meet are shown as one stranger.
void FillWithRewards(GameObject& list, const Template& reward, const CastleBeauty& castle, int fullStars,
                     Rewards rewards) {
    // The rewards come in by value, so the animals can be appended without touching the caller's
    // list. Equal pictures are counted together: two rewards with a coin picture and one with wood
    // make two entries, coin x2 and wood without a count.
    list.DestroyChildren();
    Append(rewards, castle.Animals(fullStars, true));
    std::vector<Picture> seen;
    for (const RewardConfig& one : rewards) {
        const Picture picture = one.GetRewardSprite();
        if (!AddOnce(seen, picture)) continue;
        const auto isLike = [&](const RewardConfig& other) { return other.GetRewardSprite() == picture; };
        const auto count = std::ranges::count_if(rewards, isLike);
        reward.Copy(&list).Need<CastleRewardView>().SetImage(picture, int(count));
    }
    if (doSleepersVisitCastles() && !castle.Animals(fullStars, false).empty())
        reward.Copy(&list).Need<CastleRewardView>().ShowStranger();
}

}  // namespace

// --- What all have in common ---

void CastleView::Show(CastleBeauty& shown) {
    // The callback keeps its own Ref to the castle, as the parameter may be gone by the time it
    // runs. The castle must be stored before OnShow, because the overrides read it.
    const auto fill = [=, this, shown = Ref(shown)] {
        castle = shown;
        OnShow();
    };
    Show({this, fill});
}

void CastleView::OnShow() {
    castleImage->picture = castle->LookWith(castle->Stars().FullStars());
    if (starRow) starRow->Show(castle->Stars());
}

// --- What it lacks ---

void BuildCastlePopUp::OnShow() {
    CastleView::OnShow();
    castleName->text = castle->Name();
    const auto& catalogue = *ResourceManager::Instance;
    const int item = castle->PutItemID(), last = castle->PutItemLevel();
    int place = 0;
    // The place is raised only in the second statement, so both see the same index. With 3
    // buildings needed and 1 put, slot 0 is done, slots 1 and 2 are wanted, and later slots are
    // hidden.
    for (ItemSlot* slot : putItemSprites->GetAllBelow<ItemSlot>()) {
        slot->object.SetActive(place < castle->BuildingsNeeded());
        slot->Show(place++ < castle->BuildingsPut() ? SlotState::Done : SlotState::Wanted,
                   catalogue.GetItemRender(item, last));
    }
    for (Image* image : preFinalPutItemList->GetAllBelow<Image>())
        image->picture = catalogue.GetItemRender(item, last - 1);
}

// --- At rest ---

void CastleLevelUpView::OnShow() {
    CastleView::OnShow();
    const CastleStars& stars = castle->Stars();
    titleText->text = castle->Name();
    pointBar->fillAmount = stars.GetFillAmount();
    help->SetActive(!stars.IsMaxLevel());
    // The points needed for the next star are read only below the highest level; at the top a
    // translated text takes their place.
    pointText->text = stars.IsMaxLevel() ? MergeLocalization::GetTranslate(LocalizationKeyConstant::MAXIMUM_LEVEL)
                                         : Text(stars.currentPoint, "/", stars.Current().upgradePoint);
    FillWithRewards(*rewards, rewardImagesPrefab, *castle, stars.FullStars(), stars.GetReward());
}

void CastleLevelUpView::OnShowStart() {
    CastleView::OnShowStart();
    // The routine reads the castle, so the fill callback must have run before this. OnHideStart
    // stops it, so no countdown runs on behind a closed window.
    run.Restart(Tick());
}

// The window closes when the castle wakes.
Routine CastleLevelUpView::Tick() {
    // A castle that isn't resting gives an empty Countdown here instead of failing.
    const Countdown until = castle->Rest().value_or(Countdown());
    timerText->ShowUntil(until);
    co_await TickUntil(*this, until, {this, &CastleLevelUpView::ShowPrice}, Measured::Now);
    // If a hide has already been asked for, the routine waits here rather than asking again, and
    // OnHideStart ends it.
    co_await Until([this] { return !HideCalled(); });
    Hide();
}

void CastleLevelUpView::ShowPrice(TimeSpan left) {
    const FinishPrice price = FinishPrice::Of(left);
    payButton->Ask(price.in, price.amount);
}

void CastleLevelUpView::OnHideStart() {
    CastleView::OnHideStart();
    run.Stop();
}

void CastleLevelUpView::OnGemButtonClick() {
    // The rest may have ended while the window was still open; then there is nothing to pay for
    // and the window just closes.
    if (!castle || !castle->Rest()) return Hide();
    const TimeSpan left = castle->Rest()->Left();
    const FinishPrice price = FinishPrice::Of(left);
    // Time and price are taken once and captured by value, so the report, the payment and the
    // finish all speak of the same moment. A price of 0 finishes at once without a report; a price
    // of 5 adds -5 to the currency and leaves the finish to its callback.
    const auto finish = [=, this] {
        if (price.amount > 0) TellSpeedUp(*castle, left, "Craft");
        castle->EndRest();
        Hide();
    };
    if (price.amount == 0) return finish();
    CurrencyOf(price.in).Add(-price.amount, {this, finish});
}

void CastleLevelUpView::OnInfoButtonClick() {
    if (auto* view = GameplayUIManager::Find<HowToUpgradeCastleView>()) view->Show(*castle);
}

void CastleLevelUpView::OnRewardInfoButtonClick() {
    if (auto* view = GameplayUIManager::Find<CastleRewardInfoView>()) view->Show(*castle);
}

// --- All rewards ---

void CastleRewardInfoView::OnShow() {
    CastleView::OnShow();
    slots->DestroyChildren();
    int star = 0;
    // The star is raised before use, so the first config belongs to star 1, not 0. The same number
    // picks the animals in FillWithRewards.
    for (const CastleStarConfig& config : castle->Stars().data->castleStarConfigs)
        slotPrefab.Copy(slots.Get()).Need<CastleRewardSlotInfoView>().SetLayout(*castle, ++star, *config.rewardData);
}

void CastleRewardView::SetImage(const Picture& picture, int count) {
    rewardImage->picture = picture;
    countText->text = Text("x", count);
    countText->object.SetActive(count > 1);
}

void CastleRewardSlotInfoView::SetLayout(const CastleBeauty& castle, int star, const RewardData& rewardData) {
    starRow->Show(star);
    FillWithRewards(*parentTransformOfReward, RewardPrefab, castle, star, rewardData.GetRewards());
}

// --- A new star ---

void CastleNextLevelView::OnShow() {
    CastleView::OnShow();
    const bool isMaxLevel = castle->Stars().IsMaxLevel();
    nextLevelTitle->SetActive(!isMaxLevel);
    maxLevelTitle->SetActive(isMaxLevel);
    // CastleView has just shown all stars, so this must come after it. With 3 full stars the row
    // goes back to 2, and the third arrives by Win once the window is fully shown.
    starRow->Show(castle->Stars().FullStars() - 1);
    SoundManager::Play(SFXType::Unlock);
}

void CastleNextLevelView::OnViewShowDone() {
    CastleView::OnViewShowDone();
    star.Restart(starRow->Win());
}

// --- How to get there ---

void HowToUpgradeCastleView::OnShow() {
    CastleView::OnShow();
    parentTransform->DestroyChildren();
    const auto& points = castle->ItemPutPoint();
    // The last level is included, so ItemPutPoint needs an entry for each level from 0 to
    // PutItemLevel. With a PutItemLevel of 2 there are three entries, and only the first two get
    // an arrow to the next.
    for (int level = 0; level <= castle->PutItemLevel(); ++level) {
        const Picture picture = ResourceManager::Instance->GetItemRender(castle->PutItemID(), level);
        auto* made = upgradeItem.Copy(parentTransform.Get()).Get<UpgradeCastleViewItem>();
        made->SetItemUi(picture, points.at(size_t(level)), level < castle->PutItemLevel());
    }
}

void UpgradeCastleViewItem::SetItemUi(const Picture& item, int points, bool hasNext) {
    itemImage->picture = item;
    putPointText->text = Text(Constant::StarIcon, " ", points);
    aerrow->SetActive(hasNext);
}

}  // namespace com::brenk::merge_game
