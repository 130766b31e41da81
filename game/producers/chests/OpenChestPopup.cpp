/*
 * Runs two windows about chests: one asks whether to open a chest and calls back with the answer,
 * the other lists what it can hold with the chances. Both fill themselves in a callback given to
 * the base view and clear old contents first, since the same window serves one chest after
 * another. The second gets its chest from the catalogue through a further callback, then adds one
 * row for each kind of reward.
 */
#include "game/producers/chests/OpenChestPopup.h"

#include "game/board/items/BaseItem.h"
#include "game/board/rewards/RewardData.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/ImageUIItem.h"

namespace com::brenk::merge_game {

REGISTER(OpenChestPopup)
REGISTER(ChestRewardInfoPopup)

// --- Whether to open it ---

void OpenChestPopup::Show(const Picture& mainSprite, const std::vector<Picture>& itemSprite, Callback onOpen,
                          Callback onCancel, int ItemID) {
    const auto fill = [=, this] {
        openButton->isInteractable = true;
        openAction = onOpen;
        cancelAction = onCancel;
        mainItemImage->picture = mainSprite;
        const bool isSack = ItemID == ItemIDConstant::CropBag;
        titleText->text = MergeLocalization::GetTranslate(isSack ? "Open Sack" : "Open Chest");
        messageText->text =
            MergeLocalization::GetTranslate(isSack ? "Want to open this sack?" : "Want to open this chest?");
        itemPerant->DestroyChildren();
        for (const Picture& sprite : itemSprite)
            itemPrefab.Copy(itemPerant.Get()).NeedBelow<ImageUIItem>().SetSprite(sprite);
    };
    Show({this, fill});
}

// Once only; what opens closes the window.
void OpenChestPopup::OnOpenButton() {
    // The exchange switches the button off and tells whether it was on, so a second tap does
    // nothing. The next Show switches it on again.
    if (!std::exchange(openButton->isInteractable, false)) return;
    openAction();
}

void OpenChestPopup::OnCancelButton() {
    Hide();
    // The callback is taken out of the field before it runs, so if it shows this window again, the
    // new cancelAction isn't wiped afterwards.
    std::exchange(cancelAction, {})();
}

// --- What it can hold ---

namespace {

// The English titles are also the keys for translation.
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
    // Rounds to hundredths, then cuts the zeros that to_string adds. 12.5 becomes 12.500000 and
    // then 12.5%; 20 becomes 20.000000, then "20." and 20%. The point stops the cut, so zeros
    // before it stay.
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
    containers->Clear();
    const auto show = [this](Template chest) {
        const auto* item = chest.Get<BaseItem>();
        // A chest without reward data leaves the list empty below its title and picture, and a
        // kind with no possible rewards gets no row.
        if (!item || !item->GetRewardData()) return;
        for (const auto& [type, config] : item->GetRewardData()->GetRewardProbability())
            if (!config.RewardWithProbabilities().empty()) AddContainer(type, config);
    };
    ResourceManager::Instance->GetItem(itemId, itemLevel, {this, show});
}

void ChestRewardInfoPopup::AddContainer(RewardType type, const RewardProbabilityConfig& config) {
    GameObject& row = containers->Add();
    const int fewest = config.GetMinRange(), most = config.GetMaxRange();
    // A range of 2 to 4 reads "2 - 4", and one of 3 to 3 just "3".
    const std::string count = fewest == most ? Text(most) : Text(fewest, " - ", most);
    row.NeedBelow<Label>().text = Text(MergeLocalization::GetTranslate(TitleOf(type)), ": ", count);
    for (const RewardWithProbability& reward : config.RewardWithProbabilities()) {
        GameObject& cell = itemUiPrefab.Copy(row.Child("Items"));
        cell.NeedBelow<Image>().picture = reward.rewardConfig.GetRewardSprite();
        cell.NeedBelow<Label>().text = Percent(reward.probablityInPercentage);
    }
}

}  // namespace com::brenk::merge_game
