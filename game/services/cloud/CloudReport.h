#pragma once

#include "outside/Door.h"

namespace com::brenk::merge_game {

// The version of the cloud's records that this device has seen last.
inline constexpr const char* kServerDataVersion = "ServerDataVersion";
// The account that keeps the cloud copy of this device's island.
inline constexpr const char* kEntityId = "PlayfabPlayerTitleId";

// For the makers: what is asked of the cloud, and what goes wrong.
void ReportCall(const std::string& call);
void ReportError(const outside::Outcome& outcome);

}  // namespace com::brenk::merge_game
