/*
 * Listens for push tokens, asks for the present one and keeps whichever came last. The listener is
 * added before the request, so that a token announced in the meantime isn't missed.
 */
#include "game/services/notifications/FirebaseCloudMessaging.h"

#include "outside/Push.h"

namespace com::brenk::merge_game {

REGISTER(FirebaseCloudMessaging)

void FirebaseCloudMessaging::Init() {
    outside::Push::Get().onToken.Add({this, &FirebaseCloudMessaging::OnTokenReceive});
    isInit = true;
    const auto keep = [this](const outside::Outcome& outcome, const std::string& token) {
        if (outcome) pushToken = token;
    };
    outside::Push::Get().AskToken({this, keep});
}

void FirebaseCloudMessaging::OnTokenReceive(std::string token) {
    outside::Push::Get().Join(topicName);
    pushToken = std::move(token);
}

}  // namespace com::brenk::merge_game
