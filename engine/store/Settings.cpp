#include "engine/store/Settings.h"

#include <SDL2/SDL_filesystem.h>
#include <pthread.h>

#include "engine/store/SettingsWriter.h"

namespace engine {

namespace {

bool isHeld = false;

std::string UsualFolder() {
    char* path = SDL_GetPrefPath(nullptr, "merge-game");
    std::string folder = path ? path : "./";
    SDL_free(path);
    folder.pop_back();
    return folder;
}

// The settings of one folder, from the first question on.
struct Store {
    explicit Store(const std::string& folder) : files(folder), values(files.Read()) {}

    template <class T> const T* Find(std::string_view key) const {
        const auto found = values.find(key);
        return found == values.end() ? nullptr : std::get_if<T>(&found->second);
    }

    SettingsFiles files;
    SettingValues values;
    std::unique_ptr<SettingsWriter> writer;  // from the first change on
};

// Outlives folders: the player is told of trouble once.
struct Shelf : Referable {
    std::string folder;
    std::unique_ptr<Store> store;
    bool isTold = false;

    void TellTrouble() {
        if (isTold || Settings::OnTrouble.IsEmpty()) return;
        isTold = true;
        Settings::OnTrouble();
    }
};

Shelf& TheShelf() {
    static Shelf shelf;
    return shelf;
}

Store& Now() {
    Shelf& shelf = TheShelf();
    if (!shelf.store) shelf.store = std::make_unique<Store>(Settings::Folder());
    return *shelf.store;
}

void StopWriting() {
    if (Store* store = TheShelf().store.get()) store->writer.reset();
}

SettingsWriter& Writer() {
    // A thread doesn't live on in a forked process; each side begins its own at its next change.
    [[maybe_unused]] static const int kRegistered = pthread_atfork(StopWriting, nullptr, nullptr);
    Store& store = Now();
    if (!store.writer)
        store.writer =
            std::make_unique<SettingsWriter>(store.files, store.values, Callback{&TheShelf(), &Shelf::TellTrouble});
    store.writer->Hold(isHeld);
    return *store.writer;
}

void Set(std::string_view key, SettingValue value) {
    Writer().Change(key, value);
    Now().values.insert_or_assign(std::string(key), std::move(value));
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

void Settings::SetInt(std::string_view key, int value) { Set(key, value); }
void Settings::SetFloat(std::string_view key, float value) { Set(key, value); }

void Settings::SetText(std::string_view key, std::string text) { SetText(key, Pieces(std::move(text))); }

void Settings::SetText(std::string_view key, TextPieces pieces) {
    Set(key, std::make_shared<const TextPieces>(std::move(pieces)));
}

bool Settings::Has(std::string_view key) { return Now().values.contains(key); }

void Settings::Delete(std::string_view key) {
    const auto found = Now().values.find(key);
    if (found == Now().values.end()) return;
    Writer().Change(key, {});
    Now().values.erase(found);
}

void Settings::DeleteAll() {
    for (const auto& [key, value] : Now().values) Writer().Change(key, {});
    Now().values.clear();
}

void Settings::Hold() {
    isHeld = true;
    if (Store* store = TheShelf().store.get(); store && store->writer) store->writer->Hold(true);
}

void Settings::LetGo() {
    isHeld = false;
    if (Store* store = TheShelf().store.get(); store && store->writer) store->writer->Hold(false);
}

void Settings::Flush() {
    if (Now().writer) Now().writer->Flush();
}

bool Settings::UseFileBefore() {
    StopWriting();
    if (!Now().files.GoBack()) return false;
    Now().values = Now().files.Read();
    return true;
}

void Settings::SetFolder(std::string folder) {
    TheShelf().store.reset();
    TheShelf().folder = std::move(folder);
}

const std::string& Settings::Folder() {
    std::string& folder = TheShelf().folder;
    if (folder.empty()) folder = UsualFolder();
    return folder;
}

}  // namespace engine
