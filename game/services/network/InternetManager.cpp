#include "game/services/network/InternetManager.h"

#include "game/core/views/GlobalUIManager.h"
#include "game/services/network/NoInternetView.h"
#include "outside/Network.h"

namespace com::brenk::merge_game {

using outside::Network;

REGISTER(InternetManager)

void InternetManager::OnStarted() { CheckAtStart(); }

void InternetManager::CheckAtStart() {
    const auto take = [this](bool isThere) {
        if (isThere) return OnLoadingDone();
        AskToRetry({this, &InternetManager::CheckAtStart});
    };
    CheckInternetConnection({this, take});
}

void InternetManager::CheckInternetConnection(CallbackWith<bool> then) {
    constexpr float kTimeOut = 5;
    constexpr int kWell = 200;
    Network::Get().Head(netCheckURL, kTimeOut,
                        {this, [=](const outside::Outcome& outcome, int status) { then(outcome && status == kWell); }});
}

bool InternetManager::IsReachableToNetwork() const { return Network::Get().Kind() != Network::Reach::None; }

void InternetManager::CheckNetConnection(Callback onInternetRestore) {
    if (IsReachableToNetwork()) return onInternetRestore();
    const auto take = [=, this](bool isThere) {
        if (isThere) return onInternetRestore();
        AskToRetry({this, [=, this] { CheckNetConnection(onInternetRestore); }});
    };
    CheckInternetConnection({this, take});
}

void InternetManager::WhenThere(Callback then) {
    if (!Instance) return then();
    Instance->CheckNetConnection(std::move(then));
}

void InternetManager::AskToRetry(Callback retry) {
    if (auto* view = GlobalUIManager::Find<NoInternetView>()) return view->Show(std::move(retry));
    LogError("there is no network, and no window to say so");
}

void InternetManager::StartInternetCheckingInRepeat() {
    Delay(internetCheckingInterval, {this, &InternetManager::CheckOnceMore});
}

void InternetManager::CheckOnceMore() { CheckNetConnection({this, &InternetManager::StartInternetCheckingInRepeat}); }

}  // namespace com::brenk::merge_game
