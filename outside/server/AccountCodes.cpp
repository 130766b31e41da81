#include "outside/server/AccountCodes.h"

#include <crypt.h>
#include <unicase.h>

#include <cctype>
#include <cstdlib>
#include <memory>
#include <stdexcept>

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

// Also two letters that some keyboards write by one key, as "لا", are the same as these two.
std::string Plain(const std::string& name) { return Rewritten(name, &u8_casefold, UNINORM_NFKC); }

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

std::string AccountCode(const std::string& name, const std::string& password) { return Lock(Plain(name), password); }

std::vector<std::string> AccountCodes(const std::string& name, const std::string& password) {
    std::vector<std::string> codes;
    for (const std::string& one : {AsInOlderGames(name), Plain(name), AsInOlderGames(Rewritten(name, &u8_tolower)),
                                   AsInOlderGames(Rewritten(name, &u8_totitle))})
        engine::AddOnce(codes, Lock(one, password));
    return codes;
}

}  // namespace outside
