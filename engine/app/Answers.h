#pragma once

#include "engine/waits/Callback.h"

namespace engine {

// Hands an answer over at the beginning of the next frame, never inside the call that asked. For services and loads.
// Any thread may call it; the callback itself is made on the main one.
void AnswerLater(Callback answer);

namespace detail {
void HandOverAnswers();
bool HasAnswers();
}  // namespace detail

}  // namespace engine
