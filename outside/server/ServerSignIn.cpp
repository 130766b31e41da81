#include "outside/server/ServerSignIn.h"

#include <crypt.h>

#include <cctype>

#include "outside/Secrets.h"
#include "outside/server/ServerCloud.h"

namespace outside {

namespace {

constexpr int kNameIsTaken = 202;
constexpr const char* kName = "account name";
constexpr const char* kCode = "account code";

// What opens the account. The password itself stays with the player: nobody can work it out from this, neither on the
// device nor on the server. The code is the same on all his devices, also where a keyboard writes his name with a
// capital (from A to Z).
std::string CodeOf(std::string name, const std::string& password) {
    constexpr size_t kSalt = 32;
    constexpr unsigned long kEffort = 5;  // a hundredth of a second; another number is another code
    for (char& letter : name) letter = char(std::tolower(static_cast<unsigned char>(letter)));
    std::string salt = "merge-game " + name;
    salt.resize(kSalt, '.');
    char setting[CRYPT_GENSALT_OUTPUT_SIZE];
    const auto work = std::make_unique<crypt_data>();
    const char* locked = nullptr;
    if (crypt_gensalt_rn("$y$", kEffort, salt.data(), int(kSalt), setting, sizeof setting))
        locked = crypt_rn(password.c_str(), setting, work.get(), sizeof(crypt_data));
    if (!locked) throw std::runtime_error("the password can't be locked");
    const std::string text = locked;
    return name + ":" + text.substr(text.rfind('$') + 1);
}

const char* Why(const Outcome& outcome) {
    if (outcome.code == ServerCloud::kNotFound) return "Wrong password";
    if (outcome.code == kNameIsTaken) return "Name is taken";
    return "Server is silent";
}

}  // namespace

void ServerSignIn::Ask(Answer<Person> answer) {
    const std::string code = Secrets::Get().Read(kCode);
    if (code.empty()) return AskName({}, "Who plays note", answer);
    AnswerLater({this, [=] { answer({}, {code, Secrets::Get().Read(kName), "player"}); }});
}

bool ServerSignIn::KnowsPlayer() const { return !Secrets::Get().Read(kCode).empty(); }

void ServerSignIn::SignOut() {
    Secrets::Get().Delete(kName);
    Secrets::Get().Delete(kCode);
}

void ServerSignIn::AskName(const std::string& name, const char* note, const Answer<Person>& answer) {
    const auto take = [=, this](const std::string& button) { OnName(button, answer); };
    sheet = Sheet::Show("outside/SignIn", {this, take});
    sheet->Say("Page/Panel/Note", note);
    Field("Page/Panel/PlayerName").Write(name);
}

void ServerSignIn::OnName(const std::string& button, const Answer<Person>& answer) {
    constexpr size_t kShortest = 8;
    if (button == "Cancel") return answer(Outcome::Failed("cancelled"), {});
    const std::string name = Field("Page/Panel/PlayerName").Written(),
                      password = Field("Page/Panel/Password").Written();
    if (name.empty() || password.size() < kShortest) return AskName(name, "Name and password rule", answer);
    if (button == "New") return AskAgain(name, password, answer);
    const std::string code = CodeOf(name, password);
    Enter(name, ServerCloud::LogIn(code), code, answer);
}

// A new player writes his password twice. Nobody can look it up for him, so a slip would lock him out.
void ServerSignIn::AskAgain(const std::string& name, const std::string& password, const Answer<Person>& answer) {
    const auto take = [=, this](const std::string& button) {
        if (button == "Cancel") return answer(Outcome::Failed("cancelled"), {});  // the sheet went with its scene
        if (button == "Back") return AskName(name, "Who plays note", answer);
        if (Field("Page/Panel/Password").Written() != password) return AskName(name, "Passwords differ", answer);
        const std::string code = CodeOf(name, password);
        Enter(name, ServerCloud::MakeAccount(code), code, answer);
    };
    sheet = Sheet::Show("outside/PasswordAgain", {this, take});
}

void ServerSignIn::Enter(const std::string& name, const Server::Request& request, const std::string& code,
                         const Answer<Person>& answer) {
    const auto take = [=, this](const Server::Reply& reply) {
        if (const Outcome outcome = reply.HowItWent("sessionToken"); !outcome)
            return AskName(name, Why(outcome), answer);
        Secrets::Get().Write(kName, name);
        Secrets::Get().Write(kCode, code);
        answer({}, {code, name, "player"});
    };
    Server::Get().Ask(request, {this, take});
}

}  // namespace outside
