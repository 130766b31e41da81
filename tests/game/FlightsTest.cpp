/*
 * Drives icon flights over the HUD and the motions of items and cells frame by frame, and checks
 * what they leave behind. The fixture opens one scene and keeps its coin animation and two places
 * on the HUD; tests launch flights and step time with Play or Frame. Listeners write arrivals into
 * a string, so one comparison covers the shares, their order and the mark of the last. References
 * into the scene end with it, so whoever unloads it has to call Begin again.
 */
#include "game/board/cells/BaseCell.h"
#include "game/board/effects/BaseVFX.h"
#include "game/board/effects/VFXManager.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/presentation/effects/VFXView.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

// Hears what icons bring: "3 3 4!", the last one with a mark.
class Ear : public Component {
public:
    std::string heard;
    void OnArrival(int brought, bool isLast) { heard += Text(heard.empty() ? "" : " ", brought, isLast ? "!" : ""); }
    // Empties the text as it hands it over, so the next check sees just what came since this one.
    std::string Heard() { return std::exchange(heard, ""); }
    FIELDS_OF(Component)
};
REGISTER(Ear)

class FlightsTest : public GameTest {
protected:
    FlightsTest() { Begin(); }

    void Begin() {
        Scenes::Open("cases/Flights");
        Frame(0);
        coins = Scenes::First<VFXView>()->coinAnimation;
        here = Scenes::Find("Hud/Here");
        there = Scenes::Find("Hud/There");
    }

    Ear& NewEar() { return GameObject::Make("Ear").Add<Ear>(); }
    std::vector<Ref<AnimateObject>> Icons() const {
        const auto found = coins->object.GetAllActiveBelow<AnimateObject>();
        return {found.begin(), found.end()};
    }
    void Launch(int amount, bool isReverse = false, int order = 0) {
        coins->UIStartAnimation(here->Position(), amount, isReverse, SortingLayer::UI, order);
    }
    static std::string Shown(const char* label) {
        return Scenes::Find(Text("Hud/TopbarView/", label))->Get<Label>()->text;
    }

    Ref<CurrencyAnimation> coins;
    Ref<GameObject> here, there;
};

TEST_F(FlightsTest, UpToThreeIconsShareAnAmount) {
    Ear& ear = NewEar();
    coins->RegisterObjectAnimationComplete({&ear, &Ear::OnArrival});
    // An amount is split among as many icons as it has units, up to three. Each brings the share
    // rounded down, and the last one the remainder too: 7 / 3 is 2, so 2, 2 and 3. Zero and
    // negative amounts come in one piece.
    const std::pair<int, const char*> cases[] = {{1, "1!"},      {2, "1 1!"}, {7, "2 2 3!"},
                                                 {10, "3 3 4!"}, {0, "0!"},   {-4, "-4!"}};
    for (const auto& [amount, shares] : cases) {
        Launch(amount);
        EXPECT_TRUE(coins->IsAnimationInProgress());
        Play(4);
        EXPECT_EQ(ear.Heard(), shares);
        EXPECT_FALSE(coins->IsAnimationInProgress());
        EXPECT_TRUE(Icons().empty());
    }
    coins->DeregisterObjectAnimationComplete({&ear, &Ear::OnArrival});
    Launch(1);
    Play(4);
    EXPECT_EQ(ear.Heard(), "");
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(FlightsTest, FlightsAtTheSameTimeKeepTheirEndsAndTheirListeners) {
    Ear &all = NewEar(), &first = NewEar(), &second = NewEar();
    // Without a key a listener hears both flights, with a key just the one started under it.
    coins->RegisterObjectAnimationComplete({&all, &Ear::OnArrival});
    coins->RegisterObjectAnimationComplete("first", {&first, &Ear::OnArrival});
    coins->RegisterObjectAnimationComplete("second", {&second, &Ear::OnArrival});
    coins->StartAnimation("first", vec3(0), 1, *here);
    // Taken before the second launch, while the list holds no other icon.
    const Ref<GameObject> icon = Icons()[0]->object;
    Play(0.3f);
    coins->StartAnimation("second", vec3(0), 2, *there);
    vec3 last(0);
    // Landing switches the icon off, so its place is noted before each frame. The last note is
    // from just before the landing, and the tolerance of 60 leaves room for that final step.
    while (icon->IsActive()) {
        last = icon->Position();
        Frame(0.02f);
    }
    EXPECT_NEAR(Distance(last, here->Position()), 0, 60) << "a later launch turned it aside";
    Frame(0.1f);
    EXPECT_GT(here->LocalScale().x, 1) << "where it landed pulses";
    Play(3);
    EXPECT_EQ(here->LocalScale(), vec3(1));
    EXPECT_EQ(there->LocalScale(), vec3(1));
    EXPECT_EQ(first.Heard(), "1!");
    EXPECT_EQ(second.Heard(), "1 1!");
    EXPECT_EQ(all.Heard(), "1! 1 1!");

    // Adds five keys from within an arrival. The listener registered after this one under "new"
    // must still get its call, so registering may not disturb the round in progress.
    const auto listenToMore = [&](int, bool) {
        for (const char* key : {"a", "b", "c", "d", "e"})
            coins->RegisterObjectAnimationComplete(key, {&second, &Ear::OnArrival});
    };
    coins->RegisterObjectAnimationComplete("new", {&first, listenToMore});
    coins->RegisterObjectAnimationComplete("new", {&first, &Ear::OnArrival});
    coins->StartAnimation("new", vec3(0), 1, *here);
    Play(3);
    EXPECT_EQ(first.Heard(), "1!") << "also after one that begins to listen to others";
}

// A button appears as its event's first icon lands, and registers beside the others.
TEST_F(FlightsTest, AListenerMayRegisterOthersUnderOtherKeys) {
    Ear& ear = NewEar();
    // Runs at three landings, as 5 is shared as 1, 1 and 3. The first brings forty new keys, the
    // later ones register under the same keys again.
    const auto registerMany = [&](int, bool) {
        for (int event = 0; event < 40; ++event)
            coins->RegisterObjectAnimationComplete(Text(event), {&ear, &Ear::OnArrival});
    };
    coins->RegisterObjectAnimationComplete("first", {&ear, registerMany});
    coins->RegisterObjectAnimationComplete("first", {&ear, &Ear::OnArrival});
    coins->StartAnimation("first", vec3(0), 5, *here);
    Play(4);
    EXPECT_EQ(ear.Heard(), "1 1 3!");
}

TEST_F(FlightsTest, InReverseTheyComeFromTheCounter) {
    // A different place from the one given to Launch, so start and end can be told apart: in
    // reverse the icon sets out from endPos.
    coins->endPos = there;
    Launch(1, true, 7);
    const Ref<GameObject> icon = Icons()[0]->object;
    EXPECT_EQ(icon->GetBelow<Canvas>()->order, 7) << "over what lies at 6";
    EXPECT_NEAR(Distance(icon->Position(), there->Position()), 0, 1);
    vec3 last(0);
    while (icon->IsActive()) {
        last = icon->Position();
        Frame(0.02f);
    }
    EXPECT_NEAR(Distance(last, here->Position()), 0, 60);
}

// The scene changes, a window closes, an event ends with its button.
TEST_F(FlightsTest, WhatIsCutOffLeavesNothingBehind) {
    Ear& ear = NewEar();
    coins->RegisterObjectAnimationComplete({&ear, &Ear::OnArrival});
    coins->endPos = there;
    // The loop below reads the text without emptying it and stops as the third icon lands, so the
    // target still pulses when the next three are in the air.
    Launch(3);
    while (ear.heard != "1 1 1!") Frame(0.02f);
    Launch(3);
    Frame(0.1f);
    EXPECT_GT(there->LocalScale().x, 1);
    coins->object.SetActive(false);
    EXPECT_EQ(there->LocalScale(), vec3(1));
    EXPECT_FALSE(coins->IsAnimationInProgress());
    coins->object.SetActive(true);
    EXPECT_TRUE(Icons().empty());
    // Drops the shares heard so far, or they would stand before those of the next flight.
    ear.Heard();

    Launch(2);
    Play(0.9f);
    there->DestroyNow();
    Play(3);
    EXPECT_EQ(ear.Heard(), "1 1!");
    EXPECT_TRUE(Icons().empty());
    Launch(5);
    EXPECT_EQ(ear.Heard(), "5!") << "nowhere to fly to: it counts at once";

    coins->endPos = here;
    Launch(3);
    // Leaves three icons on their way as the scenes go. Had they outlived the unloading, they
    // would be counted along with the two of the new pool.
    Play(0.4f);
    Scenes::UnloadAll();
    Frame(0.02f);
    Begin();
    EXPECT_EQ(Scenes::All<AnimateObject>().size(), 2u) << "those of the new pool";
    EXPECT_EQ(Scenes::All<ObjectPool>().size(), 1u);
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(FlightsTest, CountersCountWhatHasLanded) {
    EXPECT_EQ(Shown("Pills/Coins/Amount"), "50");
    // The saved amount is 59 from here on, but the text waits for the icons: the first of three
    // brings 3, hence 53. Spending 20 then leaves 39, which the text reaches once the other 6 are
    // in.
    DataManager::Coin().Add(9);
    EXPECT_EQ(Shown("Pills/Coins/Amount"), "50");
    Launch(9);
    while (Shown("Pills/Coins/Amount") == "50") Frame(0.02f);
    EXPECT_EQ(Shown("Pills/Coins/Amount"), "53");
    DataManager::Coin().Add(-20);
    Play(0.3f);
    EXPECT_LT(std::stoi(Shown("Pills/Coins/Amount")), 50) << "what is spent is counted down at once";
    Play(1);
    EXPECT_EQ(Shown("Pills/Coins/Amount"), "39");

    for (int i = 0; i < 8; ++i) {  // steadily, and never with an icon
        // No flight is started for these. At one gem a second, a lag of four seconds leaves at
        // most four unshown, even while new ones keep coming.
        DataManager::Gems().Add(1);
        Play(1);
    }
    EXPECT_GE(std::stoi(Shown("Pills/Gems/Amount")), 34) << "none stays behind for longer than four seconds";
}

TEST_F(FlightsTest, ANewLevelShowsWhenItsExperienceLands) {
    DataManager::XP().Add(8);
    Play(5);
    EXPECT_EQ(Shown("level/Star/Number"), "1");
    EXPECT_EQ(Shown("level/Bar/Label"), "8/10");
    // Makes 13 in all: 10 complete level 1, and 3 are left towards the 20 of level 2. Star and bar
    // must change together.
    DataManager::XP().Add(5);
    EXPECT_EQ(Shown("level/Star/Number"), "1");
    EXPECT_EQ(Shown("level/Bar/Label"), "8/10");
    Play(5);
    EXPECT_EQ(Shown("level/Star/Number"), "2");
    EXPECT_EQ(Shown("level/Bar/Label"), "3/20");

    const GameObject& star = *Scenes::Find("Hud/TopbarView/level/Star");
    for (int level = 0; level < 3; ++level) {
        DataManager::XP().Add(30);
        Scenes::First<VFXView>()->xpAnimation->StartAnimation(vec3(0), 30);
        Play(4);
    }
    EXPECT_EQ(star.LocalScale(), vec3(1)) << "it is as large as ever";
}

TEST_F(FlightsTest, AnItemsMotionsFlowIntoOneAnother) {
    GameObject& item = Template("board/Item").Copy();
    const GameObject& picture = *item.Child("Idle/Picture");
    auto& effects = *item.GetBelow<BaseVFX>();
    effects.Init(item.Child("Idle/Picture"));
    const vec3 rest = picture.LocalPosition();
    effects.PlayOnclickAnimationWithoutSound();
    vec3 last = picture.LocalScale();
    // One second in steps of 0.02, with the selection from 0.1 to 0.5 seconds. A motion that began
    // from a fixed pose instead of the current scale would show as a jump.
    for (int frame = 0; frame < 50; ++frame) {
        if (frame == 5) effects.StartTileSelectionAnimation();  // while it is squashed the most
        if (frame == 25) effects.StopTileSelectionAnimation();
        Frame(0.02f);
        EXPECT_LT(Distance(picture.LocalScale(), last), 0.12f) << "jumps in frame " << frame;
        last = picture.LocalScale();
    }

    auto &cell = *Template("board/Cell").Copy().Get<BaseCell>(),
         &other = *Template("board/Cell").Copy().Get<BaseCell>();
    other.object.SetPosition({1, 0, 0});
    effects.StartMergeAnimation(cell, other);
    Play(0.15f);
    EXPECT_GT(Distance(picture.LocalPosition(), rest), 0.05f) << "leans to where it would merge";
    item.SetActive(false);
    Play(0.15f);
    EXPECT_EQ(picture.LocalPosition(), rest);
}

TEST_F(FlightsTest, CloversEndOnceAfterTheLastLanding) {
    auto& effects = *VFXManager::Instance;
    int ends = 0;
    const Callback onEnd{&effects, [&] { ++ends; }};
    std::vector<BaseCell*> cells;
    for (int i = 0; i < 4; ++i) cells.push_back(Template("board/Cell").Copy().Get<BaseCell>());
    for (BaseCell* cell : cells) {
        // Locked up front, so that open locks at the end prove that the animation released them.
        cell->TmpLock = true;
        cell->object.GetBelow<SpriteRenderer>()->Remove();  // how it looks depends on an area
    }
    effects.MetaKeyAnimation(effects.object, cells, onEnd);
    Play(0.3f);
    cells[1]->object.DestroyNow();  // waves of 1, 2 and 1
    // Gives up after ten seconds, so a missing end fails the test instead of hanging it. The check
    // of the locks leaves out the destroyed cell, whose pointer no longer leads anywhere.
    for (int frames = 0; ends == 0 && frames < 500; ++frames) Frame(0.02f);
    EXPECT_FALSE(cells[0]->TmpLock || cells[2]->TmpLock || cells[3]->TmpLock);
    // Time for a second, surplus end to show itself.
    Play(3);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(Scenes::First<MagicCloverAnimation>());
    effects.MetaKeyAnimation(effects.object, {}, onEnd);
    Play(0.1f);
    EXPECT_EQ(ends, 2);

    // Even with no clover to fly the end must come, or whoever waits for it would be stuck.
    for (int count : {0, 1, 5}) {
        ends = 0;
        effects.MagicCloverAniamtion(vec3(0), vec3(4, 0, 0), count, onEnd);
        Play(4);
        EXPECT_EQ(ends, 1) << count;
    }
    EXPECT_EQ(NewErrors(), 0);
}

}  // namespace
