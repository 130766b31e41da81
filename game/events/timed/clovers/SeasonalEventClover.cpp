/*
 * Turns saved or newly dropped points into hovering clovers, and spends them when tapped. The
 * helper copies a clover from its template, either for each saved record at the start or when a
 * piece drops one. Moving a clover saves it again under its place in the helper's list. A tap
 * offers its points to the cells, pays out what is left, and takes the clover off the list before
 * the object is destroyed.
 */
#include "game/events/timed/clovers/SeasonalEventClover.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/save/CustomVector3.h"
#include "game/core/save/DataManager.h"
#include "game/core/views/Lessons.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventClover)
REGISTER(SeasonalEventCloverHelper)

// --- A clover ---

void SeasonalEventClover::SetPoints(int newPoints) {
    constexpr int kMany = 30;
    points = newPoints;
    if (points >= kMany) look->picture = golden;
    // The size grows by 0.06 with each doubling: 1 point gives 0.55, 32 points give 0.85. The
    // lower bound of 1 keeps zero and negative numbers out of the logarithm.
    object.SetLocalScale(vec3(0.55f + 0.06f * std::log2(float(std::max(points, 1)))));
}

void SeasonalEventClover::SetData(const FieldMap& saved) {
    CustomVector3 position(vec3(0, 3, 0));
    if (const Json* place = saved.Find(POSITION)) FromJson(*place, position);
    object.SetPosition(position);
    // A record without points leaves the number that the template brought.
    SetPoints(saved.Get(POINTS, points).Int());
}

FieldMap SeasonalEventClover::GetSaveData() const {
    return {{POSITION, ToJson(CustomVector3(object.Position()))}, {POINTS, points}};
}

void SeasonalEventClover::OnPointerUp() { SeasonalEventCloverHelper::Instance->SaveData(*this); }

// Each cell that the clover tickles is a deed (`TickleLand`). Where all are awake, the tap on the clover is one. Luck
// that no cell needs turns into coins.
void SeasonalEventClover::OnClick() {
    if (IsHeldByLesson()) return;
    Sounds::Play("Clover");
    const int left = AreaManager::Instance->HealSeasonalEventCell(points, &object);
    // Nothing was used, so no cell has reported a deed for this tap.
    if (left == points) Report({.what = Doing::TickleLand, .where = object.Position()});
    if (left > 0) Give(Counted::Coins, left, object);
    SeasonalEventCloverHelper::Instance->RemoveFromList(*this);
    object.Destroy();
}

// --- All of them ---

void SeasonalEventCloverHelper::OnStarted() {
    for (const FieldMap& saved : DataManager::Instance->GetSeasonalEventPointObjectData()) {
        auto& clover = eventPointObject.Copy(&object).Need<SeasonalEventClover>();
        clover.SetData(saved);
        objectData.PlaceOf(clover);
    }
}

void SeasonalEventCloverHelper::AddNewKeyObject(vec3 pos, int points) {
    auto& clover = eventPointObject.Copy(&object, pos + offSet).Need<SeasonalEventClover>();
    // The points must be set before saving, since the record is read back from the clover.
    clover.SetPoints(points);
    SaveData(clover);
}

void SeasonalEventCloverHelper::SaveData(SeasonalEventClover& clover) {
    DataManager::Instance->SaveSeasonalEventCloverData(objectData.PlaceOf(clover), clover.GetSaveData());
}

void SeasonalEventCloverHelper::RemoveFromList(SeasonalEventClover& clover) {
    if (const auto place = objectData.Remove(clover)) DataManager::Instance->RemoveSeasonalCloveData(*place);
}

}  // namespace com::brenk::merge_game
