#pragma once

#include <string>
#include <vector>

namespace outside {

// What opens an account on the server: "name:password". The password itself stays with the player: nobody can work it
// out from this, neither on the device nor on the server. A name is the same however its letters are written, on
// whichever device: "Weiß" is "WEISS".
std::string AccountCode(const std::string& name, const std::string& password);

// That one, and those under which an older game may have made the account: it knew only of the letters from A to Z that
// they are the same in capitals. An account whose name was written just like this comes first.
std::vector<std::string> AccountCodes(const std::string& name, const std::string& password);

}  // namespace outside
