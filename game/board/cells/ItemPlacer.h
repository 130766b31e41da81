#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Places the things of a board that cover several cells. What it `Places`, the cells themselves don't load.
class ItemPlacer {
public:
    virtual bool Places(int itemId) const = 0;
    virtual void PlaceItems() = 0;  // all cells are there, with what lies on them

    static const std::vector<ItemPlacer*>& All() { return all; }

protected:
    ~ItemPlacer() = default;
    static inline std::vector<ItemPlacer*> all;
};

// A manager that is an `ItemPlacer`:
//   class DragonItemHelper : public PlacingManager<DragonItemHelper> { ... };
template <class T> class PlacingManager : public Manager<T>, public ItemPlacer {
public:
    void OnCreated() override {
        Manager<T>::OnCreated();
        if (Manager<T>::Instance == static_cast<T*>(this)) all.push_back(this);
    }

    void OnDestroyed() override {
        Manager<T>::OnDestroyed();
        std::erase(all, this);
    }

    FIELDS_OF(Manager<T>)
};

}  // namespace com::brenk::merge_game
