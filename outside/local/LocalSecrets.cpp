/*
 * Holds the secrets in memory and writes all of them to secrets.json at a change.
 */
#include "outside/local/LocalSecrets.h"

#include "outside/KeepFile.h"

namespace outside {

Texts& LocalSecrets::All() {
    const std::string path = Settings::Folder() + "/secrets.json";
    // Another settings folder means another file, so what was read before is dropped.
    if (file == path) return secrets;
    file = path;
    secrets.clear();
    if (const auto text = ReadFile(path)) FromText(*text, secrets);
    return secrets;
}

void LocalSecrets::Write(const std::string& name, const std::string& text) {
    All()[name] = text;
    Save();
}

void LocalSecrets::Delete(const std::string& name) {
    if (All().Remove(name)) Save();
}

// `file` is set by All, which must have run before.
void LocalSecrets::Save() const {
    if (!KeepFile(file, ToText(secrets))) LogError("the device's secrets can't be put on disk");
}

}  // namespace outside
