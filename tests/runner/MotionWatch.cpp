#include <map>

#include "game/board/cells/BaseCell.h"
#include "game/board/items/BaseItem.h"
#include "tests/runner/Words.h"

// "watch motion" looks from now on at the end of every frame how each item moves on the screen: none may leap, and none
// that is seen may be gone for a moment.

using namespace com::brenk::merge_game;

namespace {

class MotionWatch : public Component {
public:
    void OnActivated() override { Start(Watch()); }
    FIELDS_OF(Component)

private:
    struct Seen {
        vec3 place{0};
        float size = 0;
    };

    Routine Watch() {
        for (;;) {
            co_await EndOfFrame();
            std::map<const BaseItem*, Seen> now;
            for (BaseItem* item : Scenes::All<BaseItem>())
                if (item->MyCell().Item() == item) now[item] = {item->object.Position(), item->object.LocalScale().x};
            for (const auto& [item, seen] : now)
                if (const auto before = last.find(item); before != last.end()) Compare(*item, before->second, seen);
            last = std::move(now);
        }
    }

    static void Compare(const BaseItem& item, const Seen& before, const Seen& now) {
        constexpr float kLeap = 0.7f;  // of a cell
        const std::string name = Text("item ", item.MyItemID(), ",", item.Level(), " at ", Clock::GameTime(), " s");
        if (before.size > 0.5f && now.size < 0.1f) Differs(name, "seen", "gone for a moment");
        if (before.size < 0.1f || now.size < 0.1f || Touches::IsAnyHeld()) return;
        if (const float way = Distance(before.place, now.place); way > kLeap)
            Differs(name, "moving", Text("leaps by ", way));
    }

    std::map<const BaseItem*, Seen> last;
};
REGISTER(MotionWatch)

void WatchMotion(const Json&) { GameObject::Make("Motion watch").Add<MotionWatch>(); }

const AddWords kMotion({.steps = {{"watch motion", WatchMotion}}});

}  // namespace
