#include "game/meta/board/MetaGamePlaySceneInitializer.h"

#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaGamePlaySceneInitializer)

void MetaGamePlaySceneInitializer::OnCreated() { visit.emplace(*MetaDataManager::Instance); }

}  // namespace com::brenk::merge_game
