#include "game/meta/homes/MetaCreatureAreaUnlocker.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/movement/BubbleMovement.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/realm/Realm.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/core/views/Lessons.h"
#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/meta/homes/AreaDecoration.h"
#include "game/meta/homes/MetaAreaUnlockerKey.h"
#include "game/meta/homes/MetaHabitatInfoView.h"
#include "game/meta/homes/MetaHabitatItem.h"
#include "game/meta/homes/WildlifeUnlockView.h"
#include "game/meta/storage/MetaStorageManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(MetaCreatureAreaUnlocker, BaseAreaUnlocker)

namespace {

constexpr float kSecondsToBed = 1.3f, kSecondsToSettle = 1.1f, kSecondsToClimbOut = 0.7f;
constexpr vec3 kPillow{0, 0.45f, 0}, kOverBed{0, 1.7f, 0};  // from the foot of a bed

// High over the land, and in under the blanket.
ItemMover::Way IntoBed(vec3 from, vec3 bed) {
    constexpr float kSinking = 0.85f;  // from here on
    const float height = std::clamp(0.35f * Distance(from, bed), 1.f, 3.f);
    return [=](float time, vec3) {
        const float way = glm::smoothstep(0.f, kSinking, time);
        const vec3 place = Blend(from, bed, way) + vec3(0, 4 * height * way * (1 - way), 0);
        return ItemMover::Pose{place, Clamp01((1 - time) / (1 - kSinking))};
    };
}

// Out again on the other side.
ItemMover::Way OutOfBed(vec3 bed) {
    return [=](float time, vec3 home) {
        return ItemMover::Pose{Blend(bed, home, time) + vec3(0, 3 * time * (1 - time), 0), Clamp01(2 * time)};
    };
}

}  // namespace

// --- What one sees of it ---

void MetaCreatureAreaUnlocker::Init(merge_game::Area& of) {
    MetaAreaUnlocker::Init(of);
    characterSpriteRenderer->picture = ResourceManager::Instance->GetIconRender(itemId, level);
    characterLockObj->SetActive(false);
    Tell(&DiscoveryManager::RegisterOnAddToDiscovery, {this, &MetaCreatureAreaUnlocker::OnDiscovery});
}

void MetaCreatureAreaUnlocker::OnDestroyed() {
    MetaAreaUnlocker::OnDestroyed();
    Tell(&DiscoveryManager::RemoveOnAddToDiscovery, {this, &MetaCreatureAreaUnlocker::OnDiscovery});
}

void MetaCreatureAreaUnlocker::OnAreaLoad(bool isDefaultUnlock) {
    MetaAreaUnlocker::OnAreaLoad(isDefaultUnlock);
    if (!IsLevelReached()) return;
    Look(IsAreaUnlock());
    if (!IsAreaUnlock()) Tell(&Greetings::Add, {this, [this] { UnlockArea(false); }});
}

void MetaCreatureAreaUnlocker::Look(bool isAwake) {
    const auto& catalogue = *ResourceManager::Instance;
    characterLockObj->SetActive(!isAwake);
    if (const BaseItem* bed = Bed()) characterLockObj->SetPosition(bed->MyCell().Position() + kOverBed);
    decorations->object.SetActive(true);
    decorations->SetMaterial(isAwake ? catalogue.SpriteDefaultMaterial() : catalogue.SleepingMaterial());
}

BaseItem* MetaCreatureAreaUnlocker::Bed() const {
    for (BaseItem* item : area->GetAllItems())
        if (dynamic_cast<MetaHabitatItem*>(item)) return item;
    return nullptr;
}

// A tap is for the bubble that floats over the badge, if there is one. While the bag is open, no window opens.
void MetaCreatureAreaUnlocker::LockAreaClick() {
    const Hit over = Picking::Nearest(Camera::Main()->RayThrough(Touches::PointerPosition()), "Bubble");
    if (auto* floating = over ? over.object->GetAbove<Floating>() : nullptr) return floating->OnClick();
    if (!IsLevelReached() || isLessonRunning()) return;
    if (Ask(&MetaStorageManager::IsStorageViewActive)) return;
    if (auto* info = GameplayUIManager::Find<MetaHabitatInfoView>()) info->Show(*this);
}

// --- Its level ---

// Ada shakes a key out of her sleeve, as somebody of this kind still sleeps among the others.
void MetaCreatureAreaUnlocker::OnReached() {
    key = Ask(&MetaAreaUnlockerKeyHelper::AddNewKeyObject, area->Position());
    if (key) key->object.SetActive(false);
}

// An animal of this kind that is grown already moves in at once.
void MetaCreatureAreaUnlocker::OnMistLifts() {
    Look(false);
    if (key) key->object.SetActive(true);
    UnlockArea(false);
}

// --- Somebody comes home ---

void MetaCreatureAreaUnlocker::OnDiscovery(int foundItem, int foundLevel) {
    if (foundItem == itemId && foundLevel == level) UnlockArea(false);
}

void MetaCreatureAreaUnlocker::UnlockArea(bool) {
    if (IsAreaUnlock() || !IsLevelReached() || !Ask(&DiscoveryManager::IsItemDiscovered, itemId, level)) return;
    Open();
    Ask(&AnimalCategoryHelper::RewardForHome, itemId).GiveReward();
    const std::string family = detail::WriteKey(Ask(&AnimalCategoryHelper::GetCatagaryById, itemId));
    Tell(&AnalyticsEventManager::ZovuruRizuvev_HabitatUnlocked, family,
         ResourceManager::Instance->GetItemName(itemId, level), Realm::Here().OwnExperience()->level->Value());
    Tell(&Greetings::Add, {this, &MetaCreatureAreaUnlocker::Celebrate});
}

void MetaCreatureAreaUnlocker::Celebrate() {
    if (auto* window = GameplayUIManager::Find<WildlifeUnlockView>())
        window->Show(*this, {this, &MetaCreatureAreaUnlocker::ShowMoveIn});
    else
        ShowMoveIn();
}

void MetaCreatureAreaUnlocker::ShowMoveIn() { area->Start(MoveIn(*area, *this)); }

// Everybody at home wakes when the animal is in bed. It has brought a friend, who is still thirsty.
Routine MetaCreatureAreaUnlocker::MoveIn(RoutineHost, Ref<MetaCreatureAreaUnlocker> home) {
    constexpr float kSecondsToEnjoy = 2;
    GameplayUIManager::LetSee(kSecondsToBed + kSecondsToEnjoy);
    CameraMovement::Instance->SetCameraPosition(home->area->Position());
    const Ref<BaseItem> friendOfIt = home->BringHome();
    co_await Seconds(kSecondsToBed);

    home->WakeAll();
    for (BaseItem* item : home->area->GetAllItems())
        item->PlayHopAnimation(0);  // the bed stays where somebody lies down
    home->Look(true);
    home->decorations->Bloom();
    SoundManager::Play(SFXType::Discovery);
    const BaseItem* bed = home->Bed();
    if (!bed) co_return;
    VFXManager::Instance->PlayHeartFeedBackParticles(bed->MyCell().Position());
    if (friendOfIt)
        friendOfIt->Mover().Appear(kSecondsToSettle, kSecondsToClimbOut, OutOfBed(bed->MyCell().Position() + kPillow),
                                   {});
}

// The animal flies home from wherever it is. In the record it has its place beside the bed at once.
BaseItem* MetaCreatureAreaUnlocker::BringHome() {
    Tell(&ItemMovementHelper::CancelPickItem);
    const auto there = AreaManager::Instance->FindItemCell(itemId, level);
    BaseCell* bedside = AreaManager::Instance->FindCell(area->AreaId(), animalCell);
    const BaseItem* bed = Bed();
    if (there.empty() || !bed || !bedside || bedside->HasItem()) return nullptr;
    BaseItem* animal = there.front()->Item();
    there.front()->PutItem(nullptr);
    bedside->PutItem(animal);
    animal->Vfx()->SetLayer(SortingLayer::PickItem);
    animal->Vfx()->PlayItemTrailAnimation();
    animal->Mover().Perform(0, kSecondsToBed, IntoBed(animal->object.Position(), bed->MyCell().Position() + kPillow),
                            {});
    return animal;
}

}  // namespace com::brenk::merge_game
