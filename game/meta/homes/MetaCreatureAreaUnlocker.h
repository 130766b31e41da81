#pragma once

#include "game/meta/homes/MetaAreaUnlocker.h"

namespace com::brenk::merge_game {

class AreaDecoration;
class BaseItem;
class MetaAreaUnlockerKey;

// The home of a kind of animal. The first of its kind who is awake and hungry opens it, and moves in.
class MetaCreatureAreaUnlocker : public MetaAreaUnlocker {
public:
    int Animal() const { return itemId; }
    int AnimalLevel() const { return level; }
    const Template& Figure() const { return figure; }
    BaseItem* Bed() const;

    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    void OnAreaLoad(bool isDefaultUnlock) override;
    void LockAreaClick() override;
    void UnlockArea(bool canDefaultCastleUnlock) override;

    FIELDS_OF(MetaAreaUnlocker, itemId, level, animalCell, figure, characterLockObj, characterSpriteRenderer,
              decorations)

protected:
    void OnReached() override;
    void OnMistLifts() override;

private:
    void OnDiscovery(int foundItem, int foundLevel);
    void Look(bool isAwake);
    void Celebrate();
    void ShowMoveIn();
    static Routine MoveIn(RoutineHost, Ref<MetaCreatureAreaUnlocker> home);
    BaseItem* BringHome();

    int itemId = -1;  // the animal
    int level = 0;
    int animalCell = 0;  // beside its bed
    Template figure;
    Ref<GameObject> characterLockObj;  // the badge with the animal
    Ref<SpriteRenderer> characterSpriteRenderer;
    Ref<AreaDecoration> decorations;
    Ref<MetaAreaUnlockerKey> key;  // came with the level, and is hidden until the mist lifts
};

}  // namespace com::brenk::merge_game
