/*
 * Shows the picture of the player's floor on the island and renews it when the manager reports a
 * change. While there is no tournament data the banner is hidden.
 */
#include "game/events/timed/leaderboard/LeaderBoardMapDecoration.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/leaderboard/LeaderBoardPopUps.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardMapDecoration)

namespace {

// An item may stand before the banner. Signs and whatever floats, as clovers do, are always seen before it.
bool IsBannerTouched(const GameObject& banner) {
    const Ray finger = Camera::Main()->RayThrough(Touches::PointerPosition());
    // A bubble or sign under the finger wins at whatever depth; only without one does it matter
    // that the nearest item is the banner itself.
    return !Picking::Nearest(finger, {"Bubble", "Sign"}) && Picking::Nearest(finger, "Item").object == &banner;
}

}  // namespace

void LeaderBoardMapDecoration::OnStarted() {
    Tell(&LeaderBoardManager::RegisterOnChange, {this, &LeaderBoardMapDecoration::SetLeaugeSprite});
    // The data may have arrived before this registration, so the first picture is not left to a
    // notification.
    SetLeaugeSprite();
}

void LeaderBoardMapDecoration::SetLeaugeSprite() {
    const auto* data = Ask(&LeaderBoardManager::Data);
    object.SetActive(data);
    if (data)
        object.Need<SpriteRenderer>().picture =
            data->GetLeaderBoardConfig(Ask(&LeaderBoardManager::CurrentLeauge)).banner;
}

void LeaderBoardMapDecoration::OnTap() {
    // The view reads the floors from this data as it opens, so it must be there.
    if (IsBannerTouched(object) && Ask(&LeaderBoardManager::Data))
        GameplayUIManager::Instance->ShowView<LeaderBoardLeaugeInfoView>();
}

}  // namespace com::brenk::merge_game
