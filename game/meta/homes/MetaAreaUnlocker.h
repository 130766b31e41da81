#pragma once

#include "game/board/clouds/CloudAnimation.h"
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
    bool IsBare() const override { return IsLevelReached(); }

    FIELDS_OF(BaseAreaUnlocker, unlockLevel, cloudAnimation, lockLevelText, levelLockObj, levelCloseLock)

protected:
    bool IsLevelReached() const;
    virtual void OnReached() = 0;    // just now, still under its mist
    virtual void OnMistLifts() = 0;  // and the player looks

    // The record counts the area as open from now on, whatever happens. One sees that when everybody there wakes.
    void Open();
    void WakeAll();

private:
    void OnLevelChange(int now);
    void ShowMistLift();
    static Routine LiftMist(RoutineHost, Ref<MetaAreaUnlocker> land);

    int unlockLevel = 0;  // as it is stored; the player sees one more
    Ref<CloudAnimation> cloudAnimation;
    Ref<Label> lockLevelText;
    Ref<GameObject> levelLockObj;    // the badge with the level
    Ref<GameObject> levelCloseLock;  // on it: the next level opens it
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
    void OnMistLifts() override { WakeAll(); }
};

}  // namespace com::brenk::merge_game
