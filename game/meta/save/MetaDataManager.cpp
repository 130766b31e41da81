#include "game/meta/save/MetaDataManager.h"

#include "game/core/currencies/CurrencyDataConfig.h"
#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

namespace {

void CountOtherIsland(CurrencyDataConfig& data) {
    const auto* meta = MetaDataManager::Instance.Get();
    if (!meta) return;
    data.metaXp = meta->MetaXP->Value();
    data.metaLevel = meta->MetaPlayerLevel->Value();
}

const bool kCountsOtherIsland = countOtherIsland.Is(&CountOtherIsland);

}  // namespace

}  // namespace com::brenk::merge_game
