/*
 * Each button passes its own list of find actions to ShowWay, so what the player is shown depends
 * on the contents of the lists and not on code here. The view keeps no other state.
 */
#pragma once

#include "game/board/find/FindAction.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Three buttons that show the player where keys come from.
class HowToGetKeysView : public BaseView {
public:
    void OnCollectButtonClick() { ShowWay(collectFindActions); }
    void OnMakeButtonClick() { ShowWay(makeFindActions); }
    void OnMergeButtonClick() { ShowWay(mergeFindActions); }

    FIELDS_OF(BaseView, collectFindActions, makeFindActions, mergeFindActions)
    OPERATIONS(OnCollectButtonClick, OnMakeButtonClick, OnMergeButtonClick)

private:
    FindActions collectFindActions;
    FindActions makeFindActions;
    FindActions mergeFindActions;
};

}  // namespace com::brenk::merge_game
