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
class Store {
public:
    Store(const std::string& folder, Callback onTrouble)
        : files(folder), values(files.Read()), onTrouble(std::move(onTrouble)) {}

    template <class T> const T* Find(std::string_view key) const {
        const auto found = values.find(key);
        return found == values.end() ? nullptr : std::get_if<T>(&found->second);
    }
    bool Has(std::string_view key) const { return values.contains(key); }

    void Set(std::string_view key, SettingValue value) {
        values.insert_or_assign(std::string(key), value);
        NoteChange(key, std::move(value));
    }
    void Delete(std::string_view key) {
        if (const auto found = values.find(key); found != values.end()) values.erase(found), NoteChange(key, {});
    }
    void DeleteAll() {
        for (const auto& [key, value] : std::exchange(values, {})) NoteChange(key, {});
    }

    void HandOver() {
        if (changes.empty()) return;
        if (!writer) writer = std::make_unique<SettingsWriter>(files, values, onTrouble);
        writer->Change(std::exchange(changes, {}));
    }
    void Flush() {
        HandOver();
        if (writer) writer->Flush();
    }
    void StopWriting() {
        HandOver();
        writer.reset();
    }
    bool UseFileBefore() {
        if (writer || !changes.empty() || !files.GoBack()) return false;
        values = files.Read();
        return true;
    }

private:
    void NoteChange(std::string_view key, SettingValue value) {
        changes.insert_or_assign(std::string(key), std::move(value));
        if (!isHeld) HandOver();
    }

    const SettingsFiles files;
    SettingValues values;
    SettingValues changes;  // not yet handed over to the writer
    std::unique_ptr<SettingsWriter> writer;
    const Callback onTrouble;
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

void StopWriting() {
    if (Store* store = TheShelf().store.get()) store->StopWriting();
}

Store& Now() {
    // A thread doesn't live on in a forked process; each side begins its own at its next change.
    [[maybe_unused]] static const int kRegistered = pthread_atfork(StopWriting, nullptr, nullptr);
    Shelf& shelf = TheShelf();
    if (!shelf.store) shelf.store = std::make_unique<Store>(Settings::Folder(), Callback{&shelf, &Shelf::TellTrouble});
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
void Settings::Delete(std::string_view key) { Now().Delete(key); }
void Settings::DeleteAll() { Now().DeleteAll(); }

void Settings::Hold() { isHeld = true; }

void Settings::LetGo() {
    isHeld = false;
    if (Store* store = TheShelf().store.get()) store->HandOver();
}

void Settings::Flush() { Now().Flush(); }
bool Settings::UseFileBefore() { return Now().UseFileBefore(); }

void Settings::SetFolder(std::string folder) {
    StopWriting();
    TheShelf().store.reset();
    TheShelf().folder = std::move(folder);
}

const std::string& Settings::Folder() {
    std::string& folder = TheShelf().folder;
    if (folder.empty()) folder = UsualFolder();
    return folder;
}

}  // namespace engine
