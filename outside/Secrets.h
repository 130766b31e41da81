#pragma once

#include "outside/Door.h"

namespace outside {

// What opens an account: the device's id, sign-in codes, push tokens. They stand nowhere else: in no setting, no log,
// no record of the cloud. `Settings::DeleteAll` leaves them alone.
class Secrets : public Referable {
public:
    static Secrets& Get();
    virtual std::string Read(const std::string& name) = 0;  // empty: there is none
    virtual void Write(const std::string& name, const std::string& text) = 0;
    virtual void Delete(const std::string& name) = 0;

    std::string DeviceId();              // made at the first question
    static std::string Make(int bytes);  // chance that nobody can guess, in hex digits
};

}  // namespace outside
