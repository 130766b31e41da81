/*
 * Finds the nearest collider that a ray hits, or all of them by distance. Active colliders stand
 * in one list per layer, cut into bunches of 32 whose bounds are measured when a ray asks after a
 * move. `Walk` tests a bunch, then an entry's upright box, then the turned box itself, and hands
 * each hit to `Nearest` or `All`. A layer's index is shared by `LayerNames`, `layers` and the bits
 * of a `LayerMask`. Each collider knows its layer and place, so it leaves without a search.
 */
#include "engine/touch/Picking.h"

#include <algorithm>
#include <array>
#include <span>

#include "engine/app/Log.h"

namespace engine {

namespace {

// A mask has one bit of a uint64_t for each; a 65th name shares index 63.
constexpr size_t kMostLayers = 64;

// Layers by name, in the order in which they were first named.
std::vector<std::string>& LayerNames() {
    static std::vector<std::string> names;
    return names;
}

size_t LayerIndex(std::string_view name) {
    auto& names = LayerNames();
    const size_t at = size_t(std::ranges::find(names, name) - names.begin());
    if (at < names.size()) return at;
    if (at == kMostLayers) {
        LogError(Text("too many layers of colliders; \"", name, "\" counts as \"", names.back(), "\""));
        return at - 1;
    }
    names.emplace_back(name);
    return at;
}

// An upright box in the world.
struct Bounds {
    // Empty to begin with: min lies above max, so the first box that is joined in sets both.
    vec3 min{Picking::kUnlimited};
    vec3 max{-Picking::kUnlimited};
};

// A ray with what every box asks of it.
struct Probe {
    explicit Probe(vec3 from, vec3 direction) : from(from) {
        for (int axis = 0; axis < 3; ++axis)  // a zero would divide; so small a slope changes no answer
            inverse[axis] = 1 / (std::abs(direction[axis]) < 1e-18f ? 1e-18f : direction[axis]);
    }

    // How far along the ray the box begins, in lengths of its direction; below 0 when it misses.
    float Enter(const Bounds& box, float end) const {
        // The ray is between the two planes of an axis from the nearer to the farther; a negative
        // slope swaps them. It is in the box while it is between all three pairs.
        const vec3 a = (box.min - from) * inverse, b = (box.max - from) * inverse;
        const vec3 near = glm::min(a, b), far = glm::max(a, b);
        // From within a box the answer is 0; a box behind leaves `out` below 0 and is missed.
        const float in = std::max(std::max(near.x, near.y), std::max(near.z, 0.f));
        const float out = std::min(std::min(far.x, far.y), std::min(far.z, end));
        return in <= out ? in : -1;
    }

    vec3 from;
    vec3 inverse;
};

struct Entry {
    BoxCollider* collider;
    Bounds bounds{};
};

Bounds BoundsOf(const BoxCollider& collider) {
    const glm::mat4& world = collider.object.WorldMatrix();
    const vec3 middle = collider.object.ToWorld(collider.Center());
    const vec3 half = collider.Size() * 0.5f;
    // Each axis adds its reach whichever way it points: a half of 1, turned by 45 degrees, reaches
    // 0.71 along both x and y. The small extra gives a flat box some thickness, so that rounding
    // doesn't lose it.
    const vec3 reach = glm::abs(vec3(world[0]) * half.x) + glm::abs(vec3(world[1]) * half.y) +
                       glm::abs(vec3(world[2]) * half.z) + vec3(1e-4f);
    return {middle - reach, middle + reach};
}

// All colliders of a layer. Each bunch of neighbours in the list has bounds of its own, so that a ray looks at few of
// them closely; things that are made together mostly stand together.
struct Layer {
    static constexpr size_t kBunch = 32;
    struct Bunch {
        Bounds bounds;
        bool isFresh = false;
    };
    std::vector<Entry> entries;
    std::vector<Bunch> bunches;

    std::span<Entry> EntriesOf(size_t bunch) {
        const size_t begin = bunch * kBunch;
        // The last bunch may be short: of 70 entries, bunch 2 begins at 64 and has 6.
        return std::span(entries).subspan(begin, std::min(kBunch, entries.size() - begin));
    }

    // Measures the entries as well, so `Walk` must call this before it reads an entry's `bounds`.
    const Bounds& BoundsOfBunch(size_t at) {
        Bunch& bunch = bunches[at];
        if (bunch.isFresh) return bunch.bounds;
        bunch = {{}, true};
        for (Entry& entry : EntriesOf(at)) {
            entry.bounds = BoundsOf(*entry.collider);
            bunch.bounds.min = glm::min(bunch.bounds.min, entry.bounds.min);
            bunch.bounds.max = glm::max(bunch.bounds.max, entry.bounds.max);
        }
        return bunch.bounds;
    }
};

std::array<Layer, kMostLayers> layers;

// Where the ray meets the collider's own, possibly turned box.
float Meet(const BoxCollider& collider, const Ray& ray, float length) {
    const glm::mat4& toWorld = collider.object.WorldMatrix();
    if (glm::determinant(toWorld) == 0) return -1;  // scaled to nothing
    const glm::mat4 toLocal = glm::inverse(toWorld);
    // The direction isn't made length 1 again, so distances stay those of the world. For an object
    // scaled by 2, a ray from 10 away starts at 5 with slope 0.5 and meets a side at 1 after (5 -
    // 1) / 0.5 = 8, which is 10 - 2.
    const Probe probe(vec3(toLocal * vec4(ray.from, 1)), vec3(toLocal * vec4(ray.direction, 0)));
    const vec3 half = glm::abs(collider.Size()) * 0.5f;
    return probe.Enter({collider.Center() - half, collider.Center() + half}, length);
}

// Shows every collider on the mask whose box the ray meets within `length`; `meet` may shorten it.
template <class Meeting> void Walk(const Ray& ray, const LayerMask& mask, float length, Meeting meet) {
    const Probe probe(ray.from, ray.direction);
    for (size_t index = 0; index < LayerNames().size(); ++index) {
        if (!mask.HasIndex(index)) continue;
        Layer& layer = layers[index];
        for (size_t bunch = 0; bunch < layer.bunches.size(); ++bunch) {
            if (probe.Enter(layer.BoundsOfBunch(bunch), length) < 0) continue;
            for (const Entry& entry : layer.EntriesOf(bunch)) {
                if (probe.Enter(entry.bounds, length) < 0) continue;
                const float at = Meet(*entry.collider, ray, length);
                // `meet` must not add or remove colliders, as their lists are being walked.
                if (at >= 0) meet(*entry.collider, at);
            }
        }
    }
}

Hit HitAt(const Ray& ray, const BoxCollider& collider, float distance) {
    return {&collider.object, ray.from + ray.direction * distance, distance};
}

Ray Straightened(const Ray& ray) { return {ray.from, glm::normalize(ray.direction)}; }

}  // namespace

// --- Layers ---

LayerMask::LayerMask(std::initializer_list<std::string_view> names) {
    // A layer that no collider has used yet may be named too: it gets its index here.
    for (std::string_view name : names) bits |= uint64_t(1) << LayerIndex(name);
}

LayerMask LayerMask::All() {
    LayerMask all;
    all.bits = ~uint64_t(0);
    return all;
}

void LayerMask::ReadFrom(const Json& from) {
    if (!from.IsText() && !from.IsList()) return Expected("the name of a layer, or a list of them", from);
    *this = from.IsText() ? LayerMask({from.Text()}) : LayerMask();
    for (const Json& name : from.AsList()) bits |= LayerMask({name.Text()}).bits;
}

void LayerMask::WriteTo(JsonWriter& to) const {
    to.BeginList();
    // Names are written, not bits, since an index depends on which layer was named first in this
    // run.
    for (size_t layer = 0; layer < LayerNames().size(); ++layer)
        if (HasIndex(layer)) to.Text(LayerNames()[layer]);
    to.EndList();
}

// --- Colliders ---

REGISTER(BoxCollider)

void BoxCollider::OnActivated() {
    object.TellMoves();
    Join();
}
void BoxCollider::OnDeactivated() { Leave(); }

void BoxCollider::OnMoved() {
    if (joined != kNowhere) layers[joined].bunches[place / Layer::kBunch].isFresh = false;
}

void BoxCollider::Join() {
    joined = LayerIndex(layer);
    auto& [entries, bunches] = layers[joined];
    place = entries.size();
    entries.push_back({this});
    bunches.resize(place / Layer::kBunch + 1);
    OnMoved();
}

// The last collider of the layer takes the free place.
void BoxCollider::Leave() {
    // Goes by `joined`, as `layer` may hold the new name already.
    auto& [entries, bunches] = layers[joined];
    OnMoved();
    entries[place] = entries.back();
    // Also right when the collider is itself the last: it is put in its own place and then
    // dropped.
    entries[place].collider->place = place;
    entries.pop_back();
    bunches.resize((entries.size() + Layer::kBunch - 1) / Layer::kBunch);
    joined = kNowhere;
}

void BoxCollider::Change() {
    if (joined == kNowhere) return;
    Leave();
    Join();
}

void BoxCollider::SetSize(vec3 newSize) { size = newSize, Change(); }
void BoxCollider::SetLayer(std::string newLayer) { layer = std::move(newLayer), Change(); }

// --- Rays ---

Hit Picking::Nearest(const Ray& ray, const LayerMask& mask, float length) {
    const Ray straight = Straightened(ray);
    const BoxCollider* nearest = nullptr;
    Walk(straight, mask, length, [&](const BoxCollider& collider, float distance) {
        // The first one met counts at any distance up to `length`; a later one must be nearer, so
        // of two at the same distance the first stays.
        if (nearest && distance >= length) return;
        nearest = &collider;
        length = distance;
    });
    return nearest ? HitAt(straight, *nearest, length) : Hit();
}

std::vector<Hit> Picking::All(const Ray& ray, const LayerMask& mask, float length) {
    const Ray straight = Straightened(ray);
    std::vector<Hit> hits;
    Walk(straight, mask, length,
         [&](const BoxCollider& collider, float distance) { hits.push_back(HitAt(straight, collider, distance)); });
    std::ranges::stable_sort(hits, {}, &Hit::distance);
    return hits;
}

}  // namespace engine
