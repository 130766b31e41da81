#include "engine/ui/LayoutGroup.h"

#include <algorithm>

#include "engine/ui/Layout.h"

namespace engine {

REGISTER(LayoutGroup)

namespace {

// Lengths are kept along a lane and across it, so that rows and columns are one thing: `along` is 0 for x and 1 for y.
// A grid that may grow to the right fills one column after the other, each as high as there is room for.
int AlongOf(const LayoutGroup& group) {
    const bool growsSideways = group.arrange == Arrangement::Grid && group.fitsWidth && group.columns == 0;
    return group.arrange == Arrangement::Column || growsSideways ? 1 : 0;
}

}  // namespace

// Children side by side, and how much room they take together.
struct LayoutGroup::Lane {
    std::vector<Rect*> members;
    vec2 size{0};

    void Add(Rect& member, vec2 spacing, int along) {
        const vec2 added = member.Size();
        size[along] += added[along] + (members.empty() ? 0 : spacing[along]);
        size[1 - along] = std::max(size[1 - along], added[1 - along]);
        members.push_back(&member);
    }
};

void LayoutGroup::Change() { Layout::MarkDue(object); }
void LayoutGroup::OnActivated() {
    object.Need<Rect>();  // content may have left it out
    Layout::Join(*this);
}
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

void LayoutGroup::Place() {
    const std::vector<Lane> lanes = MakeLanes();
    const int along = AlongOf(*this);
    vec2 needed(0);
    for (const Lane& lane : lanes) {
        needed[along] = std::max(needed[along], lane.size[along]);
        needed[1 - along] += lane.size[1 - along] + (&lane == &lanes.front() ? 0 : spacing[1 - along]);
    }
    const vec2 around(padding.x + padding.z, padding.y + padding.w);
    Rect& own = *Rect::Of(object);
    own.SetSize({fitsWidth ? needed.x + around.x : own.Size().x, fitsHeight ? needed.y + around.y : own.Size().y});
    Put(lanes, needed, own.Size() - around - needed);
}

std::vector<LayoutGroup::Lane> LayoutGroup::MakeLanes() const {
    std::vector<Lane> lanes(1);
    const int along = AlongOf(*this);
    const float room = Rect::Of(object)->Size()[along] - padding[along] - padding[along + 2];
    for (Rect* member : Members()) {
        if (cell != vec2(0)) member->SetSize(cell);
        const Lane& last = lanes.back();
        const bool isFull =
            columns > 0 ? int(last.members.size()) == columns
                        : last.size[along] + spacing[along] + member->Size()[along] > room;
        if (arrange == Arrangement::Grid && !last.members.empty() && isFull) lanes.emplace_back();
        lanes.back().Add(*member, spacing, along);
    }
    return lanes;
}

// Here y counts downwards from the top left, as one reads.
void LayoutGroup::Put(const std::vector<Lane>& lanes, vec2 needed, vec2 free) const {
    const Rect& own = *Rect::Of(object);
    const int along = AlongOf(*this);
    const vec2 part(align.point.x, 1 - align.point.y);
    vec2 corner = vec2(padding.x, padding.y) + free * part;
    for (const Lane& lane : lanes) {
        vec2 at = corner;
        at[along] += (needed[along] - lane.size[along]) * part[along];
        for (Rect* member : lane.members) {
            const vec2 size = member->Size();
            vec2 topLeft = at;
            topLeft[1 - along] += (lane.size[1 - along] - size[1 - along]) * part[1 - along];
            const vec2 bottomLeft(own.Min().x + topLeft.x, own.Max().y - topLeft.y - size.y);
            member->object.SetLocalPosition(vec3(bottomLeft - member->Min(), member->object.LocalPosition().z));
            at[along] += size[along] + spacing[along];
        }
        corner[1 - along] += lane.size[1 - along] + spacing[1 - along];
    }
}

}  // namespace engine
