/*
 * Keeps which offers run and until when, in a record that is read in OnCreated and written when an
 * offer is started by StartOffer, bought or ended. Init needs that record: it drops what is over,
 * brings back what still runs and adds the offers of the day. After that, level changes and timer
 * ticks start and stop offers. Run enters an offer and asks for its button, Greet brings it before
 * the player, and OneTimeOfferBuy takes it out again.
 */
#include "game/shop/offers/IAPOfferManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "game/shop/energy/EnergyView.h"
#include "game/shop/offers/IAPOfferView.h"
#include "game/shop/offers/OfferButtons.h"
#include "game/shop/offers/PermanentOfferView.h"

namespace com::brenk::merge_game {

REGISTER(IAPOfferManager)

namespace {
constexpr int kFirstEnergyOffer = 4;
constexpr int kSecondEnergyOffer = 6;
constexpr int kLevelForOffers = 6;  // counted from 0
constexpr const char* kIsFirstEnergyOfferBought = "IsFirstTimeBuyEnergyOffer";

std::string InvitationTo(int offerId) { return Text("offer ", offerId); }
}  // namespace

// --- What there is ---

bool IAPOfferManager::IsOfferEnable() const { return FirebaseRemoteConfig::IsFeatureEnable("IAPOfferEnable"); }
// True from a level value of 5, one before the 6 that the permanent offer needs.
bool IAPOfferManager::IsDecoyOfferEnable() const { return DataManager::Level().Value() > 4; }
bool IAPOfferManager::IsActivePermanentOffer() const {
    return DataManager::Level().Value() >= kLevelForOffers &&
           FirebaseRemoteConfig::IsFeatureEnable("permanentOfferEnable");
}

std::optional<Countdown> IAPOfferManager::GetEndTime(int offerId) const {
    const Countdown* end = record.data.Find(offerId);
    return end ? std::optional(*end) : std::nullopt;
}

const IAPDataConfig* IAPOfferManager::Find(int offerId) const {
    // The list comes before the event offers, so it wins if both have the same id. Null means that
    // neither knows the offer.
    for (const IAPDataConfig& offer : iAPOfferViews)
        if (const auto* view = offer.offerView.Get<IAPOfferView>(); view && view->offerId == offerId) return &offer;
    return passiveEventOffer.Find(offerId);
}

// Offers of a weekday or an event are never over for good.
bool IAPOfferManager::ComesAgain(int offerId) const {
    const IAPDataConfig* offer = Find(offerId);
    return IsPassiveEventOfferId(offerId) || (offer && offer->offerView.Get<IAPWeekEndOfferView>());
}

// --- The start ---

void IAPOfferManager::OnCreated() {
    Manager::OnCreated();
    decoyOffers = FirebaseRemoteConfig::GetRemoteData("DecoyOffer", decoyOffers);
    permanentOffers = FirebaseRemoteConfig::GetRemoteData("PermanentOffer", permanentOffers);
    if (const auto& saved = DataManager::Instance->GetIAPData()) FromText(*saved, record);
}

void IAPOfferManager::Init() {
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, &IAPOfferManager::StartStarterOffer});
    TimeManager::Instance->RegisterTimerTickEvent({this, &IAPOfferManager::StopOffersThatAreOver});
    // Offers that ran out while the game was closed must go before GreetAgain, or they would get a
    // button and a greeting again.
    StopOffersThatAreOver(TimeManager::Now());
    if (IsOfferEnable()) {
        GreetAgain();
        CheckWeekEndOffer();
        CheckTutorialFinishOffer();
    }
    Tell(&OfferButtons::RefreshFixedOffers);
}

void IAPOfferManager::GreetAgain() {
    // Goes through a copy, because Run writes to record.data.
    for (const auto& [offerId, end] : OrderedMap(record.data)) {
        // Weekday and event offers get their end anew from CheckWeekEndOffer and
        // ShowPassiveEventIAPOffer, so the saved end isn't used to greet with them.
        if (ComesAgain(offerId)) continue;
        if (offerId == kStarterOffer) isActiveStarterOffer = true;
        Run(offerId, end.End());
        Greet(offerId);
    }
}

void IAPOfferManager::CheckWeekEndOffer() {
    if (isInLesson()) return;
    for (const IAPDataConfig& offer : iAPOfferViews) {
        const auto* view = offer.offerView.Get<IAPWeekEndOfferView>();
        const auto end = view ? view->End() : std::nullopt;
        if (!end) continue;
        // Run and not StartOffer: the offer may still be in the record from an earlier start
        // today, and StartOffer would turn it down.
        Run(view->offerId, *end);
        Greet(view->offerId);
    }
}

void IAPOfferManager::CheckTutorialFinishOffer() {
    if (isInLesson() || DataManager::Level().Value() < kLevelForOffers) return;
    const DateTime now = TimeManager::Now();
    // The start counts and the end doesn't: with days 10 to 12, the last moment of day 11 is in
    // and the first of day 12 is out. StartOffer is false for an offer that runs already, so
    // GreetAgain's greeting isn't doubled.
    for (const auto& [offerId, days] : iapOfferTutorialFinishConfig)
        if (days.startDate <= now && now < days.endDate && StartOffer(offerId, days.endDate)) Greet(offerId);
}

// The starter offer comes with the level for offers, and opens once the player has looked around for a while.
void IAPOfferManager::StartStarterOffer(int level) {
    constexpr float kSecondsToLookAround = 30;
    isActiveStarterOffer = level == kLevelForOffers && IsOfferEnable();
    // The offer runs from now on, so the 30 seconds are part of its four days; only the greeting
    // waits.
    if (isActiveStarterOffer && StartOffer(kStarterOffer, TimeManager::Now() + TimeSpan::Days(4)))
        Delay(kSecondsToLookAround, {this, [this] { Tell(&Greetings::Add, OpenerOf(kStarterOffer)); }});
    Tell(&OfferButtons::RefreshFixedOffers);
}

// --- From start to end ---

bool IAPOfferManager::StartOffer(int offerId, DateTime end) {
    // Keeps the end of a running offer from being moved, and a finished offer from starting again.
    if (record.data.Has(offerId) || Contains(record.completedOffeID, offerId)) return false;
    Run(offerId, end);
    Save();
    return true;
}

// Replaces the end if the offer runs already. It doesn't save.
void IAPOfferManager::Run(int offerId, DateTime end) {
    record.data[offerId] = end;
    AddButton(offerId);
}

void IAPOfferManager::AddButton(int offerId) {
    if (const IAPDataConfig* offer = Find(offerId))
        Tell(&OfferButtons::AddOfferButton, offerId, offer->offerViewButton);
}

// The free one of two presents waits: that is no mere invitation.
void IAPOfferManager::Greet(int offerId) {
    if (IsBuyOneGetOneIAPCollected(offerId)) return Tell(&Greetings::Add, OpenerOf(offerId));
    Tell(&Greetings::Invite, InvitationTo(offerId), MarkOf(offerId), OpenerOf(offerId));
}

// Only an offer that comes again is told from the one before by its end, which moves with a clock that is set right.
DateTime IAPOfferManager::MarkOf(int offerId) const {
    // An offer that comes again must be in the record by now; callers run it first or ask Has. Its
    // end next week differs from this week's, so the new invitation isn't taken for the old one.
    return ComesAgain(offerId) ? record.data.Get(offerId).End() : DateTime();
}

Callback IAPOfferManager::OpenerOf(int offerId) {
    // Asked when the opener is called, not when it is made: the offer may be bought or over in
    // between.
    return {this, [=, this] {
                if (record.data.Has(offerId)) ShowIAPOffer(offerId, {});
            }};
}

void IAPOfferManager::ShowIAPOffer(int offerId, std::shared_ptr<PaidGrant> besides) {
    const IAPDataConfig* offer = Find(offerId);
    const Rect* windows = GameplayUIManager::UiParent();
    if (!offer || !offer->offerView || !windows) return;
    offer->offerView.CopyInactive(&windows->object).Need<IAPOfferView>().Offer(std::move(besides));
    // An offer can be shown without running, as ShowEnergyOneTimeOffer does without starting it.
    // Then there is no invitation to remember.
    if (record.data.Has(offerId)) Tell(&Greetings::Remember, InvitationTo(offerId), MarkOf(offerId));
}

// Who has bought the first of two presents can fetch the free one however late it is: until then the offer stays.
void IAPOfferManager::StopOffersThatAreOver(DateTime) {
    // Goes through a copy, because StopIAPOffer removes entries from record.data.
    for (const auto& [offerId, end] : OrderedMap(record.data))
        if (end.IsOver() && !IsBuyOneGetOneIAPCollected(offerId)) StopIAPOffer(offerId);
}

void IAPOfferManager::StopIAPOffer(int offerId) {
    // Without this test an offer that never ran would be entered as completed, and StartOffer
    // would refuse it for good.
    if (record.data.Has(offerId)) OneTimeOfferBuy(offerId);
}

void IAPOfferManager::ShowPassiveEventIAPOffer(int offerId, DateTime end, bool canShow) {
    Run(offerId, end);
    if (canShow) Greet(offerId);
}

// --- Buying ---

void IAPOfferManager::OnOfferBought(int offerId, AfterSale after) {
    if (offerId == kFirstEnergyOffer) Settings::SetInt(kIsFirstEnergyOfferBought, 1);
    if (after == AfterSale::MoreWaits) {
        // Set before Run and Greet: Greet reads it to choose the kind of greeting, and it keeps
        // StopOffersThatAreOver from removing an offer whose end is now.
        record.buyOneGetOneOfferData[offerId] = true;
        // The offer may have ended before the payment came.
        if (!record.data.Has(offerId)) Run(offerId, TimeManager::Now()), Greet(offerId);
    }
    // OneTimeOfferBuy saves by itself; the other outcomes are saved below.
    if (after == AfterSale::IsOver) return OneTimeOfferBuy(offerId);
    Save();
}

void IAPOfferManager::OneTimeOfferBuy(int offerId) {
    record.data.Remove(offerId);
    // The starter offer, 3, is noted here and can't start a second time. A weekday offer only
    // leaves record.data and can run again next week.
    if (!ComesAgain(offerId)) AddOnce(record.completedOffeID, offerId);
    // Must come before RemoveOfferButton, which refreshes the fixed buttons and reads this flag.
    if (offerId == kStarterOffer) isActiveStarterOffer = false;
    Save();
    Tell(&OfferButtons::RemoveOfferButton, offerId);
}

void IAPOfferManager::Save() { DataManager::Instance->SaveIAPData(ToText(record)); }

// --- Something is missing ---

bool IAPOfferManager::ShowEnergyOneTimeOffer() {
    if (!IsOfferEnable()) return false;
    const bool wasFirstBought = Settings::GetInt(kIsFirstEnergyOfferBought) == 1;
    if (wasFirstBought && isSecondEnergyOfferDue && Ask(&TutorialManager::IsTutorialComplete)) {
        isSecondEnergyOfferDue = false;
        return ShowIAPOffer(kSecondEnergyOffer, {}), true;
    }
    if (isFirstEnergyOfferDue) {
        if (wasFirstBought) return false;
        // Showing the first offer uses up the second as well, so a player who buys offer 4 isn't
        // shown offer 6 right after it.
        isFirstEnergyOfferDue = isSecondEnergyOfferDue = false;
        return ShowIAPOffer(kFirstEnergyOffer, {}), true;
    }
    // The exchange comes last, so the flag is spent only if there is an energy shop to show.
    if (auto* shop = GameplayUIManager::Find<EnergyView>(); shop && std::exchange(isDecoyOfferDue, false))
        return shop->Show(1), true;
    return ShowPermanentOffer(isEnergyPageDue, PermanentPage::Energy);
}

// `isDue` is the flag of one page and is cleared only when all tests pass, so a failed try doesn't
// use it up.
bool IAPOfferManager::ShowPermanentOffer(bool& isDue, PermanentPage page) {
    auto* view = GameplayUIManager::Find<PermanentOfferView>();
    const bool isOnIsland = Realm::Here().Island() == GameType::MainGame;
    // IsStarterOfferEnd asks whether the starter offer is completed. A player who hasn't had it
    // yet doesn't get this page either.
    if (!view || !isDue || !isOnIsland || !IsOfferEnable() || !IsActivePermanentOffer() || !IsStarterOfferEnd())
        return false;
    isDue = false;
    return view->ShowSlot(int(page)), true;
}

}  // namespace com::brenk::merge_game
