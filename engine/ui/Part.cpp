/*
 * Marks the sheets changed when a part is switched on or off, and adds a missing rectangle to a
 * new graphic.
 */
#include "engine/ui/Part.h"

#include "engine/ui/Graphic.h"
#include "engine/ui/Group.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Sheets.h"

namespace engine {

REGISTER(Group)
REGISTER(Mask)

void Part::OnActivated() { Sheets::MarkChanged(); }
void Part::OnDeactivated() { Sheets::MarkChanged(); }

void Graphic::OnCreated() {
    if (!Rect::Of(object)) object.Add<Rect>();
}

}  // namespace engine
