#pragma once

#include "game/board/unlock/BaseAreaUnlocker.h"

namespace com::brenk::merge_game {

class PlayerLevel;

// Land of the second island. Mist sleeps on it until the player has risen to its level there.
class MetaAreaUnlocker : public BaseAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    void OnAreaLoad(bool isDefaultUnlock) override;
    void ShowUnlockPopup() override {}
    int LevelAsked() const override { return unlockLevel; }

    FIELDS_OF(BaseAreaUnlocker, unlockLevel, cloudAnimation, lockLevelText, levelLockObj)

protected:
    bool IsLevelReached() const;
    virtual void OnReached() = 0;  // just now
    virtual void OnSeen() {}       // its mist has gone
    void Open();

private:
    void OnLevelChange(int now);
    static Routine LiftMist(RoutineHost, Ref<MetaAreaUnlocker> land);

    int unlockLevel = 0;  // as it is stored; the player sees one more
    Ref<CloudAnimation> cloudAnimation;
    Ref<Label> lockLevelText;
    Ref<GameObject> levelLockObj;  // the badge with the level
    Ref<PlayerLevel> playerLevel;
};

// A hill to look at, and room to spread out: it opens with its level.
class MetaDecorationAreaUnlocker : public MetaAreaUnlocker {
public:
    void OnAreaLoad(bool isDefaultUnlock) override;
    void UnlockArea(bool canDefaultCastleUnlock) override;

    FIELDS_OF(MetaAreaUnlocker)

protected:
    void OnReached() override { UnlockArea(false); }
};

// The home of a kind of animal. The first of its kind who is awake and hungry opens it, and moves in.
class MetaCreatureAreaUnlocker : public MetaAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    void UnlockArea(bool canDefaultCastleUnlock) override;

    FIELDS_OF(MetaAreaUnlocker, itemId, level, animalCell, characterLockObj, characterSpriteRenderer)

protected:
    void OnReached() override;
    void OnSeen() override { ShowWhoIsMissing(); }

private:
    void OnDiscovery(int foundItem, int foundLevel);
    void ShowWhoIsMissing();
    static Routine MoveIn(RoutineHost, Ref<MetaCreatureAreaUnlocker> home);

    int itemId = -1;  // the animal
    int level = 0;
    int animalCell = 0;                // beside its bed
    Ref<GameObject> characterLockObj;  // the badge with the animal
    Ref<SpriteRenderer> characterSpriteRenderer;
};

}  // namespace com::brenk::merge_game
