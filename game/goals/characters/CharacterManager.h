#pragma once

#include "game/board/rewards/RewardConfig.h"
#include "game/core/managers/Manager.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

class Character;

// The heroes who live on the island. Each is made of pieces, which are a chain of their own.
class CharacterManager : public SerializedManager<CharacterManager> {
public:
    OrderedMap<int, Ref<Character>> characters;  // the hero's level → who is on the board

    bool IsCharacterDiscovered(int level) const;                             // whether that hero is on the board
    static int GetCoinLevelAccordingToItemLevel(int itemId, int itemLevel);  // for what is no longer needed
    int GetCharacterItemID(int level) const { return characterItems.Get(level, -1); }  // the pieces; -1: there are none
    bool IsCharacterItem(int itemId) const;                                            // a piece of any hero
    int GetOnGoingCharacterItem() const;  // the pieces of the hero who comes next; -1 when all are there

    // A piece of that chain; without one, the coin that takes its place.
    static RewardConfig PieceOrCoin(int chain, int level);

    void AddNewCharacter(int itemID, int level);  // made for the first time
    void NewRecipeUnlock();                       // shows the dishes that the player's level brings, if any
    void RegisterOnCharacterAdded(Callback callback) { OnNewCharacterAdded.Add(std::move(callback)); }
    void DeRegisterOnCharacterAdded(const Callback& callback) { OnNewCharacterAdded.Remove(callback); }

    FIELDS_OF(SerializedManager<CharacterManager>, characterItems, allRecipeConfigs)

private:
    OrderedMap<int, int> characterItems;  // the hero's level → the chain of the pieces
    std::vector<std::shared_ptr<RecipeConfig>> allRecipeConfigs;
    Listeners<> OnNewCharacterAdded;
};

}  // namespace com::brenk::merge_game
