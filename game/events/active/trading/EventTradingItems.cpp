/*
 * Runs the trades of a hut or character, from the offer to the reward. SetOrders is called again
 * and again and shows what is wanted; once all is there, the trade window is offered. ExchangeItem
 * then starts a routine that moves the camera, takes the things, books the reward as pending and
 * hands it out. The index of the current trade decides what CurrentOrder and CurrentOrderReward
 * return, so both change as soon as the things are taken.
 */
#include "game/events/active/trading/EventTradingItems.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/events/active/EventDataManager.h"
#include "game/events/active/trading/EventTradingOrder.h"
#include "game/events/active/trading/EventTradingView.h"

namespace com::brenk::merge_game {

REGISTER(EventCastleTradingItem)
REGISTER(EventCharacterTradingItem)

// --- From one start of the game to the next ---

LargeItem::Records BaseEventTradingItem::Keeping() {
    return {*this, &BaseEventTradingItem::Saved, &BaseEventTradingItem::Save, "ItemPosition"};
}

// Gives null if the chain, the level or its data is missing, and adds nothing to the record while
// looking. The result points into the record itself.
const FieldMap* BaseEventTradingItem::Saved(int itemLevel) const {
    const auto* chain = EventDataManager::EventPlayerData().eventTradingItemData.Find(itemID);
    const auto* record = chain ? chain->Find(itemLevel) : nullptr;
    return record && record->itemData ? &*record->itemData : nullptr;
}

void BaseEventTradingItem::Save(int itemLevel, FieldMap data) {
    EventDataManager::EventPlayerData().eventTradingItemData[itemID][itemLevel].itemData = std::move(data);
    EventDataManager::Instance->SavePlayerData();
}

void BaseEventTradingItem::InitItem(BaseCell& cell, const FieldMap* data) {
    LargeItem::InitItem(cell, data);
    // An index outside the list, say 5 with three trades, is replaced by the one to go on from, as
    // Trade() would throw on it.
    currentOderIndex = tradingOrder->Valid(currentOderIndex);
    ShowWaiting();
    AddToDiscovery();
}

void BaseEventTradingItem::Remember(Memory memory) {
    LargeItem::Remember(memory);
    memory.KeepIfAny("CurrentOderIndex", currentOderIndex);
    RememberWaiting(memory, "LastPendingReward");
}

void BaseEventTradingItem::AddToDiscovery() {
    if (!IsAnyCellBlocked()) LargeItem::AddToDiscovery();
}

// --- What it wants ---

bool BaseEventTradingItem::IsAllOrderComplete() const {
    // A trade that wants nothing counts as complete.
    return std::ranges::all_of(CurrentOrder(), &EventTradingOrder::IsComplete);
}

void BaseEventTradingItem::SetOrders() {
    if (CanTrade()) {
        eventPendingTradPopUp->ShowPopUp(CurrentOrder());
        // The flag is spent only when all is there, so a trade is offered once and not at each
        // call. TakeExchangeItem sets it again for the next trade.
        if (IsAllOrderComplete() && std::exchange(canOrderUpdate, false))
            Tell(&Greetings::Add, {this, &BaseEventTradingItem::OnAllOrderComplete});
    } else if (eventPendingTradPopUp->IsActive()) {
        eventPendingTradPopUp->Hide();
    }
}

// Checks again what SetOrders has checked, since things may have gone or a trade may have begun by
// the time this is called.
void BaseEventTradingItem::OnAllOrderComplete() {
    auto* view = GameplayUIManager::Find<EventTradingView>();
    if (view && CanTrade() && IsAllOrderComplete()) view->Show(*this);
}

void BaseEventTradingItem::OnItemClicked() {
    LargeItem::OnItemClicked();
    if (IsAnyCellBlocked() || exchange.IsRunning()) return;
    // A waiting reward comes before the window, because CanTrade stays false until it is taken.
    if (HasPendingReward()) return GiveReward();
    if (auto* view = GameplayUIManager::Find<EventTradingView>()) view->Show(*this);
}

// --- A trade ---

void BaseEventTradingItem::ExchangeItem() {
    // CanTrade is false while the routine runs, so a second call can't restart a trade under way.
    if (CanTrade() && IsAllOrderComplete()) exchange.Restart(Exchange());
}

// The player may go on meanwhile, so all is counted once more before anything is taken.
Routine BaseEventTradingItem::Exchange() {
    constexpr float kSecondsToGetThere = 0.6f, kFlight = 0.45f, kSecondsToSeeIt = 2;
    // 0.6 + 0.45 + 2 = 3.05 seconds, which reaches to the moment when RedirectCamera is due.
    GameplayUIManager::LetSee(kSecondsToGetThere + kFlight + kSecondsToSeeIt);
    CameraMovement::Instance->SetCameraPosition(MyCell().Position());
    co_await Seconds(kSecondsToGetThere);
    if (!IsAllOrderComplete()) co_return;
    TakeExchangeItem();
    co_await Seconds(kFlight);
    // The base's answer to a tap, as the override here returns at once while the routine runs.
    LargeItem::OnItemClicked();
    GiveReward();
    Delay(kSecondsToSeeIt, {this, &BaseEventTradingItem::RedirectCamera});
}

// In the moment in which the things leave, what they are traded for is saved as the player's.
void BaseEventTradingItem::TakeExchangeItem() {
    for (const Order& order : CurrentOrder()) {
        auto cells = AreaManager::Instance->GetSameTypeAllItemCell(order.itemID, order.level);
        // Cuts the list to the wanted number: of 5 found with 3 wanted, the first 3 go. It relies
        // on the check just before in Exchange, because a list that is too short would grow by
        // null cells.
        cells.resize(size_t(order.numberOfOrder));
        // The flight time equals kFlight in Exchange, which waits for it; change both together.
        for (BaseCell* cell : cells) cell->RemoveItem(&MyCell(), 0.45f);
    }
    // One entry for each piece: an order for 3 of a thing adds three. This has to come before the
    // index moves on, or the next trade's reward would be given.
    for (const Order& order : CurrentOrderReward())
        pendingReward.insert(pendingReward.end(), size_t(order.numberOfOrder), {order.itemID, order.level});
    currentOderIndex = tradingOrder->Valid(currentOderIndex + 1);
    canOrderUpdate = true;
    SaveItem();
    Report({Doing::Trade});
}

void BaseEventTradingItem::GiveReward() {
    GiveAll(pendingReward, {});
    SaveItem();
}

// After a trade the view goes to land that waits to be opened, once in a run: who only trades may not have seen it.
void BaseEventTradingItem::RedirectCamera() {
    const std::string key = EventDataManager::Instance->DataSaveKey() + "CanRedirectCamera";
    const Area* land = AreaManager::Instance->GetLastUnlokedArea();
    // The index has moved on, so this asks about the next trade. If that can be made already, the
    // camera stays and the flag remains unset, which leaves the move for a later trade.
    if (!land || IsAllOrderComplete() || GetFlag(key)) return;
    SetFlag(key, true);
    CameraMovement::Instance->SetCameraPosition(land->Position());
}

// --- Somebody ---

void EventCharacterTradingItem::ResetItemPosition() {
    constexpr float kSeconds = 0.3f, kHeight = 1.2f;
    // Begins where it stands now and ends at home. The arc is highest halfway, at 1.2 * 0.5 * 0.5
    // = 0.3 above the straight line.
    const auto hop = [from = object.Position()](float part, vec3 home) {
        return ItemMover::Pose{glm::mix(from, home, part) + vec3(0, kHeight * part * (1 - part), 0)};
    };
    Mover().Perform(0, kSeconds, hop, {});
}

}  // namespace com::brenk::merge_game
