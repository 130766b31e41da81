/*
 * Runs the window for swaps, from the choice of an animal on the left, through the choice of one
 * it fetches on the right, to the trade. Both lists use the same slot, whose click ends in Choose.
 * `leaves` and `comes` point to slots in these lists, so they are reset whenever their list is
 * filled anew. The button works only while somebody is chosen on the right, which in turn needs a
 * choice on the left.
 */
#include "game/meta/trading/AnimalTradeView.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/meta/animals/AnimalCategoryHelper.h"

namespace com::brenk::merge_game {

REGISTER(TradeItemButtonSlot)
REGISTER(AnimalTradeConfirmationView)
REGISTER(AnimalTradeView)

// --- An animal ---

void TradeItemButtonSlot::SetDetails(const AnimalsOfKind& animals) {
    shown = animals;
    iconImage->picture = ResourceManager::Instance->GetItemRender(shown.kind.itemId, shown.kind.level);
    itemCountText->text = Text("x", animals.count);
    Select(false);
}

void TradeItemButtonSlot::OnButtonClick() { object.NeedAbove<AnimalTradeView>().Choose(*this); }

// --- The window ---

void AnimalTradeView::Init() {
    BaseView::Init();
    filter->Init(false);
}

void AnimalTradeView::OnShowStart() {
    BaseView::OnShowStart();
    OnFilterButtonClick(int(AnimalTradeButtonType::All));
}

void AnimalTradeView::OnHideStart() {
    BaseView::OnHideStart();
    visit->Leave();
}

void AnimalTradeView::OnFilterButtonClick(int type) {
    filter->SetDefaultTab(type);
    // The number is the value of the enum: 0 offers all, 1 the common ones, 2 the rare ones.
    shown = AnimalTradeButtonType(type);
    SetSlots();
}

void AnimalTradeView::SetSlots() {
    animalTradeSlot->Clear();
    const auto add = [this](AnimalCategory family) {
        for (const auto& animals : Ask(&AnimalTradeManager::GetAllMaxLeveltem, family))
            animalTradeSlot->Add<TradeItemButtonSlot>().SetDetails(animals);
    };
    // Each test leaves out the other filter, so that All passes both and shows plants before
    // birds.
    if (shown != AnimalTradeButtonType::Rare) add(AnimalCategory::Botany);
    if (shown != AnimalTradeButtonType::Common) add(AnimalCategory::Bird);
    // The slot it pointed to went with the old list. Without a choice on the left, the right side
    // is emptied too.
    leaves = nullptr;
    SetReceiveSlots({});
}

// Plants fetch birds, and birds fetch beasts.
std::optional<AnimalCategory> AnimalTradeView::FamilyFetched() const {
    if (!leaves) return {};
    // The left side offers just two families, so whoever isn't a plant is a bird here.
    const auto family = Ask(&AnimalCategoryHelper::GetCatagaryById, leaves->Animals().kind.itemId);
    return family == AnimalCategory::Botany ? AnimalCategory::Bird : AnimalCategory::Beast;
}

void AnimalTradeView::SetReceiveSlots(std::optional<AnimalCategory> family) {
    // The choice goes before its slot does, and the button is locked with it.
    comes = nullptr;
    tradeButton->isInteractable = false;
    receiveSlotInfo->SetActive(!family);
    animalRecieveSlot->object.SetActive(family.has_value());
    animalRecieveSlot->Clear();
    if (!family) return;
    for (const auto& animals : Ask(&AnimalTradeManager::GetAllRecieveItem, *family))
        animalRecieveSlot->Add<TradeItemButtonSlot>().SetDetails(animals);
}

// --- A swap ---

// Whoever is tapped again isn't chosen any more.
void AnimalTradeView::Mark(Ref<TradeItemButtonSlot>& chosen, TradeItemButtonSlot& tapped) {
    // The old tick goes first, so a second tap on the same slot leaves none, while a tap on
    // another moves it.
    if (chosen) chosen->Select(false);
    chosen = chosen == &tapped ? nullptr : &tapped;
    if (chosen) chosen->Select(true);
}

void AnimalTradeView::Choose(TradeItemButtonSlot& animal) {
    // The list that a slot lies in tells which side was tapped.
    if (&animal.object.NeedAbove<ScrollList>() == animalRecieveSlot) {
        Mark(comes, animal);
        tradeButton->isInteractable = bool(comes);
        return;
    }
    // From one plant to another the right side stays, along with the choice made there. From a
    // plant to a bird, or to nobody, it is filled anew.
    const auto before = FamilyFetched();
    Mark(leaves, animal);
    if (FamilyFetched() != before) SetReceiveSlots(FamilyFetched());
}

void AnimalTradeView::OnTradeButtonClick() {
    if (!leaves || !comes) return;
    const ItemIdAndLevelConfig& kind = leaves->Animals().kind;
    auto* question = GameplayUIManager::Find<AnimalTradeConfirmationView>();
    // Asks only about the very last one. With five left, or without a window for the question, the
    // trade goes ahead at once.
    if (!question || Ask(&AnimalTradeManager::CountOf, kind) != 1) return Trade();
    question->Show(kind.itemId, kind.level, {this, &AnimalTradeView::Trade});
}

// One animal leaves, and those that it fetches are saved in the same moment. One that has gone meanwhile fetches none.
void AnimalTradeView::Trade() {
    // Checked again, because the answer to the question may come after the lists have changed.
    if (!leaves || !comes) return;
    // These refer into the chosen slot, so they have to be used before SetSlots clears the lists.
    const auto& [kind, count] = comes->Animals();
    if (Ask(&AnimalTradeManager::RemoveItem, leaves->Animals().kind))
        visit->Add(Rewards(size_t(count), RewardConfig{kind.itemId, kind.level}), *comes);
    // Done even if nobody left, so that counts and choices match the stock again.
    SetSlots();
}

}  // namespace com::brenk::merge_game
