#include "engine/objects/Ref.h"

namespace engine {

namespace {
std::vector<uint32_t>& FreeSlots() {
    static auto& free = *new std::vector<uint32_t>();
    return free;
}
}  // namespace

uint32_t Referable::TakeSlot(Referable* object) {
    auto& free = FreeSlots();
    if (free.empty()) {
        slots.push_back({object, 1});
        return uint32_t(slots.size() - 1);
    }
    const uint32_t slot = free.back();
    free.pop_back();
    slots[slot].object = object;
    return slot;
}

void Referable::BecomeAbsent() {
    if (slot == kNoSlot) return;
    slots[slot].object = nullptr;
    ++slots[slot].turn;
    FreeSlots().push_back(slot);
    slot = kNoSlot;
}

}  // namespace engine
