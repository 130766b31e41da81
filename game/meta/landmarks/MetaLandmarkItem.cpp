/*
 * Stands a landmark on a hill, remembers which one was chosen, and offers an exchange when it is
 * tapped. Standing() reads the saved choice for the area, or `localLandmarkData` if there is none.
 * Show() changes only the look, while Keep() changes the save and swaps the two landmarks in the
 * store. After a start, StandUp() repeats Show() until there is a picture, then waits for the hill
 * to wake.
 */
#include "game/meta/landmarks/MetaLandmarkItem.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/land/Wobble.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/meta/landmarks/MetaLandmarkExchangeView.h"
#include "game/meta/landmarks/MetaLandmarkStorageManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/producers/hints/ItemHints.h"

namespace com::brenk::merge_game {

REGISTER(MetaLandmarkItem)

// --- Which one ---

MetaLandmarkItem::MetaLandmarkDataConfig MetaLandmarkItem::MetaLandmarkDataConfig::Saved() {
    MetaLandmarkDataConfig data;
    const auto& text = MetaDataManager::Instance->PlayerData().landmarkData;
    // After a failed parse a fresh config is returned, since `data` may be half filled.
    return text && FromText(*text, data) ? data : MetaLandmarkDataConfig();
}

int MetaLandmarkItem::AreaId() const { return object.NeedAbove<Area>().AreaId(); }

RewardConfig MetaLandmarkItem::Standing() const {
    return MetaLandmarkDataConfig::Saved().landmarkData.Get(AreaId(), localLandmarkData);
}

void MetaLandmarkItem::Keep(const RewardConfig& landmark) {
    // Read before the save changes; afterwards Standing() would give the new landmark, and the old
    // one would never reach the store.
    const RewardConfig old = Standing();
    auto data = MetaLandmarkDataConfig::Saved();
    data.landmarkData[AreaId()] = landmark;
    // Set before the store is told, because AddItem() ends by saving the player data, and that
    // save then includes this choice.
    MetaDataManager::Instance->PlayerData().landmarkData = ToText(data);
    Tell(&MetaLandmarkStorageManager::RemoveItem, landmark.itemID, landmark.level);
    Tell(&MetaLandmarkStorageManager::AddItem, old.itemID, old.level);
}

// --- How it looks ---

void MetaLandmarkItem::OnStarted() { Start(StandUp()); }

void MetaLandmarkItem::Show(const RewardConfig& landmark) {
    const auto chain = ResourceManager::Instance->GetItemContainer(landmark.itemID);
    const Template look = chain ? chain->GetItem(landmark.level) : Template();
    // With no picture to copy, the present look stays, and StandUp() sees that it must try again.
    if (!look) return;
    // `before` is empty the first time, so the first landmark appears without the punch that marks
    // an exchange.
    const Ref<GameObject> before = std::exchange(landmarkSpriteGO, look.Copy(&object));
    if (before) {
        before->Destroy();
        PunchScale(landmarkSpriteGO, vec3(0.12f, 0.2f, 0), 0.6f, 3, 0.6f);
    }
    // Each look is a new copy, so the tap handler and the material have to be set again.
    landmarkSpriteGO->NeedBelow<Wobble>().tapped = {this, &MetaLandmarkItem::OnTap};
    SetMaterial();
}

// The first cell speaks for the whole hill, so the area needs at least one cell.
bool MetaLandmarkItem::IsAsleep() const { return object.NeedAbove<Area>().Cells().front()->IsBlock(); }

void MetaLandmarkItem::SetMaterial() {
    const auto& catalogue = *ResourceManager::Instance;
    for (auto* part : landmarkSpriteGO->GetAllBelow<SpriteRenderer>())
        part->material = IsAsleep() ? catalogue.SleepingMaterial() : catalogue.SpriteDefaultMaterial();
}

// The landmark's picture may come later than the hill, and sleeps as long as the hill does. `localLandmarkData` stands
// in for a landmark that only a newer game knows.
Routine MetaLandmarkItem::StandUp() {
    co_await Until([this] {
        // A saved landmark that can't be made is replaced in look only; the save still names it.
        Show(Standing().CanBeMade() ? Standing() : localLandmarkData);
        return bool(landmarkSpriteGO);
    });
    co_await Until([this] { return !IsAsleep(); });
    // Show() may have given the sleeping material, which is changed here once the hill is awake.
    SetMaterial();
}

// --- Another one in its place ---

void MetaLandmarkItem::OnTap() {
    const auto* store = MetaLandmarkStorageManager::Instance.Get();
    // With an empty store there is nothing to exchange for, so the popup stays away.
    if (!store || !store->HasAny() || isLessonRunning()) return;
    if (!IsAsleep()) changeLandmarkPopup->Show(MergeLocalization::GetTranslate("Change landmark"));
}

void MetaLandmarkItem::OnChangeButtonclick() {
    changeLandmarkPopup->Hide();
    CameraMovement::Instance->SetCameraPosition(object.Position());
    CameraMovement::Instance->SetMinZoom();
    if (auto* view = GameplayUIManager::Find<MetaLandmarkExchangeView>()) view->Show(*this);
}

}  // namespace com::brenk::merge_game
