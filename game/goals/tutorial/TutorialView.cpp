#include "game/goals/tutorial/TutorialView.h"

#include "game/core/catalogue/ObjectPool.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"

namespace com::brenk::merge_game {

REGISTER(TutorialMessageBoxSubView)
REGISTER(TutorialToastMessage)
REGISTER(TutorialView)
REGISTER(TutorialImagePopup)
REGISTER(TutorialButton)
REGISTER(TutorialColliderEvent)
REGISTER(TutorialButtonToastMessage)

// --- The box ---

void TutorialMessageBoxSubView::Show(const std::string& term, TextAnchor anchor, vec2 size, vec3 anchorPosition) {
    if (!HasRoom(anchorPosition.x, size.x)) return Show(term, TextAnchor::LowerCenter, kUsualSize, kUsualPlace);
    Show();
    const bool isBelow = anchor >= TextAnchor::LowerLeft;
    words = term;
    SayAnew();
    speaker->SetActive(isBelow);
    if (const auto* view = object.GetAbove<TutorialView>()) view->SetAnchor(*mainRect, anchor);
    mainRect->SetSize(size);
    mainRect->SetPosition({anchorPosition.x, isBelow ? AboveButtons(anchorPosition.y) : anchorPosition.y});
    animation->ShowAnimation({});
}

void TutorialMessageBoxSubView::SayAnew() {
    text->text = MergeLocalization::GetTranslate(words);
    buttonLable->text = MergeLocalization::GetTranslate(buttonWords);
}

// A narrow window may end before the place beside what is explained.
bool TutorialMessageBoxSubView::HasRoom(float x, float width) const {
    constexpr float kMargin = 60;
    return x == 0 || std::abs(x) + width / 2 + kMargin <= Rect::Of(*mainRect->object.Parent())->Size().x / 2;
}

// Those in the lower corners are what many lessons are about.
float TutorialMessageBoxSubView::AboveButtons(float y) const {
    constexpr float kWidest = 440, kHighest = 190;
    const float beside = (Rect::Of(*mainRect->object.Parent())->Size().x - mainRect->Size().x) / 2;
    return beside < kWidest ? std::max(y, kHighest) : y;
}

void TutorialMessageBoxSubView::Hide() {
    onButtonAction = {};
    if (IsActive()) animation->HideAnimation({this, [this] { SubView::Hide(); }});
}

void TutorialMessageBoxSubView::SetButton(const std::string& label, Callback callback) {
    button->SetActive(true);
    buttonWords = label;
    SayAnew();
    onButtonAction = std::move(callback);
}

void TutorialToastMessage::Show(const std::string& msg) {
    Show();
    messageText->text = msg;
}

// --- Around it ---

void TutorialView::SetAnchor(Rect& rect, TextAnchor anchor) const {
    if (const auto& like = anchors.Get(anchor)) rect.CopyAnchors(*like);
}

PointerArrowConfig* TutorialView::GetUIArrow(ArrowDirection direction, GameObject& parent) const {
    const Template& look = arrowConfigs.Get(direction);
    return look ? ObjectPool::Spawn(look, &parent).Get<PointerArrowConfig>() : nullptr;
}

void TutorialImagePopup::Show(const Picture& picture, const std::string& message, Callback onNext) {
    BaseView::Show();
    tutorialImage->picture = picture;
    tutorialMessage->text = message;
    onNextButton = std::move(onNext);
}

// --- Buttons ---

void TutorialButton::SetAction(const AuthoredEvent& event) {
    action = event;
    object.Need<Group>().alpha = 0;
    FadeLook(1);
}

Tween TutorialButton::FadeLook(float alpha) { return FadeTo(object.Get<Group>(), alpha, 0.15f); }

void TutorialButton::OnButtonClick() {
    const AuthoredEvent once = std::exchange(action, {});
    Leave();
    once();
}

void TutorialButton::Leave() {
    object.Need<Group>().blocksRays = false;
    FadeLook(0).Then({this, [this] { object.Destroy(); }});
}

void TutorialColliderEvent::ActiveColliderEvent(const AuthoredEvent& event) {
    action = event;
    object.SetActive(!event.IsEmpty());
}

void TutorialButtonToastMessage::OnButtonClick() { ToastMessageView::Tell(ToastMessageConstant::CompleteTutorial); }

}  // namespace com::brenk::merge_game
