#pragma once

#include <limits>

#include "engine/touch/BoxCollider.h"

namespace engine {

// A set of colliders' layers by their names; content writes one name or a list of them. An empty one holds none.
class LayerMask {
public:
    LayerMask() = default;
    LayerMask(std::initializer_list<std::string_view> names);
    LayerMask(const char* name) : LayerMask({std::string_view(name)}) {}
    static LayerMask All();

    bool HasIndex(size_t layer) const { return bits >> layer & 1; }

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    uint64_t bits = 0;
};

// What a ray met: nothing, or the object of a collider and the point in the world.
struct Hit {
    GameObject* object = nullptr;
    vec3 point{0};
    float distance = 0;

    explicit operator bool() const { return object; }
    template <class T> T* Get() const { return object ? object->Get<T>() : nullptr; }
};

struct Ray {
    vec3 from;
    vec3 direction;
};

// Finds what lies along a ray. Answers fit the places of all things at this very moment.
class Picking {
public:
    static constexpr float kUnlimited = std::numeric_limits<float>::infinity();

    static Hit Nearest(const Ray& ray, const LayerMask& mask = LayerMask::All(), float length = kUnlimited);
    // The nearest first.
    static std::vector<Hit> All(const Ray& ray, const LayerMask& mask = LayerMask::All(), float length = kUnlimited);
};

}  // namespace engine
