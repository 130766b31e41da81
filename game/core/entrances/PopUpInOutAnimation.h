#pragma once

#include "game/core/entrances/BaseUiAnimation.h"

namespace com::brenk::merge_game {

// How popups open and close; all that name the same file do it alike. In each pair the first number is for showing, the
// second for hiding.
struct PopUpAnimationDataSO {
    vec2 interval{0};  // seconds from one part to the next
    vec2 speed{0};     // seconds that one part takes
    vec3 startScale{0};
    vec3 endScale{1};
    Curve xInCurve, yInCurve, xOutCurve, yOutCurve;
    Gradient bgColor;                // of the backdrop, from closed to open
    vec2 bgSpeed{0};                 // seconds that the backdrop takes
    vec2 canvasAlpha{0, 1};          // closed and open
    float canvasAlphaFadeSpeed = 2;  // how much faster than the backdrop the popup itself fades
    FIELDS(interval, speed, startScale, endScale, xInCurve, yInCurve, xOutCurve, yOutCurve, bgColor, bgSpeed,
           canvasAlpha, canvasAlphaFadeSpeed)
};

// The parts of a popup pop in one after the other before a darkening backdrop, and out again from the last to the
// first. Where one popup follows another the backdrop stays dark. All in real time.
class PopUpInOutAnimation : public BaseUiAnimation {
public:
    // Parts that pop in once the popup stands, such as the rows of a list.
    void AddToObjectAfterAnimate(Ref<GameObject> transform) override;
    void ClearObjectAfterAnimatList() override { _objectsToAnimaateAfter.clear(); }
    void AddNewObjectToObjectAfterAnimate(Ref<GameObject> transform) override;  // moves one that is there to the end

    // The player finds scroll views where they were at first.
    void GetScrollViews();
    void GetNormalizedPosition();
    void SetScrollToNormalPosition();

    void InitPopup();  // its closed pose
    void OnHideViewWithoutFX(Callback onHideAnimationComplete);

    void OnStarted() override { GetNormalizedPosition(); }

    FIELDS_OF(BaseUiAnimation, _popUpAnimationDataSO, _objects, _popUpCanvasGroup, _blackBG)
    OPERATIONS(GetScrollViews, SetScrollToNormalPosition, InitPopup)

protected:
    Routine Open() override;
    Routine Close() override;

private:
    using Parts = std::vector<Ref<GameObject>>;

    const PopUpAnimationDataSO& Data() const;
    Routine PopIn(Parts parts);
    Routine Scale(Ref<GameObject> part, vec3 from, vec3 to, Curve x, Curve y, float seconds);
    Routine FadeIn();
    Routine FadeOut();
    void PoseBackdrop(float time, float alpha);
    void SetInteractable(bool isInteractable);

    std::shared_ptr<PopUpAnimationDataSO> _popUpAnimationDataSO;
    Parts _objects;
    Parts _objectsToAnimaateAfter;
    Ref<Group> _popUpCanvasGroup;
    Ref<Image> _blackBG;
    std::vector<Ref<ScrollView>> _scrolls;
    std::vector<vec2> _scrollNormalizedPositions;

    static inline double followedAt = -1;  // when a popup last closed for another, which begins with a dark backdrop
};

}  // namespace com::brenk::merge_game
