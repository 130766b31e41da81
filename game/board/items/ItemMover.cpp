#include "game/board/items/ItemMover.h"

#include "game/board/cells/Area.h"
#include "game/board/effects/RuntimeSortHandler.h"
#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

// --- Home, on the way that it takes or straight from where it is ---

void ItemMover::GoHome() {
    if (!isGone && !steps.IsRunning()) Begin();
}

void ItemMover::Appear(float delay, float seconds, Way newWay, Callback onHome) {
    size = 0;
    Take(delay, seconds, std::move(newWay), std::move(onHome));
}

void ItemMover::Perform(float delay, float seconds, Way newWay, Callback onHome) {
    Take(delay, seconds, std::move(newWay), std::move(onHome));
}

void ItemMover::Take(float delay, float seconds, Way newWay, Callback onHome) {
    if (isGone) return;
    way = std::move(newWay);
    wayBegins = Clock::GameTime() + delay;
    waySeconds = seconds;
    atHome = std::move(onHome);
    Begin();
}

void ItemMover::Begin() {
    aim.reset();
    steps.Kill();
    steps = Count(item, 0, 1, 1, [this](float) { Step(); }).Loop();
    Step();  // nobody sees it where it was put
}

void ItemMover::Step() {
    constexpr double kGlide = 0.5;
    constexpr float kGrowth = 0.1f;  // in seconds, of an item that was picked before it had its size
    const double now = Clock::GameTime();
    const vec3 home = item.MyCell().Position();
    const bool isOnWay = way && now >= wayBegins;
    Pose pose{home, size};
    if (isOnWay)
        pose = way(Clamp01(float((now - wayBegins) / waySeconds)), home);
    else if (!way)
        pose.size = MoveToward(size, 1.f, Clock::FrameTime() / kGrowth);

    if (aim != home) {
        item.object.SetParent(&item.MyCell().MyArea().object);
        aside = size > 0 ? item.object.Position() - pose.place : vec3(0);
        glideBegan = now;
        aim = home;
    }
    const float glided = Curve(Ease::OutQuad)(Clamp01(float((now - glideBegan) / kGlide)));
    pose.place += aside * (1 - glided);
    Put(pose);

    if (isOnWay && now >= wayBegins + waySeconds) {
        way = nullptr;
        std::exchange(atHome, {})();
    }
    if (!way && size == 1 && (glided == 1 || aside == vec3(0))) Arrive();
}

void ItemMover::Arrive() {
    steps.Kill();
    Tell(&RuntimeSortHandler::Arrange, vec3(0));
}

void ItemMover::Put(Pose pose) {
    size = pose.size;
    item.object.SetPosition(pose.place);
    item.object.SetLocalScale(vec3(isHidden ? 0 : size));
    constexpr float kHalfACell = 0.5f;
    const vec3 away = pose.place - item.MyCell().Position();
    if (GameObject* ground = item.Ground()) ground->SetLocalPosition({0, -away.y / std::max(size, 0.1f), 0});
    Touch(std::max(std::abs(away.x), std::abs(away.z)) < kHalfACell);
}

// The bit of ground under an item stays on its cell. Away from there, only the shadow goes along.
void ItemMover::Touch(bool isOnItsCell) {
    SpriteRenderer* under = item.Foot();
    if (!under || isOnItsCell == !foot) return;
    if (isOnItsCell)
        under->picture = std::exchange(foot, {});
    else
        foot = std::exchange(under->picture, "foot shadow");
}

// --- In the hand, and out of sight ---

void ItemMover::Follow(vec3 point) {
    if (isGone) return;
    steps.Kill();
    way = nullptr;
    Put({engine::Follow(item.object.Position(), point, 28), engine::Follow(size, 1.f, 16)});
}

void ItemMover::Hide(bool hidden) {
    isHidden = hidden;
    Put({item.object.Position(), size});
}

// --- Away ---

void ItemMover::Leave() {
    steps.Kill();
    isGone = true;
}

// What takes the item's place may come late: until then the item stays whole.
void ItemMover::Vanish(float seconds, Callback onGone) {
    constexpr float kDrawingIn = 0.3f;
    Leave();
    const float whole = 2 * seconds, begin = 1 - std::min(1.f, kDrawingIn / whole);
    ScaleTo(item, 0, whole).With(Curve({{begin, 0, 0}, {1, 1}})).Then(std::move(onGone));
}

void ItemMover::VanishInto(const BaseCell& cell, float seconds, Callback onGone) {
    Leave();
    ScaleTo(item, 0, seconds).With(Ease::InCubic);
    JumpTo(item, cell.Position() + vec3(0, 1, 0), -0.1f, seconds).With(Ease::InCubic).Then(std::move(onGone));
}

}  // namespace com::brenk::merge_game
