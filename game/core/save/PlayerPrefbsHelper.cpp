/*
 * Keeps settings in three caches, one for each value type, in front of the `Settings` store. A
 * first read fills the cache and later ones are answered from it; a write goes to the cache and,
 * while `saveData` is on, to the store, and then tells the key's listeners. Replacing the progress
 * sets `wasReplaced`, which `OnRestart` turns into `dropsWrites`: writes are then ignored until
 * `OnNewGame` clears both. The developers' part writes the stored values to a text file and can
 * put such a file in their place.
 */
#include "game/core/save/PlayerPrefbsHelper.h"

#include <filesystem>
#include <fstream>

#include "engine/waits/KeyedListeners.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

namespace {

template <class Value> using Cache = std::unordered_map<std::string, Value>;

Cache<int> intPrefb;
Cache<float> floatPrefb;
Cache<TextPieces> stringPrefb;
KeyedListeners<> onValueChange;

// The held value; at its first read it comes from the store.
template <class Value, class Read> const Value& Held(Cache<Value>& cache, const std::string& key, Read read) {
    // The fallback is held like a stored value: after `GetInt(key, 5)` on a missing key,
    // `GetInt(key, 0)` gives 5 as well.
    auto found = cache.find(key);
    return found != cache.end() ? found->second : cache.emplace(key, read()).first->second;
}

void ClearCaches() {
    intPrefb.clear();
    floatPrefb.clear();
    stringPrefb.clear();
}

}  // namespace

int PlayerPrefbsHelper::GetInt(const std::string& key, int fallback) {
    return Held(intPrefb, key, [&] { return Settings::GetInt(key, fallback); });
}

float PlayerPrefbsHelper::GetFloat(const std::string& key, float fallback) {
    return Held(floatPrefb, key, [&] { return Settings::GetFloat(key, fallback); });
}

std::string PlayerPrefbsHelper::GetString(const std::string& key, const std::string& fallback) {
    return Join(Held(stringPrefb, key, [&] { return Pieces(Settings::GetText(key, fallback)); }));
}

// Goes past the cache, so while `saveData` is off it can differ from what `GetString` returns.
std::string PlayerPrefbsHelper::GetSavedString(const std::string& key, const std::string& fallback) {
    return Settings::GetText(key, fallback);
}

void PlayerPrefbsHelper::SetInt(const std::string& key, int value) {
    // A dropped write leaves the cache alone too, and no listener hears of it.
    if (dropsWrites) return;
    intPrefb[key] = value;
    if (saveData || IsOfDevice(key)) Settings::SetInt(key, value);
    // Told last, so that a listener that reads the key gets the new value.
    Tell(key);
}

void PlayerPrefbsHelper::SetFloat(const std::string& key, float value) {
    if (dropsWrites) return;
    floatPrefb[key] = value;
    if (saveData) Settings::SetFloat(key, value);
    Tell(key);
}

void PlayerPrefbsHelper::SetString(const std::string& key, std::string value) {
    SetString(key, Pieces(std::move(value)));
}

void PlayerPrefbsHelper::SetString(const std::string& key, TextPieces value) {
    if (dropsWrites) return;
    // The store comes first here because the next step moves `value` away.
    if (saveData || IsOfDevice(key)) Settings::SetText(key, value);
    stringPrefb[key] = std::move(value);
    Tell(key);
}

// Reaches the store even while `saveData` is off, but not while writes are dropped.
void PlayerPrefbsHelper::SetStringAnyway(const std::string& key, const std::string& value) {
    SetString(key, value);
    if (!dropsWrites) Settings::SetText(key, value);
}

// Deletes from the store whether `saveData` is on or off, and tells no listener. The next read
// takes its own fallback.
void PlayerPrefbsHelper::DeleteKey(const std::string& key) {
    if (dropsWrites) return;
    Settings::Delete(key);
    intPrefb.erase(key);
    floatPrefb.erase(key);
    stringPrefb.erase(key);
}

// Empties only the caches: the store keeps its values, and what was never saved is lost.
void PlayerPrefbsHelper::DeleteAllKey() {
    wasReplaced = true;
    ClearCaches();
}

void PlayerPrefbsHelper::DeleteAllLocalSaveKey() {
    wasReplaced = true;
    // The purchase record is carried over the deletion, which otherwise takes the device's own
    // keys as well; `DeleteProgress` spares those.
    const std::string paidFor = Settings::GetText(PURCHASE_RECORD);
    Settings::DeleteAll();
    if (!paidFor.empty()) Settings::SetText(PURCHASE_RECORD, paidFor);
    ClearCaches();
    onValueChange.Clear();
}

void PlayerPrefbsHelper::DeleteProgress() {
    wasReplaced = true;
    for (const std::string& key : Settings::Keys())
        if (!IsOfDevice(key) && key != PURCHASE_RECORD) Settings::Delete(key);
    ClearCaches();
    onValueChange.Clear();
}

// What stays on this device, and is saved while `SaveData` is off, too: the player's choices for it, who has signed in,
// what it knows of the cloud, what it has lost, its clock, and what it has shown: a mere start or look changes nothing
// on the island. All else is the player's and goes wherever he plays.
bool PlayerPrefbsHelper::IsOfDevice(std::string_view key) {
    constexpr std::string_view kOfDevice[] = {
        "LastSeen",          "ClockLost",    "ClockSetBack", "Sound",        "PlayfabPlayerTitleId",  "CurrencyCollect",
        "Language",          "isAgreeTerms", "LostRecords",  "GOOGLE_ID",    "firstTimeGoogleSignIn", "Music",
        "ServerDataVersion", "CloudSaves",   "CloudHasAll",  "Notification", "Invitations",           "sessionCount",
        "lastSessionTime"};
    // Keys that begin with `LOOKED_AT` belong to the device too, whatever follows the prefix.
    return Contains(kOfDevice, key) || key.starts_with(LOOKED_AT);
}

// Writes all that is held, even while `saveData` is off. That includes fallbacks held after a mere
// read.
void PlayerPrefbsHelper::SaveAllData() {
    if (dropsWrites) return;
    for (auto& [key, value] : intPrefb) Settings::SetInt(key, value);
    for (auto& [key, value] : stringPrefb) Settings::SetText(key, value);
    for (auto& [key, value] : floatPrefb) Settings::SetFloat(key, value);
}

void PlayerPrefbsHelper::RegisterEvent(const std::string& key, Callback callback) {
    onValueChange.Add(key, std::move(callback));
}

void PlayerPrefbsHelper::DeregisterEvent(const std::string& key, const Callback& callback) {
    onValueChange.Remove(key, callback);
}

void PlayerPrefbsHelper::Tell(const std::string& key) { onValueChange.Raise(key); }

// After a replacement, objects of the outgoing game may still save as they close; dropping their
// writes keeps old values from covering the new ones.
void PlayerPrefbsHelper::OnRestart() { dropsWrites = wasReplaced; }

// The caches are emptied so that the new game reads what the store holds now.
void PlayerPrefbsHelper::OnNewGame() {
    ClearCaches();
    dropsWrites = wasReplaced = false;
    saveData = true;
}

// --- The developers' text file ---

namespace {

// The stored values of the keys that one cache knows, as a text of JSON inside the file's JSON.
template <class Value, class Read> Json Export(const Cache<Value>& cache, Read read) {
    // The cache supplies only the keys; the values come from the store. An unsaved change is
    // therefore missing from the file, and so is a key that was not used since the caches were
    // last emptied.
    Json::Map stored;
    for (auto& entry : cache)
        if (Settings::Has(entry.first)) stored[entry.first] = read(entry.first);
    return Json(std::move(stored)).Write();
}

// Letters beyond ASCII as escapes, so that the file is plain ASCII and loses nothing.
std::string ToAscii(const std::string& json) {
    std::string ascii;
    for (size_t at = 0; at < json.size();) {
        const auto letter = uint32_t(Letters::Next(json, at));
        if (letter < 0x80) {
            ascii += char(letter);
            continue;
        }
        // JSON escapes hold 16 bits, so a letter from 0x10000 on becomes a surrogate pair: 0x1F600
        // gives 0xD7C0 + 0x7D = 0xD83D and 0xDC00 + 0x200 = 0xDE00. The pair takes 12 characters
        // and the closing zero.
        char escape[16];
        if (letter < 0x10000)
            std::snprintf(escape, sizeof escape, "\\u%04x", letter);
        else
            std::snprintf(escape, sizeof escape, "\\u%04x\\u%04x", 0xD7C0 + (letter >> 10), 0xDC00 + (letter & 0x3FF));
        ascii += escape;
    }
    return ascii;
}

// Fills the cache directly, without telling listeners; `SaveAllData` has to follow to store the
// values.
template <class Value, class Make> void Import(const Json& file, const char* part, Cache<Value>& cache, Make make) {
    for (const auto& [key, value] : Json::Parse(file[part].Text()).AsMap()) cache[key] = make(value);
}

}  // namespace

void PlayerPrefbsHelper::SaveDataInFile() {
    std::string name = Text("VasheldData", TimeManager::Now().ToText(), ".txt");
    // The time's text may hold colons, which some file systems refuse in a name.
    std::ranges::replace(name, ':', '-');
    const std::string path = Text(Settings::Folder(), "/", name);

    Json file;
    file["intPrefab"] = Export(intPrefb, [](auto& key) { return Settings::GetInt(key, 0); });
    file["stringPrefab"] = Export(stringPrefb, [](auto& key) { return Settings::GetText(key, ""); });
    file["floatPrefab"] = Export(floatPrefb, [](auto& key) { return Settings::GetFloat(key, 0); });
    std::ofstream(path, std::ios::binary) << ToAscii(file.Write());
    LogError(path);
}

// A part that the file lacks has no values. A file without any, or with one that can't be read, changes nothing.
void PlayerPrefbsHelper::SaveDataToPrefabs(std::string path) {
    for (size_t at = 0; (at = path.find("content", at)) != path.npos;) path.replace(at, 7, "file");
    LogError(path);
    const auto text = ReadFile(path);
    if (!text) return LogError("File Not exist");
    const Json file = Json::Parse(*text);
    int parts = 0;
    // All parts are checked before anything is deleted, so a bad one can't leave the settings half
    // replaced.
    for (const char* part : {"intPrefab", "floatPrefab", "stringPrefab"}) {
        if (file[part].IsNull()) continue;
        if (!Json::Parse(file[part].Text()).IsMap()) return LogError(Text("the file's \"", part, "\" can't be read"));
        ++parts;
    }
    if (parts == 0) return LogError("the file holds no settings");

    // Also clears the listeners and sets `wasReplaced`, so the next restart drops the running
    // game's late writes and the imported values stay.
    DeleteAllLocalSaveKey();
    Import(file, "intPrefab", intPrefb, [](const Json& value) { return value.Int(); });
    Import(file, "floatPrefab", floatPrefb, [](const Json& value) { return float(value.Number()); });
    Import(file, "stringPrefab", stringPrefb, [](const Json& value) { return Pieces(value.Text()); });
    SaveAllData();
}

}  // namespace com::brenk::merge_game
