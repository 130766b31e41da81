/*
 * Sets the picture of an item and switches the item on with it.
 */
#include "game/core/ui/ImageUIItem.h"

namespace com::brenk::merge_game {

REGISTER(ImageUIItem)

void ImageUIItem::SetSprite(const Picture& sprite) {
    object.SetActive(true);
    image->picture = sprite;
}

}  // namespace com::brenk::merge_game
