#pragma once

#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// An arrow at a button around the island. It shows once a tutorial has told of the button, until that is tapped for the
// first time; but not while a lesson speaks or a merge lies ready, as the eye belongs there.
class FirstTapArrow : public Component {
public:
    void OnTapped();

    void OnActivated() override { Start(Watch()); }

    FIELDS_OF(Component, arrow, tutorialId, key)

private:
    Routine Watch();
    bool IsItsTurn() const;
    void Show(bool isShown);

    Ref<GameObject> arrow;
    int tutorialId = 0;
    std::string key;          // of the settings: whether it was tapped
    bool isPointing = false;  // or about to
    Growth growth;
};

}  // namespace com::brenk::merge_game
