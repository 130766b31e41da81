/*
 * Gives the tests their steps, expectations and random moves for bubbles that hold rewards, and
 * lists them for the test runner in `kBubbles`. Items come from a test as JSON; `Listed` makes
 * rewards of them for the game, and `Written` makes JSON of rewards again, so that both sides of a
 * comparison have the same form. The expectations about bubbles read the saved records and not the
 * screen. That the two agree is the matter of `UnsavedBubbles`.
 */
#include <set>

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/save/DataManager.h"
#include "tests/runner/Words.h"

// The words for rewards that come from no place on the board: lists of items, each [chain, level].

using namespace com::brenk::merge_game;

namespace {

Rewards Listed(const Json& items) {
    Rewards rewards;
    for (const Json& item : items.AsList()) rewards.push_back({ChainOf(item[0]), item[1].Int()});
    return rewards;
}

Json Written(const Rewards& rewards) {
    Json::List items;
    for (const RewardConfig& reward : rewards) items.push_back(Json::List{reward.itemID, reward.level});
    return items;
}

void AddBubble(const Json& items) { RewardBubbleHelper::Instance->AddNewBubble(Listed(items)); }

void Win(const Json& items) { ItemRewardseparateHelper::Instance->GiveAllRewardWithRewardScreen(Listed(items), true); }

// From now on these chains belong to the other island.
void MoveChains(const Json& chains) {
    Json fields;
    fields["metaItemMapping"] = chains;
    FromJson(fields, *ItemRewardseparateHelper::Instance);
}

// What all bubbles hold, as it is saved.
void ExpectBubbles(const Json& bubbles) {
    Json::List found;
    for (const FieldMap& saved : Realm::Here().GetAllBubbleData()) {
        Rewards rewards;
        FromJson(saved.Get("PendingReward"), rewards);
        found.push_back(Written(rewards));
    }
    Json::List expected;
    // To rewards and back, so that a chain stands here as `ChainOf` gives it, just as in the saved
    // records.
    for (const Json& bubble : bubbles.AsList()) expected.push_back(Written(Listed(bubble)));
    // Lists are compared, so the order of the bubbles counts, and that of the items in each,
    // unlike in `ExpectKept`.
    if (found != expected) Differs("what the bubbles hold", bubbles, found);
}

// All there is on the board and in the bubbles together, in any order.
void ExpectKept(const Json& items) {
    // Sets that keep duplicates: an item expected twice has to be found twice. Each item is held
    // as its JSON text, which gives the sets something to sort by.
    std::multiset<std::string> expected, found;
    for (const Json& item : Written(Listed(items)).AsList()) expected.insert(item.Write());
    for (const FieldMap& saved : Realm::Here().GetAllBubbleData()) {
        Rewards rewards;
        FromJson(saved.Get("PendingReward"), rewards);
        for (const Json& item : Written(rewards).AsList()) found.insert(item.Write());
    }
    for (const BaseItem* item : AreaManager::Instance->GetAllItems())
        found.insert(Json(Json::List{item->MyItemID(), item->Level()}).Write());
    if (found == expected) return;
    Json::List kept;
    for (const std::string& item : found) kept.push_back(Json::Parse(item));
    Differs("what is on the board and in bubbles", items, kept);
}

void ExpectElsewhere(const Json& items) {
    const Json found = Written(ItemRewardseparateHelper::Instance->GetAllRewardBySceneName("MetaGamePlayScene"));
    if (found != Written(Listed(items))) Differs("what waits on the other island", items, found);
}

// "the bubble" is the first one, "the newest bubble" the last.
std::optional<vec2> BubbleOnScreen(const Json& place) {
    const auto bubbles = Scenes::All<RewardBubble>();
    const bool isNewest = place.Text() == "the newest bubble";
    // Other words get no place from here, and neither do these while no bubble floats.
    if (bubbles.empty() || (!isNewest && place.Text() != "the bubble")) return {};
    return player::MiddleOf((isNewest ? bubbles.back() : bubbles.front())->object);
}

// --- Play at random ---

Json FloatSomething(Dice& dice) {
    // Suggests nothing once four bubbles float, so that a long random game doesn't fill the screen
    // with them.
    if (!RewardBubbleHelper::Instance || Scenes::All<RewardBubble>().size() > 3) return {};
    Json::List items;
    for (int left = 1 + dice.Below(4); left > 0; --left)
        items.push_back(Json::List{dice.Below(2) * 10 + 20, dice.Below(3)});
    return Step(dice.Below(4) == 0 ? "win" : "bubble", items);
}

// The step names its bubble in words, which `BubbleOnScreen` turns into a point on the screen.
Json OpenBubble(Dice&) { return Scenes::First<RewardBubble>() ? Step("tap", "the bubble") : Json(); }

Json MoveBubble(Dice& dice) {
    const Json to = Json::List{dice.Between(300, 1600), dice.Between(200, 900)};
    return Scenes::First<RewardBubble>() ? Step("drag", Json::List{"the bubble", to}) : Json();
}

std::string UnsavedBubbles() {
    if (!RewardBubbleHelper::Instance) return {};
    std::multiset<std::string> seen, saved;
    for (const RewardBubble* bubble : Scenes::All<RewardBubble>()) seen.insert(ToText(*bubble->GetSaveData()));
    for (const FieldMap& record : Realm::Here().GetAllBubbleData()) saved.insert(ToText(record));
    // An empty text means that all is well. The contents are compared, not just the numbers: two
    // bubbles on screen and two saved ones that differ still give a message, with 2 in both
    // places.
    return seen == saved ? "" : Text(seen.size(), " bubbles float, and ", saved.size(), " others are saved");
}

std::string UselessBubbles() {
    for (const RewardBubble* bubble : Scenes::All<RewardBubble>())
        if (bubble->object.IsActive() && bubble->IsForNewerGame()) return "a bubble floats that nobody can empty";
    return {};
}

// The names under `.steps` are also written out in `FloatSomething`, which suggests "win" and
// "bubble", and the words for a bubble in `OpenBubble` and `MoveBubble` are those that
// `BubbleOnScreen` knows. Whoever renames one has to change both.
const AddWords kBubbles({
    .steps = {{"bubble", AddBubble}, {"win", Win}, {"other island", MoveChains}},
    .expectations = {{"bubbles", ExpectBubbles}, {"kept", ExpectKept}, {"elsewhere", ExpectElsewhere}},
    .atRest = {UnsavedBubbles, UselessBubbles},
    .places = {BubbleOnScreen},
    .ideas = {{3, OpenBubble}, {1, MoveBubble}},
    .gifts = {{2, FloatSomething}},
});

}  // namespace
