/*
 * Moves one picture over the screen, with its places given as a middle and a width in pixels. The
 * static methods turn board items, screen objects and finger positions into such places. Carry
 * shows the picture, Follow and FlyTo move it on, and Drop hides it. All movement ends in Put,
 * which remembers the place in `seen`, and the next step starts from there.
 */
#include "game/meta/storage/UIItemSpriteHandlerView.h"

#include "game/board/input/InputManager.h"
#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

REGISTER(UIItemSpriteHandlerView)

namespace {
float PixelsOnBoard() { return Screen::Size().x / 2 / InputManager::EventCamera()->Reach().x; }  // for a unit
}  // namespace

// --- Places ---

UIItemSpriteHandlerView::Place UIItemSpriteHandlerView::Of(const BaseItem& item) {
    const SpriteRenderer* sprite = item.ItemSprite();
    if (!sprite) return Over(item.object.Position());
    // The sprite's position is its pivot, not its middle. With a size of 2 by 2 and a pivot of
    // (0.5, 0), the middle lies at (0, 1).
    const vec2 size = sprite->Size(), middle = (vec2(0.5f) - sprite->pivot) * size;
    const vec3 seen = InputManager::EventCamera()->WorldToScreen(sprite->object.ToWorld(vec3(middle, 0)));
    return {vec2(seen), size.x * PixelsOnBoard()};
}

UIItemSpriteHandlerView::Place UIItemSpriteHandlerView::Of(const GameObject& onScreen) {
    const Rect& rect = *Rect::Of(onScreen);
    const vec3 from = onScreen.ToWorld(vec3(rect.Min(), 0)), to = onScreen.ToWorld(vec3(rect.Max(), 0));
    // The picture is square, so the shorter side counts: a field of 200 by 120 gives a width of
    // 120.
    return {vec2(from + to) / 2.f, std::min(to.x - from.x, to.y - from.y)};
}

UIItemSpriteHandlerView::Place UIItemSpriteHandlerView::Over(vec2 finger) {
    constexpr float kWide = 1.28f, kHigh = 0.69f;  // as items are drawn that are lifted off their cell
    return {finger + vec2(0, kHigh * PixelsOnBoard()), kWide * PixelsOnBoard()};
}

UIItemSpriteHandlerView::Place UIItemSpriteHandlerView::Over(vec3 onBoard) {
    return Over(vec2(InputManager::EventCamera()->WorldToScreen(onBoard)));
}

// --- From one to the other ---

void UIItemSpriteHandlerView::Carry(const Picture& picture, Place from) {
    // Comes first, because a flight that arrives calls Drop and would hide the new picture.
    flight.Complete();
    itemSprite->picture = picture;
    itemSprite->object.SetActive(true);
    Put(from);
}

void UIItemSpriteHandlerView::Follow(Place to) {
    // The prefix is needed: inside this class, plain Follow would find the method itself.
    Put({engine::Follow(seen.middle, to.middle, 28), engine::Follow(seen.width, to.width, 16)});
}

void UIItemSpriteHandlerView::FlyTo(GameObject& place, float width, Callback whenThere) {
    // The way is measured in screen heights: half a screen takes 0.3 seconds. Under a third it
    // stays at 0.2, and from three quarters on at 0.45.
    const float way = glm::distance(seen.middle, vec2(place.Position())) / float(Screen::Size().y);
    const float seconds = std::clamp(0.6f * way, 0.2f, 0.45f);
    // The start is copied because Put overwrites `seen` at each step. The target is looked up anew
    // each time, so it may move or vanish on the way.
    const auto fly = [=, this, from = seen, to = Ref(place)](float part) {
        if (to) Put({Blend(from.middle, vec2(to->Position()), part), Blend(from.width, width, part)});
    };
    const auto arrive = [=, this] {
        // Hidden before the callback, which may already carry the next one.
        Drop();
        whenThere();
    };
    flight = Count(this, 0, 1, seconds, fly).With(Ease::InSine).Then({this, arrive});
}

void UIItemSpriteHandlerView::Drop() { itemSprite->object.SetActive(false); }

void UIItemSpriteHandlerView::Put(Place place) {
    seen = place;
    Rect& rect = *Rect::Of(itemSprite->object);
    rect.object.SetPosition(vec3(place.middle, 0));
    // Divides by the scale of the objects above: at a scale of 2, a width of 100 pixels needs a
    // size of 50.
    rect.SetSize(vec2(place.width / glm::length(rect.object.ToWorld({1, 0, 0}) - rect.object.ToWorld(vec3(0)))));
}

}  // namespace com::brenk::merge_game
