/*
 * Runs the kitchen window: it opens on one hero's order, switches between the orders and the
 * recipes, and counts the heroes whose dish is done or could be cooked. `Show` with a hero leaves
 * him in `whose`, and `OnShowStart` hands him to the `OrderSubView`. `FindCook` takes the same way
 * to lead the player from an item to a hero who gives it.
 */
#include "game/goals/orders/OrderView.h"

#include "game/board/find/FindAction.h"
#include "game/board/input/InputManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/orders/OrderSubView.h"
#include "game/goals/orders/RecipesSubView.h"

namespace com::brenk::merge_game {

REGISTER(OrderView)

namespace {

int HeroesWho(bool (Character::*question)() const) {
    const auto* heroes = CharacterManager::Instance.Get();
    if (!heroes) return 0;
    const auto isOne = [=](auto& entry) { return entry.second && (*entry.second.*question)(); };
    return int(std::ranges::count_if(heroes->characters, isOne));
}

// In the kitchen, the hero who gives one of these for his dish.
class FindCook : public FindAction {
public:
    std::vector<int> itemIds;
    bool FindTask() override {
        auto* kitchen = GameplayUIManager::Find<OrderView>();
        if (!kitchen || !CharacterManager::Instance) return false;
        for (auto& [level, hero] : CharacterManager::Instance->characters) {
            if (!hero || !hero->HasOrder()) continue;
            if (!Contains(itemIds, DecorationManager::OfUse(hero->currentRecipes->reward).itemID)) continue;
            // A view is closed only once a hero is found, so a search in vain leaves the screen as
            // it was.
            InputManager::Instance->HideLastOpenView(false);
            return kitchen->Show(hero.Get()), true;
        }
        return false;
    }
    FIELDS_OF(FindAction, itemIds)
};
REGISTER_KIND(FindCook, FindAction)

}  // namespace

void OrderView::Show(Character* character) {
    // The hero waits in a `Ref` until the callback runs. It has to run before `OnShowStart`, which
    // reads `whose`.
    Show({this, [this, asked = Ref<Character>(character)] { whose = asked; }});
}

void OrderView::OnShowStart() {
    BaseView::OnShowStart();
    HideAllSubView();
    // `whose` is emptied as it is read, so the next plain opening does not return to this hero but
    // lets `OrderSubView` choose.
    GetView<OrderSubView>()->Show(std::exchange(whose, nullptr).Get(), false);
    tabSelection->SetDefaultTab(0);
}

int OrderView::PresentCount() const { return HeroesWho(&Character::HasPendingReward); }
int OrderView::NewsCount() const { return HeroesWho(&Character::CouldCook); }

void OrderView::OnOrderButton() {
    HideAllSubView();
    ShowView<OrderSubView>();
}

void OrderView::OnRecipeButton() {
    // Showing the view again would build its whole list anew, so a tap on the open tab does
    // nothing.
    if (GetView<RecipesSubView>()->IsActive()) return;
    HideAllSubView();
    ShowView<RecipesSubView>();
}

}  // namespace com::brenk::merge_game
