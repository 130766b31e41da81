#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// The face of the bag, which snores. It opens its mouth for whoever hovers over it, and swallows softly.
class BagFace : public Component {
public:
    bool IsAt(vec2 finger) const;
    void Say(const std::string& term, bool isHungry, float seconds = 0.1f);  // said each frame, it goes on
    void Swallow();
    GameObject& Mouth() const { return *mouth; }

    void OnFrame() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, reach, mouth, bubble, words)

private:
    void Snore() { Sounds::Play("Snore"); }

    Ref<Rect> reach;  // where somebody hovers over it
    Ref<GameObject> mouth;
    Ref<GameObject> bubble;
    Ref<LocalizedLabel> words;
    double silentFrom = 0;
    bool isTalking = false;
    bool isHungry = false;
    float openness = 0;
    Growth growth;
};

}  // namespace com::brenk::merge_game
