#include <map>

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/CloudCover.h"
#include "game/board/unlock/MapGemsBuyView.h"
#include "game/core/views/GameplayUIManager.h"
#include "tests/runner/Sight.h"
#include "tests/runner/Words.h"

// "open in turn": opens these areas one after another, those of a list together. Each time, no cloud and no landmark
// may hide more of an open cell than a corner. "open land": opens one, and that is all. "nothing seen of": an area
// whose clouds still lie over its things.

using namespace com::brenk::merge_game;

namespace {

struct Point {
    std::string cell;
    vec2 onScreen;
};

// Points on each open cell, and on what may stand there, as far as the window shows it.
std::vector<Point> PointsToSee() {
    std::vector<Point> points;
    const auto add = [&](const std::string& name, vec3 place) {
        const vec2 at(Camera::Main()->WorldToScreen(place));
        if (at == glm::clamp(at, vec2(0), Screen::Size())) points.push_back({name, at});
    };
    for (auto& area : AreaManager::Instance->GetAreas()) {
        if (!area->IsAreaUnlock()) continue;
        for (auto& cell : area->Cells()) {
            const std::string name = Text(area->AreaId(), "/", cell->CellId());
            add(name, cell->Position());
            for (const vec3 aside : {vec3(1, 0, 0), vec3(-1, 0, 0), vec3(0, 0, 1), vec3(0, 0, -1)})
                add(name, cell->Position() + aside * 0.35f);
            if (cell->HasItem()) add(name, cell->Position() + vec3(0, 0.8f, 0));
        }
    }
    return points;
}

// Hides all things of a kind, or shows them again: the second picture is taken without them.
template <class Kind> void Show(bool isShown) {
    static std::vector<Ref<GameObject>> hidden;
    if (!isShown)
        for (const Kind* each : Scenes::All<Kind>())
            if (each->object.IsActive()) hidden.push_back(each->object);
    for (auto& object : hidden) object->SetActive(isShown);
    if (isShown) hidden.clear();
}

void ExpectOpenLandInSight(const std::string& when) {
    constexpr float kHidden = 0.35f;  // a shadow or a wisp of mist does no harm
    const Sight seen;
    Show<CloudCover>(false), Show<Mound>(false);
    const Sight bare;
    Show<CloudCover>(true), Show<Mound>(true);
    if (!seen || !bare) return Differs("the picture", "one", Json());
    std::map<std::string, int> hidden;
    for (const auto& [cell, point] : PointsToSee())
        if (glm::distance(seen.At(point), bare.At(point)) > kHidden) ++hidden[cell];
    for (const auto& [cell, count] : hidden)
        if (count > 1) Differs(Text("what hides ", cell, when), "nothing", Text(count, " points"));
}

// Opens an area, and pays for it where it costs gems.
void Open(int areaId) {
    constexpr float kWindow = 0.6f;  // seconds until one has opened or closed
    AreaManager::Instance->GetArea(areaId)->UnlockArea();
    auto* offer = GameplayUIManager::Find<MapGemsBuyView>();
    if (!offer->IsActive()) return;
    player::Play(kWindow);
    offer->OnBuyButtonClick();
    player::Play(kWindow);
}

void OpenInTurn(const Json& turns) {
    constexpr float kParting = 7;  // until the last cloud has gone
    ExpectOpenLandInSight(" at the start");
    for (const Json& turn : turns.AsList()) {
        for (const Json& id : turn.IsList() ? turn.AsList() : Json::List{turn}) Open(id.Int());
        player::Play(kParting);
        ExpectOpenLandInSight(Text(" after ", turn.Write()));
    }
}

void OpenLand(const Json& id) { Open(id.Int()); }

// Nothing that lies on this area can be seen yet: its clouds have only begun to part.
void ExpectNothingSeenOf(const Json& id) {
    for (const BaseItem* item : AreaManager::Instance->GetArea(id.Int())->GetAllItems())
        if (item->object.LocalScale().x > 0) Differs(Text("what is seen of ", item->Name()), "nothing", Json("all"));
}

const AddWords kClouds({.steps = {{"open in turn", OpenInTurn}, {"open land", OpenLand}},
                        .expectations = {{"nothing seen of", ExpectNothingSeenOf}}});

}  // namespace
