#include "game/meta/homes/MetaHabitatItem.h"

#include "game/board/cells/Area.h"

namespace com::brenk::merge_game {

REGISTER(MetaHabitatItem)

void MetaHabitatItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    BaseItem::SetMaterial(material, layer);
    ItemSprite()->picture = MyCell().MyArea().IsAreaUnlock() ? Render() : empty;
}

}  // namespace com::brenk::merge_game
