#pragma once

namespace engine {

// How many there were so far in all that was read: who wants something whole or not at all sees whether there are more.
int Mistakes();

}  // namespace engine
