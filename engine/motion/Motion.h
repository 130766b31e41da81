#pragma once

// Things that move by themselves: eases, curves and gradients, tweens, motions told in a
// routine, clips and particles.
#include "engine/motion/Animator.h"
#include "engine/motion/Curve.h"
#include "engine/motion/Gradient.h"
#include "engine/motion/ParticleSystem.h"
#include "engine/motion/Progress.h"
#include "engine/motion/Tween.h"
#include "engine/motion/Vectors.h"
