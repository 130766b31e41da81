#include "game/events/timed/leaderboard/LeaderBoardMapDecoration.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/leaderboard/LeaderBoardPopUps.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardMapDecoration)

void LeaderBoardMapDecoration::OnStarted() {
    Tell(&LeaderBoardManager::RegisterOnChange, {this, &LeaderBoardMapDecoration::SetLeaugeSprite});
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
    if (Ask(&LeaderBoardManager::Data)) GameplayUIManager::Instance->ShowView<LeaderBoardLeaugeInfoView>();
}

}  // namespace com::brenk::merge_game
