#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lets the makers send messages to this device. Its token is a secret: it is handed to the cloud, and nowhere else.
class FirebaseCloudMessaging : public Component {
public:
    bool isInit = false;

    void Init();
    const std::string& PushToken() const { return pushToken; }

    FIELDS_OF(Component, topicName)

private:
    void OnTokenReceive(std::string token);

    std::string topicName = "Quillmere";
    std::string pushToken;
};

}  // namespace com::brenk::merge_game
