#pragma once

#include <string>
#include <vector>

namespace outside {

// What opens an account on the server: "name:password". The password itself stays with the player: nobody can work it
// out from this, neither on the device nor on the server. A name is the same however its letters are written, on
// whichever device: "Weiß" is "WEISS".
std::string AccountCode(const std::string& name, const std::string& password);

// All codes that may open the account, the likeliest first: `AccountCode`, and those that an older game may have given
// it. Older games took capitals for the same letters only from A to Z, so that "Ömer" and "ömer" could be two players,
// and a space at the end for a letter.
std::vector<std::string> AccountCodes(const std::string& name, const std::string& password);

}  // namespace outside
