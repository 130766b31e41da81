#pragma once

namespace engine {

// How many mistakes were found so far in all that was read. Whoever takes a record whole or not at all looks whether
// reading it has added one.
int Mistakes();

}  // namespace engine
