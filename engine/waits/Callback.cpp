#include "engine/waits/Callback.h"

#include "engine/app/Log.h"

namespace engine::detail {

void LogEndedStep(const std::string& what) {
    try {
        throw;
    } catch (const std::exception& error) {
        LogError(Text(what, " ended early: ", error.what()));
    } catch (...) {
        LogError(Text(what, " ended early"));
    }
}

}  // namespace engine::detail
