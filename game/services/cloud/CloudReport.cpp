/*
 * Passes the name of a cloud call, or the message of a failure, to the analytics; a failure goes
 * to the log as well.
 */
#include "game/services/cloud/CloudReport.h"

#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

void ReportCall(const std::string& call) { Tell(&AnalyticsEventManager::LogEvent_APICall, call); }

void ReportError(const outside::Outcome& outcome) {
    Log(Text("the cloud: ", outcome.message));
    Tell(&AnalyticsEventManager::LogEvent_Error_Tracking, "OnPlayFabError_" + outcome.message);
}

}  // namespace com::brenk::merge_game
