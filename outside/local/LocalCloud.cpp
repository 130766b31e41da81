/*
 * Keeps the players' accounts, records, objects and statistics in the local database. Each request
 * goes through `Serve` with a description and a job that does the work. A login has to come first:
 * it sets `player`, and the other jobs ask for it through `Player`, which throws while nobody is
 * logged in. Records are guarded by a version that grows with each write, so that a device can
 * notice that another one has written.
 */
#include "outside/local/LocalCloud.h"

#include "outside/local/Database.h"
#include "outside/local/Serve.h"

namespace outside {

namespace {

Request Asked(std::string_view what, Json about = {}) { return {what, std::move(about), true}; }

// Gives the names alone, so the description of a write doesn't carry what is in the records.
template <class Map> Json Names(const Map& map) {
    Json::List names;
    for (const auto& [name, value] : map) names.push_back(name);
    return names;
}

}  // namespace

const std::string& LocalCloud::Player() const {
    if (player.empty()) throw std::runtime_error("nobody has logged in");
    return player;
}

// --- Who it is ---

void LocalCloud::LogInWithDevice(const std::string& deviceId, Answer<Login> answer) {
    // The description says only which way was taken, not the id, as that is a secret. The job
    // refers to the arguments instead of copying them, so it is good only as long as this call
    // lasts. A device may always create its account.
    Serve(this, Asked("cloud.LogIn", "with the device"), answer, [&] { return LogIn(With::Device, deviceId, true); });
}
void LocalCloud::LogInWithCode(const std::string& code, bool mayCreate, Answer<Login> answer) {
    Serve(this, Asked("cloud.LogIn", "with a code"), answer, [&] { return LogIn(With::Code, code, mayCreate); });
}

// Looks for the account and creates it in one transaction. That takes the right to write at its
// beginning, so two games can't both find nothing and then insert the same secret. A login that
// finds no account leaves `player` as it was.
std::tuple<Outcome, Login> LocalCloud::LogIn(With with, const std::string& secret, bool mayCreate) {
    // A column's name can't be bound like a value; it comes from these two words, never from the
    // caller.
    const std::string column = with == With::Device ? "device" : "code";
    const std::string find = "SELECT id, version, lastLogin FROM players WHERE " + column + " = ?";
    Login login;
    Database::Rows found;
    Database::DoAll([&] {
        found = Database::Do(find, {secret});
        login.isNew = found.empty() && mayCreate;
        if (!login.isNew) return;
        Database::Do("INSERT INTO players(" + column + ") VALUES(?)", {secret});
        // Read again, because the database itself has made the id and the version of the new row.
        found = Database::Do(find, {secret});
    });
    if (found.empty()) return {{kNoSuchAccount, "there is no such account"}, login};

    // Must be set before `Read`, which asks `Player` whose records it shall fetch.
    player = login.playerId = login.entityId = found[0][0];
    login.version = std::stoll(found[0][1]);
    login.records = Read("records", "key");
    // The row was read before the update below, so this is the login before this one. For a new
    // player the column is NULL and arrives as an empty text.
    if (DateTime last; DateTime::FromText(found[0][2], last)) login.lastLogin = last;
    Database::Do("UPDATE players SET lastLogin = ? WHERE id = ?", {Clock::Now().ToText(), player});
    return {Outcome{}, login};
}

void LocalCloud::UnlinkDevice(Answer<> answer) {
    // The account keeps its records and its code, and the player stays logged in. The next login
    // with this device's id finds nothing and creates a new account.
    Serve(this, Asked("cloud.UnlinkDevice"), answer,
          [&] { Database::Do("UPDATE players SET device = NULL WHERE id = ?", {Player()}); });
}

void LocalCloud::SetName(const std::string& name, Answer<> answer) {
    Serve(this, Asked("cloud.SetName", name), answer, [&] {
        Database::Do("UPDATE players SET name = ? WHERE id = ?", {name, Player()});
    });
}

void LocalCloud::RegisterPush(const std::string& token, const std::string& message, Answer<> answer) {
    // Describes the request by its message; the token is a secret and stays out.
    Serve(this, Asked("cloud.RegisterPush", message), answer, [&] {
        Database::Do("UPDATE players SET push = ? WHERE id = ?", {token, Player()});
    });
}

// --- What he has ---

void LocalCloud::Write(const Changes& changes, std::optional<int64_t> seen, Answer<int64_t> answer) {
    Serve(this, Asked("cloud.Write", Names(changes)), answer, [&] { return Change(changes, seen); });
}

// Writes all changes or none, and only onto the version the caller has seen. With 7 seen and 7
// there, the version becomes 8 and 8 is the answer. If another device has made it 8 meanwhile, no
// row fits, nothing is written and the answer is `kHasChanged`. Without `seen`, any version will
// do.
std::tuple<Outcome, int64_t> LocalCloud::Change(const Changes& changes, std::optional<int64_t> seen) {
    if (const Outcome outcome = CheckNumber(changes.size()); !outcome) return {outcome, 0};
    const std::string expected = seen ? Text("version = ", *seen) : "TRUE";
    Database::Rows version;
    Database::DoAll([&] {
        version = Database::Do(
            Text("UPDATE players SET version = version + 1 WHERE id = ? AND ", expected, " RETURNING version"),
            {Player()});
        // Leaves only the step: the transaction is then committed without a change, and the empty
        // `version` tells the code below.
        if (version.empty()) return;
        for (const auto& [key, text] : changes) {
            // A change without a text deletes its record.
            if (text)
                Database::Do("INSERT INTO records VALUES(?, ?, ?) ON CONFLICT DO UPDATE SET text = excluded.text",
                             {player, key, *text});
            else
                Database::Do("DELETE FROM records WHERE player = ? AND key = ?", {player, key});
        }
    });
    if (version.empty()) return {{kHasChanged, "another version lies there"}, 0};
    return {Outcome{}, std::stoll(version[0][0])};
}

// Table and column go into the statement as they stand, so they must be names from this code, as
// with both callers. Rows come in the order they were inserted: a record that is overwritten keeps
// its place.
Texts LocalCloud::Read(const char* table, const char* name) const {
    Texts texts;
    const std::string sql = Text("SELECT ", name, ", text FROM ", table, " WHERE player = ? ORDER BY rowid");
    for (const auto& row : Database::Do(sql, {Player()})) texts[row[0]] = row[1];
    return texts;
}

void LocalCloud::GetObjects(Answer<Texts> answer) {
    Serve(this, Asked("cloud.GetObjects"), answer, [&] { return std::tuple(Outcome{}, Read("objects", "name")); });
}

void LocalCloud::SetObject(const std::string& name, const std::optional<std::string>& text, Answer<> answer) {
    Serve(this, Asked("cloud.SetObject", name), answer, [&] {
        Database::DoAll([&] {
            // Deleting first serves both cases, replacing and removing. A replaced object is
            // inserted anew and so moves to the end of what `Read` gives.
            Database::Do("DELETE FROM objects WHERE player = ? AND name = ?", {Player(), name});
            if (text) Database::Do("INSERT INTO objects VALUES(?, ?, ?)", {player, name, *text});
        });
    });
}

void LocalCloud::SetStatistics(const OrderedMap<std::string, int>& numbers, Answer<> answer) {
    Serve(this, Asked("cloud.SetStatistics", ToJson(numbers)), answer, [&] {
        Database::DoAll([&] {
            // A number replaces the one before and isn't added to it. Names that aren't mentioned
            // keep theirs.
            for (const auto& [name, number] : numbers)
                Database::Do(
                    "INSERT INTO statistics VALUES(?, ?, ?) ON CONFLICT DO UPDATE SET number = excluded.number",
                    {Player(), name, std::to_string(number)});
        });
    });
}

}  // namespace outside
