/*
 * Holds the table of events and the way to tell them. Each event is a constant member with two
 * templates, the first for the design text and the second for the parameters, and its type lists
 * the values it needs. A caller names the member in Tell, which turns the values into Json in
 * their order and gives both to Send, where the gaps are filled. {level}, {cell} and {player}
 * aren't passed but read at that moment. What stands before the first colon is the name for the
 * first service, so events that share it arrive there under one name.
 */
#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/managers/Hook.h"
#include "game/core/managers/Manager.h"
#include "game/services/analytics/AnalyticsEvent.h"

namespace com::brenk::merge_game {

// What only the floors above know of the island.
inline Hook<std::pair<int, int>()> lastHealCell;  // its area and itself
inline Hook<int()> currentCharacter;
inline Hook<std::string()> currentCastle;  // by the name of its chain

// Tells the analytics services what players do, with a line for each kind of event.
class AnalyticsEventManager : public Manager<AnalyticsEventManager> {
public:
    using Words = std::string;
    // Events keep mere views of their templates, so pass literals, or texts that live as long as
    // the manager. The types stand in the order of the places, from 0.
    template <class... Values> using Event = AnalyticsEvent<Values...>;

    // --- Windows and services ---
    const Event<Words> LogEvent_ViewOpen{"Popup_Info:ViewOpen:{0}", "ViewOpen={0}"};
    const Event<Words> LogEvent_ViewClose{"Popup_Info:ViewClose:{0}", "ViewClose={0}"};
    // Twelve minutes in session 3 become "SessionInfo:3:15", and "15" under "SessionCount_3".
    const Event<int, int> LogEvent_SessionInfo{"SessionInfo:{0}:{minutes 1}", "SessionCount_{0}={minutes 1}"};
    // The player's id is part of the parameter's name as well, so the names differ from player to
    // player.
    const Event<Words> LogEvent_APICall{"Api_Call:{0}_{player}", "{0}_{player}={0}_{player}"};
    const Event<Words> LogEvent_SettingButton_Data{"SettingButton_Data:{0}", "ButtonName_={0}"};
    const Event<Words> LogEvent_Error_Tracking{"Error_Tracking:{0}", "Erroe={0}"};
    const Event<Words> LogEvent_LocalNotification{"LocalNotification:{name 0}", "LocalNotification={name 0}"};

    // Skips the developer test in Send, like the next one.
    const Event<Words> LogEvent_PackageName{"Package_Name_Info:{0}", "Package_Name={0}",
                                            AnalyticsTexts::From::Everybody};
    const Event<Words> LogEvent_DeviceIds{"Player_DeviceIds:{0}", "Player_DeviceIds={0}",
                                          AnalyticsTexts::From::Everybody};

    // --- Lessons, stories, progress ---
    const Event<int, int> LogEvent_TutorialStepEvent{"Tutorial:Tutorial_{0}_{1}", "Tutorial=Tutorial_{0}_{1}"};
    const Event<int> LogEvent_Story_Skip{"Story_Skip_Info:{0}", "StoryNo={0}"};
    const Event<int> LogEvent_Cinematic_Step{"Cinematic_Step_New:{0}", "Cinematic_Step={0}"};
    const Event<int> LogEvent_Cinematic_Skip{"Cinematic_Skip:{0}", "Cinematic_Skip={0}"};
    // Character and castle stand only in the design text; the parameters carry level, coins and
    // gems, the last two already put in steps by OnLevel.
    const Event<int, int, int, int, Words> LogEvent_LevelUpData{
        "LevelUp_Data:{0}:CoinRange_{1}_GemRange_{2}_Character_{3}_Castle{4}",
        "XpLevel_{0}=CoinRange_{1}_GemRange_{2}"};
    // The value is in days. The level isn't passed: Send reads it when it fills the gap, so tell
    // this while the level reached is still the current one.
    const Event<double> LogEvent_TimeToReachLevel{"TimeToReachLevel:{level}:{0}", "{level}={0}"};
    const Event<Words> LogEvent_QuestCompletedData{"QuestCompleted_Data:{0}:XpLevel_{level}", "{0}={level}"};
    // A parameter needs a name and a value, so the one word serves as both.
    const Event<Words> LogEvent_DailyTask{"DailyTask_Data:{0}", "{0}={0}"};
    // {item 1} reads places 1 and 2, chain and level, though only the first is written.
    const Event<Words, int, int> LogEvent_DailyTask_Present{"DailyTask_Data:{0}:{item 1}", "{0}={item 1}"};
    const Event<Words, DateTime> LogEvent_DailyTask_Engaged{"DailyTask_Engaged:{0}:{date 1}", "{0}={date 1}"};
    // {item 0} uses up both values; {level} beside it is the player's, not the item's.
    const Event<int, int> LogEvent_DiscoveryInfo{"Discovery_Info:{item 0}:{level}:{cell}",
                                                 "ItemName ={item 0};XpLevel_={level};LastHealCell ={cell}"};

    // --- Dishes ---
    const Event<Words, Words> LogEvent_RecipeInfo{"Recipe_Info:{name 0}:{1}", "{name 0}={1}"};
    const Event<Words, int> LogEvent_RecipeSpeedupWithGem{"Recipe_SpeedupWithGem:{name 0}:{1}", "{name 0}={1}"};
    const Event<Words> LogEvent_OrderNotEnoughIngredientsPopup{"Order_NotEnoughIngredientsPopup:{0}", "{0}={0}"};
    // The map is one value, whatever its size: Corn twice and Milk once give "Corn_2_Milk_1_",
    // with the last underscore kept.
    const Event<Words, OrderedMap<int, int>> LogEvent_OrderNotEnoughIngredientsPurchased{
        "Order_NotEnoughIngredientsPurchased:{name 0}:{list 1}", "{name 0}={list 1}"};
    const Event<Words, int> LogEvent_Ads_NotEnoughIngredients{"Ads_NotEnoughIngredients:{0}:{1}", "{0}={1}"};

    // --- The board, producers, castles ---
    const Event<int, int, int> LogEvent_MergeData{"Merge_Data:{item 0}:{2}", "{item 0}={2}"};
    const Event<int, int> LogEvent_MagicStarUsed{"MagicStar_Used:{item 0}:{level}", "{item 0}={level}"};
    const Event<int> LogEvent_MagicCloverFalseTap{"MagicClover_FalseTap:ItemLevel_{0}:XpLevel_{level}",
                                                  "XpLevel_{0}={level}"};
    const Event<int, int> LogEvent_ShovelRemoveData{"ShovelRemoveData:{item 0}", "ItemName_={item 0}"};
    const Event<int> LogEvent_CloudRemoveData{"CloudRemove_Data:AreaID_{0}:{cell}", "AreaID_{0}={cell}"};
    // {chain 0} leaves the level out of the name, so it can stand for itself:
    // "InstantBuilder_Used:Corn:2".
    const Event<int, int> LogEvent_InstantBuilderUsed{"InstantBuilder_Used:{chain 0}:{1}", "{chain 0}={1}"};
    const Event<int, int> LogEvent_Chest_Data{"Chest_Data:{item 0}", "ChestName_={item 0}"};
    const Event<int, int, int> LogEvent_Castle_RewardCollect{"Castle_RewardCollect:{item 0}:StarLevel_{2}",
                                                             "CastleName_={item 0}"};
    // OnDeed tells this for the one chain ItemIDConstant::Castle; {level} is the player's.
    const Event<int, int> LogEvent_FinalCastle_Data{"FinalCastle_Data:{item 0}:XpLevel_{level}",
                                                    "{item 0}=XpLevel_{level}"};
    // The places needn't come in order: the word, passed last, is written before the number. With
    // Corn, 1, 20 and "Timer" the text ends in "Corn_1:Timer20".
    const Event<int, int, int, Words> LogEvent_GemSpeedup{"GemSpeedup:{item 0}:{3}{2}", "{item 0}={3}{2}"};
    const Event<int, int, int, Words> BoosterEvent_GoldenTimer{"BoosterEventGoldenTimer:{item 0}:{3}{2}",
                                                               "{item 0}={2}"};
    // Begins with the same name as the one above, so the first service sees both as
    // "BoosterEventGoldenTimer".
    const Event<int, Words> BoosterEvent_GoldenTimer_Dish{"BoosterEventGoldenTimer:{1}:{1}{0}", "{1}={0}"};
    const Event<Words> BoosterEvent_Energy_Pixies{"BoosterEventEnergyPixies:{0}", "{0}={0}"};
    const Event<Words> BoostPurchased{"BoostPurchased:{name 0}", "{name 0}={name 0}"};
    const Event<Words, int, int> LogEvent_Ads_SpeedUp{"Ads_SpeedUp:{0}:{item 1}", "{0}={item 1}"};

    // --- Shops and films ---
    const Event<Words, Words> LogEvent_IAPPacks{"IAP_Packs:{0}:{1}", "{0}={1}"};
    // Two parameters: with "Top" and "Pack" at level 12 they are "Top=Pack" and "Pack=12". Two
    // equal words would leave only the second.
    const Event<Words, Words> LogEvent_GemShop_ClickData{"GemShop_ClickData:{0}:{1}:{level}", "{0}={1};{1}={level}"};
    const Event<> LogEvent_EnergyFirstTimePurchased{"EnergyFirstTimePurchased:{level}:{cell}",
                                                    "XpLevel_{level}={cell}"};
    const Event<Words> LogEvent_EnergyShopData{"EnergyShop_Data:{0}:{level}", "{0}={level}"};
    const Event<int> LogEvent_EnergySpinWheelData{"EnergySpinWheel_Data:Energy_{0}", "Energy=Energy_{0}"};
    const Event<int, Words> LogEvent_PremiumSpin_GemsSpend{"PremiumSpin_GemsSpend:{0}:{1}", "{0}={1}"};
    // The item takes places 1 and 2, hence the amounts before "c" and "g" are 3 and 4:
    // "Corn_1_50c_0g".
    const Event<Words, int, int, int, int> LogEvent_MarketPurchaseItem{"Market_PurchaseData:{0}:{item 1}_{3}c_{4}g",
                                                                       "{0}={item 1}_{3}c_{4}g"};
    // Same name as the purchase of an item, with the fixed word "Coin" where that has its first
    // value.
    const Event<int, int> LogEvent_MarketPurchaseCoins{"Market_PurchaseData:Coin:{0}Coins_{1}Gems",
                                                       "Coin={0}Coins_{1}Gems"};
    const Event<Words, int, int, int, int> LogEvent_MarketMaxPurchaseData{
        "Market_MaxPurchaseData:{0}:{item 1}_{3}c_{4}g", "{0}={item 1}_{3}c_{4}g"};
    const Event<> LogEvent_MarketReset{"Market_MaxPurchaseData:Reset", "Reset=Reset"};
    const Event<Words> LogEvent_IAPData{"IapData:{0}", "IAPID={0}"};
    const Event<int> LogEvent_IAP_PurchaseRepeat{"IAP_PurchaseRepeat:{0}", "IAP_PurchaseRepeat={0}"};
    const Event<int, int, Words> LogEvent_IAPBalloonData{"IAP_BalloonData:{item 0}:{2}", "{item 0}={2}"};
    const Event<OrderedMap<int, int>> LogEvent_Ads_pixie_IconClick{"Ads_pixie:IconClick:{list 0}",
                                                                   "IconClick={list 0}"};
    // The map fills place 1 alone, so the item follows at 2 and 3. In the second parameter the
    // list is the name and the item the value.
    const Event<Words, OrderedMap<int, int>, int, int> LogEvent_Ads_pixie_RewardClick{
        "Ads_pixie:RewardClick:{0}:{list 1}:{item 2}", "RewardClick={0};{list 1}={item 2}"};
    const Event<Words, Words> LogEvent_Ads_Info{"Ads_Info:{0}:{1}", "{0}={1}"};
    const Event<Words> LogEvent_AdsSuccessCount{"Ads_SuccessCount:{0}", "Count={0}"};
    const Event<Words> LogEvent_Ads_FirstTimeWatch{"Ads_FirstTimeWatch:{0}:{level}", "{0}={level}"};
    void AdGAEvent(const std::string& placement);  // a film was watched: for the second service alone

    // --- Live events, by their names ---
    const Event<Words> LogEvent_Active_Annousement{"ActiveEvent_Annousement:{0}", "{0}={0}"};
    const Event<Words, Words> LogEvent_ActiveEvent_StartEnd{"ActiveEvent_RewardRoad:{0}:{1}", "{0}={1}"};
    const Event<Words, int, int, int> LogEvent_ActiveEvent_RewardRoad{"ActiveEvent_RewardRoad:{0}:{1}:{item 2}",
                                                                      "{0}_rewardIndex={1};{0}_itemName={item 2}"};
    const Event<Words, int, Words> LogEvent_ActiveEvent_SoClosedOffer{"ActiveEvent_SoClosedOffer:{0}:{1}:{2}",
                                                                      "{0}={1}_{2}"};
    const Event<Words, int, int> LogEvent_ActiveEvent_MarketData{"ActiveEvent_MarketData:{0}:{item 1}", "{0}={item 1}"};
    const Event<Words, int> LogEvent_ActiveEvent_QuestData{"ActiveEvent_QuestData:{0}:{1}", "{0}={1}"};
    const Event<Words, Words, int> LogEvent_ActiveEvent_UniqueData{"ActiveEvent_UniqueData:{0}:{1}:{2}", "{0}={1}"};
    const Event<Words, Words> LogEvent_ActiveEvent_IAP{"ActiveEvent_IAP:{0}:{1}", "{0}={1}"};
    const Event<Words, Words, Words> LogEvent_ActiveEvent_AdsData{"ActiveEvent_AdsData:{0}:{1}:{2}", "{0}={1}"};
    // The second value stands only in the design text, the third only in the parameter's name.
    const Event<Words, Words, Words, int> LogEvent_ActiveEvent_TotalCurrencySpend{
        "ActiveEvent_TotalCurrencySpend:{0}:{1} :{3}", "{0}_{2}={3}"};

    // --- The Snoring Island ---
    const Event<int, int> ZovuruRizuvev_Tutorial{"ZovuruRizuvev_Tutorial:MetaTutorial_{0}_{1}",
                                                 "MetaTutorial=MetaTutorial_{0}_{1}"};
    const Event<Words, Words, int> ZovuruRizuvev_HabitatUnlocked{"ZovuruRizuvev_HabitatUnlocked:{0}:{1}:{2}",
                                                                 "Tutorial=Tutorial_{0}_{1}_{2}"};
    const Event<int, int> ZovuruRizuvev_MarketPurchase{"ZovuruRizuvev_MarketPurchase:{item 0}", "ItemName={item 0}"};
    // Shares its name with the purchase above; "reset" stands where that has the item.
    const Event<> ZovuruRizuvev_MarketGemPurchase{"ZovuruRizuvev_MarketPurchase:reset", "reset=reset"};
    const Event<int, int> ZovuruRizuvev_AdsPixie{"ZovuruRizuvev_AdsPixie:{item 0}", "reset={item 0}"};
    const Event<Words> ZovuruRizuvev_IAP{"ZovuruRizuvev_IAP:{0}", "reset={0}"};

    // --- Tournaments, by their number and kind, and the floors on which they are played ---
    const Event<int, Words, Words> LogEvent_LeaderBoard_Start{"LeaderboardEvent_Start:{0}_{1}:{2}", "{0}_{1}={2}"};
    const Event<int, Words, Words> LogEvent_LeaderBoard_Enter{"Leaderboard_Entered:{0}_{1}:{2}", "{0}_{1}={2}"};
    const Event<int, Words, int> LogEvent_LeaderBoard_Ended{"Leaderboard_Ended:{0}_{1}:{2}", "{0}_{1}={2}"};
    // The third value is the first parameter's value and the second one's name: 4, "Weekly",
    // "Gold" and 2 give "4_Weekly=Gold" and "Gold=2". The next two work alike.
    const Event<int, Words, Words, int> LogEvent_LeaderBoard_LeaugeUp{"Leaderboard_Leaugeup:{0}_{1}:{2}:{3}",
                                                                      "{0}_{1}={2};{2}={3}"};
    const Event<int, Words, Words, int> LogEvent_LeaderBoard_LeaugeDown{"Leaderboard_Leaugedown:{0}_{1}:{2}:{3}",
                                                                        "{0}_{1}={2};{2}={3}"};
    const Event<int, Words, Words, int> LogEvent_LeaderBoard_LeaugeRetained{
        "Leaderboard_Leaugeretained:{0}_{1}:{2}:{3}", "{0}_{1}={2};{2}={3}"};
    const Event<Words> LogEvent_LeaderBoard_CurrentLeauge{"Leaderboard_Leaugeretained:{0}", "CurrentLeauge={0}"};
    // The word "Start" stands where the next event has the index of the reward.
    const Event<Words> LogEvent_PassiveEvent_Start{"PassiveEvent_RewardRoad:{0}:Start", "{0}=Start"};
    const Event<Words, int, int, int> LogEvent_PassiveEvent_RewardRoad{"PassiveEvent_RewardRoad:{0}:{1}:{item 2}",
                                                                       "{0}_rewardIndex={1};{0}_itemName={item 2}"};
    // Two levels in a row: "Corn_3_12" is the item's 3 and the player's 12.
    const Event<Words, int, int> LogEvent_PassiveEvent_FinalRewardReached{
        "PassiveEvent_FinalRewardReached:{0}:{item 1}_{level}", "{0}={item 1}_{level}"};
    const Event<Words, int, Words> LogEvent_PassiveEvent_SoClosedOffer{"PassiveEvent_SoClosedOffer:{0}:{1}:{2}",
                                                                       "{0}={1}_{2}"};
    const Event<Words, int, Words> LogEvent_PassiveEvent_GoldenTicketBuyInfo{
        "PassiveEvent_GoldenTicketBuyInfo:{name 0}:{1}:{level}", "{1}={level}"};
    const Event<int, int> LogEvent_TreasureTrain_Reward{"TreasureTrain_Reward:{0}:{1}", "{0}={1}"};

    // What a film has earned, if it is more than `threshold`: for the first service alone.
    void LogEvent_AdRevanueEventFirebase(const std::string& key, double threshold, double ecpm);

    // What makes somebody one of an audience: for the first service alone, and from developers, too.
    void Firebase_AUD_Event(const std::string& name, const std::string& property);

    // It is also false as long as one of the three managers it asks for isn't there.
    static bool IsEnableEvent();                            // who plays is no developer
    static std::string GetItemName(int itemId, int level);  // "Corn_1"; level -1: "Corn"
    static std::string GetLastHealCellName();               // "AreaID_3_CellID_12"
    // Amounts in steps, so that the services have few different ones: 0, or the end of the step in which it lies.
    static int Range(int amount, int step) { return amount <= 1 ? 0 : 1 + (amount - 1 + step - 1) / step * step; }

    // Public because Tell stands outside the class. Call it through Tell: only there does the
    // compiler hold the values against the event's kinds.
    void Send(const AnalyticsTexts& texts, const Json::List& values) const;
    void OnCreated() override;

    FIELDS_OF(Manager<AnalyticsEventManager>, enableLog)

private:
    void OnDeed(const Deed& deed);
    void OnLevel(int level);
    void TellTimeToReachLevel();
    void EditorLog(const std::string& text) const;

    DeedEar deeds;
    bool enableLog = true;  // whether the log has them, too
};

// Tells of an event: Tell(&AnalyticsEventManager::LogEvent_Story_Skip, 3);
template <class... Values>
void Tell(const AnalyticsEvent<Values...> AnalyticsEventManager::*event,
          const std::type_identity_t<Values>&... values) {
    // The kinds are taken from the event alone, since type_identity_t keeps the arguments out of
    // the deduction; so a literal is converted to Words, and a wrong number of values doesn't
    // compile. Without a manager the event is lost, not kept for later.
    const auto* analytics = AnalyticsEventManager::Instance.Get();
    if (analytics) analytics->Send(analytics->*event, {ToJson(values)...});
}

}  // namespace com::brenk::merge_game
