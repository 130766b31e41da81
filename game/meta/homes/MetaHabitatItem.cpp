/*
 * Draws a bed with its `empty` picture while its cell is a block, and with Render() otherwise.
 */
#include "game/meta/homes/MetaHabitatItem.h"

namespace com::brenk::merge_game {

REGISTER(MetaHabitatItem)

void MetaHabitatItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    BaseItem::SetMaterial(material, layer);
    ItemSprite()->picture = MyCell().IsBlock() ? empty : Render();
}

}  // namespace com::brenk::merge_game
