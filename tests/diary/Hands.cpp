#include "tests/diary/Hands.h"

#include "game/board/info/BaseItemPopup.h"
#include "game/board/items/BaseItem.h"
#include "game/core/views/BaseView.h"

namespace hands {

namespace {

vec2 OnScreen(vec3 place) { return vec2(Camera::Main()->WorldToScreen(place)); }

// Clear of the counters and buttons.
bool IsClear(vec2 point) {
    const vec2 part = point / vec2(Screen::Size());
    return part.x > 0.05f && part.y > 0.05f && part.x < 0.92f && part.y < 0.87f &&
           EventSystem::ObjectsAt(point).empty();
}

std::vector<const BaseCell*> EmptyPlaces() {
    std::vector<const BaseCell*> places;
    for (auto& area : AreaManager::Instance->GetAreas())
        for (auto& cell : area->Cells())
            if ((!cell->HasItem() || cell->IsBlock()) && IsClear(OnScreen(cell->Position())))
                places.push_back(cell.Get());
    return places;
}

const Button* LastButton(const GameObject& window) {
    const auto buttons = window.GetAllActiveBelow<Button>();
    return buttons.empty() ? nullptr : buttons.back();
}

// Windows with something to say or to give. From all others one goes back.
bool IsGood(const BaseView& view) {
    constexpr std::string_view kGood[] = {
        "LevelUpView",      "NewQuestView", "QuestComplateView", "NewRecipeView",   "CharacterUnlockView",
        "CastleUnlockView", "DialogueView", "OpenChestPopup",    "YourRewardPopUp", "StageCompletePopUp"};
    return std::ranges::count(kGood, view.object.name) > 0;
}

}  // namespace

bool LookAt(vec3 place) {
    const vec2 size(Screen::Size()), middle = size * vec2(0.48f, 0.46f);
    constexpr int kTries = 12;
    for (int tries = 0; tries < kTries && !IsClear(OnScreen(place)); ++tries) {
        const auto holds = EmptyPlaces();
        if (holds.empty()) return false;
        // Something tall may stand before one of them and be taken instead, so each time it is another.
        const vec2 from = OnScreen(holds[tries * holds.size() / kTries]->Position());
        player::Press(from);
        player::Move(clamp(from + middle - OnScreen(place), size * 0.06f, size * vec2(0.9f, 0.84f)));
        player::Lift();
        player::Play(0.3f);
    }
    return IsClear(OnScreen(place));
}

bool Tap(vec3 place) {
    if (!LookAt(place)) return false;
    player::Tap(OnScreen(place));
    player::Play(0.3f);
    return true;
}

bool Drag(const BaseCell& from, const BaseCell& to) {
    if (!LookAt((from.Position() + to.Position()) / 2.f)) return false;
    if (!IsClear(OnScreen(from.Position())) || !IsClear(OnScreen(to.Position()))) return false;
    player::Press(OnScreen(from.Position()));
    player::Play(0.25f);
    player::Move(OnScreen(to.Position()));
    player::Play(0.1f);
    player::Lift();
    return true;
}

bool Carry(const BaseCell& from, const BaseCell& towards) {
    if (!LookAt(from.Position())) return false;
    const auto isOnTheWay = [&](const BaseCell& cell) {
        return distance(cell.Position(), towards.Position()) < distance(from.Position(), towards.Position()) - 1 &&
               IsClear(OnScreen(cell.Position()));
    };
    const auto cells = AreaManager::Instance->GetUnlockCell();
    const auto isFree = [&](const BaseCell& cell) { return cell.IsFree() && isOnTheWay(cell); };
    const auto changesPlaces = [&](const BaseCell& cell) {
        return &cell != &towards && cell.HasItem() && cell.Item()->CanMoveItem() && isOnTheWay(cell) &&
               !BaseItem::IsMyTypeAndLevel(*cell.Item(), *from.Item());
    };
    const BaseCell* next = NearestTo(towards.Position(), cells, isFree);
    if (!next) next = NearestTo(towards.Position(), cells, changesPlaces);
    return next && Drag(from, *next);
}

bool PressButton(std::string_view name, const GameObject* below) {
    for (const Button* button : below ? below->GetAllActiveBelow<Button>() : Scenes::All<Button>())
        if (button->object.name == name && button->object.IsActiveInHierarchy() && button->isInteractable) {
            player::Tap(*player::MiddleOf(button->object));
            player::Play(0.5f);
            return true;
        }
    return false;
}

// It looks at the land in front: where a button is, no place counts as clear.
bool Press(const Component& offer) {
    const auto buttons = offer.object.GetAllActiveBelow<Button>();
    if (buttons.empty()) return false;
    const vec3 before = normalize(Camera::Main()->object.Up() * vec3(-1, 0, -1)) * 1.5f;
    if (!LookAt(offer.object.Position() + before)) return false;
    player::Tap(*player::MiddleOf(buttons.front()->object));
    return true;
}

bool AnswerWindow() {
    const BaseView* open = BaseView::LastOpenView();
    if (!open || !open->object.IsActiveInHierarchy()) return false;
    const Button* button = IsGood(*open) ? LastButton(open->object) : nullptr;
    if (button)
        player::Tap(*player::MiddleOf(button->object));
    else if (!PressButton("closeButton", &open->object))
        Touches::InjectBack();
    player::Play(0.5f);
    return true;
}

bool Use(const BaseItem& item) {
    const Ref<const BaseItem> tapped = item;
    if (!Tap(item.object.Position())) return false;
    const auto* popup = BaseItemPopup::LastOpenPopup.Get();
    if (!tapped || !popup || !popup->IsActive() || popup->object.GetAbove<BaseItem>() != tapped.Get()) return true;
    const auto buttons = popup->object.GetAllActiveBelow<Button>();
    if (buttons.empty() || buttons.front()->object.name == "Now") return false;  // that one costs gems
    player::Tap(*player::MiddleOf(buttons.front()->object));
    player::Play(0.3f);
    return true;
}

}  // namespace hands
