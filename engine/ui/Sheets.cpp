/*
 * Gathers the graphics of all active canvases into sheets, sorts these from back to front, and
 * draws them or tests touches against them. Every entry holds the index of its innermost scope,
 * and each scope that of the one around it, so groups, buttons and masks are found by walking
 * outwards. Sheets and scopes are therefore only valid together and are rebuilt together.
 * MarkChanged merely sets a flag; the next All or Of does the work, after which older references
 * to entries no longer hold.
 */
#include "engine/ui/Sheets.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <utility>

#include "engine/pictures/Camera.h"
#include "engine/ui/Button.h"

namespace engine {

namespace {

// The components of an object that hold for all that stands below it, and the scope around them.
struct Scope {
    const Group* group = nullptr;
    const Button* button = nullptr;
    const Mask* mask = nullptr;
    // An index and not a pointer, because `scopes` may move in memory as it grows.
    int above = -1;
};
constexpr int kNoScope = -1;

std::vector<Canvas*> canvases;
std::vector<Sheet> sheets;
std::vector<Scope> scopes;
bool isChanged = true;

int Enter(Scope scope, int above) {
    scope.above = above;
    scopes.push_back(scope);
    return int(scopes.size()) - 1;
}

void Gather(GameObject& object, size_t sheet, int scope) {
    Graphic* graphic = nullptr;
    Scope own, below;
    for (Component* component : object.Components()) {
        if (auto* one = dynamic_cast<Canvas*>(component); one && one != sheets[sheet].canvas) {
            // A canvas that is switched off hides everything below it too, so the walk ends here.
            if (!one->IsEnabled()) return;
            // A canvas within another opens its own sheet but keeps the scope, so groups and masks
            // further up still hold for it.
            sheets.push_back({one, sheets[sheet].isInWorld, {}});
            sheet = sheets.size() - 1;
        }
        if (!component->IsEnabled()) continue;
        if (auto* one = dynamic_cast<Graphic*>(component)) graphic = one;
        if (auto* one = dynamic_cast<Group*>(component)) own.group = one;
        if (auto* one = dynamic_cast<Button*>(component)) own.button = one;
        // IsOpen and Draw use the mask's Rect without asking whether there is one, so a mask
        // without it must not get in.
        if (auto* one = dynamic_cast<Mask*>(component); one && Rect::Of(object)) below.mask = one;
    }
    // A group or button holds for the graphic of its own object, a mask only for what stands
    // below. Hence one scope is entered before the graphic is added and the other after it.
    if (own.group || own.button) scope = Enter(own, scope);
    if (graphic) sheets[sheet].entries.push_back({graphic, scope});
    if (below.mask) scope = Enter(below, scope);
    for (int i = 0; i < object.ChildCount(); ++i)
        if (object.Child(i)->IsActive()) Gather(*object.Child(i), sheet, scope);
}

void GatherAll() {
    sheets.clear();
    scopes.clear();
    for (Canvas* canvas : canvases) {
        // Inner canvases are reached by Gather from the outermost one; starting from them as well
        // would show them twice.
        if (!canvas->IsActive() || &canvas->Outermost() != canvas) continue;
        sheets.push_back({canvas, canvas->isInWorld, {}});
        Gather(canvas->object, sheets.size() - 1, kNoScope);
    }
}

bool IsBehind(const Sheet& a, const Sheet& b) {
    const auto place = [](const Sheet& sheet) {
        // `false` sorts before `true`, so sheets in the world come first and the window's are
        // drawn over them.
        return std::tuple(!sheet.isInWorld, sheet.canvas->layer, sheet.canvas->order);
    };
    return place(a) < place(b);
}

// Walks from the innermost scope outwards.
template <class Step> void ForEach(int scope, Step step) {
    for (; scope != kNoScope; scope = scopes[size_t(scope)].above) step(scopes[size_t(scope)]);
}

// What all scopes around a thing make of it.
struct Surroundings {
    float alpha = 1;
    bool isMuted = false;
    glm::mat4 dip{1};  // of pressed buttons
    std::vector<const Mask*> masks;

    explicit Surroundings(int scope) {
        ForEach(scope, [this](const Scope& at) {
            if (at.group) alpha *= std::clamp(at.group->alpha, 0.f, 1.f);
            if (at.button && !at.button->isInteractable) isMuted = true;
            // The walk goes outwards, so each outer button is multiplied on the left and acts
            // after the inner ones.
            if (at.button && at.button->shownScale != 1 && Rect::Of(at.button->object)) dip = DipOf(*at.button) * dip;
            if (at.mask) masks.push_back(at.mask);
        });
    }

    static glm::mat4 DipOf(const Button& button) {
        const Rect& rect = *Rect::Of(button.object);
        const vec3 middle = button.object.ToWorld(vec3((rect.Min() + rect.Max()) * 0.5f, 0));
        const glm::mat4 there = glm::translate(glm::mat4(1), middle);
        // Read from the right: the middle goes to the origin, is scaled there and goes back. With
        // the middle at 100 and a scale of 0.9, a point at 120 comes to 118.
        return glm::translate(glm::scale(there, vec3(button.shownScale)), -middle);
    }
};

}  // namespace

// --- Gathering ---

std::vector<Sheet>& Sheets::All() {
    // The flag is cleared before the gathering, so a change marked meanwhile is kept for the next
    // call.
    const bool isNew = std::exchange(isChanged, false);
    if (isNew) GatherAll();
    // Layer and order can change without a mark, so the order is checked at every call. The sort
    // is stable: equal sheets stay as they were, an inner canvas behind its outer one in the list.
    const bool isInOrder = std::is_sorted(sheets.begin(), sheets.end(), IsBehind);
    if (!isInOrder) std::ranges::stable_sort(sheets, IsBehind);
    if (isNew || !isInOrder) {
        for (Canvas* canvas : canvases) canvas->sheet = -1;
        for (size_t i = 0; i < sheets.size(); ++i) sheets[i].canvas->sheet = int(i);
    }
    return sheets;
}

const Sheet* Sheets::Of(const Canvas& canvas) {
    if (isChanged) All();
    return canvas.sheet < 0 ? nullptr : &sheets[size_t(canvas.sheet)];
}

void Sheets::MarkChanged() { isChanged = true; }
const std::vector<Canvas*>& Sheets::Canvases() { return canvases; }

void Sheets::Join(Canvas& canvas) { canvases.push_back(&canvas); }
void Sheets::Leave(Canvas& canvas) { std::erase(canvases, &canvas); }

// --- A sheet ---

bool Sheet::Touches(const Entry& entry, vec2 screenPoint) const {
    const auto& [graphic, scope] = entry;
    return graphic->catchesTouches && graphic->Area().IsAt(screenPoint, isInWorld) && IsOpen(scope, screenPoint);
}

std::optional<float> Sheet::Misses(const Entry& entry, vec2 screenPoint, float smallest) const {
    const auto& [graphic, scope] = entry;
    if (!graphic->catchesTouches) return {};
    const Rect& area = graphic->Area();
    const vec2 point = area.FromScreen(screenPoint, isInWorld);
    // The length of one window pixel in the area's own space, which makes misses comparable
    // between areas of different scale.
    const float pixel = glm::distance(point, area.FromScreen(screenPoint + vec2(1, 0), isInWorld));
    const vec2 half = area.Size() / 2.f;
    const vec2 fromMiddle = glm::abs(point - (area.Min() + area.Max()) / 2.f);
    // An area of 20 by 20 with `smallest` 44 and a pixel of 1 reaches 22 from its middle instead
    // of 10. A finger 18 to the side is let in and misses by 8; one inside the area misses by 0.
    const vec2 reach = glm::max(half, vec2(smallest * pixel / 2));
    if (!glm::all(glm::lessThan(fromMiddle, reach)) || !IsOpen(scope, screenPoint)) return {};
    return glm::length(glm::max(fromMiddle - half, vec2(0))) / pixel;
}

bool Sheet::IsOpen(int scope, vec2 screenPoint) const {
    bool isTouchable = true;
    ForEach(scope, [&](const Scope& at) {
        if (at.group && !at.group->blocksRays) isTouchable = false;
        // Every mask around the entry must contain the point, not just the nearest.
        if (at.mask && !Rect::Of(at.mask->object)->IsAt(screenPoint, isInWorld)) isTouchable = false;
    });
    return isTouchable;
}

void Sheet::Draw(Painter& painter) const {
    const Camera* camera = isInWorld ? Camera::Main() : nullptr;
    const glm::mat4 toWindow = camera ? camera->WorldToWindow() : glm::mat4(1);
    const float unit = isInWorld ? 0.01f : 1;
    const auto setClip = [&](const std::vector<const Mask*>& before, const std::vector<const Mask*>& now) {
        // Neighbouring scopes often share their masks, and then the clips stay. Otherwise all are
        // popped and the new ones pushed, one pop for each earlier push.
        if (before == now) return;
        for (size_t i = 0; i < before.size(); ++i) painter.PopClip();
        for (const Mask* mask : now) {
            const Rect& area = *Rect::Of(mask->object);
            painter.PushClip({area.Min(), area.Max()}, Flat(toWindow * mask->object.WorldMatrix(), unit),
                             mask->softEdge);
        }
    };

    Surroundings around(kNoScope);
    glm::mat4 dipped = toWindow;
    int scopeBefore = kNoScope;
    for (const auto& [graphic, scope] : entries) {
        // Entries in a row with the same scope share alpha, dip and clips, so these are worked out
        // only when it changes.
        if (scope != scopeBefore) {
            Surroundings now(scope);
            // Has to come before `around` is replaced, whose masks tell how many clips to pop.
            setClip(around.masks, now.masks);
            around = std::move(now);
            dipped = toWindow * around.dip;
            scopeBefore = scope;
            painter.SetMuted(around.isMuted);
        }
        if (around.alpha * graphic->color.a <= 0) continue;
        graphic->Draw(painter, Flat(dipped, graphic->object.WorldMatrix(), unit), around.alpha);
    }
    // Leaves the painter without clips of this sheet and unmuted for whatever is drawn next.
    setClip(around.masks, {});
    painter.SetMuted(false);
}

}  // namespace engine
