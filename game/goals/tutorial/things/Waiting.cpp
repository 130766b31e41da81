#include "game/board/merge/ItemSwitchAndMergeHelper.h"
#include "game/board/merge/ItemUpgradeManager.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/board/workers/WorkerHelper.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialThings.h"
#include "game/goals/tutorial/TutorialView.h"

// What steps wait for.

namespace com::brenk::merge_game {
namespace {

// Waits for something to happen to an item of some kind.
template <auto listen> class ItemThing : public TutorialThings {
public:
    int itemId = 0;
    int level = 0;
    AuthoredEvent then;

    void Active() override { Tell(listen, ear.For(this, &ItemThing::OnEvent)); }
    virtual void OnEvent(int item, int itemLevel, BaseCell*) {
        if (item == itemId && itemLevel == level) then();
    }

    FIELDS_OF(TutorialThings, itemId, level, then)
};

using ItemClickThing = ItemThing<&AreaManager::RegisterOnItemClick>;
using ItemAddThing = ItemThing<&AreaManager::RegisterOnItemAdd>;
using ItemHarvestThing = ItemThing<&AreaManager::RegisterOnItemHarvest>;
using ItemRemoveThing = ItemThing<&AreaManager::RegisterOnItemRemove>;

// An item is tapped.
class OnItemClickThing : public ItemClickThing {
public:
    FIELDS_OF(ItemClickThing)
};
REGISTER_KIND(OnItemClickThing, TutorialThings)

// An item comes to the board, if there is room.
class OnItemCreateThing : public ItemAddThing {
public:
    bool IsPointless() const override { return !AreaManager::Instance->IsAnyEmptyCell(); }
    FIELDS_OF(ItemAddThing)
};
REGISTER_KIND(OnItemCreateThing, TutorialThings)

// A dragon has drunk, and gives something for it.
class OnItemHarvestThing : public ItemHarvestThing {
public:
    FIELDS_OF(ItemHarvestThing)
};
REGISTER_KIND(OnItemHarvestThing, TutorialThings)

// An item leaves the board.
class OnRemoveItemThing : public ItemRemoveThing {
public:
    bool IsPointless() const override { return AreaManager::Instance->FindItemCell(itemId, level).empty(); }
    FIELDS_OF(ItemRemoveThing)
};
REGISTER_KIND(OnRemoveItemThing, TutorialThings)

// No item of the kind is left.
class OnAllItemRemoveThing : public OnRemoveItemThing {
public:
    void OnEvent(int, int, BaseCell*) override {
        if (IsPointless()) then();
    }
    FIELDS_OF(OnRemoveItemThing)
};
REGISTER_KIND(OnAllItemRemoveThing, TutorialThings)

// Some items have gone from their cells.
class OnMultipleItemRemove : public TutorialThings {
public:
    struct CellItemRemoveConfig {
        int areaId = 0;
        int cellId = 0;
        int itemId = 0;
        int level = 0;
        FIELDS(areaId, cellId, itemId, level)
    };
    std::vector<CellItemRemoveConfig> itemRemoveConfigs;
    AuthoredEvent then;

    void Active() override { Tell(&AreaManager::RegisterOnItemRemove, ear.For(this, &OnMultipleItemRemove::OnRemove)); }
    void OnRemove(int, int, BaseCell*) {
        const auto isStillThere = [](auto& one) {
            return Holds(GetCell(one.areaId, one.cellId), one.itemId, one.level);
        };
        if (std::ranges::none_of(itemRemoveConfigs, isStillThere)) then();
    }

    FIELDS_OF(TutorialThings, itemRemoveConfigs, then)
};
REGISTER_KIND(OnMultipleItemRemove, TutorialThings)

using MergeThing = KindThing<&ItemUpgradeManager::RegisterOnItemUpgrade, const std::vector<Ref<BaseCell>>&>;

// An item is made by merging.
class OnItemMergeThing : public MergeThing {
public:
    bool IsPointless() const override {
        const auto becomesIt = [this](const BaseItem* item) {
            return item->CanMergeItem() && !item->MyCell().IsBlock() && item->UpgradeItemID() == itemId &&
                   item->UpgradeItemLevel() == itemLevel;
        };
        return std::ranges::count_if(AreaManager::Instance->GetAllItems(), becomesIt) < 3;
    }
    FIELDS_OF(MergeThing)
};
REGISTER_KIND(OnItemMergeThing, TutorialThings)

// Something is dropped.
class PutThing : public TutorialThings {
public:
    int itemId = 0;
    int itemLevel = 0;
    AuthoredEvent then;

    void Active() override {
        if (auto* hand = Hand()) hand->RegisterOnItemPut(ear.For(this, &PutThing::OnPut));
    }
    virtual void OnPut(BaseCell* cell, BaseItem* item) = 0;

    FIELDS_OF(TutorialThings, itemId, itemLevel, then)

protected:
    bool IsIt(const BaseItem& item) const { return item.MyItemID() == itemId && item.Level() == itemLevel; }
    static ItemMovement* Hand() { return Ask(&ItemMovementHelper::ItemMovement); }
};

// An item is dropped on any cell.
class OnItemPutThings : public PutThing {
public:
    void OnPut(BaseCell* cell, BaseItem* item) override {
        if (cell && item && IsIt(*item)) then();
    }
    FIELDS_OF(PutThing)
};
REGISTER_KIND(OnItemPutThings, TutorialThings)

// An item is dropped on a certain cell. Whatever else is dropped, or elsewhere, goes back to where it was.
class FixItemPutInCellThings : public PutThing {
public:
    int putAreaId = 0;
    int putCellId = 0;
    void OnPut(BaseCell* cell, BaseItem* item) override {
        if (!cell || !item) return;
        if (IsIt(*item) && cell == GetCell(putAreaId, putCellId))
            then();
        else
            Hand()->SendHome();
    }
    FIELDS_OF(PutThing, putAreaId, putCellId)
};
REGISTER_KIND(FixItemPutInCellThings, TutorialThings)

// An item has been moved to a cell, or to any if none is named. There it may draw in all of its kind, and merge with
// them: so any of three can be pushed onto any other.
class MoveItemThing : public TutorialThings {
public:
    int itemId = 0;
    int level = 0;
    int areaId = 0;
    int cellId = 0;
    bool drawsIn = false;
    AuthoredEvent then;

    void Active() override {
        Tell(&ItemSwitchAndMergeHelper::RegisterOnItemSwitch, ear.For(this, &MoveItemThing::OnSwitch));
    }
    void OnSwitch(BaseCell* to) {
        const bool isThere = areaId == 0 || to == GetCell(areaId, cellId);
        if (!isThere || !Holds(to, itemId, level)) return;
        if (drawsIn) MergeAt(*to);
        then();
    }

    FIELDS_OF(TutorialThings, itemId, level, areaId, cellId, drawsIn, then)

private:
    // What is made of them lies where the item was dropped.
    void MergeAt(BaseCell& to) const {
        std::vector<Ref<BaseCell>> alike{to};
        for (BaseCell* cell : AreaManager::Instance->GetSameTypeMergebleItemCell(itemId, level)) AddOnce(alike, cell);
        if (alike.size() > 2) ItemUpgradeManager::Instance->UpgradeItem(alike, to);
    }
};
REGISTER_KIND(MoveItemThing, TutorialThings)

// The player does something that is counted.
class OnDeedThing : public TutorialThings {
public:
    Doing deed = Doing::Merge;
    AuthoredEvent then;

    void Active() override { deeds.emplace().Listen({this, &OnDeedThing::OnDeed}); }
    void Deactive() override { deeds.reset(); }
    void OnDeed(const Deed& done) {
        if (done.what == deed) then();
    }

    FIELDS_OF(TutorialThings, deed, then)

private:
    std::optional<DeedEar> deeds;
};
REGISTER_KIND(OnDeedThing, TutorialThings)

// A window is open.
class OnViewOpenThing : public TutorialThings {
public:
    const ComponentClass* view = nullptr;
    AuthoredEvent then;

    void Active() override {
        const BaseView* awaited = Ask(&GameplayUIManager::FindView, view);
        if (awaited && awaited->IsActive())
            then();
        else
            again = DelayInGameTime(0.1f, {this, &OnViewOpenThing::Active});
    }
    void Deactive() override { again.Cancel(); }

    FIELDS_OF(TutorialThings, view, then)

private:
    DelayedCall again;
};
REGISTER_KIND(OnViewOpenThing, TutorialThings)

// Land opens.
class AreaUnlockThing : public TutorialThings {
public:
    int areaId = 0;
    AuthoredEvent then;

    void Active() override { Tell(&AreaManager::RegisterAreaUnlockEvent, ear.For(this, &AreaUnlockThing::OnUnlock)); }
    bool IsPointless() const override { return AreaManager::Instance->IsUNlockArea(areaId); }
    void OnUnlock(int unlocked) {
        if (unlocked == areaId) then();
    }

    FIELDS_OF(TutorialThings, areaId, then)
};
REGISTER_KIND(AreaUnlockThing, TutorialThings)

// An instant worker is tapped, or put to work.
template <auto listen> class InstantWorkerThing : public TutorialThings {
public:
    AuthoredEvent then;
    void Active() override { Tell(listen, ear.For(this, &InstantWorkerThing::OnEvent)); }
    void OnEvent() { then(); }
    FIELDS_OF(TutorialThings, then)
};
using InstantUseThing = InstantWorkerThing<&WorkerHelper::RegisterOnInstantWorkUse>;
using InstantTapThing = InstantWorkerThing<&WorkerHelper::RegisterOnInstantWorkTap>;

class OnInstantBuilderUse : public InstantUseThing {
public:
    FIELDS_OF(InstantUseThing)
};
REGISTER_KIND(OnInstantBuilderUse, TutorialThings)

class OnInstantWorkerTap : public InstantTapThing {
public:
    FIELDS_OF(InstantTapThing)
};
REGISTER_KIND(OnInstantWorkerTap, TutorialThings)

// Some time goes by. As long as a window covers what is said, it stands still.
class WaitAndDoThing : public TutorialThings {
public:
    float waitTimeInSeconds = 0;
    AuthoredEvent then;

    void Active() override {
        left = waitTimeInSeconds;
        Wait();
    }
    void Deactive() override { frame.Cancel(); }

    FIELDS_OF(TutorialThings, waitTimeInSeconds, then)

private:
    void Wait() { frame = DelayInGameTime(0, {this, &WaitAndDoThing::OnFrame}); }
    void OnFrame() {
        const auto* view = GameplayUIManager::Find<TutorialView>();
        if (!view || !view->IsCovered()) left -= Clock::FrameTime();
        left > 0 ? Wait() : then();
    }

    float left = 0;
    DelayedCall frame;
};
REGISTER_KIND(WaitAndDoThing, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
