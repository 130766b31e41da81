#pragma once

#include "outside/SignIn.h"
#include "outside/local/Sheet.h"
#include "outside/server/Server.h"

namespace outside {

// Asks for a name and a password on a sheet, which comes back until the server knows them or the player gives up.
class ServerSignIn : public SignIn {
public:
    void Ask(Answer<Person> answer) override;
    bool KnowsPlayer() const override;
    void SignOut() override;

private:
    void AskName(const std::string& name, const char* note, const Answer<Person>& answer);
    void OnName(const std::string& button, const Answer<Person>& answer);
    void AskAgain(const std::string& name, const std::string& password, const Answer<Person>& answer);
    using AskWith = Server::Request (*)(const std::string& code);
    void Enter(const std::string& name, std::vector<std::string> codes, AskWith ask, const Answer<Person>& answer);
    TextField& Field(const char* name) const { return *sheet->object.Child(name)->Get<TextField>(); }

    Ref<Sheet> sheet;
};

}  // namespace outside
