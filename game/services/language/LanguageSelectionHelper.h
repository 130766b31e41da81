#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Knows which languages can be chosen, and whether the player has seen where.
class LanguageSelectionHelper : public Manager<LanguageSelectionHelper> {
public:
    using Languages = OrderedMap<std::string, bool>;  // whether each is ready

    static Languages Known(const Languages& otherwise = {});

    bool IsShowLanguageSelectionView() const { return Settings::GetInt(kIsShown) == 1; }
    void SetIsShowLanguageSelectionView(bool isShown) { Settings::SetInt(kIsShown, isShown); }

    void OnCreated() override;

    FIELDS_OF(Manager<LanguageSelectionHelper>)

private:
    static constexpr const char* kIsShown = "IsShowLanguageSelectionView";
};

}  // namespace com::brenk::merge_game
