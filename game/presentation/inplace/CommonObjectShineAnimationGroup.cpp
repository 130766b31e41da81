/*
 * Prepares its shines once, before the first run, then has an endless routine set them off one at
 * a time, in list order. Each activation starts that routine.
 */
#include "game/presentation/inplace/CommonObjectShineAnimationGroup.h"

namespace com::brenk::merge_game {

REGISTER(CommonObjectShineAnimationGroup)

void CommonObjectShineAnimationGroup::OnActivated() {
    if (!isInit) Init();
    Start(DoAnimation());
}

void CommonObjectShineAnimationGroup::Init() {
    isInit = true;
    for (auto& bunch : bunchAnimList)
        for (auto& shine : bunch.animList) {
            if (!shine) continue;
            shine->SetTransform();
            shine->SetMaterial();
        }
}

Routine CommonObjectShineAnimationGroup::DoAnimation() {
    for (;;) {
        for (size_t i = 0; i < bunchAnimList.size(); ++i) {
            // Walks a copy, so that the list may change while the routine waits.
            for (const auto& shine : std::vector(bunchAnimList[i].animList)) {
                // A skipped shine costs no `individualDelayTime`, but its bunch still costs
                // `delayTime`.
                if (!shine || !shine->parentObject || !shine->parentObject->IsActive() || !shine->object.IsActive())
                    continue;
                shine->DoAnim();
                co_await Seconds(individualDelayTime);
            }
            co_await Seconds(delayTime);
        }
        co_await Seconds(waitTime);
    }
}

}  // namespace com::brenk::merge_game
