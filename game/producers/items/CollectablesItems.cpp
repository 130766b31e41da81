/*
 * A tap here either pays out coins, gems or keys or moves goods into the inventory. WorthOf
 * decides which: an id it knows is currency and other ids are goods, save for the droplet, which
 * is goods only at level 2. Currency may pass through AskFirst, whose popup names the amount
 * before anything is given, while CollectItem does the giving and then removes the item from its
 * cell. Both ways out test IsTaken, so an item that its cell no longer holds gives nothing more.
 */
#include "game/producers/items/CollectablesItems.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/GamePlaySettingManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/presentation/effects/Give.h"
#include "game/producers/hints/ItemHints.h"

namespace com::brenk::merge_game {

REGISTER(CollectablesItems)

namespace {

constexpr int kLevelOfQuestions = 3;  // before, a tap collects at once
constexpr int kWholeDroplet = 2;

// What a tap on coins, gems or keys gives.
struct Worth {
    Counted counted;
    SFXType sound;
    const char* icon;
    int firstLevel;  // smaller ones are worth nothing yet
};

std::optional<Worth> WorthOf(int itemId) {
    switch (itemId) {
        case ItemIDConstant::Coin:
            return Worth{Counted::Coins, SFXType::Coin, Constant::CoinIcon, 1};
        case ItemIDConstant::Gems:
            return Worth{Counted::Gems, SFXType::Gem, Constant::GemsIcon, 1};
        case ItemIDConstant::Key:
            return Worth{Counted::Keys, SFXType::Key, Constant::KeyIcon, 0};
        default:
            return {};
    }
}

void TellToMerge(const char* icon) {
    ToastMessageView::Tell(MergeLocalization::GetTranslate("Merge this item to collect") + icon, false);
}

}  // namespace

bool CollectablesItems::IsInventoryItems() const {
    // A droplet at level 1 is neither goods nor of any worth: this gives false, so being goods
    // doesn't bar it from a merge, and AskFirst answers it with the hint to merge.
    return itemID == ItemIDConstant::Droplet ? level == kWholeDroplet : !WorthOf(itemID);
}

bool CollectablesItems::IsFinalItem() const { return level == ResourceManager::Instance->GetItemMaxLevel(itemID); }

// --- A tap ---

void CollectablesItems::OnItemClicked() {
    BaseItem::OnItemClicked();
    if (!IsInventoryItems()) return IsAskedFor() ? AskFirst() : CollectItem();
    if (!InventoryManager::Instance || IsTaken()) return;
    MyCell().RemoveItem(nullptr, 0.15f);
    InventoryManager::Instance->CollectToInventory(itemID, level, size, object);
}

bool CollectablesItems::IsAskedFor() const {
    const auto* settings = GamePlaySettingManager::Instance.Get();
    const bool isCollectedAtOnce = settings && !settings->IsCurrencyCollectOn();
    // The largest item skips the question, as does a player below level 3 or one who turned the
    // setting off; without settings the question stays.
    return DataManager::Level().Value() >= kLevelOfQuestions && !isCollectedAtOnce && !IsFinalItem();
}

void CollectablesItems::AskFirst() {
    const auto worth = WorthOf(itemID);
    // Goods don't get this far, so an item without a worth is an unfinished droplet.
    if (!worth) return TellToMerge(Constant::DropletIcon);
    if (level < worth->firstLevel) return TellToMerge(worth->icon);
    conformationPopup->Show(Text(worth->icon, itemID == ItemIDConstant::Key ? "" : " ", size));
}

// The popup's button can be pressed once more while the item leaves.
void CollectablesItems::CollectItem() {
    const auto worth = WorthOf(itemID);
    if (!worth || IsTaken()) return;
    // Checked here too, since a tap can lead here without AskFirst: a coin at level 0 is below 1
    // and stays, while a key at level 0 passes.
    if (level < worth->firstLevel) return TellToMerge(worth->icon);
    Give(worth->counted, size, MyCell());
    SoundManager::Play(worth->sound);
    MyCell().RemoveItem(nullptr, 0.15f);
}

// Goods aren't merged: a player who tries learns how to collect them.
void CollectablesItems::OnItemPut(BaseCell* putCell) {
    BaseItem::OnItemPut(putCell);
    const BaseItem* there = putCell && putCell != &MyCell() ? putCell->Item() : nullptr;
    if (!there || there->MyItemID() != itemID || !IsInventoryItems()) return;
    if (auto* toast = GameplayUIManager::Find<ToastMessageView>())
        toast->Show(MergeLocalization::GetTranslate(ToastMessageConstant::TapToCollect), Render(), 2);
}

}  // namespace com::brenk::merge_game
