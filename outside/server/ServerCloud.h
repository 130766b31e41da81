#pragma once

#include "outside/Cloud.h"
#include "outside/server/Server.h"

namespace outside {

// A player is one object on the server, which only his own session can read and change. Each change is one request, and
// so all or none.
class ServerCloud : public Cloud {
public:
    void LogInWithDevice(const std::string& deviceId, Answer<Login> answer) override;
    void LogInWithCode(const std::string& code, bool mayCreate, Answer<Login> answer) override;
    void Write(const Changes& changes, std::optional<int64_t> seen, Answer<int64_t> answer) override;
    void GetObjects(Answer<Texts> answer) override;
    void SetObject(const std::string& name, const std::optional<std::string>& text, Answer<> answer) override;
    void UnlinkDevice(Answer<> answer) override;
    void SetName(const std::string& name, Answer<> answer) override;
    void SetStatistics(const OrderedMap<std::string, int>& numbers, Answer<> answer) override;
    void RegisterPush(const std::string& token, const std::string& message, Answer<> answer) override;

    // What a sign-in's code asks the server for: "name:password".
    static Server::Request LogIn(const std::string& code);
    static Server::Request MakeAccount(const std::string& code);
    static constexpr int kNotFound = 101;  // also said of a wrong password

private:
    using OnReply = CallbackWith<Server::Reply>;

    void Enter(const Server::Request& request, const Answer<Login>& answer);
    void OnLogin(const Server::Request& request, const Server::Reply& reply, const Answer<Login>& answer);
    void AskAsPlayer(Server::Request request, const OnReply& answer);
    void Change(const Json& changes, const OnReply& answer);
    void Change(const Json& changes, const Answer<>& answer);

    std::string player, session;  // his path on the server, and the key to it
    Server::Request login;        // how he came in
};

}  // namespace outside
