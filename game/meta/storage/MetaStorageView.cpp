/*
 * Fills the open bag from MetaStorageManager in two stages: a list of kinds with their counts, and
 * a list of single places. What is on view hangs on `shown`, which is empty for the kinds and
 * otherwise holds an item id or kEverybody. ShowKinds and ShowItemSubView both set it, let Begin
 * switch the lists and clear the one to fill, and then build that one anew. Between OnShowStart
 * and OnHideStart the view listens to the bag and to merges, so that it redraws or closes by
 * itself. The buttons in the lists hold no state of the view and reach it through the objects
 * above them.
 */
#include "game/meta/storage/MetaStorageView.h"

#include "game/board/merge/ItemUpgradeManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/Lessons.h"
#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/meta/storage/MetaStorageItemButtonSlot.h"
#include "game/meta/storage/MetaStorageManager.h"

namespace com::brenk::merge_game {

REGISTER(MetaStorageView)
REGISTER(BagPlusButton)
REGISTER(MetaStorageMainButtonSlot)

namespace {

// Dereferenced without a check, so the manager has to exist before the bag's window or its buttons
// are used.
MetaStorageManager& Bag() { return *MetaStorageManager::Instance; }

// How many of each kind, in the order that the player has chosen.
std::vector<std::pair<int, int>> KindsBy(StorageButtonType order) {
    std::vector<std::pair<int, int>> kinds;
    // A kind can still be listed while none of it is left; the count of 0 keeps it out.
    for (auto& [id, _] : Bag().AllItems())
        if (const int count = Bag().GetSpecificItemCount(id)) kinds.emplace_back(id, count);
    const auto familyOf = [](auto& kind) { return Ask(&AnimalCategoryHelper::GetCatagaryById, kind.first); };
    // Both sorts are stable, so equals stay in the bag's own order: counts of 2, 5 and 2 become 5,
    // 2, 2, with the first 2 still ahead of the other. ByOrder sorts nothing.
    if (order == StorageButtonType::ByRarity) std::ranges::stable_sort(kinds, {}, familyOf);
    if (order == StorageButtonType::ByQuantuty)
        std::ranges::stable_sort(kinds, std::greater(), [](auto& kind) { return kind.second; });
    return kinds;
}

}  // namespace

// --- Open and shut ---

void MetaStorageView::Init() {
    BaseView::Init();
    order->onChange.Add({this, &MetaStorageView::OnOrder});
}

void MetaStorageView::OnShowStart() {
    BaseView::OnShowStart();
    fader->FaddedIn();
    surroundings->FaddedOut();
    // The places in this list are the values of StorageButtonType: ShowKinds casts the chosen
    // index to it, so 1 has to stay the rarity and 2 the quantity.
    order->SetOptions({MergeLocalization::GetTranslate("By Order"), MergeLocalization::GetTranslate("By Rarity"),
                       MergeLocalization::GetTranslate("By Quantity")});
    // Has to come before ShowKinds, which reads the order from this dropdown.
    order->SelectSilently(PlayerPrefbsHelper::GetInt(ORDER, 0));
    ShowKinds();
    ItemUpgradeManager::Instance->RegisterOnItemMerge({this, &MetaStorageView::OnMerge});
    // Somebody put into the bag brings back the list of kinds, while somebody taken out goes
    // through Refresh, which can stay with the kind on view.
    Bag().RegisterOnAddItemSuccessCellToUI({this, &MetaStorageView::ShowKinds});
    Bag().RegisterOnAddItemSuccessUIToCell({this, &MetaStorageView::Refresh});
    Bag().OnStorageOpenOrClose(true);
}

void MetaStorageView::OnHideStart() {
    BaseView::OnHideStart();
    surroundings->FaddedIn();
    // These have to name the same methods as in OnShowStart, or a closed view would go on
    // answering merges and changes of the bag.
    ItemUpgradeManager::Instance->DeregisterOnItemMerge({this, &MetaStorageView::OnMerge});
    Bag().DergisterOnAddItemSuccessCellToUI({this, &MetaStorageView::ShowKinds});
    Bag().DergisterOnAddItemSuccessUIToCell({this, &MetaStorageView::Refresh});
    Bag().OnStorageOpenOrClose(false);
}

void MetaStorageView::OnCloseButtonClick() {
    if (!IsHeldByLesson()) Hide();
}

void MetaStorageView::SetFaddIn(bool isFaddIn) {
    if (HideCalled()) return;  // it closes already
    isFaddIn ? fader->FaddedIn() : fader->FaddedOut();
}

// --- What it shows ---

void MetaStorageView::Refresh(int, int) {
    const int left = shown == kEverybody ? Bag().GetAllItemsCount() : Bag().GetSpecificItemCount(shown.value_or(0));
    // With two of a kind on view, taking one out redraws the places; taking the other leaves 0 and
    // leads back to the kinds.
    left > 0 ? ShowItemSubView(*shown) : ShowKinds();
}

void MetaStorageView::ShowKinds(int, int) {
    // Whoever comes from the places forgets the kind here, so that `shown` agrees with the list.
    shown.reset();
    Begin(*kinds, "Bag");
    const int all = Bag().GetAllItemsCount();
    empty->SetActive(all == 0);
    if (all > 0) kinds->Add<MetaStorageMainButtonSlot>().Show(kEverybody, all);
    for (auto& [id, count] : KindsBy(StorageButtonType(order->Value())))
        kinds->Add<MetaStorageMainButtonSlot>().Show(id, count);
    // Copied after the slots, so that it stands behind them.
    plusButton.Copy(&kinds->content->object);
}

void MetaStorageView::ShowItemSubView(int itemId) {
    shown = itemId;
    empty->SetActive(false);
    const auto& catalogue = *ResourceManager::Instance;
    Begin(*places, itemId == kEverybody ? "All" : catalogue.GetItemName(itemId, catalogue.GetItemMaxLevel(itemId)));
    // Everybody gets a button of his own: two of level 1 and one of level 3 make three. For a kind
    // that isn't asked for, the inner loop ends before its first step.
    for (auto& [id, levels] : Bag().AllItems())
        for (auto& [level, count] : levels)
            for (int i = 0; i < count && (id == itemId || itemId == kEverybody); ++i)
                places->Add<MetaStorageItemButtonSlot>().Show(id, level);
    // Free places follow even if only one kind is on view, since they belong to the whole bag.
    for (int i = 0; i < Bag().GetRemainSlotCount(); ++i) places->Add<MetaStorageItemButtonSlot>().ShowEmpty();
    plusButton.Copy(&places->content->object);
}

// Both lists start here. The choice of order goes with the kinds and the way back goes with the
// places, so exactly one of the lists and its control are switched on. The numbers count the whole
// bag, whichever kind is on view.
void MetaStorageView::Begin(ScrollList& list, const std::string& title) {
    titleText->SetTerm(title);
    storageText->text = Text(MergeLocalization::GetTranslate("Storage used"), " ", Bag().GetAllItemsCount(), "/",
                             Bag().TotalSlotCount());
    kinds->object.SetActive(&list == kinds.Get());
    order->object.SetActive(&list == kinds.Get());
    places->object.SetActive(&list == places.Get());
    back->SetActive(&list == places.Get());
    list.Clear();
    list.SetPosition({0, 1});
}

// --- Buttons ---

void MetaStorageView::OnOrder(int index) {
    // Stored at once, so that the next OnShowStart finds it.
    PlayerPrefbsHelper::SetInt(ORDER, index);
    ShowKinds();
}

void MetaStorageView::OnBackButtonClick() {
    if (!IsHeldByLesson()) ShowKinds();
}

void BagPlusButton::OnCreated() { price->Ask(Counted::Gems, Bag().GetSlotPlusGemPrice()); }

void BagPlusButton::OnPlusButtonClick() {
    if (!IsHeldByLesson()) Bag().AddSlot();
}

void MetaStorageMainButtonSlot::Show(int whose, int count) {
    itemId = whose;
    const bool isEverybody = itemId == MetaStorageView::kEverybody;
    object.name = isEverybody ? "ViewAll" : "Kind";
    countText->text = Text("x", count);
    itemNameText->SetTerm(isEverybody ? "All" : ResourceManager::Instance->GetItemName(itemId, 0));
    iconImage->picture = isEverybody ? Picture("bag") : ResourceManager::Instance->GetItemRender(itemId, 0);
    batchImage->object.SetActive(!isEverybody);
    // kEverybody is no item id and has no family to ask for, so its badge is hidden above and left
    // alone here.
    if (!isEverybody) batchImage->picture = badges.Get(Ask(&AnimalCategoryHelper::GetCatagaryById, itemId));
}

void MetaStorageMainButtonSlot::OnButtonClick() {
    // During a lesson only the button for everybody still works.
    if (itemId == MetaStorageView::kEverybody || !IsHeldByLesson())
        object.NeedAbove<MetaStorageView>().ShowItemSubView(itemId);
}

}  // namespace com::brenk::merge_game
