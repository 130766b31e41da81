#pragma once

#include "game/board/unlock/CloudedAreaUnlocker.h"
#include "game/board/unlock/MagicWandInfoPopupView.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

class PlayerLevel;

// Opens once the player has a level and has met a hero.
class HeroAreaUnlocker : public CloudedAreaUnlocker {
public:
    void Init(merge_game::Area& area) override;
    void OnDestroyed() override;
    int LevelAsked() const override { return level; }

    FIELDS_OF(CloudedAreaUnlocker, characterIdUnlock, level, lockLevelText)

protected:
    static constexpr int kNotYet = -1;  // instead of a hero: the area comes in a later version

    bool IsLevelReached() const;
    bool IsHeroDiscovered() const;
    bool IsReady() const override { return IsLevelReached() && IsHeroDiscovered(); }
    bool CanBeOpened() const override;  // the hero has to have joined, too
    virtual void ShowMarks() = 0;
    void Listen();

    int characterIdUnlock = 0;
    int level = 0;  // as it is stored; the player sees one more
    Ref<Label> lockLevelText;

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

    FIELDS_OF(HeroAreaUnlocker, characterRightMark, levelRightMark)

protected:
    void ShowMarks() override;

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
    bool IsReady() const override { return HeroAreaUnlocker::IsReady() && AreEarlierAreasOpen(); }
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
