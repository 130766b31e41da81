/*
 * Shows a price and keeps its look in step with the player's balance. It listens to the currency
 * only while active, and each change of it runs Show, which reads the balance anew.
 */
#include "game/core/ui/PriceButton.h"

#include "game/core/popups/PopupTexts.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(PriceButton)

void PriceButton::Ask(Counted newOf, int newAmount) {
    // Must come before `of` changes, or the listener would be removed from the new currency and
    // stay with the old one.
    OnDeactivated();
    of = newOf;
    amount = newAmount;
    // An inactive button registers and draws itself when it is next activated.
    if (IsActive()) OnActivated();
}

bool PriceButton::IsTooDear() const { return DataManager::Instance && CurrencyOf(of).Value() < amount; }

void PriceButton::OnActivated() {
    if (DataManager::Instance) CurrencyOf(of).RegisterOnCurrencyChangeEvent({this, &PriceButton::Show});
    Show();
}

void PriceButton::OnDeactivated() {
    if (DataManager::Instance) CurrencyOf(of).RemoveOnCurrencyChangeEvent({this, &PriceButton::Show});
}

void PriceButton::Show(int) {
    // The label's own outline is kept once, before the line below that overwrites it for the first
    // time.
    if (!plain) plain = label->outlineColor;
    label->text = amount > 0 ? Text(IconOf(of), " ", Grouped(amount))
                             : MergeLocalization::GetTranslate(LocalizationKeyConstant::FREE);
    label->outlineColor = IsTooDear() ? tooDear : amount > 0 ? *plain : freeOutline;
    object.Need<Image>().picture = amount > 0 ? priced : free;
}

}  // namespace com::brenk::merge_game
