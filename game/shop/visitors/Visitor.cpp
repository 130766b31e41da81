#include "game/shop/visitors/Visitor.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/land/Survey.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/views/BaseView.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

namespace {

constexpr float kBeyondTheShore = 6;
constexpr float kSky = 14;  // so high nobody is seen any more

float ToTheRight(vec3 place) { return (place.x + place.z) / std::sqrt(2.f); }

float EndOfTheWorld() {
    float end = 0;
    for (auto& [place, _] : LandOfBoard()) end = std::max(end, ToTheRight({place.first, 0, place.second}));
    return end + kBeyondTheShore;
}

}  // namespace

void Visitor::OnStarted() {
    worldEnd = EndOfTheWorld();
    if (isPartOfLesson) ChooseWhereToWait();
}

void Visitor::OnFrame() {
    if (isLeaving) return;
    if (!isLessonRunning() || IsOver(Lesson::SmallJobs)) isPartOfLesson = false;  // the next one is not about visitors
    Fade();
    if (!flight) Move();
    if (ToTheRight(object.Position()) > worldEnd) OnWorldEnd();
}

// --- On his way ---

void Visitor::Move() {
    const vec3 here = object.Position();
    if (isHeld && grip) {
        const vec3 way = target - here;
        const float most = followSpeed * Clock::FrameTime();
        object.SetPosition(glm::length(way) > most ? here + glm::normalize(way) * most : target);
    } else if (!isHeld && alpha > 0 && !BaseView::IsAnyViewOpen()) {  // nobody floats off unseen
        vec3 next = here + object.Right() * (IsAwaited() ? 0 : speed * Clock::FrameTime());
        next.y = std::max(0.f, next.y - followSpeed * Clock::FrameTime());  // he may have been caught in the sky
        object.SetPosition(next);
    }
}

// The visitors of a lesson wait over open land that the player sees, and over free land if there is any: what a visitor
// lets go lands there. None hides another.
void Visitor::ChooseWhereToWait() {
    constexpr float kTall = 2, kWide = 0.08f;  // in units, and as a part of the view
    const Camera& camera = *Camera::Main();
    const auto others = object.Parent()->GetAllBelow<Visitor>();
    auto cells = AreaManager::Instance->GetUnlockCell();
    std::erase_if(cells, [&](const BaseCell* cell) {
        const vec3 place = cell->Position(), head = place + camera.object.Up() * kTall;
        const float at = camera.WorldToViewport(place).x;
        const auto isThere = [&](const Visitor* other) { return std::abs(other->waitsAt - at) < kWide; };
        const CameraMovement& view = *CameraMovement::Instance;
        return !view.Shows(place) || !view.Shows(head) || std::ranges::any_of(others, isThere);
    });
    const auto isFree = std::mem_fn(&BaseCell::InvitesItem);
    if (std::ranges::any_of(cells, isFree)) std::erase_if(cells, std::not_fn(isFree));

    waitsAt = Random::Range(0.3f, 0.75f);
    if (cells.empty()) return;
    const vec3 place = Random::Pick(cells)->Position(), way = object.Right();
    object.SetPosition(place + way * glm::dot(object.Position() - place, way));
    waitsAt = camera.WorldToViewport(place).x;
}

// Whoever a lesson is about stays in sight until it is over.
bool Visitor::IsAwaited() const {
    return isPartOfLesson && Camera::Main()->WorldToViewport(object.Position()).x > waitsAt;
}

void Visitor::ComeDown() { flight.Restart(FlyDown()); }

Routine Visitor::FlyDown() {
    const vec3 place = object.Position();
    co_await Progress(2.5f, [=, this](float part) {
        const float left = 1 - std::min(part, 1.f);
        object.SetPosition(place + vec3(0, kSky * left * left, 0));
    });
}

void Visitor::Leave() {
    isLeaving = true;
    flight.Restart(FlyUp());
}

Routine Visitor::FlyUp() {
    const vec3 place = object.Position();
    co_await Progress(1.4f, [=, this](float part) {
        object.SetPosition(place + vec3(0, kSky * part * part, 0));
        SetAlpha(1 - part * part);
    });
    object.Destroy();
}

// --- Under the finger ---

void Visitor::OnPointerDown() {
    flight.Stop();
    isHeld = true;
    grip = {};
}

// Always as far from the finger as when it came down.
void Visitor::SyncPosition(vec3 position) {
    if (!grip) grip = object.Position() - position;
    target = position + *grip;
}

// --- Out of the way ---

size_t Visitor::ThingsBehind(vec3 place, vec2 least, vec2 most) {
    const GameObject& viewer = Camera::Main()->object;
    return size_t(std::ranges::count_if(AreaManager::Instance->GetAllItems(), [&](const BaseItem* item) {
        const vec3 way = item->object.Position() - place;
        const vec2 seen(glm::dot(way, viewer.Right()), glm::dot(way, viewer.Up()));
        return glm::all(glm::greaterThan(seen, least)) && glm::all(glm::lessThan(seen, most));
    }));
}

void Visitor::Fade() {
    constexpr float kSeenThrough = 0.35f, kPerSecond = 4;
    const bool isInTheWay = Ask(&ItemMovementHelper::IsItemPicked);
    const float wished = isLessonRunning() && !isPartOfLesson ? 0 : isInTheWay ? kSeenThrough : 1;
    const float most = kPerSecond * Clock::FrameTime();
    if (alpha != wished) SetAlpha(alpha + glm::clamp(wished - alpha, -most, most));
}

// A visitor that can be seen through can't be touched.
void Visitor::SetAlpha(float now) {
    alpha = now;
    for (auto* part : object.GetAllBelow<SpriteRenderer>()) part->color.a = alpha;
    for (auto* touched : object.GetAllBelow<BoxCollider>()) touched->SetEnabled(alpha == 1);
}

}  // namespace com::brenk::merge_game
