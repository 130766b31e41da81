/*
 * Stands for the second island wherever shared code asks a Realm for its board, save key, energy,
 * XP or level rewards. Board and PlayerData hand out the same record, the first as its base type.
 * Whoever changes it through either must then call SavePlayerData, as MetaStorageManager does.
 */
#pragma once

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/currencies/Currency.h"
#include "game/core/managers/Manager.h"
#include "game/core/realm/Realm.h"
#include "game/core/save/TutorialServerData.h"
#include "game/meta/save/MetaPlayerData.h"
#include "game/services/cloud/CloudTable.h"

namespace com::brenk::merge_game {

// Keeps the second island's progress, and its own XP and level. Energy is the first island's.
class MetaDataManager : public Manager<MetaDataManager>, public Realm, public CloudShare {
public:
    std::shared_ptr<XP> MetaXP = std::make_shared<XP>();
    std::shared_ptr<PlayerLevel> MetaPlayerLevel = std::make_shared<PlayerLevel>();

    // 5 is the first value that passes.
    bool IsMetaRewardLoad() const { return MetaPlayerLevel->Value() > 4; }  // well enough known for presents from there
    bool IsItemDiscovered(int itemId, int level) const;  // whether that was ever made there
    merge_game::MetaPlayerData& PlayerData() { return playerData; }

    BoardRecord& Board() override { return playerData; }
    std::string SaveKey() const override { return META_PLAYER_DATA; }
    std::optional<GameType> Island() const override { return GameType::MetaGame; }
    CurrencyTimeBase& OwnEnergy() override;
    // A bare pointer for looking only: the shared pointer above keeps the XP alive.
    XP* OwnExperience() override { return MetaXP.get(); }
    const UnlockRewardsConfig* RewardOfLevel(int reached) override;

    void Pack(CloudTable& table) override;
    void Restore(CloudTable& table) override;

    void OnCreated() override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<MetaDataManager>, MetaXP, MetaPlayerLevel, levelUpRewards)

private:
    static constexpr const char* META_PLAYER_DATA = "MetaPlayerData";

    // Works on the record it is given and touches no member, so that Pack and Restore can each use
    // a local one.
    static void List(CloudTable& table, MetaPlayerData& record, TutorialServerData& tutorial);

    // May be empty, and then RewardOfLevel gives null.
    std::shared_ptr<UnlockRewards> levelUpRewards;
    MetaPlayerData playerData;
};

}  // namespace com::brenk::merge_game
