#include <filesystem>
#include <set>

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/services/cloud/DataSyncView.h"
#include "game/services/cloud/PlayfabManager.h"
#include "outside/KeepFile.h"
#include "outside/Secrets.h"
#include "outside/local/Database.h"
#include "outside/server/Server.h"
#include "tests/runner/Words.h"

// Words for one island on several devices. Each moment of its life has a number, which stands in many of its records at
// once. Whoever looks at an island sees whether all its records are of one moment, and whether that has grown out of
// the last moment that was seen on this device or in this account. If it hasn't, the island was replaced by another
// one, and the player must have been asked.
using namespace com::brenk::merge_game;
using outside::Database;

namespace {

// --- The records that carry the moment ---

struct Mark {
    void (*write)(int moment);
    int (*read)();
};

constexpr int kOfTest = 7777;  // an id that nothing has
constexpr const char* kMoment = "Moment";

PlayerData& Island() { return DataManager::PlayerData(); }
MetaPlayerData& OtherIsland() { return MetaDataManager::Instance->PlayerData(); }

template <auto Map> Mark InFields() {
    return {[](int moment) {
                (Island().*Map)[kOfTest] = {{kMoment, moment}};
            },
            [] { return (Island().*Map).Get(kOfTest).Get(kMoment).Int(); }};
}
template <auto Map> Mark InJson() {
    return {[](int moment) { (Island().*Map)[kOfTest] = moment; }, [] { return (Island().*Map).Get(kOfTest).Int(); }};
}

// A short moment changes these: one request is enough.
const std::vector<Mark> kShort{
    {[](int moment) { DataManager::Coin().SetValue(moment); }, [] { return DataManager::Coin().Value(); }},
    {[](int moment) { PlayerPrefbsHelper::SetInt(kMoment, moment); },
     [] { return PlayerPrefbsHelper::GetInt(kMoment, 0); }},
    {[](int moment) { Island().otherData[kMoment] = Text(moment); },
     [] { return std::atoi(Island().otherData.Get(kMoment).c_str()); }}};

// A long one these as well: they need several.
const std::vector<Mark> kLong{
    InFields<&PlayerData::mineData>(),
    InFields<&PlayerData::castleData>(),
    InFields<&PlayerData::dragonData>(),
    InJson<&PlayerData::passiveEventData>(),
    InJson<&PlayerData::passiveEventPoint>(),
    {[](int moment) { Island().leaderboardCurrentLeauge = moment; }, [] { return Island().leaderboardCurrentLeauge; }},
    {[](int moment) { PlayerPrefbsHelper::SetInt("LongMoment", moment); },
     [] { return PlayerPrefbsHelper::GetInt("LongMoment", 0); }},
    {[](int moment) { OtherIsland().inventory[kOfTest] = moment; },
     [] { return OtherIsland().inventory.Get(kOfTest, 0); }},
    {[](int moment) { OtherIsland().otherData[kMoment] = Text(moment); },
     [] { return std::atoi(OtherIsland().otherData.Get(kMoment).c_str()); }}};

int Now() { return kShort.front().read(); }

void Write(const std::vector<Mark>& marks, int moment) {
    for (const Mark& mark : marks) mark.write(moment);
    DataManager::Instance->SavePlayerData();
    MetaDataManager::Instance->SavePlayerData();
}

void ExpectOneMoment(const std::vector<Mark>& marks) {
    std::vector<int> moments;
    for (const Mark& mark : marks) moments.push_back(mark.read());
    if (std::set(moments.begin(), moments.end()).size() > 1)
        Complain(Text("the island is of several moments: ", ToText(moments)));
}

// --- What has grown out of what, which outlives the games ---

struct Lives {
    std::vector<std::vector<int>> before{{}};  // by moment: those right before it
    OrderedMap<std::string, int> seen;         // by device and account: its last moment
    FIELDS(before, seen)

    Lives() { FromText(ReadFile(File()).value_or("{}"), *this); }
    ~Lives() { outside::KeepFile(File(), ToText(*this)); }
    Lives(const Lives&) = delete;
    Lives& operator=(const Lives&) = delete;

    int Next(std::vector<int> after) {
        before.push_back(std::move(after));
        return int(before.size()) - 1;
    }
    void See(const std::string& where, int moment) {
        const int last = seen.Get(where, 0);
        if (last != 0 && !HasGrownOutOf(moment, last))
            Complain(Text(where, ": ", last, " was replaced by ", moment, ", which knows nothing of it"));
        seen[where] = moment;
    }

private:
    static std::string File() { return Database::Folder() + "/lives.json"; }

    bool HasGrownOutOf(int moment, int older) const {
        std::set<int> known;
        for (std::vector<int> left{moment}; !left.empty();) {
            const int one = left.back();
            left.pop_back();
            if (one == older) return true;
            if (size_t(one) < before.size() && known.insert(one).second) Append(left, before[size_t(one)]);
        }
        return false;
    }
};

// --- Steps ---

// The player does something; `true`: much at once.
void Live(const Json& isLong) {
    if (LoadingView::CoversAll()) return;
    const int moment = Lives().Next({Now()});
    Touches::Inject(Touches::Does::Press, vec2(-1));
    Touches::Inject(Touches::Does::Lift, vec2(-1));
    Write(kShort, moment);
    if (isLong.Bool()) Write(kLong, moment);
}

// `true`: the game was killed or has moved, so that this device may have lost its last second.
void Look(const Json& hasLost) {
    if (!DataManager::Instance || !MetaDataManager::Instance) return;
    if (PlayerPrefbsHelper::DropsWrites()) return;  // the island was replaced, and the game hasn't read it yet
    ExpectOneMoment(kShort);
    ExpectOneMoment(kLong);
    Lives lives;
    const std::string& device = Settings::Folder();
    if (hasLost.Bool()) lives.seen.Remove(device);
    lives.See(device, Now());
    if (!outside::Server::Address().empty()) return;
    for (const auto& row : Database::Do("SELECT player, text FROM records WHERE key = 'Currency'"))
        lives.See(row[0], Json::Parse(row[1])["coin"].Int());
}

// Answers "here" or "there", if the game asks with which of two islands to go on.
void Choose(const Json& which) {
    auto* view = GameplayUIManager::Find<DataSyncView>();
    if (!view || !view->IsActive() || !PlayfabManager::Instance->DataSyncNeed()) return;
    if (which.Text() == "here") {
        const int there = PlayfabManager::Instance->GetData("Currency", CurrencyDataConfig()).coin;
        Write(kShort, Lives().Next({Now(), there}));
        view->OnLocalButton();
    } else {
        Lives().seen.Remove(Settings::Folder());
        view->OnCloudButton();
    }
    GameplayUIManager::Find<ProgressOverrideView>()->OnOverrideButton();
}

// A third device has taken the island, played on and saved it.
void LiveElsewhere(const Json&) {
    const auto rows = Database::Do(
        "SELECT player, text FROM records WHERE key = 'Currency'"
        " AND player IN (SELECT id FROM players WHERE code IS NOT NULL)"
        " AND player IN (SELECT player FROM records WHERE key = 'OtherData' AND text LIKE '%Moment%')"
        " AND player NOT IN (SELECT player FROM records WHERE key LIKE 'Coming-%')");
    if (rows.empty()) return;
    const std::string& player = rows[0][0];
    Json amounts = Json::Parse(rows[0][1]);
    const int moment = Lives().Next({amounts["coin"].Int()});
    amounts["coin"] = moment;
    amounts["outgrown"][amounts["device"].Text()] = amounts["save"];
    amounts["device"] = "a third one";
    amounts["save"] = outside::Secrets::Make(8);

    const auto read = [&](const char* key) {
        const auto found = Database::Do("SELECT text FROM records WHERE player = ? AND key = ?", {player, key});
        return Json::Parse(found.at(0)[0]);
    };
    Json other = read("OtherData"), settings = read("Settings-0");
    other[kMoment] = Text(moment);
    for (Json& one : settings.MakeList())
        if (!std::as_const(one)[kMoment].IsNull()) one[kMoment] = moment;
    for (const auto& [key, record] : {std::pair("Currency", amounts), {"OtherData", other}, {"Settings-0", settings}})
        Database::Do("UPDATE records SET text = ? WHERE player = ? AND key = ?", {record.Write(), player, key});
    Database::Do("UPDATE players SET version = version + 1 WHERE id = ?", {player});
}

// "begin" notes the moment, and at the "end" another device must have it.
void ExpectSame(const Json& when) {
    Lives lives;
    if (when.Text() == "begin") lives.seen["same"] = Now();
    if (lives.seen.Get("same", 0) != Now())
        Complain(Text("this device has ", Now(), " instead of ", lives.seen.Get("same", 0)));
}

// --- Copies of a device's folder, and its disk ---

std::string FolderOf(const std::string& device) {
    return (std::filesystem::path(Database::Folder()).parent_path() / device).string();
}

void CopyFolder(const std::string& from, const std::string& to) {
    if (!std::filesystem::exists(from)) return;
    std::filesystem::remove_all(to);
    std::filesystem::copy(from, to, std::filesystem::copy_options::recursive);
}

void BackUp(const Json& name) {
    Settings::Flush();
    CopyFolder(Settings::Folder(), FolderOf("backup " + name.Text()));
}

// Puts a copy onto a device that isn't in use: ["old", "phone"].
void BringBack(const Json& copy) {
    const std::string to = FolderOf(copy[1].Text());
    CopyFolder(FolderOf("backup " + copy[0].Text()), to);
    Lives().seen.Remove(to);
}

const AddWords kLives({.steps = {{"live", Live},
                                 {"look", Look},
                                 {"choose", Choose},
                                 {"elsewhere", LiveElsewhere},
                                 {"same", ExpectSame},
                                 {"back up", BackUp},
                                 {"bring back", BringBack}}});

}  // namespace
