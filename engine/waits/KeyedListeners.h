#pragma once

#include <memory>
#include <string>

#include "engine/data/OrderedMap.h"
#include "engine/waits/Callback.h"

namespace engine {

// Lists of callbacks, one for each key. While one is told, its listeners may register others under any key, or clear
// them all.
template <class... Args> class KeyedListeners {
public:
    void Add(const std::string& key, CallbackWith<Args...> callback) {
        auto& list = lists[key];
        if (!list) list = std::make_shared<Listeners<Args...>>();
        list->Add(std::move(callback));
    }
    void Remove(const std::string& key, const CallbackWith<Args...>& callback) {
        if (const auto list = lists.Get(key)) list->Remove(callback);
    }
    void Clear() {
        for (auto& [key, list] : lists) list->Clear();
        lists.clear();
    }
    void Raise(const std::string& key, Args... args) const {
        if (const auto list = lists.Get(key)) list->Raise(args...);
    }

private:
    OrderedMap<std::string, std::shared_ptr<Listeners<Args...>>> lists;
};

}  // namespace engine
