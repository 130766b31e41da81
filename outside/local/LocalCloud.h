/*
 * Declares a Cloud that remembers in `player` who is logged in and hands its results over through
 * an Answer. Its private helpers give theirs as a tuple with the Outcome first, the shape that
 * `Serve` takes from the work it runs.
 */
#pragma once

#include "outside/Cloud.h"

namespace outside {

// All players of this machine, in its database. Another data folder is another device.
class LocalCloud : public Cloud {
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

private:
    enum class With { Device, Code };
    // Both ways of logging in share this; `with` says which kind of secret is meant.
    std::tuple<Outcome, Login> LogIn(With with, const std::string& secret, bool mayCreate);

    // `seen` may be absent, which is something else than 0.
    std::tuple<Outcome, int64_t> Change(const Changes& changes, std::optional<int64_t> seen);
    Texts Read(const char* table, const char* name) const;
    const std::string& Player() const;

    std::string player;  // empty: nobody has logged in
};

}  // namespace outside
