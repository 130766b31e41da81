#include "game/services/analytics/AnalyticsEventManager.h"

#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

void AnalyticsEventManager::OnCreated() {
    Manager::OnCreated();
    deeds.Listen({this, &AnalyticsEventManager::OnDeed});
}

void AnalyticsEventManager::OnDeed(const Deed& deed) {
    switch (deed.what) {
        case Doing::Merge:
            return LogEvent_MergeData(deed.itemId, deed.level, deed.count);
        case Doing::UseCrystal:
            return LogEvent_MagicStarUsed(deed.itemId, deed.level);
        case Doing::ShovelAway:
            return LogEvent_ShovelRemoveData(deed.itemId, deed.level);
        case Doing::UseInstantWorker:
            return LogEvent_InstantBuilderUsed(deed.itemId, deed.level);
        case Doing::OpenChest:
            return LogEvent_Chest_Data(deed.itemId, deed.level);
        case Doing::Build:
            if (deed.itemId == ItemIDConstant::Castle) LogEvent_FinalCastle_Data(deed.itemId, deed.level);
            return;
        default:
            return;
    }
}

void AnalyticsEventManager::LogEvent_ViewOpen(const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_ViewOpen");
}

void AnalyticsEventManager::LogEvent_ViewClose(const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_ViewClose");
}

void AnalyticsEventManager::LogEvent_SessionInfo(int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_SessionInfo");
}

void AnalyticsEventManager::LogEvent_APICall(const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_APICall");
}

void AnalyticsEventManager::LogEvent_Error_Tracking(const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Error_Tracking");
}

void AnalyticsEventManager::LogEvent_MergeData(int, int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_MergeData");
}

void AnalyticsEventManager::LogEvent_MagicStarUsed(int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_MagicStarUsed");
}

void AnalyticsEventManager::LogEvent_MagicCloverFalseTap(int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_MagicCloverFalseTap");
}

void AnalyticsEventManager::LogEvent_ShovelRemoveData(int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_ShovelRemoveData");
}

void AnalyticsEventManager::LogEvent_CloudRemoveData(int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_CloudRemoveData");
}

void AnalyticsEventManager::LogEvent_RecipeInfo(const std::string&, const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_RecipeInfo");
}

void AnalyticsEventManager::LogEvent_RecipeSpeedupWithGem(const std::string&, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_RecipeSpeedupWithGem");
}

void AnalyticsEventManager::LogEvent_OrderNotEnoughIngredientsPopup(const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_OrderNotEnoughIngredientsPopup");
}

void AnalyticsEventManager::LogEvent_OrderNotEnoughIngredientsPurchased(const std::string&,
                                                                        const OrderedMap<int, int>&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_OrderNotEnoughIngredientsPurchased");
}

void AnalyticsEventManager::LogEvent_Ads_NotEnoughIngredients(const std::string&, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Ads_NotEnoughIngredients");
}

void AnalyticsEventManager::LogEvent_Ads_Info(const std::string&, const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Ads_Info");
}

void AnalyticsEventManager::LogEvent_IAPPacks(const std::string&, const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_IAPPacks");
}

void AnalyticsEventManager::AdGAEvent(const std::string&) { NotBuiltYet("AnalyticsEventManager::AdGAEvent"); }

void AnalyticsEventManager::Firebase_AUD_Event(const std::string&, const std::string&) {
    NotBuiltYet("AnalyticsEventManager::Firebase_AUD_Event");
}

void AnalyticsEventManager::LogEvent_GemSpeedup(int, int, int, const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_GemSpeedup");
}

void AnalyticsEventManager::BoosterEvent_GoldenTimer(int, int, int, const std::string&) {
    NotBuiltYet("AnalyticsEventManager::BoosterEvent_GoldenTimer");
}

void AnalyticsEventManager::LogEvent_Ads_SpeedUp(const std::string&, int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Ads_SpeedUp");
}

void AnalyticsEventManager::LogEvent_InstantBuilderUsed(int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_InstantBuilderUsed");
}

void AnalyticsEventManager::LogEvent_Chest_Data(int, int) { NotBuiltYet("AnalyticsEventManager::LogEvent_Chest_Data"); }

void AnalyticsEventManager::LogEvent_Castle_RewardCollect(int, int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Castle_RewardCollect");
}

void AnalyticsEventManager::LogEvent_FinalCastle_Data(int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_FinalCastle_Data");
}

void AnalyticsEventManager::LogEvent_Story_Skip(int) { NotBuiltYet("AnalyticsEventManager::LogEvent_Story_Skip"); }

void AnalyticsEventManager::LogEvent_QuestCompletedData(const std::string&) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_QuestCompletedData");
}

void AnalyticsEventManager::LogEvent_DailyTask(const std::string&, int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_DailyTask");
}

void AnalyticsEventManager::LogEvent_DailyTask_Engaged(const std::string&, DateTime) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_DailyTask_Engaged");
}

void AnalyticsEventManager::LogEvent_DiscoveryInfo(int, int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_DiscoveryInfo");
}

void AnalyticsEventManager::LogEvent_Cinematic_Step(int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Cinematic_Step");
}

void AnalyticsEventManager::LogEvent_Cinematic_Skip(int) {
    NotBuiltYet("AnalyticsEventManager::LogEvent_Cinematic_Skip");
}

}  // namespace com::brenk::merge_game
