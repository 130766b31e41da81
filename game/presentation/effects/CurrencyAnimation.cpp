#include "game/presentation/effects/CurrencyAnimation.h"

namespace com::brenk::merge_game {

void CurrencyAnimation::StartAnimation(vec3, int) { NotBuiltYet("CurrencyAnimation::StartAnimation"); }

void CurrencyAnimation::UIStartAnimation(vec3, int, bool, const std::string&, int) {
    NotBuiltYet("CurrencyAnimation::UIStartAnimation");
}

}  // namespace com::brenk::merge_game
