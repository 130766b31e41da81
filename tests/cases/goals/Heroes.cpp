/*
 * Fills the store, welcomes heroes, and checks quests, the fingers that point at things, and the
 * porridge on its way from corn to present. ExpectLost is the longest path: it opens each wish,
 * presses its find button, and reads the answer from the toast's labels and from the fingers that
 * PlacesShown collects. The random steps at the end go through the words "store" and "give", and
 * QuestsAstray compares the current quests with the column that shows them.
 */
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/info/TutorialPointer.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/goals/quests/QuestColumn.h"
#include "game/goals/quests/QuestManager.h"
#include "game/goals/quests/QuestViews.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

void Store(const Json& ingredients) {
    // The keys of the map are ingredient numbers written as text. The counts are added to what is
    // there already, not set.
    for (const auto& [id, count] : ingredients.AsMap())
        InventoryManager::Instance->AddIngrediant(std::stoi(id), count.Int());
}

void ExpectInStore(const Json& ingredients) {
    // Checks just the ingredients that are named; others may be there in any amount.
    for (const auto& [id, count] : ingredients.AsMap())
        Expect("ingredient " + id, count, InventoryManager::Instance->GetIngredientSize(std::stoi(id)));
}

// Porridge takes two ears of corn and brings a small present: wherever a portion is by now, none is lost or doubled.
void ExpectPortions(const Json& count) {
    constexpr int kCorn = 70, kPresent = 13;
    // Counts each stage once: pairs of corn, presents on the board, heroes at work and rewards not
    // yet handed out. 4 ears, 1 present and 1 busy hero make 2 + 1 + 1 = 4. The division drops a
    // single ear, so 5 ears still count as 2.
    int portions = InventoryManager::Instance->GetIngredientSize(kCorn) / 2 +
                   int(AreaManager::Instance->FindItemCell(kPresent, 0).size());
    for (const auto& hero : Scenes::All<Character>())
        portions += int(hero->IsItemInProgress()) + int(hero->pendingReward.size());
    Expect("portions of porridge", count, portions);
}

// The places at which a finger points that can be seen.
std::vector<vec3> PlacesShown() {
    std::vector<vec3> places;
    for (const TutorialPointer* finger : Scenes::All<TutorialPointer>())
        if (const vec3 place = finger->object.Position(); finger->IsActive() && Camera::Main()->Sees(place, 0))
            places.push_back(place);
    return places;
}

bool IsAmong(const std::vector<vec3>& places, vec3 place) {
    // Positions are floats and a finger needn't stand exactly on its target, so 0.1 apart still
    // counts as the same place.
    return std::ranges::any_of(places, [&](vec3 other) { return glm::distance(place, other) < 0.1f; });
}

void ExpectFingers(const Json& cells) {
    const auto shown = PlacesShown();
    Json::List found;
    // Cells are found area by area and named like "1/12", so a case has to list them in that
    // order.
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if (IsAmong(shown, cell->Position())) found.push_back(Text(area->AreaId(), "/", cell->CellId()));
    Expect("cells under a finger", cells, Json(found));
}

// Whether a finger points at land that is shut, and isn't the next to open.
bool IsLedUnderClouds() {
    const auto shown = PlacesShown();
    const auto isShown = [&](auto& place) { return IsAmong(shown, place->Position()); };
    const Area* next = AreaManager::Instance->GetNextLockArea();
    return std::ranges::any_of(AreaManager::Instance->GetAreas(), [&](auto& area) {
        // The next area to open is allowed, as a player can get there. For any other shut area, a
        // finger on the area itself or on one of its cells is enough. If there is no next area,
        // each shut one counts.
        return !area->IsAreaUnlock() && area.Get() != next &&
               (isShown(area) || std::ranges::any_of(area->Cells(), isShown));
    });
}

bool IsToldThatNothingGivesIt() {
    // The sentence is translated in the same way as the game's texts, so that the comparison holds
    // in other languages too. Only active labels are read, since a hidden toast may still carry
    // its last text.
    const std::string told = MergeLocalization::GetTranslate("Nothing on the island gives that yet");
    const auto texts = GameplayUIManager::Find<ToastMessageView>()->object.GetAllActiveBelow<Label>();
    return std::ranges::any_of(texts, [&](const Label* label) { return label->text == told; });
}

// Asks the way to each wish, whether the player has it or not.
void ExpectLost(const Json& expected) {
    Json::List lost;
    for (const Json& quest : Content::Read("assets/Quests")["allQuests"].AsList()) {
        const Quest wish = QuestManager::Instance->FindQuest(quest["questID"].Int());
        // A wish without find actions has no way to ask for, so it isn't counted as lost.
        if (wish->findActions.empty()) continue;
        GameplayUIManager::Find<QuestInfoView>()->Show(wish);
        // The view gets half a second to open before its button is used, and the answer another
        // half to appear. Without the second pause, the toast and the fingers would be read too
        // early.
        player::Play(0.5f);
        GameplayUIManager::Find<QuestInfoView>()->OnFindButton();
        player::Play(0.5f);
        if (IsToldThatNothingGivesIt() || IsLedUnderClouds()) lost.push_back(wish->questID);
    }
    Expect("wishes without a way", expected, Json(lost));
}

// --- At random ---

Json StockUp(Dice& dice) {
    const int crops[] = {70, 71, 72, 73, 74};
    // The inner Step makes the map from ingredient to count that Store reads, such as 71 with 3.
    // The count runs from 0 to 5.
    return InventoryManager::Instance ? Step("store", Step(std::to_string(dice.Pick(crops)).c_str(), dice.Below(6)))
                                      : Json();
}

// Gives the next hero who hasn't come yet.
Json Welcome(Dice&) {
    const auto* heroes = CharacterManager::Instance.Get();
    const auto areas = AreaManager::Instance ? AreaManager::Instance->GetAreas() : std::vector<Ref<Area>>();
    // A missing manager gives -1, so that the test below covers it together with having nobody
    // left to welcome.
    const int next = heroes ? heroes->GetNextUndiscoveredCharacherLevel() : -1;
    if (next < 0 || areas.empty()) return {};
    // Any cell will do as the place, so the first one of the first area is named. The hero's
    // number goes where "give" takes the level.
    return Step("give",
                Json::List{Text(areas.front()->AreaId(), "/", areas.front()->Cells().front()->CellId()), 6, next});
}

// Around the island hangs each quest that is under way.
std::string QuestsAstray() {
    const auto* quests = QuestManager::Instance.Get();
    const auto* column = QuestColumn::Instance.Get();
    // An open view may cover or hold back the column, so it is compared only when none is open.
    if (!quests || !column || BaseView::IsAnyViewOpen()) return {};
    for (const Quest& quest : quests->CurrentQuestConfig())
        if (!column->GetQuestUiItem(*quest)) return Text("quest ", quest->questID, " can't be seen");
    return {};
}

const AddWords kHeroes({
    .steps = {{"store", Store}},
    .expectations = {{"store", ExpectInStore},
                     {"portions", ExpectPortions},
                     {"fingers", ExpectFingers},
                     {"lost wishes", ExpectLost}},
    .atRest = {QuestsAstray},
    .gifts = {{2, StockUp}, {1, Welcome}},
});

}  // namespace
