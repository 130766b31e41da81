#pragma once

#include "game/core/managers/Manager.h"
#include "game/hud/mail/MailConfig.h"
#include "outside/Door.h"

namespace com::brenk::merge_game {

// Some mails.
struct MailRemoteConfid {
    std::vector<std::shared_ptr<MailConfig>> MailConfigs;
    FIELDS(MailConfigs)
};

// The mails that wait for the player: those for everybody, each until its date or until he has claimed it, and his own,
// which lie with his account.
class MailBoxManager : public Manager<MailBoxManager> {
public:
    MailRemoteConfid Mails;

    // Gives what the mail brings, and takes it out of the box with all that share its number; of the player's own all
    // pay at once. One that isn't there any more gives nothing.
    void ClaimMail(const std::shared_ptr<MailConfig>& mail);

    void OnCreated() override;

    FIELDS_OF(Manager<MailBoxManager>, Mails)

private:
    static constexpr const char* MAIL_DATA = "MailData";
    static constexpr const char* PersonalMailKey = "PersonalMail";
    static constexpr const char* kClaimed = "ClaimedPersonalMail";

    void SetData();
    void SaveData() const;
    void SetPersonalMailDataInMailList();
    void AskAccount(CallbackWith<outside::Texts> then);
    void OnAccountObjects(const outside::Texts& objects);
    void ShowPersonalMail(const std::string& text);
    void ForgetPersonalMail();
    void TakeAwayPersonalMail(const outside::Texts& objects);

    OrderedMap<int, bool> data;  // the mails for everybody that were ever here: whether each was claimed
    std::string account;         // that was asked last for the player's own mails
    std::string personal;        // the player's own mails in the box, as they lie in the account
    int questions = 0;           // for the player's own mails; only the last one's answer counts
};

}  // namespace com::brenk::merge_game
