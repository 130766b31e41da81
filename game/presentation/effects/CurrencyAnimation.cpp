/*
 * Turns an amount into up to three icons that burst from a start, fly over a bend to a counter and
 * report their share on landing. The starting methods place StartRect and fill a Launch; Begin()
 * takes icons from the pool, LaunchAll() releases them in turn, and each FlyOne() ends in
 * Arrive(), which tells the listeners and recycles the icon. A picture or end passed to one launch
 * stays set for later ones, but each Launch keeps the end it began with. Icons stay in inFlight
 * from their creation until they arrive, so that OnDeactivated() can give back the rest.
 */
#include "game/presentation/effects/CurrencyAnimation.h"

#include "game/core/catalogue/ObjectPool.h"
#include "game/core/sound/SoundManager.h"
#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

REGISTER(AnimateObject)
REGISTER(CurrencyAnimation)

namespace {

constexpr int kMostIcons = 3;
constexpr float kBurstTime = 0.45f;
constexpr float kSmall = 0.6f;  // of the final size: how large an icon is after its burst

// On a high or wide screen the ways are longer, but take no more time.
float LengthOfScreen() {
    // Compares the screen with the size it was laid out on, and the larger ratio counts. At twice
    // that size FlyOne() flies twice as fast, so a doubled way takes the same time.
    const vec2 length = Screen::Size() / Screen::PixelsPerUnit() / Screen::kLaidOutOn;
    return std::max(length.x, length.y);
}

}  // namespace

// --- Starts ---

bool CurrencyAnimation::PutStartAt(vec3 worldPosition) {
    if (!StartRect) return false;
    // Without a main camera the last known place is used again, at first the middle of the screen.
    if (const Camera* camera = Camera::Main()) lastViewport = vec2(camera->WorldToViewport(worldPosition));
    StartRect->PutAt(lastViewport);
    return true;
}

void CurrencyAnimation::StartAnimation(vec3 worldPosition, int amount) {
    if (PutStartAt(worldPosition)) Begin({amount});
}

void CurrencyAnimation::StartAnimation(vec3 worldPosition, int amount, const Picture& newPicture, bool isReverse) {
    picture = newPicture;
    if (PutStartAt(worldPosition)) Begin({amount, isReverse});
}

void CurrencyAnimation::StartAnimation(vec3 worldPosition, int amount, GameObject& end) {
    endPos = end;
    StartAnimation(worldPosition, amount);
}

void CurrencyAnimation::StartAnimation(const std::string& key, vec3 worldPosition, int amount, GameObject& end) {
    endPos = end;
    Launch launch{amount};
    launch.key = key;
    if (PutStartAt(worldPosition)) Begin(launch);
}

void CurrencyAnimation::UIStartAnimation(vec3 position, int amount, bool isReverse, SortingLayer layer,
                                         int sortingOrder) {
    if (!StartRect) return;
    StartRect->object.SetPosition(position);
    Begin({amount, isReverse, layer, sortingOrder});
}

void CurrencyAnimation::UIStartAnimation(const Component& from, const Picture& newPicture, GameObject& end) {
    picture = newPicture;
    endPos = end;
    UIStartAnimation(from.object.Position(), 1, false, SortingLayer::UI, 0);
}

// Subtracts from the size saved in OnStarted(), not from the current one, so repeated calls don't
// add up.
void CurrencyAnimation::SetScaleWithCamera() { startSize = initialStartSize - SmallerByCamera(); }

// --- The flight ---

// One to three icons share the amount; the last one brings the rest.
void CurrencyAnimation::Begin(Launch launch) {
    if (!endPos) return Tell(launch.amount, true, launch.key);  // nowhere to fly to, but it counts all the same
    launch.end = endPos;
    // An amount of 7 gives three icons with a share of 2, and they bring 2, 2 and 3. An amount of
    // 0 still sends one icon that brings 0, so the listeners hear of a last arrival.
    const int count = std::clamp(launch.amount, 1, kMostIcons), share = launch.amount / count;
    std::vector<Ref<AnimateObject>> icons;
    for (int i = 0; i < count; ++i) {
        GameObject& made = ObjectPool::Spawn(objectToAnimate, &object);
        made.SetPosition(StartRect->object.Position());
        // Hidden until its turn in LaunchAll(), but already in inFlight, so the animation counts
        // as in progress from here on.
        made.SetActive(false);
        auto& icon = made.Need<AnimateObject>();
        if (picture) icon.SetPicture(picture);
        icon.SetSortingOrder(launch.layer, launch.sortingOrder);
        icon.SetDetails(i < count - 1 ? share : launch.amount - share * (count - 1));
        icons.push_back(icon);
        inFlight.push_back(icon);
    }
    Start(LaunchAll(std::move(icons), launch));
}

Routine CurrencyAnimation::LaunchAll(std::vector<Ref<AnimateObject>> icons, Launch launch) {
    // Read once for the whole batch, as another launch may move StartRect while these icons are
    // still leaving.
    const vec3 from = StartRect->object.LocalPosition();
    for (auto& icon : icons) {
        icon->object.SetActive(true);
        // Not awaited: the flights overlap, and the interval only spaces their departures.
        Start(FlyOne(icon, from, icon == icons.back(), launch));
        co_await Seconds(interval);
    }
}

vec3 CurrencyAnimation::BurstPoint(vec3 from) const {
    return from + (isLeftDirection ? vec3(Random::Range(-150.f, 0.f), Random::Range(-150.f, 0.f), 0)
                                   : vec3(Random::Range(50.f, 150.f), Random::Range(-150.f, -50.f), 0));
}

Routine CurrencyAnimation::FlyOne(Ref<AnimateObject> icon, vec3 from, bool isLast, Launch launch) {
    GameObject& flying = icon->object;
    // Only a forward launch bursts. Its burst point then becomes the start of the curve, and the
    // burst ends at the size with which Fly() is told to begin, so the two stages join.
    if (!launch.isReverse) {
        const vec3 start = from;
        from = BurstPoint(start);
        const Curve spread(Ease::OutCubic);
        const auto burst = [&](float t) {
            flying.SetLocalPosition(Blend(start, from, spread(t)));
            flying.SetLocalScale(Blend(startSize, kSmall * endSize, spread(t)));
        };
        co_await Progress(kBurstTime, burst);
    }

    // Without a second bend the first one counts twice, which adds nothing to the way below.
    const Ref<GameObject> bend = midPos, secondBend = midPos2 ? midPos2 : midPos;
    const vec3 to = launch.end ? InOwnSpace(launch.end) : from;
    // The length of the straight lines through both bends, which is never shorter than the curve
    // itself. A way of 3000 at a speed of 1500 takes two seconds on a screen of the laid-out size.
    const float way = Distance(from, InOwnSpace(bend)) + Distance(InOwnSpace(bend), InOwnSpace(secondBend)) +
                      Distance(InOwnSpace(secondBend), to);
    // The end is looked up again at each step; once the counter is gone, the icon flies on to its
    // last known place. The curve is worked out in local space, but Fly() wants world positions.
    const Path path = [=, this, end = to](float part) mutable {  // the counter may move, or go away
        if (launch.end) end = InOwnSpace(launch.end);
        return object.ToWorld(Bezier(from, InOwnSpace(bend), InOwnSpace(secondBend), end, part));
    };
    co_await Fly(flying, way / (speed * LengthOfScreen()), path, kSmall * endSize, launch.isReverse);
    Arrive(*icon, isLast, launch);
}

void CurrencyAnimation::Arrive(AnimateObject& icon, bool isLast, const Launch& launch) {
    // Icons in reverse land away from the counter, so they don't make it pulse.
    if (useOnPlaceAnimation && isLast && !launch.isReverse) Land(launch.end);
    // Taken off the list before the listeners are told, so one that asks whether icons are still
    // flying doesn't count this one.
    std::erase(inFlight, &icon);
    Tell(icon.CurrencyItemPoints(), isLast, launch.key);
    ObjectPool::Recycle(icon.object);
}

void CurrencyAnimation::Land(const Ref<GameObject>& place) {
    if (canPlaySound) SoundManager::Play(SFXType::FillBar);
    pulse = Pulse(place);
    if (!feedBackParticles || !place) return;
    feedBackParticles->object.SetPosition(place->Position());
    feedBackParticles->Restart();
}

void CurrencyAnimation::Tell(int brought, bool isLast, const std::string& key) const {
    // Raised for launches without a key too, with an empty one. The listeners of onArrival hear of
    // arrivals under any key.
    onKeyedArrival.Raise(key, brought, isLast);
    onArrival(brought, isLast);
}

// Icons that are still under way go back to the pool.
void CurrencyAnimation::OnDeactivated() {
    pulse.Complete();
    // The list is emptied first, so nothing that happens during recycling can change it while it
    // is walked.
    for (auto& icon : std::exchange(inFlight, {}))
        if (icon) ObjectPool::Recycle(icon->object);
}

}  // namespace com::brenk::merge_game
