/*
 * Fills and closes the windows that tell of a quest: a new one, one under way, and one that is
 * done. QuestView::Show hands a fill step to BaseView, and that step sets the shared questConfig
 * before OnShow writes the labels, so each OnShow override calls its parent first and then adds or
 * replaces texts. Windows that end in a flight empty questConfig as they close. ShowFinished picks
 * the window for a finished quest, or settles reward and column itself.
 */
#include "game/goals/quests/QuestViews.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/discovery/WayToItem.h"
#include "game/board/find/FindAction.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/ItemSlot.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/quests/QuestUIItem.h"
#include "game/goals/story/DailogueCharacterView.h"
#include "game/presentation/effects/Give.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(NewQuestView)
REGISTER(QuestInfoView)
REGISTER(QuestComplateView)
REGISTER(CharacterUnlockView)
REGISTER(CastleUnlockView)

// --- What all have in common ---

void QuestView::Show(const Quest& quest) {
    // The quest is captured by value and stored only when this step runs, as the window may have
    // to wait for its turn. Until then questConfig still belongs to the showing before.
    const auto fill = [=, this] {
        questConfig = quest;
        OnShow();
    };
    Show({this, fill});
}

void QuestView::OnShow() {
    questIcon->picture = questConfig->GetQuestIcon();
    questTitle->text = questConfig->Title();
    rewardText->text = questConfig->reward.GetRewardString();
    if (!promise.empty()) rewardText->text = MergeLocalization::GetTranslate(promise) + " " + rewardText->text;
}

// --- A new one ---

void NewQuestView::OnShow() {
    QuestView::OnShow();
    SoundManager::Play(SFXType::Quest);
    // A count is shown only above one: a target of 5 gives "x5", a target of 1 leaves the label
    // empty.
    targetText->text = questConfig->targetCount > 1 ? Text("x", questConfig->targetCount) : "";
    detailText->text = questConfig->Description();
}

void NewQuestView::OnShowStart() {
    QuestView::OnShowStart();
    // The place in the column is told to expect the picture that OnHideStart will send. Without a
    // quest or a place nothing is prepared.
    if (auto* place = questConfig ? Ask(&QuestColumn::GetQuestUiItem, *questConfig) : nullptr) place->AwaitPicture();
}

void NewQuestView::OnHideStart() {
    QuestView::OnHideStart();
    // Emptying questConfig makes IsAbout false as soon as closing starts, and a second call finds
    // no quest and sends no second picture. The local copy keeps the quest alive for the flight.
    const Quest quest = std::exchange(questConfig, nullptr);
    auto* place = quest ? Ask(&QuestColumn::GetQuestUiItem, *quest) : nullptr;
    auto* flights = GameplayUIManager::Find<VFXView>();
    if (place && flights) flights->questAnimation->UIStartAnimation(*questIcon, quest->GetQuestIcon(), place->object);
}

// --- One that is under way ---

void QuestInfoView::OnShow() {
    QuestView::OnShow();
    // A quest for which the manager has no data any more counts as done.
    const bool isDone = !Ask(&QuestManager::GetQuestData, questConfig->questID);
    countText->text = QuestManager::ProgressOf(*questConfig);
    // This must be set before ShowSteps, which may append to it.
    detailText->text = questConfig->Description();
    findButton->SetActive(!isDone && !questConfig->findActions.empty());
    ShowSteps(isDone);
}

// What leads to a thing, a building or a hero, and that itself. What was made before is made once more.
void QuestInfoView::ShowSteps(bool isDone) {
    const QuestConfig& wish = *questConfig;
    const bool isHero = wish.questType == QuestType::Character;
    const bool isBuilding = wish.madeOf != ItemIDConstant::None;
    // A single thing gets its chain shown. Several pieces, or a thing meant for a building, don't
    // count here.
    const bool isThing = wish.questType == QuestType::Item && wish.targetCount == 1 && !wish.IsForBuilding();
    itemContainer->SetActive(isHero || isBuilding || isThing);
    if (!itemContainer->IsActive()) return;
    // The order decides when more than one case holds: hero before building before thing. For a
    // hero, itemLevel says which one.
    const int chain = isHero       ? Ask(&CharacterManager::GetCharacterItemID, wish.itemLevel)
                      : isBuilding ? wish.madeOf
                                   : wish.itemID;
    // A wanted thing is itself a level of the chain, so the way stops one short: for level 5 it
    // ends at 4, and the goal follows as a slot of its own. Heroes and buildings stand outside the
    // chain, which is therefore shown up to its highest level.
    const int last = isThing ? wish.itemLevel - 1 : ResourceManager::Instance->GetItemMaxLevel(chain);
    ShowWayTo(chain, last, *itemContainer, itemInfo);
    // Copied after the steps, so that the goal stands at their end.
    auto& goal = itemInfo.Copy(&*itemContainer).Need<ItemSlot>();
    goal.Show(isDone ? SlotState::Done : SlotState::Wanted, wish.GetQuestIcon());
    if (isThing && !isDone && Ask(&DiscoveryManager::IsItemDiscovered, wish.itemID, wish.itemLevel))
        detailText->text += " " + MergeLocalization::GetTranslate("Once more");
}

void QuestInfoView::OnFindButton() {
    // Tried in this order, each only if the one before found nothing: the quest's own ways, then
    // land that holds the item, then the general hints.
    if (!Find(questConfig->findActions) && !FindLandWith(questConfig->itemID)) ShowWay(otherwise);
}

// --- One that is done ---

void QuestComplateView::OnShow() {
    QuestView::OnShow();
    SoundManager::Play(Sound());
    Tell(&QuestColumn::RemoveQuest, *questConfig);
    // RemoveQuest above has also taken away the place of a quest that has since begun again, so
    // that one is added anew.
    const bool isBackAlready = Ask(&QuestManager::GetQuestData, questConfig->questID);  // while this window waited
    if (isBackAlready) Tell(&QuestColumn::AddNewQuest, questConfig);
}

void QuestComplateView::Hide() {
    // The exchange lets the reward fly only once, even if Hide is called again. The flight starts
    // from the label, so it is sent before the window closes.
    if (questConfig) Fly(std::exchange(questConfig, nullptr)->reward, rewardText->object);
    BaseView::Hide();
}

void CharacterUnlockView::OnShow() {
    // Comes first, since the title it writes is replaced by the hero's name below.
    QuestComplateView::OnShow();
    const int level = questConfig->itemLevel;
    const std::string name = ResourceManager::Instance->GetItemName(ItemIDConstant::Character, level);
    questTitle->text = MergeLocalization::GetTranslate(name);
    CharacterDescriptionText->text = MergeLocalization::GetTranslate(name + " story");
    // The window is used again for the next hero, so the figure of the last one has to go.
    characterParent->DestroyChildren();
    if (const auto* hero = Ask(&CharacterManager::GetCharacterDiscoveryConfig, level))
        DailogueCharacterView::Place(hero->figure, *characterParent, CharacterPosition::Right, "Cheer");
}

// With a window, QuestComplateView::OnShow takes the quest out of the column. Without one, be it
// by the quest's choice or because none was found, that is done here at the end, after the reward
// has flown from the quest's place.
void ShowFinished(const Quest& quest) {
    QuestComplateView* view = nullptr;
    switch (quest->questViewType) {
        case QuestViewType::CompleteView:
            view = GameplayUIManager::Find<QuestComplateView>();
            break;
        case QuestViewType::CharacterUnlockView:
            view = GameplayUIManager::Find<CharacterUnlockView>();
            break;
        case QuestViewType::CastleUnlockView:
            view = GameplayUIManager::Find<CastleUnlockView>();
            break;
        case QuestViewType::None:
            if (auto* place = Ask(&QuestColumn::GetQuestUiItem, *quest)) Fly(quest->reward, place->object);
            break;
    }
    if (view)
        view->Show(quest);
    else
        Tell(&QuestColumn::RemoveQuest, *quest);
}

namespace {

// Shows a window in place of a quest's.
class OpenViewActionQuest : public FindAction {
public:
    std::string viewType;
    bool FindTask() override {
        // The quest's window is told to close before the other one opens. The true below reports
        // the task as found.
        Tell(&GameplayUIManager::HideView<QuestInfoView>);
        GameplayUIManager::Instance->OpenView(viewType);
        return true;
    }
    FIELDS_OF(FindAction, viewType)
};
REGISTER_KIND(OpenViewActionQuest, FindAction)

}  // namespace

}  // namespace com::brenk::merge_game
