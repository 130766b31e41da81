/*
 * Lends out copies of templates and takes them back switched off, so that they can be used again.
 * Spawn takes an idle copy from the template's pool, or makes a new one, and notes which template
 * it came from; Recycle uses that note to find the pool again. The static methods all work on one
 * shared instance, which is found or made when first needed. Pools can be filled at startup or
 * created by a call.
 */
#include "game/core/catalogue/ObjectPool.h"

namespace com::brenk::merge_game {

REGISTER(ObjectPool)

// --- The pool itself ---

ObjectPool& ObjectPool::Instance() {
    if (!_instance) _instance = Scenes::First<ObjectPool>();
    // The result isn't assigned here: OnCreated of the new component sets `_instance`, which the
    // return below relies on.
    if (!_instance) GameObject::Make("ObjectPool").Add<ObjectPool>();
    return *_instance;
}

void ObjectPool::OnCreated() {
    // Comes before the startup pools, since CreatePool asks Instance() for the pool object.
    _instance = this;
    if (startupPoolMode == StartupPoolMode::Awake) CreateStartupPools();
}

void ObjectPool::OnStarted() {
    if (startupPoolMode == StartupPoolMode::Start) CreateStartupPools();
}

void ObjectPool::CreateStartupPools() {
    // The flag is set as it is read, so the startup pools are made once, whichever way the call
    // comes.
    if (std::exchange(startupPoolsCreated, true)) return;
    for (const StartupPool& startup : startupPools) CreatePool(startup.prefab, startup.size);
}

// The pointer leads into the vector and holds only until another pool is added.
ObjectPool::Pool* ObjectPool::PoolOf(const Template& prefab) {
    for (Pool& pool : pooledObjects)
        if (pool.prefab == prefab) return &pool;
    return nullptr;
}

void ObjectPool::CreatePool(const Template& prefab, int initialPoolSize) {
    ObjectPool& self = Instance();
    // A second call for the same template does nothing; it doesn't enlarge the pool.
    if (!prefab || self.PoolOf(prefab)) return;
    std::vector<Ref<GameObject>> idle;
    for (int i = 0; i < initialPoolSize; ++i) idle.push_back(prefab.CopyInactive(&self.object));
    self.pooledObjects.push_back({prefab, std::move(idle)});
}

// --- Using them ---

GameObject& ObjectPool::Spawn(const Template& prefab, GameObject* parent, vec3 position, vec3 rotation) {
    ObjectPool& self = Instance();
    Pool* pool = self.PoolOf(prefab);
    Ref<GameObject> instance;
    // Takes the oldest copy first and drops those that were destroyed meanwhile: of two dead
    // entries and a live one, the live one is used and the list is left empty.
    while (pool && !instance && !pool->idle.empty()) {
        instance = pool->idle.front();
        pool->idle.erase(pool->idle.begin());
    }
    // An empty pool is no limit: it grows by a new copy, which joins the idle ones when it is
    // recycled.
    if (!instance) instance = prefab.CopyInactive(parent);
    // Plain copies aren't noted, and that is how Recycle knows to destroy them.
    if (pool) self.spawnedObjects.push_back({instance, prefab});
    instance->SetParent(parent, Keep::LocalValues);
    instance->SetLocalPosition(position);
    instance->SetLocalRotation(rotation);
    // Switched on last, when parent, position and rotation are already in place.
    instance->SetActive(true);
    return *instance;
}

void ObjectPool::Recycle(GameObject& instance) {
    ObjectPool& self = Instance();
    for (size_t i = 0; i < self.spawnedObjects.size(); ++i) {
        if (self.spawnedObjects[i].instance != &instance) continue;
        // A copy, not a reference: the erase below moves other entries into this place or ends it.
        const Template prefab = self.spawnedObjects[i].prefab;
        self.spawnedObjects.erase(self.spawnedObjects.begin() + long(i));
        return self.TakeBack(instance, prefab);
    }
    instance.Destroy();
}

void ObjectPool::TakeBack(GameObject& instance, const Template& prefab) {
    if (Pool* pool = PoolOf(prefab)) pool->idle.push_back(instance);
    instance.SetActive(false);
    // Below the pool object, an idle copy no longer goes down with its former parent.
    instance.SetParent(&object, Keep::LocalValues);
}

void ObjectPool::RecycleAll(const Template& prefab) {
    // GetSpawned returns a list of its own, so Recycle can erase from the real one during the
    // loop.
    for (auto& instance : GetSpawned(prefab))
        if (instance) Recycle(*instance);
}

void ObjectPool::RecycleAll() {
    // Copied for the same reason: each Recycle shortens the original.
    const auto spawned = Instance().spawnedObjects;
    for (auto& one : spawned)
        if (one.instance) Recycle(*one.instance);
}

void ObjectPool::DestroyPooled(const Template& prefab) {
    Pool* pool = Instance().PoolOf(prefab);
    if (!pool) return;
    // Empties the idle list but keeps the pool, so later copies are still noted and taken back.
    for (auto& instance : std::exchange(pool->idle, {}))
        if (instance) instance->Destroy();
}

void ObjectPool::DestroyAll(const Template& prefab) {
    // Recycling first moves the copies in use to the idle list, where the next call finds them.
    RecycleAll(prefab);
    DestroyPooled(prefab);
}

// --- Questions ---

bool ObjectPool::IsSpawned(const GameObject& instance) {
    const auto& spawned = Instance().spawnedObjects;
    return std::ranges::any_of(spawned, [&](auto& one) { return one.instance == &instance; });
}

// Gives a copy of the list, in which some objects may have been destroyed; check each before use.
// Without a pool it is empty.
std::vector<Ref<GameObject>> ObjectPool::GetPooled(const Template& prefab) {
    const Pool* pool = Instance().PoolOf(prefab);
    return pool ? pool->idle : std::vector<Ref<GameObject>>();
}

std::vector<Ref<GameObject>> ObjectPool::GetSpawned(const Template& prefab) {
    std::vector<Ref<GameObject>> found;
    for (auto& one : Instance().spawnedObjects)
        if (one.prefab == prefab) found.push_back(one.instance);
    return found;
}

int ObjectPool::CountPooled(const Template& prefab) { return int(GetPooled(prefab).size()); }
int ObjectPool::CountSpawned(const Template& prefab) { return int(GetSpawned(prefab).size()); }

int ObjectPool::CountAllPooled() {
    int count = 0;
    for (const Pool& pool : Instance().pooledObjects) count += int(pool.idle.size());
    return count;
}

}  // namespace com::brenk::merge_game
