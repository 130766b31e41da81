/*
 * Runs a lesson step in which an item of a given id and level orders a drop and is fed by a tap.
 * Active() prepares the order and listens for clicks; OnClick() serves it and calls `then`.
 */
#include "game/goals/tutorial/TutorialThings.h"
#include "game/meta/feeding/MetaFeedItem.h"
#include "game/meta/feeding/MetaFeedManager.h"

namespace com::brenk::merge_game {
namespace {

// Somebody of a kind thinks of a drop of dew, and drinks it when he is tapped.
class DrinkThing : public TutorialThings {
public:
    int itemId = 0;
    int level = 0;
    AuthoredEvent then;

    void Active() override {
        const auto there = AreaManager::Instance->FindItemCell(itemId, level);
        // With nobody there to tap, the step ends at once.
        if (there.empty()) return then();
        MetaFeedManager::Instance->NeedDrop();
        there.front()->Item()->object.Need<MetaFeedItem>().TutorialOrder();
        AreaManager::Instance->RegisterOnItemClick({this, &DrinkThing::OnClick});
    }
    void Deactive() override { Tell(&AreaManager::DeregisterOnItemClick, {this, &DrinkThing::OnClick}); }
    void OnClick(int, int, BaseCell* cell) {
        if (!Holds(cell, itemId, level)) return;
        // Stops listening before then() runs, so another tap can't end the step twice. Clicks on
        // other items leave the listener in place.
        Deactive();
        cell->Item()->object.Need<MetaFeedItem>().OnTutorialClickAction();
        then();
    }

    FIELDS_OF(TutorialThings, itemId, level, then)
};
REGISTER_KIND(DrinkThing, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
