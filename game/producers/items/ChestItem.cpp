#include "game/producers/items/ChestItem.h"

#include "game/board/rewards/OpenChestPopup.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/services/ads/AfterInterstitial.h"

namespace com::brenk::merge_game {

REGISTER(ChestItem)
REGISTER(CropBagItem)
REGISTER(TravellerItem)
REGISTER(MapBubbleItem)
REGISTER(RecipeItem)

void ChestItem::InitItem(BaseCell& cell, const FieldMap* data) {
    GivingItem::InitItem(cell, data);
    if (isOpen && opening) opening->StayOpen();
    ShowWaiting();
}

void ChestItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    memory.Keep("IsOpen", isOpen);
    RememberWaiting(memory);
}

void ChestItem::OnItemClicked() {
    if (MyCell().IsBlock()) return;
    GivingItem::OnItemClicked();
    if (!MayOpen()) return;
    isOpen ? GiveReward() : Ask();
}

bool ChestItem::MayOpen() const { return IsOver(Lesson::WakeThree); }

void ChestItem::Ask() {
    auto* view = GameplayUIManager::Find<OpenChestPopup>();
    if (!view) return OpenChest();
    view->Show(*this, {this, &ChestItem::OpenChest});
}

void ChestItem::OpenChest() {
    AfterInterstitial(InterstitialAdType::ChestOpen, "Ad_Interstitial_ChestOpen", {this, &ChestItem::Open});
}

// Open and drawn in one frame, so that a game that ends here neither loses nor doubles the rewards.
void ChestItem::Open() {
    GameplayUIManager::Instance->HideView<OpenChestPopup>();
    if (isOpen) return;
    isOpen = true;
    if (opening)
        opening->Open(Level());
    else if (vfx)
        vfx->PlayOnclickAnimationWithSound();
    if (const auto deed = Opening()) Report({*deed});
    GiveReward();
}

// The rewards leap out once the lid lifts, also when the player taps again before.
HandingOut ChestItem::How() const {
    return {.last = LastReward::TakesPlaceReady, .delay = opening ? opening->SecondsToLid() : 0};
}

// A chest whose table gives nothing, as when it can't be read, stands open, and tries again at each tap.
void ChestItem::GiveReward() {
    if (pendingReward.empty() && rewardData) pendingReward = rewardData->GetRewards();
    if (pendingReward.empty() || GiveAll(pendingReward, How()) != HandedOut::TookPlace) MyCell().SaveData();
}

void CropBagItem::Ask() {
    if (auto* view = GameplayUIManager::Find<OpenChestPopup>()) view->Show(*this, {this, &CropBagItem::Open});
}

void TravellerItem::Ask() {
    if (auto* view = GameplayUIManager::Find<FarewellView>()) view->Show(*this, {this, &TravellerItem::Open});
}

void TravellerItem::OnLeave() {
    ChestItem::OnLeave();
    if (IsOpen()) balloon.Copy(&MyCell().object).NeedBelow<SpriteRenderer>().picture = Render();
}

void RecipeItem::GiveReward() {
    SoundManager::Play(SFXType::Discovery);
    MapBubbleItem::GiveReward();
}

}  // namespace com::brenk::merge_game
