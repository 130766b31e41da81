#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialThings.h"
#include "game/meta/feeding/MetaFeedItem.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/meta/storage/MetaStorageManager.h"
#include "game/meta/storage/MetaStorageView.h"

// What only the lessons of the second island do.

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
        if (there.empty()) return;
        MetaFeedManager::Instance->NeedDrop();
        there.front()->Item()->object.Need<MetaFeedItem>().TutorialOrder();
        AreaManager::Instance->RegisterOnItemClick(ear.For(this, &DrinkThing::OnClick));
    }
    bool IsPointless() const override { return AreaManager::Instance->FindItemCell(itemId, level).empty(); }
    void OnClick(int, int, BaseCell* cell) {
        if (!Holds(cell, itemId, level)) return;
        ear.Close();
        cell->Item()->object.Need<MetaFeedItem>().OnTutorialClickAction();
        then();
    }

    FIELDS_OF(TutorialThings, itemId, level, then)
};
REGISTER_KIND(DrinkThing, TutorialThings)

// Puts somebody into the bag, unless one like him is in there already.
class InBagThing : public TutorialThings {
public:
    int itemId = 0;
    int level = 0;
    void Active() override {
        if (Ask(&MetaStorageManager::GetItemCount, itemId, level) == 0)
            Tell(&MetaStorageManager::AddItem, itemId, level);
    }
    FIELDS_OF(TutorialThings, itemId, level)
};
REGISTER_KIND(InBagThing, TutorialThings)

using IntoBagThing = KindThing<&MetaStorageManager::RegisterOnAddItemSuccessCellToUI>;
using OutOfBagThing = KindThing<&MetaStorageManager::RegisterOnAddItemSuccessUIToCell>;

// Somebody goes into the bag.
class FixItemPutInMetaStorageUIThings : public IntoBagThing {
public:
    FIELDS_OF(IntoBagThing)
};
REGISTER_KIND(FixItemPutInMetaStorageUIThings, TutorialThings)

// Somebody comes out of the bag.
class FixItemPutInMetaStorageUIToCellThings : public OutOfBagThing {
public:
    bool IsPointless() const override { return !AreaManager::Instance->IsAnyEmptyCell(); }
    FIELDS_OF(OutOfBagThing)
};
REGISTER_KIND(FixItemPutInMetaStorageUIToCellThings, TutorialThings)

// The bag is open, and shows everybody.
class OpenBagThing : public TutorialThings {
public:
    void Active() override {
        auto* bag = GameplayUIManager::Find<MetaStorageView>();
        if (!bag) return;
        if (!bag->IsAwaited()) bag->Show();
        if (!bag->IsActive()) return void(again = DelayInGameTime(0.1f, {this, &OpenBagThing::Active}));
        bag->ShowItemSubView(MetaStorageView::kEverybody);
    }
    void Deactive() override { again.Cancel(); }
    FIELDS_OF(TutorialThings)

private:
    DelayedCall again;
};
REGISTER_KIND(OpenBagThing, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
