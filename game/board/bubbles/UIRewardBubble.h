#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A bubble in a window that fills with the pictures of what the player gets there.
class UIRewardBubble : public Component {
public:
    void InitRewardBubble();  // pops in, empty
    void SetSprite(const Picture& sprite);
    void ResetImages();

    FIELDS_OF(Component, images, scaleCurve, BubbleParticles)

private:
    void PopIn(GameObject& which, float size);
    void Arrange();

    std::vector<Ref<Image>> images;
    std::vector<vec2> places;  // of these, in a full bubble
    Curve scaleCurve;
    Ref<ParticleSystem> BubbleParticles;
};

}  // namespace com::brenk::merge_game
