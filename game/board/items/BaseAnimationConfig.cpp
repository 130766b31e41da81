/*
 * Draws an item as one sprite and changes its opacity and material, doing nothing when there is no
 * sprite.
 */
#include "game/board/items/BaseAnimationConfig.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER(BaseAnimationConfig)

// An item fades a little while the storage is open.
void BaseAnimationConfig::SetAlphaToBlur(bool isStorageViewActive) {
    // 150 / 255 is about 0.59 opacity.
    if (ItemSprite) ItemSprite->color.a = isStorageViewActive ? 150 / 255.f : 1;
}

void BaseAnimationConfig::SetMaterial(const std::shared_ptr<Material>& material) {
    if (ItemSprite) ItemSprite->material = material;
}

void BaseAnimationConfig::SetGrayMaterial(bool isSetToGray) {
    const auto& catalogue = *ResourceManager::Instance;
    // Goes through the virtual SetMaterial, so a kind that draws differently overrides that one
    // and gets gray as well.
    SetMaterial(isSetToGray ? catalogue.GrayScaleMaterial() : catalogue.SpriteDefaultMaterial());
}

}  // namespace com::brenk::merge_game
