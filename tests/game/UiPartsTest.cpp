/*
 * Tries single parts of the user interface without the game around them. UiPartsTest takes tabs
 * and a panel from the scene "cases/Parts", and PatternsTest takes a list, a price and a text
 * field from "PatternCard". Input is given straight to the parts, as clicks or made-up SDL events,
 * and frames are run where a part has to notice a change.
 */
#include <SDL2/SDL.h>

#include "game/core/ui/PriceButton.h"
#include "game/core/ui/TabSelection.h"
#include "game/presentation/spare/CustomButton.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class UiPartsTest : public GameTest {
protected:
    UiPartsTest() { Scenes::Open("cases/Parts"); }

    static GameObject& Part(const std::string& path) { return *Scenes::Find("UI/" + path); }

    // Joins the names of all tabs that look selected, so two at once would read "OneTwo" and none
    // would read as nothing.
    static std::string SelectedTabs() {
        std::string selected;
        for (const char* name : {"One", "Two", "Three"})
            if (Part(Text("Tabs/", name, "/selectedTab")).IsActive()) selected += name;
        return selected;
    }
    static void Click(const char* tab) { Part(Text("Tabs/", tab)).Get<CustomButton>()->OnPointerClick({}); }
};

TEST_F(UiPartsTest, OneTabIsSelectedAndOneClickCountsAFrame) {
    auto& tabs = *Part("Tabs").Get<TabSelection>();
    tabs.Init(true);
    EXPECT_EQ(SelectedTabs(), "One");
    Frame();
    Click("Two");
    // This click falls into the same frame as the one on Two and is ignored. After the next Frame
    // the same click counts.
    Click("Three");
    EXPECT_EQ(SelectedTabs(), "Two");
    Frame();
    Click("Three");
    EXPECT_EQ(SelectedTabs(), "Three");
    // There are only three tabs, so 5 is out of range and the first one is taken.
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
    // An eighth of the width is cut out on the left and a quarter on the right, so the anchors go
    // from 0.125 to 1 - 0.25 = 0.75. The height stays whole.
    EXPECT_EQ(panel.AnchorMin(), vec2(0.125f, 0));
    EXPECT_EQ(panel.AnchorMax(), vec2(0.75f, 1));
    // The cut-outs are static and would narrow the panels of later tests.
    Device::cutOuts = vec2(0);
}

// The pattern card's parts, as a window would use them.
class PatternsTest : public GameTest {
protected:
    PatternsTest() {
        Scenes::Open("PatternCard");
        Play(0.1f);
    }
    ~PatternsTest() override {
        Scenes::UnloadAll();
        Screen::Close();  // which forgets the pictures
    }

    template <class T> static T& The(const std::string& name) {
        return *Scenes::Find("Card/LargeWindow/" + name)->Get<T>();
    }
    static bool IsSeen(const std::string& name) {
        return Scenes::Find("Card/LargeWindow/" + name)->IsActiveInHierarchy();
    }

    static void Type(const char* letters) {
        SDL_Event event{};
        event.type = SDL_TEXTINPUT;
        SDL_strlcpy(event.text.text, letters, sizeof event.text.text);
        TextField::Read(event);
    }
    static void Press(SDL_Keycode key) {
        SDL_Event event{};
        event.type = SDL_KEYDOWN;
        event.key.keysym.sym = key;
        TextField::Read(event);
    }
};

TEST_F(PatternsTest, AListSaysWhenItIsEmpty) {
    auto& list = The<ScrollList>("Pages/Nothing");
    list.object.SetActive(true);
    Play(0.1f);
    EXPECT_TRUE(IsSeen("Pages/Nothing/emptyMessage"));
    list.row = Template("views/Row");
    for (int i = 0; i < 3; ++i) list.Add();
    EXPECT_FALSE(IsSeen("Pages/Nothing/emptyMessage"));
    // Three rows of 150, two gaps of 16 between them and 24 at either end make 530.
    EXPECT_EQ(list.content->Size().y, 24 + 3 * 150 + 2 * 16 + 24);
    list.Clear();
    EXPECT_TRUE(IsSeen("Pages/Nothing/emptyMessage"));
}

TEST_F(PatternsTest, APriceShowsWhetherItIsTooDear) {
    auto& price = The<PriceButton>("List/Window/Rows/Row/PriceButton");  // 40 of 50 coins
    EXPECT_FALSE(price.IsTooDear());
    const Color before = price.object.GetBelow<Label>()->outlineColor;
    // 30 coins are left for a price of 40. The label's outline shows it, and goes back once the
    // price is one gem, which can be paid.
    DataManager::Coin().Add(-20);
    EXPECT_TRUE(price.IsTooDear());
    EXPECT_NE(price.object.GetBelow<Label>()->outlineColor.r, before.r);
    price.Ask(Counted::Gems, 1);
    EXPECT_EQ(price.object.GetBelow<Label>()->outlineColor.r, before.r);
}

TEST_F(PatternsTest, WhatIsTypedGoesToTheFieldThatWasTapped) {
    auto& field = The<TextField>("TextField");
    field.longest = 4;
    Type("nobody hears it");
    EventSystem::Select(&field.object);
    Frame();
    Type("Zoë");
    Press(SDLK_BACKSPACE);
    // The backspace took the whole ë, though it is two bytes, and left "Zo". Of these three
    // letters two still fit, as longest counts letters and not bytes.
    Type("éüx");
    EXPECT_EQ(field.Written(), "Zoéü");
    field.isSecret = true;
    Frame();
    // A bullet is three bytes in UTF-8, so twelve bytes are the four that hide "Zoéü". What may
    // follow them isn't compared.
    EXPECT_EQ(field.object.GetBelow<Label>()->text.substr(0, 12), "••••");
    Press(SDLK_RETURN);
    EXPECT_EQ(EventSystem::Selected(), nullptr);
}

}  // namespace
