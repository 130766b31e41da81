#include "game/hud/mail/MailBoxManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/hud/mail/MailBoxView.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"
#include "outside/Links.h"

namespace com::brenk::merge_game {

REGISTER(MailBoxManager)

namespace {

Json::List MailsIn(const std::string& text) { return Json::Parse(text)["MailConfigs"].AsList(); }

std::string WithThoseOf(const std::string& text, const std::string& more) {
    Json::List mails = MailsIn(text);
    for (const Json& mail : MailsIn(more)) AddOnce(mails, mail);
    return Json(Json::Map{{"MailConfigs", mails}}).Write();
}

}  // namespace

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

// While the player has yet to choose one of two islands, nobody knows to which of them a gift would go.
void MailBoxManager::SetPersonalMailDataInMailList() {
    if (!Ask(&PlayfabManager::DataSyncNeed)) AskAccount({this, &MailBoxManager::OnAccountObjects});
}

void MailBoxManager::AskAccount(CallbackWith<outside::Texts> then) {
    const auto take = [=, this, question = ++questions](const outside::Texts& objects) {
        if (question == questions) then(objects);
    };
    Tell(&PlayfabManager::GetTitlePlayerAccountObjectsData, {this, take});
}

void MailBoxManager::OnAccountObjects(const outside::Texts& objects) {
    std::string text = objects.Get(PersonalMailKey);
    if (!text.empty() && !CloudCopy::IsWhole(text)) return Log("The player's own mails can't be read");
    const std::string before = std::exchange(account, PlayfabManager::PlayfabId());
    if (before != account && !personal.empty()) {  // he has signed in: what he has yet to claim comes along
        text = WithThoseOf(text, personal);
        const auto note = [=, this](bool isDone) {
            if (!isDone) account = before;  // the next answer tries again
        };
        Tell(&PlayfabManager::SetTitlePlayerAccountObjectsData, PersonalMailKey, text, {this, note});
    }
    text.empty() ? PlayerPrefbsHelper::DeleteKey(kClaimed) : ShowPersonalMail(text);
}

// Mails that were claimed already are left out: they may still lie in the account, beside newer ones.
void MailBoxManager::ShowPersonalMail(const std::string& text) {
    Json::List own = MailsIn(text);
    const Json::List claimed = MailsIn(PlayerPrefbsHelper::GetString(kClaimed, ""));
    std::erase_if(own, [&](const Json& mail) { return mail.IsNull() || Contains(claimed, mail); });
    if (own.empty()) {
        PlayerPrefbsHelper::SetString(kClaimed, text);
        return ForgetPersonalMail();
    }
    personal = text;
    auto& mails = Mails.MailConfigs;
    std::erase_if(mails, [](const auto& mail) { return mail->isPersonalMail; });
    for (const Json& written : own) {
        auto& mail = mails.emplace_back(std::make_shared<MailConfig>());
        FromJson(written, *mail);
        mail->isPersonalMail = true;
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
        PlayerPrefbsHelper::SetString(kClaimed, std::exchange(personal, {}));  // is saved, or lost, with the gift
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

// Claimed mails are taken from the account once the cloud has the game with their gift. Until then the game remembers
// that they are claimed. Who has signed in to another account meanwhile has other mails there.
void MailBoxManager::ForgetPersonalMail() {
    const auto forget = [this, owner = account] {
        if (owner == PlayfabManager::PlayfabId()) AskAccount({this, &MailBoxManager::TakeAwayPersonalMail});
    };
    Tell(&PlayfabManager::WhenSaved, Callback(this, forget));
}

void MailBoxManager::TakeAwayPersonalMail(const outside::Texts& objects) {
    if (objects.Get(PersonalMailKey) != PlayerPrefbsHelper::GetString(kClaimed, "")) return OnAccountObjects(objects);
    const auto note = [this](bool isDone) {
        Log(Text("The player's own mails were taken away: ", isDone));
        if (!isDone) return;
        ++questions;                              // an earlier question may yet be answered with these mails
        PlayerPrefbsHelper::DeleteKey(kClaimed);  // the same may be sent again
    };
    Tell(&PlayfabManager::SetTitlePlayerAccountObjectsData, PersonalMailKey, std::nullopt, {this, note});
}

}  // namespace com::brenk::merge_game
