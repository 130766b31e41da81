#pragma once

#include "game/board/movement/BubbleMovement.h"
#include "game/board/movement/SavedInOrder.h"
#include "game/core/managers/Manager.h"
#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

// Hovers over the island with some points of luck. A tap sends it to the corner that still sleeps.
class SeasonalEventClover : public Hovering {
public:
    int Points() const { return points; }
    void SetPoints(int newPoints);  // the more, the larger; many are of gold
    void SetData(const FieldMap& saved);
    FieldMap GetSaveData() const;

    void OnPointerUp() override;
    void OnClick() override;

    FIELDS_OF(Hovering, points, look, golden)

private:
    static constexpr const char* POSITION = "Position";
    static constexpr const char* POINTS = "Points";

    int points = 1;
    Ref<SpriteRenderer> look;
    Picture golden;
};

// Keeps all clovers until they are spent, also when their season is over.
class SeasonalEventCloverHelper : public Manager<SeasonalEventCloverHelper> {
public:
    void AddNewKeyObject(vec3 pos, int points);
    void SaveData(SeasonalEventClover& clover);
    void RemoveFromList(SeasonalEventClover& clover);

    void OnStarted() override;

    FIELDS_OF(Manager<SeasonalEventCloverHelper>, eventPointObject, offSet)

private:
    Template eventPointObject;
    vec3 offSet{0};  // from where one is dropped to where it hovers
    SavedInOrder<SeasonalEventClover> objectData;
};

}  // namespace com::brenk::merge_game
