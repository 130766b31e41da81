#pragma once

#include "engine/data/Fields.h"
#include "engine/waits/Callback.h"

namespace engine {

class Component;

// A fixed argument of an authored call: a plain value, or an object of the same file.
struct Argument {
    Json value;
    Ref<GameObject> object;
};

// A public operation of a component that content may call by its name.
struct Operation {
    const char* name;
    void (*call)(Component& on, const std::vector<Argument>& with);
    int argumentCount;
};

// What happens at a click or another authored moment: calls in their order, written as
//   "click": "OnYesButtonClick"                                    on the nearest object above that names it
//   "click": ["Show", 3]                                           with fixed arguments
//   "click": {"on": "Sun", "call": ["Wobble", 2]}                  on a named object
//   "click": {"calls": ["Hide", ["Play", "Tap"]]}                  several
class AuthoredEvent {
public:
    void Call() const;
    void operator()() const { Call(); }
    bool IsEmpty() const { return calls.empty() && added.IsEmpty(); }

    // Callbacks made by code come after the authored ones.
    void Add(Callback callback) { added.Add(std::move(callback)); }

    void ReadFrom(const Json& from);  // engine/objects/Tree.cpp
    void WriteTo(JsonWriter& to) const;
    void Rebind(const Twins& twins);

private:
    struct OneCall {
        Ref<Component> on;
        const Operation* operation;
        std::vector<Argument> with;
    };
    void ReadCall(const Json& from);
    static Argument ReadArgument(const Json& from);

    std::vector<OneCall> calls;
    Listeners<> added;
};

namespace detail {

template <class T> struct ArgumentFor {
    static T Take(const Argument& from) {
        if constexpr (std::is_same_v<T, bool>)
            return from.value.Bool();
        else if constexpr (std::is_integral_v<T>)
            return T(from.value.Whole());
        else if constexpr (std::is_floating_point_v<T>)
            return T(from.value.Number());
        else if constexpr (std::is_enum_v<T>) {
            T value{};
            FromJson(from.value, value);
            return value;
        } else
            return T(from.value.Text());
    }
};
template <class T> struct ArgumentFor<Ref<T>> {
    static Ref<T> Take(const Argument& from) { return from.object ? PartOf<T>(*from.object) : nullptr; }
};

// Collects what a class's OPERATIONS names.
class OperationCollector {
public:
    explicit OperationCollector(std::vector<Operation>& into) : into(into) {}

    template <auto operation> void Add(const char* name) { Add(name, Caller<operation>{}, operation); }

private:
    template <auto operation> struct Caller {};

    template <auto operation, class Class, class Result, class... Taken>
    void Add(const char* name, Caller<operation>, Result (Class::*)(Taken...)) {
        auto call = [](Component& on, const std::vector<Argument>& with) {
            size_t next = 0;
            std::tuple<std::remove_cvref_t<Taken>...> taken{
                ArgumentFor<std::remove_cvref_t<Taken>>::Take(with[next++])...};
            std::apply([&](auto&... each) { (static_cast<Class&>(on).*operation)(each...); }, taken);
        };
        into.push_back({name, call, int(sizeof...(Taken))});
    }

    std::vector<Operation>& into;
};

template <class T> void ListOperationsOf(OperationCollector& list) {
    if constexpr (requires { requires std::is_same_v<decltype(&T::OwnOperations), void (T::*)()>; })
        T::template ListOperations<T>(list);
    if constexpr (!std::is_void_v<typename T::FieldsBegin>) ListOperationsOf<typename T::FieldsBegin>(list);
}

template <class T> const std::vector<Operation>& OperationsOf() {
    static const std::vector<Operation> operations = [] {
        std::vector<Operation> found;
        OperationCollector list(found);
        ListOperationsOf<T>(list);
        return found;
    }();
    return operations;
}

}  // namespace detail
}  // namespace engine
