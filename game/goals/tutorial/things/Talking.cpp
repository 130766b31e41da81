/*
 * Puts the words of a tutorial step on the screen as a message box, a toast, a picture popup or a
 * dialogue. The things keep no pointer to what they show: they look the view up again whenever
 * they need it, and do nothing if it is not there. The box and the popup move the tutorial on
 * through OnNext, which passes tutorialId to TutorialManager, while the dialogue runs its own
 * event once its view is hidden.
 */
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/story/DialogueView.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialThings.h"
#include "game/goals/tutorial/TutorialView.h"

// What steps say.

namespace com::brenk::merge_game {
namespace {

// Null if the tutorial view is not found or has no such part, so callers need a single test for
// both.
template <class View> View* PartOfTutorialView() {
    auto* view = GameplayUIManager::Find<TutorialView>();
    return view ? view->GetView<View>() : nullptr;
}

// A box with words, and perhaps a button that goes on.
class MessageBox : public TutorialThings {
public:
    TextAnchor anchor = TextAnchor::LowerCenter;
    vec2 size = TutorialMessageBoxSubView::kUsualSize;
    vec3 anchorPosition = TutorialMessageBoxSubView::kUsualPlace;
    std::string message;
    const ComponentClass* about = nullptr;  // a window; all others cover what is said
    bool showNextButton = false;

    void Active() override {
        auto* box = PartOfTutorialView<TutorialMessageBoxSubView>();
        if (!box) return;
        box->Show(message, anchor, size, anchorPosition, GameplayUIManager::Instance->FindView(about));
        // Set each time, also to false, because the box belongs to the view and is used by one
        // step after another; a button from an earlier step could otherwise remain.
        box->SetNextButtonActive(showNextButton);
        if (showNextButton) box->SetButton("Next", {this, &MessageBox::OnNext});
    }
    void Deactive() override {
        if (auto* box = PartOfTutorialView<TutorialMessageBoxSubView>()) box->Hide();
    }
    void OnNext() { Tell(&TutorialManager::NextStep, tutorialId); }

    FIELDS_OF(TutorialThings, anchor, size, anchorPosition, message, about, showNextButton)
};
REGISTER_KIND(MessageBox, TutorialThings)

// Words alone.
class ToastMessage : public TutorialThings {
public:
    std::string message;
    void Active() override {
        // Translated when shown, so message holds what is to be looked up, not the final words.
        if (auto* toast = PartOfTutorialView<TutorialToastMessage>())
            toast->Show(MergeLocalization::GetTranslate(message));
    }
    void Deactive() override {
        if (auto* toast = PartOfTutorialView<TutorialToastMessage>()) toast->Hide();
    }
    FIELDS_OF(TutorialThings, message)
};
REGISTER_KIND(ToastMessage, TutorialThings)

// Words under a picture.
class TutorialMessageBoxWithImage : public TutorialThings {
public:
    Picture sprite;
    std::string message;
    void Active() override {
        if (auto* popup = GameplayUIManager::Find<TutorialImagePopup>())
            popup->Show(sprite, MergeLocalization::GetTranslate(message), {this, &TutorialMessageBoxWithImage::OnNext});
    }
    void Deactive() override { Tell(&GameplayUIManager::HideView<TutorialImagePopup>); }
    // The popup's button ends up here; the popup itself is hidden by Deactive.
    void OnNext() { Tell(&TutorialManager::NextStep, tutorialId); }
    FIELDS_OF(TutorialThings, sprite, message)
};
REGISTER_KIND(TutorialMessageBoxWithImage, TutorialThings)

// Two people talk, and then something else happens.
class DailogueThing : public TutorialThings {
public:
    std::shared_ptr<merge_game::DialogueConfig> DialogueConfig;
    AuthoredEvent then;
    void Active() override {
        // Listening starts before the dialogue is shown, so that its closing cannot be missed.
        BaseView::RegisterOnViewHide(ear.For(this, &DailogueThing::OnViewHide));
        if (auto* view = GameplayUIManager::Find<DialogueView>()) view->Show(DialogueConfig);
    }
    // Called for other views too, hence the comparison: closing some other window during the talk
    // must not run the event.
    void OnViewHide(BaseView* view) {
        if (view == GameplayUIManager::Find<DialogueView>()) then();
    }
    FIELDS_OF(TutorialThings, DialogueConfig, then)
};
REGISTER_KIND(DailogueThing, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
