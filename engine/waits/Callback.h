#pragma once

#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/app/SlowFrames.h"
#include "engine/objects/Ref.h"

namespace engine {

namespace detail {
void LogEndedStep(const std::string& what);                    // called from within a catch
std::string NameOf(const char* what, const Referable* owner);  // 'a callback of Shop in "Corner"'
}  // namespace detail

// Runs one step of the game's code: an exception ends that step with one line in the log, and the game goes on.
// `describe` is asked only where its words are needed.
template <class Describe, class Step> void RunStep(Describe&& describe, Step&& step) {
    const SlowFrames::Part part(describe);
    try {
        step();
    } catch (...) {
        if constexpr (std::is_invocable_v<Describe>)
            detail::LogEndedStep(describe());
        else
            detail::LogEndedStep(describe);
    }
}

// Something to call later. It falls silent once its object is destroyed.
//   {this, &Shop::OnBought}   has an identity: a newly made one equals the registered one
//   {this, [=] { ... }}       carries data and equals nothing else
template <class... Args> class CallbackWith {
public:
    CallbackWith() = default;
    CallbackWith(std::nullptr_t) {}

    template <class Host, class Class, class Result, class... Taken>
    requires std::is_base_of_v<Class, Host> CallbackWith(Host* host, Result (Class::*operation)(Taken...))
        : owner(host) {
        const Bound<Class, Result, Taken...> made{host, operation};
        static_assert(sizeof(made) == sizeof(bound));
        std::memcpy(bound, &made, sizeof(made));
        invoke = &Bound<Class, Result, Taken...>::Call;
    }

    template <class Step>
    requires(std::is_invocable_v<Step&, Args...> && !std::is_member_pointer_v<Step>)
        CallbackWith(const Referable* host, Step step)
        : owner(host), carried(std::make_shared<std::function<void(Args...)>>(std::move(step))) {
        invoke = [](const CallbackWith& self, Args... args) {
            auto alive = self.carried;
            (*alive)(args...);
        };
    }

    explicit operator bool() const { return invoke && owner; }

    // Does nothing when it is empty or its object is gone. What it throws is logged, never handed on.
    void operator()(Args... args) const {
        if (!*this) return;
        auto self = *this;  // the callback may replace itself while it runs
        RunStep([&] { return detail::NameOf("a callback", self.owner.GetAny()); }, [&] { self.invoke(self, args...); });
    }

    friend bool operator==(const CallbackWith& a, const CallbackWith& b) {
        return a.invoke == b.invoke && a.carried == b.carried && a.owner == b.owner &&
               std::memcmp(a.bound, b.bound, sizeof(a.bound)) == 0;
    }

private:
    template <class Class, class Result, class... Taken> struct Bound {
        Class* on;
        Result (Class::*operation)(Taken...);

        static void Call(const CallbackWith& self, Args... args) {
            Bound to;
            std::memcpy(&to, self.bound, sizeof(to));
            (to.on->*to.operation)(args...);
        }
    };

    AnyRef owner;
    void (*invoke)(const CallbackWith&, Args...) = nullptr;
    alignas(void*) char bound[3 * sizeof(void*)] = {};
    std::shared_ptr<std::function<void(Args...)>> carried;
};

using Callback = CallbackWith<>;

// An ordered list of callbacks. Each stands in it once, and is forgotten after its object is gone.
template <class... Args> class Listeners {
public:
    void Add(CallbackWith<Args...> callback) {
        if (list.size() == list.capacity() && !raising) std::erase_if(list, [](auto& one) { return !one; });
        if (Find(callback) == list.size()) list.push_back(std::move(callback));
    }
    void Remove(const CallbackWith<Args...>& callback) {
        if (auto at = Find(callback); at < list.size()) list.erase(list.begin() + long(at));
    }
    void Clear() { list.clear(); }
    bool IsEmpty() const { return list.empty(); }

    // Walks by index and reads the length anew: one added meanwhile is called too; after one that removes itself, the
    // next misses this turn.
    void Raise(Args... args) const {
        ++raising;
        for (size_t i = 0; i < list.size(); ++i) list[i](args...);
        --raising;
    }
    void operator()(Args... args) const { Raise(args...); }

private:
    size_t Find(const CallbackWith<Args...>& callback) const {
        size_t at = 0;
        while (at < list.size() && !(list[at] == callback)) ++at;
        return at;
    }

    std::vector<CallbackWith<Args...>> list;
    mutable int raising = 0;
};

}  // namespace engine
