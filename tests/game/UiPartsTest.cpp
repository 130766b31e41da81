#include "game/core/ui/CustomButton.h"
#include "game/core/ui/TabSelection.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class UiPartsTest : public GameTest {
protected:
    UiPartsTest() { Scenes::Open("cases/Parts"); }

    static GameObject& Part(const std::string& path) { return *Scenes::Find("UI/" + path); }

    static std::string SelectedTabs() {
        std::string selected;
        for (const char* name : {"One", "Two", "Three"})
            if (Part(Text("Tabs/", name, "/selectedTab")).IsActive()) selected += name;
        return selected;
    }
    static void Click(const char* tab) { Part(Text("Tabs/", tab, "/mainTab")).Get<CustomButton>()->OnPointerClick({}); }
};

TEST_F(UiPartsTest, OneTabIsSelectedAndOneClickCountsAFrame) {
    auto& tabs = *Part("Tabs").Get<TabSelection>();
    tabs.Init(true);
    EXPECT_EQ(SelectedTabs(), "One");
    Frame();
    Click("Two");
    Click("Three");
    EXPECT_EQ(SelectedTabs(), "Two");
    Frame();
    Click("Three");
    EXPECT_EQ(SelectedTabs(), "Three");
    tabs.SetDefaultTab(5);
    EXPECT_EQ(SelectedTabs(), "One");
}

TEST_F(UiPartsTest, PanelsKeepClearOfACutOut) {
    const Rect& panel = *Part("Panel").Get<Rect>();
    const float width = Screen::Size().x;
    Frame();
    EXPECT_EQ(panel.AnchorMax(), vec2(1));
    Device::cutOuts = {width / 8, width / 4};
    Frame();
    EXPECT_EQ(panel.AnchorMin(), vec2(0.125f, 0));
    EXPECT_EQ(panel.AnchorMax(), vec2(0.75f, 1));
    Device::cutOuts = vec2(0);
}

}  // namespace
