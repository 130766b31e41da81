#pragma once

#include <optional>

#include "outside/Door.h"

namespace outside {

// Records that are decided away from the device, as JSON texts under their names. What was fetched counts from the next
// `Activate` on, also after a restart.
class RemoteSettings : public Referable {
public:
    static RemoteSettings& Get();

    virtual void Fetch(Answer<> answer) = 0;
    virtual void SetDefaults(Texts texts, Answer<> answer);
    void Activate(Answer<> answer);
    void ActivateAtNextStart();  // what came too late for this one

    bool Has(const std::string& name) { return Active().Has(name) || defaults.Has(name); }
    std::string Text(const std::string& name);  // what is active, else the default, with its dates filled in

protected:
    void Take(const Json& records);  // what a fetch has brought

private:
    Texts& Active();

    Texts defaults;
    std::optional<Texts> fetched;  // and not active yet
    std::optional<Texts> active;   // none until its file was read
};

}  // namespace outside
