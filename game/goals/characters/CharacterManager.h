#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

class Character;

// Who may come to the island, as the book tells it.
struct CharacterDiscoveryConfig {
    std::string name;  // these two are terms
    std::string story;
    Picture sprite;        // his head
    std::string figure;    // one of `content/figures`
    int unlockItemId = 0;  // the item by which one knows that he has come, and its level
    int level = 0;
    bool isExtraCharacter = false;  // comes without pieces, and brings no present

    bool IsCharacterDiscovered() const;

    FIELDS(name, story, sprite, figure, unlockItemId, level, isExtraCharacter)
};

// The heroes who live on the island. Each is made of pieces, which are a chain of their own. Here they also get to know
// which dish to wish for.
class CharacterManager : public Manager<CharacterManager> {
public:
    OrderedMap<int, Ref<Character>> characters;  // the hero's level → who is on the board

    // --- Who is there ---
    void AddCharacter(Character& character);
    bool IsCharacterDiscovered(int level) const;  // whether that hero is on the board
    void TakeNeedlessPieces();                    // those of heroes who are there become coins
    bool IsAnyCharacterDiscovered() const { return GetCurrentCharacter() != nullptr; }
    Character* GetCurrentCharacter() const;           // the last one of `characters`; may be none
    int GetCurrentCharacterId() const;                // his level; 0: nobody has come
    bool IsAllAboveCharacterUnlock(int level) const;  // whether all who come before him are there
    int GetFirstCharacterLevel() const { return charactersLevels.empty() ? -1 : charactersLevels.front(); }
    const OrderedMap<int, CharacterDiscoveryConfig>& DiscoveryConfigs() const { return characterDiscoveryConfig; }
    const CharacterDiscoveryConfig* GetCharacterDiscoveryConfig(int level) const {
        return characterDiscoveryConfig.Find(level);
    }

    // --- Their pieces ---
    int GetCharacterItemID(int level) const { return characterItems.Get(level, -1); }  // the pieces; -1: there are none
    bool IsCharacterItem(int itemId) const;                                            // a piece of any hero
    bool IsCharacterItemDiscovered(int level) const;  // whether the book knows some piece of his
    int GetNextUndiscoveredCharacherLevel() const;    // the hero who comes next; -1 when all are there
    static int GetOnGoingCharacterItem();             // his pieces; -1 when all are there, or no heroes live here

    // --- What they wish for ---
    Recipe GetRecipeConfig();        // the next dish; none when another hero holds it
    Recipe GetRecipeConfig(int id);  // one that a hero remembers; may be none. Either is held from now on
    void RemoveCurrentRecipe(int recipeId);
    const std::vector<Recipe>& RecipeConfigs() const { return recipes->allRecipeConfigs; }
    void NewRecipeUnlock(int level);  // shows the dishes that a level of the player brings, if any

    void RegisterOnCharacterAdded(Callback callback) { OnNewCharacterAdded.Add(std::move(callback)); }
    void DeRegisterOnCharacterAdded(const Callback& callback) { OnNewCharacterAdded.Remove(callback); }

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<CharacterManager>, recipes, characterItems, charactersLevels, characterDiscoveryConfig)

private:
    void AddNewCharacter(int itemID, int level);
    Recipe Draw(size_t triesLeft);
    void BeginRecipesAnew(int);
    bool IsHeld(int recipeId) const { return Contains(currentRecipeIds, recipeId); }

    std::shared_ptr<RecipeBook> recipes = std::make_shared<RecipeBook>();
    OrderedMap<int, int> characterItems;                                 // the hero's level → the chain of the pieces
    std::vector<int> charactersLevels;                                   // in the order in which they come
    OrderedMap<int, CharacterDiscoveryConfig> characterDiscoveryConfig;  // by the hero's level
    std::vector<int> currentRecipeIds;                                   // held by heroes; one may be held twice
    Listeners<> OnNewCharacterAdded;
};

}  // namespace com::brenk::merge_game
