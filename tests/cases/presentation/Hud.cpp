/*
 * Fills the screen around the board with quests, event buttons, badges and popups, and measures
 * whether they leave each other room. The steps put things there through the game's own views; the
 * expectations look at what is shown at that moment and remember nothing between calls. For the
 * room check each visible button becomes a rectangle in screen pixels, cut by the masks above it,
 * and is held against the free screen, the middle and whatever was listed before it. CoverEdges
 * narrows that free screen, so it has to run before the check.
 */
#include "game/board/info/BaseItemPopup.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/EventButtons.h"
#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/events/timed/boosters/BoosterEventButtons.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"
#include "game/events/timed/passive/EventRewardProgressData.h"
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestConfig.h"
#include "game/hud/HudButton.h"
#include "game/hud/MainView.h"
#include "game/hud/topbar/TopbarView.h"
#include "game/shop/offers/OfferButtons.h"
#include "tests/runner/Words.h"

// What stands around the island.

using namespace com::brenk::merge_game;

namespace {

std::shared_ptr<QuestConfig> QuestFor(int id, int itemID, int level, int count) {
    auto quest = std::make_shared<QuestConfig>();
    quest->questID = id;
    quest->itemID = itemID;
    quest->itemLevel = level;
    quest->targetCount = count;
    return quest;
}

// The decltype keeps Record from being deduced, so callers must name it; the id is then text for
// some records and a number for others.
template <class Record> std::shared_ptr<Record> EventNamed(decltype(Record::eventId) id) {
    auto progress = std::make_shared<Record>();
    progress->eventId = id;
    return progress;
}

void AddQuests(int count) {
    const int chains[] = {14, 20, 30, 40, 41, 42, 44};
    // Ids start at 0 on each call, and the id decides the rest: quest 5 asks for chain 42 at level
    // 3, sixteen times. From the eighth quest on the chains come round again.
    for (int id = 0; id < count; ++id)
        QuestColumn::Instance->AddNewQuest(QuestFor(id, chains[id % 7], 2 + id % 4, 1 + id * 3));
}

// All that features can ever put there at once, with their badges.
void ShowEverything(const Json&) {
    auto& hud = *GameplayUIManager::Find<MainView>();
    AddQuests(7);
    auto& events = *EventButtons::Instance;
    events.AddActiveEventButton(EventNamed<ActiveEventRewardProgressData>("Circus"));
    events.AddPasiveEventButton(EventNamed<EventRewardProgressData>(1));
    events.AddLeaderBoardButton(EventNamed<LeaderBoardRewardProgressData>(2));
    events.AddSeasonalEventButton(EventNamed<SeasonalEventRewardProgressData>("Summer"));
    events.SetTreasureTrainButton(true);
    for (int type = 0; type < 7; ++type) BoosterEventButtons::Instance->AddBoosterEventButton(type);
    for (int offer = 0; offer < 3; ++offer)
        OfferButtons::Instance->AddOfferButton(offer, Template("views/IAPOfferViewButton"));
    GameObject& addBooster = *hud.object.Child("Edges/boosterEventButtonParent/boosterEventAddButton");
    addBooster.SetActive(true);
    // Puts it behind whatever was added to the same parent before, so this has to follow the loop
    // over the boosters.
    addBooster.SetAsLastSibling();
    hud.SetPiggyBankButton(true);

    // Only badges that exist by now are found, so the buttons have to be added first. The calls
    // below find their buttons by the ids given above: "Circus", 1 and 2.
    for (auto* badge : hud.object.GetAllBelow<ExclamationMarkAnimationView>()) badge->ShowRedNotificationIcon(true);
    events.SetNotificationOnActiveEventButton("Circus", true);
    events.SetNotificationOnPasiveEventButton(1, true);
    events.SetNotificationOnLeaderBoardButton(2, false, true);
    events.SetRankNumberLeaderBoardButton(2, 11, true);

    auto& bar = *GameplayUIManager::Find<TopbarView>();
    bar.ActiveDailyTaskCompletePopup(true, "Three New Roofs");
    bar.SetExtraWorkerRedIcon(true);
    for (const char* part : {"level/redNotification", "Pills/Workers/Timer", "Pills/Energy/Frame",
                             "Pills/Energy/timerObject", "Pills/Energy/Badge", "Mail/Badge", "spinWheelAvailablePopup"})
        bar.object.Child(part)->SetActive(true);

    // What features will write and draw on the buttons
    const char* boosters[] = {"gnome hammer", "timer", "butterfly", "frying pan", "energy", "corn cob", "basket"};
    int booster = 0;
    // The index wraps after seven pictures, so an eighth button would start over with the first.
    for (auto* button : hud.object.GetAllBelow<BoosterEventButton>())
        button->object.Child("logo")->Get<Image>()->picture = Picture(boosters[booster++ % 7]);
    // Without its first letter the ending fits both "TimerText" and "timerText". Labels that
    // already say something keep their text.
    for (Label* label : hud.object.GetAllBelow<Label>())
        if (label->object.name.ends_with("imerText") && label->text.empty()) label->text = "2d:04h";
}

void ShowQuests(const Json& count) {
    // The column is emptied from its end first, because AddQuests begins its ids at 0 again. A
    // count of 0 leaves it empty.
    auto& column = *QuestColumn::Instance;
    while (const auto last = column.GetLastQuestItem()) column.RemoveQuest(*last);
    AddQuests(count.Int());
}

// --- Room for all ---

struct Area2D {
    vec2 min, max;
    // Areas that don't meet give a min beyond their max, which becomes 0 here: 0 to 10 within 20
    // to 30 would be -10 wide. So an overlap is real only if both sides are above 0.
    vec2 Size() const { return glm::max(max - min, vec2(0)); }
    Area2D Within(const Area2D& other) const { return {glm::max(min, other.min), glm::min(max, other.max)}; }
};

Area2D OnScreen(const GameObject& object) {
    const Rect& rect = *Rect::Of(object);
    // Two opposite corners are enough as long as the object isn't turned. World coordinates serve
    // as pixels here, while OpenPopup has to go through the camera.
    return {vec2(object.ToWorld(vec3(rect.Min(), 0))), vec2(object.ToWorld(vec3(rect.Max(), 0)))};
}

// What can be seen of a button: lists cut off what they have no room for.
Area2D Seen(const Button& button) {
    // The walk goes on up to the root, as one mask can lie within another. If nothing is left to
    // see, Size answers 0.
    Area2D seen = OnScreen(button.object);
    for (const GameObject* at = button.object.Parent(); at; at = at->Parent())
        if (at->Get<Mask>()) seen = seen.Within(OnScreen(*at));
    return seen;
}

// What an item on the board asks just now.
std::optional<Area2D> OpenPopup() {
    const auto popup = BaseItemPopup::LastOpenPopup;
    const Canvas* canvas = popup ? popup->object.GetBelow<Canvas>() : nullptr;
    // Without a popup, or if its canvas isn't in the world, there is no area to keep clear.
    if (!canvas || !canvas->isInWorld) return {};
    const Rect& panel = *Rect::Of(canvas->object);
    const auto onScreen = [&](vec2 corner) {
        return vec2(Camera::Main()->WorldToScreen(canvas->object.ToWorld(vec3(corner, 0))));
    };
    return Area2D{onScreen(panel.Min()), onScreen(panel.Max())};
}

// Two widths in pixels: ExpectRoom takes the first off the left edge and the second off the right
// one.
void CoverEdges(const Json& pixels) { Device::cutOuts = vec2(pixels[0].Number(), pixels[1].Number()); }

// All buttons are wholly on the screen and clear of its cameras; none lies on another one, under a note or the arrow at
// another one, or on what an item asks; and the middle is the board's.
void ExpectRoom(const Json&) {
    // Overlaps up to this many pixels are let pass, and buttons that show less than this on either
    // side count as unseen.
    constexpr float kHair = 2;
    const vec2 screen = Screen::Size();
    const Area2D free{{Device::cutOuts.x, 0}, {screen.x - Device::cutOuts.y, screen.y}};
    // On a screen of 1920 by 1080 this reaches from 480 to 1440 across, and from 216 to 918 in
    // height.
    const Area2D middle{screen * vec2(0.25f, 0.2f), screen * vec2(0.75f, 0.85f)};
    std::vector<std::pair<std::string, Area2D>> others;
    for (const char* note : {"DailytaskCompletePopup", "spinWheelAvailablePopup"})
        if (const GameObject& shown = *GameplayUIManager::Find<TopbarView>()->object.Child(note);
            shown.IsActiveInHierarchy())
            others.emplace_back(note, OnScreen(shown));
    if (const auto popup = OpenPopup()) others.emplace_back("what an item asks", *popup);
    for (const Button* button : Scenes::All<Button>()) {
        const Area2D seen = button->IsActive() ? Seen(*button) : Area2D{};
        if (std::min(seen.Size().x, seen.Size().y) < kHair) continue;
        const std::string& name = button->object.name;
        // What is lost on each side: a button 100 wide that begins 10 pixels left of the free area
        // keeps 90, so 10 are cut. Losing on one side is enough for a complaint, hence max;
        // covering something takes both sides, hence min below.
        const vec2 cut = seen.Size() - seen.Within(free).Size();
        if (std::max(cut.x, cut.y) > kHair) Complain(Text(name, " leaves the screen"));
        // The middle stands at the end of the list only while this button is compared; then the
        // button takes its place. So each pair of buttons is compared once, while notes and popup
        // stay in the list for all of them.
        others.emplace_back("the middle of the board", middle);
        for (const auto& [other, place] : others) {
            const vec2 common = seen.Within(place).Size();
            if (std::min(common.x, common.y) > kHair) Complain(Text(name, " covers ", other));
        }
        others.back() = {name, seen};

        for (const HudButton* pointedAt : Scenes::All<HudButton>()) {
            const GameObject* arrow = pointedAt->object.Child("Arrow/Picture");
            // A button may lie under its own arrow, so that pair is left out.
            if (!arrow || !arrow->IsActiveInHierarchy() || &pointedAt->object == &button->object) continue;
            const vec2 common = seen.Within(OnScreen(*arrow)).Size();
            if (std::min(common.x, common.y) > kHair)
                Complain(Text("the arrow at ", pointedAt->object.name, " covers ", name));
        }
    }
}

// The buttons around the island that wear a sign.
Json::List ButtonsWith(const char* sign) {
    Json::List found;
    for (const HudButton* button : Scenes::All<HudButton>())
        if (const GameObject* worn = button->object.Child(sign); worn && worn->IsActiveInHierarchy())
            found.push_back(button->object.name);
    return found;
}

void ExpectArrows(const Json& names) { Expect("arrows", names, ButtonsWith("Arrow")); }

void ExpectNews(const Json& expected) {
    // Only the names in `expected` are looked at; false demands that the button shows no icon.
    // Buttons with news that aren't named there don't matter.
    const Json::List found = ButtonsWith("Badge/gameObjectNotificationIcon");
    for (const auto& [name, isNews] : expected.AsMap())
        Expect(Text("news behind ", name), isNews,
               std::ranges::any_of(found, [&](const Json& button) { return button.Text() == name; }));
}

const AddWords kHud({
    .steps = {{"all buttons", ShowEverything}, {"quests", ShowQuests}, {"notch", CoverEdges}},
    .expectations = {{"room", ExpectRoom}, {"arrows", ExpectArrows}, {"news", ExpectNews}},
});

}  // namespace
