/*
 * Shows the pig and opens it in one of two ways. The first full pig goes straight to the manager,
 * while a later one goes through the store with a PaidPig that carries the number of gems. IsFree
 * and IsForSale decide together on picture, text and action of the button, so the three agree. The
 * window is drawn again at each change of the bank.
 */
#include "game/shop/piggybank/PiggyBankView.h"

#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(PiggyBankView)
REGISTER(PiggyBankInfoView)

namespace {

// The gems that were in the pig when the player went to pay: it may be empty again before he has paid.
class PaidPig : public PaidGrant {
public:
    PaidPig() = default;
    explicit PaidPig(int gems) : gems(gems) {}

    bool Give() const override {
        // Without a manager nobody can take the gems, so the present counts as not given.
        if (!PiggyBankManager::Instance) return false;
        PiggyBankManager::Instance->PuchaseSuccessfully(gems);
        return true;
    }

    FIELDS(gems)

private:
    int gems = 0;
};
REGISTER_KIND(PaidPig, PaidGrant)

}  // namespace

void PiggyBankView::Init() {
    BaseView::Init();
    // The bar starts empty, so at the first opening it grows from 0 to its present state.
    fillBar->fillAmount = 0;
}

void PiggyBankView::OnShowStart() {
    BaseView::OnShowStart();
    PiggyBankManager::Instance->RegisterOnChange({this, &PiggyBankView::SetLayout});
    SetLayout();
}

void PiggyBankView::SetLayout() {
    // The manager also calls while the window is hidden; OnShowStart draws it anew anyway.
    if (!IsActive()) return;
    const auto& bank = *PiggyBankManager::Instance;
    const bool isFull = bank.IsPiggyBankFull();
    pig->picture = bank.Look();
    words->text = MergeLocalization::GetTranslate(!isFull    ? "Pig nibbles"
                                                  : IsFree() ? "Pig is ticklish"
                                                             : "Pig is full");
    // Paid gems can add up to more than the target, so 1200 of 600 are shown as 600/600.
    fillText->text = Text(std::min(bank.CurrentGemCount(), bank.Target()), "/", bank.Target());
    // Filled is asked when the delay is over, so the bar moves to what is true by then.
    Delay(0.5f, {this, [this] { ChangeTo(fillBar, &Image::fillAmount, PiggyBankManager::Instance->Filled(), 0.65f); }});
    SetMilestone();
    timer->object.SetActive(isFull && !IsFree());
    timer->ShowUntil(bank.GetEndTime());
    openButton->picture = IsForSale() ? priced : free;
    openText->text = OpenText();
    if (IsFree())
        pointerArrow->Show(TextAnchor::MiddleRight, {-145, 30, 0});
    else
        pointerArrow->Hide();
}

// The milestone lies on the bar where that many gems end.
void PiggyBankView::SetMilestone() {
    const auto& bank = *PiggyBankManager::Instance;
    const int gems = bank.PiggyBankRemoteData().gemMilestoneCount;
    // A milestone of 0 means there is none, and one at the target or above would say nothing that
    // the full bar doesn't.
    milestone->object.SetActive(gems > 0 && gems < bank.Target());
    // 300 gems of 600 give 0.5, the middle of the bar. Both anchors get the same point, so the
    // mark doesn't stretch with the bar.
    const vec2 place(float(gems) / float(bank.Target()), 1);
    milestone->SetAnchors(place, place);
    milestoneText->text = Text(gems);
}

// Only the first pig is free, once it is full.
bool PiggyBankView::IsFree() const {
    return !PiggyBankManager::Instance->IsTutorialComplete() && PiggyBankManager::Instance->IsPiggyBankFull();
}

bool PiggyBankView::IsForSale() const {
    const auto& bank = *PiggyBankManager::Instance;
    // A pig can be sold before it is full, once the milestone is reached. The free one is ruled
    // out first, since it can be opened as well.
    return !IsFree() && bank.CanBeOpened() && Ask(&IAPManager::IsSold, bank.PiggyBankRemoteData().productId);
}

std::string PiggyBankView::OpenText() const {
    if (!IsForSale()) return MergeLocalization::GetTranslate(IsFree() ? "Open" : "Ok");
    const auto price = Ask(&IAPManager::GetLocalPrice, PiggyBankManager::Instance->PiggyBankRemoteData().productId);
    return Text(MergeLocalization::GetTranslate("Open for"), " ", Extension::GetIapPriceText(price));
}

void PiggyBankView::OnOpenButtonClick() {
    auto& bank = *PiggyBankManager::Instance;
    // Noted before the payment begins, because the count may change until it is done.
    const int gems = bank.CurrentGemCount();
    if (IsFree()) return bank.PuchaseSuccessfully(gems);
    // With nothing to open or to buy, the button reads Ok and just closes the window.
    if (!IsForSale()) return Hide();
    Tell(&IAPManager::PurchaseProduct, bank.PiggyBankRemoteData().productId, std::make_shared<PaidPig>(gems), {});
}

void PiggyBankView::OnInfoButtonClick() { GameplayUIManager::Instance->ShowView<PiggyBankInfoView>(); }

}  // namespace com::brenk::merge_game
