/*
 * Checks the wheel's configured turns and draws their winning sections. SectionsOf decides whether
 * a turn can be offered, and Draw relies on that answer.
 */
#include "game/shop/wheel/PremiumSpinWheelConfig.h"

#include "game/board/rewards/DecorationManager.h"

namespace com::brenk::merge_game {

Rewards PremiumSpinWheelRewardConfig::Things() const {
    // One entry per piece, so the amount must not be negative: as a size it would become huge.
    // IsWhole ensures this.
    return Rewards(size_t(amount), DecorationManager::OfUse({itemId, level}));
}

bool PremiumSpinWheelRewardConfig::IsWhole() const {
    constexpr int kMostThings = 100;
    return amount > 0 && (IsEnergy() || (amount <= kMostThings && RewardConfig{itemId, level}.CanBeMade()));
}

const PremiumSpinWheelRemoteConfigData::Sections* PremiumSpinWheelRemoteConfigData::SectionsOf(int turn) const {
    const auto index = size_t(turn);
    if (turn < 0 || index >= gemsCostList.size() || index >= premiumSpinWheelRewardConfigs.size()) return nullptr;
    const Sections& sections = premiumSpinWheelRewardConfigs[index];
    const auto isThere = [](auto& section) {
        return 0 <= section.first && section.first < kSections && section.second.IsWhole();
    };
    // A price of 0 is valid and makes the turn free. One bad section withdraws the whole turn.
    return gemsCostList[index] >= 0 && !sections.empty() && std::ranges::all_of(sections, isThere) ? &sections
                                                                                                   : nullptr;
}

int PremiumSpinWheelRemoteConfigData::Draw(int set, int turn) const {
    const Sections& sections = *SectionsOf(turn);
    const std::vector<int> fixed = predefinedRewardIndexDirectory.Get(set);
    // A fixed section that this turn lacks is passed over in favour of a weighted draw.
    if (size_t(turn) < fixed.size() && sections.Has(fixed[size_t(turn)])) return fixed[size_t(turn)];
    std::vector<int> weights;
    for (const auto& [section, reward] : sections) weights.push_back(reward.priority);
    const int drawn = Random::Weighted(weights);
    // The draw gives a position, not a section: with sections 2 and 5, position 1 returns 5. A
    // negative result falls back to an even choice.
    return (sections.begin() + (drawn < 0 ? Random::Range(0, int(weights.size())) : drawn))->first;
}

}  // namespace com::brenk::merge_game
