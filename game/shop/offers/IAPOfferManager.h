#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/purchases/PaidGrant.h"
#include "game/shop/offers/OfferRecords.h"

namespace com::brenk::merge_game {

// Knows which offers for money run, and until when. They greet whoever comes to the island, stand at the edge of the
// screen meanwhile, and some help out where something is missing.
class IAPOfferManager : public Manager<IAPOfferManager> {
public:
    static constexpr int kStarterOffer = 3;

    bool isActiveStarterOffer = false;
    OrderedMap<int, IAPDataConfig> passiveEventOffer;  // those that come with an event

    void Init();  // the island starts

    bool IsOfferEnable() const;
    bool IsDecoyOfferEnable() const;
    bool IsActivePermanentOffer() const;
    bool IsStarterOfferEnd() const { return Contains(record.completedOffeID, kStarterOffer); }
    bool IsPassiveEventOfferId(int offerId) const { return passiveEventOffer.Has(offerId); }
    bool IsBuyOneGetOneIAPCollected(int offerId) const { return record.buyOneGetOneOfferData.Get(offerId); }
    std::optional<Countdown> GetEndTime(int offerId) const;  // none: it doesn't run
    // Either list may have fewer entries than there are places for them.
    const std::vector<DecoyOfferRemoteConfig>& GetDecoyOfferConfig() const { return decoyOffers; }
    const std::vector<PermanentRemoteConfig>& GetPermanentRemoteConfig() const { return permanentOffers; }

    // Opens the window of an offer. Who buys it there gets `besides` as well.
    void ShowIAPOffer(int offerId, std::shared_ptr<PaidGrant> besides);

    void AddButton(int offerId);  // at the edge of the screen

    // An event brings its own offer, and takes it away.
    void ShowPassiveEventIAPOffer(int offerId, DateTime end, bool canShow);
    void StopIAPOffer(int offerId);

    // Somebody has got what he paid for.
    void OnOfferBought(int offerId, AfterSale after);
    void OneTimeOfferBuy(int offerId);

    // Opens an offer for a player who lacks something, each once until the board is left. False: there is none.
    bool ShowCoinOneTimeOffer() { return ShowPermanentOffer(isCoinPageDue, PermanentPage::Coins); }
    bool ShowGemOneTimeOffer() { return ShowPermanentOffer(isGemPageDue, PermanentPage::Gems); }
    bool ShowEnergyOneTimeOffer();

    void OnCreated() override;

    FIELDS_OF(Manager<IAPOfferManager>, iAPOfferViews, passiveEventOffer, iapOfferTutorialFinishConfig, decoyOffers,
              permanentOffers)

private:
    // The start
    void GreetAgain();
    void CheckWeekEndOffer();
    void CheckTutorialFinishOffer();
    void StartStarterOffer(int level);

    bool StartOffer(int offerId, DateTime end);  // false: it runs already, or is over for good
    void Run(int offerId, DateTime end);
    void Greet(int offerId);
    DateTime MarkOf(int offerId) const;
    Callback OpenerOf(int offerId);  // shows the offer, unless it is over by then
    void StopOffersThatAreOver(DateTime now);
    bool ShowPermanentOffer(bool& isDue, PermanentPage page);
    const IAPDataConfig* Find(int offerId) const;
    bool ComesAgain(int offerId) const;
    void Save();

    std::vector<IAPDataConfig> iAPOfferViews;
    OrderedMap<int, IapOfferTutorialFinishConfig> iapOfferTutorialFinishConfig;  // those of certain days
    std::vector<DecoyOfferRemoteConfig> decoyOffers;
    std::vector<PermanentRemoteConfig> permanentOffers;
    OfferDataConfig record;

    bool isFirstEnergyOfferDue = true;
    bool isSecondEnergyOfferDue = true;
    bool isDecoyOfferDue = true;
    bool isEnergyPageDue = true;
    bool isGemPageDue = true;
    bool isCoinPageDue = true;
};

}  // namespace com::brenk::merge_game
