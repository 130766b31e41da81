/*
 * Lays out a row of places for a castle's buildings and shows which are taken. LayOut must come
 * before Show and Place, which work on the places it has made.
 */
#include "game/producers/castles/CastleSite.h"

namespace com::brenk::merge_game {

REGISTER(CastlePlace)
REGISTER(CastleSite)

// Side by side, as the player sees it.
void CastleSite::LayOut(int count) {
    // Centred on the site: three places stand at -0.85, 0 and 0.85, along x and z alike.
    constexpr float kApart = 0.85f;
    for (int i = 0; i < count; ++i) {
        const float aside = kApart * (float(i) - float(count - 1) / 2);
        places.push_back(place.Copy(&object, {aside, 0, aside}).Get<CastlePlace>());
    }
}

void CastleSite::Show(int taken, const Picture& building) {
    // With 2 of 5 taken, places 0 and 1 show buildings and place 2 gets the marker.
    for (int i = 0; i < int(places.size()); ++i) places[size_t(i)]->Show(building, i < taken, i == taken);
}

void CastlePlace::Show(const Picture& look, bool isTaken, bool isNext) {
    building->picture = look;
    building->object.SetActive(isTaken);
    ring->SetActive(!isTaken);
    marker->SetActive(isNext);
}

// In a high curve. The ground gives a little where it lands.
void CastlePlace::FlyIn(vec3 from) {
    constexpr float kFlightSeconds = 0.45f;
    GameObject& thing = building->object;
    thing.SetPosition(from);
    const vec3 start = thing.LocalPosition();
    // The height 8t(1 - t) peaks at 2 halfway and is 0 at both ends.
    const auto fly = [=, &thing](float t) { thing.SetLocalPosition(start * (1 - t) + vec3(0, 8 * t * (1 - t), 0)); };
    const auto land = [this] { PunchScale(this, vec3(-0.1f), 0.25f, 3); };
    Count(thing, 0, 1, kFlightSeconds, fly).With(Ease::Linear).Then({this, land});
}

}  // namespace com::brenk::merge_game
