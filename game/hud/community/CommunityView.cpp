#include "game/hud/community/CommunityView.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/Constant.h"
#include "game/presentation/effects/Give.h"
#include "outside/Links.h"

namespace com::brenk::merge_game {

REGISTER(CommunityPage)
REGISTER(CommunityView)

namespace {
constexpr int kNever = 0, kVisited = 1, kPaid = 2;
}

// --- A page ---

void CommunityPage::Show(int& remembered) {
    visit = &remembered;
    rewardText->text = Text(Constant::GemsIcon, " ", rewardAmount);
    SetButtonText();
}

void CommunityPage::SetButtonText() { buttonText->SetTerm(*visit == kNever ? invitation : "Claimed"); }

void CommunityPage::OnClaimButtonClick() {
    if (*visit == kNever) {
        *visit = kVisited;
        SetButtonText();
        object.NeedAbove<CommunityView>().SaveData();
    }
    outside::Links::Get().Open(MergeLocalization::GetTranslate(url));
}

void CommunityPage::Pay() {
    if (*visit != kVisited) return;
    *visit = kPaid;
    Give(Counted::Gems, rewardAmount, buttonText->object);
}

// --- All of them ---

void CommunityView::Init() {
    BaseView::Init();
    FromText(PlayerPrefbsHelper::GetString(COMMUNITY_REWARD_CONFIG, ""), rewardConfig);
    Device::onFocus.Add({this, &CommunityView::OnFocus});
}

// Saved by the same rules as the gems that a page pays, so not amid a lesson either.
void CommunityView::SaveData() { PlayerPrefbsHelper::SetString(COMMUNITY_REWARD_CONFIG, ToText(rewardConfig)); }

void CommunityView::OnShowStart() {
    BaseView::OnShowStart();
    facebook->Show(rewardConfig.HasFacebookRewardClaimed);
    instagram->Show(rewardConfig.HasInstagramRewardClaimed);
    youtube->Show(rewardConfig.HasYoutubeRewardClaimed);
    twitter->Show(rewardConfig.HasTwitterRewardClaimed);
}

// Who closed the window before the page opened finds his present when he looks again.
void CommunityView::OnViewShowDone() {
    BaseView::OnViewShowDone();
    OnPaused(false);
}

void CommunityView::OnPaused(bool) {
    if (!IsActive()) return;
    for (const auto& page : {facebook, instagram, youtube, twitter}) page->Pay();
    SaveData();
}

// Where a page opens beside the game, who comes back from there was away all the same.
void CommunityView::OnFocus(bool hasFocus) {
    if (hasFocus) OnPaused(false);
}

}  // namespace com::brenk::merge_game
