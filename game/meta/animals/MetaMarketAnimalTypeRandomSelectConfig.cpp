#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/shop/market/MarketItemSelect.h"

namespace com::brenk::merge_game {

namespace {

// A slot of the second island's market that sells one of a family whom the player has met.
class MetaMarketAnimalTypeRandomSelectConfig : public MarketBaseItemSelectConfig {
public:
    int GetItemID(Saved saved) const override {
        if (saved) return saved->itemId;
        const auto met = Ask(&AnimalCategoryHelper::GetMetByCategory, animalCategory);
        return met.empty() ? -1 : Random::Pick(met);
    }
    FIELDS_OF(MarketBaseItemSelectConfig, animalCategory)

private:
    AnimalCategory animalCategory = AnimalCategory::Botany;
};

}  // namespace

REGISTER_KIND(MetaMarketAnimalTypeRandomSelectConfig, MarketBaseItemSelectConfig)

}  // namespace com::brenk::merge_game
