#pragma once

#include "game/core/views/SubView.h"

namespace com::brenk::merge_game {

// The feast when the wheel lands on its best section. It lasts until the window is closed.
class JackpotView : public SubView {
public:
    void ShowView(int newAmount);
    void LetFly() const;  // to its counter

    FIELDS_OF(SubView, reward, amountText)

private:
    Ref<GameObject> reward;
    Ref<Label> amountText;
    int amount = 0;
};

}  // namespace com::brenk::merge_game
