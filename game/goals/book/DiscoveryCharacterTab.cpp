/*
 * Shows the heroes as a list of heads, with all about the chosen one beside it. The small
 * functions at the top decide from the two managers whether a hero is boxed, has a present or may
 * be known, and heads, info and bookmark all rely on them, so they agree. A click on a head first
 * claims what waits there and then selects it, which fills the info anew. Extra characters have no
 * box, no present and no pieces here.
 */
#include "game/goals/book/DiscoveryCharacterTab.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/popups/PopupTexts.h"
#include "game/goals/story/DailogueCharacterView.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryCharacterItem)
REGISTER(DiscoveryCharacterItemInfo)
REGISTER(DiscoveryCharacterTab)

namespace {

constexpr int kCoinsForHero = 2;

// None on a board without heroes.
const OrderedMap<int, CharacterDiscoveryConfig>& Heroes() {
    // The function returns a reference, so the empty map has to outlive the call.
    static const OrderedMap<int, CharacterDiscoveryConfig> kNone;
    const auto* heroes = CharacterManager::Instance.Get();
    return heroes ? heroes->DiscoveryConfigs() : kNone;
}

DiscoveryManager& Book() { return *DiscoveryManager::Instance; }
// Needs a CharacterManager. The heroes come from Heroes(), which is empty without one, so loops
// over them never get here then.
int PiecesOf(const CharacterDiscoveryConfig& hero) {
    return CharacterManager::Instance->GetCharacterItemID(hero.level);
}

bool IsInBox(const CharacterDiscoveryConfig& hero) {
    return !hero.isExtraCharacter && !Book().IsItemClaimed(hero.unlockItemId, hero.level);
}

bool HasPresent(const CharacterDiscoveryConfig& hero) {
    // Either the hero himself is still boxed, or something of the chain of his pieces is waiting
    // to be fetched.
    return IsInBox(hero) || (!hero.isExtraCharacter && Book().unClaimedItem.Has(PiecesOf(hero)));
}

// Whether the player can know of him: some piece was made, or he comes next.
bool IsExpected(const CharacterDiscoveryConfig& hero) {
    const auto& heroes = *CharacterManager::Instance;
    return !hero.isExtraCharacter && (hero.IsCharacterDiscovered() || heroes.IsCharacterItemDiscovered(hero.level) ||
                                      heroes.IsAllAboveCharacterUnlock(hero.level));
}

}  // namespace

// --- A head ---

void DiscoveryCharacterItem::SetCharacterInfoUI(const CharacterDiscoveryConfig& character) {
    // Kept first, because SetNotificationIcon below reads the stored hero and not the parameter.
    characterDiscoveryConfig = character;
    const bool isHere = character.IsCharacterDiscovered();
    itemRender->picture = character.sprite;
    itemRender->material = isHere ? nullptr : grayScaleUI;
    itemRender->color = isHere ? Color::White : sleepingColor;
    // Head and box are never shown together here; the burst switches the head on again.
    itemRender->object.SetActive(!IsInBox(character));
    boxIconImage->Show(IsInBox(character));
    // An extra character never has pieces, so he keeps his question mark until he is here. For
    // others a single discovered piece removes it, and the gray head remains.
    const bool hasPieces =
        !character.isExtraCharacter && CharacterManager::Instance->IsCharacterItemDiscovered(character.level);
    questionMark->SetActive(!isHere && !hasPieces);
    SetNotificationIcon();
}

void DiscoveryCharacterItem::SetAsSelected(bool isSelected) {
    frame->SetActive(isSelected);
    ScaleTo(this, isSelected ? 1.1f : 1, isSelected ? 0.3f : 0.2f);
}

bool DiscoveryCharacterItem::SetNotificationIcon() {
    notifyIcon->SetActive(HasPresent(characterDiscoveryConfig));
    return notifyIcon->IsActive();
}

void DiscoveryCharacterItem::OnItemClick() {
    // Claiming comes before selecting, so that the info is drawn from what is left after it. A
    // head without a present is selected all the same.
    if (Claim(*this)) boxIconImage->StartBlastBoxAnimation(itemRender);
    object.NeedAbove<DiscoveryCharacterTab>().Select(*this);
}

bool DiscoveryCharacterItem::DoesPresentWait() const { return IsInBox(characterDiscoveryConfig); }

// A hero's box also holds what the player has yet to fetch for the pieces that led to him.
UnlockRewardsConfig DiscoveryCharacterItem::Present() const {
    // Two unclaimed pieces worth 1 and 3 coins make 2 + 1 + 3 = 6. If the chain isn't found, only
    // the hero's own 2 remain.
    UnlockRewardsConfig all{.coins = kCoinsForHero};
    if (const auto pieces = DiscoveryUiConfig::OfChain(PiecesOf(characterDiscoveryConfig)))
        for (const DiscoveryUiItemConfig& piece : pieces->itemConfigs)
            if (!Book().IsItemClaimed(piece.itemId, piece.itemLevel)) all.coins += piece.Coins();
    return all;
}

void DiscoveryCharacterItem::RememberClaim() {
    Book().AddRewardClaim(characterDiscoveryConfig.unlockItemId, characterDiscoveryConfig.level);
    // Present() has paid for the pieces too, so they leave the unclaimed ones together with the
    // hero. Otherwise HasPresent would still report him.
    Book().RemoveAllFromUnClaimItem(PiecesOf(characterDiscoveryConfig));
}

// --- All about a hero ---

void DiscoveryCharacterItemInfo::SetItemInfo(const CharacterDiscoveryConfig& character) {
    // ShowPerson and GenerateCharacterItems work from this copy, so it has to be set before them.
    characterDiscoveryConfig = character;
    const bool isHere = character.IsCharacterDiscovered();
    ShowPerson();
    characterName->SetTerm(isHere ? character.name : LocalizationKeyConstant::UNKNOWN);
    characterDiscription->SetTerm(isHere ? character.story : LocalizationKeyConstant::KEEP_PLAYING);
    // Only a hero who is here has both a story and pieces to switch between.
    swapButtonObj->SetActive(isHere && !character.isExtraCharacter);
    GenerateCharacterItems();
    // The pieces open first for an expected hero who is missing or still has a present. For one
    // who is here with nothing to fetch it is the story, and for an unknown one the call to keep
    // playing.
    ShowPieces(IsExpected(character) && (!isHere || HasPresent(character)));
}

void DiscoveryCharacterItemInfo::ShowPerson() {
    const bool isHere = characterDiscoveryConfig.IsCharacterDiscovered();
    // The figure of the hero shown before would otherwise stay beside the new one.
    characterParent->DestroyChildren();
    const auto* person = DailogueCharacterView::Place(characterDiscoveryConfig.figure, *characterParent,
                                                      CharacterPosition::Left, isHere ? "Cheer" : "Idle");
    if (!person || isHere) return;
    // Not each figure needs to have such a child, hence the check.
    if (GameObject* onTheGround = person->object.Child("Shadow")) onTheGround->SetActive(false);
    for (Image* part : person->object.GetAllBelow<Image>()) {
        part->material = grayScaleUI;
        part->color = sleepingColor;
    }
}

// As long as the player can't know of a hero, his pieces stay a secret.
void DiscoveryCharacterItemInfo::GenerateCharacterItems() {
    const auto pieces =
        IsExpected(characterDiscoveryConfig) ? DiscoveryUiConfig::OfChain(PiecesOf(characterDiscoveryConfig)) : nullptr;
    // An empty page is passed on purpose, since ShowThings removes the pieces of the hero shown
    // before.
    ShowThings(pieces ? *pieces : DiscoveryUiConfig(), *itemParent, itemInfo);
}

// Pieces and text take turns: exactly one of them is switched on.
void DiscoveryCharacterItemInfo::ShowPieces(bool isShown) {
    itemParent->object.SetActive(isShown);
    characterDiscription->object.SetActive(!isShown);
}

void DiscoveryCharacterItemInfo::OnSWapButtonClick() { ShowPieces(!itemParent->object.IsActive()); }

// --- All heroes ---

bool DiscoveryCharacterTab::IsItemsLoaded() const { return !Heroes().empty(); }

void DiscoveryCharacterTab::OnActivated() {
    characterItems->Clear();
    for (auto& [level, hero] : Heroes()) characterItems->Add<DiscoveryCharacterItem>().SetCharacterInfoUI(hero);
    // Chosen from the heads just made, so the list has to be filled first. Without heroes nothing
    // is selected.
    if (auto* first = FirstToShow()) Select(*first);
}

// The first hero with a present, else the one who comes next.
DiscoveryCharacterItem* DiscoveryCharacterTab::FirstToShow() const {
    const auto all = characterItems->object.GetAllBelow<DiscoveryCharacterItem>();
    const auto with = [&](auto&& what) { return std::ranges::find_if(all, what); };
    auto first = with([](auto* item) { return HasPresent(item->Character()); });
    if (first == all.end())
        first = with([](auto* item) {
            return !item->Character().isExtraCharacter && !item->Character().IsCharacterDiscovered();
        });
    // Reached when no present waits and each hero but the extra ones is here: then it is simply
    // the first head, or null for an empty list.
    if (first == all.end()) first = all.begin();
    return first == all.end() ? nullptr : *first;
}

void DiscoveryCharacterTab::Select(DiscoveryCharacterItem& chosen) {
    for (auto* item : characterItems->object.GetAllBelow<DiscoveryCharacterItem>())
        item->SetAsSelected(item == &chosen);
    discoveryCharacterItemInfo->SetItemInfo(chosen.Character());
}

void DiscoveryCharacterTab::SetNotification() {
    for (auto* item : characterItems->object.GetAllBelow<DiscoveryCharacterItem>()) item->SetNotificationIcon();
    // Asks the heroes and not the heads, because heads are made only when the tab is activated,
    // while the bookmark must be right before that.
    notificationIcon->SetActive(std::ranges::any_of(Heroes(), [](auto& entry) { return HasPresent(entry.second); }));
}

}  // namespace com::brenk::merge_game
