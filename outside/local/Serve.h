#pragma once

#include "outside/Cloud.h"

namespace outside {

// What a stand-in was asked for. The words tell what it was about, never a secret: they go to the log.
struct Request {
    std::string_view what;  // "cloud.Write"
    Json about = {};
    bool needsNetwork = false;
};

// Every request, one line each, in the file asked.log.
void NoteRequest(const Request& request);

// What a case, or a developer, has ordered to go wrong: {"cloud.Write": "fail"}. It lies in the file orders.json beside
// the log, so that it outlives a restart, and holds until "well" is ordered.
//   "fail", {"fail": 1001}   refused, nothing done
//   {"slow": 3}              done, answered after 3 s
//   "timeout"                nothing done, fails after 10 s
//   "lost"                   done, but the answer is lost: fails after 10 s
//   "torn"                   each text in the answer ends in its middle
//   "records": { ... }       remote records that count instead of those of the content
//   "unplanned": ["A"]       remote records that aren't there
//   "network": "offline"     there is no way out; "cut off": even the network's own check fails
Json OrderFor(std::string_view what);
void GiveOrders(const Json& orders);
bool IsOffline();

namespace detail {

inline void Tear(std::string& text) { text.resize(text.size() / 2); }
inline void Tear(Texts& texts) {
    for (auto& [name, text] : texts) Tear(text);
}
inline void Tear(Login& login) { Tear(login.records); }
template <class Result> void Tear(Result&) {}

// How a request is ordered to end, and after how many seconds.
struct Order {
    explicit Order(const Request& request);
    bool isDone = true, isTorn = false;
    float seconds = 0;
    Outcome outcome;  // where it isn't well
};

}  // namespace detail

// Does the work of a request and hands its answer over in a later frame, unless something else was ordered. Work that
// returns nothing went well.
//   Serve(this, {"push.AskToken"}, answer, [&] { return std::tuple(Outcome{}, token); });
template <class Work, class... Result>
void Serve(const Referable* host, const Request& request, const Answer<Result...>& answer, Work work) {
    NoteRequest(request);
    const detail::Order order(request);
    std::tuple<Outcome, Result...> result;
    try {
        if constexpr (std::is_void_v<decltype(work())>) {
            if (order.isDone) work();
        } else if (order.isDone) {
            result = work();
        }
    } catch (const std::exception& trouble) {
        std::get<0>(result) = Outcome::Failed(trouble.what());
    }
    if (!order.outcome) result = {order.outcome, Result{}...};
    if (order.isTorn) std::apply([](Outcome&, auto&... each) { (detail::Tear(each), ...); }, result);
    const Callback hand{host, [=] { std::apply([&](const auto&... each) { answer(each...); }, result); }};
    if (order.seconds <= 0) return AnswerLater(hand);
    Delay(order.seconds, {host, [=] { AnswerLater(hand); }});
}

}  // namespace outside
