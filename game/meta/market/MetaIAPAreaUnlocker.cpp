#include "game/meta/storage/MetaStorageManager.h"
#include "game/shop/offers/IAPAreaUnlocker.h"

namespace com::brenk::merge_game {

namespace {

// Land of the second island that comes with an offer. While the bag is open, nobody goes shopping.
class MetaIAPAreaUnlocker : public IAPAreaUnlocker {
public:
    void UnlockArea(bool canDefaultCastleUnlock) override {
        if (!Ask(&MetaStorageManager::IsStorageViewActive)) IAPAreaUnlocker::UnlockArea(canDefaultCastleUnlock);
    }

    FIELDS_OF(IAPAreaUnlocker)
};

}  // namespace

REGISTER_KIND(MetaIAPAreaUnlocker, BaseAreaUnlocker)

}  // namespace com::brenk::merge_game
