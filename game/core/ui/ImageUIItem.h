#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A picture in a row of such.
class ImageUIItem : public Component {
public:
    void SetSprite(const Picture& sprite);

    FIELDS_OF(Component, image)

private:
    Ref<Image> image;
};

}  // namespace com::brenk::merge_game
