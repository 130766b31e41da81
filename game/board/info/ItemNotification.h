#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseItem;

// A badge over an item. Each kind knows when to show itself.
class BaseNotification : public Referable {
public:
    virtual void Init(BaseItem& baseItem) { (void)baseItem; }
    virtual void Destroy() {}  // here a kind lets go of what it listens to
    virtual void ShowIcon();
    virtual void HideIcon();

    FIELDS(notificationObject)

protected:
    Ref<GameObject> notificationObject;
};

// A badge that is there as long as it has something to say, for which it looks once a second:
//   bool IsDue(const BaseItem& item) const override { return !item.MyCell().IsBlock() && IsEventRunning(); }
class WatchingNotification : public BaseNotification {
public:
    void Init(BaseItem& item) override;

    FIELDS_OF(BaseNotification)

protected:
    virtual bool IsDue(const BaseItem& item) const = 0;

private:
    void Look();

    Ref<BaseItem> watched;
};

// The badges of an item. They wake a little after it, when all that they ask is there.
//   "ItemNotification": { "baseNotifications": [ { "type": "TimerItemAdNotification", "notificationObject": "film" } ] }
class ItemNotification : public Component {
public:
    void InitNotification();

    void OnStarted() override { DelayInGameTime(5, {this, &ItemNotification::InitNotification}); }
    void OnDestroyed() override;

    FIELDS_OF(Component, baseNotifications)

private:
    std::vector<std::shared_ptr<BaseNotification>> baseNotifications;
};

}  // namespace com::brenk::merge_game
