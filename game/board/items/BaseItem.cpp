/*
 * Gives every item on a board its shared behaviour: identity and next level, saving, reactions to
 * touch, merge rewards, workers and looks. SetKind settles which item a copy is, and InitItem ties
 * it to a cell and restores its state; much of the rest reads MyCell, so the cell has to be set
 * first. Effects go through vfx and animationConfig, which an item may lack, so calls to them are
 * guarded. RemoveItems ends its life: it is made inert at once and destroyed when its animation is
 * over.
 */
#include "game/board/items/BaseItem.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/effects/RuntimeSortHandler.h"
#include "game/board/info/AreaToastMessageView.h"
#include "game/board/workers/SpineWorker.h"
#include "game/board/workers/WorkerHelper.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/Realm.h"
#include "game/core/text/Constant.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(BaseItem)

namespace {
// A little off the cell's own position: a cell at (3, 0, 5) gives (3.2, 0, 5.2). Reward icons
// start here.
vec3 Above(const BaseCell& cell) { return cell.Position() + vec3(0.2f, 0, 0.2f); }
}  // namespace

// --- What it is ---

void BaseItem::SetKind(int itemId, int itemLevel) {
    // A template that names its own item keeps everything it was authored with.
    if (itemID >= 0) return;
    const auto chain = ResourceManager::Instance->GetItemContainer(itemId);
    itemID = itemId;
    level = itemLevel;
    // Without an authored next level, the item merges along its own chain: item 7 at level 3
    // becomes item 7 at level 4. If the chain has no level 4 it is final, but upgradeItemID stays
    // set, so CanCallHold is still true and CanMergeItem is not.
    if (upgradeItemID < 0 && !isFinalItem) {
        upgradeItemID = itemId;
        upgradeItemLevel = itemLevel + 1;
        isFinalItem = !chain || !chain->GetItemConfig(upgradeItemLevel);
    }
    if (const ItemConfig* config = chain ? chain->GetItemConfig(level) : nullptr) {
        // A level that names no reward gives its own number: level 3 gives 3. Without a config for
        // the level, the authored amounts stay.
        mergeXp = config->mergeXp.value_or(level);
        mergeCoin = config->mergeCoin.value_or(level);
    }
    if (SpriteRenderer* sprite = ItemSprite()) sprite->picture = Render();
}

std::string BaseItem::Name() const { return ResourceManager::Instance->TranslatedName(itemID, level); }
Picture BaseItem::Render() const { return ResourceManager::Instance->GetItemRender(itemID, level); }

bool BaseItem::IsMyTypeAndLevel(const BaseItem& a, const BaseItem& b) {
    return a.itemID == b.itemID && a.level == b.level;
}

void BaseItem::InitItem(BaseCell& cell, const FieldMap* data) {
    // The cell comes first, because Remember and the animations of derived kinds may ask for it.
    SetMyCell(cell);
    if (data) Remember(Memory::ReadFrom(*data));
    if (animationConfig) animationConfig->StartAnimations("");
    if (vfx) vfx->Init(ItemRenderTransform());
}

FieldMap BaseItem::GetSaveData() {
    // Remember serves both ways: here it writes into the map, in InitItem it reads from one. A
    // kind lists its fields once, and only the level and the item are written here by hand.
    FieldMap data{{"Level", level}, {"ItemID", itemID}};
    Remember(Memory::WriteTo(data));
    return data;
}

// Its worker goes home.
void BaseItem::OnDestroyed() { FreeWorker(false); }

void BaseItem::AddToDiscovery() { Tell(&DiscoveryManager::AddToDiscovery, itemID, level, &object); }

void BaseItem::AddIfUnknown() {
    if (!Ask(&DiscoveryManager::IsItemDiscovered, itemID, level)) AddToDiscovery();
}

// --- Picked, dragged, held and tapped ---

void BaseItem::OnItemPick() {
    if (vfx) vfx->PlayItemTrailAnimation();
    PlaySelectionParticle();
}

void BaseItem::OnItemPut(BaseCell*) {
    // Home is where it goes back to after a drag, whichever cell is passed; that argument is for
    // kinds that override this.
    mover.GoHome();
    StopSelectionParticle();
    if (vfx) vfx->StopItemTrailAnimation();
}

void BaseItem::OnHoldItem() {
    StopSelectionParticle();
    if (auto* info = GameplayUIManager::Find<AreaToastMessageView>()) info->Show(itemID, level, false);
}

void BaseItem::OnItemClicked() {
    if (vfx) vfx->PlayOnclickAnimationWithSound();
    if (!hint.empty()) ToastMessageView::Tell(hint);
    AreaManager::Instance->OnOnItemClick(itemID, level, MyCell());
}

void BaseItem::OnItemClicked(bool isSoundOff) {
    if (isSoundOff && vfx) vfx->PlayOnclickAnimationWithoutSound();
    // Unlike the overload without an argument, this one never tells the hint, but AreaManager
    // hears of both.
    AreaManager::Instance->OnOnItemClick(itemID, level, MyCell());
}

void BaseItem::ResetItemPosition() { mover.GoHome(); }

// --- What a merge gives ---

// The amount counts at once; its icons fly a little later, also when the item has been merged away by then.
void BaseItem::Reward(Counted what, int amount, const char* icon, float wait) {
    if (vfx) vfx->PointAnimation(icon, amount, wait);
    // The cell owns the delayed call and is copied into it as a pointer, so the call needs nothing
    // of the item. The parameter `wait` delays only the vfx; the icons keep to their own 0.8 s.
    BaseCell* from = &MyCell();
    CoroutineRunner::instance().Wait(0.8f, {from, [=] { Fly(what, amount, Above(*from)); }});
    CurrencyOf(what).Add(amount);
}

void BaseItem::GiveXp() {
    // Experience also depends on the realm, while coins depend on their amount alone.
    if (mergeXp <= 0 || !Realm::Here().OwnExperience()) return;
    Reward(Counted::Experience, mergeXp, Constant::XPIcon, 1);
}

void BaseItem::GiveMergeCoin() {
    if (mergeCoin > 0) Reward(Counted::Coins, mergeCoin, Constant::CoinIcon, 1.5f);
}

// These two only let icons fly; no currency changes.
void BaseItem::PlayXpAnimation(int xpAmount) { Fly(Counted::Experience, xpAmount, Above(MyCell())); }
void BaseItem::PlayCoinAnimation(int coinAmount) { Fly(Counted::Coins, coinAmount, Above(MyCell())); }

void BaseItem::GiveEventPoint() { Tell(&AreaManager::OnItemDone, *this, TimeManager::Now()); }

void BaseItem::ShowBonustext(int size) {
    if (vfx) vfx->BonusTextAnimation(size, 0.5f);
}

void BaseItem::Report(Deed deed) const {
    // The deed is a copy, so the caller's own stays as it was. Whatever else it should say must be
    // filled in before the call.
    deed.itemId = itemID;
    deed.level = level;
    deed.where = MyCell().Position();
    // Qualified, because the plain name would find this member function and not the free one.
    merge_game::Report(deed);
}

// --- Workers ---

// Where no workers live, work is done without them.
bool BaseItem::UseWorker(bool canSendEventToDailyTask) {
    return !WorkerHelper::Instance || WorkerHelper::Instance->UseWorker(*this, canSendEventToDailyTask);
}

void BaseItem::FreeWorker(bool canSendEventToDailyTask) {
    // The check also proves that there is a WorkerHelper. It lets OnLeave and OnDestroyed both
    // call this, whether or not a worker is busy here.
    if (IsWorkerInProgress()) WorkerHelper::Instance->FreeWorker(*this, canSendEventToDailyTask);
}

void BaseItem::PlayUseWokerAnimation(const std::string& workerAnimation) {
    // An item without a spawn point shows no worker.
    if (!transformWorkerSpawnPoint) return;
    spawnBuilder = ObjectPool::Spawn(WorkerHelper::Instance->Builder(), transformWorkerSpawnPoint.Get());
    spawnBuilder->Need<SpineWorker>().SetAnimation(workerAnimation);
}

// The worker walks home over the ground, whatever becomes of the item.
void BaseItem::StopWokerAnimation() {
    if (spawnBuilder && !spawnBuilder->IsDying()) {
        // Moved out from under the item before it sets off, or it would be destroyed along with
        // the item on the way.
        spawnBuilder->SetParent(object.Parent());
        spawnBuilder->Need<SpineWorker>().GoHome();
    }
    spawnBuilder = nullptr;
}

bool BaseItem::IsWorkerInProgress() const {
    // WorkerHelper keeps count of who is in use; the item holds only the figure that is seen.
    return WorkerHelper::Instance && WorkerHelper::Instance->WokerInUse(*this);
}

// --- How it looks ---

// The item's own layer, and those of its shadow and the like.
void BaseItem::SetLayer(SortingLayer layer) {
    if (auto* group = object.Get<SortingGroup>()) group->layer = layer;
    if (vfx) vfx->SetLayer(layer);
}

void BaseItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    if (animationConfig) animationConfig->SetMaterial(material);
    SetLayer(layer);
    // A new material also brings back full opacity. Idle animations then follow the cell: stopped
    // on a blocked one, started on any other, so this has to run again when the cell's state
    // changes.
    SetAlphaToBlur(false);
    for (auto& animation : animations) MyCell().IsBlock() ? animation->StopAnimation() : animation->StartAnimation();
}

void BaseItem::SetAlphaToBlur(bool isStorageViewActive) {
    if (animationConfig) animationConfig->SetAlphaToBlur(isStorageViewActive);
}

void BaseItem::SeeThrough(float seconds) {
    SetAlphaToBlur(true);
    // A second call starts the time anew: for 2 s at 0 and again at 1, it turns solid at 3, not at
    // 2. IsSeenThrough asks this same delayed call.
    solidAgain.Cancel();
    solidAgain = Delay(seconds, {this, [this] { SetAlphaToBlur(false); }});
}

void BaseItem::SetSortGrp() {
    runtimeSortApplier = object.Add<RuntimeSortApplier>();
    runtimeSortApplier->ScanForSG();
}

void BaseItem::SetShovelAnimation(bool isPlay) {
    // Shares its effects with picking up, so OnItemPut and OnHoldItem stop the selection particle
    // too, but not the highlight.
    isPlay ? PlaySelectionParticle() : StopSelectionParticle();
    isPlay ? PlayHighlightAnimation() : StopHighlightAnimation();
}

void BaseItem::PlaySelectionParticle() {
    if (vfx) vfx->StartTileSelectionAnimation();
}
void BaseItem::StopSelectionParticle() {
    if (vfx) vfx->StopTileSelectionAnimation();
}
void BaseItem::PlayHighlightAnimation() {
    if (vfx) vfx->HighlightItem();
}
void BaseItem::StopHighlightAnimation() {
    if (vfx) vfx->DeHighlightItem();
}
void BaseItem::PlayInitAnimation(bool canPlayInitAnimaiton, float hidden) {
    if (canPlayInitAnimaiton && vfx) vfx->InitAnimation(hidden);
}
void BaseItem::PlayMergeAnimation(BaseCell& putCell) {
    // Ends what a drag did to the position before the merge animation takes over.
    mover.GoHome();
    if (vfx) vfx->StartMergeAnimation(MyCell(), putCell);
}

void BaseItem::StopMergeAnimation(bool resetLastPosition) {
    // Goes through the virtual method, so kinds with their own way back are respected.
    if (resetLastPosition) ResetItemPosition();
    if (vfx) vfx->StopMergeAnimation();
}

void BaseItem::PlayPositionAnimation(vec3 startPosition, float delay) {
    if (vfx) vfx->PlayPositionAnimation(startPosition, delay, MyCell());
}

void BaseItem::PlayRewardAnimation(vec3 startPosition, float delay) {
    if (vfx) vfx->PlayRewardAnimation(startPosition, delay, MyCell());
}

void BaseItem::PlayHopAnimation(float delay) {
    if (vfx) vfx->PlayHopAnimation(delay);
}

// --- The end ---

// Nobody can ask the item for anything any more, not even by a button that still hangs over it.
void BaseItem::OnLeave() {
    object.Add<Group>().isInteractable = false;
    // Freed now, not in OnDestroyed, which comes only after the removal animation; the worker can
    // be used elsewhere meanwhile.
    FreeWorker(false);
}

void BaseItem::RemoveItems(BaseCell* putCell, float animationTime) {
    // Before the animation, so the item can't be used while it is still seen. With vfx, the object
    // lives until the animation calls back; without, it is destroyed right here, so callers
    // shouldn't count on it afterwards.
    OnLeave();
    if (vfx)
        vfx->RemoveAnimation({this, [this] { object.Destroy(); }}, putCell, animationTime);
    else
        object.Destroy();
}

}  // namespace com::brenk::merge_game
