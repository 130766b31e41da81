#include "game/services/ads/BaseAd.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/scenes/SceneLoadingView.h"
#include "game/core/sound/SoundManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(BaseAd)

using outside::AdEvent;
using outside::Ads;

namespace {

constexpr float kUntilTold = 0.2f;  // seconds: the film is off the screen by then

// What one film earned, by how much a thousand of them would. More than 2.50 for a single one is an error of the
// service.
void TellRevenue(double dollars) {
    const double ecpm = dollars * 100000;
    if (ecpm > 250000) return;
    for (const int each : {1000, 500, 100, 10})
        Tell(&AnalyticsEventManager::LogEvent_AdRevanueEventFirebase, Text("CPM_greaterthan_", each), each * 100.,
             ecpm);
}

}  // namespace

// --- Before the film ---

void BaseAd::Load() {
    if (isLoading || Ads::Get().IsReady(unit)) return;
    isLoading = true;
    Delay(pause, {this, [this] { Ads::Get().Load(unit); }});
}

// A service that can't be reached is asked less and less often.
void BaseAd::OnLoaded(bool isThere) {
    isLoading = false;
    pause = isThere ? kFirstPause : std::min(2 * pause, kLongestPause);
    if (!isThere) Load();
}

bool BaseAd::IsAvailable() {
    Load();
    return Ads::Get().IsReady(unit);
}

// --- The film ---

// Until the film comes nothing else can be touched: what it is watched for stays as it was.
void BaseAd::Show(CallbackWith<bool> callback) {
    rewardedAdAction = std::move(callback);
    isAwaited = true;
    InGameLoadingView::Cover("");
    Ads::Get().Show(unit);
}

void BaseAd::OnEvent(AdEvent event) {
    using What = AdEvent::What;
    if (event.what == What::Started && isRewarded) return Load();
    if (event.unit != unit) return;
    switch (event.what) {
        case What::Loaded:
        case What::LoadFailed:
            return OnLoaded(event.what == What::Loaded);
        case What::Displayed:
            InGameLoadingView::Uncover();
            return Tell(&SoundManager::Rest, true);
        case What::Rewarded:
            return Answer(true);
        case What::Paid:
            return isRewarded ? TellRevenue(event.revenue) : void();
        case What::DisplayFailed:
            InGameLoadingView::Uncover();
            if (isRewarded) ToastMessageView::Tell(ToastMessageConstant::AdNotAvailable);
            return OnHidden();
        case What::Hidden:
            return OnHidden();
        default:
            return;
    }
}

// The reward may be told a moment after the film has gone.
void BaseAd::OnHidden() {
    Tell(&SoundManager::Rest, false);
    Load();
    Delay(kUntilTold, {this, [this] { Answer(false); }});
}

void BaseAd::Answer(bool isWatched) {
    if (!std::exchange(isAwaited, false)) return;
    const auto answer = [=, this] { std::exchange(rewardedAdAction, {})(isWatched); };
    isWatched ? void(Delay(kUntilTold, {this, answer})) : answer();
}

}  // namespace com::brenk::merge_game
