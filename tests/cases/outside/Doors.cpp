#include <chrono>
#include <cmath>
#include <filesystem>
#include <fstream>
#include <thread>

#include "game/core/scenes/LoadingView.h"
#include "game/services/gates/GateViews.h"
#include "game/services/login/LoginView.h"
#include "outside/Ads.h"
#include "outside/Purchases.h"
#include "outside/Review.h"
#include "outside/Secrets.h"
#include "outside/SignIn.h"
#include "outside/local/Database.h"
#include "outside/local/LocalNotices.h"
#include "outside/local/Serve.h"
#include "outside/local/Sheet.h"
#include "outside/server/Server.h"
#include "tests/runner/Words.h"

// Words for what stands outside: what is to go wrong there, and what has come of it.
using namespace outside;
using com::brenk::merge_game::LoadingView;
using com::brenk::merge_game::LoginView;
using com::brenk::merge_game::TermsOfServiceView;

namespace {

// What the doors have answered last, for cases that knock at them without the game.
struct Knocker : Referable {
    Outcome outcome;
    Json answer;
    bool isAnswered = true;
    std::string film;  // what was told of it, by number

    void Take(const Outcome& how, Json what = {}) {
        outcome = how;
        answer = std::move(what);
        isAnswered = true;
    }
};
Knocker& Here() {
    static Knocker knocker;
    return knocker;
}

// Asks and goes on; a case waits or looks with steps of its own.
template <class... Result, class Ask, class Say> void Knock(Ask ask, Say say) {
    Here().isAnswered = false;
    ask(Answer<Result...>{
        &Here(), [=](const Outcome& outcome, const Result&... result) { Here().Take(outcome, say(result...)); }});
}
Json Well() { return true; }

// Each case has players of its own, also on a server that all cases use.
std::string Own(const std::string& name) {
    return name + std::filesystem::path(Database::Folder()).parent_path().filename().string();
}

void LogIn(const Json& with) {
    const auto say = [](const Login& login) {
        return Json(Json::Map{{"new", login.isNew}, {"version", login.version}, {"records", ToJson(login.records)}});
    };
    Knock<Login>(
        [&](const Answer<Login>& answer) {
            if (with["device"].IsText()) return Cloud::Get().LogInWithDevice(Own(with["device"].Text()), answer);
            const bool mayCreate = with["code"].IsText();
            const std::string name = with[mayCreate ? "code" : "known code"].Text();
            Cloud::Get().LogInWithCode(Own(name) + ":a secret", mayCreate, answer);
        },
        say);
}

Json Version(int64_t version) { return Json(version); }

void Upload(const Json& records) {
    Changes changes;
    FromJson(records, changes);
    Knock<int64_t>([&](const auto& answer) { Cloud::Get().Write(changes, std::nullopt, answer); }, Version);
}

void TakeAway(const Json& keys) {
    Json changes = Json::Map{};
    for (const Json& key : keys.AsList()) changes[key.Text()] = nullptr;
    Upload(changes);
}

void KeepObject(const Json& object) {
    const auto text = object[1].IsNull() ? std::nullopt : std::optional(object[1].Text());
    Knock([&](const auto& answer) { Cloud::Get().SetObject(object[0].Text(), text, answer); }, Well);
}

void Buy(const Json& product) {
    const auto say = [](const Receipt& receipt) { return Json(receipt.product); };
    Knock<Receipt>([&](const auto& answer) { Purchases::Get().Buy(product.Text(), answer); }, say);
}

void SignInHere(const Json&) {
    Knock<Person>([](const auto& answer) { SignIn::Get().Ask(answer); },
                  [](const Person& who) { return Json(who.name); });
}

// --- With a server ---

bool HasServer() { return !Server::Address().empty(); }

// A server needs real time, which the game's clock can't shorten: until it has answered, the game stands still. Whoever
// plays with a server agrees to its terms.
void BearWithServer() {
    if (!HasServer()) return;
    while (Server::Get().IsBusy()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    auto* terms = Scenes::First<TermsOfServiceView>();
    if (terms && terms->IsActive()) terms->OnAgreeButtonClick();
}

bool IsLetIn() {
    const auto* loading = Scenes::First<LoadingView>();
    return !HasServer() || !loading || !loading->IsActive();
}

// Says who plays: by one of the buttons, or by a name and a password where there is a server. A name that the server
// doesn't know gets an account.
void SayWhoPlays(const Json& who) {
    const auto press = [](const char* button) {
        player::Tap(player::PointOf(button));
        player::Play(0.5f);
    };
    if (!HasServer()) return press(who.Text().c_str());
    constexpr const char* kPassword = "a long secret";
    player::Type("PlayerName", Own(who.Text()));
    player::Type("Password", kPassword);
    press("LogIn");
    if (!Scenes::First<Sheet>()) return;
    player::Type("Password", kPassword);
    press("New");
    player::Type("Password", kPassword);
    press("Ok");
}

// Opens the login on the island, asks to sign in, and says who plays.
void SignInAs(const Json& who) {
    Scenes::First<LoginView>()->Show();
    player::Play(1);
    player::Tap(player::PointOf("Sign in"));
    player::Play(0.5f);
    SayWhoPlays(who);
}

void WatchFilm(const Json& unit) {
    Ads::Get().events.Add(
        {&Here(), [](const AdEvent& event) { Here().film += Text(Here().film.empty() ? "" : " ", int(event.what)); }});
    Ads::Get().Load(unit.Text());
    Delay(0.1f, {&Here(), [=] { Ads::Get().Show(unit.Text()); }});
}

// The finger is lifted in the frame in which the back key is pressed.
void TapAndGoBack(const Json& place) {
    player::Press(player::PointOf(place));
    Touches::InjectBack();
    player::Lift();
}

void Damage(const Json& file) {
    Database::Do("PRAGMA wal_checkpoint(TRUNCATE)");
    std::fstream(Database::Folder() + "/" + file.Text()) << "this is no database at all";
}

// {"code": 1001}, or what was answered: {"version": 2}.
void ExpectAnswer(const Json& expected) {
    if (!Here().isAnswered) return Complain("nothing was answered");
    if (!expected["code"].IsNull()) return Expect("the outcome", expected["code"], Here().outcome.code);
    if (!Here().outcome) return Complain(Text("it failed: ", Here().outcome.message));
    Expect("the answer", expected, Here().answer);
}

// These requests were made, in this order; there may be others in between.
void ExpectAsked(const Json& expected) {
    std::ifstream file(Database::Folder() + "/asked.log");
    size_t next = 0;
    const auto& requests = expected.AsList();
    for (std::string line; next < requests.size() && std::getline(file, line);) {
        const Json asked = Json::Parse(line);
        const Json& wanted = requests[next];
        const std::string& what = wanted.IsText() ? wanted.Text() : wanted[0].Text();
        if (asked["asked"].Text() == what && (wanted.IsText() || asked["about"] == wanted[1])) ++next;
    }
    if (next < requests.size())
        Differs("what was asked outside", expected,
                Text(next, " of them in ", ReadFile(Database::Folder() + "/asked.log").value_or("")));
}

// None of these texts stands in any request so far.
void ExpectNeverAsked(const Json& unwanted) {
    const std::string all = ReadFile(Database::Folder() + "/asked.log").value_or("");
    for (const Json& text : unwanted.AsList())
        if (all.find(text.Text()) != all.npos) Complain(Text("was asked outside: ", text.Text()));
}

// --- What opens an account stands nowhere but among the secrets ---

std::string LogFile() { return Database::Folder() + "/log"; }

void KeepLog(const Json&) {
    if (!std::freopen(LogFile().c_str(), "a", stderr)) Complain("the log can't be kept");
}

void ExpectNoSecrets(const Json&) {
    constexpr size_t kTold = 30;  // the beginning of the device's id is no secret
    Settings::Flush();
    std::fflush(stderr);
    Texts places;
    for (const std::string& file : {LogFile(), Database::Folder() + "/asked.log", Settings::Folder() + "/settings"})
        places[file] = ReadFile(file).value_or("");
    for (const char* table : {"records", "objects"})
        for (const auto& row : Database::Do(Text("SELECT text FROM ", table))) places[table] += row[0];
    for (const char* name : {"device id", "GOOGLEAccessToken", "push token"}) {
        const std::string secret = Secrets::Get().Read(name);
        if (secret.size() <= kTold) Complain(Text("nobody has made a ", name));
        for (const auto& [place, text] : places)
            if (text.empty() || text.find(secret.substr(0, kTold + 1)) != text.npos)
                Complain(Text("the ", name, " stands in ", place));
    }
}

// The player puts the phone away, and takes it out again.
void Leave(const Json&) {
    player::Play(0.001f);
    App::Pause(true);
}
void ComeBack(const Json&) { App::Pause(false); }

// The names of the notices, and in how many minutes each comes: {"Reminder dish": 30}.
void ExpectNotices(const Json& expected) {
    Json::Map minutes;
    for (const Notice& notice : LocalNotices::Scheduled())
        minutes[notice.name] = int(std::lround((notice.at - Clock::Now()).TotalMinutes()));
    Expect("the notices", expected, minutes);
}

const AddWords kWords({
    .before = {{"order", GiveOrders},
               {"keep log", KeepLog},
               {"device id", [](const Json& id) { Secrets::Get().Write("device id", id.Text()); }},
               {"server", [](const Json& address) { setenv("SERVER", address.Text().c_str(), 1); }}},
    .steps = {{"order", GiveOrders},
              {"log in", LogIn},
              {"upload", Upload},
              {"take away", TakeAway},
              {"keep object", KeepObject},
              {"buy", Buy},
              {"sign in", SignInHere},
              {"who plays", SayWhoPlays},
              {"sign in as", SignInAs},
              {"film", WatchFilm},
              {"review", [](const Json&) { Knock([](const auto& answer) { Review::Get().Show(answer); }, Well); }},
              {"tap and go back", TapAndGoBack},
              {"leave", Leave},
              {"come back", ComeBack},
              {"in front", [](const Json& isIt) { Device::onFocus(isIt.Bool()); }},
              {"damage", Damage}},
    .expectations = {{"answer", ExpectAnswer},
                     {"asked", ExpectAsked},
                     {"never asked", ExpectNeverAsked},
                     {"no secrets", ExpectNoSecrets},
                     {"film", [](const Json& expected) { Expect("the film", expected, Here().film); }},
                     {"notices", ExpectNotices}},
    .ready = {IsLetIn},
    .everyFrame = {BearWithServer},
});

}  // namespace
