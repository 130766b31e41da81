#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// A picture, and how many of it there are.
class ItemTextUiSet : public Component {
public:
    void SetView(const std::string& count, const Picture& picture);

    FIELDS_OF(Component, icon, amount)

private:
    Ref<Image> icon;
    Ref<Label> amount;
};

// What the player gets, side by side: a card for each amount and each thing.
class PresentCards : public Component {
public:
    void Show(const OrderedMap<Counted, int>& amounts, const Rewards& things);
    void PopUp();                                  // one after the other
    const GameObject& CardOf(Counted what) const;  // that shows it, or all of them

    FIELDS_OF(Component, card, pictures)

private:
    void Add(int count, const Picture& picture);

    Template card;
    OrderedMap<Counted, Picture> pictures;
    OrderedMap<Counted, Ref<GameObject>> shown;
};

}  // namespace com::brenk::merge_game
