/*
 * Shows short texts that rise and fade, using a fixed pool of toast objects. Tell translates the
 * text, works out a reading time and calls Show; the public overloads all end in the private one,
 * which picks a toast, lifts the others and starts Rise. Being active marks a toast as taken, and
 * the end of Rise frees it by switching it off.
 */
#include "game/core/popups/ToastMessageView.h"

#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(ToastMessageWithImage)
REGISTER(ToastMessageView)

namespace {

float SecondsToRead(const std::string& text) {
    constexpr float kToNotice = 1, kOfLetter = 0.07f;
    // Counts letters, not bytes: in UTF-8 the further bytes of a letter have the form 10xxxxxx and
    // are skipped. "é" is C3 A9 and counts once. Ten letters give 1 + 10 * 0.07 = 1.7 seconds.
    const auto letters = std::ranges::count_if(text, [](char byte) { return (byte & 0xC0) != 0x80; });
    return kToNotice + float(letters) * kOfLetter;
}

}  // namespace

void ToastMessageWithImage::SetMessage(const std::string& message, const Picture& picture) {
    constexpr float kRim = 180, kWidest = 1600;
    messageText->text = message;
    // The rim is added before the limit: a text 500 wide gives 680, one of 1500 gives 1600 instead
    // of 1680.
    object.Need<Rect>().SetWidth(std::min(messageText->NeededSize().x + kRim, kWidest));
    messageImage->object.SetActive(bool(picture));
    if (picture) messageImage->picture = picture;
    // A toast from the pool may still carry the lift of its last use; the tween must stop before
    // lift is cleared, or it would go on changing it.
    lifting.Kill();
    lift = 0;
    newer = 0;
}

void ToastMessageWithImage::MakeRoom() {
    constexpr float kRow = 104;
    lifting.Kill();
    // The goal depends on the count and not on the present height, so a lift cut short still ends
    // on a full row: 104 for the first newer toast, 208 for the second.
    lifting = ChangeTo(this, &ToastMessageWithImage::lift, ++newer * kRow, 0.15f);
}

void ToastMessageView::Tell(const std::string& text, bool isTerm) {
    auto* toasts = GameplayUIManager::Find<ToastMessageView>();
    if (!toasts) return;
    const std::string words = isTerm ? MergeLocalization::GetTranslate(text) : text;
    // The words are already translated, hence false; the time is measured on what the player will
    // read.
    toasts->Show(words, SecondsToRead(words), false);
}

// The pool is made anew whenever the view comes on.
void ToastMessageView::OnActivated() {
    BaseView::OnActivated();
    for (auto& old : instanceObjects)
        if (old) old->object.Destroy();
    instanceObjects.clear();
    for (int i = 0; i < initObjects; ++i) {
        GameObject& toast = toastMessageWithImage.Copy(&object);
        toast.SetActive(false);
        instanceObjects.push_back(toast.Get<ToastMessageWithImage>());
    }
}

void ToastMessageView::Show(const std::string& message, float duration, bool islocalizae) {
    Show(islocalizae ? MergeLocalization::GetTranslate(message) : message, {}, startPos, endPos, duration);
}

void ToastMessageView::Show(const std::string& message, vec3 from, vec3 to, float duration) {
    Show(message, {}, from, to, duration);
}

void ToastMessageView::Show(const std::string& message, const Picture& picture, float duration) {
    Show(message, picture, startPos, endPos, duration);
}

void ToastMessageView::Show(const std::string& message, const Picture& picture, vec3 from, vec3 to, float duration) {
    // The pool is made in OnActivated, so the view is switched on before a toast is looked for.
    object.SetActive(true);
    const auto isFree = [](const auto& toast) { return !toast->object.IsActive(); };
    const auto saysSo = [&](const auto& toast) { return !isFree(toast) && toast->messageText->text == message; };
    auto free = std::ranges::find_if(instanceObjects, saysSo);  // what is said again needs no second place
    if (free == instanceObjects.end()) free = std::ranges::find_if(instanceObjects, isFree);
    // With all toasts taken and none saying the same, the new message is dropped.
    if (free == instanceObjects.end()) return;
    (*free)->object.SetActive(false);
    // The chosen toast was switched off just before, so it doesn't lift itself when its message is
    // repeated.
    for (auto& toast : instanceObjects)
        if (toast->object.IsActive()) toast->MakeRoom();
    (*free)->SetMessage(message, picture);
    (*free)->object.SetActive(true);
    (*free)->rising.Restart(Rise(*free, from, to, duration));
}

// A toast rises for four fifths of its time and fades for the rest.
Routine ToastMessageView::Rise(Ref<ToastMessageWithImage> toast, vec3 from, vec3 to, float duration) {
    constexpr float kRising = 0.8f;
    const Ref<Rect> place = toast->object.Get<Rect>();
    const Ref<Group> whole = toast->object.Get<Group>();
    co_await Progress(duration, [=, this](float t) {
        // The path is done at t = 0.8: at t = 0.4 the curve is asked for 0.5, and from 0.8 on for
        // 1.
        const vec2 risen(from + (to - from) * moveCurve(std::min(t / kRising, 1.f)));
        // Lift is read anew at each step, so a toast already under way moves up when a newer one
        // comes.
        place->SetPosition(risen + vec2(0, toast->Lift()));
        // Stays at 1 up to t = 0.8, then falls: t = 0.9 gives 0.1 / 0.2 = 0.5.
        whole->alpha = std::min((1 - t) / (1 - kRising), 1.f);
    });
    toast->object.SetActive(false);
}

}  // namespace com::brenk::merge_game
