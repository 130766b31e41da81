#pragma once

#include "game/board/movement/BubbleMovement.h"
#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

struct RewardConfig;

// How large pictures are in a bubble that holds so many: few have more room.
inline float SizeInBubble(size_t pictures) { return pictures == 1 ? 1.6f : pictures == 2 ? 1.2f : 1; }

// Floats over a board and holds what was won until the player taps it. Each kind of board has its own.
class BaseRewardBubble : public Floating {
public:
    void OnActivated() override;  // pops in

    virtual void Init(const FieldMap& saved) { (void)saved; }
    virtual void InitWithReward(const std::vector<RewardConfig>& rewards) { (void)rewards; }
    virtual void Appear() { object.SetActive(true); }  // when its rewards have arrived
    void SyncPosition(vec3 position) override;         // follows the finger at its own height
    void OnPointerUp() override { SaveData(); }
    virtual void SaveData() {}
    virtual std::optional<FieldMap> GetSaveData() const { return {}; }

    FIELDS_OF(Floating, positionOffset, render, initSizeAnimationCurve)

protected:
    std::vector<Ref<SpriteRenderer>> render;  // a place for each picture

private:
    vec3 positionOffset{0};
    Curve initSizeAnimationCurve;
};

}  // namespace com::brenk::merge_game
