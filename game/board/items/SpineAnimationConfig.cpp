/*
 * Plays the motions of a figure one after another in a single routine, and draws its parts in one
 * shared material. Setting a material decides about the motion too: grey above 0 stops the routine
 * and switches the animator off, otherwise the routine starts over. Setting the grey phase alone
 * changes the colour and leaves the motion as it is.
 */
#include "game/board/items/SpineAnimationConfig.h"

namespace com::brenk::merge_game {

REGISTER(SpineAnimationConfig)

void SpineAnimationConfig::StartAnimations(const std::string& animationName) {
    const AnimationConfigData* named = GetAnimationConfig(animationName);
    // A name that isn't in the list gives nullopt, and `Play` then draws a step anew each round.
    sequence.Restart(Play(named ? std::optional(*named) : std::nullopt));
}

Routine SpineAnimationConfig::Play(std::optional<AnimationConfigData> named) {
    if (skeletonAnimation) skeletonAnimation->SetEnabled(true);
    while (skeletonAnimation) {
        const AnimationConfigData step = named ? *named : AnyStep();
        skeletonAnimation->Play(step.animationName);
        co_await Seconds(step.durationInSeconds);
        // With the defaults 1 and 2 this draws 1, so the next motion starts 2 seconds after the
        // step's duration is over.
        co_await Seconds(float(Random::Range(minWait, maxWait)));
        co_await Seconds(1);
    }
}

const AnimationConfigData& SpineAnimationConfig::AnyStep() const {
    constexpr float kChanceOfAnother = 0.25f;
    if (Random::Range(0.f, 1.f) >= kChanceOfAnother || animations.empty()) return idleAnimation;
    return animations[size_t(Random::Range(0, int(animations.size())))];
}

const AnimationConfigData* SpineAnimationConfig::GetAnimationConfig(const std::string& animationName) const {
    for (const AnimationConfigData& one : animations)
        if (one.animationName == animationName) return &one;
    return nullptr;
}

void SpineAnimationConfig::StopAnimation() {
    sequence.Stop();
    if (skeletonAnimation) skeletonAnimation->SetEnabled(false);
}

// --- Its colours ---

void SpineAnimationConfig::SetMaterial(const std::shared_ptr<Material>& shown) {
    AddMaterial(shown);
    if (material->grey > 0)
        StopAnimation();
    else
        StartAnimations("");
}

void SpineAnimationConfig::SetMaterialGrayPhase(float amount) {
    if (!material) SetNewMaterial();
    material->grey = amount;
}

void SpineAnimationConfig::AddMaterial(std::shared_ptr<Material> added) {
    material = std::move(added);
    SetNewMaterial();
}

void SpineAnimationConfig::SetNewMaterial() {
    // Comes before the check for an animator, since `SetMaterialGrayPhase` writes to the material
    // right after this call.
    material = std::make_shared<Material>(material ? *material : Material());
    if (!skeletonAnimation) return;
    for (Image* part : skeletonAnimation->object.GetAllBelow<Image>()) part->material = material;
    for (SpriteRenderer* part : skeletonAnimation->object.GetAllBelow<SpriteRenderer>()) part->material = material;
}

}  // namespace com::brenk::merge_game
