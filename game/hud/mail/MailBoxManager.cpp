#include "game/hud/mail/MailBoxManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/hud/mail/MailBoxView.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "outside/Links.h"

namespace com::brenk::merge_game {

REGISTER(MailBoxManager)

void MailBoxManager::OnCreated() {
    Manager::OnCreated();
    SetData();
    Tell(&PlayfabManager::RegisterOnAccountReady, {this, &MailBoxManager::SetPersonalMailDataInMailList});
    SetPersonalMailDataInMailList();
}

// --- Mails for everybody ---

void MailBoxManager::SetData() {
    FromText(PlayerPrefbsHelper::GetString(MAIL_DATA, "{}"), data);
    Mails = FirebaseRemoteConfig::GetRemoteData("MailConfig", Mails);
    auto& mails = Mails.MailConfigs;
    std::erase_if(mails, [this](const auto& mail) { return !mail || !mail->IsMailActive() || data.Get(mail->Id); });
    if (mails.empty()) return;
    for (const auto& mail : mails) {
        mail->isPersonalMail = false;
        data[mail->Id] = false;
    }
    SaveData();
}

void MailBoxManager::SaveData() const { PlayerPrefbsHelper::SetString(MAIL_DATA, ToText(data)); }

// --- The player's own ---

// While he has yet to choose one of two islands, nobody knows to which of them a gift would go.
void MailBoxManager::SetPersonalMailDataInMailList() {
    if (!PlayfabManager::IsLoggedIn() || Ask(&PlayfabManager::DataSyncNeed)) return;
    const auto take = [this, question = ++questions](const outside::Texts& objects) {
        if (question == questions) OnAccountObjects(objects);
    };
    Tell(&PlayfabManager::GetTitlePlayerAccountObjectsData, {this, take});
}

void MailBoxManager::OnAccountObjects(const outside::Texts& objects) {
    const std::string* text = objects.Find(PersonalMailKey);
    if (!text) return;
    account = PlayfabManager::PlayfabId();
    if (*text == PlayerPrefbsHelper::GetString(kClaimed, "")) return ForgetPersonalMail();
    MailRemoteConfid own;
    if (!FromText(*text, own)) return Log("The player's own mails can't be read");
    personal = *text;
    auto& mails = Mails.MailConfigs;
    std::erase_if(mails, [](const auto& mail) { return mail->isPersonalMail; });
    for (const auto& mail : own.MailConfigs) {
        if (!mail) continue;
        mail->isPersonalMail = true;
        mails.push_back(mail);
    }
    if (auto* view = GameplayUIManager::Find<MailBoxView>(); view && view->IsActive()) view->SetLayout();
}

// --- Claiming ---

void MailBoxManager::ClaimMail(const std::shared_ptr<MailConfig>& opened) {
    constexpr float kSecondsToSeeGift = 1.5f;
    const std::shared_ptr<MailConfig> mail = opened;
    if (!Contains(Mails.MailConfigs, mail)) return;
    const auto isTaken = [&](const auto& other) {
        return other->isPersonalMail == mail->isPersonalMail && (mail->isPersonalMail || other->Id == mail->Id);
    };
    for (const auto& other : Mails.MailConfigs)
        if (other == mail || (mail->isPersonalMail && other->isPersonalMail)) other->GiveRewards();
    std::erase_if(Mails.MailConfigs, isTaken);
    if (mail->isPersonalMail) {
        ++questions;
        PlayerPrefbsHelper::SetString(kClaimed, personal);  // goes wherever the gift goes
        ForgetPersonalMail();
    } else {
        data[mail->Id] = true;
        SaveData();
    }
    const auto update = mail->Get<UpdateMailComponentData>();
    if (!update || update->Url.empty()) return;
    Delay(update->HasReward() ? kSecondsToSeeGift : 0,
          {this, [url = update->Url] { outside::Links::Get().Open(url); }});
}

// The account forgets them once the island lies there with the gift. Until then they are known as claimed. Who has
// signed in meanwhile has other mails there.
void MailBoxManager::ForgetPersonalMail() {
    const auto note = [this](bool isDone) {
        Log(Text("The player's own mails were taken away: ", isDone));
        if (!isDone) return;
        ++questions;                              // whoever has asked before hears of them still
        PlayerPrefbsHelper::DeleteKey(kClaimed);  // the same may be sent again
    };
    const auto forget = [=, this, owner = account] {
        if (owner == PlayfabManager::PlayfabId())
            Tell(&PlayfabManager::SetTitlePlayerAccountObjectsData, PersonalMailKey, std::nullopt, {this, note});
    };
    Tell(&PlayfabManager::WhenSaved, Callback(this, forget));
}

}  // namespace com::brenk::merge_game
