#include "game/board/bubbles/YourRewardPopUp.h"

namespace com::brenk::merge_game {

REGISTER(YourRewardPopUp)

namespace {

void ShowIn(const std::vector<Ref<Image>>& places, const Rewards& rewards) {
    for (size_t i = 0; i < places.size(); ++i) {
        places[i]->object.SetActive(i < rewards.size());
        if (i < rewards.size()) places[i]->picture = rewards[i].GetRewardSprite();
    }
}

}  // namespace

// A panel that is alone stands in the middle, and few rewards are large.
void YourRewardPopUp::Show(const Rewards& normalRewardConfigs, const Rewards& metaRewardConfigs, Callback action) {
    const auto fill = [=, this] {
        hideAction = action;
        normalRewardBubble->SetActive(!normalRewardConfigs.empty());
        normalRewardBubble->SetLocalScale(vec3(normalRewardConfigs.size() <= 2 ? 1.6f : 1));
        ShowIn(nomralRewardImages, normalRewardConfigs);
        metaRewardBubble->SetActive(!metaRewardConfigs.empty());
        metaRewardBubble->Need<Rect>().SetPosition(normalRewardConfigs.empty() ? vec2(0, 75) : metaPlace);
        ShowIn(metaRewardImages, metaRewardConfigs);
    };
    Show({this, fill});
}

void YourRewardPopUp::OnShowStart() {
    BaseView::OnShowStart();
    float delay = 0.2f;
    for (const auto* places : {&nomralRewardImages, &metaRewardImages})
        for (auto& place : *places) {
            if (!place->object.IsActive()) continue;
            place->object.SetLocalScale(vec3(0));
            const auto pop = [this, reward = place.Get()] { ScaleTo(reward, 1, 0.4f).With(popCurve).InRealTime(); };
            Delay(delay += 0.09f, {place.Get(), pop});
        }
}

void YourRewardPopUp::OnViewHideDone() {
    BaseView::OnViewHideDone();
    std::exchange(hideAction, {})();
    ShowIn(nomralRewardImages, {});
    ShowIn(metaRewardImages, {});
}

}  // namespace com::brenk::merge_game
