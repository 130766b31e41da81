#include "game/hud/street/ShopStreet.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/core/views/WindowFrame.h"

namespace com::brenk::merge_game {

REGISTER(ShopStreet)
REGISTER(BesideShops)

void ShopStreet::OnStarted() {
    for (HudButton* sign : signs->GetAllBelow<HudButton>()) {
        all.push_back(sign);
        sign->object.Need<Button>().click.Add({this, &ShopStreet::LeaveFormer});
    }
    street->SetActive(false);
}

// A window that the player must not leave has no signs beside it: a question would be left unanswered, a turning wheel
// unpaid.
void ShopStreet::OnFrame() {
    BaseView* window = BaseView::LastOpenView();
    if (window && (isLessonRunning() || !window->AllowBackButton() || !IsShop(*window))) window = nullptr;
    if (shop.Get() != window || street->IsActive() != bool(window)) HangBeside(window);
    if (shop) MakeRoom();
}

// A sign that doesn't belong beside this window is hung `away`, not switched off: that is for others to do.
void ShopStreet::HangBeside(BaseView* window) {
    shop = window;
    street->SetActive(window);
    if (!window) return;
    const auto windows = GameplayUIManager::Instance->object.GetAllBelow<BaseView>();
    for (const auto& sign : all) {
        if (!sign) continue;
        const bool hangs = HangsBeside(*window, *sign) && WouldBeSeen(*sign, windows);
        sign->object.SetParent(hangs ? signs.Get() : away.Get());
        sign->object.SetAsLastSibling();
    }
}

// As soon as the phone is turned, the street itself may still have the size of before, and no height is left of it.
void ShopStreet::MakeRoom() const {
    const bool isEmpty = signs->GetAllActiveBelow<HudButton>().empty();  // as on the first levels
    board->object.SetActive(!isEmpty);
    const float height = isEmpty ? 0 : board->Size().y * street->LocalScale().y;
    if (auto* frame = shop->object.Get<WindowFrame>()) frame->StandAbove(height / Rect::Of(object)->Size().y);
}

// A shop that opened because money was short lies over the window that asked for it. That window stays open when the
// player goes on by a sign: it may be the sign's own shop, or hide that shop.
bool ShopStreet::WouldBeSeen(const HudButton& sign, const std::vector<BaseView*>& asDrawn) const {
    bool isSeen = true;
    for (const BaseView* window : asDrawn) {
        const bool stays = window->IsOpen() && window != shop;
        isSeen = !stays && (isSeen || sign.LeadsTo(*window));
    }
    return isSeen;
}

bool ShopStreet::HangsBeside(const BaseView& window, const HudButton& sign) const {
    if (const auto* chosen = window.object.Get<BesideShops>()) return Contains(chosen->signs, sign.object.name);
    return !sign.LeadsTo(window);
}

bool ShopStreet::IsShop(const BaseView& window) const {
    return window.object.Get<BesideShops>() ||
           std::ranges::any_of(all, [&](const auto& sign) { return sign && sign->LeadsTo(window); });
}

// A sign has been tapped. Where its shop has opened, the one before it closes.
void ShopStreet::LeaveFormer() {
    if (shop && BaseView::LastOpenView() != shop) shop->Hide();
}

}  // namespace com::brenk::merge_game
