#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/tutorial/OnScreen.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialThings.h"
#include "game/goals/tutorial/TutorialView.h"
#include "game/presentation/effects/Give.h"

// What steps do with windows, quests and saved games.

namespace com::brenk::merge_game {
namespace {

// Opens a window, or closes it.
class ViewActiveDeActiveThing : public TutorialThings {
public:
    const ComponentClass* view = nullptr;
    bool showView = false;
    void Active() override {
        BaseView* found = GameplayUIManager::Instance->FindView(view);
        if (!found) return;
        if (showView)
            found->Show();
        else if (found->IsActive())
            found->Hide();
    }
    FIELDS_OF(TutorialThings, view, showView)
};
REGISTER_KIND(ViewActiveDeActiveThing, TutorialThings)

// Closes all windows but those that wait for their turn, when the step begins or when it ends.
class AllViewHideThing : public TutorialThings {
public:
    bool onActive = false;
    void Active() override {
        if (onActive) BaseView::HideUnmanaged();
    }
    void Deactive() override {
        if (!onActive) BaseView::HideUnmanaged();
    }
    FIELDS_OF(TutorialThings, onActive)
};
REGISTER_KIND(AllViewHideThing, TutorialThings)

// Switches things on the screen on and off, perhaps only as long as the step takes.
class GameObjectActiveDeactive : public TutorialThings {
public:
    struct SetActiveConfig {
        OnScreen object;
        bool active = false;
        FIELDS(object, active)
    };
    bool resetOnSetpOver = false;
    std::vector<SetActiveConfig> objectList;
    void Active() override { Set(true); }
    void Deactive() override {
        if (resetOnSetpOver) Set(false);
    }
    FIELDS_OF(TutorialThings, resetOnSetpOver, objectList)

private:
    void Set(bool asSaid) {
        for (const auto& one : objectList)
            if (GameObject* found = one.object.Find()) found->SetActive(one.active == asSaid);
    }
};
REGISTER_KIND(GameObjectActiveDeactive, TutorialThings)

// Lets the player press nothing but some buttons, and says what that does.
class TutorialButtons : public TutorialThings {
public:
    struct TutorialButtonConfig {
        OnScreen over;
        AuthoredEvent then;
        std::string message;
        FIELDS(over, then, message)
    };
    std::vector<TutorialButtonConfig> tutorialButtonList;
    void Active() override {
        const Template& button = TutorialManager::Instance->ButtonPrefab();
        for (const auto& one : tutorialButtonList) {
            GameObject* covered = one.over.Find();
            if (!covered) continue;
            placed.push_back(button.Copy(covered).Get<TutorialButton>());
            placed.back()->SetAction(one.then);
            placed.back()->message = one.message;
        }
    }
    void Deactive() override {
        for (auto& one : placed)
            if (one) one->Leave();
        placed.clear();
    }
    FIELDS_OF(TutorialThings, tutorialButtonList)

private:
    std::vector<Ref<TutorialButton>> placed;
};
REGISTER_KIND(TutorialButtons, TutorialThings)

// An arrow bounces beside something.
class UIPointer : public TutorialThings {
public:
    TextAnchor anchor = TextAnchor::MiddleCenter;
    ArrowDirection arrowDirection = ArrowDirection::Down;
    vec3 anchorPosition{0};
    OnScreen parent;
    void Active() override {
        const auto* view = GameplayUIManager::Find<TutorialView>();
        GameObject* beside = parent.Find();
        if (!view || !beside) return;
        pointerArrowConfig = view->GetUIArrow(arrowDirection, *beside);
        if (!pointerArrowConfig) return;
        pointerArrowConfig->Hide();
        pointerArrowConfig->Show(anchor, anchorPosition);
    }
    void Deactive() override {
        if (!pointerArrowConfig) return;
        pointerArrowConfig->Hide();
        ObjectPool::Recycle(pointerArrowConfig->object);
        pointerArrowConfig = nullptr;
    }
    FIELDS_OF(TutorialThings, anchor, arrowDirection, anchorPosition, parent)

private:
    Ref<PointerArrowConfig> pointerArrowConfig;
};
REGISTER_KIND(UIPointer, TutorialThings)

// A quest begins.
class AddQuestThing : public TutorialThings {
public:
    int quest = 0;
    void Active() override {
        if (const Quest found = Ask(&QuestManager::FindQuest, quest)) QuestManager::Instance->AddNewQuest(found);
    }
    FIELDS_OF(TutorialThings, quest)
};
REGISTER_KIND(AddQuestThing, TutorialThings)

// Enough experience for the next level, unless the player is as far as is needed. It flies there from an item, if one
// is named.
class ForceUpdateLevelThing : public TutorialThings {
public:
    int itemId = ItemIDConstant::None;
    int level = 0;
    int neededLevel = INT32_MAX;
    void Active() override {
        if (DataManager::Level().Value() >= neededLevel) return;
        XP& experience = DataManager::XP();
        const int missing = experience.TergetXp() - experience.Value();
        experience.ForceUpdateLevel();
        const auto from = AreaManager::Instance->FindItemCell(itemId, level);
        if (!from.empty()) Fly(Counted::Experience, missing, from.front()->Position());
    }
    FIELDS_OF(TutorialThings, itemId, level, neededLevel)
};
REGISTER_KIND(ForceUpdateLevelThing, TutorialThings)

// From here on nothing is saved, or everything is again. Who leaves in between comes back to the last saved moment.
class StopSavingData : public TutorialThings {
public:
    bool onActive = true;
    bool canSave = false;
    void Active() override {
        if (onActive) PlayerPrefbsHelper::SetSaveData(canSave);
    }
    void Deactive() override {
        if (!onActive) PlayerPrefbsHelper::SetSaveData(canSave);
    }
    FIELDS_OF(TutorialThings, onActive, canSave)
};
REGISTER_KIND(StopSavingData, TutorialThings)

// Saves all there is, also while nothing else is saved.
class SaveDataThing : public TutorialThings {
public:
    bool saveDataOnActive = true;
    AuthoredEvent then;
    void Active() override {
        if (saveDataOnActive) Save();
        then();
    }
    void Deactive() override {
        if (!saveDataOnActive) Save();
    }
    FIELDS_OF(TutorialThings, saveDataOnActive, then)

private:
    static void Save() { PlayerPrefbsHelper::SaveAllData(); }
};
REGISTER_KIND(SaveDataThing, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
