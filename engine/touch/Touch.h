#pragma once

// Fingers on the screen, and what of the world lies under them.
#include "engine/touch/BoxCollider.h"
#include "engine/touch/Picking.h"
#include "engine/touch/Touches.h"
