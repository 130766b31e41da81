/*
 * Fills the components that MailBoxView::SetDetail creates for the open mail. Each Init opens its
 * part of the mail without a check, so it must be called only for a mail that has that part.
 */
#include "game/hud/mail/MailParts.h"

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PresentCards.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(MailOnlyTextUiComponent)
REGISTER(MailItemRewardUiComponent)
REGISTER(MailCurrencyRewardUiComponent)
REGISTER(MailUpdateMessageUiComponent)

void MailOnlyTextUiComponent::Init(const MailConfig& mail) {
    words->SetTerm(mail.Get<OnlyTextMailComponentData>()->Description);
}

void MailItemRewardUiComponent::Init(const MailConfig& mail) {
    const auto gift = *mail.Get<ItemMailComponentData>();
    item->object.SetActive(gift.HasReward());
    // A thing that can't be made has its picture hidden and never asked for; the words still show.
    if (gift.HasReward()) item->picture = gift.Item().GetRewardSprite();
    words->SetTerm(gift.Description);
}

void MailCurrencyRewardUiComponent::Init(const MailConfig& mail) { Show(*mail.Get<CurrencyMailComponentData>()); }

void MailCurrencyRewardUiComponent::Show(const CurrencyMailComponentData& gifts) {
    // Kept for PlayAnimation, which runs after the claim and isn't given the mail again.
    amounts = gifts.Amounts();
    object.Need<PresentCards>().Show(amounts.Amounts(), gifts.Items());
}

void MailCurrencyRewardUiComponent::PlayAnimation() {
    for (const auto& [what, amount] : amounts.Amounts()) Fly(what, amount, object.Need<PresentCards>().CardOf(what));
}

void MailUpdateMessageUiComponent::Init(const MailConfig& mail) {
    const auto update = *mail.Get<UpdateMailComponentData>();
    words->object.SetActive(!update.UpdateMessage.empty());
    words->SetTerm(update.UpdateMessage);
    gifts->object.SetActive(update.HasReward());
    // These gifts lie inside the update part, not in a currency slot of the mail, so they go in
    // through Show instead of Init.
    if (update.HasReward()) gifts->Show(*update.CurrencyMailRewards);
}

}  // namespace com::brenk::merge_game
