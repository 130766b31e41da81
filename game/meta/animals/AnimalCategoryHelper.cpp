/*
 * Answers which animals belong to which family, from one table of item ids, and narrows a family
 * down to the kinds that the player has discovered. It also listens to upgrades and discoveries:
 * an animal that reaches level 1 is heard, and one discovered at its highest level is told to the
 * story manager.
 */
#include "game/meta/animals/AnimalCategoryHelper.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/goals/story/StoryManager.h"

namespace com::brenk::merge_game {

REGISTER(AnimalCategoryHelper)

bool AnimalCategoryHelper::IsAnimal(int itemId) const {
    return std::ranges::any_of(animalCatagoryData, [=](auto& family) { return Contains(family.second, itemId); });
}

AnimalCategory AnimalCategoryHelper::GetCatagaryById(int itemId) const {
    for (const auto& [family, animals] : animalCatagoryData)
        if (Contains(animals, itemId)) return family;
    // An id in no family gets this answer too, so whoever must tell the two apart asks `IsAnimal`
    // first, as `OnMade` does.
    return AnimalCategory::Botany;
}

std::vector<int> AnimalCategoryHelper::GetItemsByCatagory(AnimalCategory family) const {
    return animalCatagoryData.Get(family);
}

std::vector<int> AnimalCategoryHelper::GetMetByCategory(AnimalCategory family) const {
    auto animals = GetItemsByCatagory(family);
    std::erase_if(animals, [](int id) { return !Ask(&DiscoveryManager::IsTypeDiscovered, id); });
    return animals;
}

int AnimalCategoryHelper::GetUniqueItemByCategory(AnimalCategory family, const std::vector<int>& taken) const {
    auto others = GetMetByCategory(family);
    std::erase_if(others, [&](int id) { return Contains(taken, id); });
    // With 4 and 7 met and 4 taken, 7 is left. With both taken, one of them comes again. A family
    // that isn't in the table never falls back on `taken` and gives 0.
    const auto& candidates = others.empty() && animalCatagoryData.Has(family) ? taken : others;
    return candidates.empty() ? 0 : Random::Pick(candidates);
}

// --- Who wakes is heard, and who is happy has a story ---

void AnimalCategoryHelper::OnStarted() {
    ItemUpgradeManager::Instance->RegisterOnItemUpgrade({this, &AnimalCategoryHelper::OnMade});
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &AnimalCategoryHelper::OnDiscovery});
}

void AnimalCategoryHelper::OnMade(int itemId, int level, const std::vector<Ref<BaseCell>>&) {
    constexpr int kAwake = 1;
    if (level == kAwake && IsAnimal(itemId)) Sounds::Play(detail::WriteKey(GetCatagaryById(itemId)) + "Wakes");
}

void AnimalCategoryHelper::OnDiscovery(int itemId, int level) {
    const bool isHappy = IsAnimal(itemId) && level == ResourceManager::Instance->GetItemMaxLevel(itemId);
    if (isHappy) Tell(&StoryManager::OnHappyAnimal);
}

}  // namespace com::brenk::merge_game
