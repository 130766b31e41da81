/*
 * Finds an object on screen by name, searching the whole gameplay interface or, when a view is
 * given, only that view; an absent interface, view or name gives null.
 */
#include "game/goals/tutorial/OnScreen.h"

#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

namespace {

GameObject* FindBelow(const GameObject& at, const std::string& name) {
    // Direct children come before deeper ones; after that each branch is searched to its end in
    // turn.
    if (GameObject* child = at.Child(name)) return child;
    for (const GameObject* child : at.Children())
        if (GameObject* found = FindBelow(*child, name)) return found;
    return nullptr;
}

}  // namespace

GameObject* OnScreen::Find() const {
    if (!GameplayUIManager::Instance) return nullptr;
    if (!view) return FindBelow(GameplayUIManager::Instance->object, name);
    const BaseView* found = GameplayUIManager::Instance->FindView(view);
    return found ? FindBelow(found->object, name) : nullptr;
}

}  // namespace com::brenk::merge_game
