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
        Expect("store " + id, count, InventoryManager::Instance->GetIngredientSize(std::stoi(id)));
}

const AddWords kHeroes({.steps = {{"store", Store}}, .expectations = {{"store", ExpectInStore}}});

}  // namespace
