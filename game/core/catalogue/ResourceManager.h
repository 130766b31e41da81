#pragma once

#include "game/core/catalogue/ItemContainer.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class LoadingView;

// The catalogue of all items by id and level. At the start it loads their containers and opens the scene to play.
class ResourceManager : public Manager<ResourceManager> {
public:
    // Hands over the template of an item: inside the call if its container is loaded, else once it is. For a level that
    // doesn't exist the template is none; for an unknown id nothing comes.
    void GetItem(int itemID, int level, CallbackWith<Template> then);
    bool CanGive(int itemID, int level) const;  // whether `GetItem` will come up with something, as far as is known
    Picture GetItemRender(int itemID, int level) const;
    Picture GetIconRender(int itemId, int level) const;
    std::string GetItemName(int itemID, int level) const;  // a term
    std::string TranslatedName(int itemID, int level) const;
    int GetItemMaxLevel(int itemId) const;
    std::shared_ptr<ItemContainer> GetItemContainer(int itemID) const;
    bool IsItemContainerLoaded(int itemId) const { return GetItemContainer(itemId) != nullptr; }
    Picture GetMetaAnimalSpriteForCastleInfo(int animalItemId) const;
    const UnlockRewardsConfig* GetLevelUpRewards(int level) const;  // may be none

    void LoadItemContainer(const std::string& itemContainerName, int level, CallbackWith<Template> then);
    void LoadAllAssets(const std::string& sceneName);  // that are needed there, and aren't loaded yet
    void UnloadLocalBundles() {}

    void RegisterOnSceneOpen(Callback callback) { onSceneOpen.Add(std::move(callback)); }  // the first scene is open

    LoadingView* GetLoadingView() const;
    const std::shared_ptr<ItemIDMappingConfig>& MappingConfig() const { return mappingConfig; }
    const std::shared_ptr<OtherPrefabHolder>& PrefabHolder() const { return otherPrefabHolder; }
    const std::shared_ptr<Material>& GrayScaleMaterial() const { return grayScale; }
    const std::shared_ptr<Material>& SleepingMaterial() const { return sleeping; }
    const std::shared_ptr<Material>& SpriteDefaultMaterial() const { return spriteDefault; }
    const Picture& GrayTile() const { return grayTile; }
    const Picture& DefaultSprite() const { return defaultSprite; }

    void OnStarted() override;

    FIELDS_OF(Manager<ResourceManager>, spriteDefault, grayScale, sleeping, grayTile, levelUpRewards, defaultSprite,
              metaAnimalSpriteConfig)

private:
    void OnPrefabHolder(std::shared_ptr<OtherPrefabHolder> holder);
    void OpenScene();
    static std::string FirstScene();   // a new player sees the opening
    static std::string SceneToPlay();  // the opening leads to the main game
    void OnSceneOpen() { onSceneOpen.Raise(); }
    void Keep(const std::string& name, std::shared_ptr<ItemContainer> container);

    std::shared_ptr<Material> spriteDefault;
    std::shared_ptr<Material> grayScale;
    std::shared_ptr<Material> sleeping;  // what lies on blocked cells
    Picture grayTile;
    std::shared_ptr<UnlockRewards> levelUpRewards;
    Picture defaultSprite;
    OrderedMap<int, Picture> metaAnimalSpriteConfig;
    OrderedMap<std::string, std::shared_ptr<ItemContainer>> items;
    std::shared_ptr<OtherPrefabHolder> otherPrefabHolder;
    std::shared_ptr<ItemIDMappingConfig> mappingConfig;
    Listeners<> onSceneOpen;
};

}  // namespace com::brenk::merge_game
