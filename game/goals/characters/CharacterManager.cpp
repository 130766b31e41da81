/*
 * Keeps track of which heroes are on the board, whose pieces come next, and which dish a hero may
 * wish for. Heroes enter themselves through AddCharacter, while the book's news arrives in
 * AddNewCharacter, which clears away needless pieces. Dishes are dealt in turn from the list of
 * the player's level, by an index that outlasts the session. currentRecipeIds notes what is held,
 * and a hero has to give his dish back through RemoveCurrentRecipe, or it stays blocked for the
 * others.
 */
#include "game/goals/characters/CharacterManager.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/Character.h"
#include "game/goals/orders/NewRecipeView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/notifications/BaseLocalNotification.h"

namespace com::brenk::merge_game {

REGISTER(CharacterManager)

namespace {

const bool kKnowsCharacter = currentCharacter.Is([] { return Ask(&CharacterManager::GetCurrentCharacterId); });

// Which dish of the player's level is in turn.
constexpr const char* kCurrentRecipeIndex = "CurrentRecipeIndex";
// A negative saved number counts as 0; cast to size_t it would become a huge index.
size_t CurrentIndex() { return size_t(std::max(0, PlayerPrefbsHelper::GetInt(kCurrentRecipeIndex, 0))); }
void SetCurrentIndex(size_t index) { PlayerPrefbsHelper::SetInt(kCurrentRecipeIndex, int(index)); }

}  // namespace

bool CharacterDiscoveryConfig::IsCharacterDiscovered() const {
    return Ask(&DiscoveryManager::IsItemDiscovered, unlockItemId, level);
}

void CharacterManager::OnCreated() {
    Manager::OnCreated();
    // The index counts within the list of one level, so a change of level starts again at the
    // first dish.
    if (DataManager::Instance)
        DataManager::Level().RegisterOnCurrencyChangeEvent({this, &CharacterManager::BeginRecipesAnew});
}

void CharacterManager::OnStarted() {
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &CharacterManager::AddNewCharacter});
}

// --- Who is there ---

void CharacterManager::AddCharacter(Character& character) {
    auto& place = characters[character.Level()];
    // Whoever came first keeps the place; a second hero of the same level isn't entered.
    if (!place) place = character;
}

// A new hero needs no more pieces: those on the board become coins, and in bubbles the pieces of all heroes do.
void CharacterManager::AddNewCharacter(int itemID, int level) {
    if (itemID != ItemIDConstant::Character) return;
    const int pieces = GetCharacterItemID(level);
    if (pieces != ItemIDConstant::None && AreaManager::Instance) AreaManager::Instance->ConvertAllItemToCoin(pieces);
    Tell(&RewardBubbleHelper::Rewrite, [this](const RewardConfig& reward) {
        return IsCharacterItem(reward.itemID) ? PieceOrCoin(ItemIDConstant::None, reward.level) : reward;
    });
    // Raised last, so that listeners find the board and the bubbles already converted.
    OnNewCharacterAdded.Raise();
}

// Goes by who is on the board, not by the book. AreaManager must exist by now.
void CharacterManager::TakeNeedlessPieces() {
    for (auto& [level, pieces] : characterItems)
        if (IsCharacterDiscovered(level)) AreaManager::Instance->ConvertAllItemToCoin(pieces);
}

bool CharacterManager::IsCharacterDiscovered(int level) const {
    const auto* character = characters.Find(level);
    // An entry may be there with nobody in it, so both are tested.
    return character && *character;
}

Character* CharacterManager::GetCurrentCharacter() const {
    Character* last = nullptr;
    for (auto& [level, character] : characters)
        if (character) last = character.Get();
    return last;
}

int CharacterManager::GetCurrentCharacterId() const {
    const Character* last = GetCurrentCharacter();
    return last ? last->Level() : 0;
}

bool CharacterManager::IsAllAboveCharacterUnlock(int level) const {
    // The order of the list counts, not the size of the numbers: with 3, 1, 5 the hero of level 5
    // needs those of 3 and 1. The first one needs nobody, and a level that isn't listed counts as
    // free, too.
    const auto his = std::ranges::find(charactersLevels, level);
    return his == charactersLevels.end() ||
           std::all_of(charactersLevels.begin(), his, [this](int before) { return IsCharacterDiscovered(before); });
}

// --- Their pieces ---

bool CharacterManager::IsCharacterItem(int itemId) const {
    return std::ranges::any_of(characterItems, [itemId](auto& entry) { return entry.second == itemId; });
}

bool CharacterManager::IsCharacterItemDiscovered(int level) const {
    const int pieces = GetCharacterItemID(level);
    // The test for None stands first, so ResourceManager isn't asked about a chain that doesn't
    // exist. The highest level is included.
    for (int piece = 0; pieces != ItemIDConstant::None && piece <= ResourceManager::Instance->GetItemMaxLevel(pieces);
         ++piece)
        if (Ask(&DiscoveryManager::IsItemDiscovered, pieces, piece)) return true;
    return false;
}

int CharacterManager::GetNextUndiscoveredCharacherLevel() const {
    for (auto& [level, pieces] : characterItems)
        if (!IsCharacterDiscovered(level)) return level;
    return -1;
}

int CharacterManager::GetOnGoingCharacterItem() {
    // Static, and fit for use without a manager. When all heroes are there, the level -1 has no
    // chain and so yields -1.
    const auto* heroes = Instance.Get();
    return heroes ? heroes->GetCharacterItemID(heroes->GetNextUndiscoveredCharacherLevel()) : ItemIDConstant::None;
}

// --- What they wish for ---

void CharacterManager::BeginRecipesAnew(int) { SetCurrentIndex(0); }

Recipe CharacterManager::GetRecipeConfig() {
    // One try for each dish of the longest list, and one for setting the index back to 0. This
    // bound ends the recursion in Draw even if every dish is held.
    size_t longest = 0;
    for (auto& [level, dishes] : recipes->levelRecipeConfigs) longest = std::max(longest, dishes.size());
    return Draw(longest + 1);
}

// When another hero holds the dish whose turn it is, the one who asks gets none, and asks again a little later. The
// next free dish is passed over, too.
Recipe CharacterManager::Draw(size_t triesLeft) {
    const auto& levels = recipes->levelRecipeConfigs;
    if (levels.empty() || triesLeft == 0) return nullptr;
    const auto* own = levels.Find(DataManager::Level().Value());
    // A level without dishes of its own borrows the last list. Held dishes aren't skipped there,
    // as hasChoice is false.
    const auto& dishes = own ? *own : std::prev(levels.end())->second;
    const bool hasChoice = own && own->size() >= 2;
    size_t index = CurrentIndex();
    // As many dishes are held as the level has, so there is none to give, but the turn moves on.
    if (hasChoice && currentRecipeIds.size() >= own->size()) return SetCurrentIndex(index + 1), nullptr;

    Recipe drawn;
    if (index < dishes.size()) {
        drawn = recipes->Find(dishes[index]);
        // Moves on before the dish is judged: an id that the book doesn't know is passed over at
        // the next call.
        SetCurrentIndex(index + 1);
        // Take the dishes 7, 8, 9 with 7 held and the index at 0. The inner call takes 8, notes it
        // as held and leaves the index at 2. The check below then finds 8 held, releases it and
        // returns none. The next call gets 9, and the index wraps to 0.
        if (drawn && hasChoice && IsHeld(drawn->id)) drawn = Draw(triesLeft - 1);
        // Reads the index anew, because an inner Draw may have moved it.
        SetCurrentIndex(CurrentIndex() % dishes.size());
    } else {
        SetCurrentIndex(0);
        drawn = Draw(triesLeft - 1);
    }
    if (!drawn) return nullptr;
    if (IsHeld(drawn->id)) return RemoveCurrentRecipe(drawn->id), nullptr;
    currentRecipeIds.push_back(drawn->id);
    return drawn;
}

Recipe CharacterManager::GetRecipeConfig(int id) {
    const Recipe found = recipes->Find(id);
    if (found) currentRecipeIds.push_back(id);
    return found;
}

void CharacterManager::RemoveCurrentRecipe(int recipeId) {
    const auto held = std::ranges::find(currentRecipeIds, recipeId);
    // Erases a single entry. If two heroes hold the same dish, the other one's hold remains.
    if (held != currentRecipeIds.end()) currentRecipeIds.erase(held);
}

void CharacterManager::NewRecipeUnlock(int level) {
    // A copy, so that the filter below leaves the book untouched.
    auto unlocked = RecipeConfigs();
    std::erase_if(unlocked, [level](auto& recipe) { return recipe->unlockLevel != level; });
    if (auto* view = unlocked.empty() ? nullptr : GameplayUIManager::Find<NewRecipeView>()) view->Show(unlocked);
}

namespace {

// A dish is ready.
class OrderCompleteNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        // Compared with the full cooking time of the recipe, not with what is left: a dish of 1200
        // seconds counts even in its last minute, one of exactly 900 doesn't. The first hero that
        // fits sets the time.
        constexpr int kWorthIt = 15 * 60;
        if (!CharacterManager::Instance) return 0;
        for (const auto& [level, cook] : CharacterManager::Instance->characters)
            if (cook && cook->IsItemInProgress() && cook->HasOrder() && cook->currentRecipes->timeInSeconds > kWorthIt)
                return cook->RecipeRemainTime().TotalSeconds();
        return 0;
    }
};
REGISTER_KIND(OrderCompleteNotify, BaseLocalNotification)

}  // namespace

}  // namespace com::brenk::merge_game
