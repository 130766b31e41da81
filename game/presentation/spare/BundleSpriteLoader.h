#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Shows an item's picture on a sprite of the world.
class BundleSpriteLoader : public Component {
public:
    void OnActivated() override;
    FIELDS_OF(Component, spriteRenderer, itemId, level)

private:
    Ref<SpriteRenderer> spriteRenderer;  // none: the one on this object
    int itemId = 0;
    int level = 0;
};

// Shows an item's picture in the UI.
class BundleImageLoader : public Component {
public:
    void OnActivated() override;
    FIELDS_OF(Component, image, itemId, level)

private:
    Ref<Image> image;  // none: the one on this object
    int itemId = 0;
    int level = 0;
};

}  // namespace com::brenk::merge_game
