/*
 * Keeps hovering keys from one start of the game to the next. The helper makes a copy for each
 * saved position and writes the whole list anew when a key is added, moved or used. A tapped key
 * leaves the list, heals cells and is then destroyed.
 */
#include "game/meta/homes/MetaAreaUnlockerKey.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/save/CustomVector3.h"
#include "game/core/text/ExtensionClass.h"
#include "game/core/views/Lessons.h"
#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaAreaUnlockerKey)
REGISTER(MetaAreaUnlockerKeyHelper)

namespace {
constexpr const char* POSITION = "Position";
}

// --- A key ---

void MetaAreaUnlockerKey::OnPointerUp() { MetaAreaUnlockerKeyHelper::Instance->SaveData(); }

// Those whom the key wakes are saved as awake at once; where nobody is left to wake, the key stays.
void MetaAreaUnlockerKey::OnClick() {
    if (IsHeldByLesson()) return;
    if (!AreaManager::Instance->GetUnHealCell()) return;
    // The key must leave the list before it is destroyed, as SaveData reads the position of each
    // key listed.
    MetaAreaUnlockerKeyHelper::Instance->RemoveFromList(*this);
    AreaManager::Instance->HealArea(object, {});
    object.Destroy();
}

// --- All of them ---

void MetaAreaUnlockerKeyHelper::OnStarted() {
    for (const FieldMap& saved : MetaDataManager::Instance->PlayerData().areaUnlockerKeyData) {
        // A record without a position puts its key at (0, 3, 0). The saved place already includes
        // offSet, so it isn't added again here.
        const auto place = ExtensionClass::GetConverted(&saved, POSITION, CustomVector3(vec3(0, 3, 0)));
        keyData.push_back(metaAreaUnlockerKey.CopyAt(place, &object).Need<MetaAreaUnlockerKey>());
    }
}

MetaAreaUnlockerKey* MetaAreaUnlockerKeyHelper::AddNewKeyObject(vec3 over) {
    keyData.push_back(metaAreaUnlockerKey.CopyAt(over + offSet, &object).Need<MetaAreaUnlockerKey>());
    SaveData();
    return keyData.back().Get();
}

void MetaAreaUnlockerKeyHelper::RemoveFromList(MetaAreaUnlockerKey& key) {
    // This only forgets the key; destroying its object is left to the caller.
    std::erase(keyData, &key);
    SaveData();
}

void MetaAreaUnlockerKeyHelper::SaveData() const {
    auto& saved = MetaDataManager::Instance->PlayerData().areaUnlockerKeyData;
    // The list is rebuilt from the living keys, so a removed one vanishes from the record without
    // further work.
    saved.clear();
    for (const auto& key : keyData) saved.push_back({{POSITION, ToJson(CustomVector3(key->object.Position()))}});
    MetaDataManager::Instance->SavePlayerData();
}

}  // namespace com::brenk::merge_game
