#pragma once

namespace com::brenk::merge_game {

// The keys of the cloud copy, one a feature, and the size limits of their values.
struct PlayerDataConstant {
    static constexpr const char* MINE_KEY = "Mine";
    static constexpr const char* CASTLE_KEY = "Castle";
    static constexpr const char* DRAGON_KEY = "Dragon";
    static constexpr const char* DISCOVERIES_KEY = "Discoveries";
    static constexpr const char* AREA_UNLOCK_KEY = "UnloackArea";
    static constexpr const char* QUEST_KEY = "Quest";
    static constexpr const char* BUBBLE_KEY = "Bubble-";  // a number follows
    static constexpr const char* MARKET_DATA_KEY = "Market";
    static constexpr const char* ENERGY_SHOP_DATA_KEY = "EnergyShop";
    static constexpr const char* PIGGY_BANK_DATA_KEY = "PiggyBank";
    static constexpr const char* DAILYTASK_DATA_KEY = "DailyTask";
    static constexpr const char* BOAT_DATA_KEY = "BoatData";
    static constexpr const char* TUTORIAL_DATA_KEY = "TutorialData";
    static constexpr const char* AREA_KEY = "Area-";  // the area's id follows
    static constexpr const char* CURRENCY_KEY = "Currency";
    static constexpr const char* EXTRAWORKER_DATA = "ExtraWorkerData";
    static constexpr const char* IAP_OFFER_DATA = "IapOfferData";
    static constexpr const char* LEADERBOARD_LEAUGE_NUM = "LeaderboardLeaugeNum";
    static constexpr const char* INVENTORY_DATA = "InventoryData";
    static constexpr const char* Seasonal_Event = "SeasonalEvent";
    static constexpr const char* SEASONAL_CLOVER = "SeasonalClover";
    static constexpr const char* PASSIVE_EVENT = "PassiveEvent";
    static constexpr const char* PASSIVE_EVENT_POINT = "PassiveEventPoint";
    static constexpr const char* OTHER_DATA = "OtherData";
    static constexpr const char* OTHER_GAME_REWARD = "OtherGameReward";
    static constexpr const char* SETTINGS_KEY = "Settings-";  // a number follows
    static constexpr const char* META_TUTORIAL_DATA_KEY = "MetaTutorialData";
    static constexpr const char* Meta_DISCOVERIES_KEY = "MetaDiscoveries";
    static constexpr const char* Meta_INVENTORY_KEY = "MetaInventory";
    static constexpr const char* Meta_AREA_UNLOCK_KEY = "MetaUnloackArea";
    static constexpr const char* Meta_BUBBLE_KEY = "MetaBubble-";  // a number follows
    static constexpr const char* Meta_MARKET_DATA_KEY = "MetaMarket";
    static constexpr const char* Meta_AREA_KEY = "MetaArea-";  // the area's id follows
    static constexpr const char* Meta_STORAGE_DATA = "MetaStorage";
    static constexpr const char* Meta_FEED_DATA = "MetaFeed";
    static constexpr const char* Meta_OTHER_DATA = "MetaOtherData";
    static constexpr const char* Meta_LANDMARK_DATA = "MetaLandmark";
    static constexpr const char* Meta_LANDMARK_STORAGE_DATA = "MetaLandmarkStorage";
    static constexpr const char* Meta_Key_Data_KEY = "MetaKey-";  // a number follows

    static constexpr int ROW_DATA_LIMIT = 300'000;       // the most bytes that one value may hold
    static constexpr int ROW_DATA_SAFE_LIMIT = 280'000;  // from here on a long list goes on under the next number
};

}  // namespace com::brenk::merge_game
