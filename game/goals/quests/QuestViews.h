#pragma once

#include "game/core/sound/SFXType.h"
#include "game/core/views/BaseView.h"
#include "game/goals/quests/QuestLog.h"

namespace com::brenk::merge_game {

// A window about one quest: what it is, and what it pays.
class QuestView : public BaseView {
public:
    using BaseView::Show;
    void Show(const Quest& quest);

    FIELDS_OF(BaseView, questIcon, questTitle, rewardText, promise)

protected:
    virtual void OnShow();
    Quest questConfig;
    Ref<Image> questIcon;
    Ref<Label> questTitle;
    Ref<Label> rewardText;
    std::string promise;  // the term before what it pays
};

// Tells of a new quest. When the window closes, the quest's picture flies to its place at the edge of the screen.
class NewQuestView : public QuestView {
public:
    bool IsAbout(const QuestConfig& quest) const { return IsActive() && questConfig.get() == &quest; }

    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(QuestView, targetText, detailText)

private:
    void OnShow() override;

    Ref<Label> targetText;
    Ref<Label> detailText;  // what there is to do
};

// All about a quest that is under way: how far it is, and where to go on with it.
class QuestInfoView : public QuestView {
public:
    void OnFindButton();

    FIELDS_OF(QuestView, countText, detailText, itemContainer, itemInfo, findButton, otherwise)
    OPERATIONS(OnFindButton)

private:
    void OnShow() override;
    void ShowSteps(bool isDone);

    Ref<Label> countText;
    Ref<Label> detailText;
    Ref<GameObject> itemContainer;  // what leads to the thing or the hero that it asks for
    Template itemInfo;
    Ref<GameObject> findButton;
    FindActions otherwise;  // where new things come from, when the quest's own ways lead nowhere
};

// A quest is done. When the window closes, the reward flies to the counters; the player has got it already.
class QuestComplateView : public QuestView {
public:
    void Hide() override;

    FIELDS_OF(QuestView)

protected:
    void OnShow() override;
    virtual SFXType Sound() const { return SFXType::Quest_Complete; }
};

// A `QuestComplateView` for a quest that brought a hero.
class CharacterUnlockView : public QuestComplateView {
public:
    FIELDS_OF(QuestComplateView, CharacterDescriptionText, characterParent)

private:
    void OnShow() override;
    SFXType Sound() const override { return SFXType::Unlock; }

    Ref<Label> CharacterDescriptionText;
    Ref<GameObject> characterParent;
};

// A `QuestComplateView` for a quest that brought a castle.
class CastleUnlockView : public QuestComplateView {
public:
    FIELDS_OF(QuestComplateView)

private:
    SFXType Sound() const override { return SFXType::Unlock; }
};

// Celebrates a finished quest in the window that it asks for.
void ShowFinished(const Quest& quest);

}  // namespace com::brenk::merge_game
