#pragma once

#include <string>

namespace outside {

// From now on a crash leaves a note in that file: what it was, and the calls that led there.
void LeaveNoteOfCrashes(const std::string& file);

}  // namespace outside
