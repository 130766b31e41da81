#pragma once

#include "game/core/currencies/Currency.h"
#include "game/core/managers/Manager.h"
#include "game/core/save/TutorialServerData.h"
#include "game/meta/save/MetaPlayerData.h"
#include "game/services/cloud/CloudTable.h"

namespace com::brenk::merge_game {

// Keeps the second island's progress, and its own XP and level.
class MetaDataManager : public Manager<MetaDataManager>, public CloudShare {
public:
    std::shared_ptr<XP> MetaXP = std::make_shared<XP>();
    std::shared_ptr<PlayerLevel> MetaPlayerLevel = std::make_shared<PlayerLevel>();

    void SavePlayerData();
    // Whether the player knows it well enough for presents from there.
    bool IsMetaRewardLoad() const { return MetaPlayerLevel->Value() > 4; }
    // Whether that was ever made there.
    bool IsItemDiscovered(int itemId, int level) const;

    void Pack(CloudTable& table) override;
    void Restore(CloudTable& table) override;

    void OnCreated() override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<MetaDataManager>, MetaXP, MetaPlayerLevel)

private:
    static constexpr const char* META_PLAYER_DATA = "MetaPlayerData";

    static void List(CloudTable& table, MetaPlayerData& record, TutorialServerData& tutorial);

    MetaPlayerData playerData;
};

}  // namespace com::brenk::merge_game
