#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

struct QuestConfig;

// A quest in the column at the edge of the screen: what it asks for, and how far the player has come.
class QuestUIItem : public Component {
public:
    std::shared_ptr<QuestConfig> questConfig;

    void SetDetail(const std::shared_ptr<QuestConfig>& config);
    void AwaitPicture() { awaiting.Restart(WaitForPicture()); }  // which flies here from the `NewQuestView`
    void OnQuestButton();

    void OnActivated() override { questIcon->object.SetActive(true); }
    void OnDestroyed() override;

    FIELDS_OF(Component, questIcon, count, progressObject)
    OPERATIONS(OnQuestButton)

private:
    Routine WaitForPicture();
    void ShowProgress();
    void OnQuestUpdate();

    Ref<Image> questIcon;
    Ref<Label> count;
    Ref<GameObject> progressObject;  // lights up when something was done for it
    DelayedCall hideProgress;
    RoutineRun awaiting;
};

}  // namespace com::brenk::merge_game
