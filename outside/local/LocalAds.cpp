/*
 * Plays the part of an ad network. `Load` makes a unit ready, `Show` uses it up and opens the film
 * on a sheet, and the way the sheet ends decides which events follow. The film reports its own end
 * to the sheet once its counter has run out.
 */
#include "outside/local/LocalAds.h"

#include "outside/local/Serve.h"
#include "outside/local/Sheet.h"

namespace outside {

using What = AdEvent::What;

void LocalAds::Start(const std::string&, bool hasConsent) {
    NoteRequest({"ads.Start", hasConsent ? "with consent" : "without consent"});
    Tell({}, What::Started);
}

// Told in a later frame, as a network would.
void LocalAds::Tell(const std::string& unit, What what, int code) {
    constexpr double kRevenue = 0.002;
    AnswerLater({this, [=, this] { events({unit, what, code, what == What::Paid ? kRevenue : 0}); }});
}

void LocalAds::Load(const std::string& unit) {
    const auto onLoaded = [=, this](const Outcome& outcome) {
        if (!outcome) return events({unit, What::LoadFailed, outcome.code});
        AddOnce(ready, unit);
        events({unit, What::Loaded});
    };
    Serve(this, {"ads.Load", unit, true}, Answer<>{this, onLoaded}, [] {});
}

void LocalAds::Show(const std::string& unit) {
    const auto onShown = [=, this](const Outcome& outcome) {
        // Erased first, so the unit is used up even when the request fails and has to be loaded
        // again.
        if (!std::erase(ready, unit) || !outcome) return events({unit, What::DisplayFailed, outcome.code});
        Sheet::Show("outside/Film", {this, [=, this](const std::string& end) { OnEnded(unit, end == "Watched"); }});
        events({unit, What::Displayed});
    };
    Serve(this, {"ads.Show", unit, true}, Answer<>{this, onShown}, [] {});
}

void LocalAds::OnEnded(const std::string& unit, bool isWatched) {
    NoteRequest({isWatched ? "ads.Watched" : "ads.Closed", unit});
    // Paid for also when the film was closed early; only the reward depends on watching to the
    // end.
    Tell(unit, What::Paid);
    if (isWatched) Tell(unit, What::Rewarded);
    Tell(unit, What::Hidden);
}

REGISTER(Film)

void Film::OnStarted() {
    // `next` is shared by all films and runs on from one to the next. There has to be at least one
    // of the `words`.
    text->text = Sheet::translate(words[next++ % words.size()]);
    Start(Play());
}

Routine Film::Play() {
    // The last step may be shorter: 2.5 seconds show 3, 2 and 1, and wait 1, 1 and 0.5.
    for (float left = seconds; left > 0; --left) {
        counter->text = Text(int(std::ceil(left)));
        co_await RealSeconds(std::min(left, 1.f));
    }
    object.Get<Sheet>()->Choose("Watched");
}

}  // namespace outside
