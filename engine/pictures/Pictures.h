#pragma once

// What the player sees: pictures by name, letters, the things of the world in their order, and the window.
#include "engine/pictures/Camera.h"
#include "engine/pictures/Letters.h"
#include "engine/pictures/Ramp.h"
#include "engine/pictures/Screen.h"
#include "engine/pictures/SortingGroup.h"
#include "engine/pictures/SpriteRenderer.h"
