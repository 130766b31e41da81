#pragma once

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/PlayerDataConstant.h"
#include "outside/Cloud.h"

namespace com::brenk::merge_game {

// The island that lies in the cloud, as this device has seen it last. The name of the save that brought it tells
// whether this device's island has grown out of it: see PlayfabManager.h.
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

    bool IsOwn() const;                    // this device's island has grown out of this copy
    void Adopt() const;                    // lets this device's island count as grown out of this copy
    static void Expect(std::string save);  // the same for the copy that this save will bring
    static void Forget();                  // this device's island counts as grown out of no copy

    // The island that lies there has grown out of that save, perhaps of another device: it has all that the save had.
    // Each island brings a list of such saves with it, the last one of each device from which it was taken over.
    bool HasOutgrown(const std::string& save) const;
    static OrderedMap<std::string, std::string> Outgrown();  // the list of this device's island
    // For the start of the game: an older one may have put another island here meanwhile, and left the list as it was.
    static void ForgetOutgrownByOlderGame();

    // Notes that this device's island, as it is now, has nothing that the save lacks.
    static void NoteSaveOfNow(const std::string& save);
    static std::string SaveOfNow();  // the noted one, as long as the island is just as it was then; or none

    static std::string Coming(std::string save);  // begins the keys of what that save still brings

    // The changes that turn the cloud's records into this device's island as it is now.
    outside::Changes Compare() const;
    void Change(const outside::Changes& changes, int64_t newVersion);

    // Puts the copy in the place of this device's island. A record that can't be read costs only itself.
    void Restore() const;
    static bool IsWhole(const std::string& text);  // it can be read to its end

private:
    static std::string Print();
    outside::Texts Whole() const;

    outside::Texts records;
    int64_t version = 0;
};

}  // namespace com::brenk::merge_game
