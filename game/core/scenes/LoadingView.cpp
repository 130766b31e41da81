/*
 * Runs the loading screen with two routines, one that changes the tips and one that delays the
 * closing, while every frame moves the shown amount towards the loaded one. `Hide` only starts the
 * farewell; the base class hides the view when that has run out, and `Show` can still call it off.
 */
#include "game/core/scenes/LoadingView.h"

#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(LoadingView)

bool LoadingView::CoversAll() {
    const auto* loading = GlobalUIManager::Find<LoadingView>();
    return loading && loading->IsActive();
}

void LoadingView::OnCreated() {
    OverlayView::OnCreated();
    tipsRun.StartOnce(ShowTips());
}

void LoadingView::Show(Callback action, bool) {
    // A farewell left from an earlier `Hide` would otherwise close the view that is wanted again.
    farewell.Stop();
    if (!IsActive()) SetLoadingBar(0);
    OverlayView::Show(std::move(action));
    tipsRun.StartOnce(ShowTips());
}

void LoadingView::ShowVoyage(const std::string& from, const std::string& to) {
    EndVoyage();
    if (const Template* way = voyages.Find(Text(from, " to ", to))) voyage = way->Copy(&object).Get<Animator>();
    // Without a voyage for this pair of scenes the island stays and the view is the usual one.
    island->SetActive(!voyage);
    Show();
}

void LoadingView::EndVoyage() {
    if (voyage) voyage->object.Destroy();
    voyage = nullptr;
    island->SetActive(true);
}

void LoadingView::Hide() {
    if (IsActive()) farewell.StartOnce(SayFarewell());
    tipsRun.Stop();
}

void LoadingView::OnViewHideDone() {
    // The boat is removed only now, so that it stays in sight while the view closes.
    EndVoyage();
    OverlayView::OnViewHideDone();
    ShowCoveredViews();
}

Routine LoadingView::SayFarewell() {
    SetLoadingBar(1);
    // Longer than the 1.2 seconds the bar takes to fill, so it is seen to reach its end.
    float seconds = 1.5f;
    if (voyage) {
        voyage->speed = 1;
        seconds = voyage->LengthOf(voyage->state);
    }
    co_await RealSeconds(seconds);
    OverlayView::Hide();
}

Routine LoadingView::ShowTips() {
    SetText();
    for (;;) {
        co_await Seconds(5);
        co_await FadeTip(0);
        SetText();
        co_await FadeTip(1);
    }
}

Wait LoadingView::FadeTip(float alpha) {
    const Ref<Label> tip = textTips;
    // Each step mixes from the alpha reached so far, so the fade isn't linear, but at 1 it lands
    // exactly on the target.
    return Progress(0.6f, [=](float t) { tip->color.a = glm::mix(tip->color.a, alpha, std::min(t, 1.f)); });
}

void LoadingView::SetText() {
    if (!tips.empty()) textTips->text = MergeLocalization::GetTranslate(Random::Pick(tips));
}

void LoadingView::SetLoadingBar(float amount) {
    loaded = std::max(amount, 0.02f);
    // Going back shows at once, from 0.5 to 0.2 for instance; going forward is left to `OnFrame`.
    if (loaded <= shown) ShowLoaded(loaded);
}

void LoadingView::OnFrame() {
    constexpr float kSecondsToFill = 1.2f;
    if (shown < loaded) ShowLoaded(std::min(shown + Clock::RealPart(kSecondsToFill), loaded));
}

void LoadingView::ShowLoaded(float amount) {
    shown = std::max(amount, 0.02f);
    textLoadingProgress->text = Text(MergeLocalization::GetTranslate("Loading..."), int(shown * 100), " %");
    fillImage->Fill(shown);
}

void LoadingView::SetDownloadingBar(float amount, float downloadedBytes, int64_t totalBytes) {
    char text[80];
    std::snprintf(text, sizeof text, "%.2f MB/%.2f MB", Extension::ConvertByteToMegaByte(downloadedBytes / 2),
                  Extension::ConvertByteToMegaByte(totalBytes / 2));
    textLoadingProgress->text = MergeLocalization::GetTranslate("Downloading...") + text;
    // With both equal, `OnFrame` has nothing to catch up on and doesn't replace this text with the
    // loading one.
    loaded = shown = std::max(amount, 0.02f);
    fillImage->Fill(shown);
}

}  // namespace com::brenk::merge_game
