#pragma once

#include <memory>

#include "engine/waits/Callback.h"

namespace engine {

// Hears of things for a while. What is called back through it falls silent when it is closed, or gone:
//   AreaManager::Instance->RegisterOnItemClick(ear.For(this, &Lesson::OnClick));
class Ear {
public:
    template <class Host, class Class, class... Args>
    CallbackWith<Args...> For(Host* host, void (Class::*operation)(Args...)) {
        if (!open) open = std::make_unique<Referable>();
        return {open.get(), [=](Args... args) { (host->*operation)(args...); }};
    }
    void Close() { open.reset(); }

private:
    std::unique_ptr<Referable> open;
};

}  // namespace engine
