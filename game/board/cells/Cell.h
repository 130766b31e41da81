#pragma once

#include "game/board/cells/BaseCell.h"

namespace com::brenk::merge_game {

// A cell of the main island. It remembers itself in the main save record, and a locked one is freed when a blocker
// beside it goes. Other cells build on it, which sleep for a reason of their own.
class Cell : public BaseCell {
public:
    bool canBlockCell = false;   // locked at first
    bool canShowItem = false;    // it looks asleep under a temporary lock, too
    bool makeItemReady = false;  // the item it starts with is ready at once

    void LoadData(bool canDefaultCastleUnlock) override;
    void LoadStoredItem() override;
    void LoadDefaultData() override;
    void CreateDefaultConfig() override;
    void SaveData() override;
    void DeleteData() override;
    void RemoveItem(BaseCell* putCell, float animationDelay) override;

    using BaseCell::HealCell;
    void SetBlockCell() override;
    void SetCellGraphics() override;
    void HealCell() override;
    void UnlockCell() override;
    BaseCell* GetNearestBlockerCell() const override;
    void OnCellClick() override;

    FIELDS_OF(BaseCell, canBlockCell, canShowItem, makeItemReady, defaultSprite)

protected:
    virtual void BroadcastCellMessageForUnlock();                 // frees the cells beside it
    virtual bool IsLocked() const { return config->isCellLock; }  // as its record says
    virtual void LockCellClick();                                 // shows what blocks the way

    std::shared_ptr<CellConfig> config;  // the very record that the save record holds

private:
    friend class Area;

    Picture defaultSprite;
};

}  // namespace com::brenk::merge_game
