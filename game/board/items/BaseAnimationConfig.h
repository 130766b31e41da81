#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How an item is drawn: as a plain picture.
class BaseAnimationConfig : public Component {
public:
    Ref<SpriteRenderer> ItemSprite;

    virtual void StartAnimations(const std::string& animationName) { (void)animationName; }
    virtual void StopAnimation() {}
    virtual void SetAlphaToBlur(bool isStorageViewActive);
    virtual void SetMaterial(const std::shared_ptr<Material>& material);
    virtual void SetMaterialGrayPhase(float amount) { (void)amount; }  // from 0, in colour, to 1
    void SetGrayMaterial(bool isSetToGray);
    virtual GameObject* GetRenderTrasform() const { return ItemSprite ? &ItemSprite->object : nullptr; }

    FIELDS_OF(Component, ItemSprite)
};

// Something about an item that moves while it is idle.
class ItemAnimation : public Component {
public:
    virtual void StartAnimation() = 0;
    virtual void StopAnimation() = 0;

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
