#include "engine/ui/LayoutGroup.h"

#include <algorithm>

#include "engine/ui/Layout.h"

namespace engine {

REGISTER(LayoutGroup)

namespace {

// Children side by side, and how much room they take together.
struct Lane {
    std::vector<Rect*> members;
    vec2 size{0};
};

// Lengths along a lane and across it, so that rows and columns are one thing. `along` is 0 for x and 1 for y.
void Add(Lane& lane, Rect& member, vec2 spacing, int along) {
    const vec2 size = member.Size();
    lane.size[along] += size[along] + (lane.members.empty() ? 0 : spacing[along]);
    lane.size[1 - along] = std::max(lane.size[1 - along], size[1 - along]);
    lane.members.push_back(&member);
}

}  // namespace

void LayoutGroup::Change() { Layout::MarkDue(object); }
void LayoutGroup::OnActivated() { Layout::Join(*this); }
void LayoutGroup::OnDeactivated() { Layout::Leave(*this); }

std::vector<Rect*> LayoutGroup::Members() const {
    std::vector<Rect*> members;
    for (int i = 0; i < object.ChildCount(); ++i) {
        GameObject& child = *object.Child(i);
        Rect* rect = Rect::Of(child);
        if (rect && child.IsActive() && !child.IsDying()) members.push_back(rect);
    }
    return members;
}

void LayoutGroup::Place(const std::vector<Rect*>& members) {
    Rect& own = *Rect::Of(object);
    const vec2 around(padding.x + padding.z, padding.y + padding.w);
    const int along = arrange == Arrangement::Column ? 1 : 0;

    // Into lanes ...
    std::vector<Lane> lanes;
    for (Rect* member : members) {
        if (cell != vec2(0)) member->SetSize(cell);
        const bool isFull =
            arrange == Arrangement::Grid && !lanes.empty() &&
            (columns > 0 ? int(lanes.back().members.size()) == columns
                         : lanes.back().size.x + spacing.x + member->Size().x > own.Size().x - around.x);
        if (lanes.empty() || isFull) lanes.emplace_back();
        Add(lanes.back(), *member, spacing, along);
    }

    // ... which together need some room ...
    vec2 needed(0);
    for (const Lane& lane : lanes) {
        needed[along] = std::max(needed[along], lane.size[along]);
        needed[1 - along] += lane.size[1 - along] + (&lane == &lanes.front() ? 0 : spacing[1 - along]);
    }
    own.SetSize({fitsWidth ? needed.x + around.x : own.Size().x, fitsHeight ? needed.y + around.y : own.Size().y});

    // ... of the one there is. From here on y counts downwards from the top left, as one reads.
    const vec2 free = own.Size() - around - needed;
    const vec2 part(align.point.x, 1 - align.point.y);
    vec2 corner = vec2(padding.x, padding.y) + free * part;
    for (const Lane& lane : lanes) {
        vec2 at = corner;
        at[along] += (needed[along] - lane.size[along]) * part[along];
        for (Rect* member : lane.members) {
            const vec2 size = member->Size();
            vec2 place = at;
            place[1 - along] += (lane.size[1 - along] - size[1 - along]) * part[1 - along];
            const vec2 bottomLeft(own.Min().x + place.x, own.Max().y - place.y - size.y);
            member->object.SetLocalPosition(vec3(bottomLeft - member->Min(), member->object.LocalPosition().z));
            at[along] += size[along] + spacing[along];
        }
        corner[1 - along] += lane.size[1 - along] + spacing[1 - along];
    }
}

}  // namespace engine
