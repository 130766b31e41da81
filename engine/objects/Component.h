#pragma once

#include "engine/data/Fields.h"
#include "engine/data/Operations.h"
#include "engine/objects/GameObject.h"
#include "engine/waits/Routine.h"

namespace engine {

// A part of a game object that gives it looks or behaviour. Made only by `Add`, a template or a scene.
//
// The order of its life: created (once, when its object is first active), activated, started (once, before its first
// frame, when all others of its scene are created), every frame, deactivated, destroyed.
class Component : public Referable {
public:
    GameObject& object;

    virtual void OnCreated() {}
    virtual void OnActivated() {}
    virtual void OnStarted() {}
    virtual void OnFrame() {}  // only classes that override it are stepped
    virtual void OnDeactivated() {}
    virtual void OnDestroyed() {}
    virtual void OnMoved() {}  // the place in the world is a new one; told again only after somebody has looked at it
    virtual void OnTreeChanged(Keep keep) { (void)keep; }  // another parent, or another place among its siblings
    virtual void OnPaused(bool paused) { (void)paused; }   // the game went to the background, or came back

    // An inactive or disabled component gets no frames. Its routines go on when it is only disabled.
    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool enabled);
    bool IsActive() const { return enabled && object.IsActiveInHierarchy(); }

    // Takes this component off its object at once.
    void Remove();

    // Runs a routine of this component that nobody needs to stop or ask about.
    RoutineRun Start(Routine routine);
    void StopRoutines();

    const ComponentClass& Class() const { return *type; }

    FIELDS(enabled)

protected:
    Component();
    ~Component() override = default;

private:
    friend class GameObject;
    friend class Life;
    friend struct detail::RoutineState;

    static Component& Make(GameObject& object, const ComponentClass& type);

    const ComponentClass* type = nullptr;
    bool enabled = true;
    bool isCreated = false;
    bool isActivated = false;
    bool isStarted = false;
    bool isGone = false;
    std::vector<std::shared_ptr<detail::RoutineState>> routines;
};

// What the engine knows of a class of components. `REGISTER` makes it.
struct ComponentClass {
    const char* name;
    Component* (*make)();
    const std::vector<Operation>& operations;
    RecordType& fields;
    bool hasFrame;
    int frameTurn;  // who is stepped first: a class may say `static constexpr int kFrameTurn = -1;` (others have 0)

    static const ComponentClass* Find(std::string_view name);
    static std::vector<std::string> Names();
};

namespace detail {
template <class T> inline const ComponentClass* classOf = nullptr;
bool AddClass(const ComponentClass& type);
const ComponentClass& ClassOf(const ComponentClass* type);  // complains about a class without REGISTER

template <class T> constexpr bool kHasFrame = !requires {
    requires std::is_same_v<decltype(&T::OnFrame), void (Component::*)()>;
};

template <class T> constexpr int FrameTurn() {
    if constexpr (requires { T::kFrameTurn; })
        return T::kFrameTurn;
    else
        return 0;
}

template <class T> bool Register(const char* name) {
    static_assert(std::is_same_v<decltype(&T::OwnFields), void (T::*)()>,
                  "this class has no FIELDS_OF(Base, ...) of its own");
    static_assert(!std::is_void_v<typename T::FieldsBegin>,
                  "a component begins with its base's fields: FIELDS_OF(Base, ...)");
    static const ComponentClass type{
        name,          []() -> Component* { return new T(); }, OperationsOf<T>(), RecordTypeOf<T>(), kHasFrame<T>,
        FrameTurn<T>()};
    classOf<T> = &type;
    return AddClass(type);
}

// A field may name a class: { "view": "QuitView" }
void ReadClass(const Type&, const Json&, void*);
void WriteClass(const Type&, JsonWriter&, const void*);
template <> struct TypeFor<const ComponentClass*> {
    static constexpr Type Make() { return {&ReadClass, &WriteClass, &Assign<const ComponentClass*>}; }
};
}  // namespace detail

// Stands once in the class's .cpp: content can then name it, and `Add<T>()` can make it.
#define REGISTER(Class) \
    [[maybe_unused]] static const bool isRegistered##Class = engine::detail::Register<Class>(#Class);

template <class T> T* GameObject::Get() const {
    for (Component* component : components)
        if (auto* found = dynamic_cast<T*>(component)) return found;
    return nullptr;
}

template <class T> T& GameObject::Need() {
    T* there = Get<T>();
    return there ? *there : Add<T>();
}

template <class T> T* GameObject::GetAbove() const {
    for (const GameObject* at = this; at; at = at->parent)
        if (T* found = at->Get<T>()) return found;
    return nullptr;
}

template <class T> T* GameObject::GetBelow() const {
    if (T* found = Get<T>()) return found;
    for (GameObject* child : children)
        if (child->IsActive())
            if (T* found = child->GetBelow<T>()) return found;
    return nullptr;
}

template <class T> T& GameObject::NeedAbove() const {
    if (T* found = GetAbove<T>()) return *found;
    throw AbsentReference(__PRETTY_FUNCTION__);
}

template <class T> T& GameObject::NeedBelow() const {
    if (T* found = GetBelow<T>()) return *found;
    throw AbsentReference(__PRETTY_FUNCTION__);
}

namespace detail {
template <class T> std::vector<T*> OfClass(const std::vector<Component*>& components) {
    std::vector<T*> found;
    for (Component* component : components)
        if (auto* one = dynamic_cast<T*>(component)) found.push_back(one);
    return found;
}
}  // namespace detail

template <class T> std::vector<T*> GameObject::GetAllBelow() const { return detail::OfClass<T>(ComponentsBelow(true)); }

template <class T> std::vector<T*> GameObject::GetAllActiveBelow() const {
    return detail::OfClass<T>(ComponentsBelow(false));
}

template <class T> T& GameObject::Add() { return static_cast<T&>(Add(detail::ClassOf(detail::classOf<T>))); }

template <class T> T* detail::PartOf(GameObject& object) {
    if constexpr (std::is_same_v<T, GameObject>)
        return &object;
    else
        return object.Get<T>();
}

}  // namespace engine
