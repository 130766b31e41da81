#pragma once

#include "game/board/rewards/RewardImageData.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadProgress.h"
#include "game/events/road/RoadReward.h"

namespace com::brenk::merge_game {

// A stage of an event's reward road is complete; its energy and gems fly to their counters when the view closes.
class StageCompletePopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(int curruntIndex, int totalIndexCount, int energyCount, int gemCount);
    void Hide() override;

    FIELDS_OF(BaseView, headings, heading, progressTextParam, rewardImageData)

private:
    void ShowLine(ImageType type, int count);
    void Fly(ImageType type, int count);
    RewardImageData* FindLine(ImageType type);

    std::string headings;         // with the number of a stage behind it, the term of that stage's heading
    Ref<LocalizedLabel> heading;  // may be none
    Ref<LocalizedLabel> progressTextParam;
    std::vector<RewardImageData> rewardImageData;
    int energyCount = 0;
    int gemCount = 0;
};

// A `StageCompletePopUp` for the last stage of a road, with the present that waits there.
class LastStagePopUp : public StageCompletePopUp {
public:
    using BaseView::Show;
    void Show(const EventRewardConfig& step, int totalIndexCount);

    FIELDS_OF(StageCompletePopUp, present)

private:
    Ref<RoadReward> present;
};

}  // namespace com::brenk::merge_game
