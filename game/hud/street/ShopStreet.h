#pragma once

#include "game/core/views/BaseView.h"
#include "game/hud/HudButton.h"

namespace com::brenk::merge_game {

// Shops without a button around the island have a sign here. The signs hang beside the window of whichever shop is on
// top, but for its own, and lead from there to the next one. In a high window they stand on a board, and the shop above
// it.
class ShopStreet : public Component {
public:
    void OnStarted() override;
    void OnFrame() override;

    FIELDS_OF(Component, street, board, signs, away)

private:
    void HangBeside(BaseView* window);
    void MakeRoom() const;
    bool HangsBeside(const BaseView& window, const HudButton& sign) const;
    bool IsShop(const BaseView& window) const;
    bool WouldBeSeen(const HudButton& sign, const std::vector<BaseView*>& asDrawn) const;  // the last one lies in front
    void LeaveFormer();

    Ref<GameObject> street;
    Ref<Rect> board;  // has no height where the signs hang beside the window
    Ref<GameObject> signs;
    Ref<GameObject> away;  // where those hang that aren't seen
    std::vector<Ref<HudButton>> all;
    Ref<BaseView> shop;
};

// Stands on a window that has no sign of its own, and says which signs hang beside it.
class BesideShops : public Component {
public:
    std::vector<std::string> signs;

    FIELDS_OF(Component, signs)
};

}  // namespace com::brenk::merge_game
