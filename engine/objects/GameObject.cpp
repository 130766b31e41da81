/*
 * Keeps the tree of objects, works out where each one stands in the world, and hands changes of
 * activity and the end of an object on to `Life`. World matrices are found only when asked for:
 * `FindWorldMatrix` asks the parent first, keeps the result and joins the parent's chain of asked
 * children. News of a move runs the other way: `MarkMoved` makes the matrix stale and goes down
 * those chains alone. This rests on one rule: an object with a fresh matrix has fresh parents all
 * the way up.
 */
#include "engine/objects/GameObject.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/data/Lists.h"
#include "engine/objects/Life.h"
#include "engine/objects/Scenes.h"
#include "engine/objects/Tree.h"
#include "engine/waits/Delay.h"

namespace engine {

namespace {

// z first, then x, then y.
glm::mat4 TurnMatrix(vec3 degrees) {
    // Each vec4 is a column, the place where the x, y or z axis ends up. Degrees of (0, 90, 0)
    // make the third one (1, 0, 0): forward becomes right.
    const vec3 turn = glm::radians(degrees), s = glm::sin(turn), c = glm::cos(turn);
    return {vec4(c.y * c.z + s.y * s.x * s.z, c.x * s.z, c.y * s.x * s.z - s.y * c.z, 0),
            vec4(s.y * s.x * c.z - c.y * s.z, c.x * c.z, s.y * s.z + c.y * s.x * c.z, 0),
            vec4(s.y * c.x, -s.x, c.y * c.x, 0), vec4(0, 0, 0, 1)};
}

// The degrees (z first, then x, then y) of a matrix that only turns.
vec3 DegreesOf(const glm::mat3& turn) {
    // Rounding can push the sine just past 1, and asin would then give NaN.
    const float x = std::asin(std::clamp(-turn[2][1], -1.f, 1.f));
    // Within about 0.8 degrees of straight up or down, y and z turn about nearly the same axis and
    // can't be told apart: z is taken as 0 and y gets the whole turn.
    if (std::abs(turn[2][1]) > 0.9999f) return glm::degrees(vec3(x, std::atan2(-turn[0][2], turn[0][0]), 0));
    return glm::degrees(vec3(x, std::atan2(turn[2][0], turn[2][2]), std::atan2(turn[0][1], turn[1][1])));
}

vec3 ScaleOf(const glm::mat4& matrix) {
    return {glm::length(vec3(matrix[0])), glm::length(vec3(matrix[1])), glm::length(vec3(matrix[2]))};
}

glm::mat3 TurnOf(const glm::mat4& matrix) {
    // The lower bound turns an axis scaled to 0 into a zero column instead of NaN.
    const vec3 scale = glm::max(ScaleOf(matrix), vec3(1e-12f));
    return {vec3(matrix[0]) / scale.x, vec3(matrix[1]) / scale.y, vec3(matrix[2]) / scale.z};
}

vec3 Quotient(vec3 a, vec3 b) { return {b.x != 0 ? a.x / b.x : 0, b.y != 0 ? a.y / b.y : 0, b.z != 0 ? a.z / b.z : 0}; }

}  // namespace

GameObject& GameObject::Make(std::string name, GameObject* parent) {
    GameObject& object = Tree::MakeObject(std::move(name), parent ? parent : &Scenes::BootRoot());
    Life::Update(object);
    return object;
}

// --- The tree ---

GameObject* GameObject::Child(int index) const {
    return index >= 0 && index < ChildCount() ? children[size_t(index)] : nullptr;
}

GameObject* GameObject::Child(std::string_view path) const {
    const std::string_view first = path.substr(0, path.find('/'));
    // Only the first child of that name is followed: with two called "Panel", "Panel/Title" is not
    // looked for in the second.
    for (GameObject* child : children)
        if (child->name == first) return first == path ? child : child->Child(path.substr(first.size() + 1));
    return nullptr;
}

// Expects an object that has no parent, as it doesn't take it out of another's children.
void GameObject::Attach(GameObject* newParent) {
    parent = newParent;
    parent->children.push_back(this);
    ++treeVersion;
    MarkMoved();
}

void GameObject::Detach() {
    if (parent) std::erase(parent->children, this);
    // Otherwise the old parent would still reach this object through its chain.
    LeaveAsked();
    parent = nullptr;
}

void GameObject::SetParent(GameObject* newParent, Keep keep) {
    if (!newParent) newParent = &Scenes::BootRoot();
    if (newParent == parent || isGone) return;
    // Checked before anything changes: a loop in the tree would leave the walks up and down
    // without an end.
    for (const GameObject* at = newParent; at; at = at->parent)
        if (at == this) throw std::logic_error(Text("\"", name, "\" can't be its own parent"));

    // Has to be read while the old parent still counts.
    const glm::mat4 before = WorldMatrix();
    Detach();
    Attach(newParent);
    if (keep == Keep::WorldPose) {
        // A world scale of 2 below a parent of scale 4 becomes a local 0.5.
        SetLocalScale(Quotient(ScaleOf(before), ScaleOf(parent->WorldMatrix())));
        SetRotation(DegreesOf(TurnOf(before)));
        SetPosition(vec3(before[3]));
    }
    // By index, since a component may add others to this list while it is told.
    for (size_t i = 0; i < components.size(); ++i) components[i]->OnTreeChanged(keep);
    Life::Update(*this);
}

int GameObject::SiblingIndex() const {
    if (!parent) return 0;
    return int(std::ranges::find(parent->children, this) - parent->children.begin());
}

void GameObject::SetSiblingIndex(int index) {
    if (!parent) return;
    auto& siblings = parent->children;
    // Taken out first, so the clamp counts only the others: among three siblings, any index from 2
    // up means last.
    std::erase(siblings, this);
    siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
    ++treeVersion;
    for (size_t i = 0; i < components.size(); ++i) components[i]->OnTreeChanged(Keep::WorldPose);
}

void GameObject::SetActive(bool on) {
    if (active == on) return;
    active = on;
    Life::Update(*this);
}

// --- The transform ---

void GameObject::MarkMoved() const {
    if (!worldIsFresh) return;  // then nothing below is fresh either
    worldIsFresh = false;
    if (tellsMoves)
        for (Component* component : components) component->OnMoved();
    while (const GameObject* child = firstAsked) {
        // A child left in the chain would be found as the first again at the next turn of the
        // loop.
        child->LeaveAsked();
        child->MarkMoved();
    }
}

void GameObject::JoinAsked() const {
    if (askedBy || !parent) return;
    // It becomes the first link. The former first is then pointed at from `nextAsked` instead of
    // the parent, so its `askedBy` must follow.
    askedBy = &parent->firstAsked;
    nextAsked = std::exchange(*askedBy, this);
    if (nextAsked) nextAsked->askedBy = &nextAsked;
}

void GameObject::LeaveAsked() const {
    // With `askedBy` the link is cut without a search, and the first one needs no case of its own.
    if (!askedBy) return;
    *askedBy = nextAsked;
    if (nextAsked) nextAsked->askedBy = askedBy;
    askedBy = nullptr;
}

bool GameObject::IsTurned() const { return localRotation != vec3(0); }

glm::mat4 GameObject::LocalMatrix() const {
    glm::mat4 matrix = IsTurned() ? TurnMatrix(localRotation) : glm::mat4(1);
    // Scaling the columns scales a point before it is turned and moved: without a turn, x = 1 at
    // scale 2 and position 5 lands at 7.
    matrix[0] *= localScale.x;
    matrix[1] *= localScale.y;
    matrix[2] *= localScale.z;
    matrix[3] = vec4(localPosition, 1);
    return matrix;
}

const glm::mat4& GameObject::FindWorldMatrix() const {
    world = parent ? parent->WorldMatrix() * LocalMatrix() : LocalMatrix();
    worldIsFresh = true;
    // Without this a later move of the parent would not reach this object, and its old matrix
    // would pass for fresh.
    JoinAsked();
    return world;
}

vec3 GameObject::Position() const { return vec3(WorldMatrix()[3]); }

vec3 GameObject::Rotation() const {
    // With no turn above, the degrees come back as they were set. Read from a matrix, a y of 270
    // would come back as -90.
    for (const GameObject* above = parent; above; above = above->parent)
        if (above->IsTurned()) return DegreesOf(TurnOf(WorldMatrix()));
    return localRotation;
}

vec3 GameObject::Right() const { return TurnOf(WorldMatrix())[0]; }
vec3 GameObject::Up() const { return TurnOf(WorldMatrix())[1]; }
vec3 GameObject::Forward() const { return TurnOf(WorldMatrix())[2]; }

void GameObject::SetPosition(vec3 position) { SetLocalPosition(parent ? parent->ToLocal(position) : position); }

void GameObject::SetLocalPosition(vec3 position) {
    if (position == localPosition) return;
    localPosition = position;
    MarkMoved();
}

void GameObject::SetRotation(vec3 degrees) {
    const bool isBelowTurned = parent && parent->Rotation() != vec3(0);
    if (!isBelowTurned) return SetLocalRotation(degrees);
    // The transpose of a pure turn is its inverse, so this takes the parent's turn off: below a
    // parent at y = 30, a wanted y of 90 becomes a local 60.
    SetLocalRotation(DegreesOf(glm::transpose(TurnOf(parent->WorldMatrix())) * glm::mat3(TurnMatrix(degrees))));
}

void GameObject::SetLocalRotation(vec3 degrees) {
    if (degrees == localRotation) return;
    localRotation = degrees;
    MarkMoved();
}

void GameObject::SetLocalScale(vec3 scale) {
    if (scale == localScale) return;
    localScale = scale;
    MarkMoved();
}

void GameObject::Turn(vec3 degrees) {
    // The new turn stands on the right, so it goes about the object's own axes; on the left it
    // would go about the parent's. The stored degrees are found anew: y = 350 turned by 20 becomes
    // 10.
    SetLocalRotation(DegreesOf(glm::mat3(TurnMatrix(localRotation) * TurnMatrix(degrees))));
}

vec3 GameObject::ToWorld(vec3 localPoint) const { return vec3(WorldMatrix() * vec4(localPoint, 1)); }

vec3 GameObject::ToLocal(vec3 worldPoint) const {
    const glm::mat4& matrix = WorldMatrix();
    const vec3 away = worldPoint - vec3(matrix[3]);
    const vec3 x(matrix[0]), y(matrix[1]), z(matrix[2]);
    // Each axis is as long as its scale, so the dot product holds the scale twice and is divided
    // by its square: 6 away along an axis of scale 3 gives 18 / 9 = 2. This needs axes at right
    // angles; a scale of 0 gives 0.
    return Quotient({glm::dot(away, x), glm::dot(away, y), glm::dot(away, z)},
                    {glm::dot(x, x), glm::dot(y, y), glm::dot(z, z)});
}

// --- Components ---

Component& GameObject::Add(const ComponentClass& type) {
    Component& component = Component::Make(*this, type);
    // Listed before it is switched on, so that `Get` already finds it during its `OnCreated`. On
    // an inactive object that step waits until `Life::Update` turns the object on.
    components.push_back(&component);
    if (activeInHierarchy) Life::Switch(component);
    return component;
}

std::vector<Component*> GameObject::ComponentsBelow(bool inactiveToo) const {
    std::vector<Component*> found;
    const auto add = [&](const auto& itself, const GameObject& one) -> void {
        Append(found, one.components);
        // An inactive child hides its whole branch. The flag of the object the search starts from
        // is not looked at.
        for (const GameObject* child : one.children)
            if (inactiveToo || child->active) itself(itself, *child);
    };
    add(add, *this);
    return found;
}

// --- The end ---

void GameObject::Destroy() { Life::Destroy(*this); }
void GameObject::DestroyNow() { Life::End(*this); }

void GameObject::DestroyChildren() {
    for (GameObject* child : Children()) child->Destroy();
}

void GameObject::DestroyAfter(float seconds) {
    DelayInGameTime(seconds, {this, [this] { Destroy(); }});
}

}  // namespace engine
