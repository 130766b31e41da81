/*
 * Holds up the end of loading until a web address has answered, then tests the connection at
 * intervals once a scene has opened. A test is a HEAD request; when it fails, a retry callback
 * goes to the window that says so, and closing that window runs the test again. The repeating
 * check sets its next round only after a success.
 */
#include "game/services/network/InternetManager.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/views/GlobalUIManager.h"
#include "game/services/network/NoInternetView.h"
#include "outside/Network.h"

namespace com::brenk::merge_game {

using outside::Network;

REGISTER(InternetManager)

void InternetManager::OnStarted() {
    Tell(&ResourceManager::RegisterOnSceneOpen, {this, &InternetManager::StartInternetCheckingInRepeat});
    CheckAtStart();
}

void InternetManager::CheckAtStart() {
    CheckInternetConnection({this, [this] { OnLoadingDone(); }}, {this, &InternetManager::CheckAtStart});
}

void InternetManager::CheckInternetConnection(Callback onThere, Callback retry) {
    constexpr float kTimeOut = 5;
    constexpr int kWell = 200;
    // Any status other than 200 counts as no network, even if a server did answer.
    const auto take = [=](const outside::Outcome& outcome, int status) {
        const bool isThere = outcome && status == kWell;
        isThere ? onThere() : AskToRetry(retry);
    };
    Network::Get().Head(netCheckURL, kTimeOut, {this, take});
}

bool InternetManager::IsReachableToNetwork() const { return Network::Get().IsThere(); }

void InternetManager::CheckNetConnection(Callback onInternetRestore) {
    // No request is sent while the network is reported as there. Otherwise the address is asked,
    // and a failure leads back here through the retry.
    if (IsReachableToNetwork()) return onInternetRestore();
    CheckInternetConnection(onInternetRestore, {this, [=, this] { CheckNetConnection(onInternetRestore); }});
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
