#pragma once

#include "game/board/cells/Cell.h"

namespace com::brenk::merge_game {

class TileHealPopup;
struct Ground;

// A cell of the last corner of the island. It lies under a quilt until clovers have tickled it awake, and then it has a
// present. A cell that no clover has reached leaves no record.
class SeasonalEventCell : public Cell {
public:
    int HealSeasonalEventCell(int healPoint, GameObject* clover) override;
    SeasonalEvenHealPointDataConfig GetSeasonalHealPointData() const override;
    void ShowSeasonalEventAreaHealCellInfo() override;
    int GetHealPriority() const override { return healCount; }

    void LoadData(bool canDefaultCastleUnlock) override;
    void LoadDefaultData() override;
    void CreateDefaultConfig() override;
    void SaveData() override;

    using Cell::HealCell;
    void HealCell() override {}  // no blocker's end wakes it
    void UnlockCell() override;
    void SetCellGraphics() override;

    FIELDS_OF(Cell, healCount, canShowAreaHealPopUp, cellLockedCloud, quilt)

protected:
    bool IsLocked() const override { return config->healCount > 0; }
    void LockCellClick() override;

private:
    void GivePresent();
    void OnHealAnimationComplete();
    TileHealPopup* HealBar() const;

    int healCount = 1;                  // how many points wake it
    bool canShowAreaHealPopUp = false;  // it wakes with a word about clovers
    Ref<SpriteRenderer> cellLockedCloud;
    std::shared_ptr<Ground> quilt;  // what covers it
};

}  // namespace com::brenk::merge_game
