#pragma once

#include "game/Game.h"
#include "outside/Ads.h"

namespace com::brenk::merge_game {

// A place for films of one kind: loads them, shows one, and says how it ended, exactly once, whatever becomes of it. It
// waits on its own object, as a journey ends all that waits on the CoroutineRunner.
class BaseAd : public Component {
public:
    void Load();                                                // after a while, unless a film is there or on its way
    bool IsAvailable();                                         // if not, one is loaded
    void Show(CallbackWith<bool> callback);                     // whether it was watched to its end
    bool IsUnderWay() const { return bool(rewardedAdAction); }  // until that was told

    void OnCreated() override { outside::Ads::Get().events.Add({this, &BaseAd::OnEvent}); }

    FIELDS_OF(Component, unit, isRewarded)

private:
    static constexpr float kFirstPause = 5, kLongestPause = 160;  // in seconds, before it loads

    void OnEvent(outside::AdEvent event);
    void OnLoaded(bool isThere);
    void OnHidden();
    void Answer(bool isWatched);

    std::string unit;         // its name at the service
    bool isRewarded = false;  // a film is always kept ready: the player asks for it
    bool isLoading = false;
    bool isAwaited = false;  // somebody waits for how it ends
    float pause = kFirstPause;
    CallbackWith<bool> rewardedAdAction;
};

}  // namespace com::brenk::merge_game
