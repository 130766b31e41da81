/*
 * Fills a window about one home from the id and level of its animal, then opens it. The texts, the
 * family and the animal's picture come from the catalogues, the habitat picture from the bed, and
 * the row of slots from ShowWayTo. All of it is set before the inherited Show() runs.
 */
#include "game/meta/homes/MetaHabitatInfoView.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/discovery/WayToItem.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/meta/homes/MetaCreatureAreaUnlocker.h"

namespace com::brenk::merge_game {

REGISTER(MetaHabitatInfoView)

void MetaHabitatInfoView::Show(const MetaCreatureAreaUnlocker& home) {
    const auto page = Ask(&DiscoveryManager::GetDiscoveryConfigUI, home.Animal());
    // Without a discovery page there is no name to show, so the window stays closed.
    if (!page || ShowCalled()) return;
    const BaseItem* bed = home.Bed();
    titleText->text = MergeLocalization::GetTranslate(page->itemName);
    animalChainText->text = MergeLocalization::GetTranslate(page->itemName + " line");
    const AnimalCategory family = Ask(&AnimalCategoryHelper::GetCatagaryById, home.Animal());
    animalSlotTitleText->text = MergeLocalization::GetTranslate(detail::WriteKey(family)) + " - " + titleText->text;
    rarityIconImage->picture = Ask(&AnimalCategoryHelper::GetSprite, family);
    animalImage->picture = ResourceManager::Instance->GetItemRender(home.Animal(), home.AnimalLevel());
    animalName->text = ResourceManager::Instance->TranslatedName(home.Animal(), home.AnimalLevel());
    // Bed() may give null; an empty picture then replaces the one of an earlier home.
    habitatImage->picture = bed ? bed->ItemSprite()->picture : Picture();
    // This takes the highest level of the chain, not the level of the home's own animal.
    ShowWayTo(home.Animal(), ResourceManager::Instance->GetItemMaxLevel(home.Animal()), *slotParent, habitatAnimalSlot);
    Show();
}

}  // namespace com::brenk::merge_game
