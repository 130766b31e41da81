#include "outside/server/ServerSettings.h"

#include "outside/server/Server.h"

namespace outside {

void ServerSettings::Fetch(Answer<> answer) {
    const auto take = [=, this](const Server::Reply& reply) {
        const Outcome outcome = reply.HowItWent("params");
        const Json records = reply.Read()["params"]["records"];
        if (outcome && records.IsMap()) Take(records);  // a server that can't read them hands out none
        answer(outcome);
    };
    Server::Get().Ask({"config"}, {this, take});
}

void ServerSettings::SetDefaults(Texts texts, Answer<> answer) {
    texts["TermsOfService"] = "true";  // something leaves the device: nobody plays without his consent
    RemoteSettings::SetDefaults(std::move(texts), std::move(answer));
}

}  // namespace outside
