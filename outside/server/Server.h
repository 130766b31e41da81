#pragma once

#include <atomic>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <thread>

#include "outside/Door.h"

namespace outside {

// The server that a player's devices share. It is asked one thing after another, on a thread of its own: what was
// written first never arrives last.
class Server : public Referable {
public:
    static constexpr int kUnreachable = 1;  // nothing else is known: what was asked may have been done
    static constexpr int kCreated = 201;

    struct Request {
        std::string path;
        std::string method = "GET";
        Json body = {};
        std::string session = {};  // of the player who asks
    };
    struct Reply {
        int status = 0;    // 0: none came
        std::string text;  // or why there is none
        Json Read() const { return Json::Parse(text); }
        // The outcome, with the server's own code. A request counts as done only if its reply has the field
        // `whatItBrings`.
        Outcome HowItWent(std::string_view whatItBrings) const;
    };

    // "https://island.example.org"; empty: there is none. The variable SERVER counts more than the content.
    static const std::string& Address();
    static Server& Get();
    ~Server();  // drops what still waits

    // The reply comes in a later frame, after ten seconds at the latest.
    void Ask(const Request& request, CallbackWith<Reply> answer);
    bool IsBusy();

    // For the end of the game: returns when all that was asked has been answered, after three seconds at the latest.
    static void Finish();

private:
    using Time = std::chrono::steady_clock;
    struct Question {
        std::string address, method, body, session;
        Time::time_point due;
        std::shared_ptr<Reply> reply;
        Callback answer;
    };

    Server();
    void Run();
    Reply Send(const Question& question) const;
    int AwaitAnswer(void* line) const;  // 0, or what went wrong

    void* const lines;  // to the server; they stay open
    std::mutex lock;    // for the questions
    std::condition_variable wake;
    std::deque<Question> questions;  // the first one is on its way
    std::atomic<bool> isEnding = false;
    std::thread thread;
};

}  // namespace outside
