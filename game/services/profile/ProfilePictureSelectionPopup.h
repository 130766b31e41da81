#pragma once

#include "game/services/profile/PlayerProfileManager.h"

namespace com::brenk::merge_game {

// One of the pictures that the player may choose.
class PictureItem : public Component {
public:
    void InitItem(int number, const ProfilePictureConfig& config);
    void SetDetail();  // whether it can be chosen by now
    void SetTickStatus(bool isTicked) { tickItem->SetActive(isTicked); }
    int Index() const { return index; }

    void OnItemClick();

    FIELDS_OF(Component, pictureImage, lockBg, tickItem)
    OPERATIONS(OnItemClick)

private:
    Ref<Image> pictureImage;
    Ref<GameObject> lockBg, tickItem;
    ProfilePictureConfig profilePictureConfig;
    int index = 0;
};

// All pictures, in place of the profile.
class ProfilePictureSelectionPopup : public Component {
public:
    void ShowPopup();
    void HidePopup() { SwitchOver(false); }
    void UpdateTickStatus();

    FIELDS_OF(Component, items, profile)
    OPERATIONS(HidePopup)

private:
    void SwitchOver(bool toPictures);
    void GenerateItems();

    Ref<ScrollList> items;
    Ref<GameObject> profile;
};

}  // namespace com::brenk::merge_game
