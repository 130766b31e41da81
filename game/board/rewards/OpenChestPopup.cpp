/*
 * Fills the windows around a chest: one asks before it is opened and shows what it may give, the
 * other lists its possible rewards with their counts and chances. Both fill themselves in a
 * callback handed to Show, and both draw animals through ShowSleepers. The first reads the item
 * itself and keeps the caller's action until the button is tapped; the second starts from an id
 * and a level, and adds its rows when the catalogue hands over the item's template.
 */
#include "game/board/rewards/OpenChestPopup.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/board/items/BaseItem.h"
#include "game/board/rewards/RewardData.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/ImageUIItem.h"

namespace com::brenk::merge_game {

REGISTER(OpenChestPopup)
REGISTER(FarewellView)
REGISTER(ChestRewardInfoPopup)

// --- Whether to open it ---

namespace {

// Gives each family its own copy of the template; a copy without a SleepersInChest stays in the
// row unfilled.
void ShowSleepers(GameObject& row, const Template& family, const std::vector<AnimalProbabilityConfig>& sleepers) {
    for (const auto& each : sleepers)
        if (auto* shown = family.Copy(&row).Get<SleepersInChest>()) shown->SetMetaChestRewards(each);
}

// An item that opens like a chest but is neither chest nor sack goes by its own name.
std::string TitleOf(const BaseItem& chest) {
    // The sack is tested first, so its title doesn't depend on the category it has.
    if (chest.MyItemID() == ItemIDConstant::CropBag) return MergeLocalization::GetTranslate("Open Sack");
    const bool isChest = Ask(&ItemRewardseparateHelper::GetItemCatagary, chest.MyItemID()) == ItemType::Chest;
    return isChest ? MergeLocalization::GetTranslate("Open Chest") : chest.Name();
}

}  // namespace

std::string OpenChestPopup::QuestionFor(const BaseItem& chest) const {
    if (chest.MyItemID() == ItemIDConstant::CropBag) return "Want to open this sack?";
    const auto* holds = chest.GetRewardData();
    // An item without reward data gets the plain chest question, as does one whose animal list is
    // empty.
    const bool hasSleepers = holds && !holds->GetanimalProbabilityConfig().empty();
    return hasSleepers ? "Open to get" : "Want to open this chest?";
}

std::string FarewellView::QuestionFor(const BaseItem& traveller) const {
    // The name is part of the text that is looked up for translation: a traveller named Owl gives
    // the key "Owl leaves".
    return ResourceManager::Instance->GetItemName(traveller.MyItemID(), traveller.Level()) + " leaves";
}

void OpenChestPopup::Show(const BaseItem& chest, Callback onOpen) {
    const auto* holds = chest.GetRewardData();
    const auto pictures = holds ? holds->GetRewardsSprites() : std::vector<Picture>();
    const auto sleepers = holds ? holds->GetanimalProbabilityConfig() : std::vector<AnimalProbabilityConfig>();
    // All that comes from the chest is read now and held by value, so the callback needs neither
    // the item nor its reward data when it runs.
    const auto fill = [=, this, picture = chest.Render(), title = TitleOf(chest), question = QuestionFor(chest)] {
        openAction = onOpen;
        mainItemImage->picture = picture;
        titleText->text = title;
        messageText->text = MergeLocalization::GetTranslate(question);
        // Pictures and sleepers share this parent, so it is cleared once, before either is added,
        // or those of an earlier showing would remain.
        itemPerant->DestroyChildren();
        for (const Picture& sprite : pictures)
            itemPrefab.Copy(itemPerant.Get()).NeedBelow<ImageUIItem>().SetSprite(sprite);
        ShowSleepers(*itemPerant, metaOpenChestRewards, sleepers);
    };
    Show({this, fill});
}

// One tap counts; the chest closes the window as it opens.
void OpenChestPopup::OnOpenButton() { std::exchange(openAction, nullptr)(); }

// --- What it can hold ---

namespace {

const char* TitleOf(RewardType type) {
    switch (type) {
        case RewardType::FIX:
            return "Fix Rewards";
        case RewardType::RANDOM:
            return "Random Rewards";
        case RewardType::UNLOCKITEM:
            return "Unlock Rewards";
        case RewardType::CHARACTERITEM:
            return "Character Rewards";
        case RewardType::EXTRAITEM:
        case RewardType::FIXDROPRANDOMREWARDFORSOURCES:
            return "Extra Rewards";
        case RewardType::DECORATIONITEM:
            return "Decoration Rewards";
        case RewardType::HARVESTBOOST:
            return "Harvest Rewards";
    }
    return "";
}

// At most two digits after the point, and none for nothing.
std::string Percent(float value) {
    // 33.333 is rounded to 33.33, printed as 33.330000 and cut to 33.33; 40 is printed as
    // 40.000000, cut to "40." and then loses its point. The cut stops at the point, so the zero of
    // 40 stays.
    std::string text = std::to_string(std::lround(value * 100) / 100.0);
    text.erase(text.find_last_not_of('0') + 1);
    if (text.ends_with('.')) text.pop_back();
    return text + "%";
}

}  // namespace

void ChestRewardInfoPopup::Show(int itemId, int itemLevel) {
    Show({this, [=, this] { Fill(itemId, itemLevel); }});
}

void ChestRewardInfoPopup::Fill(int itemId, int itemLevel) {
    const auto& catalogue = *ResourceManager::Instance;
    titleText->text = catalogue.TranslatedName(itemId, itemLevel);
    contentIcon->picture = catalogue.GetItemRender(itemId, itemLevel);
    // The old rows go before the template is asked for, so an item without reward data shows its
    // name and picture over an empty list.
    containers->Clear();
    const auto show = [this](Template chest) {
        const auto* item = chest.Get<BaseItem>();
        if (!item || !item->GetRewardData()) return;
        for (const auto& [type, config] : item->GetRewardData()->GetRewardProbability())
            if (!config.RewardWithProbabilities().empty()) AddContainer(type, config);
        AddSleepers(item->GetRewardData()->GetanimalProbabilityConfig());
    };
    ResourceManager::Instance->GetItem(itemId, itemLevel, {this, show});
}

void ChestRewardInfoPopup::AddContainer(RewardType type, const RewardProbabilityConfig& config) {
    GameObject& row = containers->Add();
    const int fewest = config.GetMinRange(), most = config.GetMaxRange();
    // A fixed count stands alone, as "3", and a range shows both ends, as "2 - 4".
    const std::string count = fewest == most ? Text(most) : Text(fewest, " - ", most);
    row.NeedBelow<Label>().text = Text(MergeLocalization::GetTranslate(TitleOf(type)), ": ", count);
    for (const RewardWithProbability& reward : config.RewardWithProbabilities()) {
        GameObject& cell = itemUiPrefab.Copy(row.Child("Items"));
        cell.NeedBelow<Image>().picture = reward.rewardConfig.GetRewardSprite();
        cell.NeedBelow<Label>().text = Percent(reward.probablityInPercentage);
    }
}

void ChestRewardInfoPopup::AddSleepers(const std::vector<AnimalProbabilityConfig>& families) {
    // Without families the heading would stand over an empty row.
    if (families.empty()) return;
    GameObject& row = containers->Add();
    row.NeedBelow<Label>().text = MergeLocalization::GetTranslate("Open to get");
    ShowSleepers(*row.Child("Items"), metaOpenChestRewards, families);
}

}  // namespace com::brenk::merge_game
