#include "game/core/scenes/LoadingView.h"

#include "game/core/text/Extension.h"
#include "game/services/localization/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(LoadingView)

void LoadingView::OnCreated() {
    OverlayView::OnCreated();
    tipsRun.StartOnce(ShowTips());
}

void LoadingView::Show(Callback action, bool) {
    farewell.Stop();
    if (!IsActive()) BeginAtNothing();
    SetText();
    OverlayView::Show(std::move(action));
    tipsRun.StartOnce(ShowTips());
}

void LoadingView::Hide() {
    if (IsActive()) farewell.StartOnce(SayFarewell());
    tipsRun.Stop();
}

void LoadingView::OnViewHideDone() {
    OverlayView::OnViewHideDone();
    ShowCoveredViews();
}

void LoadingView::BeginAtNothing() {
    shownSince = Clock::RealTime();
    SetLoadingBar(0);
}

// The bar fills before the player's eyes, however short the work was.
Routine LoadingView::SayFarewell() {
    const bool hasBeenSeen = Clock::RealTime() - shownSince > 1;
    const float filled = hasBeenSeen ? fillImage->FillAmount : 0;
    co_await RealProgress(1.2f, [=, this](float part) { SetLoadingBar(glm::mix(filled, 1.f, std::min(part, 1.f))); });
    co_await RealSeconds(0.3f);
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
    return Progress(0.6f, [=](float t) { tip->color.a = glm::mix(tip->color.a, alpha, std::min(t, 1.f)); });
}

void LoadingView::SetText() {
    if (!tips.empty()) textTips->text = MergeLocalization::GetTranslate(Random::Pick(tips));
}

void LoadingView::SetLoadingBar(float amount) {
    amount = std::max(amount, 0.02f);
    textLoadingProgress->text = Text("Loading...", int(amount * 100), " %");
    fillImage->Fill(amount);
}

void LoadingView::SetDownloadingBar(float amount, float downloadedBytes, int64_t totalBytes) {
    char text[80];
    std::snprintf(text, sizeof text, "Downloading...%.2f MB/%.2f MB",
                  Extension::ConvertByteToMegaByte(downloadedBytes / 2),
                  Extension::ConvertByteToMegaByte(totalBytes / 2));
    textLoadingProgress->text = text;
    fillImage->Fill(std::max(amount, 0.02f));
}

}  // namespace com::brenk::merge_game
