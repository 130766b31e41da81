/*
 * Words the log lines for steps that ended by an exception, and names the component they belong
 * to.
 */
#include "engine/waits/Callback.h"

#include "engine/app/Log.h"
#include "engine/objects/GameObject.h"

namespace engine::detail {

void LogEndedStep(const std::string& what) {
    try {
        // Rethrows the exception in hand to learn its type; with none in hand, this ends the
        // program.
        throw;
    } catch (const std::exception& error) {
        LogError(Text(what, " ended early: ", error.what()));
    } catch (...) {
        LogError(Text(what, " ended early"));
    }
}

std::string NameOf(const char* what, const Referable* owner) {
    const auto* component = dynamic_cast<const Component*>(owner);
    return component ? Text(what, " of ", component->Class().name, " in \"", component->object.name, "\"") : what;
}

}  // namespace engine::detail
