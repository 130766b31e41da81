#include "game/goals/tutorial/TutorialView.h"

#include "game/core/catalogue/ObjectPool.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/WindowFrame.h"

namespace com::brenk::merge_game {

REGISTER(TutorialMessageBoxSubView)
REGISTER(TutorialToastMessage)
REGISTER(TutorialView)
REGISTER(TutorialImagePopup)
REGISTER(TutorialButton)
REGISTER(TutorialColliderEvent)
REGISTER(TutorialButtonToastMessage)

// --- The box ---

namespace {

// From the lower left to the upper right corner of something, as seen from another object.
struct Corners {
    Corners(const GameObject& of, const GameObject& from)
        : low(from.ToLocal(of.ToWorld(vec3(Rect::Of(of)->Min(), 0)))),
          high(from.ToLocal(of.ToWorld(vec3(Rect::Of(of)->Max(), 0)))) {}
    vec2 low, high;
};

}  // namespace

void TutorialMessageBoxSubView::Show(const std::string& term, TextAnchor anchor, vec2 size, vec3 anchorPosition,
                                     const BaseView* about) {
    Show();
    words = term;
    SayAnew();
    speaker->SetActive(anchor >= TextAnchor::LowerLeft);
    tail->SetActive(false);
    HoldOn(anchor);
    window = about ? &about->object : nullptr;
    mainRect->SetSize(size);
    place = anchorPosition;
    mainRect->SetPosition(place);
    StandAboveButtons();
    animation->ShowAnimation({});
}

void TutorialMessageBoxSubView::HoldOn(TextAnchor anchor) {
    if (const auto* view = object.GetAbove<TutorialView>()) view->SetAnchor(*mainRect, anchor);
}

// The window that the box talks about may open later, and still move.
void TutorialMessageBoxSubView::OnFrame() {
    if (const TutorialButton* wanted = TutorialButton::Seen()) {
        if (!tail->IsActive()) animation->ShowAnimation({});
        if (!wanted->message.empty() && std::exchange(words, wanted->message) != wanted->message) SayAnew();
        StandBeside(*wanted);
    }
    StandAboveButtons();
    if (const auto* view = object.GetAbove<TutorialView>())
        view->StandBeforeWindows(window && window->IsActiveInHierarchy());
}

// The box stands to the right of the button if the window has room there, else to its left, else over the window's
// edge, on a side where the screen has room. If neither side has, the box stands above the button and to the side, as
// what the button is about is right above it.
void TutorialMessageBoxSubView::StandBeside(const TutorialButton& wanted) {
    constexpr float kNarrowest = 280, kWidest = 430, kHeight = 160, kGap = 44, kMargin = 24, kMiddle = 76;
    const GameObject& around = *mainRect->object.Parent();
    const auto* frame = wanted.object.GetAbove<WindowFrame>();
    window = frame ? &frame->object : nullptr;
    const Corners button(wanted.object, around), screen(around, around);
    const vec2 middle = (button.low + button.high) / 2.f;

    float side = 1, width = 0;
    for (const Corners& room : {window ? Corners(*window, around) : screen, screen})
        for (const float each : {1.f, -1.f}) {
            if (width >= kNarrowest) break;
            side = each;
            width = (side > 0 ? room.high.x - button.high.x : button.low.x - room.low.x) - kGap - kMargin;
        }
    const bool isAbove = width < kNarrowest;
    if (isAbove) {
        side = screen.high.x - middle.x >= middle.x - screen.low.x ? 1 : -1;
        width = (side > 0 ? screen.high.x - middle.x : middle.x - screen.low.x) - kMiddle - kMargin;
    }
    width = std::min(width, kWidest);
    const float from = isAbove ? kMiddle : (button.high.x - button.low.x) / 2 + kGap;

    speaker->SetActive(false);
    tail->SetActive(true);
    HoldOn(TextAnchor::MiddleCenter);
    mainRect->SetSize({width, kHeight});
    mainRect->SetPosition(
        {middle.x + side * (from + width / 2), isAbove ? button.high.y + kGap + kHeight / 2 : middle.y});
    constexpr float kTail = 10, kCorner = 60;
    Rect::Of(*tail)->SetPosition(isAbove ? vec2(side * (kCorner - width / 2), -kHeight / 2 - kTail)
                                         : vec2(-side * (width / 2 + kTail), 0));
    tail->SetLocalRotation({0, 0, isAbove ? 0 : -90 * side});
}

void TutorialMessageBoxSubView::SayAnew() {
    text->text = MergeLocalization::GetTranslate(words);
    buttonLable->text = MergeLocalization::GetTranslate(buttonWords);
}

// While somebody speaks, the box stands at the lower edge. Many lessons are about the buttons in the corners there: on
// a phone that is held upright, or turned so meanwhile, there is no room between them, and the box stands above them.
void TutorialMessageBoxSubView::StandAboveButtons() {
    constexpr float kWidest = 440, kHighest = 190;
    if (!speaker->IsActive()) return;
    const float beside = (Rect::Of(*mainRect->object.Parent())->Size().x - mainRect->Size().x) / 2;
    mainRect->SetPosition({place.x, beside < kWidest ? std::max(place.y, kHighest) : place.y});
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

bool TutorialView::IsBeforeWindows() const {
    return object.Parent()->SiblingIndex() > GameplayUIManager::UiParent()->object.SiblingIndex();
}

void TutorialView::StandBeforeWindows(bool isBefore) const {
    if (IsBeforeWindows() != isBefore)
        object.Parent()->SetSiblingIndex(GameplayUIManager::UiParent()->object.SiblingIndex());
}

bool TutorialView::IsCovered() const {
    const auto* box = GetView<TutorialMessageBoxSubView>();
    return box && box->IsActive() && !IsBeforeWindows() && IsBlockingViewOpen();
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

const TutorialButton* TutorialButton::Seen() {
    return seen && seen->object.IsActiveInHierarchy() ? seen.Get() : nullptr;
}

void TutorialButton::SetAction(const AuthoredEvent& event) {
    action = event;
    object.Need<Group>().alpha = 0;
}

// The hand comes from below, and from above where the screen or a shelf would cut it off: always on the right, as what
// is counted stands on the left. A window that hides the button below hides this one, too.
void TutorialButton::OnFrame() {
    const auto* shelf = object.GetAbove<Mask>();
    const float end = shelf ? shelf->object.ToWorld(vec3(Rect::Of(shelf->object)->Min(), 0)).y : 0;
    const bool isCutOff = object.ToWorld({0, -pointing->Size().y / 2, 0}).y < end;
    pointing->object.SetLocalScale({1, isCutOff ? -1 : 1, 1});

    Group& look = object.Need<Group>();
    look.blocksRays = !isLeaving && (object.GetAbove<WindowFrame>() || !BaseView::IsBlockingViewOpen());
    const float change = Clock::FrameTime() / kFade;
    look.alpha = std::clamp(look.alpha + (look.blocksRays ? change : -change), 0.f, 1.f);
}

void TutorialButton::OnButtonClick() {
    const AuthoredEvent once = std::exchange(action, {});
    Leave();
    once();
}

void TutorialButton::Leave() {
    isLeaving = true;
    if (seen.Get() == this) seen = nullptr;
    DelayInGameTime(kFade, {this, [this] { object.Destroy(); }});
}

void TutorialColliderEvent::ActiveColliderEvent(const AuthoredEvent& event) {
    action = event;
    object.SetActive(!event.IsEmpty());
}

void TutorialButtonToastMessage::OnButtonClick() { ToastMessageView::Tell(ToastMessageConstant::CompleteTutorial); }

}  // namespace com::brenk::merge_game
