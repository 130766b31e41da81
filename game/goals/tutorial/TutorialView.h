#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/goals/tutorial/PointerArrowConfig.h"

namespace com::brenk::merge_game {

class TutorialButton;

// What the tutorial says. The box stands at the edge of the screen, before whoever teaches; while a button is to be
// pressed, beside that, and points at it. Of all windows it covers only the one that it talks about.
class TutorialMessageBoxSubView : public SubView, public Speaker {
public:
    // At the lower edge, where Grace stands.
    static constexpr vec2 kUsualSize{800, 140};
    static constexpr vec3 kUsualPlace{0, 30, 0};

    using SubView::Show;
    void Show(const std::string& term, TextAnchor anchor, vec2 size, vec3 anchorPosition, const BaseView* about);
    void SayAnew() override;
    void Hide() override;
    void SetButton(const std::string& label, Callback callback);
    void SetNextButtonActive(bool isActive) { button->SetActive(isActive); }
    void OnButtonClick() { onButtonAction(); }

    void OnFrame() override;

    FIELDS_OF(SubView, mainRect, text, buttonLable, button, animation, speaker, tail)
    OPERATIONS(OnButtonClick)

private:
    void HoldOn(TextAnchor anchor);
    void StandBeside(const TutorialButton& wanted);
    void StandAboveButtons();

    Ref<Rect> mainRect;
    vec2 place{0};  // unless it stands beside a button
    Ref<Label> text;
    Ref<Label> buttonLable;
    Ref<GameObject> button;
    Ref<BaseUiAnimation> animation;
    Ref<GameObject> speaker;       // stands behind a box at the lower edge
    Ref<GameObject> tail;          // points from the box at the button beside it
    Ref<const GameObject> window;  // that it talks about
    Callback onButtonAction;
    std::string words, buttonWords;  // terms
};

// A line that stays as long as its step.
class TutorialToastMessage : public SubView {
public:
    using SubView::Show;
    void Show(const std::string& msg);

    FIELDS_OF(SubView, messageText)

private:
    Ref<Label> messageText;
};

// Where the tutorial talks to the player.
class TutorialView : public BaseView {
public:
    void StandBeforeWindows(bool isBefore) const;  // or behind them
    bool IsCovered() const;                        // a window hides what is said
    void SetAnchor(Rect& rect, TextAnchor anchor) const;
    PointerArrowConfig* GetUIArrow(ArrowDirection direction, GameObject& parent) const;  // from the pool
    const Template& Hand() const { return hand; }

    FIELDS_OF(BaseView, anchors, arrowConfigs, hand)

private:
    bool IsBeforeWindows() const;

    OrderedMap<TextAnchor, Ref<Rect>> anchors;
    OrderedMap<ArrowDirection, Template> arrowConfigs;
    Template hand;  // that drags something out of a window, or into one
};

// A picture and what it shows.
class TutorialImagePopup : public BaseView {
public:
    using BaseView::Show;
    void Show(const Picture& picture, const std::string& message, Callback onNext);
    void OnNextButton() { onNextButton(); }

    FIELDS_OF(BaseView, tutorialImage, tutorialMessage)
    OPERATIONS(OnNextButton)

private:
    Ref<Image> tutorialImage;
    Ref<Label> tutorialMessage;
    Callback onNextButton;
};

// Lies over the one button that a step wants to be pressed, and takes its place.
class TutorialButton : public Component {
public:
    std::string message;  // a term, for the box as soon as the button is seen; left out: the words stay

    void SetAction(const AuthoredEvent& event);
    void OnButtonClick();
    void Leave();

    static const TutorialButton* Seen();  // none while its window is closed
    void OnActivated() override { seen = this; }
    void OnFrame() override;

    FIELDS_OF(Component, pointing)
    OPERATIONS(OnButtonClick)

private:
    static constexpr float kFade = 0.15f;
    static inline Ref<TutorialButton> seen;

    Ref<Rect> pointing;  // as large as the hand needs, with the button in its middle
    bool isLeaving = false;
    AuthoredEvent action;
};

// Like `TutorialButton`, for something in the world with a collider. It is there only while a step wants it tapped.
class TutorialColliderEvent : public Component, public TapTarget {
public:
    void ActiveColliderEvent(const AuthoredEvent& event);
    void DeactiveColliderEvent() { ActiveColliderEvent({}); }
    void OnTap() override { action(); }

    FIELDS_OF(Component)

private:
    AuthoredEvent action;
};

// A button that has to wait until the tutorial is over says so.
class TutorialButtonToastMessage : public Component {
public:
    void OnButtonClick();

    FIELDS_OF(Component)
    OPERATIONS(OnButtonClick)
};

}  // namespace com::brenk::merge_game
