#pragma once

#include "game/core/save/CustomVector3.h"
#include "game/shop/visitors/Visitor.h"

namespace com::brenk::merge_game {

// What is remembered of a balloon.
struct BalloonSaveData {
    CustomVector3 position;
    int itemId = 0;
    int itemLevel = 0;
    FIELDS(position, itemId, itemLevel)
};

// Carries one thing over the board, which it gives for gems.
class ItemBuyBalloon : public Visitor {
public:
    void Init(const BalloonSaveData& saved);
    BalloonSaveData GetSaveData() const;
    bool HasSameBalloon(int itemId, int level) const { return load.itemId == itemId && load.itemLevel == level; }

    void Unload();  // it has sold the thing, and leaves

    void OnPointerUp() override;
    void OnClick() override;

    FIELDS_OF(Visitor, render, price)

protected:
    void OnWorldEnd() override;

private:
    Ref<SpriteRenderer> render;  // of the thing
    Ref<Label> price;
    BalloonSaveData load;
};

}  // namespace com::brenk::merge_game
