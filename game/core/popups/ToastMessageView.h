#pragma once

#include "game/core/popups/PopupTexts.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// One toast: a short text, perhaps with a picture beside it.
class ToastMessageWithImage : public Component {
public:
    Ref<Label> messageText;
    Ref<Image> messageImage;
    RoutineRun rising;

    void SetMessage(const std::string& message, const Picture& picture = {});
    void MakeRoom();  // for a newer one below it
    float Lift() const { return lift; }

    FIELDS_OF(Component, messageText, messageImage)

private:
    float lift = 0;
    int newer = 0;
    Tween lifting;
};

// Short texts that float up and fade, several at once. They wait for no other view.
class ToastMessageView : public BaseView {
public:
    // The usual way: for as long as one takes to notice and read it, in scenes that have toasts. Unless `isTerm`, the
    // text is said as it stands.
    static void Tell(const std::string& text, bool isTerm = true);

    using BaseView::Show;
    void Show(const std::string& message, float duration, bool islocalizae);
    void Show(const std::string& message, vec3 startPos, vec3 endPos, float duration);
    void Show(const std::string& message, const Picture& picture, float duration);

    void OnActivated() override;

    FIELDS_OF(BaseView, toastMessageWithImage, initObjects, startPos, endPos, moveCurve)

private:
    void Show(const std::string& message, const Picture& picture, vec3 from, vec3 to, float duration);
    Routine Rise(Ref<ToastMessageWithImage> toast, vec3 from, vec3 to, float duration);

    Template toastMessageWithImage;
    int initObjects = 3;  // how many can be seen at once; a further one is dropped
    vec3 startPos{0};
    vec3 endPos{0, 150, 0};
    Curve moveCurve;
    std::vector<Ref<ToastMessageWithImage>> instanceObjects;
};

}  // namespace com::brenk::merge_game
