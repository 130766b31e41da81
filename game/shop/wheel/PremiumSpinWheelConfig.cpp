#include "game/shop/wheel/PremiumSpinWheelConfig.h"

namespace com::brenk::merge_game {

const PremiumSpinWheelRemoteConfigData::Sections* PremiumSpinWheelRemoteConfigData::SectionsOf(int turn) const {
    const auto index = size_t(turn);
    if (turn < 0 || index >= gemsCostList.size() || index >= premiumSpinWheelRewardConfigs.size()) return nullptr;
    const Sections& sections = premiumSpinWheelRewardConfigs[index];
    return sections.empty() || gemsCostList[index] < 0 ? nullptr : &sections;
}

int PremiumSpinWheelRemoteConfigData::Draw(int set, int turn) const {
    const Sections& sections = *SectionsOf(turn);
    const std::vector<int> fixed = predefinedRewardIndexDirectory.Get(set);
    if (size_t(turn) < fixed.size() && sections.Has(fixed[size_t(turn)])) return fixed[size_t(turn)];
    std::vector<int> weights;
    for (const auto& [section, reward] : sections) weights.push_back(reward.priority);
    const int drawn = Random::Weighted(weights);
    return (sections.begin() + (drawn < 0 ? Random::Range(0, int(weights.size())) : drawn))->first;
}

}  // namespace com::brenk::merge_game
