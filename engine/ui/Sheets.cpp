#include "engine/ui/Sheets.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>

#include "engine/pictures/Camera.h"
#include "engine/touch/Picking.h"
#include "engine/ui/Button.h"

namespace engine {

namespace {

// One of the components that hold for all that stands below them, and the one around it.
struct Scope {
    const Group* group = nullptr;
    const Button* button = nullptr;
    const Mask* mask = nullptr;
    int above = -1;
};
constexpr int kNoScope = -1;

std::vector<Canvas*> canvases;
std::vector<Sheet> sheets;
std::vector<Scope> scopes;
bool isChanged = true;
uint32_t treeVersion = 0;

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
            if (!one->IsEnabled()) return;
            sheets.push_back({one, sheets[sheet].isInWorld, {}});
            sheet = sheets.size() - 1;
        }
        if (!component->IsEnabled()) continue;
        if (auto* one = dynamic_cast<Graphic*>(component)) graphic = one;
        if (auto* one = dynamic_cast<Group*>(component)) own.group = one;
        if (auto* one = dynamic_cast<Button*>(component)) own.button = one;
        if (auto* one = dynamic_cast<Mask*>(component)) below.mask = one;
    }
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
        if (!canvas->IsActive() || &canvas->Outermost() != canvas) continue;
        sheets.push_back({canvas, canvas->isInWorld, {}});
        Gather(canvas->object, sheets.size() - 1, kNoScope);
    }
}

bool IsBehind(const Sheet& a, const Sheet& b) {
    const auto place = [](const Sheet& sheet) {
        return std::tuple(!sheet.isInWorld, sheet.canvas->layer, sheet.canvas->order);
    };
    return place(a) < place(b);
}

// Walks from the innermost scope outwards.
template <class Step> void ForEach(int scope, Step step) {
    for (; scope != kNoScope; scope = scopes[size_t(scope)].above) step(scopes[size_t(scope)]);
}

}  // namespace

// --- Gathering ---

std::vector<Sheet>& Sheets::All() {
    if (isChanged || treeVersion != GameObject::TreeVersion()) {
        isChanged = false;
        treeVersion = GameObject::TreeVersion();
        GatherAll();
    }
    if (!std::is_sorted(sheets.begin(), sheets.end(), IsBehind))
        std::stable_sort(sheets.begin(), sheets.end(), IsBehind);
    return sheets;
}

void Sheets::MarkChanged() { isChanged = true; }
const std::vector<Canvas*>& Sheets::Canvases() { return canvases; }

void Sheets::Join(Canvas& canvas) { canvases.push_back(&canvas); }
void Sheets::Leave(Canvas& canvas) { std::erase(canvases, &canvas); }

// --- What groups, buttons and masks do to the things below them ---

float Sheets::Alpha(int scope) {
    float alpha = 1;
    ForEach(scope, [&](const Scope& at) {
        if (at.group) alpha *= std::clamp(at.group->alpha, 0.f, 1.f);
        if (at.button) alpha *= at.button->ShownAlpha();
    });
    return alpha;
}

glm::mat4 Sheets::Dip(int scope) {
    glm::mat4 all(1);
    ForEach(scope, [&](const Scope& at) {
        if (!at.button || at.button->ShownScale() == 1) return;
        const Rect& rect = *Rect::Of(at.button->object);
        const vec3 middle = at.button->object.ToWorld(vec3((rect.Min() + rect.Max()) * 0.5f, 0));
        const glm::mat4 there = glm::translate(glm::mat4(1), middle);
        all = glm::translate(glm::scale(there, vec3(at.button->ShownScale())), -middle) * all;
    });
    return all;
}

std::vector<const Mask*> Sheets::Masks(int scope) {
    std::vector<const Mask*> masks;
    ForEach(scope, [&](const Scope& at) {
        if (at.mask) masks.push_back(at.mask);
    });
    return masks;
}

bool Sheets::IsTouchableAt(const Sheet& sheet, int scope, vec2 screenPoint) {
    bool isTouchable = true;
    ForEach(scope, [&](const Scope& at) {
        if (at.group && !at.group->blocksRays) isTouchable = false;
        if (at.mask && !Rect::Of(at.mask->object)->Contains(sheet.ToOwn(at.mask->object, screenPoint)))
            isTouchable = false;
    });
    return isTouchable;
}

// --- A sheet ---

void Sheet::Draw(Painter& painter) const {
    const Camera* camera = isInWorld ? Camera::Main() : nullptr;
    const glm::mat4 toWindow = camera ? camera->WorldToWindow() : glm::mat4(1);
    const float unit = isInWorld ? 0.01f : 1;
    std::vector<const Mask*> masks;
    for (const auto& [graphic, scope] : entries) {
        const float alpha = Sheets::Alpha(scope);
        if (alpha * graphic->color.a <= 0) continue;
        if (auto now = Sheets::Masks(scope); now != masks) {
            for (size_t i = 0; i < masks.size(); ++i) painter.PopClip();
            for (const Mask* mask : now) {
                const Rect& area = *Rect::Of(mask->object);
                painter.PushClip({area.Min(), area.Max()}, Flat(toWindow * mask->object.WorldMatrix(), unit));
            }
            masks = std::move(now);
        }
        const glm::mat4 place = toWindow * Sheets::Dip(scope) * graphic->object.WorldMatrix();
        graphic->Draw(painter, Flat(place, unit), alpha);
    }
    for (size_t i = 0; i < masks.size(); ++i) painter.PopClip();
}

vec2 Sheet::ToOwn(const GameObject& object, vec2 screenPoint) const {
    constexpr vec2 kNowhere(std::numeric_limits<float>::infinity());
    if (!isInWorld) return vec2(object.ToLocal(vec3(screenPoint, object.Position().z)));
    const Camera* camera = Camera::Main();
    if (!camera) return kNowhere;
    const Ray ray = camera->RayThrough(screenPoint);
    const vec3 forward = object.Forward();
    const float slope = glm::dot(ray.direction, forward);
    if (slope == 0) return kNowhere;
    return vec2(object.ToLocal(ray.from + ray.direction * (glm::dot(object.Position() - ray.from, forward) / slope)));
}

}  // namespace engine
