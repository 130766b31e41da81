/*
 * Fills a bubble in a window with pictures, one by one, and rearranges them after each new one.
 * Pictures take the places from the front without gaps, and both the search in SetSprite and the
 * count in Arrange rely on that. InitRewardBubble empties it for the next use.
 */
#include "game/board/bubbles/UIRewardBubble.h"

#include "game/board/bubbles/BaseRewardBubble.h"

namespace com::brenk::merge_game {

REGISTER(UIRewardBubble)

void UIRewardBubble::InitRewardBubble() {
    ResetImages();
    object.SetActive(true);
    PopIn(object, 1);
    BubbleParticles->object.SetActive(false);
}

// Each picture once, as long as there is a place.
void UIRewardBubble::SetSprite(const Picture& sprite) {
    const auto isItsPlace = [&](auto& image) { return !image->picture || image->picture == sprite; };
    const auto place = std::ranges::find_if(images, isItsPlace);
    if (place == images.end()) return;
    // Switching off and on starts the particles anew, even for a picture that is already there.
    BubbleParticles->object.SetActive(false);
    BubbleParticles->object.SetActive(true);
    Image& image = **place;
    if (image.picture) return;
    image.picture = sprite;
    image.object.SetActive(true);
    // Must come before PopIn, which grows the picture to the scale that is set here.
    Arrange();
    PopIn(image.object, image.object.LocalScale().x);
}

// Few pictures are larger, and all together are in the middle.
void UIRewardBubble::Arrange() {
    // Remembered once, before anything is moved; later the images no longer stand where they were
    // laid out.
    if (places.empty())
        for (const auto& image : images) places.push_back(Rect::Of(image->object)->Position());
    const auto shown = size_t(std::ranges::count_if(images, [](auto& image) { return bool(image->picture); }));
    vec2 middle(0);
    for (size_t i = 0; i < shown; ++i) middle += places[i] / float(shown);
    const float size = SizeInBubble(shown);
    for (size_t i = 0; i < shown; ++i) {
        // An earlier picture may still be growing, and its tween would overwrite the new scale.
        Tweens::KillAllOf(images[i]);
        images[i]->object.SetLocalScale(vec3(size));
        // Places at x 0 and 100 have their middle at 50; with size 1.2 the pictures go to -60 and
        // 60.
        Rect::Of(images[i]->object)->SetPosition(size * (places[i] - middle));
    }
}

void UIRewardBubble::ResetImages() {
    for (auto& image : images) {
        image->picture = {};
        image->object.SetActive(false);
    }
}

void UIRewardBubble::PopIn(GameObject& which, float size) {
    which.SetLocalScale(vec3(0));
    ScaleTo(which, size, 0.45f).With(scaleCurve);
}

}  // namespace com::brenk::merge_game
