/*
 * Looks up an item's picture by id and level at each activation; one template serves sprites and
 * images.
 */
#include "game/presentation/spare/BundleSpriteLoader.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER(BundleSpriteLoader)
REGISTER(BundleImageLoader)

namespace {
template <class Shown> void ShowItem(Ref<Shown>& on, GameObject& object, int itemId, int level) {
    // What is found is kept, so later activations needn't search.
    if (!on) on = object.Get<Shown>();
    // Without a manager the old picture stays.
    if (on && ResourceManager::Instance) on->picture = ResourceManager::Instance->GetItemRender(itemId, level);
}
}  // namespace

void BundleSpriteLoader::OnActivated() { ShowItem(spriteRenderer, object, itemId, level); }
void BundleImageLoader::OnActivated() { ShowItem(image, object, itemId, level); }

}  // namespace com::brenk::merge_game
