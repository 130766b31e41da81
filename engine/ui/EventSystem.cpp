/*
 * Turns the first finger into presses, clicks and drags of UI components. Step begins, moves and
 * ends a single `press`, which remembers from the start who is to be told, so the same components
 * hear the end wherever the finger has gone. What lies under a point comes from ObjectsAt, which
 * goes through the sheets from front to back and lets small buttons be hit from close by.
 */
#include "engine/ui/EventSystem.h"

#include <algorithm>
#include <ranges>

#include "engine/app/Log.h"
#include "engine/pictures/Camera.h"
#include "engine/pictures/Screen.h"
#include "engine/touch/Touches.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Sheets.h"

namespace engine {

namespace {

// The components that handle one kind of event: those of the touched object, or of the nearest above it that has any.
template <class Handler> class Told {
public:
    Told() = default;
    explicit Told(GameObject* touched) {
        // Climbs until an object has a handler: a finger on a button's label, which handles no
        // clicks itself, finds the button. Without a touched object the list stays empty.
        for (GameObject* at = touched; at && components.empty(); at = at->Parent())
            for (Component* each : at->Components())
                if (each->IsEnabled() && dynamic_cast<Handler*>(each)) components.push_back(each);
    }

    template <class... Args> void Tell(void (Handler::*what)(Args...), const Pointer& pointer) const {
        // A copy, because a handler may end the press, for example by SetInputOn(false), and that
        // empties the list being told.
        for (const auto& component : std::vector(components)) {
            Component* on = component.Get();
            if (!on || !on->IsActive()) continue;
            RunStep([&] { return Text("a touch on \"", on->object.name, "\""); },
                    [&] { (dynamic_cast<Handler*>(on)->*what)(pointer); });
        }
    }

    explicit operator bool() const { return !components.empty(); }
    friend bool operator==(const Told& a, const Told& b) { return a.components == b.components; }

private:
    std::vector<Ref<Component>> components;
};

Ref<GameObject> selected;
bool isInputOn = true;

// The finger that drives the UI, from its press to its lifting.
struct Press {
    bool isDown = false;
    int finger = 0;
    Pointer pointer{};
    // The three may belong to different objects: a button can get the click while something above
    // it gets the drag.
    Told<PressHandler> pressed;
    Told<ClickHandler> clicked;
    Told<DragHandler> dragged;
};
Press press;

// A finger that misses a small button by a little means it all the same: what can be tapped measures at least 9 mm on a
// 6-inch phone, which is so much of the window's diagonal. But where something else that can be tapped lies under the
// finger, only what stands on it comes first.
constexpr float kFingertip = 9 / 152.4f;

bool CanBeTapped(const GameObject& object) {
    const auto& components = object.Components();
    return std::ranges::any_of(components, [](Component* each) {
        if (!each->IsEnabled() || !dynamic_cast<ClickHandler*>(each)) return false;
        const auto* control = dynamic_cast<Control*>(each);
        // A click handler that is no Control has nothing that could forbid its use.
        return !control || control->CanBeUsed();
    });
}

// The sheets that have anything there or close by, front to back.
std::vector<const Sheet*> SheetsNear(vec2 point) {
    const Camera* camera = Camera::Main();
    const glm::mat4 toWindow = camera ? camera->WorldToWindow() : glm::mat4(1);
    // A window 1920 wide and a camera reach of 9.6 give 100 pixels per unit, so a canvas in the
    // world counts up to 500 pixels from its object.
    const float pixelsPerUnit = camera ? Screen::Size().x / 2 / camera->Reach().x : 1;
    std::vector<const Sheet*> found;
    for (const Sheet& sheet : std::views::reverse(Sheets::All())) {
        const Canvas& canvas = *sheet.canvas;
        const vec2 place(toWindow * vec4(canvas.object.Position(), 1));
        if (!sheet.isInWorld || glm::distance(place, point) < canvas.Reach() * pixelsPerUnit) found.push_back(&sheet);
    }
    return found;
}

GameObject* SmallOneNear(vec2 point, const std::vector<const Sheet*>& sheets, GameObject* touched) {
    // The nearest thing from the touched object upwards that can be tapped. If there is one, only
    // objects whose position lies within its Rect may win over it, such as a small button on a
    // large one.
    const GameObject* under = touched;
    while (under && !CanBeTapped(*under)) under = under->Parent();
    const Rect* ground = under ? Rect::Of(*under) : nullptr;

    // On 1920 × 1080, with a diagonal of about 2203, this is 130 pixels.
    const float smallest = glm::length(Screen::Size()) * kFingertip;
    GameObject* found = nullptr;
    float nearest = smallest;
    for (const Sheet* sheet : sheets)
        for (const Sheet::Entry& entry : std::views::reverse(sheet->entries)) {
            GameObject& object = entry.graphic->object;
            // What lies behind the touched object can't win, so the search ends here.
            if (&object == touched) return found;
            const auto missed = sheet->Misses(entry, point, smallest);
            // Only a smaller miss replaces the one found; of two equally near, the one in front
            // stays.
            if (!missed || *missed >= nearest || !CanBeTapped(object)) continue;
            if (ground && !ground->Contains(vec2(under->ToLocal(object.Position())))) continue;
            nearest = *missed;
            found = &object;
        }
    return found;
}

GameObject* Front(vec2 point) {
    const auto objects = EventSystem::ObjectsAt(point);
    return objects.empty() ? nullptr : objects.front();
}

void Begin(const Touch& touch) {
    GameObject* touched = Front(touch.position);
    // Filled before anybody is told, as the handlers may already end this press again.
    press = {true,
             touch.id,
             {touch.position, vec2(0), touch.pressedAt, touch.pressedTime},
             Told<PressHandler>(touched),
             Told<ClickHandler>(touched),
             Told<DragHandler>(touched)};
    Control* control = touched ? touched->GetAbove<Control>() : nullptr;
    // A press beside all controls, or on one that can't be used, takes the selection away.
    EventSystem::Select(control && control->CanBeUsed() ? &control->object : nullptr);

    press.pressed.Tell(&PressHandler::OnPointerDown, press.pointer);
}

void Move(const Touch& touch) {
    Pointer& pointer = press.pointer;
    pointer.position = touch.position;
    pointer.movement = touch.movement;

    // Without a drag handler isDragging stays false, so a finger that has wandered can still
    // click.
    if (!pointer.isDragging && press.dragged && touch.gesture != Gesture::Tap) {
        pointer.isDragging = true;
        press.dragged.Tell(&DragHandler::OnDragStart, pointer);
    }
    // `pointer` belongs to `press`: if OnDragStart ended the press, isDragging is false again and
    // nothing more is told. Otherwise the movement that started the drag counts as its first step.
    if (pointer.isDragging && pointer.movement != vec2(0)) press.dragged.Tell(&DragHandler::OnDrag, pointer);
}

// Ends the press; without a click when it was cancelled.
void End(bool isCancelled) {
    // Emptied before the handlers run, so one that switches the input off doesn't end the same
    // press twice.
    const Press ended = std::exchange(press, {});
    const Pointer& pointer = ended.pointer;
    // Decided before OnPointerUp, which may change what lies there. The finger must come up over
    // the same click handlers, though not necessarily over the same object: the label and the edge
    // of one button both count.
    const bool isClick = !isCancelled && !pointer.isDragging && ended.clicked &&
                         Told<ClickHandler>(Front(pointer.position)) == ended.clicked;
    ended.pressed.Tell(&PressHandler::OnPointerUp, pointer);
    if (isClick) ended.clicked.Tell(&ClickHandler::OnPointerClick, pointer);
    if (pointer.isDragging) ended.dragged.Tell(&DragHandler::OnDragEnd, pointer);
}

}  // namespace

void EventSystem::Step() {
    Selected();  // forgets one that was switched off
    const Touch* first = Touches::First();
    // Fingers' numbers are used again, so the same number that has just begun is another finger,
    // and the old press ends without a click.
    const bool isLost = press.isDown && (!first || first->id != press.finger || first->hasBegun);
    if (isLost) End(true);
    if (!first || !isInputOn) return;

    const Touch touch = *first;
    if (touch.hasBegun) Begin(touch);
    // A finger that came down while the input was off has no press, and does nothing until it
    // comes down again.
    if (!press.isDown) return;
    Move(touch);
    // Asked again, since a handler called by Move may have ended the press. A touch shorter than a
    // frame begins and ends in this one step.
    if (touch.HasEnded() && press.isDown) End(touch.phase == TouchPhase::Cancelled);
}

GameObject* EventSystem::Selected() {
    // Tidied up only when somebody asks, so read the selection through here rather than from
    // `selected`.
    if (selected && !selected->IsActiveInHierarchy()) selected = nullptr;
    return selected.Get();
}

void EventSystem::Select(GameObject* object) { selected = object; }

std::vector<GameObject*> EventSystem::ObjectsAt(vec2 screenPoint) {
    std::vector<GameObject*> found;
    const auto sheets = SheetsNear(screenPoint);
    for (const Sheet* sheet : sheets)
        for (const Sheet::Entry& entry : std::views::reverse(sheet->entries))
            if (sheet->Touches(entry, screenPoint)) found.push_back(&entry.graphic->object);
    // Also with nothing right under the point, a button close by makes the list non-empty, and the
    // finger then counts as over the UI.
    if (GameObject* meant = SmallOneNear(screenPoint, sheets, found.empty() ? nullptr : found.front()))
        found.insert(found.begin(), meant);
    return found;
}

std::vector<GameObject*> EventSystem::ObjectsUnderPointer() { return ObjectsAt(Touches::PointerPosition()); }

bool EventSystem::IsPointerOver(std::string_view objectName) {
    for (const GameObject* object : ObjectsUnderPointer())
        if (object->name == objectName) return true;
    return false;
}

// A control keeps the finger that came down on it; without a finger, as when the wheel turns, it keeps nothing.
bool EventSystem::IsPointerOverUI() { return (Touches::First() && Selected()) || !ObjectsUnderPointer().empty(); }

bool EventSystem::Scroll(vec2 screenPoint, float pixels) {
    // With the input off this answers false, and StepWheel makes a pinch of the turn instead.
    GameObject* touched = isInputOn ? Front(screenPoint) : nullptr;
    auto* list = touched ? touched->GetAbove<ScrollView>() : nullptr;
    return list && list->Turn(pixels);
}

void EventSystem::SetInputOn(bool isOn) {
    isInputOn = isOn;
    // The pressed components still hear OnPointerUp, and OnDragEnd after a drag, but no click.
    if (!isOn && press.isDown) End(true);
}

bool EventSystem::IsInputOn() { return isInputOn; }

}  // namespace engine
