/*
 * Feeds fixed HTTP answers to the cloud and the settings through a socket on this machine, and
 * checks which of them pass for a success. Parrot answers from a thread of its own, while the test
 * runs frames until the callbacks of all four requests have noted their outcome. Its words may
 * change only between such rounds, because the thread reads them without a lock.
 */
#include <arpa/inet.h>
#include <sys/socket.h>

#include <thread>

#include "outside/local/Database.h"
#include "outside/server/ServerCloud.h"
#include "outside/server/ServerSettings.h"
#include "tests/engine/TestParts.h"

using namespace engine;
using outside::Outcome;

namespace {

// A server that says the same to whoever asks.
class Parrot {
public:
    Parrot() {
        // Port 0 lets the system choose a free one, which getsockname then tells for the address
        // in SERVER.
        sockaddr_in here{.sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
        socklen_t size = sizeof here;
        bind(door, reinterpret_cast<sockaddr*>(&here), size);
        listen(door, 9);
        getsockname(door, reinterpret_cast<sockaddr*>(&here), &size);
        setenv("SERVER", Text("http://127.0.0.1:", ntohs(here.sin_port)).c_str(), 1);
        thread = std::thread([this] { Run(); });  // nobody can be let in before the door is there
    }
    ~Parrot() {
        // Wakes the thread from accept, which then fails and ends the loop. The socket is closed
        // only after the join, while nobody uses its number any more.
        shutdown(door, SHUT_RDWR);
        thread.join();
        close(door);
    }
    Parrot(const Parrot&) = delete;
    Parrot& operator=(const Parrot&) = delete;

    std::string words;

private:
    void Run() const {
        char asked[4096];
        for (int line; (line = accept(door, nullptr, nullptr)) >= 0; close(line)) {
            if (recv(line, asked, sizeof asked, 0) <= 0) continue;
            // A client may hang up in the middle of a long answer; without the flag, the signal
            // for that would end the whole test.
            send(line, words.data(), words.size(), MSG_NOSIGNAL);
            // The answers name no length, so the end of the stream is what tells the client that
            // it has everything.
            shutdown(line, SHUT_WR);
            while (recv(line, asked, sizeof asked, 0) > 0) continue;  // or the answer would be lost with the question
        }
    }

    const int door = socket(AF_INET, SOCK_STREAM, 0);
    std::thread thread;
};

class ServerTest : public EngineTest {
protected:
    ServerTest() {
        Settings::SetFolder(folder.path);
        outside::Database::SetFolder(folder.path);
    }
    ~ServerTest() override { Settings::SetFolder(""); }

    const TemporaryFolder folder;
};

}  // namespace

// After a player has signed out, his island lies on the server alone. If a failure passed for a success, he would lose
// all of it.
TEST_F(ServerTest, OnlyWhatItConfirmsIsDone) {
    // One answer has to satisfy all four requests, so it holds the fields of each at once.
    const std::string well =
        R"({"objectId":"ann","sessionToken":"s","updatedAt":"2026-06-01T08:00:00.000Z","version":3,)"
        R"("params":{"records":{"Plan":1}}})";
    // The last answer is the good one with 20 << 20 = 20,971,520 spaces behind it: still valid
    // JSON, but too long to be accepted.
    const struct {
        const char* status;
        std::string text;
        bool isDone;
    } kAnswers[] = {
        {"200 OK", well, true},
        {"200 OK", R"({"objectId":"ann","sessionToken":"s","updatedAt":"then","version":3,"params":{}})", true},
        {"200 OK", "{}", false},
        {"200 OK", R"({"status":"ok"})", false},  // of somebody else
        {"200 OK", "<html>Sign in first</html>", false},
        {"500 Internal Server Error", R"({"code":0,"error":"none"})", false},
        {"500 Internal Server Error", well, false},
        {"200 OK", well + std::string(20 << 20, ' '), false},  // and so on
    };
    Parrot server;
    outside::ServerCloud cloud;
    outside::ServerSettings settings;
    for (const auto& [status, text, isDone] : kAnswers) {
        server.words = Text("HTTP/1.1 ", status, "\r\nConnection: close\r\n\r\n", text);
        std::vector<bool> done;
        const auto note = [&](const Outcome& how, const auto&...) { done.push_back(bool(how)); };
        cloud.LogInWithDevice("a phone", {&cloud, note});
        cloud.Write({{"Area-1", "{}"}}, 2, {&cloud, note});
        cloud.SetObject("PersonalMail", std::nullopt, {&cloud, note});
        settings.Fetch({&cloud, note});
        while (done.size() < 4) Frame(0), std::this_thread::sleep_for(std::chrono::milliseconds(1));
        EXPECT_EQ(done, std::vector(4, isDone)) << status << " " << text.substr(0, 60);
        // The first answer sets "Plan" to 1. The second succeeds with empty params and the others
        // fail, yet the value must stay.
        settings.Activate({});
        EXPECT_EQ(settings.Text("Plan"), "1") << "what was decided before holds, after " << text.substr(0, 60);
    }
}
