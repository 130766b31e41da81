#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

// What a mail can be made of: one part of each kind at most. A newer game has others, so it names them.
enum class MailSlotType { ItemReward = 0, CurrencyReward = 1, OnlyText = 2, UpdateMail = 3 };

// Words.
struct OnlyTextMailComponentData {
    static constexpr MailSlotType kSlot = MailSlotType::OnlyText;

    std::string Description;
    FIELDS(Description)
};

// A thing for the island.
struct ItemMailComponentData {
    static constexpr MailSlotType kSlot = MailSlotType::ItemReward;

    int ItemId = 0;
    int ItemLevel = 0;
    std::string Description;

    RewardConfig Item() const { return {ItemId, ItemLevel, 100}; }
    bool HasReward() const { return Item().CanBeMade(); }
    void GiveReward() const;

    FIELDS(ItemId, ItemLevel, Description)
};

// Coins and the like, and things besides.
struct CurrencyMailComponentData {
    static constexpr MailSlotType kSlot = MailSlotType::CurrencyReward;

    int CoinValue = 0;
    int GemValue = 0;
    int EnergyValue = 0;
    Rewards rewardConfigs;

    UnlockRewardsConfig Amounts() const { return {.coins = CoinValue, .gems = GemValue, .energy = EnergyValue}; }
    Rewards Items() const;  // those that this game can make
    bool HasReward() const { return !Amounts().Amounts().empty() || !Items().empty(); }
    void GiveReward() const;

    FIELDS(CoinValue, GemValue, EnergyValue, rewardConfigs)
};

// There is a new version of the game, or another page to see, and perhaps something for the way.
struct UpdateMailComponentData {
    static constexpr MailSlotType kSlot = MailSlotType::UpdateMail;

    std::string Url;
    std::string UpdateMessage;
    std::optional<CurrencyMailComponentData> CurrencyMailRewards;

    bool HasReward() const { return CurrencyMailRewards && CurrencyMailRewards->HasReward(); }

    FIELDS(Url, UpdateMessage, CurrencyMailRewards)
};

// One mail. It comes from outside, so what it brings is looked at when it is read: an amount below 0, or a thing that
// this game doesn't know, is no gift.
struct MailConfig {
    bool isPersonalMail = false;  // for this player alone
    int Id = 0;                   // of a mail for everybody
    DateTime StartDate = TimeManager::Now();
    DateTime EndDate = TimeManager::Now();
    std::string ButtonDescription;
    std::string Title;
    OrderedMap<std::string, Json> MailBoxBaseConfigs;  // its parts, by their names

    template <class Part> std::optional<Part> Get() const {
        const Json* saved = Find(Part::kSlot);
        if (!saved) return {};
        Part part;
        FromJson(*saved, part);
        return part;
    }

    bool IsMailActive() const { return StartDate < TimeManager::Now() && TimeManager::Now() < EndDate; }
    bool IsRewardedMail() const;
    bool IsUpdateMail() const { return Find(MailSlotType::UpdateMail); }
    void GiveRewards() const;

    FIELDS(isPersonalMail, Id, StartDate, EndDate, ButtonDescription, Title, MailBoxBaseConfigs)

private:
    const Json* Find(MailSlotType slot) const { return MailBoxBaseConfigs.Find(detail::WriteKey(slot)); }
};

}  // namespace com::brenk::merge_game
