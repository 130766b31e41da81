/*
 * Gathers how far the player has come in the events that have begun, and judges the outcome
 * against averages for his way of playing. Held finds the events through their managers, Now turns
 * each into an Entry, and Note merges these into a list of copies that stays when the events are
 * gone. Compare prints that list and averages the entries whose end has passed, as they were last
 * noted.
 */
#include "tests/diary/Calendar.h"

#include "game/core/text/MergeLocalization.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/passive/PassiveEventManager.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/events/timed/train/TreasureTrainManager.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace calendar {

namespace {

Entry About(RoadKeeper& event) {
    const RoadClaims& progress = event.Progress();
    Entry entry;
    entry.key = event.object.name;
    entry.title = MergeLocalization::GetTranslate(event.GetEventTitle());
    entry.steps = StepsReached(progress);
    entry.of = int(progress.road->size());
    entry.ends = event.Dates().endDate;
    // What is neither a season nor a tournament keeps the default sort, Stars.
    if (dynamic_cast<SeasonalEvent*>(&event)) entry.sort = Sort::Season;
    if (const auto* road = dynamic_cast<const RoadProgress*>(&progress)) entry.points = road->curruntPoint;
    if (const auto* race = dynamic_cast<LeaderBoardEvent*>(&event)) {
        entry.sort = Sort::Tournament;
        entry.place = race->IsUserParticipants() ? race->GetCurrentRankIndex() + 1 : 0;
        // The cast to a reference throws if a tournament's progress is of another type. The league
        // counts from 0, the floor from 1.
        entry.floor = dynamic_cast<const LeaderBoardRewardProgressData&>(progress).leauge + 1;
    }
    return entry;
}

template <class Events> void AddOf(std::vector<RoadKeeper*>& all) {
    // A manager that isn't there adds nothing.
    if (Events::Instance) Append(all, Events::Instance->object.template GetAllBelow<RoadKeeper>());
}

// How far somebody who plays like `who` comes in the events, on average over many lives. The events' roads were made
// to fit what he does in a day.
struct Promise {
    std::string_view who;
    float stars, tournament, season;  // steps
    float floors[4], places[4];       // of his first tournaments, both from 1
    Added added;
};
// The entry without a name has to stay last: the search in PromiseTo stops there for anybody
// unknown, so it always finds one.
constexpr Promise kPromises[] = {
    {"Casual", 5.2f, 2, 6, {1, 1.5f, 2, 2.3f}, {10, 9, 12, 19}, {0.16f, 0.1f, 0.14f}},
    {"Keen", 11.4f, 4.7f, 7, {1, 1.9f, 2.9f, 4}, {2, 1, 1, 5}, {0.08f, 0.04f, 0.06f}},
    {"", 10.6f, 4.2f, 7, {1, 1.9f, 2.9f, 3.9f}, {2, 1, 3, 11}, {0.08f, 0.04f, 0.06f}},  // anybody else
};

const Promise& PromiseTo(const std::string& who) {
    return *std::ranges::find_if(kPromises, [&](auto& one) { return one.who == who || one.who.empty(); });
}

// `allowed`: how far one life may be from the average.
void Judge(const std::string& what, float found, float promised, float allowed) {
    std::printf("    %s %.1f, of %.1f\n", what.c_str(), double(found), double(promised));
    // With 5.2 promised and 1 allowed, 6 passes and 6.5 brings a complaint. The line above is
    // printed either way.
    if (std::abs(found - promised) > allowed)
        Complain(Text(what, " ", found, ", but should be ", promised, ", give or take ", allowed));
}

}  // namespace

std::vector<RoadKeeper*> Held() {
    std::vector<RoadKeeper*> all;
    AddOf<PassiveEventManager>(all);
    AddOf<LeaderBoardManager>(all);
    AddOf<SeasonalEventManager>(all);
    // Events that are over stay in, as long as their managers still have them.
    std::erase_if(all, [](auto* event) { return !event->Dates().HasBegun(); });
    return all;
}

int StepsReached(const RoadClaims& progress) {
    return int(std::ranges::count_if(*progress.road, [&](auto& step) { return progress.IsReached(step); }));
}

Entries Now() {
    Entries now;
    for (RoadKeeper* event : Held()) now.push_back(About(*event));
    return now;
}

int PresentsSoFar() {
    int presents = Ask(&TreasureTrainManager::GetCurrentBoxIndex);
    for (RoadKeeper* event : Held()) {
        const RoadClaims& progress = event->Progress();
        // Reaching a step, claiming its present and the end of an event each raise the sum, the
        // last by 1 as a bool.
        presents += StepsReached(progress) + int(progress.normalClaimIndex.size()) + progress.isEventOver;
    }
    return presents;
}

std::string Line(const Entry& entry) {
    return Text(entry.title, " ", entry.steps, " of ", entry.of, entry.points ? Text(" with ", entry.points) : "",
                entry.place ? Text(", as number ", entry.place, " on floor ", entry.floor) : "");
}

int Note(Entries& all, const Entries& now) {
    int steps = 0;
    for (const Entry& entry : now) {
        auto known = std::ranges::find(all, entry.key, &Entry::key);
        // A new event starts from an empty entry, so all its steps count: one that went from 3 to
        // 5 and a new one at 4 make 6. Adding at the end keeps the events in the order in which
        // they were first noted, which Compare needs for the tournaments.
        if (known == all.end()) known = all.insert(known, Entry());
        steps += entry.steps - known->steps;
        *known = entry;
    }
    return steps;
}

Added AddedTo(const std::string& who) { return PromiseTo(who).added; }

void Compare(const Entries& all, const std::string& who) {
    const Promise& promise = PromiseTo(who);
    std::printf("Events:\n");
    // Indexed by Sort, so a further sort needs a further place here.
    float steps[3] = {}, events[3] = {};
    std::vector<const Entry*> played;  // tournaments
    for (const Entry& entry : all) {
        const bool isUnderWay = entry.ends > Clock::Now();
        std::printf("    %s%s\n", Line(entry).c_str(), isUnderWay ? ", and it goes on" : "");
        if (isUnderWay) continue;
        if (entry.place) played.push_back(&entry);
        steps[int(entry.sort)] += float(entry.steps);
        ++events[int(entry.sort)];
    }
    // The averages are those of eight weeks: who is new gets less far, and so does a life that ends before.
    const auto judge = [&](Sort sort, int inEightWeeks, const char* what, float promised, float allowed) {
        // Without events this is 0 / 0, but then the count is below `inEightWeeks`, which is at
        // least 1 in each call, and nothing is judged.
        const float average = steps[int(sort)] / events[int(sort)];
        if (events[int(sort)] >= float(inEightWeeks)) Judge(what, average, promised, allowed);
    };
    judge(Sort::Stars, 4, "steps with stars", promise.stars, 1);
    judge(Sort::Tournament, 4, "steps in tournaments", promise.tournament, 0.7f);
    if (!who.empty()) judge(Sort::Season, 1, "pieces of a season", promise.season, 1);  // they come from the market
    // Has to come before the next line, where 0 - 1 would wrap round to a huge index.
    if (played.empty()) return;
    // Promises exist for four tournaments. After two played the second is judged, for "Casual" by
    // floor 1.5 and place 9; after six it is still the fourth.
    const size_t last = std::min(played.size(), std::size(promise.floors)) - 1;
    Judge("the last tournament's floor", float(played[last]->floor), promise.floors[last], 1);
    Judge("his place there", float(played[last]->place), promise.places[last], 9);
}

}  // namespace calendar
