#include "game/goals/tutorial/TutorialTrigger.h"

#include "game/board/merge/ItemUpgradeManager.h"
#include "game/core/save/DataManager.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

void TutorialTrigger::StartTutorial() {
    if (TutorialManager::Instance && !TutorialManager::Instance->IsTutorialRunning()) StartDirectly();
}

namespace {

// Land opens.
class OnAreaUnlockTrigger : public TutorialTrigger {
public:
    int areaId = 0;
    void Init(TutorialMono& owner) override {
        TutorialTrigger::Init(owner);
        AreaManager::Instance->RegisterAreaUnlockEvent(ear.For(this, &OnAreaUnlockTrigger::OnAreaUnlock));
    }
    void OnAreaUnlock(int unlocked) {
        if (unlocked == areaId) StartDirectly();
    }
    FIELDS_OF(TutorialTrigger, areaId)
};
REGISTER_KIND(OnAreaUnlockTrigger, TutorialTrigger)

// None of some cells on the Snoring Island is blocked any more, though the key may still be on its way to them.
class OnCellHealTrigger : public TutorialTrigger {
public:
    OrderedMap<int, std::vector<int>> areaIdWithcells;
    void Init(TutorialMono& owner) override {
        TutorialTrigger::Init(owner);
        AreaManager::Instance->RegisterOnCellHeal(ear.For(this, &OnCellHealTrigger::OnCellHeal));
    }
    void OnCellHeal(int, int) {
        const auto cells = Ask(&AreaManager::FindCells, areaIdWithcells);
        if (std::ranges::none_of(cells, [](auto* cell) { return cell->IsBlock() && !cell->TmpLock; })) StartTutorial();
    }
    FIELDS_OF(TutorialTrigger, areaIdWithcells)
};
REGISTER_KIND(OnCellHealTrigger, TutorialTrigger)

// What stood on a blocked cell is free.
class OnCellUnlockTrigger : public TutorialTrigger {
public:
    int areaId = 0;
    int cellId = 0;
    void Init(TutorialMono& owner) override {
        TutorialTrigger::Init(owner);
        AreaManager::Instance->RegisterOnBlockCellItemUnlock(ear.For(this, &OnCellUnlockTrigger::OnUnlock));
    }
    void OnUnlock(int, int, BaseCell* cell) {
        if (cell->MyArea().AreaId() == areaId && cell->CellId() == cellId) StartTutorial();
    }
    FIELDS_OF(TutorialTrigger, areaId, cellId)
};
REGISTER_KIND(OnCellUnlockTrigger, TutorialTrigger)

// Something happens to an item of some kind. That may be missed, if another lesson is running or the game ends at that
// moment: so this looks once more when the lesson `after` is over.
class ItemTrigger : public TutorialTrigger {
public:
    int itemId = 0;
    int level = 0;
    int after = -1;
    void Init(TutorialMono& owner) override {
        TutorialTrigger::Init(owner);
        Tell(&TutorialManager::RegisterOnTutorialComplete, ear.For(this, &ItemTrigger::OnOther));
    }
    FIELDS_OF(TutorialTrigger, itemId, level, after)

protected:
    virtual bool HasHappened(bool isThere) const = 0;
    bool IsIt(int item, int itemLevel) const { return item == itemId && itemLevel == level; }

private:
    void OnOther(int completed) {
        const bool isThere = !AreaManager::Instance->FindItemCell(itemId, level).empty();
        if (completed == after && HasHappened(isThere)) StartTutorial();
    }
};

// An item is there for the first time.
class OnItemCreateTrigger : public ItemTrigger {
public:
    void Init(TutorialMono& owner) override {
        ItemTrigger::Init(owner);
        AreaManager::Instance->RegisterOnItemAdd(ear.For(this, &OnItemCreateTrigger::OnAdd));
        ItemUpgradeManager::Instance->RegisterOnItemUpgrade(ear.For(this, &OnItemCreateTrigger::OnMade));
    }
    void OnAdd(int item, int itemLevel, BaseCell*) { Check(item, itemLevel); }
    void OnMade(int item, int itemLevel, const std::vector<Ref<BaseCell>>&) { Check(item, itemLevel); }
    FIELDS_OF(ItemTrigger)

private:
    bool HasHappened(bool isThere) const override { return isThere; }
    void Check(int item, int itemLevel) {
        if (!IsIt(item, itemLevel)) return;
        OnComplete();
        StartDirectly();
    }
};
REGISTER_KIND(OnItemCreateTrigger, TutorialTrigger)

// An item leaves the board.
class ItemRemoveTrigger : public ItemTrigger {
public:
    void Init(TutorialMono& owner) override {
        ItemTrigger::Init(owner);
        AreaManager::Instance->RegisterOnItemRemove(ear.For(this, &ItemRemoveTrigger::OnRemove));
    }
    void OnRemove(int item, int itemLevel, BaseCell*) {
        if (IsIt(item, itemLevel)) StartTutorial();
    }
    FIELDS_OF(ItemTrigger)

private:
    bool HasHappened(bool isThere) const override { return !isThere; }
};
REGISTER_KIND(ItemRemoveTrigger, TutorialTrigger)

// The player has reached a level. Who has it already, or has even risen past it, begins at once, unless the tutorial is
// over; who reaches it amid another tutorial begins after that.
class OnLevelUpTrigger : public TutorialTrigger {
public:
    int level = 0;
    void Init(TutorialMono& owner) override {
        TutorialTrigger::Init(owner);
        OnLevel(DataManager::Level().Value());
        DataManager::Level().RegisterOnCurrencyChangeEvent(ear.For(this, &OnLevelUpTrigger::OnLevel));
        Tell(&TutorialManager::RegisterOnTutorialComplete, ear.For(this, &OnLevelUpTrigger::OnOther));
    }
    void OnLevel(int reached) {
        if (reached >= level && !TutorialManager::IsPast(tutorial->TutorialId(), 0)) StartTutorial();
    }
    void OnOther(int) { OnLevel(DataManager::Level().Value()); }
    FIELDS_OF(TutorialTrigger, level)
};
REGISTER_KIND(OnLevelUpTrigger, TutorialTrigger)

// Another tutorial is over.
class OnTutorialCompleteTrigger : public TutorialTrigger {
public:
    int tutorialId = 0;
    void Init(TutorialMono& owner) override {
        TutorialTrigger::Init(owner);
        Tell(&TutorialManager::RegisterOnTutorialComplete, ear.For(this, &OnTutorialCompleteTrigger::OnOther));
    }
    void OnOther(int completed) {
        if (completed == tutorialId) StartTutorial();
    }
    FIELDS_OF(TutorialTrigger, tutorialId)
};
REGISTER_KIND(OnTutorialCompleteTrigger, TutorialTrigger)

}  // namespace
}  // namespace com::brenk::merge_game
