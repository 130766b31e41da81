#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class QuestUIItem;
struct QuestConfig;

// The quests at the edge of the screen. The newest one stands on top, and is the last one in the list. A phone held
// upright has room for three: there those come first that are nearest to being done.
class QuestColumn : public Manager<QuestColumn> {
public:
    void AddNewQuest(const std::shared_ptr<QuestConfig>& questConfig);
    void RemoveQuest(const QuestConfig& questConfig);
    QuestUIItem* GetQuestUiItem(const QuestConfig& questConfig) const;
    std::shared_ptr<QuestConfig> GetLastQuestItem() const;

    void Arrange();  // after something was done for a quest

    void OnStarted() override;
    void OnFrame() override;

    FIELDS_OF(Manager<QuestColumn>, questItemPrefab, questBackground)

private:
    QuestUIItem& MakeQuestItem(const std::shared_ptr<QuestConfig>& questConfig);
    bool IsListed(const std::shared_ptr<QuestConfig>& questConfig) const;
    void SetQuestBackGround();

    Template questItemPrefab;
    Ref<GameObject> questBackground;  // holds them
    std::vector<Ref<QuestUIItem>> questUiItems;
    bool isHigh = false;  // the window
};

}  // namespace com::brenk::merge_game
