#include "engine/ui/Layout.h"

#include <utility>

#include "engine/pictures/Screen.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheets.h"

namespace engine {

namespace {

std::vector<LayoutGroup*> groups;

void DrawScreenCanvases(Painter& painter) {
    for (const Sheet& sheet : Sheets::All())
        if (!sheet.isInWorld) sheet.Draw(painter);
}

}  // namespace

void Layout::Step() {
    static vec2 window{0};
    if (window == vec2(0)) Screen::DrawInFront(&DrawScreenCanvases);
    if (window != Screen::Size()) {
        window = Screen::Size();
        for (Canvas* canvas : Sheets::Canvases()) canvas->FitToWindow();
    }
    Settle();
}

void Layout::Join(LayoutGroup& group) {
    groups.push_back(&group);
    MarkDue(group.object);
}

void Layout::Leave(LayoutGroup& group) { std::erase(groups, &group); }

void Layout::MarkDue(const GameObject& object) {
    for (LayoutGroup* group : groups)
        if (&group->object == &object) isDue = group->isDue = true;
}

// A group that fits its children may change the room of others, inside and outside; so it goes on until all stand
// still.
void Layout::SettleAll() {
    constexpr int kMostRounds = 20;
    static bool isSettling = false;
    if (std::exchange(isSettling, true)) return;
    for (int round = 0; isDue && round < kMostRounds; ++round) {
        isDue = false;
        for (size_t i = groups.size(); i-- > 0;) {  // the inner ones first
            LayoutGroup& group = *groups[i];
            if (!group.isDue) continue;
            group.Place();
            group.isDue = false;
        }
    }
    isDue = isSettling = false;
}

}  // namespace engine
