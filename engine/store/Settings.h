#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Json.h"
#include "engine/waits/Callback.h"

namespace engine {

// A long text in finished pieces, shared with whoever made them: only the pieces that changed are made anew.
using TextPiece = std::shared_ptr<const std::string>;
using TextPieces = std::vector<TextPiece>;
TextPieces Pieces(std::string text);  // a single one
std::string Join(const TextPieces& pieces);

// What the game remembers from one start to the next: whole numbers, numbers and texts, one value for each key.
//
// A change counts at once and costs the caller next to nothing; a thread in the background puts it on disk within a
// second. Killed at any moment, the game comes back with all but the last second.
//
// A long record that changes often is handed over in pieces, which are joined on that thread:
//   Settings::SetText("PlayerData", {opening, meadowText, comma, beachText, closing});
class Settings {
public:
    // Each gives `fallback` when the key is missing or holds a value of another kind.
    static int GetInt(std::string_view key, int fallback = 0);
    static float GetFloat(std::string_view key, float fallback = 0);
    static std::string GetText(std::string_view key, std::string_view fallback = {});

    static void SetInt(std::string_view key, int value);
    static void SetFloat(std::string_view key, float value);
    static void SetText(std::string_view key, std::string text);
    static void SetText(std::string_view key, TextPieces pieces);

    static bool Has(std::string_view key);
    static Json Get(std::string_view key);  // of whatever kind; null when missing
    static std::vector<std::string> Keys();
    static void Delete(std::string_view key);
    static void DeleteAll();

    // What changes between these two calls reaches the disk together or not at all. The application holds during each
    // frame, so that a game killed at any moment comes back as it stood at the end of one.
    static void Hold();
    static void LetGo();

    // For the start of the game: reads what is remembered, and keeps other games away from it until this one ends.
    // Answers what speaks against it, or nothing. Where something does, no file was overwritten.
    static std::string Open();
    // For a start that only looks, also while another game is open: no file is touched, and what changes is forgotten
    // at its end.
    static std::string OpenToLook();
    static bool AreOnlyLookedAt();
    // Whether nothing of what was remembered could be read, and nothing has changed since. The old files are kept in
    // the folder.
    static bool WereLost();

    // For the end of the game: from now on another start may use the folder, and this one must ask for nothing.
    static void Close();

    // Returns when everything is on disk, or the disk has refused it: whether it is there. Called before a pause and
    // before the end.
    static bool Flush();

    // For a start that can't read its main record: sets the file aside and takes the one before it. False when there is
    // none, or when something was set already; then all stays as it is.
    //   while (!FromText(Settings::GetText("PlayerData"), record) && Settings::UseFileBefore()) {}
    static bool UseFileBefore();

    // Told once when values can't be put on disk. The game goes on, and the writer keeps trying.
    static inline Listeners<> OnTrouble;

    // Where the files lie; empty: the usual place of the system. They are read at the first question.
    static void SetFolder(std::string folder);
    static const std::string& Folder();
};

}  // namespace engine
