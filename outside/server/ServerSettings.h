#pragma once

#include "outside/RemoteSettings.h"

namespace outside {

// The records that the server hands out to all.
class ServerSettings : public RemoteSettings {
public:
    void SetDefaults(Texts texts, Answer<> answer) override;  // what counts until the server has answered
    void Fetch(Answer<> answer) override;
};

}  // namespace outside
