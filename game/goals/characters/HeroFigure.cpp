/*
 * Stands an animated person, copied from the template that belongs to `figure`, at `place` and
 * plays poses on it. Play sets the lasting pose; PlayFor lays a passing one over it and then goes
 * back.
 */
#include "game/goals/characters/HeroFigure.h"

#include "game/goals/story/DailogueCharacterView.h"

namespace com::brenk::merge_game {

REGISTER(HeroFigure)

void HeroFigure::StartAnimations(const std::string& pose) {
    // Once `person` is set, a later call makes no second copy and only changes the pose.
    if (const Template people = Utility::GetDailogueCharacterView(figure); people && !person) {
        GameObject& copy = people.Copy(place.Get());
        if (GameObject* shadow = copy.Child("Shadow")) shadow->SetActive(false);  // the item has one, which stays below
        person = copy.Get<Animator>();
    }
    if (!pose.empty()) Play(pose);
}

void HeroFigure::Play(const std::string& pose) {
    always = pose;
    // A waiting PlayOnce would otherwise start this pose afresh when its time is up.
    playing.Stop();
    if (person) person->Play(pose);
}

void HeroFigure::PlayFor(float seconds, const std::string& pose) { playing.Restart(PlayOnce(seconds, pose)); }

// Takes the pose by value, as the coroutine may outlive the caller's string.
Routine HeroFigure::PlayOnce(float seconds, std::string pose) {
    if (person) person->Play(pose);
    co_await Seconds(seconds);
    if (person) person->Play(always);
}

void HeroFigure::SetAlphaToBlur(bool isStorageViewActive) {
    if (auto* group = place->Get<Group>()) group->alpha = isStorageViewActive ? 150 / 255.f : 1;
}

void HeroFigure::SetMaterial(const std::shared_ptr<Material>& material) {
    for (Image* part : place->GetAllBelow<Image>()) part->material = material;
}

}  // namespace com::brenk::merge_game
