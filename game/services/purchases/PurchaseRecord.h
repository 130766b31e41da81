#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What somebody is paying for, or has paid for without getting it yet.
struct Agreement {
    std::string name;  // by chance: by it two copies of an island know the same one. Those of older games have none
    std::string productId;
    Json grant;           // of a kind that perhaps only a newer game knows
    std::string receipt;  // it was given for this one, but the player may yet leave this island for another

    bool WaitsFor(const std::string& product) const { return productId == product && receipt.empty(); }
    bool IsSame(const Agreement& other) const {
        return name == other.name && (!name.empty() || (productId == other.productId && grant == other.grant));
    }
    FIELDS(name, productId, grant, receipt)
};

// What has to be known until each purchase is over. It changes together with the progress that a grant changes, so
// either both are on disk, or none.
struct PurchaseRecord {
    std::vector<Agreement> agreed;
    std::vector<std::string> given;  // receipts whose grant was given for good, but which the store hasn't closed yet
    FIELDS(agreed, given)

    static PurchaseRecord Load();
    void Save() const;
    bool SaveAtOnce() const;  // before somebody pays it must be there, whatever happens next: whether it is

    // What an island knows that takes the place of the one here: also of what was paid for here and hasn't come yet, or
    // goes with the island. However often two of them meet, each thing stands there once.
    static std::string Joined(const std::string& there, const std::string& here);

    std::string Agree(const std::string& productId, Json grant);  // by what name
    void Cancel(const std::string& name);
    const Agreement* Find(const std::string& productId) const;  // one that waits
    bool IsGiven(const std::string& receipt) const;
    void Give(Agreement agreement, const std::string& receipt);
    void GiveForGood(const std::string& receipt);

private:
    void Add(const std::string& text, bool isOfIslandThatGoes = false);
};

}  // namespace com::brenk::merge_game
