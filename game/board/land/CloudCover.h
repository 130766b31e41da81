#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class Area;

// Lays clouds over an area that isn't open yet: thick over its middle, with gaps through which one sees what waits
// there. Open land beside it stays in sight: where a cloud would hide some, a smaller one lies, or none.
class CloudCover : public Component {
public:
    std::vector<Template> clouds;

    void OnStarted() override;

    FIELDS_OF(Component, clouds)

private:
    struct Cloud {
        Ref<GameObject> object;
        Ref<SpriteRenderer> picture;
        float size;
    };

    void LayClouds(const Area& area);
    void OnAreaUnlock(int areaId);
    void MakeWayFor(const Area& open, float seconds);
    static float SizeBeside(const Cloud& cloud, const Area& open);

    std::vector<Cloud> laid;
};

}  // namespace com::brenk::merge_game
