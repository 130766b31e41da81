/*
 * Checks item popups, badges, figures and clicks on small objects built from JSON instead of a
 * whole scene. Made builds an object, hangs it under the boot root and updates it, and Pass then
 * runs frames so that delays and animations play out. Badges and clicks report into one shared
 * list, which the fixture empties before each test.
 */
#include "engine/objects/Tree.h"
#include "game/board/cells/BaseCell.h"
#include "game/board/info/BaseItemPopup.h"
#include "game/board/info/ItemNotification.h"
#include "game/board/input/ColliderEvents.h"
#include "game/board/items/BaseItem.h"
#include "game/board/items/SpineAnimationConfig.h"
#include "game/hud/MainViewToastPopup.h"
#include "tests/engine/TestParts.h"

using namespace com::brenk::merge_game;

namespace {

// Global because the badges are created from JSON by their type name, so a test has no chance to
// hand them a list of its own.
std::vector<std::string> itemsTold;

// Tells what happens to it.
class ToldBadge : public BaseNotification {
public:
    void Init(BaseItem& item) override {
        itemsTold.push_back("init " + item.object.name);
        ShowIcon();
    }
    void Destroy() override { itemsTold.push_back("destroy"); }
    FIELDS_OF(BaseNotification)
};
REGISTER_KIND(ToldBadge, BaseNotification)

class ItemPopupsTest : public EngineTest {
protected:
    ItemPopupsTest() { itemsTold.clear(); }

    static GameObject& Made(const std::string& json) {
        GameObject& made = Tree::Build(Json::Parse(json), "Thing");
        Tree::Hang(made, Scenes::BootRoot());
        Life::Update(made);
        return made;
    }
    static void Pass(float seconds) {
        for (; seconds > 0.001f; seconds -= 0.05f) Frame(0.05f);
    }
    template <class Popup = BaseItemPopup> static Popup& APopup(const std::string& name) {
        // Starts switched off, as Show is what opens it. The scale of 2 differs from the usual 1,
        // so a finished opening can be recognised.
        return *Made(R"({ "active": false, ")" + name + R"(": { "animationScale": [2, 2, 2] } })").Get<Popup>();
    }
};

TEST_F(ItemPopupsTest, OneIsOpenAtATime) {
    auto& first = APopup("BaseItemPopup");
    auto& second = APopup("BaseItemPopup");
    // A toast takes no part in the rule of one open popup: it neither closes the first one nor is
    // closed by the second.
    auto& quiet = APopup<MainViewToastPopup>("MainViewToastPopup");
    first.Show();
    quiet.Show();
    Pass(0.25f);
    EXPECT_EQ(first.object.LocalScale(), vec3(2));
    second.Show();
    // Showing the open popup again must not close it as if it were its own predecessor.
    second.Show();
    Pass(0.25f);
    EXPECT_FALSE(first.IsActive());
    EXPECT_TRUE(second.IsActive() && quiet.IsActive());

    // The popup is forgotten at once but stays active until it has shrunk, so for a while the two
    // disagree.
    BaseItemPopup::HideItemLastView();
    EXPECT_FALSE(BaseItemPopup::LastOpenPopup);
    EXPECT_TRUE(second.IsActive()) << "it still shrinks";
    Pass(0.1f);
    // The unfinished shrinking may neither switch the popup off later nor hold its scale below 2.
    second.Show();  // wins over the shrinking
    Pass(0.25f);
    EXPECT_EQ(second.object.LocalScale(), vec3(2));
    EXPECT_TRUE(BaseItemPopup::LastOpenPopup == &second);
}

TEST_F(ItemPopupsTest, BadgesWakeLateAndNeverWithoutTheirItem) {
    constexpr const char* kItem = R"({ "BaseItem": {},
        "ItemNotification": { "baseNotifications": [ { "type": "ToldBadge", "notificationObject": "Badge" } ] },
        "children": [ { "name": "Badge", "active": false } ] })";
    GameObject& stays = Made(kItem);
    stays.name = "corn";
    GameObject& goes = Made(kItem);
    Pass(3);
    // After three seconds neither badge has been set up. The destroyed item's badge therefore
    // reports its end without ever having had an init, and the other wakes within the next three
    // seconds.
    goes.Destroy();
    Pass(3);
    EXPECT_EQ(itemsTold, (std::vector<std::string>{"destroy", "init corn"}));
    EXPECT_TRUE(stays.Child("Badge")->IsActive());
}

TEST_F(ItemPopupsTest, AGreyFigureStandsStillAndIsGreyAlone) {
    constexpr const char* kFigure = R"({
        "SpineAnimationConfig": { "skeletonAnimation": "Figure", "idleAnimation": { "animationName": "Idle", "durationInSeconds": 1 } },
        "children": [ { "name": "Figure", "Animator": { "clips": { "Idle": { "length": 1, "isLooping": true,
                          "tracks": [ { "object": "Head", "turn": [[0, 0], [1, 90]] } ] } } },
                        "children": [ { "name": "Head", "Image": {} } ] } ] })";
    // Both figures come from the same text, so a material or a halted animation shared between
    // them would show up in the other one.
    GameObject* const figures[] = {&Made(kFigure), &Made(kFigure)};
    const auto head = [&](int of) { return figures[of]->Child("Figure/Head"); };
    const auto grey = [&](int of) { return head(of)->Get<Image>()->material->grey; };
    const auto dye = [&](int of, float amount) {
        figures[of]->Get<BaseAnimationConfig>()->SetMaterial(std::make_shared<Material>(Material{.grey = amount}));
    };
    dye(0, 0);
    dye(1, 1);
    // Half of the one-second clip, in which the head turns from 0 to 90 degrees: the coloured
    // figure is well past 10, the grey one still at 0.
    Pass(0.5f);
    EXPECT_GT(head(0)->LocalRotation().z, 10);
    EXPECT_EQ(head(1)->LocalRotation().z, 0);
    EXPECT_EQ(grey(0), 0);
    EXPECT_EQ(grey(1), 1);
    // Taking the grey away sets the figure moving again.
    dye(1, 0);
    Pass(0.5f);
    EXPECT_GT(head(1)->LocalRotation().z, 10);
}

TEST_F(ItemPopupsTest, OnlyAQuickPressOnAColliderIsAClick) {
    GameObject& bell = Made(R"({ "BoxCollider": {}, "ColliderClickEvent": {} })");
    auto& clicks = *bell.Get<ColliderClickEvent>();
    clicks.clickEvent.Add({&clicks, [] { itemsTold.push_back("click"); }});
    // The first press is short enough to count, the second is held too long, so one click is
    // reported.
    for (const float seconds : {0.05f, 0.2f}) {
        clicks.OnPress();
        Pass(seconds);
        clicks.OnRelease();
    }
    EXPECT_EQ(itemsTold.size(), 1u);
}

}  // namespace
