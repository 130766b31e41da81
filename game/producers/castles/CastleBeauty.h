#pragma once

#include "game/producers/castles/CastleStars.h"
#include "game/producers/castles/LargeItem.h"
#include "game/producers/hints/ItemHints.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

class CastleSite;
class TutorialPointer;

// A castle. It begins as a site that takes so many top-level buildings of a chain, and is built by a worker. From then
// on it crafts rewards, rests, and crafts again; whatever of that chain it is fed brings it nearer to its next star,
// and each star makes it grander.
class CastleBeauty : public BuiltItem<LargeItem> {
public:
    int PutItemID() const { return putItemID; }
    int PutItemLevel() const { return putItemLevel; }
    const std::vector<int>& ItemPutPoint() const { return itemPutPoint; }
    int BuildingsNeeded() const { return noOfBuildingForCastle; }
    int BuildingsPut() const { return noOfBuildingForCastle - buildingCount; }
    bool IsAllItemPut() const { return buildingCount == 0; }
    bool IsFirstTimeConstructed() const { return isFirstTimeConstructed; }
    const CastleStars& Stars() const { return stars; }
    TutorialPointer& Pointer() const { return *pointer; }
    const Picture& LookWith(int fullStars) const;
    // Sleepers of the second island that come with what it crafts: those whom the player has met, or the others.
    Rewards Animals(int fullStars, bool areMet) const;
    const std::optional<Countdown>& Rest() const { return endTime; }  // while it rests after a craft
    void EndRest();                                                   // it's paid for

    void ActivateCastle() { Look(); }  // a building for it is ready
    bool Wants(const BaseItem& item) const override;
    void AddItemInCastle(BaseItem& item);
    void HighlightCurrentStar() { starRow->Highlight(true); }  // while the player holds something that it takes
    void DeHighlightCurrentStar() { starRow->Highlight(false); }

    void InitItem(BaseCell& cell, const FieldMap* data) override;
    void Remember(Memory memory) override;
    void OnItemClicked() override;
    bool TakeDelivery(BaseItem& item) override;
    void AddToDiscovery() override;
    bool IsItemReadyToGiveAnySystem() const override { return isFirstTimeConstructed; }
    bool IsResting() const override { return endTime.has_value(); }
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;
    void PlayUseWokerAnimation(const std::string& workerAnimation) override;

    int WorkSeconds() const override { return timeToBuildCastle; }
    bool WaitsForWorker() const override;
    void OnWorkBegin() override { Blossom(); }
    void OnWorkStop() override { Look(); }
    void OnWorkDone(bool isWhileAway) override;
    SaveKeys Keys() const override { return {"ConstructionEndTime", "IsInstantWokerUse"}; }

    void OnCraftButtonClick();

    FIELDS_OF(BuiltItem<LargeItem>, putItemID, putItemLevel, noOfBuildingForCastle, itemPutPoint, castleStarData,
              metaAnimalConfig, timeToBuildCastle, timeToReBuildCastle, siteLook, workLook, starLooks, site, starRow,
              questionTag, pointer, craftView, effectRewardReady, effectCraft, effectSparks, effectDust,
              effectWhiteSmoke, nextLook)
    OPERATIONS(OnCraftButtonClick)

private:
    Records Keeping() override;
    void ShowWaiting() override;
    void Look();
    void ShowAhead(const Picture& next);
    void Blossom();
    bool IsSite() const;
    void TellBuildings() const;

    void PutBuildingInCastle(BaseItem& building);
    void FeedToCastle(BaseItem& item);
    void GoUp(int points);

    void ShowCraftView();
    void OnCraftUseWorkerSuccess();
    void CraftedCastle();
    void GiveRemainItems();
    void BuildingCastle();
    Routine WaitUntilRested();
    void BuiltCastleForCraft();

    int putItemID = 0;  // what it is made of, and fed
    int putItemLevel = 0;
    int noOfBuildingForCastle = 0;
    std::vector<int> itemPutPoint;  // by the level of what it is fed
    std::shared_ptr<CastleStarData> castleStarData;
    OrderedMap<int, std::vector<FixCountItemRewardConfig>> metaAnimalConfig;  // by the last full star, from 0 on
    int timeToBuildCastle = 0;
    int timeToReBuildCastle = 0;

    Picture siteLook;
    Picture workLook;
    std::vector<Picture> starLooks;  // from the first star on
    Ref<CastleSite> site;
    Ref<StarRow> starRow;
    Ref<GameObject> questionTag;
    Ref<TutorialPointer> pointer;  // a tutorial may show it
    Ref<CraftPopupView> craftView;
    Ref<ParticleSystem> effectRewardReady;
    Ref<ParticleSystem> effectCraft;
    Ref<ParticleSystem> effectSparks;
    Ref<ParticleSystem> effectDust;
    Ref<ParticleSystem> effectWhiteSmoke;
    Ref<SpriteRenderer> nextLook;
    DelayedCall showAhead;

    int buildingCount = 0;  // that it still lacks
    bool isFirstTimeConstructed = false;
    CastleStars stars;
    bool isCrafting = false;
    std::optional<Countdown> endTime;  // of its rest
    RoutineRun rest;
};

}  // namespace com::brenk::merge_game
