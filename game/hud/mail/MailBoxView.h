#pragma once

#include "game/core/views/BaseView.h"
#include "game/hud/mail/MailParts.h"

namespace com::brenk::merge_game {

class LocalizedLabel;

// The mail box: on one side all mails, on the other the one that is open, with whatever it brings.
class MailBoxView : public BaseView {
public:
    void SetLayout();  // the mails have changed
    void SetDetail(const std::shared_ptr<MailConfig>& mail);
    void OnClaimButtonClick();

    void OnShowStart() override;
    int NewsCount() const override;  // gifts that came since the player last looked on this device

    FIELDS_OF(BaseView, list, full, empty, mailTitle, parts, claimButton, updateButton, partPrefabs)
    OPERATIONS(OnClaimButtonClick)

private:
    static std::vector<std::shared_ptr<MailConfig>> Mails();

    Ref<ScrollList> list;
    Ref<GameObject> full, empty;  // one of them is seen
    Ref<LocalizedLabel> mailTitle;
    Ref<ScrollList> parts;  // of the open mail
    Ref<GameObject> claimButton, updateButton;
    OrderedMap<std::string, Template> partPrefabs;
    std::shared_ptr<MailConfig> opened;
};

// One mail in the list.
class MailInfoUiButton : public Component {
public:
    void SetLayout(const std::shared_ptr<MailConfig>& shown);
    void SetOpen(const std::shared_ptr<MailConfig>& opened) { glow->SetActive(mail == opened); }
    void OnButtonClick() { object.NeedAbove<MailBoxView>().SetDetail(mail); }

    FIELDS_OF(Component, words, giftBox, glow)
    OPERATIONS(OnButtonClick)

private:
    Ref<LocalizedLabel> words;
    Ref<GameObject> giftBox;
    Ref<GameObject> glow;  // while it is the open one
    std::shared_ptr<MailConfig> mail;
};

}  // namespace com::brenk::merge_game
