/*
 * Keeps a list of the active drawables and groups and draws those in view back to front.
 * Components join and leave as they are switched on and off, which marks the list of things as
 * outdated. Each frame takes that list, built anew only after such a change or one in the tree of
 * objects, drops what lies outside the window, gives the rest fresh keys and sorts them if needed.
 * The lists are shared state without a lock, so all of this belongs on one thread.
 */
#include "engine/pictures/World.h"

#include <algorithm>

#include "engine/pictures/Camera.h"
#include "engine/pictures/Screen.h"
#include "engine/pictures/SpriteRenderer.h"

namespace engine {

REGISTER(SortingGroup)

// A drawable and what its place in the order depends on.
struct World::Thing {
    Drawable* drawable;
    const GameObject* object;
    const SortingGroup* group;
    const GameObject* place;  // its own object, or that of its group
    uint32_t turn;
    uint32_t part = 0;  // within the group
    uint64_t key = 0;

    bool operator<(const Thing& other) const {
        if (key != other.key) return key < other.key;
        // With equal keys the parts of a group stay together, as they share its turn: a body and a
        // hat in the group of turn 7 are (7, 1) and (7, 2), and a thing of turn 8 follows both.
        return turn != other.turn ? turn < other.turn : part < other.part;
    }
};

namespace {

// The index in each drawable is its position here. The order means nothing, since leaving moves
// the last one into the gap.
std::vector<Drawable*> drawables;
std::vector<SortingGroup*> groups;
uint32_t lastTurn = 0;
bool isChanged = true;
uint32_t knownTree = 0;

// The order of drawing as one number: by layer, by order, and the farthest first. Distances count in whole thousandths
// of a unit.
uint64_t KeyOf(SortingLayer layer, int order, float distance) {
    const int64_t thousandths = int64_t(std::clamp(distance, -1e6f, 1e6f) * 1000);
    // At most a thousand million either way, so this stays positive and fits 32 bits. A distance
    // of 2.5 gives 2147481148 and one of 1 gives 2147482648: the nearer is larger and is drawn
    // later.
    const auto farFirst = uint32_t((int64_t(1) << 31) - thousandths);
    const auto place = uint32_t(std::clamp(order, -(1 << 23), (1 << 23) - 1) + (1 << 23));
    return uint64_t(layer) << 56 | uint64_t(place) << 32 | farFirst;
}

}  // namespace

// --- Who is there ---

void World::Join(Drawable& drawable) {
    // The turn is kept for good, so something switched off and on again returns to its old place
    // among equals.
    if (!drawable.turn) drawable.turn = ++lastTurn;
    drawable.index = drawables.size();
    drawables.push_back(&drawable);
    isChanged = true;
}

void World::Leave(Drawable& drawable) {
    // The index stays behind after leaving, so it counts only if the list still holds this
    // drawable there; a second call does nothing.
    if (drawable.index >= drawables.size() || drawables[drawable.index] != &drawable) return;
    drawables[drawable.index] = drawables.back();
    drawables[drawable.index]->index = drawable.index;
    drawables.pop_back();
    isChanged = true;
}

void World::Join(SortingGroup& group) {
    if (!group.turn) group.turn = ++lastTurn;
    groups.push_back(&group);
    isChanged = true;
}

void World::Leave(SortingGroup& group) {
    std::erase(groups, &group);
    isChanged = true;
}

void Drawable::OnActivated() { World::Join(*this); }
void Drawable::OnDeactivated() { World::Leave(*this); }
void SortingGroup::OnActivated() { World::Join(*this); }
void SortingGroup::OnDeactivated() { World::Leave(*this); }

// --- Their order ---

std::vector<World::Thing>& World::Things() {
    static std::vector<Thing> things;
    // Layers, orders and positions aren't checked here, as the keys are made from them in every
    // frame.
    if (!isChanged && knownTree == GameObject::TreeVersion()) return things;
    isChanged = false;
    knownTree = GameObject::TreeVersion();

    things.clear();
    // Until the groups are done, things must match drawables one to one, since groups find their
    // parts by index. Sorting breaks this match later.
    for (Drawable* drawable : drawables)
        things.push_back({drawable, &drawable->object, nullptr, &drawable->object, drawable->turn});
    for (const SortingGroup* group : groups) {
        const GameObject* above = group->object.Parent();
        uint32_t part = 0;
        if (group->isApart || !above || !above->GetAbove<SortingGroup>())
            GiveGroupPlaces(things, group->object, *group, part);
    }
    return things;
}

void World::GiveGroupPlaces(std::vector<Thing>& things, const GameObject& object, const SortingGroup& group,
                            uint32_t& part) {
    // Another group that is apart ends the walk here, with all below it: it gets a walk of its own
    // from Things. One that isn't apart is passed through, and its parts count for the outer
    // group.
    for (Component* component : object.Components())
        if (component != &group && &component->Class() == detail::classOf<SortingGroup> &&
            static_cast<SortingGroup*>(component)->isApart)
            return;
    for (Component* component : object.Components())
        if (auto* drawable = dynamic_cast<Drawable*>(component))
            if (drawable->index < drawables.size() && drawables[drawable->index] == drawable)
                things[drawable->index] = {drawable, &object, &group, &group.object, group.turn, ++part};
    for (int i = 0; i < object.ChildCount(); ++i)
        if (object.Child(i)->IsActive()) GiveGroupPlaces(things, *object.Child(i), group, part);
}

namespace {

// Thousands of things lie all over the memory: each is asked for a little before its turn, so that nobody waits for it.
constexpr size_t kAhead = 8;
// Asking ahead for memory never faults, so a missing group or a size beyond the object's end does
// no harm.
template <class T> void Fetch(const T* thing, size_t size = sizeof(T)) {
    for (size_t at = 0; at < size; at += 64) __builtin_prefetch(reinterpret_cast<const char*>(thing) + at);
}

}  // namespace

// Only things that may be seen are put in order. They change places with one another in the list of all, and so come
// almost in order next time.
const std::vector<size_t>& World::FindSeen(std::vector<Thing>& things, const Camera& camera) {
    const glm::mat4 toWindow = camera.WorldToWindow();
    const vec3 away(toWindow[0].z, toWindow[1].z, toWindow[2].z);
    const vec2 half = Screen::Size() / 2.f;
    const float pixelsPerUnit = half.x / camera.Reach().x;

    static std::vector<size_t> seen;
    seen.clear();
    bool isInOrder = true;
    for (size_t i = 0; i < things.size(); ++i) {
        if (i + kAhead < things.size()) {
            const Thing& soon = things[i + kAhead];
            Fetch(soon.object), Fetch(soon.place), Fetch(soon.drawable), Fetch(soon.group);
        }
        Thing& thing = things[i];
        if (thing.drawable->isBlank) continue;
        // How many pixels the object lies outside the window: at x = 2000 in one 1920 wide, |2000
        // - 960| - 960 = 80. It is left out only if its reach is shorter than that.
        const vec2 beyond = glm::abs(vec2(toWindow * thing.object->WorldMatrix()[3]) - half) - half;
        const float beyondEdge = std::max(beyond.x, beyond.y);
        if (beyondEdge > 0 && beyondEdge > thing.drawable->Reach() * pixelsPerUnit) continue;

        // Measured from the group's object, so all parts of a group get the same key.
        const float distance = glm::dot(away, vec3(thing.place->WorldMatrix()[3]));
        thing.key = thing.group ? KeyOf(thing.group->layer, thing.group->order, distance)
                                : KeyOf(thing.drawable->layer, thing.drawable->order, distance);
        if (!seen.empty() && thing < things[seen.back()]) isInOrder = false;
        seen.push_back(i);
    }
    if (isInOrder) return seen;

    std::vector<Thing> sorted;
    for (const size_t i : seen) sorted.push_back(things[i]);
    std::sort(sorted.begin(), sorted.end());
    // The sorted things go back into the same slots, which ascend: with 1, 4 and 6 seen, the first
    // to be drawn lands in 1. Unseen things stay where they are, with old keys that nobody
    // compares.
    for (size_t i = 0; i < seen.size(); ++i) things[seen[i]] = sorted[i];
    return seen;
}

void World::Draw(Painter& painter, const Camera& camera) {
    constexpr float kUnitsPerPicture = 0.01f;
    const glm::mat4 toWindow = camera.WorldToWindow();

    auto& things = Things();
    const std::vector<size_t>& seen = FindSeen(things, camera);
    for (size_t i = 0; i < seen.size(); ++i) {
        if (i + kAhead < seen.size()) {
            const Thing& soon = things[seen[i + kAhead]];
            Fetch(soon.object), Fetch(soon.drawable, sizeof(SpriteRenderer));
        }
        const Thing& thing = things[seen[i]];
        thing.drawable->Draw(painter, Flat(toWindow, thing.object->WorldMatrix(), kUnitsPerPicture));
    }
}

}  // namespace engine
