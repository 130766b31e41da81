/*
 * Opens the scene once MetaPlayerLevel is above 1: a value of 2 is enough, while 1 or a missing
 * manager keeps it shut.
 */
#include "game/meta/save/MetaGameSceneUnlockCondition.h"

#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(MetaGameSceneUnlockCondition, BaseSceneUnlockCondition)

bool MetaGameSceneUnlockCondition::IsSceneUnlock() const {
    const auto* data = MetaDataManager::Instance.Get();
    return data && data->MetaPlayerLevel && data->MetaPlayerLevel->Value() > 1;
}

}  // namespace com::brenk::merge_game
