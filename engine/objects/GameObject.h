#pragma once

#include <glm/glm.hpp>
#include <string>
#include <string_view>
#include <vector>

#include "engine/objects/Ref.h"

namespace engine {

class Component;
struct ComponentClass;

using glm::vec2;
using glm::vec3;
using glm::vec4;

// What becomes of an object's place when its parent changes.
enum class Keep { WorldPose, LocalValues };

// A thing in a scene: a name, a place in the tree, a transform and components.
// x is right, y up, z forward; rotations are degrees, applied z first, then x, then y.
class GameObject final : public Referable {
public:
    // The new object is the parent's last child; without a parent it belongs to the boot scene and outlives the others.
    static GameObject& Make(std::string name, GameObject* parent = nullptr);

    std::string name;

    // The tree. Walks over `Children()` may change the tree as they go.
    GameObject* Parent() const { return parent; }
    std::vector<GameObject*> Children() const { return children; }
    int ChildCount() const { return int(children.size()); }
    GameObject* Child(int index) const;
    GameObject* Child(std::string_view path) const;  // by name: "Panel/Title"
    void SetParent(GameObject* newParent, Keep keep = Keep::WorldPose);
    int SiblingIndex() const;
    void SetSiblingIndex(int index);  // past the end: last
    void SetAsFirstSibling() { SetSiblingIndex(0); }
    void SetAsLastSibling() { SetSiblingIndex(INT32_MAX); }
    static uint32_t TreeVersion() { return treeVersion; }  // changes when any object gets another place in its tree

    // An inactive object, or one below it, is not drawn, touched or stepped, and its routines end.
    void SetActive(bool active);
    bool IsActive() const { return active; }
    bool IsActiveInHierarchy() const { return activeInHierarchy; }

    vec3 Position() const;
    vec3 LocalPosition() const { return localPosition; }
    vec3 Rotation() const;
    vec3 LocalRotation() const { return localRotation; }
    vec3 LocalScale() const { return localScale; }
    vec3 Right() const;
    vec3 Up() const;
    vec3 Forward() const;
    void SetPosition(vec3 position);
    void SetLocalPosition(vec3 position);
    void SetRotation(vec3 degrees);
    void SetLocalRotation(vec3 degrees);
    void SetLocalScale(vec3 scale);
    void Turn(vec3 degrees);  // in its own space
    vec3 ToWorld(vec3 localPoint) const;
    vec3 ToLocal(vec3 worldPoint) const;
    const glm::mat4& WorldMatrix() const { return worldIsFresh ? world : FindWorldMatrix(); }
    void TellMoves() { tellsMoves = true; }  // from now on its components get `OnMoved`

    // Components, by class or subclass. Each search may find none.
    template <class T> T* Get() const;
    template <class T> T& Need();             // made with its defaults where content that can't be read left it out
    template <class T> T* GetAbove() const;   // on this object or the nearest one above
    template <class T> T* GetBelow() const;   // on this object or the first active one below
    template <class T> T& NeedAbove() const;  // where there is none, the running step ends
    template <class T> T& NeedBelow() const;  // the same
    template <class T> std::vector<T*> GetAllBelow() const;  // the inactive ones as well
    template <class T> std::vector<T*> GetAllActiveBelow() const;
    template <class T> T& Add();
    Component& Add(const ComponentClass& type);
    const std::vector<Component*>& Components() const { return components; }

    void Destroy();  // at the end of this frame; whole until then
    void DestroyNow();
    void DestroyChildren();            // at the end of this frame
    void DestroyAfter(float seconds);  // of game time
    bool IsDying() const { return isDying; }

private:
    friend class Component;
    friend class Life;
    friend class Scenes;
    friend class Tree;
    GameObject() = default;
    ~GameObject() override = default;

    void Attach(GameObject* newParent);
    void Detach();
    void JoinAsked() const;
    void LeaveAsked() const;
    void MarkMoved() const;
    const glm::mat4& FindWorldMatrix() const;
    glm::mat4 LocalMatrix() const;
    bool IsTurned() const;
    std::vector<Component*> ComponentsBelow(bool inactiveToo) const;

    static inline uint32_t treeVersion = 0;

    GameObject* parent = nullptr;
    std::vector<GameObject*> children;
    std::vector<Component*> components;
    vec3 localPosition{0};
    vec3 localRotation{0};
    vec3 localScale{1};
    mutable glm::mat4 world{1};
    mutable bool worldIsFresh = false;
    // A chain of the children whose place in the world was asked for since this object moved: only they hear of the
    // next move. `askedBy` is what points at this link of it.
    mutable const GameObject* firstAsked = nullptr;
    mutable const GameObject* nextAsked = nullptr;
    mutable const GameObject** askedBy = nullptr;
    bool tellsMoves = false;
    bool active = true;
    bool activeInHierarchy = false;
    bool isSceneRoot = false;
    bool isDying = false;
    bool isGone = false;
};

}  // namespace engine
