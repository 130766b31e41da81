#include "game/board/clouds/CloudAnimation.h"

namespace com::brenk::merge_game {

void CloudAnimation::StartCloudFadeOutAnimation() { NotBuiltYet("CloudAnimation::StartCloudFadeOutAnimation"); }

void CloudAnimation::StopBlinkingAnimation() { NotBuiltYet("CloudAnimation::StopBlinkingAnimation"); }

void CloudAnimation::HideBlinkingCloud() { NotBuiltYet("CloudAnimation::HideBlinkingCloud"); }

}  // namespace com::brenk::merge_game
