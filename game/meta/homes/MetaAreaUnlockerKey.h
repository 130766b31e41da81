#pragma once

#include "game/board/movement/BubbleMovement.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// A key from Ada's sleeve. A tap wakes those on the second island whose turn it is.
class MetaAreaUnlockerKey : public Hovering {
public:
    void OnPointerUp() override;
    void OnClick() override;

    FIELDS_OF(Hovering)
};

// Keeps the keys until they are used.
class MetaAreaUnlockerKeyHelper : public Manager<MetaAreaUnlockerKeyHelper> {
public:
    MetaAreaUnlockerKey* AddNewKeyObject(vec3 over);
    void RemoveFromList(MetaAreaUnlockerKey& key);
    void SaveData() const;

    void OnStarted() override;

    FIELDS_OF(Manager<MetaAreaUnlockerKeyHelper>, metaAreaUnlockerKey, offSet)

private:
    Template metaAreaUnlockerKey;
    vec3 offSet{0};  // from where one falls to where it hovers
    std::vector<Ref<MetaAreaUnlockerKey>> keyData;
};

}  // namespace com::brenk::merge_game
