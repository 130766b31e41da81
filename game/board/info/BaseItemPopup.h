#pragma once

#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

class BaseItem;

// A small popup over an item, which grows out of it and shrinks away again. At most one is open on the whole board, not
// counting those that keep out of this rule, as countdowns do.
class BaseItemPopup : public Component {
public:
    static inline Ref<BaseItemPopup> LastOpenPopup;
    static void HideItemLastView();
    static bool HasJustOpenedOver(const BaseItem& item);  // then another tap on it is the second of a double tap
    static bool LeavesRoom();  // seen from afar, one covers whole lands: then none opens that nobody asked for

    virtual void Show();
    virtual void Hide(Callback onHideComplete = {});
    virtual bool AddToLastOpenView() const { return true; }  // whether it closes the one that is open, and counts as it
    bool IsActive() const { return object.IsActive(); }
    void KillAllTween() { growth.Stop(); }

    FIELDS_OF(Component, animationScale)

private:
    void StayInView(vec3 scale);

    vec3 animationScale{1};  // of the popup when it is open
    std::optional<vec3> place;
    double shownAt = 0;
    Growth growth;
};

}  // namespace com::brenk::merge_game
