/*
 * Shows the mails that MailBoxManager holds and passes on the player's claim. SetLayout rebuilds
 * the list, saves the names of the mails that are there and opens the first one through SetDetail,
 * which builds the open mail from a template per part. NewsCount counts gifts against those saved
 * names, so a mail that was laid out is no longer news until a claim deletes them.
 */
#include "game/hud/mail/MailBoxView.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/hud/mail/MailBoxManager.h"

namespace com::brenk::merge_game {

REGISTER(MailBoxView)
REGISTER(MailInfoUiButton)

namespace {

// The mails that were there when the player last looked. A mere number wouldn't tell a new one from one that has gone.
std::string SeenKey() { return Text(PlayerPrefbsHelper::LOOKED_AT, "mails"); }
// The caption is part of the name because Id alone can't tell apart mails that leave it at 0.
std::string NameOf(const MailConfig& mail) { return Text(mail.Id, " ", mail.ButtonDescription); }

}  // namespace

void MailBoxView::OnShowStart() {
    BaseView::OnShowStart();
    SetLayout();
}

int MailBoxView::NewsCount() const {
    std::vector<std::string> seen;
    FromText(PlayerPrefbsHelper::GetString(SeenKey(), ""), seen);
    const auto isNewGift = [&](auto& mail) { return mail->IsRewardedMail() && !Contains(seen, NameOf(*mail)); };
    return int(std::ranges::count_if(Mails(), isNewGift));
}

std::vector<std::shared_ptr<MailConfig>> MailBoxView::Mails() {
    if (!MailBoxManager::Instance) return {};
    return MailBoxManager::Instance->Mails.MailConfigs;
}

void MailBoxView::SetLayout() {
    const auto mails = Mails();
    list->Clear();
    std::vector<std::string> seen;
    for (const auto& mail : mails) {
        list->Add<MailInfoUiButton>().SetLayout(mail);
        seen.push_back(NameOf(*mail));
    }
    PlayerPrefbsHelper::SetString(SeenKey(), ToText(seen));
    full->SetActive(!mails.empty());
    empty->SetActive(mails.empty());
    if (!mails.empty()) SetDetail(mails.front());
}

void MailBoxView::SetDetail(const std::shared_ptr<MailConfig>& mail) {
    opened = mail;
    // SetOpen compares pointers, so of two mails with the same Id only the opened one glows.
    for (auto* button : list->object.GetAllBelow<MailInfoUiButton>()) button->SetOpen(mail);
    mailTitle->SetTerm(mail->Title);
    claimButton->SetActive(mail->IsRewardedMail());
    updateButton->SetActive(mail->IsUpdateMail());
    parts->Clear();
    for (const auto& [slot, part] : mail->MailBoxBaseConfigs) {
        const Template* looks = partPrefabs.Find(slot);
        if (!looks) {
            Log(Text("a mail has a part that this game doesn't know: ", slot));
            continue;
        }
        // The row is switched before each Add, so one list can hold parts of different looks.
        parts->row = *looks;
        parts->Add<BaseMailUIComponent>().Init(*mail);
    }
}

void MailBoxView::OnClaimButtonClick() {
    // Paying goes before the animation: a counter credits arriving icons with no more than has
    // been earned by then.
    MailBoxManager::Instance->ClaimMail(opened);
    for (auto* part : parts->object.GetAllBelow<BaseMailUIComponent>()) part->PlayAnimation();
    PlayerPrefbsHelper::DeleteKey(SeenKey());  // the box closes before the player gets to the others: they call again
    Hide();
}

// --- The list ---

void MailInfoUiButton::SetLayout(const std::shared_ptr<MailConfig>& shown) {
    mail = shown;
    words->SetTerm(mail->ButtonDescription);
    giftBox->SetActive(mail->IsRewardedMail());
}

}  // namespace com::brenk::merge_game
