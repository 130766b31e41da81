#include "game/core/managers/ManagerLoader.h"

namespace com::brenk::merge_game {

REGISTER(ManagerLoader)

void ManagerLoader::OnCreated() { Start(SwitchOnInOrder()); }

Routine ManagerLoader::SwitchOnInOrder() {
    for (size_t i = 0; i < managers.size(); ++i) {
        managers[i]->object.SetActive(true);
        AnswerLater({});  // the next frame comes at once, without a picture
        while (!managers[i]->loaded) co_await NextFrame();
    }
}

}  // namespace com::brenk::merge_game
