/*
 * Lets the player try landmarks on a hill before keeping one. Show() lists the standing landmark
 * and the stored ones, and a tap on an entry goes to Choose(), which changes the look of the hill
 * but saves nothing. OnOkButtonClick() saves the choice; OnHideStart() brings the saved look back
 * if another is still shown.
 */
#include "game/meta/landmarks/MetaLandmarkExchangeView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/meta/landmarks/MetaLandmarkStorageManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaLandmarkExchangeView)
REGISTER(LandmarkStorageViewItem)

namespace {
bool IsSame(const RewardConfig& a, const RewardConfig& b) { return a.itemID == b.itemID && a.level == b.level; }
}  // namespace

// The landmark that stands on the hill comes first.
void MetaLandmarkExchangeView::Show(MetaLandmarkItem& hill) {
    if (ShowCalled()) return;
    landmark = hill;
    shown = hill.Standing();
    Rewards all{shown};
    // A spare copy of the standing landmark is skipped, as it already heads the list. The count is
    // not used: three of one level make one entry.
    for (const auto& [itemId, levels] : MetaLandmarkStorageManager::Instance->AllItems())
        for (const auto& [level, count] : levels)
            if (const RewardConfig one{itemId, level}; !IsSame(one, shown) && one.CanBeMade()) all.push_back(one);
    container->DestroyChildren();
    for (const RewardConfig& one : all)
        landmarkStorageViewItem.Copy(container.Get()).Need<LandmarkStorageViewItem>().SetDetails(one);
    // `shown` is the standing landmark here, so the hill is not rebuilt and no sound plays; only
    // the name, the button and the frames are set.
    Choose(shown);
    Show();
}

void MetaLandmarkExchangeView::Choose(const RewardConfig& chosen) {
    if (!IsSame(chosen, shown)) {
        landmark->Show(chosen);
        SoundManager::Play(SFXType::ObjectSnap);
    }
    shown = chosen;
    landmarkNameText->text = ResourceManager::Instance->TranslatedName(chosen.itemID, chosen.level);
    // With A standing, a tap on B turns the button on, and a tap back on A turns it off.
    keepButton->isInteractable = !IsSame(chosen, landmark->Standing());
    for (auto* one : container->GetAllBelow<LandmarkStorageViewItem>()) one->SetSelected(chosen);
}

void MetaLandmarkExchangeView::OnOkButtonClick() {
    // Keep() has to come before Hide(), or OnHideStart() would still find the old landmark saved
    // and put it back.
    landmark->Keep(shown);
    Sounds::Play("LandmarkExchanged");
    Hide();
}

void MetaLandmarkExchangeView::OnHideStart() {
    BaseView::OnHideStart();
    if (!IsSame(shown, landmark->Standing())) landmark->Show(landmark->Standing());
}

// --- A landmark in the window ---

void LandmarkStorageViewItem::SetDetails(const RewardConfig& landmark) {
    mine = landmark;
    iconImage->picture = landmark.GetRewardSprite();
}

void LandmarkStorageViewItem::SetSelected(const RewardConfig& chosen) {
    selectedFrame->SetActive(IsSame(mine, chosen));
}
void LandmarkStorageViewItem::OnButtonClick() { object.NeedAbove<MetaLandmarkExchangeView>().Choose(mine); }

}  // namespace com::brenk::merge_game
