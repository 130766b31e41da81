/*
 * Holds the one SQLite connection behind the local doors. `Do` gets it from `File`, which opens it
 * when needed, creates the tables and starts a new file when the old one is damaged. `SetFolder`
 * closes it, so the next statement opens the one in the new folder.
 */
#include "outside/local/Database.h"

#include <SDL2/SDL_filesystem.h>
#include <sqlite3.h>

#include <filesystem>

namespace outside {

namespace {

std::string folder;
sqlite3* file = nullptr;

// Runs at each opening, so it must bear tables that exist already. The write-ahead log lets others
// read while one game writes. `device` and `code` are unique, but many players may have none, as
// SQLite doesn't take two NULLs for equal.
constexpr const char* kTables = R"(
    PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL;
    CREATE TABLE IF NOT EXISTS players(
        id TEXT PRIMARY KEY DEFAULT (hex(randomblob(8))), device TEXT UNIQUE, code TEXT UNIQUE,
        name TEXT DEFAULT '', push TEXT, lastLogin TEXT, version INTEGER DEFAULT 0);
    CREATE TABLE IF NOT EXISTS records(player TEXT, key TEXT, text TEXT, PRIMARY KEY(player, key));
    CREATE TABLE IF NOT EXISTS objects(player TEXT, name TEXT, text TEXT, PRIMARY KEY(player, name));
    CREATE TABLE IF NOT EXISTS statistics(player TEXT, name TEXT, number INTEGER, PRIMARY KEY(player, name));
    CREATE TABLE IF NOT EXISTS people(name TEXT PRIMARY KEY, code TEXT);
    CREATE TABLE IF NOT EXISTS receipts(
        id TEXT PRIMARY KEY DEFAULT (hex(randomblob(8))), device TEXT, product TEXT, isFinished INTEGER DEFAULT 0);)";

int Open(const std::string& path) {
    sqlite3_open(path.c_str(), &file);
    sqlite3_busy_timeout(file, 2000);  // another game may be writing
    // `sqlite3_open` hardly looks into the file; damage shows only with the first statements, so
    // their ending is the one that counts.
    return sqlite3_exec(file, kTables, nullptr, nullptr, nullptr);
}

sqlite3* File() {
    if (file) return file;
    const bool isLook = Settings::AreOnlyLookedAt();
    const std::string path = isLook ? ":memory:" : Database::Folder() + "/outside.db";
    const int ending = Open(path);
    // Only a damaged file is set aside. After any other ending, such as a busy file, the players'
    // data stays where it is.
    if (ending != SQLITE_NOTADB && ending != SQLITE_CORRUPT) return file;
    LogError(Text(path, ": ", sqlite3_errmsg(file), "; it is set aside"));
    sqlite3_close(std::exchange(file, nullptr));
    std::error_code error;
    std::filesystem::rename(path, path + ".damaged", error);
    // These belong to the damaged file; the new one must not find them under its name.
    for (const char* end : {"-wal", "-shm"}) std::filesystem::remove(path + end, error);
    Open(path);
    return file;
}

}  // namespace

const std::string& Database::Folder() {
    if (!folder.empty()) return folder;
    // SDL creates this folder and gives a text that has to be freed with `SDL_free`, or null when
    // it can't.
    char* path = SDL_GetPrefPath(nullptr, "merge-game-outside");
    folder = path ? path : Settings::Folder();  // where nothing can be written at home
    SDL_free(path);
    return folder;
}

void Database::SetFolder(std::string to) {
    if (file) sqlite3_close(std::exchange(file, nullptr));
    folder = std::move(to);
    std::filesystem::create_directories(folder);
}

Database::Rows Database::Do(const std::string& sql, const std::vector<std::string>& values) {
    sqlite3* const open = File();
    sqlite3_stmt* statement = nullptr;
    if (sqlite3_prepare_v2(open, sql.c_str(), -1, &statement, nullptr) != SQLITE_OK)
        throw std::runtime_error(sqlite3_errmsg(open));
    // SQLite counts parameters from 1. The texts aren't copied, so `values` must live until the
    // statement is finalized. Numbers come as texts too; columns declared INTEGER turn them back.
    for (size_t i = 0; i < values.size(); ++i)
        sqlite3_bind_text(statement, int(i) + 1, values[i].data(), int(values[i].size()), SQLITE_STATIC);

    Rows rows;
    while (sqlite3_step(statement) == SQLITE_ROW) {
        auto& row = rows.emplace_back();
        for (int i = 0; i < sqlite3_column_count(statement); ++i) {
            const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, i));
            // NULL comes out as an empty text, so callers can't tell the two apart.
            row.emplace_back(text ? text : "");
        }
    }
    // The loop ends in the same way after the last row and after an error; finalizing gives the
    // error of the last step.
    if (sqlite3_finalize(statement) != SQLITE_OK) throw std::runtime_error(sqlite3_errmsg(open));
    return rows;
}

}  // namespace outside
