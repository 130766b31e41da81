/*
 * Marks the sheets changed when a graphic comes or goes, and gives it the rectangle that `Area`
 * relies on.
 */
#include "engine/ui/Graphic.h"

#include "engine/ui/Sheets.h"

namespace engine {

void Graphic::OnCreated() {
    if (!Rect::Of(object)) object.Add<Rect>();
}

void Graphic::OnActivated() { Sheets::MarkChanged(); }
void Graphic::OnDeactivated() { Sheets::MarkChanged(); }

}  // namespace engine
