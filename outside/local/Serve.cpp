/*
 * Keeps the log of requests and the file of orders, both in the folder of the database. Order
 * turns what was ordered for a request into what the template `Serve` needs: whether to do the
 * work, how to answer and when. The file is read at each question, so a new order counts from the
 * next request.
 */
#include "outside/local/Serve.h"

#include <fstream>

#include "outside/KeepFile.h"
#include "outside/local/Database.h"

namespace outside {

namespace {

constexpr float kTimeOut = 10;

std::string OrderFile() { return Database::Folder() + "/orders.json"; }

Json AllOrders() {
    const auto text = ReadFile(OrderFile());
    return text ? Json::Parse(*text) : Json(Json::Map{});
}

}  // namespace

void NoteRequest(const Request& request) {
    if (Settings::AreOnlyLookedAt()) return;
    constexpr int kMost = 1 << 20;  // bytes, then it begins anew
    static std::ofstream file;
    static std::string path;
    // The folder can change while the program runs; the log then moves along.
    if (const std::string now = Database::Folder() + "/asked.log"; path != now) {
        path = now;
        file = std::ofstream(path, std::ios::app);
    }
    if (file.tellp() > kMost) file = std::ofstream(path, std::ios::trunc);
    Json::Map line{{"at", Clock::Now().ToText()}, {"asked", std::string(request.what)}};
    if (!request.about.IsNull()) line["about"] = request.about;
    file << Json(line).Write() << std::endl;
}

Json OrderFor(std::string_view what) { return AllOrders()[what]; }

void GiveOrders(const Json& orders) {
    Json all = AllOrders();
    // An entry is replaced whole, not merged with the old one; entries not named here stay.
    for (const auto& [what, how] : orders.AsMap()) all[what] = how;
    KeepFile(OrderFile(), all.Write());
}

bool IsOffline() {
    const std::string order = OrderFor("network").Text();
    return !order.empty() && order != "well";
}

detail::Order::Order(const Request& request) {
    const Json order = OrderFor(request.what);
    const std::string how = order.Text();
    isTorn = how == "torn";
    seconds = how == "timeout" || how == "lost" ? kTimeOut : float(order["slow"].Number());
    if (how == "fail" || how == "timeout" || how == "lost") outcome = Outcome::Failed(how);
    // May stand beside "slow": {"slow": 3, "fail": 1001} does nothing and fails with 1001 after 3
    // s.
    if (const int code = order["fail"].Int()) outcome = {code, "fail"};
    // An Outcome is true while all is well. "fail" and "timeout" thus skip the work, and "lost"
    // does it although its outcome is a failure.
    isDone = bool(outcome) || how == "lost";
    // A missing network outweighs other orders: even a "lost" request does nothing and fails
    // without delay.
    if (!request.needsNetwork || !IsOffline()) return;
    outcome = Outcome::Failed("there is no network");
    isDone = false;
    seconds = 0;
}

}  // namespace outside
