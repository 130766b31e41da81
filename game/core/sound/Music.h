#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Music of a place: of the island, or of a shop while its window is open. One is heard at a time, that of the place
// that was entered last.
class Music : public Component {
public:
    void OnActivated() override;
    void OnDeactivated() override;
    void Change(const std::string& newEvent);

    FIELDS_OF(Component, event)

private:
    static void PlayLast();

    std::string event;
    static inline std::vector<Ref<Music>> places;
    static inline std::string playing;
};

}  // namespace com::brenk::merge_game
