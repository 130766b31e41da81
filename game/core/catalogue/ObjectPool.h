#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

enum class StartupPoolMode { Awake, Start, CallManually };

// Keeps objects that are needed often, switched off, to be used again. Copies that were destroyed with their parent do
// no harm.
class ObjectPool : public Component {
public:
    struct StartupPool {
        int size = 0;
        Template prefab;
        FIELDS(size, prefab)
    };

    static void CreatePool(const Template& prefab, int initialPoolSize = 0);
    // The instance is active and has this place below its parent. Without a pool it is a plain copy.
    static GameObject& Spawn(const Template& prefab, GameObject* parent = nullptr, vec3 position = vec3(0),
                             vec3 rotation = vec3(0));
    static void Recycle(GameObject& instance);  // one that no pool made is destroyed
    static void RecycleAll(const Template& prefab);
    static void RecycleAll();

    static bool IsSpawned(const GameObject& instance);
    static int CountPooled(const Template& prefab);
    static int CountSpawned(const Template& prefab);
    static int CountAllPooled();
    static std::vector<Ref<GameObject>> GetPooled(const Template& prefab);
    static std::vector<Ref<GameObject>> GetSpawned(const Template& prefab);
    static void DestroyPooled(const Template& prefab);
    static void DestroyAll(const Template& prefab);

    void CreateStartupPools();
    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Component, startupPoolMode, startupPools)

private:
    struct Pool {
        Template prefab;
        std::vector<Ref<GameObject>> idle;
    };
    struct Spawned {
        Ref<GameObject> instance;
        Template prefab;
    };

    static ObjectPool& Instance();
    Pool* PoolOf(const Template& prefab);
    void TakeBack(GameObject& instance, const Template& prefab);

    static inline Ref<ObjectPool> _instance;
    StartupPoolMode startupPoolMode = StartupPoolMode::Awake;
    std::vector<StartupPool> startupPools;
    bool startupPoolsCreated = false;
    std::vector<Pool> pooledObjects;
    std::vector<Spawned> spawnedObjects;
};

}  // namespace com::brenk::merge_game
