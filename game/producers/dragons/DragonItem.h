#pragma once

#include "game/board/find/FindAction.h"
#include "game/board/items/SpineAnimationConfig.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/time/Countdown.h"
#include "game/producers/castles/LargeItem.h"
#include "game/producers/hints/HarvestView.h"

namespace com::brenk::merge_game {

class HeroFigure;
class MoveWithCurve;
class TimerTicker;

// One meal of a dragon, or more that are alike.
struct DragonFeedConfig {
    int times = 1;
    int feedItemId = ItemIDConstant::Droplet;
    int feedItemValue = 1;  // how many of them it drinks
    int xp = 0;
    int coin = 0;
    FIELDS(times, feedItemId, feedItemValue, xp, coin)
};

// Asks over a dragon whether to feed it: how much water there is, and how much it drinks.
class DragonFeedView : public HarvestView {
public:
    using HarvestView::Show;
    void Show(int held, int needed);

    FIELDS_OF(HarvestView, price)

protected:
    bool BringsBarBack() const override;

private:
    Ref<Label> price;
};

// A dragon. It drinks so many times, and gives something for each; then it sleeps for hours, and is thirsty again. It
// is fed by a button, or by water that is dropped on it.
class DragonItem : public LargeItem {
public:
    bool IsThirsty() const { return MoodNow() == Mood::Thirsty; }
    bool IsResting() const override { return MoodNow() == Mood::Sleeping; }

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void SaveItem() override;
    void AddToDiscovery() override;
    void OnItemClicked() override;
    bool Wants(const BaseItem& item) const override;
    bool Keeps(const BaseItem& item) const override;
    bool TakeDelivery(BaseItem& item) override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    void OnHarvestButtonClick();

    FIELDS_OF(LargeItem, feedConfigs, coolDownTimeData, reward, pastimes, onDropletInsufficient, dragonFeedView,
              harvestFillbar, timerTicker, drops, dropsFrom, mouth)
    OPERATIONS(OnHarvestButtonClick)

private:
    enum class Mood { None, LandAsleep, Thirsty, Drinking, Giving, Sleeping };
    Mood MoodNow() const;

    Records Keeping() override;
    std::vector<Rewards*> Waiting() override;
    void ShowWaiting() override;

    int CurrentRewardIndex() const { return int(meals.size()) - currentHarvestCount; }
    const DragonFeedConfig& Meal() const { return meals.at(size_t(CurrentRewardIndex())); }
    bool HasEnoughFor(const DragonFeedConfig& meal) const;
    void SetInitialRewardData();
    void FeedDragon(vec3 from);
    void Swallow();
    void GiveReward();
    void SleepIfSated();
    void WakeUp();
    void OnCoolDownTimerOver();

    void Look();
    void ShowFeedView();
    HeroFigure& Figure() const;
    void OnItemPicked(int itemId, int itemLevel, BaseCell* from);
    Routine Wait();
    Routine Beg();
    Routine Drink(vec3 from);
    Routine Sleep(bool nodsOff);

    std::vector<DragonFeedConfig> feedConfigs;
    std::vector<int> coolDownTimeData;          // the seconds of each sleep; later ones are like the last
    std::shared_ptr<RewardData> reward;         // for all meals from one sleep to the next
    std::vector<AnimationConfigData> pastimes;  // what it does now and then while it waits
    FindActions onDropletInsufficient;
    Ref<DragonFeedView> dragonFeedView;
    Ref<HarvestFillbar> harvestFillbar;
    Ref<TimerTicker> timerTicker;
    Ref<MoveWithCurve> drops;
    Ref<GameObject> dropsFrom;
    Ref<GameObject> mouth;

    std::vector<DragonFeedConfig> meals;    // each by itself
    int currentHarvestCount = 0;            // of them that are left
    OrderedMap<int, Rewards> savedRewards;  // for each of these
    Countdown endTime;                      // of its sleep
    int rebuildCount = 0;
    bool isfeeding = false;
    Mood mood = Mood::None;  // that is seen
    RoutineRun doing;
};

}  // namespace com::brenk::merge_game
