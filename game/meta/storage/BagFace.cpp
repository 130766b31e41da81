/*
 * Moves the bag's mouth and speech bubble by what was last said. Say only notes the words and the
 * time at which they end; OnFrame compares that with the clock and does the rest. Real time is
 * used for speech, game time for breath.
 */
#include "game/meta/storage/BagFace.h"

namespace com::brenk::merge_game {

REGISTER(BagFace)

bool BagFace::IsAt(vec2 finger) const { return object.IsActiveInHierarchy() && reach->IsAt(finger, false); }

void BagFace::Say(const std::string& term, bool opensMouth, float seconds) {
    words->SetTerm(term);
    isHungry = opensMouth;
    silentFrom = Clock::RealTime() + seconds;
}

void BagFace::Swallow() {
    constexpr float kSecondsToSnore = 0.9f;
    Sounds::Play("BagSwallows");
    PunchScale(this, {0.16f, -0.14f, 0}, 0.6f, 3);
    Say("bag took it", false, 1.6f);
    Delay(kSecondsToSnore, {this, &BagFace::Snore});
}

void BagFace::OnFrame() {
    constexpr float kAsleep = 0.3f, kBreath = 0.08f;  // how far its mouth is open
    // Acts only when speech begins or ends, so that the bubble's growth isn't started anew in each
    // frame.
    if (const bool isSpeaking = Clock::RealTime() < silentFrom; isSpeaking != isTalking) {
        isTalking = isSpeaking;
        isTalking ? growth.Grow(*bubble, vec3(1), 0.2f) : growth.Shrink(*bubble, 0.15f);
    }
    openness = Follow(openness, isTalking && isHungry ? 1.f : 0.f, 14);
    const float breath = kAsleep + kBreath * std::sin(float(std::fmod(2 * Clock::GameTime(), 2 * M_PI)));
    // Asleep, the mouth goes between 0.22 and 0.38 of its size, one breath in about 3.1 seconds.
    // As openness nears 1, the breath fades out and the mouth is full size.
    mouth->SetLocalScale(vec3(vec2(glm::mix(breath, 1.f, openness)), 1));
}

void BagFace::OnDeactivated() {
    growth.Stop();
    bubble->SetActive(isTalking = false);
}

}  // namespace com::brenk::merge_game
