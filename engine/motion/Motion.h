#pragma once

// Things that move by themselves: eases, curves and gradients, tweens, and motions told in a routine.
#include "engine/motion/Curve.h"
#include "engine/motion/Gradient.h"
#include "engine/motion/Progress.h"
#include "engine/motion/Tween.h"
#include "engine/motion/Vectors.h"
