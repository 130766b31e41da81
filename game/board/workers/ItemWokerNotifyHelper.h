#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The badge over something that waits to be built: a hammer, or an instant worker while only that could begin.
class ItemWokerNotifyHelper : public Component {
public:
    void ShowItemWorkerNotify();
    void HideItemWokerNotify() { object.SetActive(false); }
    void SetInstantWokerImage(int freeWorkers);

    void OnCreated() override;

    FIELDS_OF(Component, notifyIcon, instantWorkerIcon)

private:
    Ref<GameObject> notifyIcon;
    Ref<GameObject> instantWorkerIcon;
};

}  // namespace com::brenk::merge_game
