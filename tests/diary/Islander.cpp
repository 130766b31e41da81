/*
 * Plays the game by itself through the functions of hands, and keeps what came of it in deeds and
 * wishes. Play runs PlayOn until the time is up, the realm changes or nothing has helped for a
 * while, then says farewell by ending lessons, closing windows and starting longer work. In a turn
 * DoSomething tries one chore after another, and the first that returns true ends the turn, so
 * their order is their importance. The free cells, counted anew before each turn, decide between
 * making things and clearing them away. Tire lays chores, items and cells to rest for some
 * seconds, so that one that fails doesn't hold up the others.
 */
#include "tests/diary/Islander.h"

#include "game/board/bubbles/RewardBubble.h"
#include "game/board/clouds/RemoveCloudPopupView.h"
#include "game/board/info/TutorialPointer.h"
#include "game/board/items/BaseItem.h"
#include "game/board/unlock/GemAreaUnlocker.h"
#include "game/board/unlock/MapGemsBuyView.h"
#include "game/board/workers/WorkerHelper.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventOfferView.h"
#include "game/events/active/EventAreaUnlocker.h"
#include "game/events/active/trading/EventTradingItems.h"
#include "game/events/road/RoadPopUp.h"
#include "game/events/timed/clovers/SeasonalEventClover.h"
#include "game/events/timed/passive/PassiveEventManager.h"
#include "game/events/timed/train/TreasureTrainView.h"
#include "game/goals/book/BoxEffect.h"
#include "game/goals/book/DiscoveryView.h"
#include "game/goals/characters/Character.h"
#include "game/goals/daily/DailyTaskManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/orders/OrderView.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/story/CutSceneManager.h"
#include "game/goals/tutorial/TutorialHandPointer.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialView.h"
#include "game/hud/HudButton.h"
#include "game/meta/feeding/MetaFeedItem.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/meta/feeding/MetaHarvestItem.h"
#include "game/meta/homes/MetaAreaUnlockerKey.h"
#include "game/meta/homes/MetaCreatureAreaUnlocker.h"
#include "game/meta/trading/AnimalTradeView.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/producers/castles/CastleBeauty.h"
#include "game/producers/dragons/DragonItem.h"
#include "game/producers/items/ChestItem.h"
#include "game/producers/items/CollectablesItems.h"
#include "game/producers/items/HarvestItem.h"
#include "game/producers/items/MagicWellItem.h"
#include "game/producers/items/ResoureceItem.h"
#include "game/producers/items/TimerItem.h"
#include "game/shop/visitors/Visitor.h"
#include "tests/diary/Goals.h"
#include "tests/diary/Shopper.h"
#include "tests/diary/Stations.h"

using namespace com::brenk::merge_game;

namespace {

constexpr float kLook = 0.5f;            // seconds between two doings
constexpr float kLongestFarewell = 300;  // who still follows a lesson then is stuck
constexpr float kPatience = 90;          // seconds that somebody waits for a worker: longer than a withered crop takes
constexpr int kLandPrice = 60;           // gems; no land costs less
// Free cells. A chest is opened only when there are more, and somebody who hoards leaves groups of
// three or four unmerged only while there are more.
constexpr int kRoomForChest = 6;
constexpr int kShort = 300;   // seconds of work that one stays for
constexpr int kPlenty = 100;  // of an ingredient

// Numbers by which one notices that something has happened.
std::vector<int> AllThatShows() {
    // UseSomething compares two of these lists, taken before and after a use. The order of the
    // numbers has to stay the same from call to call; what isn't in here can't show that a use had
    // an effect.
    std::vector<int> all{int(AreaManager::Instance->GetAllItems().size()), Ask(&WorkerHelper::AvailableWorker),
                         Ask(&MetaFeedManager::Dew), Ask(&MetaFeedManager::CurrentPoint)};
    for (const Counted one : {Counted::Coins, Counted::Gems, Counted::Keys, Counted::Energy, Counted::Experience})
        all.push_back(CurrencyOf(one).Value());
    return all;
}

int TasksClaimed() {
    return int(std::ranges::count_if(DailyTaskManager::Instance->CurrentTasks(),
                                     [](const auto& task) { return task->IsClaimReward(); }));
}

// Cells that should stay free. The Snoring Island begins small.
int SomeRoom() { return MetaFeedManager::Instance ? 5 : 12; }

// Where no workers live, the player's own hands do the work.
int LeastEnergy() { return WorkerHelper::Instance ? 12 : 6; }  // for any harvest

bool IsFreeWorker() { return !WorkerHelper::Instance || WorkerHelper::Instance->IsWorkerAvailable(); }

}  // namespace

// Returns when the cut scenes are over, the board exists and input is on, so the caller may touch
// the board at once. Every sixth second the middle of the screen is tapped.
void Islander::WatchOpening() {
    for (int second = 1; CutSceneManager::Instance; ++second) {
        player::Play(1);
        if (second % 6 != 0) continue;
        stations::Pass(Text("opening ", second / 6));
        player::Tap(vec2(Screen::Size()) / 2.f);
    }
    while (!AreaManager::Instance || !EventSystem::IsInputOn()) player::Play(0.1f);
}

// Ends early when the realm changes, or when no turn has done anything for kPatience seconds. A
// wait shorter than that is normal, as workers may be busy and crops growing.
void Islander::PlayOn(float seconds) {
    const double end = Clock::GameTime() + seconds;
    double waitedSince = Clock::GameTime();
    // Play sets this at its end, and it changes what Urgency answers, so it has to be cleared
    // before the first turn.
    isLeaving = false;
    if (!Ask(&TutorialManager::IsTutorialRunning)) hands::StepBack();
    const Realm* here = &Realm::Here();
    while (Clock::GameTime() < end && &Realm::Here() == here) {
        player::Play(kLook);
        CountQuests();
        stations::Pass();
        // The chores of this turn all go by this one count, so it is taken right before them,
        // after time has passed.
        room = hands::FreeCells();
        if (DoSomething())
            waitedSince = Clock::GameTime();
        else if (Clock::GameTime() - waitedSince > kPatience)
            break;
    }
}

// Works in two parts: PlayOn for the given seconds, then the farewell. The result is the game time
// that both took, which can be more or less than what was asked for. Without a shopper no shopping
// is done.
float Islander::Play(float seconds, Shopper* usingShops) {
    shopper = usingShops;
    const double begun = Clock::GameTime();
    const Realm* here = &Realm::Here();
    PlayOn(seconds);
    // From here on Urgency favours work that goes on while nobody looks, such as long building and
    // empty wells, and no longer starts harvests that cost energy.
    isLeaving = true;
    const double latest = Clock::GameTime() + kLongestFarewell;
    // Goes on as long as one of the three finds something to do, and stops at once in another
    // realm. Things below urgency 2 aren't worth staying for.
    while (&Realm::Here() == here && (FollowTutorial() || hands::AnswerWindow() || UseSomething(2))) {
        player::Play(kLook);
        if (Clock::GameTime() < latest) continue;
        Complain(Text("nothing helps any more; one can read ", player::TextsInSight().Write()));
        break;
    }
    return float(Clock::GameTime() - begun);
}

// FetchPresents has to come before AnswerWindow, which would close a window whose present is still
// unclaimed. During a lesson the chores that open land, windows or shops are left out, while
// using, merging and digging go on.
bool Islander::DoSomething() {
    if (FollowTutorial() || Cook() || FetchPresents() || hands::AnswerWindow()) return true;
    const bool isLed = Ask(&TutorialManager::IsTutorialRunning);
    if (!isLed && (OpenLand() || ClaimTasks() || ReadBook() || OpenBubble())) return true;
    if (!isLed && (UseKey() || FetchBlanket() || Swap())) return true;
    if (!isLed && shopper && shopper->GoShopping(room)) return true;
    if (!isLed && (UseHeart() || UseGnomes())) return true;
    // With too little room, threes are merged before anything new is made. Otherwise urgent uses
    // come first, then the thrifty merges, lesser uses, merges of any three, and last what has
    // urgency 1, such as a crop of which there is plenty. Digging away is the last resort.
    return BringToCastle() || (room < SomeRoom() && Merge(true)) || UseSomething(5) || Merge(false) ||
           UseSomething(2) || Merge(true) || UseSomething(1) || DigAway();
}

// --- What the tutorial points at ---

bool Islander::FollowTutorial() {
    if (!Ask(&TutorialManager::IsTutorialRunning)) return false;
    for (const TutorialButton* button : Scenes::All<TutorialButton>()) {
        // Read before the tap, which may take the button away. A button within a claimButton
        // serves a dish, which counts as an order.
        const bool isServing = button->object.Parent()->name == "claimButton";
        if (!button->object.IsActiveInHierarchy() || !hands::TapOn(*button)) continue;
        deeds.orders += isServing;
        player::Play(1);
        return true;
    }
    if (Cook() || hands::AnswerWindow()) return true;  // a window may hide who talks, and what he asks for
    const auto* talk = Scenes::First<TutorialMessageBoxSubView>();
    if (talk && talk->object.IsActiveInHierarchy() && hands::PressButton("button", &talk->object)) return true;

    // A hand or a pointer settles the matter: when following it fails, this returns false and what
    // comes below isn't tried, so DoSomething goes on to its other chores.
    if (const auto* hand = Scenes::First<TutorialHandPointer>()) return CopyHand(*hand);
    for (const TutorialPointer* pointer : Scenes::All<TutorialPointer>()) {
        if (!pointer->object.IsActiveInHierarchy()) continue;
        const auto* item = pointer->object.GetAbove<BaseItem>();
        return item ? hands::Use(*item) : hands::Tap(pointer->object.Position());
    }
    for (const Visitor* visitor : Scenes::All<Visitor>()) {
        // The middle may be missing, so it is tested before it is used. The tap is made only where
        // nothing covers the visitor, since the land isn't pulled for him here.
        const auto place = player::MiddleOf(visitor->object.GetBelow<BoxCollider>()->object);  // he floats
        if (visitor->IsPartOfLesson() && !visitor->IsLeaving() && place && hands::IsClear(*place))
            return player::Tap(*place), true;
    }
    const auto isPointedAt = [](const HudButton* button) {
        const GameObject* arrow = button->object.Child("Arrow");
        return arrow && arrow->IsActiveInHierarchy();
    };
    const auto buttons = Scenes::All<HudButton>();
    const auto asked = std::ranges::find_if(buttons, isPointedAt);
    return asked != buttons.end() && hands::PressButton((*asked)->object.name);
}

// Watches the lesson's hand for a turn, from a moment when it is back at its beginning, and does the same.
bool Islander::CopyHand(const TutorialHandPointer& hand) {
    // Both in seconds. Two turns are watched at most, 4.4 seconds, since the first glance may fall
    // in the middle of a turn.
    constexpr float kTurn = 2.2f, kGlance = 0.05f;
    const Ref<const TutorialHandPointer> seen = hand;
    const bool isOnScreen = Rect::Of(hand.object);  // its position is in pixels then
    // The least distance that counts as a real movement: in pixels on the screen, in units of the
    // world on the land.
    const float clearly = isOnScreen ? 300 : 0.5f;
    const auto where = [&] { return hand.object.Position(); };
    std::vector<vec3> way;
    for (float watched = 0; watched < 2 * kTurn && seen && hand.object.IsActiveInHierarchy(); watched += kGlance) {
        // A leap from one glance to the next, after the hand has already come a good way, means
        // that it has begun anew. If that happens at 1 second, what was seen so far is a partial
        // way and is thrown out; the next leap, at about 3.2 seconds, ends a whole one.
        if (!way.empty() && distance(way.back(), where()) > clearly && distance(way.front(), way.back()) > clearly) {
            if (watched > kTurn) break;
            way.clear();
        }
        way.push_back(where());
        player::Play(kGlance);
    }
    // A hand that stays in place, or vanished before it had moved far enough, shows nothing to
    // copy.
    if (way.empty() || distance(way.front(), way.back()) < clearly) return false;
    if (isOnScreen) {
        player::Press(vec2(way.front()));
        player::Move(vec2(way.back()));
        player::Lift();
        return true;
    }
    const auto cells = AreaManager::Instance->GetUnlockCell();
    // The hand needn't point exactly at a cell, so both ends are taken to the nearest open one. If
    // that is the same cell twice, there is nothing to drag.
    const auto cellAt = [&](vec3 place) { return NearestTo(place, cells, [](auto&) { return true; }); };
    const BaseCell *from = cellAt(way.front()), *to = cellAt(way.back());
    return from && to && from != to && hands::Drag(*from, *to);
}

// --- Land ---

bool Islander::OpenLand() {
    if (IsTired("land")) return false;
    for (const auto* offer : Scenes::All<RemoveCloudPopupView>()) {
        if (!offer->IsShown() || IsTired(offer)) continue;
        // Taken before the press, because the offer may be gone once the land is open.
        const std::string name = offer->object.GetAbove<Area>()->object.name;
        // Laid to rest before the press, so an offer that can't be reached is passed over for 30
        // seconds and the next one gets its turn.
        Tire(offer, 30);
        if (!hands::Press(*offer)) continue;
        player::Play(1.5f);
        stations::Pass(name);
        player::Play(1.5f);
        return true;
    }
    for (auto& area : AreaManager::Instance->GetAreas()) {
        const bool isForSale = dynamic_cast<const GemAreaUnlocker*>(&area->Unlocker());
        if (!isForSale || area->IsAreaUnlock() || IsTired(area.Get()) || DataManager::Gems().Value() < kLandPrice)
            continue;
        // One land is tried in a call. If it can't be bought it rests for 200 seconds, and the
        // next call goes on to another, as the chore itself isn't tired yet.
        Tire(area.Get(), 200);
        return BuyLand(*area);
    }
    // Nothing was found, so the whole search rests too.
    Tire("land", 15);
    return false;
}

// What a land costs shows when the land is touched.
bool Islander::BuyLand(const Area& area) {
    const BaseCell* middle = NearestTo(area.Position(), area.Cells(), [](auto&) { return true; });
    // The area's position need not lie on a cell, so the nearest cell is tapped instead. An area
    // without cells gives null.
    if (!middle || !hands::Tap(middle->Position())) return false;
    player::Play(0.7f);
    const auto* view = GameplayUIManager::Find<MapGemsBuyView>();
    if (view && view->IsActive()) hands::PressButton("Buy", &view->object);
    if (area.IsAreaUnlock()) stations::Pass(area.object.name);
    player::Play(area.IsAreaUnlock() ? 3 : 0.5f);
    // Success is read from the area itself: pressing the button doesn't prove that the purchase
    // went through.
    return area.IsAreaUnlock();
}

// What was won or bought elsewhere floats over the board until there is room for it.
bool Islander::OpenBubble() {
    // Somebody who hoards is content with a single free cell; others wait until there is as much
    // room as should stay free.
    if (room < (isHoarding ? 1 : SomeRoom()) || IsTired("bubble") || Realm::Here().GetAllBubbleData().empty())
        return false;
    Tire("bubble", 20);
    const Ref<const RewardBubble> bubble = Scenes::First<RewardBubble>();  // may burst while one looks for it
    if (!bubble) return false;
    hands::LookAt(bubble->object.Position());  // it may float over a badge, which lets the tap through
    // With a window open the tap would land on that window, so it is left out. The chore counts as
    // done all the same and rests for 20 seconds.
    if (bubble && !BaseView::IsAnyViewOpen()) player::Tap(*player::MiddleOf(bubble->object));
    return true;
}

// --- The Snoring Island ---

// Taps the key, which wakes the sleepers whose turn it is.
bool Islander::UseKey() {
    const Ref<const MetaAreaUnlockerKey> key = Scenes::First<MetaAreaUnlockerKey>();
    if (!key || IsTired("key")) return false;
    Tire("key", 10);
    // The key is tested again because time passes while the land is pulled.
    if (!hands::LookAt(key->object.Position()) || !key) return false;
    player::Tap(*player::MiddleOf(key->object));
    return true;
}

bool Islander::FetchBlanket() {
    if (Ask(&MetaFeedManager::RewardCount) == 0 || IsTired("blanket")) return false;
    Tire("blanket", 10);
    return hands::PressButton("Blanket");
}

// Of the happy sleepers one of each kind stays. A spare one is swapped for the last kind that the window offers.
bool Islander::Swap() {
    if (!AnimalTradeManager::Instance || isHoarding || room < SomeRoom() || IsTired("swap")) return false;
    Tire("swap", 60);
    const auto isSpare = [](const AnimalsOfKind& animals) { return animals.count > 1; };
    const auto canLeave = [&](AnimalCategory family) {
        return std::ranges::any_of(AnimalTradeManager::Instance->GetAllMaxLeveltem(family), isSpare);
    };
    // Looked up before the window is opened: without a spare sleeper in either family the window
    // would be of no use.
    if (!canLeave(AnimalCategory::Botany) && !canLeave(AnimalCategory::Bird)) return false;
    if (!hands::PressButton("Swap")) return false;
    player::Play(1);
    const auto& window = GameplayUIManager::Find<AnimalTradeView>()->object;
    const auto slots = [&] { return window.GetAllActiveBelow<TradeItemButtonSlot>(); };
    const auto all = slots();
    const auto leaves = std::ranges::find_if(all, isSpare, &TradeItemButtonSlot::Animals);
    // From here on true is returned even when the swap doesn't come about, since the window has
    // been opened and the turn was used. A window left open is closed by AnswerWindow in a later
    // turn.
    if (leaves == all.end() || !hands::TapOn(**leaves)) return true;
    player::Play(0.5f);
    // The slots are asked for again after the first tap, so the last one is the last that the
    // window shows by then.
    if (hands::TapOn(*slots().back())) player::Play(0.5f);
    return hands::PressButton("tradeButton", &window), true;
}

// --- Things that do something ---

int Islander::Urgency(const BaseItem& item) const {
    // The answer runs from 0, leave it alone, to 9, a hero with a dish to hand out or to cook. The
    // callers ask for at least 5, 2 or 1. The kinds are tested in turn and the first that fits
    // decides, so a test moved up or down can change the answer for things that are of several
    // kinds.
    const int id = item.MyItemID(), level = item.Level(), energy = CurrencyOf(Counted::Energy).Value();
    if (isLeaving && MetaFeedManager::Instance) return 0;  // there somebody is always thirsty
    const auto* work = item.object.GetBelow<TimedWork>();
    if (Ask(&WorkerHelper::WokerInUse, item) || (work && work->IsUnderWay())) return 0;
    if (const auto* hero = dynamic_cast<const Character*>(&item))
        return hero->HasPendingReward() || hero->CanCook() ? 9 : 0;
    // A dragon is used only while there is more room than should stay free.
    if (dynamic_cast<const DragonItem*>(&item)) return room > SomeRoom() ? 7 : 0;
    if (dynamic_cast<const CollectablesItems*>(&item)) {
        const bool isMoney = id <= ItemIDConstant::Key;
        if (isMoney && room >= SomeRoom() && IsWishedFor(id, level)) return 0;  // as something better
        // Below this level money and droplets are kept for merging: keys count from 1, other money
        // from 2. When room is short one level less will do, so money of level 1 is taken, but a
        // droplet still needs level 2. Whatever is neither is taken at any level.
        const int least = id == ItemIDConstant::Droplet ? 2 : !isMoney ? 0 : id == ItemIDConstant::Key ? 1 : 2;
        return level >= least || (room < SomeRoom() && level == least - 1 && id != ItemIDConstant::Droplet) ? 8 : 0;
    }
    const bool isWell = dynamic_cast<const MetaHarvestItem*>(&item);
    if (isWell || dynamic_cast<const MetaFeedItem*>(&item)) {
        const auto* thought = item.object.GetBelow<PendingRewardView>();
        // Without a thought showing there is nothing to give or to fetch. The well also needs
        // three free cells, as feeding does not.
        return !thought || !thought->IsActive() || (isWell && room < 3) ? 0 : isWell ? 6 : 3;
    }
    if (const auto* building = dynamic_cast<const TimerItem*>(&item)) {
        if (building->IsItemReady() || !IsFreeWorker()) return 0;
        if (!WorkerHelper::Instance) return energy >= building->Work().energy ? 6 : 0;
        // Long work is begun when one leaves, whatever its length, and what the next castle needs
        // comes before the rest, with 4 instead of 3.
        if (isLeaving) return 3 + IsForCastle(item);
        // The last free worker is kept for harvests as long as there is energy for one. With one
        // worker and 12 energy a building gets 0, with 11 energy it gets 6, because nobody could
        // harvest anyway.
        const bool isDiggerLeft = WorkerHelper::Instance->AvailableWorker() > 1 || energy < LeastEnergy();
        return building->WorkSeconds() <= kShort && isDiggerLeft ? 6 : 0;
    }
    if (const auto* castle = dynamic_cast<const CastleBeauty*>(&item)) {
        // Building a castle binds a worker, so it is begun at the farewell only.
        if (castle->WaitsForWorker()) return isLeaving && IsFreeWorker() ? 5 : 0;
        return castle->IsFirstTimeConstructed() && !castle->Rest() && room > SomeRoom() ? 6 : 0;
    }
    const auto* well = dynamic_cast<const MagicWellItem*>(&item);
    if (well && well->CanUseInstantWorker())
        return isLeaving && IsFreeWorker() ? 4 : 0;  // it is empty, and takes hours
    // What comes below fills the board or needs room for what it gives, so with fewer than three
    // free cells it is left alone.
    if (room < 3) return 0;
    const auto* crop = dynamic_cast<const HarvestItem*>(&item);
    // A withered crop doesn't end here: it goes on to the tests of energy and workers and is
    // cleared away like a blocker, with 3.
    if (crop && !crop->IsDeadCrop()) return crop->IsGrowing() ? 0 : IsPlenty(id) ? 1 : 5;
    if (dynamic_cast<const ChestItem*>(&item)) return room > kRoomForChest && !IsWishedFor(id, level) ? 4 : 0;
    if (energy < LeastEnergy() || !IsFreeWorker() || isLeaving) return 0;
    if (well) return 4;
    if (crop || dynamic_cast<const MapStaticBlockerItem*>(&item)) return 3;
    // A resource that somebody wishes for gets 1 instead of 2, so that it is used up after the
    // others.
    return dynamic_cast<const ResoureceItem*>(&item) ? 2 - IsWishedFor(id, level) : 0;
}

// What the next castle is built of, and where that comes from.
bool Islander::IsForCastle(const Item& item) {
    for (auto chains :
         {&CastleAndMineHelper::GetOngoingCastleItemIds, &CastleAndMineHelper::GetOngoingCastlePlanterIds})
        if (const auto ids = Ask(chains, true); !ids.empty() && ids.front() == item.MyItemID()) return true;
    return false;
}

// So much of what the crop gives that a sensible cook picks it last.
bool Islander::IsPlenty(int crop) {
    const auto& store = *InventoryManager::Instance;
    return std::ranges::any_of(store.Ingredients(), [&](const auto& ingredient) {
        return ingredient.second > kPlenty && store.GetCropOf(ingredient.first) == crop;
    });
}

// Uses the item that matters most, and of those the greatest.
bool Islander::UseSomething(int leastUrgency) {
    const BaseItem* best = nullptr;
    std::pair<int, int> most{0, 0};
    for (const BaseItem* item : AreaManager::Instance->GetAllItems()) {
        if (item->MyCell().IsBlock() || IsTired(item)) continue;
        // Pairs are compared by urgency first and by level only when that is equal: (5, 3) beats
        // (4, 9). What the castle needs counts one level higher. Of equals the first found stays.
        const std::pair<int, int> urgency{Urgency(*item), item->Level() + IsForCastle(*item)};
        if (urgency.first < leastUrgency || urgency <= most) continue;
        most = urgency;
        best = item;
    }
    if (!best) return false;
    const auto before = AllThatShows();
    // Both are noted before the use, since afterwards the reward may be gone. An order counts only
    // when it was waiting before and isn't any more.
    const Ref<const Character> hero = dynamic_cast<const Character*>(best);
    const bool isCooked = hero && hero->HasPendingReward();
    // The item may be used up by the tap, so it is laid to rest only if this still holds it. The
    // address alone wouldn't tell.
    const engine::AnyRef used(best);
    hands::Use(*best);
    if (!WorkerHelper::Instance) player::Play(kLook);  // one's own hands take a moment
    deeds.orders += isCooked && hero && !hero->HasPendingReward();
    // Any change in the numbers counts as an effect and brings the item back after 2 seconds;
    // without one it rests for 240.
    if (used) Tire(best, AllThatShows() == before ? 240 : 2);  // in vain: it isn't ripe, or sleeps
    return true;
}

// Brings a castle what it is built of, and later whatever it is fed with.
bool Islander::BringToCastle() {
    for (const Item* one : AreaManager::Instance->GetAllItems()) {
        const auto* castle = dynamic_cast<const CastleBeauty*>(one);
        if (!castle || castle->MyCell().IsBlock() || castle->Stars().IsMaxLevel()) continue;
        const auto isWelcome = [&](const Cell& cell) {
            const Item* item = cell.Item();
            if (!item || !castle->Wants(*item) || IsTired(item)) return false;
            // A castle that is still being built takes what it wants at any level. One that stands
            // gets nothing of level 1, which is left for merging.
            return !castle->IsFirstTimeConstructed() || item->Level() > 1;
        };
        const auto cells = AreaManager::Instance->GetUnlockCell();
        const Cell* next = NearestTo(castle->object.Position(), cells, isWelcome);
        if (!next) continue;
        // Done before the drag, because the castle may swallow the item. If it refuses, the item
        // isn't brought again for a minute.
        Tire(next->Item(), 60);
        return hands::Drag(*next, castle->MyCell());
    }
    return false;
}

// Crystals and gnomes of the last level help once.
static const BaseItem* Helper(int chain) {
    const auto items = AreaManager::Instance->GetAllItems();
    const auto found = std::ranges::find_if(items, [=](const BaseItem* item) {
        // What can no longer be merged has reached its last level. Lesser ones are left to Merge.
        return item->MyItemID() == chain && !item->CanMergeItem() && !item->MyCell().IsBlock();
    });
    return found == items.end() ? nullptr : *found;
}

// A heart is the third where there are only two, of the greatest things first.
bool Islander::UseHeart() {
    constexpr int kWorthIt = 5;  // their level
    const Item* heart = IsTired("heart") ? nullptr : Helper(ItemIDConstant::Crystal);
    if (!heart) return false;
    Tire("heart", 10);
    const Groups groups = Alike();
    // The groups are sorted by level and then by kind, so going backwards meets the greatest
    // first, and the loop may end at the first one below kWorthIt.
    for (auto kind = groups.rbegin(); kind != groups.rend() && kind->first.first >= kWorthIt; ++kind) {
        if (kind->second.size() != 2) continue;
        Cell &first = *kind->second[0], &second = *kind->second[1];
        // The two have to be neighbours before the heart is laid on the first. If they aren't, the
        // second is dragged beside it; when that fails, the cell rests for a minute, which takes
        // the pair out of Alike and lets another have its turn.
        if (!Contains(first.NearByCell(), Ref<Cell>(second))) {
            const Cell* beside = PlaceBeside({first});
            if (!beside || !hands::Drag(second, *beside)) return Tire(&first, 60), true;
        }
        // The game asks before it uses the heart, so the merge counts only after the yes.
        const bool isDone = hands::Drag(heart->MyCell(), first) && hands::Agree();
        deeds.merges += isDone;
        if (!isDone) Tire(&first, 60);
        return true;
    }
    return false;
}

// Gnomes who build at once do it where that takes longest.
bool Islander::UseGnomes() {
    const Item* gnomes = IsTired("gnomes") ? nullptr : Helper(ItemIDConstant::InstantWorker);
    if (!gnomes) return false;
    Tire("gnomes", 20);
    const Item* longest = nullptr;
    // Starts at kShort, so work of 300 seconds or less is left to ordinary workers.
    int most = kShort;
    for (const Item* item : AreaManager::Instance->GetAllItems()) {
        const auto* site = dynamic_cast<const Worksite*>(item);
        if (!site || item->MyCell().IsBlock() || !item->CanUseInstantWorker() || site->WorkSeconds() <= most) continue;
        most = site->WorkSeconds();
        longest = item;
    }
    return longest && hands::Drag(gnomes->MyCell(), longest->MyCell());
}

// In the open kitchen: what is done is served, or the next dish begun.
bool Islander::Cook() {
    const auto* kitchen = GameplayUIManager::Find<OrderView>();
    if (!kitchen || !kitchen->IsActive() || IsTired("kitchen")) return false;
    Tire("kitchen", 5);
    // Serving comes before cooking: makeButton is pressed only where there is no dish to claim.
    if (!hands::PressButton("claimButton", &kitchen->object)) return hands::PressButton("makeButton", &kitchen->object);
    return ++deeds.orders, true;
}

// --- Merging ---

// On a live event's isle the last thing of a chain is asked for from the start: such a wish can wait for fives.
bool Islander::IsWishedFor(int chain, int level) {
    constexpr int kSoon = 2;  // levels
    // On a road only wishes up to two levels higher count: for a thing of level 3 one for level 5
    // does, one for level 7 doesn't. Elsewhere there is no upper limit.
    const int last = goals::Road() ? level + kSoon : INT_MAX;
    const auto isFor = [=](const auto& quest) {
        return quest->questType == QuestType::Item && quest->itemID == chain && quest->itemLevel <= last;
    };
    const auto opensFor = [=](const auto& area) {
        const auto* lock = dynamic_cast<const EventAreaUnlocker*>(&area->Unlocker());
        // The terms are read from the lock's JSON form. Areas that are open or have another kind
        // of lock give null and don't count.
        const Json terms = lock && !area->IsAreaUnlock() ? ToJson(*lock) : Json();
        return !terms.IsNull() && terms["itemId"].Int() == chain && terms["level"].Int() <= last;
    };
    const auto isHome = [=](const auto& area) {
        const auto* home = dynamic_cast<const MetaCreatureAreaUnlocker*>(&area->Unlocker());
        // A home asks for a kind of animal, so the level plays no part here.
        return home && home->Animal() == chain && !area->IsAreaUnlock();
    };
    return std::ranges::any_of(AreaManager::Instance->GetAreas(), isHome) ||
           (QuestManager::Instance && std::ranges::any_of(QuestManager::Instance->CurrentQuestConfig(), isFor)) ||
           std::ranges::any_of(AreaManager::Instance->GetAreas(), opensFor);
}

// On a full island where no three are alike, the least has to go: else nothing new would ever lie down.
bool Islander::DigAway() {
    // Digging is final, so it needs all three: hardly any room, nothing left to merge, and a few
    // seconds since the last time.
    if (room >= hands::kLeastRoom || AreaManager::Instance->HasThreeAlike() || IsTired("shovel")) return false;
    Tire("shovel", 5);
    const Groups groups = Alike();
    const auto isInTheWay = [](const auto& group) { return !group.second.front()->Item()->Irremovable(); };
    // The groups begin with the lowest level, so the first that may be removed is the least
    // valuable. Groups from Alike hold at least one cell, which makes front() valid.
    const auto least = std::ranges::find_if(groups, isInTheWay);
    return least != groups.end() && hands::DigAway(*least->second.front());
}

// Sorted by level, then by kind; UseHeart, DigAway and Merge rely on that. It is the cell that
// must not be tired here, while UseSomething lays the item to rest: a thing that was just used in
// vain can still be merged.
Islander::Groups Islander::Alike() const {
    Groups groups;
    for (BaseCell* cell : AreaManager::Instance->GetUnlockCell())
        if (const BaseItem* item = cell->Item(); item && item->CanMergeItem() && item->CanMoveItem() && !IsTired(cell))
            groups[{item->Level(), item->MyItemID()}].push_back(cell);
    return groups;
}

// What somebody or a land wants first, then fives; what there are only three of waits for more, unless it is rare or
// room is needed.
bool Islander::Merge(bool isInNeed) {
    Groups groups = Alike();
    const bool isSaving = isHoarding && room > kRoomForChest;
    // With room to spare the huts' share is taken out first. When room is short it isn't, so those
    // things may be merged as well.
    if (room >= SomeRoom()) KeepForHuts(groups);
    for (auto& [kind, group] : groups)
        if (group.size() >= 3 && !isSaving && IsWishedFor(kind.second, kind.first))
            return Gather(group, group.size() < 5 ? 3 : 5), true;
    // Fives are merged even while hoarding. Where several groups have five, the one of the lowest
    // level goes first.
    for (auto& [kind, group] : groups)
        if (group.size() >= 5) return Gather(group, 5), true;
    if (isSaving) return false;
    // Three of level 1 or 2 wait for more unless there is need; from level 3 on they are merged at
    // once. True only says that Gather has tried: a failure lays a cell to rest, so the next turn
    // finds other groups.
    for (auto& [kind, group] : groups)
        if (group.size() >= 3 && (isInNeed || kind.first > 2)) return Gather(group, 3), true;
    return false;
}

// What a hut asks for is worth more there than merged.
void Islander::KeepForHuts(Groups& groups) {
    for (const Item* item : AreaManager::Instance->GetAllItems()) {
        const auto* hut = dynamic_cast<const BaseEventTradingItem*>(item);
        if (!hut || hut->IsAnyCellBlocked()) continue;
        for (const Order& order : hut->CurrentOrder())
            if (auto wanted = groups.find({order.level, order.itemID}); wanted != groups.end())
                wanted->second.resize(wanted->second.size() -
                                      std::min(wanted->second.size(), size_t(order.numberOfOrder)));
    }
}

// Brings one after the other to those that lie together, until they become something better. A heap that can't grow
// because of what stands around it is no place for that. A thing that can't be dragged because something hangs over it
// is left alone.
void Islander::Gather(const Group& group, size_t wanted) {
    const auto heapAt = [](Cell& cell) { return cell.MyArea().FindNeighborsWithSameItem(nullptr, cell); };
    const auto promise = [&](Cell* cell) {
        const auto heap = heapAt(*cell);
        // The heap counts its own cell, so with one more dropped on it a heap of two makes three.
        // One that neither is that far nor has a place beside it promises 0.
        return heap.size() + 1 >= wanted || PlaceBeside(heap) ? heap.size() : 0;
    };
    Cell* heart = *std::ranges::max_element(group, {}, promise);
    // Tells later whether the heap has merged: then this item is gone, or something else lies on
    // its cell.
    const Ref<const Item> first = heart->Item();
    // A pull may merely rearrange the heap, so twice as many are allowed as are wanted: 6 for a
    // merge of three, 10 for five.
    for (size_t pulls = 0; pulls < 2 * wanted; ++pulls) {
        const auto heap = heapAt(*heart);
        Cell* next = NextFor(*heart, heap, wanted);
        const bool isLast = heap.size() + 1 >= wanted;
        // The last one is dropped onto the heart, which sets off the merge. Those before it are
        // laid beside the heap, so that they don't set it off too early.
        Cell* place = isLast ? heart : PlaceBeside(heap);
        if (!next || !place) break;
        const Item* pulled = next->Item();
        const bool isThere = hands::Drag(*next, *place);
        player::Play(isLast ? 0.6f : 0.2f);
        if (!first || heart->Item() != first.Get()) {
            // If the heap changed before the last pull, this ends too, but isn't counted as the
            // merge that was wanted.
            deeds.merges += isLast;
            return;
        }
        // The thing didn't arrive or still lies where it was. Its cell rests for 30 seconds, and
        // the next call can choose another.
        if (!isThere || next->Item() == pulled) return Tire(next, 30);
    }
    // Reached when no other thing or no place is found, or when the pulls are used up. With the
    // heart resting, the next call begins elsewhere.
    Tire(heart, 30);
}

// The nearest item like `heart`'s that lies outside the heap. When all lie together, one that the others can spare.
Islander::Cell* Islander::NextFor(Cell& heart, const Heap& heap, size_t wanted) const {
    const auto cells = AreaManager::Instance->GetUnlockCell();
    const auto isLike = [&](const Cell& cell) {
        return cell.HasItem() && &cell != &heart && cell.Item()->CanMergeItem() && !IsTired(&cell) &&
               Item::IsMyTypeAndLevel(*cell.Item(), *heart.Item());
    };
    const auto isInHeap = [&](Cell& cell) { return Contains(heap, Ref<Cell>(cell)); };
    if (Cell* next = NearestTo(heart.Position(), cells, [&](Cell& cell) { return isLike(cell) && !isInHeap(cell); }))
        return next;
    return NearestTo(heart.Position(), cells, [&](Cell& cell) {
        // Asks how large the heap would be without this cell. Of three in a row with the heart at
        // one end, the far one can go, as two stay together; without the middle one the heart
        // would lie alone.
        return isLike(cell) && heart.MyArea().FindNeighborsWithSameItem(&cell, heart).size() + 1 >= wanted;
    });
}

// A free cell beside the heap that one can see, or one whose item makes room.
Islander::Cell* Islander::PlaceBeside(const Heap& heap) {
    Cell* taken = nullptr;
    for (auto& cell : heap)
        for (auto& beside : cell->NearByCell()) {
            // A free cell is taken at once. A cell with a movable item is only remembered, in case
            // no free one follows. Cells of the heap itself are left out, since dropping there
            // would disturb what has been gathered.
            if (beside->InvitesItem()) return beside.Get();
            if (beside->HasItem() && !beside->IsBlock() && beside->Item()->CanMoveItem() &&
                !dynamic_cast<const LargeItem*>(beside->Item()) && !Contains(heap, beside))
                taken = beside.Get();
        }
    return taken;
}

// --- What is asked for ---

void Islander::CountQuests() {
    std::map<int, std::string> now;
    if (auto* manager = QuestManager::Instance.Get())
        for (const auto& quest : manager->CurrentQuestConfig()) now[quest->questID] = quest->Description();
    // The new list is stored while the old one is walked through. A quest that was there at the
    // last call and is missing now counts as done, and its description is kept as a wish that came
    // true.
    for (const auto& [quest, wish] : std::exchange(quests, now)) {
        if (now.count(quest)) continue;
        ++deeds.quests;
        wishes.push_back(wish);
    }
}

bool Islander::ClaimTasks() {
    if (IsTired("tasks") || !hands::PressButton("DailyTask")) return false;
    Tire("tasks", 120);
    const int before = TasksClaimed();
    for (int claims = 0; claims < 6 && hands::PressButton("claimButton"); ++claims) player::Play(1);
    // Counted by what the manager says before and after, not by presses, as a press need not lead
    // to a claim.
    deeds.tasks += TasksClaimed() - before;
    return true;
}

// The book opens where presents wait, one for each thing that was made for the first time.
bool Islander::ReadBook() {
    if (IsTired("book") || !hands::PressButton("Discovery")) return false;
    Tire("book", 300);
    player::Play(1);
    stations::Pass();
    for (int presents = 0; presents < 5; ++presents) {
        const auto* book = GameplayUIManager::Find<DiscoveryView>();
        // Looked up anew in each round, because a tapped present leaves the list and the window
        // itself may have closed.
        const auto waiting = book ? book->object.GetAllActiveBelow<BoxEffect>() : std::vector<BoxEffect*>();
        if (waiting.empty() || !hands::TapOn(*waiting.front())) break;
        player::Play(1);
    }
    return true;
}

// Some windows open by themselves when something waits there; on the button of a road one sees it.
bool Islander::FetchPresents() {
    // With a window open only that window is dealt with, since taps on the land would not get
    // through. False leaves it to AnswerWindow.
    if (const BaseView* open = BaseView::LastOpenView(); open && open->IsActive()) {
        const auto* road = dynamic_cast<const RoadPopUp*>(open);
        if (road && road->IsRewardRemainClaim()) return hands::PressButton("normalReward", &open->object);
        const bool isFree =
            dynamic_cast<const TreasureTrainView*>(open) || dynamic_cast<const ActiveEventOfferView*>(open);
        return isFree && hands::PressButton("claimButton", &open->object);
    }
    if (IsTired("presents")) return false;
    Tire("presents", 5);
    // One star or clover is fetched in a call. It rests for a minute before the tap, so one out of
    // reach doesn't keep the others waiting.
    for (const auto* star : Scenes::All<EventPointObject>())
        if (!IsTired(star)) return Tire(star, 60), hands::Tap(star->object.Position());
    for (const auto* clover : Scenes::All<SeasonalEventClover>())
        if (!IsTired(clover)) return Tire(clover, 60), hands::Tap(clover->object.Position());
    auto* stars = Ask(&PassiveEventManager::GetCurrentRunningPassiveEvent);
    if (!stars || !stars->Progress().IsRewardRemainClaim() || IsTired("stars")) return false;
    Tire("stars", 120);
    return hands::PressButton("PasiveEventButton");
}

bool Islander::IsTired(const char* chore) const {
    const auto found = chores.find(chore);
    return found != chores.end() && found->second > Clock::GameTime();
}
bool Islander::IsTired(const engine::Referable* thing) const {
    const auto found = things.find(thing);
    // The reference kept with the time tells whether the thing still exists. Without it something
    // new at the same address would inherit the rest of one long gone.
    return found != things.end() && found->second.first && found->second.second > Clock::GameTime();
}
void Islander::Tire(const char* chore, float seconds) { chores[chore] = Clock::GameTime() + seconds; }
// A later call replaces the earlier time, even by a shorter one. Times are of the game's clock,
// like those in IsTired.
void Islander::Tire(const engine::Referable* thing, float seconds) {
    things[thing] = {engine::AnyRef(thing), Clock::GameTime() + seconds};
}
