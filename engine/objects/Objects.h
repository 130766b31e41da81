#pragma once

// Scene objects, their components, templates to copy and scenes to load.
#include "engine/objects/Component.h"
#include "engine/objects/GameObject.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Scenes.h"
#include "engine/objects/Template.h"
