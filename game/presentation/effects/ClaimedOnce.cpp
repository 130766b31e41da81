/*
 * Pays a waiting present once, noting the claim before anything is given.
 */
#include "game/presentation/effects/ClaimedOnce.h"

#include "game/core/sound/SoundManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

bool ClaimedOnce::Claim(const Component& from) {
    if (!DoesPresentWait()) return false;
    // Read before RememberClaim(), which may change what Present() answers.
    const UnlockRewardsConfig present = Present();
    RememberClaim();
    Give(present, from);
    SoundManager::Play(SFXType::Discovery);
    return true;
}

}  // namespace com::brenk::merge_game
