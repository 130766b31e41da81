#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// For developers: short ways to what takes a player long.
class DeveloperView : public BaseView {
public:
    void OnGoogleLoginButtonClick();
    void OnClearButtonClick();  // the board; heroes and what is large stay
    void LoadMeta();            // travels to the Snoring Island
    void OnlanguageSelectionView();
    void ForceSaveDataToServer();

    FIELDS_OF(BaseView)
    OPERATIONS(OnGoogleLoginButtonClick, OnClearButtonClick, LoadMeta, OnlanguageSelectionView, ForceSaveDataToServer)
};

}  // namespace com::brenk::merge_game
