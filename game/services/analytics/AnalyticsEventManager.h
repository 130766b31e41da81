#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Tells the analytics services what players do.
class AnalyticsEventManager : public Manager<AnalyticsEventManager> {
public:
    void LogEvent_ViewOpen(const std::string& viewName);
    void LogEvent_ViewClose(const std::string& viewName);
    void LogEvent_SessionInfo(int count, int minutes);  // of the one before
    void LogEvent_APICall(const std::string& call);
    void LogEvent_Error_Tracking(const std::string& error);
    void LogEvent_CloudRemoveData(int areaId);
    void LogEvent_MagicCloverFalseTap(int level);
    void LogEvent_GemSpeedup(int itemId, int level, int gems, const std::string& label);
    void BoosterEvent_GoldenTimer(int itemId, int level, int coins, const std::string& label);
    void LogEvent_Ads_SpeedUp(const std::string& action, int itemId, int level);
    void LogEvent_Castle_RewardCollect(int itemId, int level, int star);
    void LogEvent_Story_Skip(int storyId);
    void LogEvent_QuestCompletedData(const std::string& title);
    void LogEvent_DailyTask(const std::string& name, int itemId, int level);  // item -1: without one
    void LogEvent_DailyTask_Engaged(const std::string& action, DateTime date);
    void LogEvent_DiscoveryInfo(int itemId, int level);
    void LogEvent_Cinematic_Step(int step);
    void LogEvent_Cinematic_Skip(int step);
    void LogEvent_RecipeInfo(const std::string& recipe, const std::string& action);
    void LogEvent_RecipeSpeedupWithGem(const std::string& recipe, int gems);
    void LogEvent_OrderNotEnoughIngredientsPopup(const std::string& action);
    void LogEvent_OrderNotEnoughIngredientsPurchased(const std::string& recipe, const OrderedMap<int, int>& missing);
    void LogEvent_Ads_NotEnoughIngredients(const std::string& recipe, int gems);
    void LogEvent_Ads_Info(const std::string& adName, const std::string& action);
    void LogEvent_IAPPacks(const std::string& pack, const std::string& action);
    void AdGAEvent(const std::string& placement);
    void Firebase_AUD_Event(const std::string& name, const std::string& property);

    void OnCreated() override;

    FIELDS_OF(Manager<AnalyticsEventManager>)

private:
    void OnDeed(const Deed& deed);
    void LogEvent_MergeData(int itemId, int level, int count);
    void LogEvent_MagicStarUsed(int itemId, int level);
    void LogEvent_ShovelRemoveData(int itemId, int level);
    void LogEvent_InstantBuilderUsed(int itemId, int level);
    void LogEvent_Chest_Data(int itemId, int level);
    void LogEvent_FinalCastle_Data(int itemId, int level);

    DeedEar deeds;
};

}  // namespace com::brenk::merge_game
