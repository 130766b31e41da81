/*
 * Puts a speaking or listening figure on the screen and poses it. Place copies the figure's
 * template, turns it and gives it a first pose; later changes go through SetCharacterActiveState.
 * Both overloads end in Pose, which relies on the facing set before.
 */
#include "game/goals/story/DailogueCharacterView.h"

namespace com::brenk::merge_game {

REGISTER(DailogueCharacterView)

Template Utility::GetDailogueCharacterView(const std::string& charcterName) {
    const std::string file = "figures/" + charcterName;
    return Content::Has(file) ? Template(file) : Template();
}

DailogueCharacterView* DailogueCharacterView::Place(const std::string& name, GameObject& below, CharacterPosition side,
                                                    const std::string& animationName) {
    const Template figure = Utility::GetDailogueCharacterView(name);
    if (!figure) return nullptr;
    auto& placed = figure.Copy(&below).Need<DailogueCharacterView>();
    // Facing comes first, because Pose multiplies the width by it.
    placed.SetCharacterFacing(side);
    placed.SetCharacterActiveState(animationName);
    return &placed;
}

void DailogueCharacterView::SetCharacterActiveState(bool isActive, const std::string& animationName) {
    if (isActive) object.SetAsLastSibling();
    Pose(isActive ? imagecScale : 1, isActive ? colorCharacterHighlight : colorCharacterNotHighlight, animationName);
}

void DailogueCharacterView::SetCharacterActiveState(const std::string& animationName) {
    // Full colour at plain size and without a change in sibling order, for a figure that has no
    // others to stand out from.
    Pose(1, colorCharacterHighlight, animationName);
}

// Figures are drawn as one sees them at the right.
void DailogueCharacterView::SetCharacterFacing(CharacterPosition position) {
    facing = position == CharacterPosition::Left ? -1 : 1;
    object.SetLocalScale({facing, 1, 1});
}

void DailogueCharacterView::Pose(float scale, Color color, const std::string& animationName) {
    // The sign of facing keeps a figure at the left mirrored while it grows: with a scale of 1.08
    // it becomes -1.08 wide and 1.08 high.
    ScaleTo(object, {facing * scale, scale, 1}, 0.2f);
    for (Image* image : object.GetAllBelow<Image>()) image->color = color;
    auto* animator = object.Get<Animator>();
    // A figure without an animator still gets its size and colour.
    if (!animator) return;
    animator->state = animationName;  // whenever its window opens
    animator->Play(animationName);
}

}  // namespace com::brenk::merge_game
