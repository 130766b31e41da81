/*
 * Rebuilds a row of cards, first those for the amounts and then those for the things. Only the
 * former are remembered in `shown`, through which CardOf finds them later.
 */
#include "game/core/ui/PresentCards.h"

namespace com::brenk::merge_game {

REGISTER(ItemTextUiSet)
REGISTER(PresentCards)

void ItemTextUiSet::SetView(const std::string& count, const Picture& picture) {
    amount->text = count;
    icon->picture = picture;
}

void PresentCards::Show(const OrderedMap<Counted, int>& amounts, const Rewards& things) {
    for (GameObject* old : object.Children()) old->DestroyNow();
    shown.clear();
    for (const auto& [what, amount] : amounts) {
        if (amount <= 0) continue;
        Add(amount, pictures.Get(what));
        // Relies on the card that Add has just made being the last child.
        shown[what] = *object.Children().back();
    }
    // Things with the same id and level share a card: three alike give one with "x 3", while
    // another level gets its own.
    OrderedMap<std::string, std::pair<Picture, int>> alike;
    for (const RewardConfig& thing : things) {
        auto& [picture, count] = alike[Text(thing.itemID, "_", thing.level)];
        picture = thing.GetRewardSprite();
        ++count;
    }
    for (const auto& [name, some] : alike) Add(some.second, some.first);
}

void PresentCards::Add(int count, const Picture& picture) {
    card.Copy(&object).Need<ItemTextUiSet>().SetView(Text("x ", Grouped(count)), picture);
}

void PresentCards::PopUp() {
    static const Curve kPop({{0, 0, 3}, {0.7f, 1.12f, 0}, {1, 1, 0}});
    float delay = 0;
    for (GameObject* one : object.Children()) {
        // All shrink to nothing at once, so that none is seen before its turn; the turns come at
        // 0.15, 0.3, 0.45 and so on.
        one->SetLocalScale(vec3(0));
        Delay(delay += 0.15f, {one, [one] { ScaleTo(one, 1, 0.4f).With(kPop); }});
    }
}

const GameObject& PresentCards::CardOf(Counted what) const {
    const auto one = shown.Get(what);
    // An amount of zero or less got no card, so the whole row stands in for it.
    return one ? *one : object;
}

}  // namespace com::brenk::merge_game
