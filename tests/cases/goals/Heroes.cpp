#include "game/board/cells/AreaManager.h"
#include "game/goals/characters/Character.h"
#include "game/shop/inventory/InventoryManager.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

void Store(const Json& ingredients) {
    for (const auto& [id, count] : ingredients.AsMap())
        InventoryManager::Instance->AddIngrediant(std::stoi(id), count.Int());
}

void ExpectInStore(const Json& ingredients) {
    for (const auto& [id, count] : ingredients.AsMap())
        Expect("ingredient " + id, count, InventoryManager::Instance->GetIngredientSize(std::stoi(id)));
}

// Porridge takes two ears of corn and brings a small present: wherever a portion is by now, none is lost or doubled.
void ExpectPortions(const Json& count) {
    constexpr int kCorn = 70, kPresent = 13;
    int portions = InventoryManager::Instance->GetIngredientSize(kCorn) / 2 +
                   int(AreaManager::Instance->FindItemCell(kPresent, 0).size());
    for (const auto& hero : Scenes::All<Character>())
        portions += int(hero->IsItemInProgress()) + int(hero->pendingReward.size());
    Expect("portions of porridge", count, portions);
}

const AddWords kHeroes({
    .steps = {{"store", Store}},
    .expectations = {{"store", ExpectInStore}, {"portions", ExpectPortions}},
});

}  // namespace
