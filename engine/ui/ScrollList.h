#pragma once

#include "engine/objects/Template.h"
#include "engine/ui/ScrollView.h"

namespace engine {

// Rows or cells that scroll, each a copy of one template:
//   wishes->Clear();
//   for (const Wish& wish : all) wishes->Add<WishRow>().Show(wish);
class ScrollList : public ScrollView {
public:
    Template row;
    Ref<GameObject> emptyMessage;  // seen while there is none

    GameObject& Add();
    template <class T> T& Add() { return Add().Need<T>(); }
    void Clear();

    void OnStarted() override { ShowWhetherEmpty(); }

    FIELDS_OF(ScrollView, row, emptyMessage)

private:
    void ShowWhetherEmpty();
};

}  // namespace engine
