/*
 * Names the tags and page paths that other code puts into its texts and links, so that no caller
 * writes them out by hand. All are compile-time pointers to literals: they can be used before main
 * begins, but two of them can't be joined with a plus sign, which is why they are handed to Text.
 */
#pragma once

namespace com::brenk::merge_game {

// The icons that stand among the words of a text: Text(Constant::GemsIcon, " ", price).
struct Constant {
    static constexpr const char* EnergyIcon = "<sprite=0>";
    static constexpr const char* CrystalIcon = "<sprite=1>";
    static constexpr const char* TimerIcon = "<sprite=2>";
    static constexpr const char* CoinIcon = "<sprite=3>";
    static constexpr const char* GemsIcon = "<sprite=4>";
    static constexpr const char* VideoIcon = "<sprite=5>";
    static constexpr const char* XPIcon = "<sprite=6>";
    static constexpr const char* KeyIcon = "<sprite=7>";
    static constexpr const char* StarIcon = "<sprite=8>";
    static constexpr const char* MetaWaterDropIcon = "<sprite=9>";
    static constexpr const char* MetaBotanyIcon = "<sprite=10>";
    static constexpr const char* MetaBirdIcon = "<sprite=11>";
    static constexpr const char* MetaBeastIcon = "<sprite=12>";
    static constexpr const char* DropletIcon = "<sprite=13>";
    // The numbers run without a gap up to 13 and then jump to 22, so the number of an icon can't
    // be told from its place in this list.
    static constexpr const char* CloverIcon = "<sprite=22>";

    // Pages that came with the game.
    static constexpr const char* TermsOfServiceLink = "pages/Privacy";
    static constexpr const char* PrivacyPolicyLink = "pages/Privacy";
};

}  // namespace com::brenk::merge_game
