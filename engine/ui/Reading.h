#pragma once

#include <vector>

namespace engine {

struct Sign;

// Some scripts read from right to left, and some of their letters take hands. Texts are written in the order in which
// they are read; these bring them into the one in which they are seen.

void JoinLetters(std::vector<Sign>& text);                        // Arabic ones look different beside one another
bool ReadsFromRight(const std::vector<Sign>& text);               // as its first word does
void PutInOrderOfSight(std::vector<Sign>& line, bool fromRight);  // numbers and foreign words keep their own direction

}  // namespace engine
