#pragma once

// Everything a game needs, theme by theme. See engine/README.md.
#include "engine/app/Answers.h"
#include "engine/app/App.h"
#include "engine/app/Clock.h"
#include "engine/app/Device.h"
#include "engine/app/Log.h"
#include "engine/app/Random.h"
#include "engine/data/Data.h"
#include "engine/motion/Motion.h"
#include "engine/objects/Objects.h"
#include "engine/pictures/Pictures.h"
#include "engine/sound/Sound.h"
#include "engine/store/Store.h"
#include "engine/touch/Touch.h"
#include "engine/ui/Ui.h"
#include "engine/waits/Waits.h"
