/*
 * Keeps the list of loaded scenes and a queue of loads and unloads. Load and Unload only put a
 * shared state on the queue; Step moves the front entry along until it ends, so requests are
 * carried out in the order they came. A load goes through Open, which builds the tree and lists
 * its root, an unload through EndScene, which destroys the root and drops its entry. The lookups
 * walk the same list in loading order, so the scene loaded first wins.
 */
#include "engine/objects/Scenes.h"

#include <algorithm>

#include "engine/app/Log.h"
#include "engine/data/Lists.h"
#include "engine/objects/Blueprint.h"
#include "engine/objects/Life.h"
#include "engine/objects/Tree.h"

namespace engine {

// Shared by the queue and the handles given out, so a handle can still be asked after the queue
// has let go.
struct SceneLoad::State {
    std::string name;
    Callback done;
    bool isUnload;
    int step = 0;
    bool isDone = false;
    bool hasFailed = false;
};

namespace {

struct Scene {
    std::string name;
    Ref<GameObject> root;
};

std::string bootName = "Intro";
std::vector<Scene> scenes;  // in order of their loading

Scene* FindScene(std::string_view name) {
    for (Scene& scene : scenes)
        if (scene.name == name) return &scene;
    return nullptr;
}

const Json& FileOf(const std::string& name) { return Blueprint::Of(Text("scenes/", name)); }

GameObject& AddScene(const std::string& name, GameObject& root) {
    scenes.push_back({name, root});
    Life::SetSceneRoot(root);
    return root;
}

// A name that isn't loaded does nothing, and an entry goes even when its root is gone already. It
// is erased by name because `scene` may not outlast a change of the list during the destruction.
void EndScene(const std::string& name) {
    Scene* scene = FindScene(name);
    if (!scene) return;
    GameObject* root = scene->root.Get();
    if (root) root->DestroyNow();
    std::erase_if(scenes, [&](const Scene& one) { return one.name == name; });
}

}  // namespace

bool SceneLoad::IsDone() const { return !state || state->isDone; }
bool SceneLoad::HasFailed() const { return state && state->hasFailed; }

std::vector<std::shared_ptr<SceneLoad::State>>& Scenes::UnderWay() {
    static std::vector<std::shared_ptr<SceneLoad::State>> loads;
    return loads;
}

SceneLoad Scenes::Load(std::string_view name, Callback done) { return Begin(name, std::move(done), false); }
SceneLoad Scenes::Unload(std::string_view name, Callback done) { return Begin(name, std::move(done), true); }

SceneLoad Scenes::Begin(std::string_view name, Callback done, bool isUnload) {
    SceneLoad load;
    load.state = std::make_shared<SceneLoad::State>(SceneLoad::State{std::string(name), std::move(done), isUnload});
    UnderWay().push_back(load.state);
    return load;
}

// One load or unload at a time, a step a frame: read the file, make the scene (or end it), then tell.
void Scenes::Step() {
    auto& loads = UnderWay();
    if (loads.empty()) return;
    // A copy, not a reference into the queue: it keeps the state alive after `finish` has erased
    // it there.
    const auto load = loads.front();
    const auto finish = [&] {
        load->isDone = true;
        std::erase(loads, load);
    };
    switch (++load->step) {
        case 1:
            if (load->isUnload || !FileOf(load->name).IsNull()) return;
            LogError(Text("the scene \"", load->name, "\" can't be loaded"));
            load->hasFailed = true;
            return finish();
        case 2:
            if (load->isUnload)
                EndScene(load->name);
            else
                Open(load->name);
            return;
        default:
            // The load leaves the queue before the call, so `done` finds it finished and can start
            // another.
            finish();
            load->done();
    }
}

bool Scenes::IsBusy() { return !UnderWay().empty(); }

GameObject& Scenes::Open(const std::string& name) {
    // The new tree is built before an old scene of the same name ends, so for a moment both exist.
    GameObject& root = Tree::Build(FileOf(name), name);
    if (FindScene(name)) EndScene(name);
    return AddScene(name, root);
}

bool Scenes::IsLoaded(std::string_view name) { return FindScene(name); }

std::vector<std::string> Scenes::Names() {
    std::vector<std::string> names;
    for (const Scene& scene : scenes) names.push_back(scene.name);
    return names;
}

void Scenes::SetBoot(std::string name) { bootName = std::move(name); }
const std::string& Scenes::Boot() { return bootName; }

GameObject& Scenes::BootRoot() {
    if (Scene* scene = FindScene(bootName)) return *scene->root;
    return AddScene(bootName, Tree::MakeObject(bootName, nullptr));
}

GameObject* Scenes::Find(std::string_view path) {
    for (const Scene& scene : scenes) {
        if (path == scene.name) return scene.root.Get();
        // An equal path has returned above, so here the path is longer than the name and the index
        // is in range. With a scene "GamePlay", "GamePlay/Sea" looks up "Sea", while "GamePlay2"
        // fails on the slash.
        if (path.starts_with(scene.name) && path[scene.name.size()] == '/')
            return scene.root->Child(path.substr(scene.name.size() + 1));
    }
    for (const Scene& scene : scenes)
        if (GameObject* found = scene.root->Child(path)) return found;
    return nullptr;
}

std::vector<Component*> Scenes::Components() {
    std::vector<Component*> all;
    for (const Scene& scene : scenes) Append(all, scene.root->ComponentsBelow(true));
    return all;
}

// Waiting requests are dropped first, without their `done`. The name is copied because EndScene
// still compares with it while it erases the entry that holds it.
void Scenes::UnloadAll() {
    UnderWay().clear();
    while (!scenes.empty()) EndScene(std::string(scenes.back().name));
}

}  // namespace engine
