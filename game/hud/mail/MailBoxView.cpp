#include "game/hud/mail/MailBoxView.h"

#include "game/core/text/MergeLocalization.h"
#include "game/hud/mail/MailBoxManager.h"

namespace com::brenk::merge_game {

REGISTER(MailBoxView)
REGISTER(MailInfoUiButton)

void MailBoxView::OnShowStart() {
    BaseView::OnShowStart();
    SetLayout();
}

int MailBoxView::NewsCount() const { return Ask(&MailBoxManager::HasReward); }

void MailBoxView::SetLayout() {
    const auto mails = MailBoxManager::Instance ? MailBoxManager::Instance->Mails.MailConfigs
                                                : std::vector<std::shared_ptr<MailConfig>>();
    list->Clear();
    for (const auto& mail : mails) list->Add<MailInfoUiButton>().SetLayout(mail);
    full->SetActive(!mails.empty());
    empty->SetActive(mails.empty());
    if (!mails.empty()) SetDetail(mails.front());
}

void MailBoxView::SetDetail(const std::shared_ptr<MailConfig>& mail) {
    opened = mail;
    for (auto* button : list->object.GetAllBelow<MailInfoUiButton>()) button->SetOpen(mail);
    mailTitle->SetTerm(mail->Title);
    claimButton->SetActive(mail->IsRewardedMail());
    updateButton->SetActive(mail->IsUpdateMail());
    parts->Clear();
    for (const auto& [slot, part] : mail->MailBoxBaseConfigs) {
        parts->row = partPrefabs.at(slot);
        parts->Add<BaseMailUIComponent>().Init(*mail);
    }
}

void MailBoxView::OnClaimButtonClick() {
    MailBoxManager::Instance->ClaimMail(opened);
    for (auto* part : parts->object.GetAllBelow<BaseMailUIComponent>()) part->PlayAnimation();
    Hide();
}

// --- The list ---

void MailInfoUiButton::SetLayout(const std::shared_ptr<MailConfig>& shown) {
    mail = shown;
    words->SetTerm(mail->ButtonDescription);
    giftBox->SetActive(mail->IsRewardedMail());
}

}  // namespace com::brenk::merge_game
