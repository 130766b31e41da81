/*
 * Works out what a quest shows, what it gives and whether it matches another one, from its own
 * fields along with the player's level, the items' pictures and the translations.
 */
#include "game/goals/quests/QuestConfig.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

Picture QuestConfig::GetQuestIcon() const {
    // The quest's own picture comes first. Without an item, that of the find is used, or an empty
    // one if there is none.
    if (questSprite) return questSprite;
    if (itemID == ItemIDConstant::None) return found ? found->GetRewardSprite() : Picture();
    return ResourceManager::Instance->GetItemRender(itemID, itemLevel);
}

std::string QuestConfig::TitleTerm() const { return title.empty() ? Text("quest ", questID) : title; }
std::string QuestConfig::Title() const { return MergeLocalization::GetTranslate(TitleTerm()); }

std::string QuestConfig::Description() const {
    return MergeLocalization::GetTranslate(discription.empty() ? Text("quest ", questID, " help") : discription);
}

void QuestConfig::SettleReward() {
    if (rewardPerLevel.Amounts().empty()) return;
    // With a level value of 4 and 10 coins per level, the reward is 10 * 5 = 50. It is set and not
    // added to, so settling it again does not pile it up.
    const int level = DataManager::Level().Value() + 1;
    reward.coins = rewardPerLevel.coins * level;
    reward.xp = rewardPerLevel.xp * level;
}

bool QuestConfig::IsLike(const QuestConfig& other) const {
    if (questType != other.questType || countCheck != other.countCheck) return false;
    const bool isAnyLevel = questType == QuestType::Item || itemLevel == other.itemLevel;  // better things will do, too
    // Quests that count whatever item is used need only the same type. Otherwise the item must
    // match, and the level too, except for `Item` quests.
    return countCheck || (itemID == other.itemID && isAnyLevel);
}

bool QuestConfig::IsForBuilding() const { return questType == QuestType::Item && itemID == ItemIDConstant::Castle; }

}  // namespace com::brenk::merge_game
