#include "game/board/bubbles/UIRewardBubble.h"

namespace com::brenk::merge_game {

REGISTER(UIRewardBubble)

void UIRewardBubble::InitRewardBubble() {
    ResetImages();
    object.SetActive(true);
    PopIn(object);
    BubbleParticles->object.SetActive(false);
}

// Each picture once, as long as there is a place.
void UIRewardBubble::SetSprite(const Picture& sprite) {
    const auto isItsPlace = [&](auto& image) { return !image->picture || image->picture == sprite; };
    const auto place = std::ranges::find_if(images, isItsPlace);
    if (place == images.end()) return;
    BubbleParticles->object.SetActive(false);
    BubbleParticles->object.SetActive(true);
    Image& image = **place;
    if (image.picture) return;
    image.picture = sprite;
    image.object.SetActive(true);
    PopIn(image.object);
}

void UIRewardBubble::ResetImages() {
    for (auto& image : images) {
        image->picture = {};
        image->object.SetActive(false);
    }
}

void UIRewardBubble::PopIn(GameObject& which) {
    which.SetLocalScale(vec3(0));
    ScaleTo(which, 1, 0.45f).With(scaleCurve);
}

}  // namespace com::brenk::merge_game
