#pragma once

// Effects and music, played by name.
#include "engine/sound/SoundEmitter.h"
#include "engine/sound/Sounds.h"
