/*
 * Holds back OnLoadingDone until the player has agreed, if a remote flag asks for it. The
 * agreement is kept in Settings, so later starts pass straight through.
 */
#include "game/services/gates/TermsOfServiceManager.h"

#include "game/core/views/GlobalUIManager.h"
#include "game/services/gates/GateViews.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(TermsOfServiceManager)

void TermsOfServiceManager::OnCreated() {
    Manager::OnCreated();
    const bool isAgreed = Settings::GetInt(IS_AGREE_TERMS) == 1;
    // A saved agreement is looked at first; after it the remote flag isn't read any more.
    if (isAgreed || !FirebaseRemoteConfig::GetRemoteData("TermsOfService", false)) return OnLoadingDone();
    GlobalUIManager::Instance->ShowView<TermsOfServiceView>();
}

void TermsOfServiceManager::AgreeTermsOfService() {
    Settings::SetInt(IS_AGREE_TERMS, 1);
    Settings::SetInt(kNpaValue, 0);
    OnLoadingDone();
}

}  // namespace com::brenk::merge_game
