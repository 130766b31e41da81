/*
 * Keeps remote records in three layers: what was fetched, what is active and the defaults. A fetch
 * fills the first through `Take`; activating moves it into the second and its file, from which a
 * later start reads it again.
 */
#include "outside/RemoteSettings.h"

#include "outside/KeepFile.h"
#include "outside/Rounds.h"

namespace outside {

namespace {
std::string ActiveFile() { return Settings::Folder() + "/remote.json"; }
}  // namespace

void RemoteSettings::SetDefaults(Texts texts, Answer<> answer) {
    defaults = std::move(texts);
    // Makes `Active` read the file anew, so that what `ActivateAtNextStart` has put there counts
    // from here on.
    active.reset();  // the game starts
    AnswerLater({this, [=] { answer({}); }});
}

void RemoteSettings::Activate(Answer<> answer) {
    if (fetched) {
        active = std::exchange(fetched, {});
        KeepFile(ActiveFile(), ToText(*active));
    }
    AnswerLater({this, [=] { answer({}); }});
}

void RemoteSettings::ActivateAtNextStart() {
    // Goes to the file alone; `active` keeps its records, so nothing changes under the running
    // game.
    if (fetched) KeepFile(ActiveFile(), ToText(*fetched));
    fetched.reset();
}

std::string RemoteSettings::Text(const std::string& name) {
    const std::string* text = Active().Find(name);
    if (!text) text = defaults.Find(name);
    if (!text) return {};
    // A text without rounds is returned letter for letter, without being parsed and written anew.
    const bool hasRounds = text->find("{day ") != std::string::npos || text->find("{round ") != std::string::npos ||
                           text->find("\"every ") != std::string::npos;
    return hasRounds ? FillInRounds(Json::Parse(*text), Clock::Now()).Write() : *text;
}

void RemoteSettings::Take(const Json& records) {
    Texts& texts = fetched.emplace();
    for (const auto& [name, record] : records.AsMap()) texts[name] = record.Write();
}

Texts& RemoteSettings::Active() {
    if (!active) FromText(ReadFile(ActiveFile()).value_or("{}"), active.emplace());
    return *active;
}

}  // namespace outside
