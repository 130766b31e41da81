#pragma once

namespace engine::detail {

// Tells the components beside colliders what the first finger does to them. Once a frame, after the UI.
void TellPointerTargets();

}  // namespace engine::detail
