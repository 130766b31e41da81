#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Components by their exact class; the first of a class wins. Asking for a base class finds nothing.
template <class Base> class ClassMap {
public:
    bool Add(Base& one) {
        if (Find(one.Class())) return false;
        all.push_back({&one.Class(), one});
        return true;
    }

    Base* Find(const ComponentClass& type) const {
        for (auto& [known, one] : all)
            if (known == &type) return one.Get();
        return nullptr;
    }

    template <class T> T* Get() const {
        const ComponentClass* type = detail::classOf<T>;  // none: no content can hold such a thing
        return type ? static_cast<T*>(Find(*type)) : nullptr;
    }

private:
    std::vector<std::pair<const ComponentClass*, Ref<Base>>> all;
};

}  // namespace com::brenk::merge_game
