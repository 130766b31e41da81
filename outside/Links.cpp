/*
 * Lets an address out of the game only after checking it. Web and mail addresses go on as they
 * are, while a page of the game becomes the path of a file that must exist.
 */
#include "outside/Links.h"

#include <filesystem>

namespace outside {

namespace {

// Compares unsigned letters: the bytes of "ü" lie above 127 and would be negative as signed ones,
// so they would be refused.
bool IsPlain(const std::string& address) {
    return std::ranges::all_of(address, [](unsigned char letter) { return letter > ' ' && letter != 127; });
}

}  // namespace

bool Links::Open(const std::string& address) {
    const bool isElsewhere = address.starts_with("https://") || address.starts_with("mailto:");
    if (isElsewhere && IsPlain(address)) return OpenChecked(address), true;
    const std::string page = Content::Folder() + "/" + address + ".html";
    // With ".." in it, "pages/../../x" would lead out of the content folder.
    const bool isPage = address.starts_with("pages/") && address.find("..") == std::string::npos;
    if (isPage && std::filesystem::exists(page))
        return OpenChecked("file://" + std::filesystem::absolute(page).string()), true;
    LogError(Text("\"", address, "\" is no address that can be opened"));
    return false;
}

}  // namespace outside
