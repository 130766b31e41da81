#pragma once

#include "game/core/managers/Hook.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/producers/castles/CastleBeauty.h"

namespace com::brenk::merge_game {

// Whether the Snoring Island is well enough known for somebody from there to come along with what a castle gives.
inline Hook<bool()> doSleepersVisitCastles;

// A window about one castle, with its picture.
class CastleView : public BaseView {
public:
    using BaseView::Show;
    void Show(CastleBeauty& shown);

    FIELDS_OF(BaseView, castleImage, starRow)

protected:
    virtual void OnShow();

    Ref<CastleBeauty> castle;
    Ref<Image> castleImage;
    Ref<StarRow> starRow;  // may be none
};

// What a castle will be, and the buildings that it still lacks.
class BuildCastlePopUp : public CastleView {
public:
    FIELDS_OF(CastleView, castleName, putItemSprites, preFinalPutItemList)

private:
    void OnShow() override;

    Ref<Label> castleName;
    Ref<GameObject> putItemSprites;       // a place for each building
    Ref<GameObject> preFinalPutItemList;  // what such a building is merged of
};

// A castle at rest: for how long, what it gives next, and how near its next star is.
class CastleLevelUpView : public CastleView {
public:
    void OnGemButtonClick();
    void OnInfoButtonClick();
    void OnRewardInfoButtonClick();
    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(CastleView, titleText, pointText, pointBar, rewards, rewardImagesPrefab, timerText, payButton, help)
    OPERATIONS(OnGemButtonClick, OnInfoButtonClick, OnRewardInfoButtonClick)

private:
    void OnShow() override;
    Routine Tick();
    void ShowPrice(TimeSpan left);

    Ref<Label> titleText;
    Ref<Label> pointText;
    Ref<Image> pointBar;
    Ref<GameObject> rewards;
    Template rewardImagesPrefab;
    Ref<TimerPill> timerText;
    Ref<PriceButton> payButton;
    Ref<GameObject> help;  // about the next star
    RoutineRun run;
};

// Something that a castle gives, and how many of it.
class CastleRewardView : public Component {
public:
    void SetImage(const Picture& picture, int count);
    void ShowStranger() { SetImage(stranger, 1); }  // whom the player has yet to meet

    FIELDS_OF(Component, rewardImage, countText, stranger)

private:
    Ref<Image> rewardImage;
    Ref<Label> countText;
    Picture stranger;
};

// What a castle gives with each of its stars.
class CastleRewardInfoView : public CastleView {
public:
    FIELDS_OF(CastleView, slots, slotPrefab)

private:
    void OnShow() override;

    Ref<GameObject> slots;
    Template slotPrefab;
};

// What a castle gives with one of its stars.
class CastleRewardSlotInfoView : public Component {
public:
    void SetLayout(const CastleBeauty& castle, int star, const RewardData& rewardData);

    FIELDS_OF(Component, starRow, parentTransformOfReward, RewardPrefab)

private:
    Ref<StarRow> starRow;
    Ref<GameObject> parentTransformOfReward;
    Template RewardPrefab;
};

// A new star.
class CastleNextLevelView : public CastleView {
public:
    void OnViewShowDone() override;

    FIELDS_OF(CastleView, nextLevelTitle, maxLevelTitle)

private:
    void OnShow() override;

    Ref<GameObject> nextLevelTitle;
    Ref<GameObject> maxLevelTitle;
    RoutineRun star;  // the new one comes
};

// One of the things that a castle likes to be fed.
class UpgradeCastleViewItem : public Component {
public:
    void SetItemUi(const Picture& item, int points, bool hasNext);

    FIELDS_OF(Component, itemImage, putPointText, aerrow)

private:
    Ref<Image> itemImage;
    Ref<Label> putPointText;
    Ref<GameObject> aerrow;  // to the next one
};

// What a castle likes to be fed, and how many points each thing is worth.
class HowToUpgradeCastleView : public CastleView {
public:
    FIELDS_OF(CastleView, parentTransform, upgradeItem)

private:
    void OnShow() override;

    Ref<GameObject> parentTransform;
    Template upgradeItem;
};

}  // namespace com::brenk::merge_game
