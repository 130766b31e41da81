/*
 * Fills the content with copies of `row`; clearing destroys them at once, so that the child count
 * tells whether to show the empty message.
 */
#include "engine/ui/ScrollList.h"

namespace engine {

REGISTER(ScrollList)

GameObject& ScrollList::Add() {
    GameObject& made = row.Copy(&content->object);
    ShowWhetherEmpty();
    return made;
}

void ScrollList::Clear() {
    for (GameObject* old : content->object.Children()) old->DestroyNow();
    ShowWhetherEmpty();
}

void ScrollList::ShowWhetherEmpty() {
    if (emptyMessage) emptyMessage->SetActive(content->object.ChildCount() == 0);
}

}  // namespace engine
