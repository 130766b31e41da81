#include "game/goals/daily/DeedTask.h"
#include "game/meta/save/MetaDataManager.h"

namespace com::brenk::merge_game {
namespace {

// Counts merges on the Snoring Island only. Other tasks count them wherever the player is.
class MergeThere : public MergeTask<"MetaItemMerge", 3, MergeCount::Merges> {
public:
    int Steps(const Deed& deed) const override {
        return Realm::Here().Island() == GameType::MetaGame ? MergeTask::Steps(deed) : 0;
    }
    FIELDS_OF(MergeTask)
};

using MetaItemMerge = LaterTask<MergeThere, &MetaDataManager::IsMetaRewardLoad>;
using MetaAnimalFeed = LaterTask<DeedTask<"MetaAnimalFeed", Doing::GiveDew>, &MetaDataManager::IsMetaRewardLoad>;
REGISTER_KIND(MetaItemMerge, BaseTask)
REGISTER_KIND(MetaAnimalFeed, BaseTask)

}  // namespace
}  // namespace com::brenk::merge_game
