/*
 * Marks the sheets changed when a mask is switched on or off.
 */
#include "engine/ui/Mask.h"

#include "engine/ui/Sheets.h"

namespace engine {

REGISTER(Mask)

void Mask::OnActivated() { Sheets::MarkChanged(); }
void Mask::OnDeactivated() { Sheets::MarkChanged(); }

}  // namespace engine
