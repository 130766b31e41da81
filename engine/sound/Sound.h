#pragma once

// Effects and music, played by name.
#include "engine/sound/Sounds.h"
