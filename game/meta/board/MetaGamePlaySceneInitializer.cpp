#include "game/meta/board/MetaGamePlaySceneInitializer.h"

#include "game/core/save/DataManager.h"
#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaGamePlaySceneInitializer)

void MetaGamePlaySceneInitializer::OnCreated() {
    visit.emplace(*MetaDataManager::Instance);
    DataManager::Energy().Init();  // what came overnight is there also for a player who begins here
}

}  // namespace com::brenk::merge_game
