#pragma once

#include "game/presentation/inplace/ScaleWithCurve.h"

namespace com::brenk::merge_game {

// Clouds that go together.
struct CloudConfig {
    std::vector<Ref<SpriteRenderer>> listSpriteCloudBunch;
};

// The clouds over a locked area. When it opens they fade, bunch after bunch, and the cover switches itself off.
class CloudAnimation : public Component {
public:
    std::vector<CloudConfig> listCloudConfig;
    Ref<ScaleWithCurve> scaleWithCurve;  // pulses while the area waits to be opened; may be absent

    void StartCloudFadeOutAnimation();
    float SecondsUntilSeen(vec3 place) const;  // from the moment when they begin to part
    bool IsFading() const { return isFading; }
    void SetCloudSortingLayer();

    void OnDeactivated() override { isFading = false; }

    FIELDS_OF(Component, scaleWithCurve, listTransformLockObjects, animationTime, animationWaitTime, scaleCurve)

private:
    float SecondsToPart() const { return animationWaitTime * float(listCloudConfig.size() - 1) + animationTime; }
    Routine Fade(Ref<SpriteRenderer> cloud, float delay, bool isLast);

    std::vector<Ref<GameObject>> listTransformLockObjects;  // badges that lie over the clouds
    float animationTime = 1;                                // of one cloud's fade
    float animationWaitTime = 1;                            // from one bunch to the next
    Curve scaleCurve;
    bool isFading = false;
};

}  // namespace com::brenk::merge_game
