/*
 * Hands out the numbered slots through which references find their objects, and takes them back. A
 * freed slot is used again, but its turn has gone up by then: a reference made at turn 1 stays
 * absent when the next object lives there at turn 2.
 */
#include "engine/objects/Ref.h"

namespace engine {

namespace {
std::vector<uint32_t>& FreeSlots() {
    static auto& free = *new std::vector<uint32_t>();
    return free;
}
}  // namespace

// Finds the type in a signature like "T& engine::Ref<T>::operator*() const [with T = engine::Label]".
AbsentReference::AbsentReference(const char* caller)
    : std::logic_error([=] {
          std::string type = caller;
          type = type.substr(type.rfind("T = ") + 4);
          type.resize(type.find_first_of(";]"));
          return "a call through an absent reference to a " + type.substr(type.rfind(':') + 1);
      }()) {}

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
    // The second call, from the destructor after `Life::End`, must not free the slot twice.
    if (slot == kNoSlot) return;
    slots[slot].object = nullptr;
    ++slots[slot].turn;
    FreeSlots().push_back(slot);
    slot = kNoSlot;
}

}  // namespace engine
