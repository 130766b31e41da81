#pragma once

#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

// Stands on the root of the second island's scene, which is played for that island's record as long as it lives.
class MetaGamePlaySceneInitializer : public Component {
public:
    void OnCreated() override;

    FIELDS_OF(Component)

private:
    std::optional<Visit> visit;
};

}  // namespace com::brenk::merge_game
