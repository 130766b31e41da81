/*
 * Answers questions about remembered values from memory and passes changes on to a background
 * writer. The static functions reach the open `Store` through `Now`, which opens it at the first
 * question. A `Store` reads its folder when it is made, applies a change to `values` at once and
 * notes it in `changes`, which go to a `SettingsWriter` straight away or, while held, at `LetGo`.
 * The shelf and the hold flag have no mutex, so these calls belong on one thread. Changing the
 * folder stops the writer, drops the store and frees the lock, in that order.
 */
#include "engine/store/Settings.h"

#include <SDL2/SDL_filesystem.h>
#include <fcntl.h>
#include <pthread.h>
#include <sys/file.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>

#include "engine/app/Log.h"
#include "engine/store/SettingsWriter.h"

namespace engine {

namespace {

bool isHeld = false;

// Names the folder also where it can't be made, so that the start can say which one that is.
std::string UsualFolder() {
    // SDL makes the folder and ends its path with a slash, which is cut off, since file names are
    // joined on with one of their own. The string is SDL's and must be freed by it.
    if (char* path = SDL_GetPrefPath(nullptr, "merge-game")) {
        std::string folder = path;
        SDL_free(path);
        folder.pop_back();
        return folder;
    }
    const char* data = std::getenv("XDG_DATA_HOME");
    const char* home = std::getenv("HOME");
    return data ? Text(data, "/merge-game") : Text(home ? home : "", "/.local/share/merge-game");
}

std::string CantSave(const std::string& folder, const std::string& why) {
    return Text("Nothing can be saved in ", folder, ": ", why, ". Try --data FOLDER to save elsewhere.");
}

// Keeps a folder for one game. It goes with the game, however that ends.
class FolderLock {
public:
    FolderLock() = default;
    ~FolderLock() { LetGo(); }
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

    // Answers what speaks against it, or nothing.
    std::string Take(const std::string& path) {
        // A lock still held on the same folder would count as another game's, for each `open` gets
        // a lock of its own.
        LetGo();
        std::error_code error;
        std::filesystem::create_directories(path, error);
        if (error) return CantSave(path, error.message());
        // The lock hangs on this descriptor. Without O_CLOEXEC a program started from the game
        // would inherit it and could hold the folder after the game's end.
        folder = open(path.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
        if (folder < 0 || access(path.c_str(), W_OK | X_OK) != 0) return CantSave(path, std::strerror(errno));
        // A disk that knows no locks is used without one.
        if (flock(folder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return {};
        return Text("The game is running already, on what is saved in ", path, ".");
    }
    void LetGo() {
        if (folder >= 0) close(std::exchange(folder, -1));
    }

private:
    int folder = -1;
};

// The settings of one folder, from the first question on.
class Store {
public:
    enum class Use { Play, Look };

    Store(const std::string& folder, Use use, Callback onTrouble)
        : use(use), files(folder), onTrouble(std::move(onTrouble)) {
        auto found = files.Look();
        if (use == Use::Play) files.PutInOrder(found);
        // An empty folder is a first start, with nothing lost: there must be damaged files and no
        // whole one.
        wereLost = found.source.empty() && !found.damaged.empty();
        values = std::move(found.values);
    }
    bool IsOnlyLookedAt() const { return use == Use::Look; }
    bool WereLost() const { return wereLost && changes.empty() && !writer; }

    template <class T> const T* Find(std::string_view key) const {
        const auto found = values.find(key);
        return found == values.end() ? nullptr : std::get_if<T>(&found->second);
    }
    bool Has(std::string_view key) const { return values.contains(key); }
    std::vector<std::string> Keys() const {
        std::vector<std::string> keys;
        for (const auto& [key, value] : values) keys.push_back(key);
        return keys;
    }

    void Set(std::string_view key, SettingValue value) {
        values.insert_or_assign(std::string(key), value);
        NoteChange(key, std::move(value));
    }
    void Delete(std::string_view key) {
        if (const auto found = values.find(key); found != values.end()) values.erase(found), NoteChange(key, {});
    }
    void DeleteAll() {
        // Emptied first, so that a writer begun by the first of these starts with no values.
        for (const auto& [key, value] : std::exchange(values, {})) NoteChange(key, {});
    }

    void HandOver() {
        if (changes.empty() || use == Use::Look) return;
        // The writer's copy of `values` has these changes already. They are handed over all the
        // same, because `Change` is what sets the time of the first write.
        if (!writer) writer = std::make_unique<SettingsWriter>(files, values, onTrouble);
        writer->Change(std::exchange(changes, {}));
    }
    bool Flush() {
        HandOver();
        return !writer || writer->Flush();
    }
    void StopWriting() {
        // Also what is held, or the writer would end without it. A later change begins a new
        // writer from `values`.
        HandOver();
        writer.reset();
    }
    bool UseFileBefore() {
        // Once a writer runs, its thread may be renaming the same files. `GoBack` comes last, as
        // it is the one that moves any.
        if (writer || !changes.empty() || use == Use::Look || !files.GoBack()) return false;
        auto found = files.Look();
        files.PutInOrder(found);
        values = std::move(found.values);
        return true;
    }

private:
    void NoteChange(std::string_view key, SettingValue value) {
        changes.insert_or_assign(std::string(key), std::move(value));
        if (!isHeld) HandOver();
    }

    const Use use;
    const SettingsFiles files;
    bool wereLost = false;
    SettingValues values;
    SettingValues changes;  // not yet handed over to the writer
    std::unique_ptr<SettingsWriter> writer;
    const Callback onTrouble;
};

// The folder in use, with its lock and its settings. `isTold` outlives them all: the player is told of trouble once.
struct Shelf : Referable {
    std::string folder;
    FolderLock lock;
    // Declared after the lock and so destroyed before it: the last write ends while the folder is
    // still ours.
    std::unique_ptr<Store> store;
    bool isTold = false;

    void Open(Store::Use use) {
        store = std::make_unique<Store>(Settings::Folder(), use, Callback{this, &Shelf::TellTrouble});
    }
    void TellTrouble() {
        // Without a listener `isTold` stays false, so that a later failure can still be told.
        if (isTold || Settings::OnTrouble.IsEmpty()) return;
        isTold = true;
        Settings::OnTrouble();
    }
};

Shelf& TheShelf() {
    static Shelf shelf;
    return shelf;
}

void StopWriting() {
    if (Store* store = TheShelf().store.get()) store->StopWriting();
}

// The handler runs in the parent before a fork and waits for the writer's last try, so that the
// child gets no mutex held by a thread it doesn't have.
Store& Now() {
    // A thread doesn't live on in a forked process; each side begins its own at its next change.
    [[maybe_unused]] static const int kRegistered = pthread_atfork(StopWriting, nullptr, nullptr);
    Shelf& shelf = TheShelf();
    if (!shelf.store) shelf.Open(Store::Use::Play);
    return *shelf.store;
}

}  // namespace

TextPieces Pieces(std::string text) { return {std::make_shared<const std::string>(std::move(text))}; }

std::string Join(const TextPieces& pieces) {
    size_t length = 0;
    for (const TextPiece& piece : pieces) length += piece->size();
    std::string text;
    text.reserve(length);
    for (const TextPiece& piece : pieces) text += *piece;
    return text;
}

int Settings::GetInt(std::string_view key, int fallback) {
    const int* value = Now().Find<int>(key);
    return value ? *value : fallback;
}

float Settings::GetFloat(std::string_view key, float fallback) {
    const float* value = Now().Find<float>(key);
    return value ? *value : fallback;
}

std::string Settings::GetText(std::string_view key, std::string_view fallback) {
    const auto* pieces = Now().Find<SettingText>(key);
    return pieces ? Join(**pieces) : std::string(fallback);
}

void Settings::SetInt(std::string_view key, int value) { Now().Set(key, value); }
void Settings::SetFloat(std::string_view key, float value) { Now().Set(key, value); }

void Settings::SetText(std::string_view key, std::string text) { SetText(key, Pieces(std::move(text))); }

void Settings::SetText(std::string_view key, TextPieces pieces) {
    Now().Set(key, std::make_shared<const TextPieces>(std::move(pieces)));
}

bool Settings::Has(std::string_view key) { return Now().Has(key); }

Json Settings::Get(std::string_view key) {
    if (const int* number = Now().Find<int>(key)) return *number;
    if (const float* number = Now().Find<float>(key)) return *number;
    // `Has` tells an empty text from a missing key, as `GetText` gives the same for both.
    return Has(key) ? Json(GetText(key)) : Json();
}

std::vector<std::string> Settings::Keys() { return Now().Keys(); }
void Settings::Delete(std::string_view key) { Now().Delete(key); }
void Settings::DeleteAll() { Now().DeleteAll(); }

// Holds don't add up: one `LetGo` ends them all.
void Settings::Hold() { isHeld = true; }

void Settings::LetGo() {
    isHeld = false;
    // Goes past `Now`, so that a frame without questions reads no files.
    if (Store* store = TheShelf().store.get()) store->HandOver();
}

bool Settings::Flush() { return Now().Flush(); }
bool Settings::WereLost() { return Now().WereLost(); }
bool Settings::UseFileBefore() { return Now().UseFileBefore(); }

namespace {
std::string TryToOpen(Store::Use use) {
    try {
        TheShelf().Open(use);
        return {};
    } catch (const std::exception& trouble) {
        return trouble.what();
    }
}
}  // namespace

std::string Settings::Open() {
    SetFolder(Folder());
    // Before the files are opened, since opening for play may rename them under a game that runs.
    const std::string trouble = TheShelf().lock.Take(Folder());
    return trouble.empty() ? TryToOpen(Store::Use::Play) : trouble;
}

std::string Settings::OpenToLook() {
    SetFolder(Folder());
    return TryToOpen(Store::Use::Look);
}

void Settings::Close() { SetFolder(Folder()); }

bool Settings::AreOnlyLookedAt() { return TheShelf().store && TheShelf().store->IsOnlyLookedAt(); }

void Settings::SetFolder(std::string folder) {
    // Changes still held lie in the store, not in the writer; they must be handed over before the
    // store goes, and written before the lock does.
    StopWriting();
    TheShelf().store.reset();
    TheShelf().lock.LetGo();
    TheShelf().folder = std::move(folder);
}

const std::string& Settings::Folder() {
    std::string& folder = TheShelf().folder;
    if (folder.empty()) folder = UsualFolder();
    return folder;
}

}  // namespace engine
