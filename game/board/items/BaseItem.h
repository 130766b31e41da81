#pragma once

#include "game/board/cells/BaseCell.h"
#include "game/board/effects/BaseVFX.h"
#include "game/board/items/BaseAnimationConfig.h"
#include "game/board/items/ItemMover.h"
#include "game/board/items/Memory.h"
#include "game/core/catalogue/RewardConfig.h"
#include "game/core/deeds/Deeds.h"

namespace com::brenk::merge_game {

class RuntimeSortApplier;
struct RewardData;
enum class Counted;

// Anything that stands on a cell of a board. What kinds of items do differently is virtual.
class BaseItem : public Component {
public:
    int MyItemID() const { return itemID; }
    int Level() const { return level; }
    int UpgradeItemLevel() const { return upgradeItemLevel; }
    int UpgradeItemID() const { return upgradeItemID; }
    bool Irremovable() const { return irremovable; }
    BaseVFX* Vfx() const { return vfx.Get(); }
    GameObject* TransformWorkerSpawnPoint() const { return transformWorkerSpawnPoint.Get(); }
    SpriteRenderer* ItemSprite() const { return animationConfig ? animationConfig->ItemSprite.Get() : nullptr; }
    GameObject* ItemRenderTransform() const { return animationConfig ? animationConfig->GetRenderTrasform() : nullptr; }
    Picture Render() const;
    std::string Name() const;             // as the player reads it
    ItemMover& Mover() { return mover; }  // for whoever wants to move the item
    GameObject* Ground() const { return ground.Get(); }
    SpriteRenderer* Foot() const { return foot.Get(); }
    BaseCell& MyCell() const { return *myCell; }
    void SetMyCell(BaseCell& cell) { myCell = cell; }

    // A template that serves a whole chain learns here which item this copy is.
    void SetKind(int itemId, int itemLevel);

    void OnDestroyed() override;
    virtual void InitItem(BaseCell& cell, const FieldMap* data);  // data: what it was when the game ended
    virtual void Remember(Memory memory) { (void)memory; }
    virtual bool CanMoveItem() const { return true; }  // an item that can't be moved blocks the way
    virtual bool CanMergeItem() const { return !isFinalItem; }
    virtual bool IsReadyToPutInCastle() const { return false; }
    virtual bool CanCallHold() const { return upgradeItemID >= 0; }  // to see the chain that it merges along
    virtual const RewardData* GetRewardData() const { return nullptr; }
    virtual Rewards TakeHarvest() { return {}; }  // what is ripe goes to whoever merges it
    virtual void AddToDiscovery();
    void AddIfUnknown();  // to the book, without counting as made once more
    virtual FieldMap GetSaveData();
    virtual void SaveItem() { MyCell().SaveData(); }
    virtual void OnItemPick();
    virtual void OnItemPut(BaseCell* putCell);
    virtual void OnHoldItem();
    virtual void OnItemClicked();
    virtual void OnItemClicked(bool isSoundOff);  // true: animated without a sound; false: not animated
    virtual void ResetItemPosition();
    virtual bool CanUseInstantWorker() const { return false; }
    virtual void UseBooster(BaseItem& item) { (void)item; }
    virtual bool Wants(const BaseItem& item) const { return (void)item, false; }  // as a delivery
    // Whether it would keep that: a dragon wants any water, and gives back what isn't a whole droplet.
    virtual bool Keeps(const BaseItem& item) const { return Wants(item); }
    virtual bool TakeDelivery(BaseItem& item) { return (void)item, false; }  // whether it keeps what is dropped on it
    virtual bool CanCellSaveData() const { return true; }
    virtual bool IsMyCell(const BaseCell& cell) const { return myCell == &cell; }
    virtual void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer);
    virtual void SetShovelAnimation(bool isPlay);
    virtual void MakeReadyItem() {}
    bool UseWorker(bool canSendEventToDailyTask);  // whether one comes, or none is needed
    void FreeWorker(bool canSendEventToDailyTask);
    void Report(Deed deed) const;  // that the player did this with it
    virtual void GiveXp();
    virtual void GiveMergeCoin();
    virtual void ShowBonustext(int size);
    virtual void OnItemMergeDone() {}
    // Seconds until its worker is free; 0 when none works here, or when the whole work is shorter than `threshold`.
    virtual float GetBuilderUseTimeForNotification(TimeSpan threshold) const { return (void)threshold, 0; }
    virtual void GiveEventPoint();
    virtual bool WaitsForWorker() const { return false; }  // to build it, or to clear it away
    virtual bool IsResting() const { return false; }       // gives nothing for now, as a dragon that sleeps
    virtual bool IsItemReadyToGiveAnySystem() const { return true; }
    virtual void PlayUseWokerAnimation(const std::string& workerAnimation);  // a worker appears and does this
    virtual void SetAlphaToBlur(bool isStorageViewActive);
    void SeeThrough(float seconds);  // what lies behind it shines through, and can be touched
    bool IsSeenThrough() const { return solidAgain.IsWaiting(); }

    void PlaySelectionParticle();
    void StopSelectionParticle();
    void PlayHighlightAnimation();
    void StopHighlightAnimation();
    void PlayInitAnimation(bool canPlayInitAnimaiton, float hidden = 0);  // it draws in, and comes out anew
    void PlayMergeAnimation(BaseCell& putCell);
    void StopMergeAnimation(bool resetLastPosition);
    void PlayPositionAnimation(vec3 startPosition, float delay);
    void PlayRewardAnimation(vec3 startPosition, float delay);
    void PlayHopAnimation(float delay);
    void PlayXpAnimation(int xpAmount);
    void PlayCoinAnimation(int coinAmount);
    void StopWokerAnimation();
    bool IsWorkerInProgress() const;
    void SetSortGrp();  // for scenes with a `RuntimeSortHandler`
    const Ref<RuntimeSortApplier>& SortApplier() const { return runtimeSortApplier; }
    void SyncPosition(vec3 pos) { mover.Follow(pos + positionOffSet); }  // follows the finger, each frame
    void SetScaleZero(bool isZero) { mover.Hide(isZero); }
    void RemoveItems(BaseCell* putCell, float animationTime);
    virtual void OnLeave();  // it has left its cell, and is seen for a moment more
    static bool IsMyTypeAndLevel(const BaseItem& a, const BaseItem& b);

    FIELDS_OF(Component, level, itemID, upgradeItemLevel, upgradeItemID, isFinalItem, irremovable, mergeXp, mergeCoin,
              positionOffSet, vfx, transformWorkerSpawnPoint, animationConfig, animations, ground, foot, hint)

protected:
    int level = 0;
    int itemID = -1;  // not named by its template: the catalogue tells
    int upgradeItemLevel = 0;
    int upgradeItemID = -1;  // not named: the next level of its own chain
    bool isFinalItem = false;
    bool irremovable = false;
    int mergeXp = 0;
    int mergeCoin = 0;
    vec3 positionOffSet{0};
    Ref<BaseVFX> vfx;
    Ref<GameObject> transformWorkerSpawnPoint;
    Ref<BaseAnimationConfig> animationConfig;
    std::vector<Ref<ItemAnimation>> animations;
    Ref<GameObject> ground;    // its shadow and the like, which lies there however high it flies
    Ref<SpriteRenderer> foot;  // in `ground`: the bit of earth or light on its cell, with its shadow; may be none
    std::string hint;          // a term: what it is for, told at a tap; may be none

private:
    void Reward(Counted what, int amount, const char* icon, float wait);
    void SetLayer(SortingLayer layer);

    Ref<BaseCell> myCell;
    Ref<RuntimeSortApplier> runtimeSortApplier;
    Ref<GameObject> spawnBuilder;
    DelayedCall solidAgain;
    ItemMover mover{*this};
};

}  // namespace com::brenk::merge_game
