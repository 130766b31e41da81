#pragma once

#include <compare>
#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

namespace engine {

// A call through a reference whose object is gone. The engine ends the running step with one line in the log.
struct AbsentReference : std::logic_error {
    explicit AbsentReference(const char* caller);  // the signature of a template, which names the type
};

// Anything that others may keep a `Ref` to.
class Referable {
public:
    Referable() : slot(TakeSlot(this)) {}
    Referable(const Referable&) : Referable() {}
    Referable& operator=(const Referable&) { return *this; }
    virtual ~Referable() { BecomeAbsent(); }

protected:
    // From here on every reference to this reads as absent.
    void BecomeAbsent();

private:
    friend class AnyRef;
    struct Slot {
        Referable* object = nullptr;
        uint32_t turn = 1;
    };

    static uint32_t TakeSlot(Referable* object);
    static constexpr uint32_t kNoSlot = ~0u;
    static inline std::vector<Slot>& slots = *new std::vector<Slot>();  // outlives every static reference

    uint32_t slot;
};

// What all references have in common: they know whether their object is still there.
class AnyRef {
public:
    AnyRef() = default;
    explicit AnyRef(const Referable* object) {
        if (!object || object->slot == Referable::kNoSlot) return;
        slot = object->slot;
        turn = Referable::slots[slot].turn;
    }

    Referable* GetAny() const {
        if (!turn) return nullptr;
        const auto& at = Referable::slots[slot];
        return at.turn == turn ? at.object : nullptr;
    }
    explicit operator bool() const { return GetAny(); }
    friend bool operator==(const AnyRef& a, const AnyRef& b) { return a.GetAny() == b.GetAny(); }

private:
    uint32_t slot = 0;
    uint32_t turn = 0;
};

// A checked reference: it reads as absent once its object is destroyed.
template <class T> class Ref : public AnyRef {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : AnyRef(object), object(object) {}
    Ref(T& object) : Ref(&object) {}
    template <class U>
    requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>) Ref(const Ref<U>& other) : Ref(other.Get()) {}

    T* Get() const { return GetAny() ? object : nullptr; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* there = Get()) return *there;
        throw AbsentReference(__PRETTY_FUNCTION__);
    }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
    friend bool operator==(const Ref& a, std::nullptr_t) { return !a.Get(); }

private:
    T* object = nullptr;
};

}  // namespace engine
