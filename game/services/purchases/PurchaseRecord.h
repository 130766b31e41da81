#pragma once

#include "game/Game.h"

// The way of a payment. What has to be known meanwhile stands in the `PurchaseRecord`, which is saved with the island.
//   agreed   what the player is to get is on disk; only then does the store ask for his money
//   paid     the store has a receipt, and names it to each board that begins until the payment is closed
//   given    the player has got it, and the agreement notes the receipt: both reach the disk, or neither does
//   closed   he is sure to keep this island, and his progress is on disk: the store forgets the receipt
// A game that is killed goes on when the next board begins. After "agreed" the store names no receipt, and the
// agreement waits in case one comes late; after "paid" the player gets his things now; after "given" the record knows
// the receipt, and the payment is only closed. So each thing that was paid for comes once. Who takes another island in
// place of this one before the payment is closed gets his things there: see `Joined`.
namespace com::brenk::merge_game {

// What the player has agreed to pay for.
struct Agreement {
    std::string name;  // random, the same in all copies of an island. Empty: this may stand for several agreements
    std::string productId;
    Json grant;           // of a kind that perhaps only a newer game knows
    std::string receipt;  // set when it is given, while the player may yet leave this island for another

    bool WaitsFor(const std::string& product) const { return productId == product && receipt.empty(); }
    bool IsSame(const Agreement& other) const {
        return name == other.name && (!name.empty() || (productId == other.productId && grant == other.grant));
    }
    FIELDS(name, productId, grant, receipt)
};

// What is known of payments until they are closed.
struct PurchaseRecord {
    std::vector<Agreement> agreed;
    std::vector<std::string> given;  // receipts whose grant was given for good, but which the store may still name
    FIELDS(agreed, given)

    static PurchaseRecord Load();
    void Save() const;
    bool SaveAtOnce() const;  // returns when the disk has it, or has refused it: whether it is there

    // The record for the island `there`, which takes the place of the one `here`. What was paid for here comes to it,
    // also if it was given already, but not yet for good. However often two records are joined, each agreement stands
    // in the result once.
    static std::string Joined(const std::string& there, const std::string& here);

    std::string Agree(const std::string& productId, Json grant);  // gives the agreement's name
    void Cancel(const std::string& name);
    const Agreement* Find(const std::string& productId) const;  // one that waits
    bool IsGiven(const std::string& receipt) const;
    void Give(Agreement agreement, const std::string& receipt);
    void GiveForGood(const std::string& receipt);

private:
    void Add(const std::string& text, bool isOfIslandThatGoes = false);
};

}  // namespace com::brenk::merge_game
