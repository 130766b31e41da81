/*
 * Makes components and keeps the register of their classes by name. AddClass fills the register,
 * Find and Names read it, and WriteClass and ReadClass turn a class into its name in JSON and
 * back. Make passes the object to the constructor through a shared variable, since `make` takes no
 * arguments.
 */
#include "engine/objects/Component.h"

#include <map>

#include "engine/objects/Life.h"

namespace engine {

namespace {

GameObject* madeFor = nullptr;  // the object whose new component is being constructed

std::map<std::string_view, const ComponentClass*>& Classes() {
    // Built at first use, so that classes can be added while static variables are still being set
    // up, in whatever order.
    static std::map<std::string_view, const ComponentClass*> classes;
    return classes;
}

}  // namespace

// Relies on Make having set `madeFor` just before. The `type` is set only after construction, so
// constructors can't use it.
Component::Component() : object(*madeFor) {}

Component& Component::Make(GameObject& object, const ComponentClass& type) {
    madeFor = &object;
    Component* made = type.make();
    made->type = &type;
    return *made;
}

void Component::SetEnabled(bool on) {
    if (enabled == on) return;
    enabled = on;
    // While the object is inactive, only the flag changes.
    if (object.IsActiveInHierarchy()) Life::Switch(*this);
}

void Component::Remove() {
    // Off the list first, so that code run by Life::End no longer finds it on the object.
    std::erase(object.components, this);
    Life::End(*this);
}

RoutineRun Component::Start(Routine routine) {
    RoutineRun run;
    run.Restart(std::move(routine));
    return run;
}

void Component::StopRoutines() {
    while (!routines.empty()) detail::Stop(routines.back());
}

const ComponentClass* ComponentClass::Find(std::string_view name) {
    auto found = Classes().find(name);
    return found == Classes().end() ? nullptr : found->second;
}

std::vector<std::string> ComponentClass::Names() {
    std::vector<std::string> names;
    for (const auto& [name, type] : Classes()) names.emplace_back(name);
    return names;
}

namespace detail {

// The first class of a name stays, and a second one gives false. The key is a view, so the name
// has to outlive the register.
bool AddClass(const ComponentClass& type) { return Classes().emplace(type.name, &type).second; }

const ComponentClass& ClassOf(const ComponentClass* type) {
    if (!type) throw std::logic_error("a component's class has no REGISTER in its .cpp");
    return *type;
}

void ReadClass(const Type&, const Json& from, void* to) {
    if (from.IsNull()) return;
    if (!from.IsText()) return Expected("the name of a component", from);
    const ComponentClass* found = ComponentClass::Find(from.Text());
    if (!found) return NoSuch("component", from.Text(), ComponentClass::Names(), from);
    *static_cast<const ComponentClass**>(to) = found;
}

void WriteClass(const Type&, JsonWriter& to, const void* from) {
    const auto* type = *static_cast<const ComponentClass* const*>(from);
    type ? to.Text(type->name) : to.Null();
}

}  // namespace detail
}  // namespace engine
