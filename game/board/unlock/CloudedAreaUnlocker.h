#pragma once

#include "game/board/clouds/CloudAnimation.h"
#include "game/board/clouds/RemoveCloudPopupView.h"
#include "game/board/unlock/BaseAreaUnlocker.h"

namespace com::brenk::merge_game {

// An area that lies under clouds until it is ready, by whatever condition. Then a button over them opens it.
class CloudedAreaUnlocker : public BaseAreaUnlocker {
public:
    void OnAreaLoad(bool isDefaultUnlock) override;
    void UnlockArea(bool canDefaultCastleUnlock) override;
    void ShowUnlockPopup() override;
    GameObject* GetRemovePopTransform() const override;

    FIELDS_OF(BaseAreaUnlocker, characterSpriteRenderer, cloudAnimation, cloudPopupView)

protected:
    virtual bool IsReady() const = 0;
    virtual bool CanBeOpened() const { return IsReady(); }  // when the button is tapped
    virtual void Redirect();                                // it may have become ready
    bool IsOpen() const;                                    // the saved list knows it before the area does
    bool IsOpening() const;                                 // its clouds part
    void ShowButtonLater();                                 // once the player pauses, as the view may go there
    void StopPulse();

    Ref<SpriteRenderer> characterSpriteRenderer;  // who or what it waits for
    Ref<CloudAnimation> cloudAnimation;
    Ref<RemoveCloudPopupView> cloudPopupView;

private:
    bool isAwaited = false;         // the view is about to go there: each key that comes in asks for it
    Ref<GameObject> earlierButton;  // of other land that is ready, which the player saw first
};

}  // namespace com::brenk::merge_game
