/*
 * Names the fixed English strings of toasts, messages and shared labels, so that features agree on
 * one spelling of each. ToastMessageView::Tell takes its text for a term unless told otherwise and
 * looks it up in MergeLocalization; a string used that way is a key as well as wording, and
 * changing one letter or capital changes the key.
 */
#pragma once

namespace com::brenk::merge_game {

// What toasts and messages say.
struct ToastMessageConstant {
    // As static constexpr members these are implicitly inline, so many sources can include the
    // header without a definition elsewhere. They are plain pointers: == between two of them
    // compares addresses, so compare the contents through std::string or std::string_view.
    static constexpr const char* InsufficientGems = "Insufficient Gem";
    static constexpr const char* InsufficientKeysWand = "Insufficient Keys";
    static constexpr const char* AreaLock = "Area is Lock";
    static constexpr const char* AreaFull = "Area is Full";
    static constexpr const char* ShovelMakesRoom = "Shovel makes room";
    static constexpr const char* NoWokerAvailable = "No Worker Available";
    static constexpr const char* CompleteTutorial = "Please complete Tutorial first";
    static constexpr const char* IngredientMissing = "Ingredients Missing";
    static constexpr const char* TapToCollect = "Tap to Collect";
    static constexpr const char* FacebookLoginSuccess = "Facebook login Success";
    static constexpr const char* FacebookLoginFail = "Facebook login Failed";
    static constexpr const char* UnlockAtLevel = "Unlock at level";
    static constexpr const char* ComingSoon = "Coming Soon!";
    static constexpr const char* AdNotAvailable = "Ad Not Available Try Again Later";
    static constexpr const char* RemoveBlocker = "Remove The Piece Blocking The Way!";
    static constexpr const char* Claimpreviousrewardtounlock = "Claim previous reward to unlock";
};

// Terms that several features look up.
struct LocalizationKeyConstant {
    static constexpr const char* FREE = "Free";
    static constexpr const char* LEVEL_WITH_NUMBER = "Level With LevelNumber";
    static constexpr const char* MAXIMUM_LEVEL = "Maximum Level";
    static constexpr const char* FINISH_NOW = "AdIcon Finish now!";
    static constexpr const char* UNKNOWN = "Unknown";
    static constexpr const char* KEEP_PLAYING = "Keep playing";
    static constexpr const char* BUY = "Buy";
    static constexpr const char* SPIN = "Spin";
    static constexpr const char* NEXT_SPIN = "Next Spin";
    static constexpr const char* CLAIM = "Claim";
    static constexpr const char* Reject_Offer = "Reject Offer";
    static constexpr const char* Reject_Offer_Message = "Reject Offer Message";
    static constexpr const char* Confirm = "Confirm";
    static constexpr const char* logout_Message = "logout Message";
    // The colon is part of the string, so a lookup has to include it; the constant's name plays no
    // part there.
    static constexpr const char* Mine_In = "Clear in:";
    static constexpr const char* Today = "Today";
    static constexpr const char* No = "No";
    static constexpr const char* Yes = "Yes";
};

}  // namespace com::brenk::merge_game
