#pragma once

#include <vector>

namespace engine {

struct Sign;

// Some scripts read from right to left, and in some the letters of a word join hands. A text is kept in the order in
// which it is read; these functions bring it into the order in which it is seen, from the left.

void JoinLetters(std::vector<Sign>& text);                        // Arabic ones look different beside one another
bool ReadsFromRight(const std::vector<Sign>& text);               // as its first word does
void PutInOrderOfSight(std::vector<Sign>& line, bool fromRight);  // numbers and foreign words keep their own direction

}  // namespace engine
