#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Opens a view, and wears a badge while something waits there.
class ViewButton : public Component {
public:
    void Open();

    void OnStarted() override;

    FIELDS_OF(Component, view, badge, number)
    OPERATIONS(Open)

private:
    Routine ShowNews();

    std::string view;  // its class
    Ref<GameObject> badge;
    Ref<Label> number;
    Ref<BaseView> opened;
};

}  // namespace com::brenk::merge_game
