/*
 * Fills the parts of a mail from its data, with one component for each kind of content. Each
 * `Init` takes the data of its own kind out of the mail and uses it at once, so the mail has to
 * carry that kind. An update message hands its gifts to the currency component.
 */
#include "game/mail/MailParts.h"

#include "game/core/text/MergeLocalization.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(MailOnlyTextUiComponent)
REGISTER(MailItemRewardUiComponent)
REGISTER(ItemTextUiSet)
REGISTER(MailCurrencyRewardUiComponent)
REGISTER(MailUpdateMessageUiComponent)

void MailOnlyTextUiComponent::Init(const MailConfig& mail) {
    words->SetTerm(mail.Get<OnlyTextMailComponentData>()->Description);
}

void MailItemRewardUiComponent::Init(const MailConfig& mail) {
    const auto gift = *mail.Get<ItemMailComponentData>();
    item->object.SetActive(gift.HasReward());
    if (gift.HasReward()) item->picture = gift.Item().GetRewardSprite();
    words->SetTerm(gift.Description);
}

void ItemTextUiSet::SetView(const std::string& count, const Picture& picture) {
    amount->text = count;
    // An empty picture leaves the icon that the slot already has.
    if (picture) icon->picture = picture;
}

void MailCurrencyRewardUiComponent::Init(const MailConfig& mail) { Show(*mail.Get<CurrencyMailComponentData>()); }

void MailCurrencyRewardUiComponent::Show(const CurrencyMailComponentData& gifts) {
    // Kept for `PlayAnimation`, which lets the same amounts fly from the same slots, so this has
    // to run first.
    amounts = gifts.Amounts();
    for (const auto& [what, amount] : amounts.Amounts()) {
        slots.at(what)->object.SetActive(true);
        slots.at(what)->SetView(Text("x ", Grouped(amount)));
    }
    // Items have no slots of their own. Each call adds a copy for each item and removes none.
    for (const RewardConfig& item : gifts.Items())
        itemPrefab.Copy(&object).Need<ItemTextUiSet>().SetView("x1", item.GetRewardSprite());
}

void MailCurrencyRewardUiComponent::PlayAnimation() {
    for (const auto& [what, amount] : amounts.Amounts()) Fly(what, amount, slots.at(what)->object);
}

void MailUpdateMessageUiComponent::Init(const MailConfig& mail) {
    const auto update = *mail.Get<UpdateMailComponentData>();
    words->object.SetActive(!update.UpdateMessage.empty());
    words->SetTerm(update.UpdateMessage);
    gifts->object.SetActive(update.HasReward());
    if (update.HasReward()) gifts->Show(*update.CurrencyMailRewards);
}

}  // namespace com::brenk::merge_game
