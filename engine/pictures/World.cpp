#include "engine/pictures/World.h"

#include <algorithm>

#include "engine/pictures/Camera.h"

namespace engine {

REGISTER(SortingGroup)

// A drawable and what its place in the order depends on.
struct World::Thing {
    Drawable* drawable;
    const SortingGroup* group = nullptr;
    uint32_t turn;
    uint32_t part = 0;  // within the group
    uint64_t key = 0;

    bool operator<(const Thing& other) const {
        if (key != other.key) return key < other.key;
        return turn != other.turn ? turn < other.turn : part < other.part;
    }
};

namespace {

std::vector<Drawable*> drawables;
std::vector<SortingGroup*> groups;
uint32_t lastTurn = 0;
bool isChanged = true;
uint32_t knownTree = 0;

// What lies less than a thousandth of a unit nearer isn't nearer at all.
uint64_t KeyOf(SortingLayer layer, int order, float distance) {
    const int64_t thousandths = int64_t(std::clamp(distance, -1e6f, 1e6f) * 1000);
    const auto farFirst = uint32_t((int64_t(1) << 31) - thousandths);
    const auto place = uint32_t(std::clamp(order, -(1 << 23), (1 << 23) - 1) + (1 << 23));
    return uint64_t(layer) << 56 | uint64_t(place) << 32 | farFirst;
}

}  // namespace

// --- Who is there ---

void World::Join(Drawable& drawable) {
    if (!drawable.turn) drawable.turn = ++lastTurn;
    drawable.index = drawables.size();
    drawables.push_back(&drawable);
    isChanged = true;
}

void World::Leave(Drawable& drawable) {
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
    if (!isChanged && knownTree == GameObject::TreeVersion()) return things;
    isChanged = false;
    knownTree = GameObject::TreeVersion();

    things.clear();
    for (Drawable* drawable : drawables) things.push_back({drawable, nullptr, drawable->turn});
    for (const SortingGroup* group : groups) {
        const GameObject* above = group->object.Parent();
        uint32_t part = 0;
        if (!above || !above->GetAbove<SortingGroup>()) GiveGroupPlaces(things, group->object, *group, part);
    }
    return things;
}

void World::GiveGroupPlaces(std::vector<Thing>& things, const GameObject& object, const SortingGroup& group,
                            uint32_t& part) {
    for (Component* component : object.Components())
        if (auto* drawable = dynamic_cast<Drawable*>(component))
            if (drawable->index < drawables.size() && drawables[drawable->index] == drawable)
                things[drawable->index] = {drawable, &group, group.turn, ++part};
    for (int i = 0; i < object.ChildCount(); ++i)
        if (object.Child(i)->IsActive()) GiveGroupPlaces(things, *object.Child(i), group, part);
}

void World::Draw(Painter& painter, const Camera& camera) {
    constexpr float kUnitsPerPicture = 0.01f;
    const glm::mat4 toWindow = camera.WorldToWindow();
    const auto onWindow = [&](const vec4& column) {
        return vec2(toWindow[0] * column.x + toWindow[1] * column.y + toWindow[2] * column.z + toWindow[3] * column.w);
    };
    const vec3 away(toWindow[0].z, toWindow[1].z, toWindow[2].z);

    auto& things = Things();
    for (Thing& thing : things) {
        const auto& [drawable, group, turn, part, key] = thing;
        const GameObject& place = group ? group->object : drawable->object;
        const float distance = glm::dot(away, vec3(place.WorldMatrix()[3]));
        thing.key =
            group ? KeyOf(group->layer, group->order, distance) : KeyOf(drawable->layer, drawable->order, distance);
    }
    if (!std::is_sorted(things.begin(), things.end())) std::sort(things.begin(), things.end());

    for (const Thing& thing : things) {
        const glm::mat4& world = thing.drawable->object.WorldMatrix();
        Flat on;
        on.origin = onWindow(world[3]);
        on.right = onWindow(world[0]);
        on.up = onWindow(world[1]);
        on.unit = kUnitsPerPicture;
        thing.drawable->Draw(painter, on);
    }
}

}  // namespace engine
