/*
 * Sends requests to the server through curl, in the order asked, and hands the replies back for
 * the main thread. `Ask` puts a question in a queue under the lock and wakes the thread that sits
 * in `Run`; this one sends the first question, fills the reply that it shares with the callback,
 * and passes the callback to `AnswerLater`. `IsBusy` and `Finish` go by what is still in the
 * queue. At the end the destructor sets `isEnding` and wakes both waits, for a question and inside
 * curl, before it joins the thread.
 */
#include "outside/server/Server.h"

#include <curl/curl.h>

#include <cstdlib>

#include "outside/Network.h"

namespace outside {

namespace {

// Counted from `Ask`, not from the sending: a question that waits 4 seconds behind others has 6
// left for its transfer.
constexpr std::chrono::seconds kLongest{10};

// An answer may go on for ever. Ends it when it is longer than any island.
size_t Receive(char* part, size_t, size_t length, void* to) {
    constexpr size_t kLongestAnswer = 16 << 20;
    auto& text = *static_cast<std::string*>(to);
    if (text.size() + length > kLongestAnswer) return 0;
    text.append(part, length);
    return length;
}

using Line = std::unique_ptr<CURL, decltype(&curl_easy_cleanup)>;
using Headers = std::unique_ptr<curl_slist, decltype(&curl_slist_free_all)>;

Headers HeadersFor(const std::string& session) {
    curl_slist* headers = nullptr;
    for (const std::string& header :
         {std::string("Content-Type: application/json"), std::string("Expect:"), "X-Parse-Session-Token: " + session})
        headers = curl_slist_append(headers, header.c_str());
    return {headers, curl_slist_free_all};
}

// Passwords and islands travel in the open only within this machine, and then past any proxy.
void SetRules(CURL* line, const std::string& address, long milliseconds) {
    const bool isHere = address.starts_with("http://127.0.0.1:");
    curl_easy_setopt(line, CURLOPT_PROTOCOLS_STR, isHere ? "http" : "https");
    if (isHere) curl_easy_setopt(line, CURLOPT_NOPROXY, "*");
    curl_easy_setopt(line, CURLOPT_TIMEOUT_MS, milliseconds);
    curl_easy_setopt(line, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(line, CURLOPT_QUICK_EXIT, 1L);  // also while a name is still being looked up
}

}  // namespace

// An error keeps the server's own code: status 404 with {"code": 101} gives 101. A 200 without the
// field fails too, with `kUnreachable` if the body names no code.
Outcome Server::Reply::HowItWent(std::string_view whatItBrings) const {
    constexpr size_t kLongestMessage = 100;
    const Json said = status > 0 ? Read() : Json();
    if (status >= 200 && status < 300 && !said[whatItBrings].IsNull()) return {};
    const int code = said["code"].Int();
    const bool isOurs = said.IsMap();  // and not the page of some network that wants a sign-in first
    return {code ? code : kUnreachable, (isOurs ? said["error"].Text() : text).substr(0, kLongestMessage)};
}

const std::string& Server::Address() {
    static const std::string address = [] {
        const char* wanted = std::getenv("SERVER");
        std::string text = wanted ? wanted : Content::Read("outside/Server")["address"].Text();
        while (text.ends_with('/')) text.pop_back();  // as a browser copies it
        return text;
    }();
    return address;
}

Server& Server::Get() {
    static Server server;
    return server;
}

// The thread is declared last in the class, so the lock, the queue and `isEnding` exist before
// `Run` uses them.
Server::Server() : lines(curl_multi_init()), thread([this] { Run(); }) {}

Server::~Server() {
    {
        // Under the lock although the flag is atomic: otherwise it could change just after `Run`
        // has looked at it and before it sleeps, and the wake-up would be lost.
        std::lock_guard guard(lock);
        isEnding = true;
    }
    wake.notify_one();
    curl_multi_wakeup(lines);
    thread.join();
    curl_multi_cleanup(lines);
}

void Server::Ask(const Request& request, CallbackWith<Reply> answer) {
    // The callback is made here, on the main thread. The other one only fills the reply and hands the callback over.
    const auto reply = std::make_shared<Reply>();
    const Callback hand{this, [=] { answer(*reply); }};
    const bool isLook = Settings::AreOnlyLookedAt();  // who only takes a picture of the game changes nothing here
    if (!Network::Get().IsThere() || (isLook && request.method != "GET")) {
        reply->text = "there is no network";
        return AnswerLater(hand);
    }
    {
        std::lock_guard guard(lock);
        questions.push_back({.address = Address() + "/" + request.path,
                             .method = request.method,
                             .body = request.body.IsNull() ? "" : request.body.Write(),
                             .session = request.session,
                             .due = Time::now() + kLongest,
                             .reply = reply,
                             .answer = hand});
    }
    wake.notify_one();
}

bool Server::IsBusy() {
    std::lock_guard guard(lock);
    return !questions.empty();
}

void Server::Finish() {
    if (Address().empty()) return;
    for (const auto end = Time::now() + std::chrono::seconds(3); Get().IsBusy() && Time::now() < end;)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
}

void Server::Run() {
    std::unique_lock guard(lock);
    for (;;) {
        wake.wait(guard, [this] { return isEnding || !questions.empty(); });
        if (isEnding) return;
        Question& question = questions.front();  // stays where it is, whatever is added meanwhile
        // Open while curl works, so that `Ask` and `IsBusy` needn't wait for a whole transfer.
        // Only this thread takes questions out, so the first one stays valid.
        guard.unlock();
        *question.reply = Send(question);
        guard.lock();
        if (isEnding) return;
        // Has to be moved out before `pop_front` destroys the question. Both happen under the
        // lock, so whoever finds the queue empty knows that the callbacks have been handed over.
        AnswerLater(std::move(question.answer));
        questions.pop_front();
    }
}

Server::Reply Server::Send(const Question& question) const {
    const auto left = std::chrono::duration_cast<std::chrono::milliseconds>(question.due - Time::now()).count();
    // To curl a timeout of 0 means none at all, so a question whose time ran out in the queue must
    // not get that far.
    if (left <= 0) return {0, "timeout"};

    Reply reply;
    const Headers headers = HeadersFor(question.session);
    const Line line(curl_easy_init(), curl_easy_cleanup);
    SetRules(line.get(), question.address, long(left));
    curl_easy_setopt(line.get(), CURLOPT_URL, question.address.c_str());
    curl_easy_setopt(line.get(), CURLOPT_CUSTOMREQUEST, question.method.c_str());
    curl_easy_setopt(line.get(), CURLOPT_HTTPHEADER, headers.get());
    // A body makes curl send a POST, whose verb `CURLOPT_CUSTOMREQUEST` replaces, so a PUT can
    // carry one. curl keeps only the pointer: `question` has to outlive the transfer.
    if (!question.body.empty()) {
        curl_easy_setopt(line.get(), CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(question.body.size()));
        curl_easy_setopt(line.get(), CURLOPT_POSTFIELDS, question.body.data());
    }
    curl_easy_setopt(line.get(), CURLOPT_WRITEFUNCTION, Receive);
    curl_easy_setopt(line.get(), CURLOPT_WRITEDATA, &reply.text);

    const int trouble = AwaitAnswer(line.get());
    if (trouble != CURLE_OK) return {0, curl_easy_strerror(CURLcode(trouble))};
    long status = 0;
    curl_easy_getinfo(line.get(), CURLINFO_RESPONSE_CODE, &status);
    reply.status = int(status);
    return reply;
}

int Server::AwaitAnswer(void* line) const {
    curl_multi_add_handle(lines, line);
    for (int running = 1; running && !isEnding;) {
        curl_multi_perform(lines, &running);
        if (running) curl_multi_poll(lines, nullptr, 0, 1000, nullptr);  // the end of the game wakes it
    }
    int others = 0;
    const CURLMsg* ending = curl_multi_info_read(lines, &others);
    // There is no message when the end of the game broke the loop off. The result is copied here
    // because removing the handle makes the message invalid.
    const CURLcode how = ending ? ending->data.result : CURLE_ABORTED_BY_CALLBACK;
    curl_multi_remove_handle(lines, line);
    return how;
}

}  // namespace outside
