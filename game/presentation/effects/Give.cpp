/*
 * Adds rewards to the player's currencies and starts the flights that show them. Give() pays
 * before it calls Fly(), so the amount counts even where no flight is found. Fly() sends things in
 * a window through FlyOnScreen(), and all others from their world position.
 */
#include "game/presentation/effects/Give.h"

#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/currencies/Currency.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

namespace {

// In a window, not in one of the popups that hang over the board.
bool IsOnScreen(const GameObject& object) {
    // An object with no canvas above it counts as being on the board.
    const auto* canvas = object.GetAbove<Canvas>();
    return canvas && !canvas->Outermost().isInWorld;
}

// The initialiser does the work: during static initialisation it hands IsAnyFlying() to the
// isAnythingFlying hook.
const bool kKnowsFlights = isAnythingFlying.Is(&IsAnyFlying);

}  // namespace

CurrencyAnimation* FlightOf(Counted what) {
    // The value of Counted is the index, so the order here must follow that enum, and a new value
    // needs an entry here and in IsAnyFlying().
    static constexpr Ref<CurrencyAnimation> VFXView::*kFlights[] = {&VFXView::coinAnimation, &VFXView::gemsAnimation,
                                                                    &VFXView::keysAnimation, &VFXView::energyAnimation,
                                                                    &VFXView::xpAnimation};
    auto* flights = GameplayUIManager::Find<VFXView>();
    return flights ? (flights->*kFlights[size_t(what)]).Get() : nullptr;
}

bool IsAnyFlying() {
    constexpr Counted kAll[] = {Counted::Coins, Counted::Gems, Counted::Keys, Counted::Energy, Counted::Experience};
    return std::ranges::any_of(kAll, [](Counted what) {
        const CurrencyAnimation* flight = FlightOf(what);
        return flight && flight->IsAnimationInProgress();
    });
}

void Give(Counted what, int amount, const GameObject& from) {
    CurrencyOf(what).Add(amount);
    Fly(what, amount, from);
}

void Give(Counted what, int amount, const Component& from) { Give(what, amount, from.object); }

void Give(const UnlockRewardsConfig& several, const Component& from) {
    several.GiveReward();
    Fly(several, from.object);
}

void Fly(Counted what, int amount, const GameObject& from) {
    if (!IsOnScreen(from)) return Fly(what, amount, from.Position());
    // Takes the position as pixels: 540 on a screen 1080 wide becomes 0.5, and FlyOnScreen() turns
    // it back into 540.
    FlyOnScreen(what, amount, vec2(from.Position()) / Screen::Size());
}

void Fly(Counted what, int amount, vec3 boardPosition) {
    if (auto* flight = FlightOf(what)) flight->StartAnimation(boardPosition, amount);
}

void FlyOnScreen(Counted what, int amount, vec2 from) {
    if (auto* flight = FlightOf(what))
        flight->UIStartAnimation(vec3(from * Screen::Size(), 0), amount, false, SortingLayer::UI, 0);
}

void Fly(const UnlockRewardsConfig& all, const GameObject& from) {
    for (const auto& [what, amount] : all.Amounts()) Fly(what, amount, from);
}

}  // namespace com::brenk::merge_game
