/*
 * Answers for the outside services from the content, the orders, the database and the secrets of
 * this device. Calls with an Answer end in `Serve`, which logs them, applies what was ordered and
 * answers later; signing in and Show of the review first put up a sheet and get there when it
 * answers. Commands without an Answer, such as SignOut or Copy, are noted and carried out at once.
 */
#include "outside/local/LocalServices.h"

#include <SDL2/SDL.h>
#include <pwd.h>
#include <unistd.h>

#include "outside/Secrets.h"
#include "outside/local/CrashNote.h"
#include "outside/local/Database.h"
#include "outside/local/Serve.h"
#include "outside/local/Sheet.h"

namespace outside {

// --- Settings, network, content ---

void LocalRemoteSettings::Fetch(Answer<> answer) {
    // The work may capture by reference, since `Serve` runs it before returning; the answer alone
    // comes later.
    Serve(this, {"settings.Fetch", {}, true}, answer, [&] {
        Json::Map records = Content::Read("outside/RemoteSettings").AsMap();
        for (const Json& name : OrderFor("unplanned").AsList()) records.Remove(name.Text());
        // Added after the removal, so a record named in both orders is there, with the ordered
        // text.
        for (const auto& [name, record] : OrderFor("records").AsMap()) records[name] = record;
        Take(records);
    });
}

bool LocalNetwork::IsThere() { return !IsOffline(); }

void LocalNetwork::Head(const std::string& address, float, Answer<int> answer) {
    // This request isn't marked as needing the network, so "offline" still gives 200 and "cut off"
    // alone fails, though IsOffline is true for both.
    Serve(this, {"network.Head", address}, answer, [] {
        const bool isCutOff = OrderFor("network").Text() == "cut off";
        return isCutOff ? std::tuple(Outcome::Failed("cut off"), 0) : std::tuple(Outcome{}, 200);
    });
}

void LocalBundles::MissingBytes(const std::vector<std::string>& keys, Answer<int64_t> answer) {
    Serve(this, {"bundles.MissingBytes", ToJson(keys)}, answer, [&] {
        const Json missing = OrderFor("bundles");
        int64_t bytes = 0;
        for (const std::string& key : keys) bytes += missing[key].Whole();
        return std::tuple(Outcome{}, bytes);
    });
}

void LocalBundles::Download(const std::string& key, Answer<> answer) {
    Serve(this, {"bundles.Download", key, true}, answer, [&] {
        Json missing = OrderFor("bundles");
        // The order itself is changed, so MissingBytes counts 0 for this key from now on, even
        // after a restart. GiveOrders replaces the entry "bundles" as a whole, hence the other
        // keys are handed back with it.
        if (missing[key].Whole() > 0) missing[key] = 0, GiveOrders(Json::Map{{"bundles", missing}});
    });
}

// --- Who plays ---

namespace {

constexpr const char* kSignedIn = "signed in as";

std::string UserOfThisComputer() {
    const passwd* user = getpwuid(getuid());
    if (!user) return "Player";
    const std::string fullName = user->pw_gecos ? user->pw_gecos : "";  // "Ann Miller,,,"
    // Without a comma `find` gives npos, and the whole text is the name.
    const std::string name = fullName.substr(0, fullName.find(','));
    return name.empty() ? user->pw_name : name;
}

}  // namespace

Person LocalSignIn::Find(const std::string& name) {
    // A row that is already there stays, and the new code is thrown away. That is why the code is
    // read back: a known name keeps its first one.
    Database::Do("INSERT OR IGNORE INTO people VALUES(?, ?)", {name, Secrets::Make(16)});
    return {Database::Do("SELECT code FROM people WHERE name = ?", {name}).at(0)[0], name, "player"};
}

void LocalSignIn::Ask(Answer<Person> answer) {
    const std::string known = Secrets::Get().Read(kSignedIn);
    const auto take = [=, this](const std::string& name) {
        Serve(this, {"signIn.Ask", name, true}, answer, [&] {
            if (name == "Cancel") return std::tuple(Outcome::Failed("cancelled"), Person{});
            const Person person = Find(name);
            // Written after Find, so that nobody counts as signed in when the database throws.
            Secrets::Get().Write(kSignedIn, name);
            return std::tuple(Outcome{}, person);
        });
    };
    // Someone known isn't asked again. Offline the name may be empty, but then `Serve` doesn't run
    // the work, and Find never gets it.
    if (!known.empty() || IsOffline()) return take(known);
    const std::string user = UserOfThisComputer();
    Sheet& sheet = Sheet::Show("outside/WhoPlays",
                               {this, [=](const std::string& button) { take(button == "Me" ? user : button); }});
    if (auto* me = sheet.object.Child("Page/Panel/Me/Label")) me->Get<Label>()->text = user;  // a name is no term
}

bool LocalSignIn::KnowsPlayer() const { return !Secrets::Get().Read(kSignedIn).empty(); }

void LocalSignIn::SignOut() {
    NoteRequest({"signIn.SignOut"});
    Secrets::Get().Delete(kSignedIn);
}

// --- Messages, reports, reviews, links ---

void LocalPush::AskToken(Answer<std::string> answer) {
    Serve(this, {"push.AskToken", {}, true}, answer, [] {
        std::string token = Secrets::Get().Read("push token");
        // Made at the first request and kept, so the device has the same token afterwards.
        if (token.empty()) Secrets::Get().Write("push token", token = Secrets::Make(16));
        return std::tuple(Outcome{}, token);
    });
}
void LocalPush::Join(const std::string& topic) { NoteRequest({"push.Join", topic}); }
void LocalPush::Leave(const std::string& topic) { NoteRequest({"push.Leave", topic}); }

void LocalReports::Write(Service service, const std::string& name, const Texts& parameters) {
    // Indexed by the number of the Service, so the order here must be that of the enum, and a new
    // service needs its word here.
    constexpr const char* kServices[] = {"events", "design", "ads", "crashes", "loading"};
    Json::Map about{{"name", name}};
    for (const auto& [parameter, text] : parameters) about[parameter] = text;
    NoteRequest({Text("reports.", kServices[int(service)]), about});
}

void LocalReports::WatchForCrashes() {
    if (Settings::AreOnlyLookedAt()) return;
    const std::string note = Settings::Folder() + "/crash";
    if (const auto text = ReadFile(note)) Write(Service::Crashes, "crash", {{"text", *text}});
    // Removed once it is reported, or the next start would report the same crash again.
    // LeaveNoteOfCrashes then gets the same path for this run.
    std::remove(note.c_str());
    LeaveNoteOfCrashes(note);
}

void LocalReview::Prepare(Answer<> answer) {
    Serve(this, {"review.Prepare"}, answer, [] {});
}
void LocalReview::Show(Answer<> answer) {
    Sheet::Show("outside/Stars", {this, [=, this](std::string button) {
                                      // Whatever was pressed goes to the log; "Cancel" too is
                                      // answered as well done.
                                      Serve(this, {"review.Show", button}, answer, [] {});
                                  }});
}

void LocalLinks::OpenChecked(const std::string& address) {
    NoteRequest({"links.Open", address});
    // Where no screen is seen, the request is noted and no browser opens.
    if (Screen::IsSeen()) SDL_OpenURL(address.c_str());
}
void LocalLinks::Copy(const std::string& text) {
    // The text itself is left out, because a Request must hold no secret.
    NoteRequest({"links.Copy"});
    SDL_SetClipboardText(text.c_str());
}

}  // namespace outside
