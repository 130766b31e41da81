/*
 * Works out the place and size of a UI object from its fields and its parent's rectangle. Nothing
 * is placed before it is needed: Placed runs Read once, Read calls Place, and Place asks for the
 * parent's Placed, so a chain of parents is ready before the child. Later changes go through Place
 * again, which hands a new size down to the children already placed. The object's local position
 * is what counts; `position` is taken from it anew each time.
 */
#include "engine/ui/Rect.h"

#include <array>
#include <limits>

#include "engine/pictures/Camera.h"
#include "engine/touch/Picking.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Sheets.h"

namespace engine {

REGISTER(Rect)

namespace {

constexpr std::array<std::pair<std::string_view, vec2>, 9> kAnchors{{{"top left", {0, 1}},
                                                                     {"top", {0.5f, 1}},
                                                                     {"top right", {1, 1}},
                                                                     {"left", {0, 0.5f}},
                                                                     {"center", {0.5f, 0.5f}},
                                                                     {"right", {1, 0.5f}},
                                                                     {"bottom left", {0, 0}},
                                                                     {"bottom", {0.5f, 0}},
                                                                     {"bottom right", {1, 0}}}};

}  // namespace

void Anchor::ReadFrom(const Json& from) {
    if (from.IsList() && from.AsList().size() == 2) {
        point = {float(from[0].Number()), float(from[1].Number())};
        return;
    }
    for (const auto& [name, named] : kAnchors) {
        if (from.Text() != name) continue;
        point = named;
        return;
    }
    Expected("two numbers, or a place like \"top left\"", from);
}

void Anchor::WriteTo(JsonWriter& to) const {
    to.BeginList();
    to.Number(point.x);
    to.Number(point.y);
    to.EndList();
}

Rect* Rect::Of(const GameObject& object) {
    for (Component* component : object.Components())
        if (&component->Class() == detail::classOf<Rect>) return static_cast<Rect*>(component);
    return nullptr;
}

vec3 Rect::PlaceOf(const GameObject& object) {
    if (const Rect* rect = Of(object)) rect->Placed();
    return object.LocalPosition();
}

const Rect* Rect::Above() const { return object.Parent() ? Of(*object.Parent()) : nullptr; }

// --- Placing ---

void Rect::OnCreated() { Placed(); }

Rect& Rect::Placed() const {
    auto& self = const_cast<Rect&>(*this);
    if (!isPlaced) self.Read();
    return self;
}

void Rect::Read() {
    // Set before anything else: SetPosition asks for Placed, which would otherwise start Read
    // again without end.
    isPlaced = true;
    if (anchor) anchorMin = anchorMax = pivot = anchor->point;
    // Comes after `anchor` and replaces its anchors, but leaves its pivot.
    if (fill) anchorMin = vec2(0), anchorMax = vec2(1);

    // Kept aside, because Place overwrites `position` with what it takes from the object.
    const vec2 given = position;
    const vec2 local(object.LocalPosition());
    Place();
    if (local == vec2(0))
        SetPosition(given);
    else  // somebody has put the object where it shall be
        object.SetLocalPosition(vec3(local, object.LocalPosition().z));
}

void Rect::Place() {
    // Needs the old `anchorPoint`, so it has to come before that is worked out anew.
    TakePosition();
    const vec2 sizeBefore = wholeSize;
    wholeSize = size;
    anchorPoint = vec2(0);
    if (const Rect* above = Above()) {
        const vec2 span = anchorMax - anchorMin, room = above->Placed().wholeSize;
        // In a parent of 200 by 100, anchors (0, 0) and (1, 1) with a size of (-20, -10) give 180
        // by 90.
        wholeSize = glm::max(size + span * room, vec2(0));
        // Measured from the parent's pivot: with that in the middle of 200 by 100, both anchors at
        // (1, 1) give (100, 50).
        anchorPoint = (anchorMin + span * pivot - above->pivot) * room;
    }
    SetPosition(position);
    // The children depend on this size and on the pivot, so the walk down can end here; SetPivot
    // sees to the pivot itself. Children not placed yet are passed over, as they ask for the size
    // when their turn comes.
    if (wholeSize == sizeBefore) return;
    Layout::MarkDue(object);
    TellGroupAbove();
    for (GameObject* child : object.Children())
        if (Rect* rect = Of(*child); rect && rect->isPlaced) rect->Place();
}

void Rect::OnActivated() { TellGroupAbove(); }
void Rect::OnDeactivated() { TellGroupAbove(); }

void Rect::TellGroupAbove() const {
    if (object.Parent()) Layout::MarkDue(*object.Parent());
}

void Rect::TakePosition() { position = vec2(object.LocalPosition()) - anchorPoint; }

void Rect::OnTreeChanged(Keep keep) {
    if (!isPlaced) return;
    const vec3 local = object.LocalPosition();
    Place();
    // Place has kept the distance from the anchors, which moves the object under a new parent. Its
    // world pose needs the local position it came with.
    if (keep == Keep::WorldPose) object.SetLocalPosition(local);
    Sheets::MarkChanged();
    TellGroupAbove();
}

// --- What others ask and set ---

vec2 Rect::Size() const {
    // A layout that is due may still change the size.
    Layout::Settle();
    return Placed().wholeSize;
}

vec2 Rect::Position() const {
    Layout::Settle();
    return vec2(object.LocalPosition()) - Placed().anchorPoint;
}

void Rect::SetPosition(vec2 newPosition) {
    object.SetLocalPosition(vec3(Placed().anchorPoint + newPosition, object.LocalPosition().z));
    position = newPosition;
}

void Rect::SetPosition3D(vec3 newPosition) {
    object.SetLocalPosition(vec3(0, 0, newPosition.z));
    SetPosition(vec2(newPosition));
}

void Rect::SetSize(vec2 newSize) {
    const Rect* above = Placed().Above();
    // Takes off what Place will add: 180 wanted in a parent 200 wide, with anchors at 0 and 1,
    // leaves -20.
    size = above ? newSize - (anchorMax - anchorMin) * above->Placed().wholeSize : newSize;
    Place();
}

void Rect::SetAnchors(vec2 min, vec2 max) {
    // Content has to be read first, or a later Read would lay its `anchor` or `fill` over the new
    // values.
    Placed();
    anchorMin = min;
    anchorMax = max;
    Place();
}

void Rect::SetPivot(vec2 newPivot) {
    Placed();
    pivot = newPivot;
    Place();
    for (GameObject* child : object.Children())  // the origin of their space has moved
        if (Rect* rect = Of(*child); rect && rect->isPlaced) rect->Place();
}

void Rect::CopyAnchors(const Rect& from) {
    SetPivot(from.Placed().pivot);
    SetAnchors(from.anchorMin, from.anchorMax);
}

void Rect::PutAt(vec2 parentPoint) {
    SetAnchors(parentPoint, parentPoint);
    SetPosition(vec2(0));
}

bool Rect::Contains(vec2 ownPoint) const {
    const vec2 min = Min(), max = Max();
    // The upper edges are left out, so a point between two neighbours belongs to one of them, and
    // an empty rectangle contains nothing. The infinite kNowhere fails here as well.
    return ownPoint.x >= min.x && ownPoint.x < max.x && ownPoint.y >= min.y && ownPoint.y < max.y;
}

vec2 Rect::FromScreen(vec2 screenPoint) const {
    const Canvas* canvas = object.GetAbove<Canvas>();
    return FromScreen(screenPoint, canvas && canvas->Outermost().isInWorld);
}

vec2 Rect::FromScreen(vec2 screenPoint, bool isInWorld) const {
    constexpr vec2 kNowhere(std::numeric_limits<float>::infinity());
    if (!isInWorld) return vec2(object.ToLocal(vec3(screenPoint, object.Position().z)));
    const Camera* camera = Camera::Main();
    if (!camera) return kNowhere;
    const Ray ray = camera->RayThrough(screenPoint);
    const vec3 forward = object.Forward();
    const float slope = glm::dot(ray.direction, forward);
    if (slope == 0) return kNowhere;
    // Follows the ray to the object's plane: 10 units off along `forward`, at a slope of 0.5,
    // makes 20 times `direction`.
    return vec2(object.ToLocal(ray.from + ray.direction * (glm::dot(object.Position() - ray.from, forward) / slope)));
}

}  // namespace engine
