#pragma once

#include "outside/Door.h"

namespace outside {

struct Person {
    std::string code;  // opens the account in the cloud: a secret
    std::string name, picture;
};

// Knows who plays, on whichever device.
class SignIn : public Referable {
public:
    static SignIn& Get();
    virtual void Ask(Answer<Person> answer) = 0;  // without a question where this device has signed in before
    virtual bool KnowsPlayer() const = 0;         // this device has signed in, and nobody has signed out since
    virtual void SignOut() = 0;
};

}  // namespace outside
