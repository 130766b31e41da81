#include "game/board/rewards/BaseRewardBubble.h"

using namespace com::brenk::merge_game;

namespace {

// Counts the taps that open it, and remembers where it was let go.
class CountingBubble : public BaseRewardBubble {
public:
    void OnClick() override { Settings::SetInt("opened", Settings::GetInt("opened") + 1); }
    void SaveData() override { Settings::SetText("bubble", ToText(object.Position())); }

    FIELDS_OF(BaseRewardBubble)
};
REGISTER(CountingBubble)

}  // namespace
