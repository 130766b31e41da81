#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class Area;

// Lays clouds over an area that isn't open yet: thick over its middle, with gaps through which one sees what waits
// there. Open land beside it and every landmark stay in sight: where a cloud would hide some, a smaller one lies, or
// none.
class CloudCover : public Component {
public:
    std::vector<Template> clouds;
    Template haze;  // on each cell, so that land without a cloud looks shut, too; may be absent

    void OnStarted() override;

    FIELDS_OF(Component, clouds, haze)

private:
    struct Cloud {
        Ref<GameObject> object;
        Ref<SpriteRenderer> picture;
        float size;
    };

    struct Patch;
    struct Sight;

    void LayClouds(const Area& area);
    void Tint();
    void OnOutlook(int);
    void MakeWayForBareLand(float seconds);
    void MakeWayFor(const std::vector<Sight>& sights, float seconds);
    static float SizeBeside(const Cloud& cloud, const std::vector<Sight>& sights);
    std::vector<Sight> CellsOf(const Area& area) const;
    std::vector<Sight> Landmarks() const;

    std::vector<Cloud> laid;
    std::vector<Ref<Area>> bareLand;  // for which they have made way
};

}  // namespace com::brenk::merge_game
