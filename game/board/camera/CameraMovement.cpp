#include "game/board/camera/CameraMovement.h"

#include "game/board/input/InputManager.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/save/CustomVector3.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
#include "game/presentation/effects/FreeRoom.h"

namespace com::brenk::merge_game {

REGISTER(CameraMovement)
REGISTER(BoundsMovementHelper)

using Prefs = PlayerPrefbsHelper;

namespace {
constexpr float kFollow = 15;     // how closely the ground follows the finger
constexpr float kPinch = 0.005f;  // units of size for each pixel
constexpr float kFlingStart = 2;
constexpr float kFlingEnd = 5;  // a second
}  // namespace

// --- Where it was ---

std::string CameraMovement::KeyOf(const char* what) const { return SceneManager::CurrentScene() + what; }

void CameraMovement::OnCreated() {
    Manager::OnCreated();
    SetSize(Prefs::GetFloat(KeyOf("CameraZoom"), FirstSize()));
    CustomVector3 saved(FirstPosition());
    FromText(Prefs::GetString(KeyOf("CameraPosition"), ""), saved);
    camPosition = saved;
    PutRig();
}

vec3 CameraMovement::FirstPosition() const {
    if (!camera) return startPosition;
    const float higher = std::max(0.f, camera->Reach().y - minMaxZoom.x);
    const vec3 back = camera->object.Up() * vec3(1, 0, 1);
    return startPosition + back / glm::dot(back, back) * higher * partBehind;
}

void CameraMovement::SaveCameraPosition() {
    Prefs::SetString(KeyOf("CameraPosition"), ToText(CustomVector3(camPosition)));
    Prefs::SetFloat(KeyOf("CameraZoom"), Size());
}

void CameraMovement::OnDestroyed() {
    Manager::OnDestroyed();
    SaveCameraPosition();
}

// From close up one can look at every corner; the farther out, the nearer the view keeps to the middle of it all.
vec3 CameraMovement::OverLand(vec3 place) const {
    const vec3 least = glm::mix(minBoundsForMinZoom, minBoundsForMaxZoom.value_or(minBoundsForMinZoom), out);
    const vec3 most = glm::mix(maxBoundsForMinZoom, maxBoundsForMaxZoom.value_or(maxBoundsForMinZoom), out);
    place = glm::clamp(place, least * vec3(1, 0, 1), most * vec3(1, 0, 1));
    if (!reach || !camera) return place;
    const vec3 right = camera->object.Right(), back = glm::normalize(camera->object.Up() * vec3(1, 0, 1));
    const vec2 seen(glm::dot(place, right), glm::dot(place, back));
    const vec2 kept = glm::clamp(seen, -*reach, *reach);
    return place + right * (kept.x - seen.x) + back * (kept.y - seen.y);
}

void CameraMovement::PutRig() {
    if (camera) camera->object.Parent()->SetPosition(camPosition);
}

// In a narrow window all is smaller; there the view goes nearer, so that a finger still hits what it means.
float CameraMovement::NearestSize() const {
    const vec2 window = Screen::Size(), laidOutOn = Screen::kLaidOutOn;
    return minMaxZoom.x * std::sqrt(std::min(1.f, window.x / window.y * laidOutOn.y / laidOutOn.x));
}

float CameraMovement::FirstSize() const {
    const float nearest = NearestSize();
    return camera ? std::max(nearest, leastReach / camera->Reach().x * camera->size) : nearest;
}

float CameraMovement::Size() const { return glm::mix(NearestSize(), minMaxZoom.y, out); }

void CameraMovement::SetSize(float size) {
    const float nearest = NearestSize(), range = minMaxZoom.y - nearest;
    out = range > 0 ? Clamp01((size - nearest) / range) : 0;
    FitWindow();
}

// A phone may be turned at any time, also while touches don't count. The zones at the sides keep their width then.
void CameraMovement::FitWindow() {
    if (!camera) return;
    camera->size = Size();
    if (!edges) return;
    const vec2 reach = camera->Reach();
    edges->SetLocalScale(vec3(reach, 1));
    for (auto& zone : bounsColliders)
        if (zone->object.LocalPosition().x != 0) zone->object.SetLocalScale({std::max(1.f, reach.y / reach.x), 1, 1});
}

// --- Sent somewhere ---

void CameraMovement::SetCameraPosition(vec3 position, Callback onArrive) {
    if (lockCamera || Ask(&ItemMovementHelper::IsItemPicked)) return onArrive();
    isCameraMoving = true;
    camPosition = touchStart = cameraLastPosition = position;
    mouseUpPos = vec3(0);
    learpFector = 0;
    resetMovingCamTween.Kill();
    const auto arrive = [=, this] {
        onArrive();
        ResetMovingCam();
    };
    // How near to the edge of the land it may go changes on the way, while the view comes nearer.
    const auto fly = [=, this, from = camera->object.Parent()->Position()](float part) {
        camPosition = position;
        KeepOverLand();
        camera->object.Parent()->SetPosition(glm::mix(from, camPosition, part));
    };
    resetMovingCamTween = Count(object, 0, 1, 0.5f, fly).Then({this, arrive});
}

// A frame later, as its caller may go on to say something that covers the place.
void CameraMovement::BringIntoView(vec3 place, vec3 beside) {
    Delay(0, {this, [=, this] {
                  if (!Shows(place) || !Shows(place + beside)) SetCameraPosition(place);
              }});
}

bool CameraMovement::Shows(vec3 place) const {
    constexpr float kEdge = 0.06f;                   // of the screen
    constexpr float kMiddle = 0.35f, kReach = 0.5f;  // of what stands there
    const vec2 at(camera->WorldToViewport(place));
    const bool isOnScreen = at == glm::clamp(at, vec2(kEdge), vec2(1 - kEdge));
    return isOnScreen && !IsCovered(place + camera->object.Up() * kMiddle, kReach);
}

vec3 CameraMovement::MiddleOf(std::vector<vec3>& places) const {
    constexpr vec2 kPart(0.8f, 0.6f);  // of the screen: the rest is for the buttons around the board
    const vec2 room = 2.f * kPart * NearestSize() / camera->size * camera->Reach();
    vec2 least(INFINITY), most(-INFINITY);
    std::erase_if(places, [&](vec3 place) {
        const vec2 at(camera->object.ToLocal(place)), from = glm::min(least, at), to = glm::max(most, at);
        const bool fits = to - from == glm::min(to - from, room);
        if (fits) least = from, most = to;
        return !fits;
    });
    const vec3 middle = camera->object.ToWorld(vec3((least + most) / 2.f, 0)), forward = camera->object.Forward();
    return middle - forward * middle.y / forward.y;  // on the ground
}

void CameraMovement::ResetMovingCam() {
    isCameraMoving = false;
    SaveCameraPosition();
}

Routine CameraMovement::DoZoom(float duration, float to) {
    const float from = out;
    co_await Progress(duration, [=, this](float t) { out = glm::mix(from, to, Clamp01(t)); });
}

// --- Led by fingers ---

void CameraMovement::OnFrame() {
    FitWindow();
    if (!camera) return;
    if (lockCamera || isCameraMoving || (isGameplayCamera && CanMoveCamera())) {
        isItemWasPicked = true;
        return;
    }
    MobileInput();
    KeepOverLand();
    PutRig();
}

bool CameraMovement::CanMoveCamera() const {
    const ItemMovementHelper& hand = *ItemMovementHelper::Instance;
    if ((hand.IsItemPicked() || hand.IsAnyItemPicked()) && !hand.IsItemStatic()) return true;
    if (InputManager::RaycastBlock() || !InputManager::Instance->CanMoveCamera) return true;
    return EventSystem::IsPointerOverUI();
}

void CameraMovement::MobileInput() {
    const int count = Touches::Count();
    if (count != 2) isMiddlePointSelected = false;
    if (count == 2) {
        Pinch(Touches::At(0), Touches::At(1));
    } else if (count == 1) {
        Pan(Touches::At(0));
    } else if (!isItemWasPicked) {
        vec3 last;
        if (canTakePos && GetHitPoint(last, Touches::PointerPosition())) {
            canTakePos = false;
            learpFector = kFlingStart;
            mouseUpPos = touchStart - last;
        }
    }
    if (!isItemWasPicked) return Fling();
    canTakePos = isItemWasPicked = false;
    learpFector = 0;
}

void CameraMovement::Pinch(const Touch& zero, const Touch& one) {
    touchId = -1;
    canTakePos = false;  // who zooms throws nothing: the land stays when both fingers leave at once
    if (!isMiddlePointSelected) {
        vec3 zeroStart, oneStart;
        GetHitPoint(zeroStart, zero.position);
        GetHitPoint(oneStart, one.position);
        middlePoint = (zeroStart + oneStart) * 0.5f;
        cameraLastPosition = camera->object.Parent()->Position();
        isMiddlePointSelected = true;
    }
    if (zero.phase != TouchPhase::Moved && one.phase != TouchPhase::Moved) return;
    const float before = glm::distance(zero.position - zero.movement, one.position - one.movement);
    Zoom((glm::distance(zero.position, one.position) - before) * kPinch, middlePoint);
}

// The ground point that the finger grabbed stays under it.
void CameraMovement::Pan(const Touch& touch) {
    // A finger that has just come down, zoomed or let go of an item holds on to nothing yet.
    if (touch.hasBegun || touch.id != touchId || isItemWasPicked) GetHitPoint(touchStart, touch.position);
    touchId = touch.id;
    vec3 now;
    GetHitPoint(now, Touches::PointerPosition());
    canTakePos = true;
    camPosition += (touchStart - now) * Clamp01(Clock::FrameTime() * kFollow);
}

// After the finger is lifted the ground slides on a little.
void CameraMovement::Fling() {
    if (learpFector < 0) return;
    camPosition += mouseUpPos * Clamp01(Clock::FrameTime() * learpFector);
    learpFector -= Clock::FrameTime() * kFlingEnd;
}

// Closer towards the fingers, and out again to where it came from.
void CameraMovement::Zoom(float increment, vec3 centre) {
    SetSize(Size() - increment);
    if (out <= 0 || out >= 1) return;
    const vec3 target = increment > 0 ? centre + zoomPositionOffset : cameraLastPosition;
    camPosition = glm::mix(camPosition, target, Clamp01(std::abs(increment)));
}

bool CameraMovement::GetHitPoint(vec3& point, vec2 screenPosition) const {
    const Hit hit = Picking::Nearest(camera->RayThrough(screenPosition), wordMask);
    point = hit ? hit.point : vec3(0);
    return bool(hit);
}

void CameraMovement::MoveToDiration(vec3 target, float factor) {
    if (lockCamera) return;
    camPosition = Follow(camPosition, target, factor);
    KeepOverLand();
    PutRig();
}

// --- The zones at the edges ---

void BoundsMovementHelper::OnBoundEnter() {
    if (!ItemMovementHelper::Instance->IsAnyItemPicked()) return;
    isEnter = true;
    enterPosition = InnerSideAt(Touches::PointerPosition());
}

// Where the way into the zone began, also for a finger that got there in one jump.
vec2 BoundsMovementHelper::InnerSideAt(vec2 finger) const {
    const auto* zone = object.Get<BoxCollider>();
    const Camera* camera = Camera::Main();
    if (!zone || !camera) return finger;
    vec3 at = object.ToLocal(camera->ScreenToWorld(vec3(finger, 0)));
    const vec3 inwards = -object.LocalPosition();
    const int across = std::abs(inwards.x) > std::abs(inwards.y) ? 0 : 1;
    at[across] = std::copysign(zone->Size()[across] / 2, inwards[across]);
    return vec2(camera->WorldToScreen(object.ToWorld(at)));
}

// The deeper the finger goes into the zone, the faster the camera follows what it drags.
void BoundsMovementHelper::OnFrame() {
    if (!isEnter) return;
    const ItemMovementHelper& hand = *ItemMovementHelper::Instance;
    isEnter = hand.IsAnyItemPicked();
    if (!isEnter || hand.ItemCurrentPosition == vec3(0)) return;
    const float depth = glm::distance(enterPosition, vec2(Touches::PointerPosition())) / 30;
    CameraMovement::Instance->MoveToDiration(hand.ItemCurrentPosition, std::clamp(depth, 0.01f, 3.f));
}

}  // namespace com::brenk::merge_game
