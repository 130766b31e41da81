#include "outside/server/ServerSettings.h"

#include "outside/server/Server.h"

namespace outside {

void ServerSettings::Fetch(Answer<> answer) {
    const auto take = [=, this](const Server::Reply& reply) {
        const Outcome outcome = reply.HowItWent();
        if (outcome) Take(reply.Read()["params"]["records"]);
        answer(outcome);
    };
    Server::Get().Ask({"config"}, {this, take});
}

}  // namespace outside
