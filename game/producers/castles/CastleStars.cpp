/*
 * Counts a castle's stars and points against a table, and draws them as a row of images. Begin
 * must come first, since the other methods read the table it sets.
 */
#include "game/producers/castles/CastleStars.h"

#include "game/board/rewards/RewardData.h"
#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(StarRow)

// --- What it has reached ---

void CastleStars::Begin(std::shared_ptr<CastleStarData> all) {
    // A missing table becomes an empty one, so data is never null after this.
    data = all ? std::move(all) : std::make_shared<CastleStarData>();
    starNum = 0;
    currentPoint = Current().upgradePoint;
}

void CastleStars::Bound() {
    // Star turns the number into a size_t, where a negative one would become huge and read the
    // last star.
    starNum = std::max(starNum, 0);
    currentPoint = std::max(currentPoint, 0);
}

// Where the table is short, as by a typo, the castle keeps its stars: they are like the last one that there is.
const CastleStarConfig& CastleStars::Star(int number) const {
    static const CastleStarConfig kNone;
    const auto& all = data->castleStarConfigs;
    return all.empty() ? kNone : all[std::min(size_t(number), all.size() - 1)];
}

bool CastleStars::Rise() {
    // The last star keeps its points instead of rising, and IsMaxLevel counts it as full. With
    // three stars, starNum stops at 2 while FullStars reaches 3.
    if (IsLast() || currentPoint < Current().upgradePoint) return false;
    currentPoint -= Current().upgradePoint;
    ++starNum;
    return true;
}

Rewards CastleStars::GetReward() const {
    // Two full stars read index 1. With none, the first star's reward is used.
    const CastleStarConfig& last = Star(std::max(0, FullStars() - 1));
    return last.rewardData ? last.rewardData->GetRewards() : Rewards();
}

// --- How that is shown ---

void StarRow::Show(const CastleStars& stars) {
    Show(stars.FullStars(), stars.IsMaxLevel() ? 0 : stars.GetFillAmount());
}

void StarRow::Show(int full, float next) {
    current = full;
    for (int i = 0; i < int(fillings.size()); ++i) {
        fillings[size_t(i)]->fillAmount = i < full ? 1 : i == full ? next : 0;
        fillings[size_t(i)]->color.a = 1;  // its window may have closed while it fell
        fillings[size_t(i)]->object.SetLocalScale(vec3(1));
    }
}

Routine StarRow::Win() {
    if (current >= int(fillings.size())) co_return;
    const Ref<Image> star = fillings[size_t(current)];
    GameObject& place = *star->object.Parent();
    // Moves current on and fills the star at once; the loop below only animates its size and
    // alpha.
    Show(current + 1);
    co_await Progress(0.32f, [=](float t) {
        const float fallen = Clamp01(t * t);
        // Shrinks from 3.2 times its size to 1, faster towards the end.
        star->object.SetLocalScale(vec3(1 + 2.2f * (1 - fallen)));
        star->color.a = Clamp01(3 * t);
    });
    SoundManager::Play(SFXType::Discovery);
    co_await PunchScale(place, vec3(0.35f), 0.5f, 6);
}

void StarRow::Highlight(bool isOn) {
    if (current >= int(fillings.size())) return;
    // The parent is scaled, as Show resets the scale of the filling itself.
    GameObject& star = *fillings[size_t(current)]->object.Parent();
    ScaleTo(star, isOn ? 1.35f : 1, 0.35f);
}

}  // namespace com::brenk::merge_game
