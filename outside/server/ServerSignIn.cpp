/*
 * Finds out who plays: from the code kept in the device's secrets, or else from a name and a
 * password written on a sheet. `AskName` shows the sheet, `OnName` acts on its button, and `Enter`
 * tries codes on the server, after `AskAgain` if the player is new. Whatever fails leads back to
 * `AskName` with a note, so the caller hears only of success or of a cancelled sign-in. The
 * handlers read their fields through `sheet`, which is the one shown last.
 */
#include "outside/server/ServerSignIn.h"

#include "outside/Secrets.h"
#include "outside/server/AccountCodes.h"
#include "outside/server/ServerCloud.h"

namespace outside {

namespace {

constexpr int kNameIsTaken = 202;
constexpr const char* kName = "account name";
constexpr const char* kCode = "account code";

const char* Why(const Outcome& outcome) {
    if (outcome.code == ServerCloud::kNotFound) return "Wrong password";
    if (outcome.code == kNameIsTaken) return "Name is taken";
    return "Server is silent";
}

}  // namespace

void ServerSignIn::Ask(Answer<Person> answer) {
    const std::string code = Secrets::Get().Read(kCode);
    if (code.empty()) return AskName({}, "Who plays note", answer);
    // The stored code is handed on as it is; whether the server still takes it shows only at the
    // login.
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
    Enter(name, AccountCodes(name, password), &ServerCloud::LogIn, answer);
}

// A new player writes his password twice. Nobody can look it up for him, so a slip would lock him out.
void ServerSignIn::AskAgain(const std::string& name, const std::string& password, const Answer<Person>& answer) {
    const auto take = [=, this](const std::string& button) {
        if (button == "Cancel") return answer(Outcome::Failed("cancelled"), {});  // the sheet went with its scene
        if (button == "Back") return AskName(name, "Who plays note", answer);
        // `sheet` is the second one by now, so this reads the repeated password. The first is the
        // copy that the lambda holds.
        if (Field("Page/Panel/Password").Written() != password) return AskName(name, "Passwords differ", answer);
        Enter(name, {AccountCode(name, password)}, &ServerCloud::MakeAccount, answer);
    };
    sheet = Sheet::Show("outside/PasswordAgain", {this, take});
}

// Asks with one code after another until one lets the player in.
void ServerSignIn::Enter(const std::string& name, std::vector<std::string> codes, AskWith ask,
                         const Answer<Person>& answer) {
    // There must be at least one code. With two, a "not found" for the first asks again with the
    // second, and another one brings up "Wrong password". Other errors end the round at once,
    // whatever codes are left.
    const std::string code = codes.front();
    codes.erase(codes.begin());
    const auto take = [=, this](const Server::Reply& reply) {
        const Outcome outcome = reply.HowItWent("sessionToken");
        if (outcome.code == ServerCloud::kNotFound && !codes.empty()) return Enter(name, codes, ask, answer);
        if (!outcome) return AskName(name, Why(outcome), answer);
        // The name goes first: `Ask` and `KnowsPlayer` go by the code alone, so when that is
        // there, its name has been written too.
        Secrets::Get().Write(kName, name);
        Secrets::Get().Write(kCode, code);
        answer({}, {code, name, "player"});
    };
    Server::Get().Ask(ask(code), {this, take});
}

}  // namespace outside
