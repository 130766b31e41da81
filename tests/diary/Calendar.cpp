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
    if (dynamic_cast<SeasonalEvent*>(&event)) entry.sort = Sort::Season;
    if (const auto* road = dynamic_cast<const RoadProgress*>(&progress)) entry.points = road->curruntPoint;
    if (const auto* race = dynamic_cast<LeaderBoardEvent*>(&event)) {
        entry.sort = Sort::Tournament;
        entry.place = race->IsUserParticipants() ? race->GetCurrentRankIndex() + 1 : 0;
        entry.floor = dynamic_cast<const LeaderBoardRewardProgressData&>(progress).leauge + 1;
    }
    return entry;
}

template <class Events> void AddOf(std::vector<RoadKeeper*>& all) {
    if (Events::Instance) Append(all, Events::Instance->object.template GetAllBelow<RoadKeeper>());
}

// The least and the most that is right for somebody, on average.
struct Range {
    float least, most;
};

// So far come those who play like that. What they do in a day is known, and the roads are as long as that.
struct Promise {
    std::string_view who;
    Range stars, tournament, season;  // steps
    Range floor;                      // on which he plays in the end
};
constexpr Promise kPromises[] = {
    {"Casual", {4, 8}, {1.5f, 3.5f}, {3, 5}, {1, 3}},
    {"Keen", {10.5f, 12}, {4, 5}, {5.5f, 8}, {4, 5}},
    {"", {9, 12}, {3.5f, 5}, {5, 7}, {3, 5}},  // anybody else
};

void Judge(const std::string& what, float found, Range right) {
    std::printf("    %s %.1f, of %.1f to %.1f\n", what.c_str(), double(found), double(right.least), double(right.most));
    if (found < right.least || found > right.most)
        Complain(Text(what, " ", found, ", but should be ", right.least, " to ", right.most));
}

}  // namespace

std::vector<RoadKeeper*> Held() {
    std::vector<RoadKeeper*> all;
    AddOf<PassiveEventManager>(all);
    AddOf<LeaderBoardManager>(all);
    AddOf<SeasonalEventManager>(all);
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
        if (known == all.end()) known = all.insert(known, Entry());
        steps += entry.steps - known->steps;
        *known = entry;
    }
    return steps;
}

void Compare(const Entries& all, const std::string& who) {
    const auto promise = std::ranges::find_if(kPromises, [&](auto& one) { return one.who == who || one.who.empty(); });
    std::printf("Events:\n");
    float steps[3] = {}, events[3] = {};
    int floor = 0;
    for (const Entry& entry : all) {
        const bool isUnderWay = entry.ends > Clock::Now();
        std::printf("    %s%s\n", Line(entry).c_str(), isUnderWay ? ", and it goes on" : "");
        if (entry.place) floor = entry.floor;
        if (isUnderWay) continue;
        steps[int(entry.sort)] += float(entry.steps);
        ++events[int(entry.sort)];
    }
    const auto judge = [&](Sort sort, const char* what, Range right) {
        if (events[int(sort)] > 0) Judge(what, steps[int(sort)] / events[int(sort)], right);
    };
    judge(Sort::Stars, "steps with stars", promise->stars);
    judge(Sort::Tournament, "steps in tournaments", promise->tournament);
    if (!who.empty()) judge(Sort::Season, "pieces of a season", promise->season);  // they come from the market
    if (events[int(Sort::Tournament)] >= 3) Judge("the floor", float(floor), promise->floor);
}

}  // namespace calendar
