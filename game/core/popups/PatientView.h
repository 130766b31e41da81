#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Tells or asks what nobody may miss: a message that comes while the view is open, or closes, is shown after that.
class PatientView : public BaseView {
public:
    void Show(Callback fill = {}, bool isForceShow = false) override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView)

private:
    std::vector<Callback> waiting;
};

}  // namespace com::brenk::merge_game
