#pragma once

#include "game/core/popups/ExclamationMarkAnimationView.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// A button around the island. It opens a view, wears a badge while something waits there, and is gone while the scene
// has no such view. Content may let its click do more.
class HudButton : public Component {
public:
    void Open();
    bool LeadsTo(const BaseView& window) const { return &window.Class() == view; }

    void OnCreated() override;
    void OnActivated() override;

    FIELDS_OF(Component, view, fromLevel, badge, callsOnce)
    OPERATIONS(Open)

private:
    void ShowFromLevel(int level) { object.SetActive(level >= fromLevel); }
    Routine ShowWhatWaits();
    int CountNews() const;

    const ComponentClass* view = nullptr;
    int fromLevel = 0;  // of the player, counted from 0; until then it is hidden
    Ref<ExclamationMarkAnimationView> badge;
    bool callsOnce = false;  // news that the player has looked at wear no badge any more
    Ref<BaseView> opened;
};

}  // namespace com::brenk::merge_game
