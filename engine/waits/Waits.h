#pragma once

// Whatever comes later: callbacks, lists of listeners, routines and delayed calls.
#include "engine/waits/Callback.h"
#include "engine/waits/Delay.h"
#include "engine/waits/Routine.h"
