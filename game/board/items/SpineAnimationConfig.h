#pragma once

#include "game/board/items/BaseAnimationConfig.h"

namespace com::brenk::merge_game {

// One motion of a figure, and how long it is given.
struct AnimationConfigData {
    std::string animationName;
    float durationInSeconds = 0;
    FIELDS(animationName, durationInSeconds)
};

// An item that is a figure. It idles and does something else now and then, and stands still while it is grey.
class SpineAnimationConfig : public BaseAnimationConfig {
public:
    // Repeats one motion; without a name it draws anew each time.
    void StartAnimations(const std::string& animationName) override;
    void StopAnimation() override;
    void SetMaterial(const std::shared_ptr<Material>& material) override;
    void SetMaterialGrayPhase(float amount) override;
    GameObject* GetRenderTrasform() const override { return skeletonAnimation ? &skeletonAnimation->object : nullptr; }
    const AnimationConfigData* GetAnimationConfig(const std::string& animationName) const;

    void SetNewMaterial();  // one of its own, so that greying it leaves others as they are
    void AddMaterial(std::shared_ptr<Material> material);

    FIELDS_OF(BaseAnimationConfig, animations, skeletonAnimation, idleAnimation, minWait, maxWait, material)

private:
    Routine Play(std::optional<AnimationConfigData> step);
    const AnimationConfigData& AnyStep() const;

    std::vector<AnimationConfigData> animations;
    Ref<Animator> skeletonAnimation;
    AnimationConfigData idleAnimation;
    int minWait = 1;  // between two motions, in whole seconds; `maxWait` itself is never reached
    int maxWait = 2;
    std::shared_ptr<Material> material;  // what all of the figure is drawn in
    RoutineRun sequence;
};

}  // namespace com::brenk::merge_game
