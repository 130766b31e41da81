/*
 * Makes secrets from the system's random bytes. The device's id is 32 of them, written as 64 hex
 * digits and kept through the provider's `Read` and `Write`.
 */
#include "outside/Secrets.h"

#include <unistd.h>

namespace outside {

std::string Secrets::DeviceId() {
    constexpr const char* kName = "device id";
    std::string id = Read(kName);
    if (id.empty()) Write(kName, id = Make(32));
    return id;
}

std::string Secrets::Make(int bytes) {
    std::vector<unsigned char> chance(static_cast<size_t>(bytes));
    // `getentropy` refuses more than 256 bytes at once, which ends here too.
    if (getentropy(chance.data(), chance.size()) != 0) throw std::runtime_error("the system has no chance to give");
    std::string text;
    for (const unsigned char byte : chance) text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
    return text;
}

}  // namespace outside
