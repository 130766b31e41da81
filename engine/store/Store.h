#pragma once

// What the game remembers from one start to the next.
#include "engine/store/Settings.h"
