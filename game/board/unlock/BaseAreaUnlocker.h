#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class Area;
class CloudAnimation;

// How an area opens: what it takes, what its lock shows, and when its cells load. Each area has one.
class BaseAreaUnlocker : public Referable {
public:
    virtual void Init(merge_game::Area& area);
    virtual void OnDestroyed() { IsInitDone = false; }
    virtual bool IsAreaUnlock() const;
    virtual void OnAreaLoad(bool isDefaultUnlock) { (void)isDefaultUnlock; }
    virtual void LoadArea();  // once
    virtual bool IsAreaUnlockButNotOpen() const { return false; }
    virtual GameObject* GetRemovePopTransform() const { return nullptr; }
    virtual void UnlockArea(bool canDefaultCastleUnlock) = 0;
    virtual void ShowUnlockPopup() = 0;
    virtual void SetClouds() {}
    virtual bool IsShowPointerOnKey() const { return false; }
    virtual void LockAreaClick() {}
    virtual int LevelAsked() const { return 0; }   // that its lock shows; 0: none
    virtual bool IsBare() const { return false; }  // no clouds lie on it, even while it is shut

    bool IsInitDone = false;

    FIELDS()

protected:
    // What every way of unlocking does once its price is paid.
    void SaveAsUnlocked();
    void FreeCells(const CloudAnimation* clouds);  // shows their items, as `clouds` part if there are any
    void ReportUnlock();
    void ReportCloudRemoved();

    Ref<merge_game::Area> area;

private:
    bool isLoaded = false;
};

}  // namespace com::brenk::merge_game
