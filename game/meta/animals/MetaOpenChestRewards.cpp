/*
 * Shows one family of a chest's sleepers with its picture, translated name and number.
 */
#include "game/meta/animals/MetaOpenChestRewards.h"

#include "game/core/text/MergeLocalization.h"
#include "game/meta/animals/AnimalCategoryHelper.h"

namespace com::brenk::merge_game {

REGISTER(MetaOpenChestRewards)

void MetaOpenChestRewards::SetMetaChestRewards(const AnimalProbabilityConfig& sleepers) {
    const auto& [family, fewest, most] = sleepers;
    rewardImage->picture = Ask(&AnimalCategoryHelper::GetSprite, family);
    rewardTextTitle->text = MergeLocalization::GetTranslate(detail::WriteKey(family));
    // An upper bound of 0 means a fixed number: 2 and 5 give "2-5", 3 and 0 give "3".
    rewardTextQuantity->text = most > 0 ? Text(fewest, "-", most) : Text(fewest);
}

}  // namespace com::brenk::merge_game
