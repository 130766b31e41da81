#include "game/core/popups/ToastMessageView.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/services/localization/MergeLocalization.h"

namespace com::brenk::merge_game {

REGISTER(ToastMessageWithImage)
REGISTER(ToastMessageView)

void ToastMessageWithImage::SetMessage(const std::string& message, const Picture& picture) {
    constexpr float kRim = 180, kWidest = 1600;
    messageText->text = message;
    object.Get<Rect>()->SetWidth(std::min(messageText->NeededSize().x + kRim, kWidest));
    messageImage->object.SetActive(bool(picture));
    if (picture) messageImage->picture = picture;
}

void ToastMessageView::Tell(const std::string& text, bool isTerm) {
    if (auto* toasts = GameplayUIManager::Find<ToastMessageView>()) toasts->Show(text, 1, isTerm);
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
    object.SetActive(true);
    for (auto& toast : instanceObjects) {
        if (toast->object.IsActive()) continue;
        toast->SetMessage(message, picture);
        toast->object.SetActive(true);
        Start(Rise(toast, from, to, duration));
        return;
    }
}

// It rises for four fifths of its time and fades for the rest.
Routine ToastMessageView::Rise(Ref<ToastMessageWithImage> toast, vec3 from, vec3 to, float duration) {
    const Ref<Rect> place = toast->object.Get<Rect>();
    const Ref<Group> whole = toast->object.Get<Group>();
    const auto fade = [whole](float alpha) { whole->alpha = alpha; };
    fade(1);
    co_await Progress(0.8f * duration,
                      [=, this](float t) { place->SetPosition(vec2(from + (to - from) * moveCurve(t))); });
    co_await Progress(0.2f * duration, [=](float t) { fade(1 - t); });
    toast->object.SetActive(false);
    fade(1);
}

}  // namespace com::brenk::merge_game
