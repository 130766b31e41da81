/*
 * Keeps the column of running quests: it takes them from the `QuestManager` at the start, adds and
 * removes them later, and puts them in order. `questUiItems` holds them from the oldest to the
 * newest, whatever the screen shows. The order on the screen is made from that list by moving one
 * item after another to the front.
 */
#include "game/goals/quests/QuestColumn.h"

#include "game/goals/quests/QuestConfig.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/quests/QuestUIItem.h"

namespace com::brenk::merge_game {

REGISTER(QuestColumn)

namespace {

float PartDone(const Ref<QuestUIItem>& item) {
    const QuestConfig& quest = *item->questConfig;
    // `count` is what is left to do, so 1 left of 4 gives 0.75. A quest without a record counts as
    // done, and a target of 0 is taken as 1 to avoid dividing by zero.
    const QuestSaveDataConfig* saved = Ask(&QuestManager::GetQuestData, quest.questID);
    return saved ? 1 - float(saved->count) / float(std::max(quest.targetCount, 1)) : 1;
}

}  // namespace

void QuestColumn::OnStarted() {
    if (const auto* quests = QuestManager::Instance.Get())
        for (const auto& questConfig : quests->CurrentQuestConfig())
            if (!IsListed(questConfig)) MakeQuestItem(questConfig);
    SetQuestBackGround();
}

void QuestColumn::OnFrame() {
    const bool isHighNow = Screen::Size().y > Screen::Size().x;
    // Stores the new shape and compares it with the old in one step, so the column is arranged
    // when the window turns, not on each frame.
    if (std::exchange(isHigh, isHighNow) != isHighNow) Arrange();
}

void QuestColumn::Arrange() {
    // A copy is sorted, because `GetLastQuestItem` relies on the newest being last in
    // `questUiItems`.
    auto fromBottom = questUiItems;
    if (isHigh) std::ranges::stable_sort(fromBottom, {}, PartDone);
    // Whoever is moved last ends on top: parts of 0.2, 0.5 and 0.9 leave 0.9 there. In a wide
    // window the list is unsorted, which puts the newest on top.
    for (const Ref<QuestUIItem>& item : fromBottom) item->object.SetAsFirstSibling();
}

void QuestColumn::AddNewQuest(const std::shared_ptr<QuestConfig>& questConfig) {
    if (!questConfig) return LogError("questConfig is null");
    if (IsListed(questConfig)) return;
    QuestUIItem& item = MakeQuestItem(questConfig);
    item.object.SetLocalScale(vec3(0));
    ScaleTo(&item, 1, 0.45f).With(Ease::OutCubic);
    SetQuestBackGround();
    // Scrolls to where the new item was put. It stays there until the next `Arrange`, even in a
    // high window.
    object.Get<ScrollView>()->SetPosition({0, 1});
}

QuestUIItem& QuestColumn::MakeQuestItem(const std::shared_ptr<QuestConfig>& questConfig) {
    auto& item = *questItemPrefab.Copy(questBackground.Get()).Get<QuestUIItem>();
    item.SetDetail(questConfig);
    // This and the next line belong together: first on the screen, last in the list.
    item.object.SetAsFirstSibling();
    questUiItems.push_back(item);
    return item;
}

bool QuestColumn::IsListed(const std::shared_ptr<QuestConfig>& questConfig) const {
    // Compares the objects and not their ids, unlike `GetQuestUiItem`.
    return std::ranges::any_of(questUiItems, [&](auto& item) { return item->questConfig == questConfig; });
}

void QuestColumn::RemoveQuest(const QuestConfig& questConfig) {
    // Several items may share an id, hence the loop. The item must leave the list within it, or
    // the search would find the same one again.
    while (QuestUIItem* item = GetQuestUiItem(questConfig)) {
        std::erase(questUiItems, item);
        item->object.SetActive(false);
        item->object.Destroy();
    }
}

QuestUIItem* QuestColumn::GetQuestUiItem(const QuestConfig& questConfig) const {
    for (const Ref<QuestUIItem>& item : questUiItems)
        if (item->questConfig->questID == questConfig.questID) return item.Get();
    return nullptr;
}

std::shared_ptr<QuestConfig> QuestColumn::GetLastQuestItem() const {
    return questUiItems.empty() ? nullptr : questUiItems.back()->questConfig;
}

void QuestColumn::SetQuestBackGround() {
    const bool isAnyThere = !questUiItems.empty();
    questBackground->SetActive(isAnyThere);
    object.Get<ScrollView>()->movement = isAnyThere ? ScrollMovement::Elastic : ScrollMovement::Clamped;
}

}  // namespace com::brenk::merge_game
