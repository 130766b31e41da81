/*
 * Tells which shut areas a player needn't think of yet, and shows it on the badges above them. The
 * answer depends on the player's level and on which other areas are unlocked, so the badges look
 * once at the start and again whenever either changes. They store only whether they are small now,
 * and change their objects when that flips.
 */
#include "game/board/land/FarLand.h"

#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

REGISTER(LandBadges)

bool IsFarOff(const Area& area) {
    constexpr int kNext = 3;  // shut areas to which a player looks ahead
    const int level = area.Unlocker().LevelAsked();
    if (Realm::Here().HasReached(level)) return false;
    // Areas that ask for no level, or for the same one, don't count. If level 9 isn't reached,
    // shut areas that ask for 5, 6 and 7 make three, and the area is far off.
    return std::ranges::count_if(AreaManager::Instance->GetAreas(), [=](const Ref<Area>& other) {
               const int asked = other->Unlocker().LevelAsked();
               return asked > 0 && asked < level && !Realm::Here().IsAreaUnlock(other->AreaId());
           }) >= kNext;
}

void RegisterOnOutlook(const CallbackWith<int>& callback) {
    if (const XP* experience = Realm::Here().OwnExperience())
        experience->level->RegisterOnCurrencyChangeEvent(callback);
    Tell(&AreaManager::RegisterAreaUnlockEvent, callback);
}

void LandBadges::OnStarted() {
    Look();
    RegisterOnOutlook({this, [this](int) { Look(); }});
}

void LandBadges::Look() {
    constexpr float kSmall = 0.5f, kPale = 0.72f;
    const auto* area = object.GetAbove<Area>();
    // The sizes below are multiplied, not set, so this must go on only when the state flips.
    // Otherwise each call would shrink the badges again; a factor of 0.5 and later 2 brings them
    // back.
    if (!area || isSmall == IsFarOff(*area)) return;
    isSmall = !isSmall;
    const float size = isSmall ? kSmall : 1 / kSmall;
    for (auto& badge : badges) {
        badge->SetLocalPosition(badge->LocalPosition() * size);
        badge->SetLocalScale(badge->LocalScale() * size);
        const float alpha = isSmall ? kPale : 1;
        for (auto* picture : badge->GetAllBelow<SpriteRenderer>()) picture->color.a = alpha;
        for (auto* words : badge->GetAllBelow<Label>()) words->color.a = alpha;
    }
}

}  // namespace com::brenk::merge_game
