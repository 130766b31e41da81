#pragma once

#include "game/board/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

// The book of a live event's isle. Some chains are those of the main island: what is known of them is known in both.
class ActiveEventDiscoveryManager : public DiscoveryManager {
public:
    void OnCreated() override;

    FIELDS_OF(DiscoveryManager, mainGameItem)

protected:
    void OnNewItem(int itemId, int level) override;
    void Claim(int itemId, int level) override;

private:
    void TellMainBook(int itemId, int level, bool isClaimed);

    std::vector<int> mainGameItem;  // chains that the main island has, too
};

}  // namespace com::brenk::merge_game
