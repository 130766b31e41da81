#pragma once

#include "game/board/info/Messageiteminfo.h"
#include "game/core/views/BaseView.h"
#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// Where the strip finds the chain of an item; each kind of play has a book of its own.
class BaseAreaToastMessageBehaviour {
public:
    virtual ~BaseAreaToastMessageBehaviour() = default;
    virtual std::shared_ptr<DiscoveryUiConfig> GetDiscoveryConfigUI(int itemId) const;
    FIELDS()
};

// While a finger rests on an item, a strip shows what can become of it: its whole chain, as far as the player knows it.
class AreaToastMessageView : public BaseView {
public:
    void Init() override;

    using BaseView::Show;
    void Show(int itemId, int level, bool isResetView);  // `isResetView`: it goes by itself, after a while
    void ResetView();                                    // the finger has been lifted

    FIELDS_OF(BaseView, itemInfo, contentPerent, initPoolCount, toastMessageBehaviour)

private:
    void ShowChain(const DiscoveryUiConfig& page, int itemId, int level);

    Template itemInfo;
    Ref<GameObject> contentPerent;
    int initPoolCount = 10;
    std::shared_ptr<BaseAreaToastMessageBehaviour> toastMessageBehaviour;

    std::vector<Ref<Messageiteminfo>> instanceObjects;
    bool canShowView = true;
    DelayedCall reset;
    Growth growth;
};

}  // namespace com::brenk::merge_game
