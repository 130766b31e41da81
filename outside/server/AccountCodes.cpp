#include "outside/server/AccountCodes.h"

#include <crypt.h>
#include <unicase.h>

#include <cctype>
#include <cstdlib>
#include <memory>
#include <stdexcept>
#include <string_view>

#include "engine/data/Lists.h"

namespace outside {

namespace {

// The name in other letters, or as it is where it isn't proper text.
std::string Rewritten(const std::string& name, decltype(&u8_casefold) way, uninorm_t form = nullptr) {
    size_t size = 0;
    const std::unique_ptr<uint8_t, decltype(&std::free)> text(
        way(reinterpret_cast<const uint8_t*>(name.data()), name.size(), nullptr, form, nullptr, &size), &std::free);
    return text ? std::string(reinterpret_cast<const char*>(text.get()), size) : name;
}

// One text for a name however its letters are written. Some keyboards have one sign for two letters, such as "لا": it
// becomes these two. "I" may be the capital of the Turkish "ı", and "İ" is one of "i", so all four become "i".
std::string Plain(const std::string& name) {
    std::string plain = Rewritten(name, &u8_casefold, UNINORM_NFKC);
    for (const std::string_view turkish : {"ı", "i\u0307"})
        for (size_t at; (at = plain.find(turkish)) != plain.npos;) plain.replace(at, turkish.size(), "i");
    return plain;
}

std::string WithoutLastSpaces(std::string name) {  // nobody sees them
    while (name.size() > 1 && name.ends_with(' ')) name.pop_back();
    return name;
}

std::string AsInOlderGames(std::string name) {
    for (char& letter : name) letter = char(std::tolower(static_cast<unsigned char>(letter)));
    return name;
}

std::string Lock(const std::string& name, const std::string& password) {
    constexpr size_t kSalt = 32;
    constexpr unsigned long kEffort = 5;  // a hundredth of a second; another number is another code
    std::string salt = "merge-game " + name;
    salt.resize(kSalt, '.');
    char setting[CRYPT_GENSALT_OUTPUT_SIZE];
    const auto work = std::make_unique<crypt_data>();
    const char* locked = nullptr;
    if (crypt_gensalt_rn("$y$", kEffort, salt.data(), int(kSalt), setting, sizeof setting))
        locked = crypt_rn(password.c_str(), setting, work.get(), sizeof(crypt_data));
    if (!locked) throw std::runtime_error("the password can't be locked");
    const std::string text = locked;
    return name + ":" + text.substr(text.rfind('$') + 1);
}

}  // namespace

std::string AccountCode(const std::string& name, const std::string& password) {
    return Lock(WithoutLastSpaces(Plain(name)), password);
}

std::vector<std::string> AccountCodes(const std::string& name, const std::string& password) {
    std::vector<std::string> names{AsInOlderGames(name)}, codes;
    engine::AddOnce(names, Plain(name));
    for (const char* end : {"", " "})  // older games kept the space
        engine::AddOnce(names, WithoutLastSpaces(Plain(name)) + end);
    for (const auto way : {&u8_tolower, &u8_totitle, &u8_toupper})
        engine::AddOnce(names, AsInOlderGames(Rewritten(name, way)));
    for (const std::string& each : names) codes.push_back(Lock(each, password));
    return codes;
}

}  // namespace outside
