/*
 * Keeps the player's counts of ingredients, droplets and juice, and writes them to the save on
 * every change. A collected item is first added to its count, then a sweep taps the matching items
 * still on the board one by one. Other code asks here what is missing for a recipe, which crops
 * the player's level unlocks and which crop the board has least of. The ingredient, crop and
 * unlock level lists are matched by position, so they must be edited together.
 */
#include "game/goals/inventory/InventoryManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(InventoryManager)

namespace {

constexpr int kFirstDroplets = 15;
constexpr float kSweepSeconds = 0.04f;  // from one item to the next

// Whatever of these chains lies on the board, from one level to another.
std::vector<Ref<BaseItem>> OnBoard(const std::vector<int>& ids, int from, int to) {
    // Both ends of the level range are included, so 0 to 0 means the first level only.
    std::vector<Ref<BaseItem>> items;
    for (int id : ids)
        for (int level = from; level <= to; ++level)
            for (const BaseCell* cell : AreaManager::Instance->FindItemCell(id, level)) items.push_back(cell->Item());
    return items;
}

}  // namespace

// --- What is there ---

void InventoryManager::OnCreated() {
    Manager::OnCreated();
    Recall();
}

void InventoryManager::Recall() {
    // Without a save the store starts with 15 droplets, and AddDroplet writes them out at once, so
    // the next start finds a save.
    if (const auto& saved = DataManager::Instance->GetInventoryData())
        FromText(*saved, data);
    else
        AddDroplet(ItemIDConstant::Droplet, kFirstDroplets);
}

void InventoryManager::SaveData() const { DataManager::Instance->SaveInventoryData(ToText(data)); }

void InventoryManager::Add(OrderedMap<int, int>& to, int key, int size) {
    // A negative size takes away. An entry that reaches zero stays in the map, so readers must
    // expect counts of 0.
    to[key] += size;
    SaveData();
}

void InventoryManager::AddIngrediant(int itemId, int size) {
    Add(data.ingredients, itemId, size);
    // Listeners are told after the count has changed and been saved, so they read the new amount.
    onIngredientAdd.Raise();
}

OrderedMap<int, int> InventoryManager::MissingOf(OrderedMap<int, int> ingredients) const {
    // Works on its own copy of the map. Needing 5 and holding 2 leaves 3; holding 7 leaves 0, and
    // the entry stays with that 0.
    for (auto& [id, count] : ingredients) count = std::max(0, count - GetIngredientSize(id));
    return ingredients;
}

bool InventoryManager::BringIn(const OrderedMap<int, int>& ingredients) {
    std::vector<int> missing;
    for (auto& [id, count] : MissingOf(ingredients))
        if (count > 0) missing.push_back(id);
    const auto items = OnBoard(missing, 0, 0);
    // The result only says that something was found on the board. The items are tapped over the
    // following moments, so the store may still lack them when this returns.
    if (!items.empty()) sweepOfIngredients.StartOnce(Sweep(items));
    return !items.empty();
}

void InventoryManager::AddDroplet(int itemId, int size) { Add(data.droplet, itemId, size); }
void InventoryManager::AddJuice(int level, int size) { Add(data.juice, level, size); }

std::vector<int> InventoryManager::Unlocked(const std::vector<int>& ids) const {
    std::vector<int> unlocked;
    // Stops at the shorter list, so an id without an unlock level is left out. At player level 5,
    // unlock levels 1, 4 and 8 let the first two ids through.
    for (size_t i = 0; i < std::min(ids.size(), ingredientsCropUnlockLevels.size()); ++i)
        if (DataManager::Level().Value() >= ingredientsCropUnlockLevels[i]) unlocked.push_back(ids[i]);
    return unlocked;
}

int InventoryManager::GetCropOf(int ingredient) const {
    const auto place = size_t(std::ranges::find(ingredientsIds, ingredient) - ingredientsIds.begin());
    // An ingredient that isn't found gets the place just past the end of its list; with crop and
    // ingredient lists of equal length that yields None.
    return place < ingredientsCropIds.size() ? ingredientsCropIds[place] : ItemIDConstant::None;
}

bool InventoryManager::IsAnyDragonRemainClaim() const {
    // The book may not exist yet, and then no dragon waits.
    const auto* book = DiscoveryManager::Instance.Get();
    return book && book->unClaimedItem.Has(ItemIDConstant::DragonItem);
}

// --- From the board ---

void InventoryManager::CollectToInventory(int itemId, int level, int size, const GameObject& from) {
    if (auto* effects = GameplayUIManager::Find<VFXView>(); effects && effects->collectableItemAnimation)
        effects->collectableItemAnimation->StartAnimation(
            from.Position(), 1, ResourceManager::Instance->GetItemRender(itemId, level), false);
    const int last = ResourceManager::Instance->GetItemMaxLevel(itemId);
    // The kind decides what gets swept: droplets of their top level only, ingredients at level 0,
    // juice at every level. An item of no such kind just plays the animation and is not stored.
    if (Contains(dropletIds, itemId)) {
        AddDroplet(itemId, size);
        sweepOfDroplets.StartOnce(Sweep(OnBoard(dropletIds, last, last)));
    } else if (Contains(ingredientsIds, itemId)) {
        AddIngrediant(itemId, size);
        sweepOfIngredients.StartOnce(Sweep(OnBoard(ingredientsIds, 0, 0)));
        Report({.what = Doing::PickFood, .itemId = itemId, .level = level, .where = from.Position()});
    } else if (itemId == ItemIDConstant::Juice) {
        AddJuice(level, size);
        sweepOfJuice.StartOnce(Sweep(OnBoard({itemId}, 0, last)));
    }
}

// Taps one after the other, as a patient player would, and nothing that is put in their places meanwhile.
Routine InventoryManager::Sweep(std::vector<Ref<BaseItem>> items) {
    SoundManager::Play(SFXType::FoodCollect);
    // An item counts as there only while it exists and its cell still holds that very item.
    const auto isThere = [](const Ref<BaseItem>& item) { return item && item->MyCell().Item() == item.Get(); };
    for (auto& item : items) {
        // Items already gone are skipped before the wait, so they cost no time.
        if (!isThere(item)) continue;
        co_await Seconds(kSweepSeconds);
        // Checked again because the item may have been merged, moved or removed during the wait.
        if (isThere(item)) item->OnItemClicked();
    }
}

// --- What the board lacks ---

int InventoryManager::WeightOnBoard(int crop) const {
    int weight = 0;
    // Each level is worth three of the one below. Two pieces of level 0, one of level 1 and one of
    // level 2 weigh 2 + 3 + 9 = 14.
    for (int level = 0, worth = 1; level <= ResourceManager::Instance->GetItemMaxLevel(crop); ++level, worth *= 3)
        weight += worth * int(AreaManager::Instance->GetSameTypeAllItemCell(crop, level).size());
    return weight;
}

std::optional<RewardConfig> InventoryManager::GetIngerdientForPixi() const {
    const auto crops = GetUnlockCrops();
    // On a tie the crop that comes first in the list wins. With no crop unlocked the search
    // returns the end, and the result is empty.
    const auto least = std::ranges::min_element(crops, {}, [this](int crop) { return WeightOnBoard(crop); });
    if (least == crops.end()) return {};
    return RewardConfig{*least, 0, 100};
}

}  // namespace com::brenk::merge_game
