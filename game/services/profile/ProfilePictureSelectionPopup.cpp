/*
 * Lists the profile pictures and passes a click on an unlocked one to the profile window. Opening
 * hides the profile, builds the items from the configured pictures and then ticks the saved one;
 * the ticks come last because they need the items. After a choice the window asks for new ticks
 * only, and the list stays open.
 */
#include "game/services/profile/ProfilePictureSelectionPopup.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/text/MergeLocalization.h"
#include "game/services/profile/PlayerProfileView.h"

namespace com::brenk::merge_game {

REGISTER(PictureItem)
REGISTER(ProfilePictureSelectionPopup)

// --- One picture ---

void PictureItem::InitItem(int number, const ProfilePictureConfig& config) {
    index = number;
    profilePictureConfig = config;
    pictureImage->picture = config.GetSprite();
    SetDetail();
}

void PictureItem::SetDetail() {
    const bool isLocked = profilePictureConfig.IsLocked();
    lockBg->SetActive(isLocked);
    // A locked picture is dimmed but can still be clicked, so that OnItemClick can say how to
    // unlock it.
    pictureImage->color = Color::White.WithAlpha(isLocked ? 0.55f : 1);
}

void PictureItem::OnItemClick() {
    const bool isOwn = profilePictureConfig.ItemId == ProfilePictureConfig::kOwnPicture;
    // Worked out again at the click, so a picture that was unlocked after the list was built can
    // be chosen.
    if (!profilePictureConfig.IsLocked())
        return object.NeedAbove<PlayerProfileView>().UpdatePlayerProfilePicture(index);
    if (isOwn) return ToastMessageView::Tell(MergeLocalization::UnlockAtLevel(profilePictureConfig.UnlockLevel), false);
    ToastMessageView::Tell("Discover this Character To Unlock!");
}

// --- All of them ---

void ProfilePictureSelectionPopup::ShowPopup() {
    SwitchOver(true);
    GenerateItems();
    UpdateTickStatus();
}

void ProfilePictureSelectionPopup::SwitchOver(bool toPictures) {
    object.SetActive(toPictures);
    profile->SetActive(!toPictures);
}

void ProfilePictureSelectionPopup::GenerateItems() {
    // Without this each opening would add all pictures once more.
    items->Clear();
    for (const auto& [index, config] : PlayerProfileManager::Instance->PictureConfigs())
        items->Add<PictureItem>().InitItem(index, config);
}

void ProfilePictureSelectionPopup::UpdateTickStatus() {
    const int chosen = PlayerProfileManager::Instance->CurrentIndex();
    // Indexes are keys of the map, so at most one item is ticked, and none if the saved index
    // isn't among them.
    for (auto* item : object.GetAllBelow<PictureItem>()) item->SetTickStatus(item->Index() == chosen);
}

}  // namespace com::brenk::merge_game
