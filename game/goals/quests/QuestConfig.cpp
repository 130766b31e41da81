#include "game/goals/quests/QuestConfig.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

Picture QuestConfig::GetQuestIcon() const {
    if (questSprite || itemID == ItemIDConstant::None) return questSprite;
    return ResourceManager::Instance->GetItemRender(itemID, itemLevel);
}

}  // namespace com::brenk::merge_game
