/*
 * Shows the chain of an item in a fixed set of slots, which are made once and then reused. An
 * accepted request claims the strip, and further ones are ignored until it is reset, by the caller
 * or by a timer. The chain comes from a replaceable lookup, and without a page the strip doesn't
 * grow.
 */
#include "game/board/info/AreaToastMessageView.h"

#include "game/board/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

REGISTER(AreaToastMessageView)

namespace {

constexpr float kStripSeconds = 0.18f;  // to grow, and to shrink

class MainGameAreaToastMessageBehaviour : public BaseAreaToastMessageBehaviour {
public:
    std::shared_ptr<DiscoveryUiConfig> GetDiscoveryConfigUI(int itemId) const override {
        return Ask(&DiscoveryManager::GetDiscoveryConfigUI, itemId);
    }
    FIELDS_OF(BaseAreaToastMessageBehaviour)
};
REGISTER_KIND(MainGameAreaToastMessageBehaviour, BaseAreaToastMessageBehaviour)

}  // namespace

std::shared_ptr<DiscoveryUiConfig> BaseAreaToastMessageBehaviour::GetDiscoveryConfigUI(int) const { return nullptr; }

void AreaToastMessageView::Init() {
    BaseView::Init();
    for (int i = 0; i < initPoolCount; ++i)
        instanceObjects.push_back(itemInfo.CopyInactive(&*contentPerent).Need<Messageiteminfo>());
}

void AreaToastMessageView::Show(int itemId, int level, bool isResetView) {
    if (!canShowView) return;
    // Claimed even when no page is found, so a reset is due after each accepted request.
    canShowView = false;
    const auto page = toastMessageBehaviour ? toastMessageBehaviour->GetDiscoveryConfigUI(itemId) : nullptr;
    if (page) ShowChain(*page, itemId, level);
    if (isResetView) reset = Delay(3, {this, &AreaToastMessageView::ResetView});
}

// Slots for which the page has no item are hidden.
void AreaToastMessageView::ShowChain(const DiscoveryUiConfig& page, int itemId, int level) {
    for (size_t i = 0; i < instanceObjects.size(); ++i) {
        const bool isUsed = i < page.itemConfigs.size();
        instanceObjects[i]->object.SetActive(isUsed);
        if (!isUsed) continue;
        const auto& item = page.itemConfigs[i];
        instanceObjects[i]->SetItemInfoUI(item, item.itemId == itemId && item.itemLevel == level);
    }
    growth.Grow(*contentPerent, vec3(1), kStripSeconds);
}

void AreaToastMessageView::ResetView() {
    // An early reset has to stop the timer: shown at 0 s, reset at 1 s and shown again at 2 s, the
    // strip would otherwise shut at 3 s.
    reset.Cancel();
    if (std::exchange(canShowView, true)) return;
    growth.Shrink(*contentPerent, kStripSeconds);
}

}  // namespace com::brenk::merge_game
