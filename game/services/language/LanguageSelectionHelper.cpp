#include "game/services/language/LanguageSelectionHelper.h"

#include "game/core/text/MergeLocalization.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(LanguageSelectionHelper)

LanguageSelectionHelper::Languages LanguageSelectionHelper::Known(const Languages& otherwise) {
    return FirebaseRemoteConfig::GetRemoteData("LanguageSelectConfig", otherwise);
}

// Who has never chosen hears the language of his device, if it is ready.
void LanguageSelectionHelper::OnCreated() {
    Manager::OnCreated();
    if (MergeLocalization::DeviceLanguage() == MergeLocalization::kFirstLanguage) SetIsShowLanguageSelectionView(true);
    if (!Settings::Has(MergeLocalization::LANGUAGE) && !Known().Get(MergeLocalization::CurrentLanguage()))
        MergeLocalization::Speak(MergeLocalization::kFirstLanguage);
}

}  // namespace com::brenk::merge_game
