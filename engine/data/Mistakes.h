#pragma once

namespace engine {

// How often `Mistake` was called so far. Whoever takes a record whole or not at all looks whether reading it has added
// to that.
int Mistakes();

}  // namespace engine
