/*
 * Finds the balloons and pixies over the board, so that tests can wait for them, count them, tap
 * them or drag them. Over picks those that are there, First turns one of them into a point on the
 * screen, and Visitors chooses the kind by its name. Await and the random ideas ask Visitors again
 * each time, so no visitor is held on to while the game plays.
 */
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/events/timed/boosters/BoosterEventEnergyPixi.h"
#include "game/shop/balloons/BalloonHelper.h"
#include "game/shop/pixies/AdPixi.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// The visitors of a kind that are over the board and aren't leaving.
template <class Kind> std::vector<Kind*> Over() {
    std::vector<Kind*> there;
    for (Kind* visitor : Scenes::All<Kind>())
        if (visitor->IsActive() && !visitor->IsLeaving()) there.push_back(visitor);
    return there;
}

template <class Kind> void ExpectOver(const Json& count) {
    Expect("how many are there", count, int(Over<Kind>().size()));
}

// Where the first visitor of a kind is that can be touched.
template <class Kind> std::optional<vec2> First() {
    for (const auto* visitor : Over<Kind>())
        for (const auto* body : visitor->object.template GetAllBelow<BoxCollider>())
            if (const vec2 at(Camera::Main()->WorldToScreen(body->object.Position())); body->IsEnabled())
                if (at.x > 0 && at.x < Screen::Size().x && EventSystem::ObjectsAt(at).empty()) return at;
    return {};
}

std::optional<vec2> Visitors(const Json& place) {
    if (place.Text() == "a balloon") return First<ItemBuyBalloon>();
    if (place.Text() == "a film pixie") return First<AdPixi>();
    if (place.Text() == "a sleepwalker") return First<BoosterEventEnergyPixi>();
    if (place.Text() == "a laden pixie") return First<LadenPixi>();
    if (place.Text() == "a pixie") return First<Pixi>();
    return {};
}

// Plays on until somebody like that can be touched, for ten minutes at most.
void Await(const Json& visitor) {
    // Returns quietly even if nobody has come after 600 rounds. A name that Visitors doesn't know
    // uses up all of them.
    for (int seconds = 0; !Visitors(visitor) && seconds < 600; ++seconds) player::Play(1);
}

// An empty Json means that there is nothing to do, so an idea never names a visitor who can't be
// touched.
Json IfThere(const char* word, const char* visitor) { return Visitors(visitor) ? Step(word, visitor) : Json(); }
Json TapBalloon(Dice&) { return IfThere("tap", "a balloon"); }
Json TapPixie(Dice&) { return IfThere("tap", "a pixie"); }
Json DragBalloon(Dice& dice) {
    // Asked before the dice are thrown, so that without a balloon no numbers are drawn.
    if (!Visitors("a balloon")) return {};
    return Step("drag", Json::List{"a balloon", Json::List{dice.Below(1920), dice.Below(1080)}});
}

// What is saved of the balloons is what is there, one for one.
std::string BalloonsAstray() {
    const auto* helper = BalloonHelper::Instance.Get();
    if (!helper) return {};
    std::vector<BalloonSaveData> saved;
    FromText(PlayerPrefbsHelper::GetString(helper->DataSaveKey(), ""), saved);
    const auto there = Over<ItemBuyBalloon>();
    const auto isSame = [](auto& record, auto* balloon) {
        return balloon->HasSameBalloon(record.itemId, record.itemLevel);
    };
    // Order and number count too, not only the kinds. Over leaves out balloons that are leaving,
    // so their records must be gone by then. Empty text means that nothing is wrong.
    return std::ranges::equal(saved, there, isSame) ? "" : "the balloons aren't those that are saved";
}

const AddWords kVisitors({
    .steps = {{"await", Await}},
    .expectations = {{"balloons", ExpectOver<ItemBuyBalloon>},
                     {"pixies", ExpectOver<Pixi>},
                     {"film pixies", ExpectOver<AdPixi>}},
    .atRest = {BalloonsAstray},
    .places = {Visitors},
    .ideas = {{1, TapBalloon}, {1, DragBalloon}, {2, TapPixie}},
});

}  // namespace
