#include "game/board/workers/WorkerHelper.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/producers/juicer/JuicerItem.h"
#include "outside/Secrets.h"
#include "outside/local/Database.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

void ExpectJuicerPlaces(const Json& count) {
    Expect("the juicer's places", count, Ref(Scenes::First<JuicerItem>())->NumberOfSlot());
}

void ExpectWorkers(const Json& count) { Expect("the workers", count, WorkerHelper::Instance->DefaultWorkerCount()); }

// As when the lessons have changed so much that everybody begins anew.
void ForgetAll(const Json&) {
    PlayerPrefbsHelper::DeleteAllLocalSaveKey();
    DataManager::Instance->SetCutScenePlayed(true);
}

// Only now does the store have the receipt: the bank has taken its time.
void PayLate(const Json& product) {
    outside::Database::Do("INSERT INTO receipts(device, product) VALUES(?, ?)",
                          {outside::Secrets::Get().DeviceId(), product.Text()});
}

const AddWords kPurchases({
    .steps = {{"saves", [](const Json& isOn) { PlayerPrefbsHelper::SetSaveData(isOn.Bool()); }},
              {"forget all", ForgetAll},
              {"pay late", PayLate}},
    .expectations = {{"juicer places", ExpectJuicerPlaces}, {"workers", ExpectWorkers}},
});

}  // namespace
