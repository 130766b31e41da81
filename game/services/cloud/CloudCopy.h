#pragma once

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/PlayerDataConstant.h"
#include "outside/Cloud.h"

namespace com::brenk::merge_game {

// The island that lies in the cloud, as this device has seen it last. Each save has a name, and a device remembers
// those that its own island has grown out of: a copy of another name is another island.
class CloudCopy {
public:
    static constexpr const char* kAmounts = PlayerDataConstant::CURRENCY_KEY;  // they come with each save

    CloudCopy() = default;
    explicit CloudCopy(const outside::Login& login) : records(login.records), version(login.version) {}

    int64_t Version() const { return version; }
    bool HasIsland() const;
    CurrencyDataConfig Amounts() const;
    template <class Record> bool Read(const std::string& key, Record& record) const {
        return FromText(records.Get(key), record);
    }

    bool IsOwn() const;                           // this device's island has grown out of it
    void Adopt() const;                           // from now on it has, whatever was before
    static void Expect(std::string save);         // it will have, once that save has arrived
    static void Forget();                         // this island has grown out of nothing that lies there
    static std::string Coming(std::string save);  // begins the keys of what that save still brings

    // What has to change there to make it this device's island as that stands now.
    outside::Changes Compare() const;
    void Change(const outside::Changes& changes, int64_t newVersion);

    // Takes the place of this device's island. A record that can't be read costs only itself.
    void Restore() const;
    static bool IsWhole(const std::string& text);  // it can be read to its end

private:
    outside::Texts Whole() const;

    outside::Texts records;
    int64_t version = 0;
};

}  // namespace com::brenk::merge_game
