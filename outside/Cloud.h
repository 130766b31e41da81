#pragma once

#include <optional>

#include "outside/Door.h"

namespace outside {

// What each record is from now on, by its key; nothing for one that is deleted.
using Changes = OrderedMap<std::string, std::optional<std::string>>;

// What a login brings.
struct Login {
    std::string playerId, entityId;
    bool isNew = false;  // the account was made for this login
    Texts records;       // in their order
    int64_t version = 0;
    std::optional<DateTime> lastLogin;
};

// Keeps a copy of each player's progress away from the device. All but the logins speak of the player who logged in
// last.
class Cloud : public Referable {
public:
    static constexpr int kNoSuchAccount = 1001;
    static constexpr int kTooManyKeys = 2;
    static constexpr int kHasChanged = 206;
    static constexpr size_t kMostKeys = 10;  // in one request

    static Cloud& Get();

    virtual void LogInWithDevice(const std::string& deviceId, Answer<Login> answer) = 0;  // makes an account if needed
    virtual void LogInWithCode(const std::string& code, bool mayCreate, Answer<Login> answer) = 0;

    // All or none; the answer is the version of the records from now on, one more than before. Where another version
    // lies by now than the one that was seen, nothing is done: `kHasChanged`. Older games don't say what they have
    // seen.
    virtual void Write(const Changes& changes, std::optional<int64_t> seen, Answer<int64_t> answer) = 0;

    // Small things that the makers and the player leave for each other, such as personal mails.
    virtual void GetObjects(Answer<Texts> answer) = 0;
    virtual void SetObject(const std::string& name, const std::optional<std::string>& text, Answer<> answer) = 0;

    virtual void UnlinkDevice(Answer<> answer) = 0;  // the device's id opens this account no more
    virtual void SetName(const std::string& name, Answer<> answer) = 0;
    virtual void SetStatistics(const OrderedMap<std::string, int>& numbers, Answer<> answer) = 0;
    virtual void RegisterPush(const std::string& token, const std::string& message, Answer<> answer) = 0;

protected:
    static Outcome CheckNumber(size_t keys) {
        return keys <= kMostKeys ? Outcome{} : Outcome{kTooManyKeys, Text(keys, " keys at once")};
    }
};

}  // namespace outside
