#include "game/events/timed/clovers/SeasonalEventCell.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/land/AreaGround.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/Realm.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/clovers/CornerViews.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventCell)

namespace {
constexpr float kSecondsToLook = 1.8f;   // at what has woken up
constexpr float kSecondsUnseen = 0.01f;  // so that it comes out from nothing
}  // namespace

// --- From one start of the game to the next ---

// If content now asks for fewer points in all than a saved cell still lacks, that cell is awake, and has its present. A
// cell whose sign is misspelt asks for one point and has no present: that one sleeps on.
void SeasonalEventCell::LoadData(bool canDefaultCastleUnlock) {
    const auto saved = Realm::Here().GetCellData(MyArea().AreaId(), cellId);
    if (saved && saved->healCount > healCount && (defaultData || healCount > 1)) {
        saved->healCount = 0;
        if (defaultData) saved->itemData = FieldMap{{"Level", defaultData->level}, {"ItemID", defaultData->itemID}};
    }
    if (quilt) cellLockedCloud->picture = quilt->TileAt(Position());
    Cell::LoadData(canDefaultCastleUnlock);
    if (item && !IsBlock()) item->AddIfUnknown();  // the game may have ended before it was seen
}

void SeasonalEventCell::CreateDefaultConfig() {
    Cell::CreateDefaultConfig();
    config->healCount = healCount;
}

void SeasonalEventCell::LoadDefaultData() {
    if (!IsLocked()) Cell::LoadDefaultData();
}

void SeasonalEventCell::SaveData() {
    if (config && config->healCount != healCount) Cell::SaveData();
}

// --- Clovers ---

SeasonalEvenHealPointDataConfig SeasonalEventCell::GetSeasonalHealPointData() const {
    return {healCount - config->healCount, healCount};
}

// What a clover does counts at once, the present included; it is seen when the clover lands.
int SeasonalEventCell::HealSeasonalEventCell(int healPoint, GameObject* clover) {
    if (TmpLock || !IsBlock() || !IsLocked()) return healPoint;
    const int wanted = config->healCount;
    config->healCount = std::max(0, wanted - healPoint);
    if (!IsLocked()) {
        TmpLock = true;
        GivePresent();
        CameraMovement::Instance->SetCameraPosition(Position());
        CameraMovement::Instance->SetMinZoom();
    }
    SaveData();
    Report({.what = Doing::TickleLand, .where = Position()});
    VFXManager::Instance->SeasonalEventCloverAnimation(clover->Position(), Position(),
                                                       {this, &SeasonalEventCell::OnHealAnimationComplete});
    if (healPoint > wanted) return healPoint - wanted;
    AreaManager::Instance->SetLastHealCell(*this);
    return 0;
}

// The present lies under the quilt until the clover lands.
void SeasonalEventCell::GivePresent() {
    if (!defaultData) return;
    CreateDefaultItem(makeItemReady);
    if (item) item->SetScaleZero(true);
    AreaManager::Instance->OnItemAdd(defaultData->itemID, defaultData->level, *this);
}

void SeasonalEventCell::OnHealAnimationComplete() {
    const bool wakes = isBlock && !IsLocked();
    if (wakes) {
        TmpLock = false;
        UnlockCell();
    }
    AreaManager::Instance->ShowSeasonalEventAreaHealCellInfo();
    if (!wakes || !canShowAreaHealPopUp) return;
    GameplayUIManager::LetSee(kSecondsToLook);
    GameplayUIManager::Instance->ShowView<SeasonalEventAreaInfoPopup>();
}

void SeasonalEventCell::UnlockCell() {
    if (auto* bar = HealBar()) bar->Leave(*this);
    Cell::UnlockCell();
    if (!item) return;
    item->SetScaleZero(false);
    item->PlayInitAnimation(true, kSecondsUnseen);
}

// --- How it looks, and what it says ---

void SeasonalEventCell::SetCellGraphics() {
    Cell::SetCellGraphics();
    cellLockedCloud->object.SetActive(IsBlock());
}

TileHealPopup* SeasonalEventCell::HealBar() const {
    const auto bars = MyArea().object.GetAllBelow<TileHealPopup>();
    return bars.empty() ? nullptr : bars.front();
}

void SeasonalEventCell::ShowSeasonalEventAreaHealCellInfo() {
    if (auto* bar = HealBar(); bar && healCount > 1) bar->Show(*this);
}

// A cell that clovers have begun to wake tells how that goes on, as long as the season brings new clovers. All others
// tell what they wait for: the player's level, and then clovers.
void SeasonalEventCell::LockCellClick() {
    const int firstLevel = Ask(&SeasonalEventManager::UnlockLevel);
    if (!Realm::Here().HasReached(firstLevel))
        return ToastMessageView::Tell(MergeLocalization::UnlockAtLevel(firstLevel), false);
    const bool isBegun = IsLocked() && config->healCount != healCount;
    if (isBegun && Ask(&SeasonalEventManager::IsSeasonalEventRunning))
        GameplayUIManager::Instance->ShowView<SeasonalEventAreaInfoPopup>();
    else
        ToastMessageView::Tell("clovers 1");
}

}  // namespace com::brenk::merge_game
