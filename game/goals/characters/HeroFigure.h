#pragma once

#include "game/board/items/BaseAnimationConfig.h"

namespace com::brenk::merge_game {

// One of `content/figures` who stands on the board, in place of an item's picture.
class HeroFigure : public BaseAnimationConfig {
public:
    const std::string& Name() const { return figure; }
    void Play(const std::string& pose);                    // until another one is played
    void PlayFor(float seconds, const std::string& pose);  // and then as before

    void StartAnimations(const std::string& pose) override;
    void SetAlphaToBlur(bool isStorageViewActive) override;
    void SetMaterial(const std::shared_ptr<Material>& material) override;
    GameObject* GetRenderTrasform() const override { return &object; }

    FIELDS_OF(BaseAnimationConfig, figure, place)

private:
    Routine PlayOnce(float seconds, std::string pose);

    std::string figure;
    Ref<GameObject> place;  // where he stands, in the size of the board
    Ref<Animator> person;
    std::string always = "Idle";
    RoutineRun playing;
};

}  // namespace com::brenk::merge_game
