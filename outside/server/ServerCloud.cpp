/*
 * Turns what the game wants of a player's account into requests to the server, and the replies
 * into outcomes. A login goes through `Enter` to `OnLogin`, which keeps the player's path, his
 * session and the request that let him in. Reading and changing his object rest on these three, so
 * a login must have succeeded before. Changes go through `Change` as a PUT on that object, and
 * `AskAsPlayer` adds the session, or repeats the kept login when the server says that the session
 * is over.
 */
#include "outside/server/ServerCloud.h"

namespace outside {

namespace {

constexpr int kSessionIsOver = 209;
constexpr const char* kAboutPlayer = "updatedAt";  // every answer about him has it
const Json kGone = Json::Map{{"__op", "Delete"}};
const Json kOneMore = Json::Map{{"__op", "Increment"}, {"amount", 1}};

Json NameAndPassword(const std::string& code) {
    // "a:b:xyz" gives the name "a:b" and the password "xyz", so the part after the last colon
    // can't hold one itself.
    const size_t colon = code.rfind(':');  // a name may have some of its own
    if (colon == std::string::npos) return Json::Map{{"username", code}, {"password", ""}};
    return Json::Map{{"username", code.substr(0, colon)}, {"password", code.substr(colon + 1)}};
}

// The server's clock speaks of Greenwich.
std::optional<DateTime> ReadTime(const Json& text) {
    DateTime time;
    if (!DateTime::FromText(text.Text(), time)) return {};
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    return time + TimeSpan::Seconds(double(local.tm_gmtoff));
}

}  // namespace

// --- Who it is ---

Server::Request ServerCloud::LogIn(const std::string& code) { return {"login", "POST", NameAndPassword(code)}; }
Server::Request ServerCloud::MakeAccount(const std::string& code) { return {"users", "POST", NameAndPassword(code)}; }

void ServerCloud::LogInWithDevice(const std::string& deviceId, Answer<Login> answer) {
    const Json device = Json::Map{{"anonymous", Json::Map{{"id", deviceId}}}};
    Enter({"users", "POST", Json::Map{{"authData", device}}}, answer);
}

void ServerCloud::LogInWithCode(const std::string& code, bool mayCreate, Answer<Login> answer) {
    const auto take = [=, this](const Outcome& outcome, const Login& found) {
        // A wrong password gets here too. With `mayCreate` the account is then asked for all the
        // same, the server refuses the name as taken, and that refusal is what the caller hears.
        if (outcome.code != kNotFound) return answer(outcome, found);
        if (!mayCreate) return answer({kNoSuchAccount, outcome.message}, found);
        Enter(MakeAccount(code), answer);
    };
    Enter(LogIn(code), {this, take});
}

void ServerCloud::Enter(const Server::Request& request, const Answer<Login>& answer) {
    Server::Get().Ask(request, {this, [=, this](const Server::Reply& reply) { OnLogin(request, reply, answer); }});
}

void ServerCloud::OnLogin(const Server::Request& request, const Server::Reply& reply, const Answer<Login>& answer) {
    if (const Outcome outcome = reply.HowItWent("sessionToken"); !outcome) return answer(outcome, {});
    const Json found = reply.Read();
    Login who;
    who.playerId = who.entityId = found["objectId"].Text();
    who.isNew = reply.status == Server::kCreated;
    FromJson(found["records"], who.records);
    who.version = found["version"].Whole();
    who.lastLogin = ReadTime(found["updatedAt"]);
    // Set only after a login that succeeded, so a failed one leaves the former player and session
    // in use. It has to come before `answer`: `AskAsPlayer` takes the new session from here when
    // it is called back.
    player = "users/" + who.playerId;
    session = found["sessionToken"].Text();
    login = request;
    answer({}, who);
}

// When the player's session is over, he comes in as before, and asks again.
void ServerCloud::AskAsPlayer(Server::Request request, const OnReply& answer) {
    request.session = session;
    const auto take = [=, this](const Server::Reply& reply) {
        // The second try is only for a session that is still the current one. After another login
        // in the meantime `login` may be someone else's, while the path in `request` still names
        // the old player, so the caller gets the reply as it is.
        if (reply.HowItWent(kAboutPlayer).code != kSessionIsOver || request.session != session) return answer(reply);
        const auto again = [=, this](const Outcome& outcome, const Login&) {
            if (!outcome) return answer(reply);
            Server::Request newer = request;
            newer.session = session;
            // Goes straight to the server and not through `AskAsPlayer`, so that a session refused
            // once more is reported and doesn't start another round.
            Server::Get().Ask(newer, answer);
        };
        Enter(login, {this, again});
    };
    Server::Get().Ask(request, {this, take});
}

void ServerCloud::UnlinkDevice(Answer<> answer) {
    Change(Json::Map{{"authData", Json::Map{{"anonymous", nullptr}}}}, answer);
}

void ServerCloud::SetName(const std::string& name, Answer<> answer) {
    Change(Json::Map{{"displayName", name}}, answer);
}

void ServerCloud::RegisterPush(const std::string& token, const std::string&, Answer<> answer) {
    Change(Json::Map{{"pushToken", token}}, answer);
}

// --- What he has ---

void ServerCloud::Change(const Json& changes, const OnReply& answer) { AskAsPlayer({player, "PUT", changes}, answer); }
void ServerCloud::Change(const Json& changes, const Answer<>& answer) {
    Change(changes, OnReply{this, [=](const Server::Reply& reply) { answer(reply.HowItWent(kAboutPlayer)); }});
}

void ServerCloud::Write(const Changes& changes, std::optional<int64_t> seen, Answer<int64_t> answer) {
    if (const Outcome outcome = CheckNumber(changes.size()); !outcome)
        return AnswerLater({this, [=] { answer(outcome, 0); }});
    Json request = Json::Map{{"version", kOneMore}};
    if (seen) request["seen"] = *seen;  // the server compares it
    // The dot makes the key a path into the player's `records`, so those not named here stay as
    // they are. A key "a" without a text becomes "records.a" with `kGone`, which removes it.
    for (const auto& [key, text] : changes) request["records." + key] = text ? Json(*text) : kGone;
    const auto take = [=](const Server::Reply& reply) {
        answer(reply.HowItWent("version"), reply.Read()["version"].Whole());
    };
    Change(request, OnReply{this, take});
}

void ServerCloud::GetObjects(Answer<Texts> answer) {
    const auto take = [=](const Server::Reply& reply) {
        Texts objects;
        FromJson(reply.Read()["objects"], objects);
        // Judged by `kAboutPlayer` and not by "objects", so that a player who has no objects yet
        // gets an empty list and no error.
        answer(reply.HowItWent(kAboutPlayer), objects);
    };
    AskAsPlayer({player + "?keys=objects"}, {this, take});
}

void ServerCloud::SetObject(const std::string& name, const std::optional<std::string>& text, Answer<> answer) {
    Change(Json::Map{{"objects." + name, text ? Json(*text) : kGone}}, answer);
}

void ServerCloud::SetStatistics(const OrderedMap<std::string, int>& numbers, Answer<> answer) {
    Json changes;
    for (const auto& [name, number] : numbers) changes["statistics." + name] = number;
    Change(changes, answer);
}

}  // namespace outside
