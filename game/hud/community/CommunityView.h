#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// What is remembered of each page: 0, it was never looked at; 1, it was; 2, there was a present for it.
struct CommunityRewardConfig {
    int HasFacebookRewardClaimed = 0, HasInstagramRewardClaimed = 0, HasYoutubeRewardClaimed = 0,
        HasTwitterRewardClaimed = 0;

    FIELDS(HasFacebookRewardClaimed, HasInstagramRewardClaimed, HasYoutubeRewardClaimed, HasTwitterRewardClaimed)
};

// One of the island's pages.
class CommunityPage : public Component {
public:
    void Show(int& remembered);
    void Pay();  // who has been there gets a present, once

    void OnClaimButtonClick();

    FIELDS_OF(Component, url, rewardAmount, invitation, buttonText, rewardText)
    OPERATIONS(OnClaimButtonClick)

private:
    void SetButtonText();

    std::string url;
    int rewardAmount = 5;    // in gems
    std::string invitation;  // on the button, until the page was looked at
    Ref<LocalizedLabel> buttonText;
    Ref<Label> rewardText;
    int* visit = nullptr;  // in the view's record
};

// Where to hear of the island: four pages, with a present for each that one looks at.
class CommunityView : public BaseView {
public:
    void SaveData();

    void Init() override;
    void OnShowStart() override;
    void OnViewShowDone() override;
    void OnPaused(bool paused) override;

    FIELDS_OF(BaseView, facebook, instagram, youtube, twitter)

private:
    static constexpr const char* COMMUNITY_REWARD_CONFIG = "CommunityRewardConfigData";

    void OnFocus(bool hasFocus);

    Ref<CommunityPage> facebook, instagram, youtube, twitter;
    CommunityRewardConfig rewardConfig;
};

}  // namespace com::brenk::merge_game
