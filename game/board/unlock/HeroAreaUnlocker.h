#pragma once

#include "game/board/clouds/RemoveCloudPopupView.h"
#include "game/board/unlock/BaseAreaUnlocker.h"
#include "game/board/unlock/MagicWandInfoPopupView.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

class CloudAnimation;
class PlayerLevel;

// Opens once the player has a level and has met a hero.
class HeroAreaUnlocker : public BaseAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    int LevelAsked() const override { return level; }

    FIELDS_OF(BaseAreaUnlocker, characterIdUnlock, level, characterSpriteRenderer, lockLevelText, cloudAnimation,
              cloudPopupView)

protected:
    static constexpr int kNotYet = -1;  // instead of a hero: the area comes in a later version

    bool IsOpen() const;     // the saved list knows it before the area does
    bool IsOpening() const;  // its clouds part
    bool IsLevelReached() const;
    bool IsHeroDiscovered() const;
    bool CanBeOpened() const;  // for the unlocking itself: the level is reached, and the hero has joined
    virtual void ShowMarks() = 0;
    virtual void Redirect() = 0;  // a condition has changed
    void Listen();
    void LookAt(vec3 position);
    void StopPulse();

    int characterIdUnlock = 0;
    int level = 0;  // as it is stored; the player sees one more
    Ref<SpriteRenderer> characterSpriteRenderer;
    Ref<Label> lockLevelText;
    Ref<CloudAnimation> cloudAnimation;
    Ref<RemoveCloudPopupView> cloudPopupView;

private:
    void OnLevelChange(int) { ShowMarks(), Redirect(); }
    void OnDiscovery(int itemId, int) {
        if (itemId == ItemIDConstant::Character) ShowMarks(), Redirect();
    }

    Ref<PlayerLevel> playerLevel;  // none where nobody rises
};

// Opens for the level and the hero alone.
class AreaUnlocker : public HeroAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnAreaLoad(bool isDefaultUnlock) override;
    void UnlockArea(bool canDefaultCastleUnlock) override;
    void ShowUnlockPopup() override;

    FIELDS_OF(HeroAreaUnlocker, characterRightMark, levelRightMark)

protected:
    void ShowMarks() override;
    void Redirect() override;

private:
    Ref<GameObject> characterRightMark;
    Ref<GameObject> levelRightMark;
};

// Opens for keys as well, and only after other areas.
class MainGameAreaUnlocker : public HeroAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    void OnAreaLoad(bool isDefaultUnlock) override;
    void LoadArea() override;
    bool IsAreaUnlockButNotOpen() const override;
    GameObject* GetRemovePopTransform() const override;
    void UnlockArea(bool canDefaultCastleUnlock) override;
    void ShowUnlockPopup() override;
    void SetClouds() override;
    bool IsShowPointerOnKey() const override;
    void LockAreaClick() override;

    FIELDS_OF(HeroAreaUnlocker, keysCount, requiredAreaIdsToUnlock, characterOpenLock, characterCloseLock,
              levelOpenLock, levelCloseLock, characterLockObj, levelLockObj, clouds, shineClouds,
              magicWandInfoPopupView, canNotSetCameraToAreaUnlock)

protected:
    void ShowMarks() override;
    void Redirect() override;

private:
    bool HasKeys() const;
    bool AreEarlierAreasOpen() const;
    bool IsReady() const { return IsLevelReached() && IsHeroDiscovered() && AreEarlierAreasOpen(); }
    void ShowBadges(bool areShown);
    void ChooseClouds();
    void ShowGlow(bool isShown);
    void ShowButton();
    void OnKeysChange(int) { Redirect(); }
    void OnAreaUnlock(int) { LoadArea(), SetClouds(); }

    int keysCount = 0;
    std::vector<int> requiredAreaIdsToUnlock;
    Ref<GameObject> characterOpenLock;
    Ref<GameObject> characterCloseLock;
    Ref<GameObject> levelOpenLock;
    Ref<GameObject> levelCloseLock;
    Ref<GameObject> characterLockObj;  // the badges with the two conditions
    Ref<GameObject> levelLockObj;
    Ref<GameObject> clouds;
    Ref<GameObject> shineClouds;  // instead of the plain ones, over an area that is ready
    Growth glow;                  // of these
    Ref<MagicWandInfoPopupView> magicWandInfoPopupView;
    bool canNotSetCameraToAreaUnlock = false;
};

}  // namespace com::brenk::merge_game
