/*
 * Runs an event's authored calls in their order, then the callbacks added by code, and can point
 * the authored ones at the twins of their objects.
 */
#include "engine/data/Operations.h"

#include "engine/objects/Component.h"

namespace engine {

void AuthoredEvent::Call() const {
    const auto now = *this;  // a call may change or destroy what holds this event
    for (const OneCall& call : now.calls)
        if (Component* on = call.on.Get()) RunStep(call.operation->name, [&] { call.operation->call(*on, call.with); });
    now.added.Raise();
}

void AuthoredEvent::WriteTo(JsonWriter& to) const { to.Null(); }

void AuthoredEvent::Rebind(const Twins& twins) {
    for (OneCall& call : calls) {
        if (!call.on) continue;
        // Without a twin the reference stays as it is. The cast is unchecked: a component's twin
        // must be a component.
        if (Referable* twin = twins.TwinOf(*call.on)) call.on = static_cast<Component*>(twin);
        for (Argument& argument : call.with)
            if (argument.object)
                if (Referable* twin = twins.TwinOf(*argument.object)) argument.object = static_cast<GameObject*>(twin);
    }
}

}  // namespace engine
