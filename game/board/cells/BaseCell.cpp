#include "game/board/cells/BaseCell.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/cells/Sight.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

namespace {
constexpr const char* ARRIVAL = "Arrival";  // in the record of a new item, until it is there
}

// --- The blocked state ---

bool BaseCell::IsBlock() const { return isBlock || TmpLock || !MyArea().IsAreaUnlock(); }

void BaseCell::SetIsBlock(bool isBlocked) {
    isBlock = isBlocked;
    SetCellGraphics();
}

void BaseCell::ActiveSpriteRender(bool active) {
    if (spriteRenderer) spriteRenderer->object.SetActive(active);
}

void BaseCell::ShowTile(const Picture& tile) {
    if (spriteRenderer) spriteRenderer->picture = tile;
}

// --- The item on the cell ---

void BaseCell::PutItem(BaseItem* newItem) {
    item = newItem;
    if (newItem) newItem->SetMyCell(*this);
    SaveData();
    AddToSortedCell();
}

void BaseCell::SetItem(BaseItem* newItem, bool canAddToSortedCell) {
    item = newItem;
    if (canAddToSortedCell) AddToSortedCell();
}

void BaseCell::AddToSortedCell() {
    if (item)
        MyArea().AddInSortedCell(item->MyItemID(), item->Level(), *this);
    else
        MyArea().RemoveFormSortedCell(*this);
}

void BaseCell::ResetLastPosition() {
    if (item) item->ResetItemPosition();
}

// --- New items ---

// An item of the other island isn't made here: it waits for the player there.
bool BaseCell::BelongsToOtherGame(int itemID, int level) {
    auto* rewards = ItemRewardseparateHelper::Instance.Get();
    if (!rewards || Realm::Here().Island() != GameType::MainGame || !rewards->IsMetaGameItem(itemID)) return false;
    LogError(Text("Meta Item In MainGame ", itemID, "---", level, " Area id", MyArea().AreaId(), " Cell id", cellId));
    rewards->GiveAllRewardToOtherGameScene({{itemID, level}});
    return true;
}

// From here on the record holds the item, and a game that ends before it has come begins with it. An item that the
// catalogue doesn't give after all keeps its place until a later start.
bool BaseCell::CreateObject(int itemID, int level, const FieldMap& saved, Appears appears) {
    if (!ResourceManager::Instance->CanGive(itemID, level)) {
        const std::string mistake = Text("there is no item ", itemID, ",", level);
        if (Content::IsNewMistake(mistake)) LogError(mistake);
        return false;
    }
    awaited = saved;
    const auto place = [=, this](Template prefab) {
        if (prefab) Place(itemID, level, prefab, saved, appears);
    };
    ResourceManager::Instance->GetItem(itemID, level, {this, place});
    if (awaited) SaveData();
    return true;
}

// The record of a new item holds its `Arrival`, in case that the game ends before it has come.
void BaseCell::CreateNewObject(int itemID, int level, const Arrival& arrival, Appears appears, const FieldMap* data) {
    if (BelongsToOtherGame(itemID, level)) return;
    FieldMap record = data ? *data : FieldMap{{"Level", level}, {"ItemID", itemID}};
    record[ARRIVAL] = ToJson(arrival);
    CreateObject(itemID, level, record, std::move(appears));
}

void BaseCell::Place(int itemID, int level, const Template& prefab, const FieldMap& record, const Appears& appears) {
    BaseCell* home = HasItem() ? MyArea().FindNearestEmpty(*this) : this;  // another item may have taken the place
    if (!home) return LogError(Text("no place is left for item ", itemID, ",", level));
    GameObject& copy = prefab.CopyInactive(&home->MyArea().object);
    auto* made = copy.Get<BaseItem>();
    if (!made) return copy.Destroy();  // its template can't be read: the record waits for a better start
    awaited.reset();
    made->SetKind(itemID, level);
    made->SetMyCell(*home);
    copy.SetLocalPosition(home->object.LocalPosition());
    copy.SetActive(true);
    home->item = made;
    made->InitItem(*home, &record);
    home->AddToSortedCell();
    if (const Json* arrival = record.Find(ARRIVAL)) home->Welcome(*made, *arrival);
    home->SetCellGraphics();  // it may be asleep
    if (appears) appears(*made);
    if (home != this) home->SaveData();
}

// Does at once all that the item's `Arrival` asks for: the record that is saved here no longer has it.
void BaseCell::Welcome(BaseItem& made, const Json& saved) {
    Arrival arrival;
    FromJson(saved, arrival);
    if (arrival.isReady) made.MakeReadyItem();
    if (!isBlock && MyArea().IsAreaUnlock()) made.AddToDiscovery();
    if (arrival.isMerged) {
        made.GiveXp();
        made.GiveMergeCoin();
        made.GiveEventPoint();
    }
    SaveData();
}

void BaseCell::AddItem(int itemID, int level, const FieldMap* data, GameObject* from, float animationDelay,
                       bool isMakeReadyItem) {
    const Ref<GameObject> origin = from;
    const auto fly = [=](BaseItem& made) {
        if (origin)
            made.PlayRewardAnimation(origin->Position(), animationDelay);
        else
            made.PlayPositionAnimation(made.MyCell().Position(), animationDelay);
    };
    CreateNewObject(itemID, level, {.isReady = isMakeReadyItem}, fly, data);
    AreaManager::Instance->OnItemAdd(itemID, level, *this);
    if (!from) ResetLastPosition();
}

void BaseCell::UpgradeItemLevel(int level, int itemID, BaseCell* putCell) {
    MyArea().RemoveFormSortedCell(*this);
    const float delay = putCell ? 0.5f : 0;
    const auto fly = [=](BaseItem& made) {
        made.PlayPositionAnimation(made.MyCell().Position(), delay);
        made.ResetItemPosition();
    };
    CreateNewObject(itemID, level, {.isMerged = true}, fly);
}

void BaseCell::LoadDefaultData() { CreateDefaultItem(false); }

void BaseCell::CreateDefaultItem(bool isReady) {
    if (defaultData) CreateNewObject(defaultData->itemID, defaultData->level, {.isReady = isReady}, {});
}

// --- Removing and replacing ---

void BaseCell::RemoveItem(BaseCell* putCell, float animationDelay) {
    if (!item) return;
    BaseItem& old = *item;
    const int itemID = old.MyItemID(), level = old.Level();
    PutItem(nullptr);
    old.RemoveItems(putCell, animationDelay);
    AreaManager::Instance->OnItemRemove(itemID, level, *this);
}

void BaseCell::RemoveAndCreteItem(int itemID, int level, bool makeReady, float delay) {
    VFXManager::Instance->PlaySpwanParticle(*this, {}, delay);
    RemoveItem(nullptr, 0.15f + 0.5f * delay);
    AddItem(itemID, level, nullptr, &object, delay, makeReady);
}

void BaseCell::ConvertItemToCoin(int itemID, int level) {
    RemoveItem(nullptr, 0.15f);
    AddItem(itemID, level);
}

bool BaseCell::InvitesItem() const { return IsFree() && !CoverOf(*this, {"Item", "Cover"}); }

// --- Neighbours ---

BaseCell* BaseCell::GetNearEmptyCell() const {
    for (auto& cell : nearByCell)
        if (cell && cell->InvitesItem()) return cell.Get();
    return nullptr;
}

std::vector<BaseCell*> BaseCell::GetNeighborCell() const {
    std::vector<BaseCell*> found;
    for (auto& cell : nearByCell)
        if (cell && cell->HasItem()) found.push_back(cell.Get());
    return found;
}

// --- Taps ---

void BaseCell::OnCellClick() {
    if (MyArea().IsAreaUnlock()) return;
    SoundManager::Play(SFXType::Tap);
    MyArea().LockAreaClick();
}

}  // namespace com::brenk::merge_game
