#pragma once

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// A picture by which others know the player: that of a hero who has woken up, or one that comes with a level.
struct ProfilePictureConfig {
    static constexpr int kOwnPicture = -1;

    int ItemId = ItemIDConstant::Character;
    int ItemLevel = 0;
    int UnlockLevel = 0;
    Picture sprite;

    Picture GetSprite() const;
    bool IsLocked() const;

    FIELDS(ItemId, ItemLevel, UnlockLevel, sprite)
};

// By which name and picture others know the player.
class PlayerProfileManager : public Manager<PlayerProfileManager> {
public:
    using Pictures = OrderedMap<int, ProfilePictureConfig>;

    std::string Username() const;        // as it is saved and sent: a default one until the player writes his own
    std::string ChosenName() const;      // "" until then
    std::string NameForOneself() const;  // what the player reads himself: "You" until then
    void SetUsername(const std::string& name);

    int CurrentIndex() const { return Settings::GetInt(PROFILE_PICTURE_KEY); }
    void SetCurrentPictureConfig(int index);
    const ProfilePictureConfig& GetPictureConfig(int index) const;  // the first one where there is no such
    Picture GetPictureRender(int index) const;                      // -1: the chosen one
    const Pictures& PictureConfigs() const { return pictureConfigs; }

    // Called when the button that opens the profile may have something else to show.
    void RegisterOnChange(Callback callback) { onChange.Add(std::move(callback)); }
    void TellChange() { onChange(); }

    void OnCreated() override;

    FIELDS_OF(Manager<PlayerProfileManager>, pictureConfigs)

private:
    static constexpr const char* PLAYER_USERNAME_KEY = "playerUsername";
    static constexpr const char* PROFILE_PICTURE_KEY = "playerProfilePicture";

    void SetDefaultUserName();

    Pictures pictureConfigs;
    Listeners<> onChange;
};

}  // namespace com::brenk::merge_game
