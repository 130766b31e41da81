/*
 * Runs the start up to the first scene and afterwards answers what an item is by its id and level.
 * An id is turned into a container name by `mappingConfig`, and the name finds the container in
 * `items`, so the lookups by id meet in `GetItemContainer`. Containers enter `items` only through
 * `Keep`, in bulk from `LoadAllAssets` or singly from `LoadItemContainer`. Until `OnPrefabHolder`
 * has set the mapping, no id leads to a container.
 */
#include "game/core/catalogue/ResourceManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/scenes/Loading.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GlobalUIManager.h"

namespace com::brenk::merge_game {

REGISTER(ResourceManager)

// --- The start: templates, containers, and then the scene to play ---

void ResourceManager::OnStarted() {
    if (auto* loading = GetLoadingView()) loading->Show();
    // Each `loadingBegins` has one `loadingEnds`: this one's is in `OnPrefabHolder`, a container's
    // is in `Keep`.
    loadingBegins("PrefabHolder");
    AnswerLater({this, [this] { OnPrefabHolder(Content::Load<OtherPrefabHolder>(ContentFileOf("PrefabHolder"))); }});
}

void ResourceManager::OnPrefabHolder(std::shared_ptr<OtherPrefabHolder> holder) {
    loadingEnds();
    // The start goes on even when nothing was loaded: an empty holder stands in, so the next line
    // has something to read. The mapping is treated alike, and both are set before the scene is
    // asked for.
    otherPrefabHolder = holder ? holder : std::make_shared<OtherPrefabHolder>();
    mappingConfig = otherPrefabHolder->itemIdMappingConfig;
    if (!mappingConfig) mappingConfig = std::make_shared<ItemIDMappingConfig>();
    OpenScene();
}

// The containers are many, and all on the device: a frame for each would keep the player waiting.
void ResourceManager::LoadAllAssets(const std::string& sceneName) {
    for (const std::string& name : contentOfScene(sceneName)) {
        // What is loaded stays the same object for those who already hold it, and a call for
        // another scene loads only what is new.
        if (items.Has(name)) continue;
        loadingBegins(name);
        Keep(name, Content::Load<ItemContainer>(ContentFileOf(name)));
    }
    if (auto* loading = GetLoadingView()) loading->SetLoadingBar(0.9f);
}

void ResourceManager::OpenScene() {
    SceneManager::Instance->LoadScene(FirstScene(), {this, &ResourceManager::OnSceneOpen});
    OnLoadingDone();
}

std::string ResourceManager::FirstScene() {
    return DataManager::Instance->IsCutScenePlayed() ? SceneToPlay() : BuildInSceneName::CUT_SCENE_SCENE;
}

// Only the opening is swapped for the main game; a start in any other scene stays there.
std::string ResourceManager::SceneToPlay() {
    const std::string scene = SceneManager::CurrentScene();
    return scene == BuildInSceneName::CUT_SCENE_SCENE ? BuildInSceneName::GAMEPLAY_SCENE : scene;
}

// --- Loading containers. One that couldn't be loaded isn't kept, so it can be asked for again. ---

void ResourceManager::Keep(const std::string& name, std::shared_ptr<ItemContainer> container) {
    // Comes before the check, so a failed load is counted as ended too.
    loadingEnds();
    if (container) items[name] = std::move(container);
}

void ResourceManager::LoadItemContainer(const std::string& name, int level, CallbackWith<Template> then) {
    // Captures copies, because `name` is a reference that may be gone when this runs.
    const auto give = [=, this] {
        Keep(name, Content::Load<ItemContainer>(ContentFileOf(name)));
        // Read back from `items` rather than from the load: if this load fails, a container kept
        // earlier under the name still answers. Without one, `then` gets an empty template.
        const auto kept = items.Get(name);
        then(kept ? kept->GetItem(level) : Template());
    };
    loadingBegins(name);
    AnswerLater({this, give});
}

// --- The catalogue ---

std::shared_ptr<ItemContainer> ResourceManager::GetItemContainer(int itemID) const {
    // Null doesn't tell an unknown id from a container that isn't loaded, so callers to whom that
    // matters ask `idMapping` first.
    return mappingConfig ? items.Get(mappingConfig->GetNameFromId(itemID)) : nullptr;
}

bool ResourceManager::CanGive(int itemID, int level) const {
    if (!mappingConfig || !mappingConfig->idMapping.Has(itemID)) return false;
    const auto container = GetItemContainer(itemID);
    // A container that isn't loaded counts as a yes, since its levels can't be checked yet.
    return !container || container->GetItem(level);
}

void ResourceManager::GetItem(int itemID, int level, CallbackWith<Template> then) {
    if (!mappingConfig || !mappingConfig->idMapping.Has(itemID)) return LogError(Text(itemID, ",", level));
    if (const auto container = GetItemContainer(itemID))
        then(container->GetItem(level));
    else
        LoadItemContainer(mappingConfig->GetNameFromId(itemID), level, std::move(then));
}

Picture ResourceManager::GetItemRender(int itemID, int level) const {
    if (!mappingConfig || !mappingConfig->idMapping.Has(itemID)) {
        LogError(Text(itemID, ",", level));
        return defaultSprite;
    }
    const auto container = GetItemContainer(itemID);
    // A known id without a loaded container gets its picture from the animal table, whatever the
    // level.
    if (!container) return GetMetaAnimalSpriteForCastleInfo(itemID);
    return container->GetItemConfig(level) ? container->GetRender(level) : defaultSprite;
}

Picture ResourceManager::GetIconRender(int itemId, int level) const {
    const auto container = GetItemContainer(itemId);
    return container ? container->GetIcon(level) : defaultSprite;
}

std::string ResourceManager::GetItemName(int itemID, int level) const {
    const auto container = GetItemContainer(itemID);
    return container ? container->GetName(level) : "";
}

std::string ResourceManager::TranslatedName(int itemID, int level) const {
    return MergeLocalization::GetTranslate(GetItemName(itemID, level));
}

// Levels count from 0, so a container of 8 items gives 7. One that isn't loaded gives 0, just like
// a chain of a single level.
int ResourceManager::GetItemMaxLevel(int itemId) const {
    const auto container = GetItemContainer(itemId);
    return container ? int(container->items.size()) - 1 : 0;
}

Picture ResourceManager::GetMetaAnimalSpriteForCastleInfo(int animalItemId) const {
    return metaAnimalSpriteConfig.Get(animalItemId, defaultSprite);
}

const UnlockRewardsConfig* ResourceManager::GetLevelUpRewards(int level) const {
    return levelUpRewards ? levelUpRewards->GetUnlockReward(level) : nullptr;
}

LoadingView* ResourceManager::GetLoadingView() const { return GlobalUIManager::Find<LoadingView>(); }

}  // namespace com::brenk::merge_game
