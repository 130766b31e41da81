#include <cstdio>
#include <map>

#include "engine/store/Settings.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/workers/WorkerHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadPopUp.h"
#include "game/events/timed/clovers/SeasonalEventCell.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/daily/DailyTaskManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/producers/juicer/JuicerItem.h"
#include "tests/diary/Calendar.h"
#include "tests/diary/Goals.h"
#include "tests/diary/Islander.h"
#include "tests/diary/Shopper.h"
#include "tests/diary/Stations.h"

// "explore": plays for so many seconds as somebody would who has just found the game; "begin to play": the same, but he
// is called away in the middle of it. "session": the same for so many minutes, with a page of the diary that also tells
// what will be near when the next one begins, at "12:30". "shops": how he uses them from now on, "Coins" or "Films".
// "look back": a line for each day; one without a new thing, or that ended stuck, is wrong, and so is a week in which
// shops gave too much.

using namespace com::brenk::merge_game;

namespace {

// Kept with what the game saves, as each session is a run of its own.
constexpr const char* kPages = "diary";
constexpr const char* kAlbum = "diary album of ";
constexpr const char* kKnown = "diary of things";  // that were made, wherever it was
constexpr const char* kCalendar = "diary calendar";

constexpr float kForShops = 2;  // minutes more in a visit at home, and for what comes of it

using Names = std::vector<std::string>;  // in the order of the alphabet, each once

std::string NameOf(int id, int level) {
    return MergeLocalization::GetTranslate(ResourceManager::Instance->GetItemName(id, level));
}

Names Sorted(Names names) {
    std::ranges::sort(names);
    const auto twice = std::ranges::unique(names);
    names.erase(twice.begin(), twice.end());
    return names;
}

int StepsOn(const RoadProgress& road) { return road.GetCurrentIndex() - !road.IsReachMaxLevel(); }

// Where the player is.
std::string Place() {
    const auto island = Realm::Here().Island();
    return island == GameType::MainGame ? "the island" : island ? "the Snoring Island" : "the isle";
}

// What a player can be proud of, by its name.
struct Album {
    Names made, land, wishes, tasks;
    int level = 1;    // on a live event's isle: steps of its road
    std::string run;  // there each week is another one
    FIELDS(made, land, wishes, tasks, level, run)

    // As it was when the last session here ended: some things are done while nobody plays.
    static Album Last() {
        Album last, now = Now();
        return FromText(Settings::GetText(kAlbum + Place()), last) && last.run == now.run ? last : now;
    }

    static Album Now() {
        Album now;
        now.run = Realm::Here().SaveKey();
        const RoadProgress* road = goals::Road();
        const XP* experience = Realm::Here().OwnExperience();
        now.level = road ? StepsOn(*road) : experience ? experience->level->Value() + 1 : 0;
        for (const auto& [id, file] : ResourceManager::Instance->MappingConfig()->idMapping)
            for (int level = 0; level < 10; ++level)
                if (Ask(&DiscoveryManager::IsItemDiscovered, id, level)) now.made.push_back(NameOf(id, level));
        const auto addDishes = [&](const std::vector<Recipe>& recipes) {
            for (const Recipe& recipe : recipes)
                if (recipe->unlockLevel < now.level) now.made.push_back(recipe->DishName());
        };
        if (const auto* heroes = CharacterManager::Instance.Get()) addDishes(heroes->RecipeConfigs());
        if (const auto* juicer = Scenes::First<JuicerItem>()) addDishes(juicer->RecipeConfigs());
        for (const CastleBeauty* castle : Scenes::All<CastleBeauty>())
            for (int star = 1; castle->IsFirstTimeConstructed() && star <= castle->Stars().FullStars(); ++star)
                now.made.push_back(Text("star ", star, " of ", NameOf(castle->MyItemID(), castle->Level())));
        for (auto& area : AreaManager::Instance->GetAreas())
            if (area->IsAreaUnlock()) now.land.push_back(area->object.name);
        for (const SeasonalEventCell* place : Scenes::All<SeasonalEventCell>())  // woken by clovers, one by one
            if (!place->IsBlock()) now.land.push_back(Text(place->MyArea().object.name, " ", place->CellId() + 1));
        if (const auto* quests = QuestManager::Instance.Get())
            for (const auto& quest : quests->CurrentQuestConfig()) now.wishes.push_back(quest->Description());
        if (const auto* daily = DailyTaskManager::Instance.Get())
            for (const auto& task : daily->CurrentTasks())
                if (task->IsFinishTask()) now.tasks.push_back(MergeLocalization::GetTranslate(task->lableStringText));
        for (Names* names : {&now.made, &now.land, &now.wishes, &now.tasks}) *names = Sorted(*names);
        return now;
    }
};

Names Without(const Names& all, const Names& known) {
    Names rest;
    std::ranges::set_difference(all, known, std::back_inserter(rest));
    return rest;
}

std::string List(const Names& names) {
    std::string list;
    for (const std::string& name : names) list += (list.empty() ? "" : "; ") + name;
    return list;
}

void Tell(const char* what, const std::string& told) {
    if (!told.empty()) std::printf("    %s: %s\n", what, told.c_str());
}

// How far he has come in all that takes place for some days.
Names Events() {
    Names lines;
    for (const auto& event : calendar::Now()) lines.push_back(calendar::Line(event));
    return lines;
}

std::string Purse() {
    const auto* workers = WorkerHelper::Instance.Get();
    const std::string idle =
        workers ? Text(workers->AvailableWorker(), " of ", workers->DefaultWorkerCount(), " workers free, ") : "";
    const std::string stars = goals::Road() ? Text(goals::Road()->curruntPoint, " stars, ") : "";
    return Text(stars, CurrencyOf(Counted::Energy).Value(), " energy, ", idle, hands::FreeCells(), " of ",
                AreaManager::Instance->GetUnlockCell().size(), " cells free, ", DataManager::Coin().Value(), " coins, ",
                DataManager::Gems().Value(), " gems, ", DataManager::Keys().Value(), " keys");
}

// What dishes are made of.
Names Pantry() {
    Names food;
    if (const auto* store = InventoryManager::Instance.Get())
        for (const auto& [id, count] : store->Ingredients()) food.push_back(Text(NameOf(id, 0), " ", count));
    return food;
}

// A session, as far as the look back needs it.
struct Page {
    DateTime begun;
    std::string place;
    int level = 0, made = 0, room = 0;
    Names land;
    bool isReached = false, isNear = false;  // a goal: on the way, and at the end
    bool isStuck = false;
    Deeds deeds;
    Gains gains, fromShops, fromEvents;
    FIELDS(begun, place, level, made, room, land, isReached, isNear, isStuck, deeds, gains, fromShops, fromEvents)
};

calendar::Entries Calendar() {
    calendar::Entries events;
    FromText(Settings::GetText(kCalendar), events);
    return events;
}

std::vector<Page> Pages() {
    std::vector<Page> pages;
    FromText(Settings::GetText(kPages), pages);
    return pages;
}

// Days since the first session, from 1.
int DayOf(DateTime when, const std::vector<Page>& pages) {
    const DateTime first = pages.empty() ? when : pages.front().begun;
    return int(std::lround((when.Date() - first.Date()).TotalHours() / 24)) + 1;
}

// Where the diary began. All else are journeys.
bool IsHome(const std::string& place, const std::vector<Page>& pages) {
    return pages.empty() || place == pages.front().place;
}

// The closest ones: those that are near, and otherwise the next three.
void TellNext(const std::vector<goals::Goal>& open) {
    std::string list;
    const bool isNear = open.front().IsNear();
    for (size_t i = 0; i < open.size() && (isNear ? open[i].IsNear() : i < 3); ++i)
        list += Text(i ? "; " : "", open[i].name, " ", int(open[i].share * 100), " %");
    Tell(isNear ? "near" : "nothing near, next", list);
}

// The Snoring Island is small: as long as somebody there can be woken, there will be room.
bool IsStuck(const Deeds& deeds) {
    const bool isFull = hands::FreeCells() < hands::kLeastRoom;
    if (Realm::Here().Island() == GameType::MetaGame) return isFull && !AreaManager::Instance->HasThreeAlike();
    return isFull || deeds.merges == 0;
}

// The windows that open unasked: whoever arrives looks first, and closes those that have nothing to give.
Names Greeted() {
    constexpr float kSecondsToLook = 4;
    constexpr size_t kMost = 10;
    Names opened;
    while (!Ask(&TutorialManager::IsTutorialRunning) && opened.size() < kMost) {
        player::Play(kSecondsToLook);
        const BaseView* window = BaseView::LastOpenView();
        if (!window) break;
        opened.push_back(window->Class().name);
        const auto* road = dynamic_cast<const RoadPopUp*>(window);
        if (road && road->IsRewardRemainClaim()) break;  // its presents are fetched first
        Touches::InjectBack();
    }
    return opened;
}

void PlaySession(const Json& minutesAndNext) {
    const player::SavesLater undisturbed;
    Islander islander;
    islander.WatchOpening();
    const Album before = Album::Last();
    Names known = before.made;
    FromText(Settings::GetText(kKnown), known);
    const std::string place = Place();
    const DateTime begun = Clock::Now();
    const bool goesShopping = IsHome(place, Pages()) && Shopper::use >= Shops::Coins;
    const float minutes = float(minutesAndNext[0].Number()) + (goesShopping ? kForShops : 0);
    const Names greeted = Greeted();
    Shopper shopper;
    const float seconds = islander.Play(minutes * 60, &shopper);

    if (Place() != place) return;  // with the last boat

    const Album after = Album::Now();
    const Deeds& deeds = islander.Done();
    const Names made = Without(after.made, known), land = Without(after.land, before.land);
    const Names tasks = Without(after.tasks, before.tasks);
    Names wishes = islander.Wishes();
    for (const std::string& wish : Without(before.wishes, after.wishes)) AddOnce(wishes, wish);  // while he was away
    const auto open = goals::Open(Next(minutesAndNext[1].Text()));
    auto pages = Pages();
    std::printf("Day %d, %d:%02d%s: %.0f minutes, %d merges, %s %d to %d\n", DayOf(begun, pages), begun.Hour(),
                begun.Minute(), IsHome(place, pages) ? "" : (" on " + place).c_str(), seconds / 60, deeds.merges,
                goals::Road() ? "step" : "level", before.level, after.level);
    if (!greeted.empty()) Tell("opened unasked", List(greeted));
    Tell("land", List(land));
    Tell("new", made.empty() ? "nothing" : List(made));
    Tell("done", List(wishes));
    Tell("tasks of the day", List(tasks));
    if (deeds.orders > 0) Tell("served", Text(deeds.orders, " orders"));
    Tell("events", List(Events()));
    TellNext(open);
    Tell("left", Purse());
    Tell("pantry", List(Pantry()));
    std::fflush(stdout);

    const Ledger& books = shopper.Books();
    calendar::Entries events = Calendar();
    int news = int(made.size()) + calendar::Note(events, books.Events()) + calendar::Note(events, calendar::Now());
    if (goals::Road()) news += after.level - before.level;  // each step of a road is something new
    const bool isReached =
        after.level > before.level || deeds.quests > 0 || !land.empty() || !wishes.empty() || !tasks.empty();
    pages.push_back({begun, place, after.level, news, hands::FreeCells(), land, isReached, open.front().IsNear(),
                     IsStuck(deeds), deeds, books.All(), books.FromShops(), books.FromEvents()});
    Append(known, made);
    Settings::SetText(kKnown, ToText(Sorted(known)));
    Settings::SetText(kPages, ToText(pages));
    Settings::SetText(kAlbum + place, ToText(after));
    Settings::SetText(kCalendar, ToText(events));
}

// What came in during a week, or in all.
struct Income {
    Gains all, fromShops, fromEvents;

    void Add(const Page& page) {
        all += page.gains;
        fromShops += page.fromShops;
        fromEvents += page.fromEvents;
    }
    int OfIsland(int Gains::*thing) const { return all.*thing - fromShops.*thing - fromEvents.*thing; }

    // The island stays the heart: of nothing do shops and events together give more than half of what it gives.
    void ExpectHeart(const std::string& when) const {
        for (size_t i = 0; i < Gains::kAll.size(); ++i) {
            const auto thing = Gains::kAll[i];
            if (2 * (fromShops.*thing + fromEvents.*thing) > OfIsland(thing))
                Complain(Text(when, ": too much of the ", Gains::kNames[i], " is not from the island"));
        }
    }
};

std::string Line(const Income& income) {
    std::string list;
    for (size_t i = 0; i < Gains::kAll.size(); ++i) {
        const auto thing = Gains::kAll[i];
        const int shops = income.fromShops.*thing, events = income.fromEvents.*thing;
        list += Text(i ? ", " : "", income.OfIsland(thing), " ", Gains::kNames[i]);
        if (shops > 0) list += Text(" and ", shops, " from shops");
        if (events > 0) list += Text(" and ", events, " from events");
    }
    return list;
}

// Of a week with but one visit a day each gift is a larger part; there only all weeks together can be judged.
Income LookAtWeeks(const std::vector<Page>& pages, bool isCasual) {
    constexpr int kDays = 7;
    std::map<int, Income> weeks;
    Income sum;
    for (const Page& page : pages) {
        weeks[(DayOf(page.begun, pages) - 1) / kDays + 1].Add(page);
        sum.Add(page);
    }
    for (const auto& [number, week] : weeks) {
        std::printf("Week %d: %s\n", number, Line(week).c_str());
        if (!isCasual) week.ExpectHeart(Text("week ", number));
    }
    sum.ExpectHeart("in all weeks");
    return sum;
}

// One life is allowed to get a little more from events than the average.
void LookAtEvents(const Income& income, const calendar::Added& promised) {
    constexpr float kAllowed = 0.05f;
    const auto look = [&](int Gains::*thing, const char* name, float most) {
        const float part = float(income.fromEvents.*thing) / float(std::max(1, income.OfIsland(thing)));
        std::printf("Events add %.0f %% %s, of %.0f %%\n", double(part * 100), name, double(most * 100));
        if (part > most + kAllowed) Complain(Text("too much of the ", name, " is from events"));
    };
    look(&Gains::energy, "energy", promised.energy);
    look(&Gains::coins, "coins", promised.coins);
    look(&Gains::gems, "gems", promised.gems);
}

void LookBack(const Json& who) {
    std::map<int, std::vector<Page>> days;
    const auto all = Pages();
    for (const Page& page : all) days[DayOf(page.begun, all)].push_back(page);
    for (const auto& [day, pages] : days) {
        Page sum;
        std::map<std::string, const Page*> last;  // by place
        for (const Page& page : pages) {
            sum.deeds += page.deeds;
            sum.made += page.made;
            Append(sum.land, page.land);
            last[page.place] = &page;
        }
        const Deeds& deeds = sum.deeds;
        std::printf("Day %d: %d new things, %d merges, %d quests, %d orders, %d tasks%s%s", day, sum.made, deeds.merges,
                    deeds.quests, deeds.orders, deeds.tasks,
                    sum.land.empty() ? "" : "; land: ", List(sum.land).c_str());
        for (const auto& [place, page] : last)
            std::printf("; on %s %s %d, %d cells free", place.c_str(), place == "the isle" ? "step" : "level",
                        page->level, page->room);
        std::printf("\n");
        if (sum.made == 0 && sum.land.empty()) Complain(Text("day ", day, " brought nothing new"));
        for (const auto& [place, page] : last)
            if (page->isStuck) Complain(Text("day ", day, " ended stuck on ", place));
    }
    std::vector<Page> atHome;
    Gains abroad;
    for (const Page& page : all) IsHome(page.place, all) ? atHome.push_back(page) : void(abroad += page.gains);
    const Income income = LookAtWeeks(atHome, who == "Casual");
    if (atHome.size() < all.size()) std::printf("Other islands: %d coins and %d gems\n", abroad.coins, abroad.gems);
    Names idle, aimless;
    for (const Page& page : atHome) {
        const std::string when =
            Text("day ", DayOf(page.begun, all), " at ", page.begun.Hour(), page.begun.Minute() ? ":30" : ":00");
        if (!page.isReached) idle.push_back(when);
        if (!page.isNear) aimless.push_back(when);
    }
    std::printf(
        "Of %zu sessions, %zu reached a goal and %zu ended with one near: at least %.0f %% of it will be done when the "
        "next session begins.\n",
        atHome.size(), atHome.size() - idle.size(), atHome.size() - aimless.size(), goals::kNear * 100);
    Tell("reached nothing", List(idle));
    Tell("left with nothing near", List(aimless));
    // Whoever sails to an isle comes back for its road, and nearly each visit should lead on.
    const bool isIsle = who == "from the isle";
    if (isIsle && idle.size() * 10 > atHome.size()) Complain("too many visits reached nothing");
    if (isIsle) return;
    if (aimless.size() * 10 > atHome.size()) Complain("too many sessions ended with nothing near");
    LookAtEvents(income, calendar::AddedTo(who.Text()));
    calendar::Compare(Calendar(), who.Text());
}

void UseShops(const Json& how) { FromJson(how, Shopper::use); }

void TakePictures(const Json& folder) { stations::TakePicturesTo(folder.Text()); }

void Explore(const Json& seconds) { Islander().Play(float(seconds.Number())); }

void BeginToPlay(const Json& seconds) {
    Islander islander;
    islander.WatchOpening();
    islander.PlayOn(float(seconds.Number()));
}

Json ExploreAWhile(Dice& dice) {
    const bool isAlone = AreaManager::Instance && !BaseView::IsAnyViewOpen() && !Touches::IsAnyHeld();
    return isAlone ? Step("explore", 2 + dice.Below(8)) : Json();
}

const AddWords kDiary({.steps = {{"explore", Explore},
                                 {"begin to play", BeginToPlay},
                                 {"session", PlaySession},
                                 {"shops", UseShops},
                                 {"stations", TakePictures},
                                 {"look back", LookBack}},
                       .ideas = {{1, ExploreAWhile}}});

}  // namespace
