#pragma once

#include "game/board/rewards/AnimalCategory.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseCell;

// Knows which family each animal of the second island belongs to.
class AnimalCategoryHelper : public Manager<AnimalCategoryHelper> {
public:
    bool IsAnimal(int itemId) const;
    AnimalCategory GetCatagaryById(int itemId) const;  // a plant, if nobody knows
    std::vector<int> GetItemsByCatagory(AnimalCategory family) const;
    std::vector<int> GetMetByCategory(AnimalCategory family) const;  // kinds of which the player has met somebody

    // An animal that the player knows and that isn't among `taken`; when there is no other, one of `taken`. 0: none.
    int GetUniqueItemByCategory(AnimalCategory family, const std::vector<int>& taken) const;

    // What the player gets when the first animal of this kind comes home.
    UnlockRewardsConfig RewardForHome(int itemId) const { return animalUnlockRewrads.Get(GetCatagaryById(itemId)); }

    Picture GetSprite(AnimalCategory family) const { return animalSpriteData.Get(family); }

    void OnStarted() override;

    FIELDS_OF(Manager<AnimalCategoryHelper>, animalCatagoryData, animalSpriteData, animalUnlockRewrads)

private:
    void OnMade(int itemId, int level, const std::vector<Ref<BaseCell>>&);
    void OnDiscovery(int itemId, int level);

    OrderedMap<AnimalCategory, std::vector<int>> animalCatagoryData;
    OrderedMap<AnimalCategory, Picture> animalSpriteData;
    OrderedMap<AnimalCategory, UnlockRewardsConfig> animalUnlockRewrads;
};

}  // namespace com::brenk::merge_game
