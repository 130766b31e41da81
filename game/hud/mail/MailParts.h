#pragma once

#include "game/hud/mail/MailConfig.h"

// What a mail is made of, as the open mail shows it.
namespace com::brenk::merge_game {

class LocalizedLabel;

// One part of the open mail.
class BaseMailUIComponent : public Component {
public:
    virtual void Init(const MailConfig& mail) = 0;
    virtual void PlayAnimation() {}  // its gift was claimed

    FIELDS_OF(Component)
};

class MailOnlyTextUiComponent : public BaseMailUIComponent {
public:
    void Init(const MailConfig& mail) override;

    FIELDS_OF(BaseMailUIComponent, words)

private:
    Ref<LocalizedLabel> words;
};

class MailItemRewardUiComponent : public BaseMailUIComponent {
public:
    void Init(const MailConfig& mail) override;

    FIELDS_OF(BaseMailUIComponent, item, words)

private:
    Ref<Image> item;
    Ref<LocalizedLabel> words;
};

// Coins, gems, energy and things, side by side. What is counted flies from here to its counter.
class MailCurrencyRewardUiComponent : public BaseMailUIComponent {
public:
    void Init(const MailConfig& mail) override;
    void Show(const CurrencyMailComponentData& gifts);
    void PlayAnimation() override;

    FIELDS_OF(BaseMailUIComponent)

private:
    UnlockRewardsConfig amounts;
};

class MailUpdateMessageUiComponent : public BaseMailUIComponent {
public:
    void Init(const MailConfig& mail) override;
    void PlayAnimation() override { gifts->PlayAnimation(); }

    FIELDS_OF(BaseMailUIComponent, words, gifts)

private:
    Ref<LocalizedLabel> words;
    Ref<MailCurrencyRewardUiComponent> gifts;
};

}  // namespace com::brenk::merge_game
