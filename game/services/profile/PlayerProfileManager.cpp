/*
 * Keeps the player's name and chosen picture in saved settings and works out how they are shown. A
 * default name is written when none is saved; ChosenName later recognises it by its form, and
 * NameForOneself builds on that. Pictures come from a configured map, as sprites of their own or
 * as renders of catalogue items.
 */
#include "game/services/profile/PlayerProfileManager.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/device/DeviceManager.h"

namespace com::brenk::merge_game {

REGISTER(PlayerProfileManager)

// --- A picture ---

Picture ProfilePictureConfig::GetSprite() const {
    return ItemId == kOwnPicture ? sprite : ResourceManager::Instance->GetItemRender(ItemId, ItemLevel);
}

// Heroes wake up on the main island, wherever the player is now.
bool ProfilePictureConfig::IsLocked() const {
    // A picture with its own sprite depends on the level: with an UnlockLevel of 5 it is locked at
    // 4 and open at 5. The others open when their item has been discovered at ItemLevel.
    if (ItemId == kOwnPicture) return DataManager::Level().Value() < UnlockLevel;
    return !DataManager::PlayerData().discoveries.Get(ItemId).Has(ItemLevel);
}

// --- The name ---

namespace {
constexpr std::string_view kDefaultName = "user_";  // and the beginning of a device's id
constexpr size_t kDefaultLength = 15;
}  // namespace

void PlayerProfileManager::OnCreated() {
    Manager::OnCreated();
    // Only the manager that became the Instance writes the default, and a saved name is never
    // replaced here.
    if (Instance == this && !PlayerPrefbsHelper::HasKey(PLAYER_USERNAME_KEY)) SetDefaultUserName();
}

std::string PlayerProfileManager::Username() const { return PlayerPrefbsHelper::GetString(PLAYER_USERNAME_KEY, ""); }

void PlayerProfileManager::SetUsername(const std::string& name) {
    PlayerPrefbsHelper::SetString(PLAYER_USERNAME_KEY, name);
    Tell(&PlayfabManager::UpdatePlayerNameInPlayfab, name);
}

void PlayerProfileManager::SetDefaultUserName() {
    // The prefix takes 5 of the 15 characters, so ten of the id remain: 0123456789abcdef gives
    // "user_0123456789".
    SetUsername(Text(kDefaultName, DeviceManager::GetDeviceID()).substr(0, kDefaultLength));
}

// The default name is known by its form: it may hold the id of another device, on which the island began.
std::string PlayerProfileManager::ChosenName() const {
    const std::string name = Username();
    // Length, prefix and lower-case hex digits must all fit: "user_0123456789" is a default name,
    // "user_Anna" is not.
    const bool isDefault = name.size() == kDefaultLength && name.starts_with(kDefaultName) &&
                           name.find_first_not_of("0123456789abcdef", kDefaultName.size()) == name.npos;
    return isDefault ? "" : name;
}

std::string PlayerProfileManager::NameForOneself() const {
    const std::string chosen = ChosenName();
    return chosen.empty() ? MergeLocalization::GetTranslate("You") : chosen;
}

// --- The picture ---

void PlayerProfileManager::SetCurrentPictureConfig(int index) {
    Settings::SetInt(PROFILE_PICTURE_KEY, index);
    // Told after saving, so that listeners who read CurrentIndex get the new one.
    TellChange();
}

const ProfilePictureConfig& PlayerProfileManager::GetPictureConfig(int index) const {
    const auto* found = pictureConfigs.Find(index);
    // The fallback needs a map with at least one entry; GetPictureRender checks for that before it
    // calls this.
    return found ? *found : pictureConfigs.begin()->second;
}

Picture PlayerProfileManager::GetPictureRender(int index) const {
    if (pictureConfigs.empty()) return {};
    return GetPictureConfig(index < 0 ? CurrentIndex() : index).GetSprite();
}

}  // namespace com::brenk::merge_game
