/*
 * Works out whether a mail brings anything, and pays it. Both questions read the parts afresh from
 * the mail's stored Json, and things that can't be made are left out.
 */
#include "game/hud/mail/MailConfig.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"

namespace com::brenk::merge_game {

namespace {

// In a bubble over the board, which has room for them however full that is.
void GiveItems(const Rewards& items) { Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, items, false); }

}  // namespace

void ItemMailComponentData::GiveReward() const {
    if (HasReward()) GiveItems({Item()});
}

Rewards CurrencyMailComponentData::Items() const {
    Rewards items = rewardConfigs;
    // Filters a copy: of three things with one unknown, two are shown and given, while
    // rewardConfigs keeps all three.
    std::erase_if(items, [](const RewardConfig& item) { return !item.CanBeMade(); });
    return items;
}

void CurrencyMailComponentData::GiveReward() const {
    Amounts().GiveReward();
    GiveItems(Items());
}

bool MailConfig::IsRewardedMail() const {
    const auto item = Get<ItemMailComponentData>();
    const auto amounts = Get<CurrencyMailComponentData>();
    const auto update = Get<UpdateMailComponentData>();
    return (item && item->HasReward()) || (amounts && amounts->HasReward()) || (update && update->HasReward());
}

// Nothing here remembers a payment, so a second call pays again; ClaimMail takes the mail out of
// the box right after.
void MailConfig::GiveRewards() const {
    if (const auto amounts = Get<CurrencyMailComponentData>()) amounts->GiveReward();
    if (const auto item = Get<ItemMailComponentData>()) item->GiveReward();
    if (const auto update = Get<UpdateMailComponentData>(); update && update->HasReward())
        update->CurrencyMailRewards->GiveReward();
}

}  // namespace com::brenk::merge_game
