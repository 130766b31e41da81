#pragma once

#include "game/board/items/BaseItem.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

// A building that must be built before it is of use: until then it is grey and doesn't merge. One of the top level
// isn't merged at all, but put into its castle.
class TimerItem : public BuiltItem<BaseItem> {
public:
    bool IsItemReady() const { return isItemReady; }
    TimedWork& Work() const { return *work; }
    void ShowCastleWaits(bool isShown) { goItemHighlight->SetActive(isShown); }

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    bool CanMergeItem() const override { return isItemReady && BaseItem::CanMergeItem(); }
    bool IsReadyToPutInCastle() const override { return isItemReady && !BaseItem::CanMergeItem(); }
    bool IsItemReadyToGiveAnySystem() const override { return isItemReady; }
    void OnItemClicked() override;
    void OnItemMergeDone() override;
    void MakeReadyItem() override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;
    void PlayUseWokerAnimation(const std::string& workerAnimation) override;

    // A building gives nothing and isn't in the book until it is built.
    void GiveXp() override;
    void GiveMergeCoin() override;
    void GiveEventPoint() override;
    void AddToDiscovery() override;

    int WorkSeconds() const override { return timeInSeconds; }
    bool WaitsForWorker() const override { return !isItemReady && !MyCell().IsBlock() && !work->IsUnderWay(); }
    void OnWorkBegin() override;
    void OnWorkStop() override { ShowScaffold(); }
    void OnWorkDone(bool isWhileAway) override;

    // For a building on a board that is saved but not played: when it was done, if it was. This answers only once: from
    // then on `saved` says that the building has given its event points.
    static std::optional<DateTime> TakeEventPoint(FieldMap& saved);

    FIELDS_OF(BuiltItem<BaseItem>, timeInSeconds, castleId, scaffold, goItemHighlight)

private:
    struct Celebration {
        bool activeCastle = false;
        bool isAddBalloon = false;
        bool isPlayParticle = false;
    };
    void MakeReady(Celebration how);
    void ShowScaffold();

    int timeInSeconds = 0;
    int castleId = -1;  // none

    Ref<GameObject> scaffold;         // around it while somebody builds
    Ref<GameObject> goItemHighlight;  // says that its castle would like to have it
    bool isItemReady = false;
    bool hasGivenEventPoint = false;  // before it was ready here
};

}  // namespace com::brenk::merge_game
