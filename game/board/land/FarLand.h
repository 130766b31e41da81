#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class Area;

// Whether an area lies far in the player's future: its level isn't reached, and some others that are shut come first.
bool IsFarOff(const Area& area);
void RegisterOnOutlook(const CallbackWith<int>& callback);  // land may have come nearer

// What hangs over an area to say what it asks for. While it is far off, it is small and pale.
class LandBadges : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, badges)

private:
    void Look();

    std::vector<Ref<GameObject>> badges;
    bool isSmall = false;
};

}  // namespace com::brenk::merge_game
