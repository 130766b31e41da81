#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A present on a bar, and from where on it is earned.
class MilestoneView : public Component {
public:
    void Show(int at, const Picture& present);
    void SetReached(bool isReached) { tick->SetActive(isReached); }

    FIELDS_OF(Component, number, present, tick)

private:
    Ref<Label> number;
    Ref<Image> present;
    Ref<GameObject> tick;
};

// How far something has come, with presents along the way. The last one lies at its end.
class MilestoneBar : public Component {
public:
    struct Milestone {
        int at = 0;
        Picture present;
        FIELDS(at, present)
    };

    void Show(int value, std::vector<Milestone> milestones);
    void Show(int value);

    void OnStarted() override { Show(value, milestones); }

    FIELDS_OF(Component, value, milestones, milestone, filling)

private:
    int value = 0;
    std::vector<Milestone> milestones;
    Template milestone;
    Ref<Image> filling;
    std::vector<Ref<MilestoneView>> views;
};

}  // namespace com::brenk::merge_game
