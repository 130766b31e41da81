/*
 * Shows and hides windows of the scene "cases/Queue" and checks in which order they are filled,
 * open and close, and that the input comes back when something goes wrong on the way. The windows
 * write what happens to them into one shared string, which Begin empties, and Do turns short words
 * into calls on them. A window can be made to throw in a chosen step, or to take half a second, so
 * that a test can interfere in between. The greetings are tried on the same scene, one start of
 * the game after another.
 */
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

std::string told;  // what the windows did, in their order

// A window that tells when it opens and closes; one of its steps may break.
class TestView : public BaseView {
public:
    enum Step { ShowStart, ShowDone, HideStart, HideDone, None };
    // One value for all windows, which outlasts scenes and tests: whoever sets it has to put None
    // back.
    static inline Step broken = None;

    void OnShowStart() override { BaseView::OnShowStart(), Break(ShowStart); }
    // The name is written before the step may throw, so the string reads the same whether it
    // breaks or not.
    void OnViewShowDone() override { told += object.name + " ", Break(ShowDone); }
    void OnHideStart() override { BaseView::OnHideStart(), Break(HideStart); }
    void OnViewHideDone() override { told += "-" + object.name + " ", Break(HideDone); }
    void Animate(BaseUiAnimation& by) { viewAnimation = by; }

    FIELDS_OF(BaseView)

private:
    static void Break(Step step) {
        if (broken == step) throw std::runtime_error("on purpose");
    }
};

class FirstView : public TestView {
public:
    FIELDS_OF(TestView)
};
class SecondView : public TestView {
public:
    FIELDS_OF(TestView)
};
class FreeView : public TestView {
public:
    FIELDS_OF(TestView)
};
REGISTER(FirstView)
REGISTER(SecondView)
REGISTER(FreeView)

// Takes half a second, unless it breaks on the way.
class SlowAnimation : public BaseUiAnimation {
public:
    bool isBroken = false;
    FIELDS_OF(BaseUiAnimation)

protected:
    Routine Open() override { return Move(); }
    Routine Close() override { return Move(); }
    // The flag is read only after the wait, so a test can set it while the window is already
    // moving and the animation still breaks.
    Routine Move() {
        co_await Seconds(0.5f);
        if (isBroken) throw std::runtime_error("on purpose");
    }
};
REGISTER(SlowAnimation)

class ViewsTest : public GameTest {
protected:
    ViewsTest() { Begin(); }
    ~ViewsTest() override { GameplayUIManager::SetStopUIInteraction(false); }

    // Tests also call this between their cases, to give each a fresh scene. The string is emptied
    // last, so nothing counts that is written while the scene opens.
    static void Begin() {
        GameplayUIManager::SetStopUIInteraction(false);
        Scenes::Open("cases/Queue");
        told.clear();
    }

    static TestView& View(const std::string& name) { return *Scenes::Find("Windows/" + name)->Get<TestView>(); }

    // "First" shows a window, "!First" by force, "-First" hides and "~First" destroys it; "stop" and "go" switch the
    // queue.
    static void Do(const std::string& step) {
        if (step == "stop" || step == "go") return GameplayUIManager::SetStopUIInteraction(step == "stop");
        // This is false for all three signs, but "-" and "~" return before Show is reached. There
        // it means "!" alone, and its opposite is passed on as the force.
        const bool isPlain = std::isalpha(step[0]);
        const std::string name = step.substr(isPlain ? 0 : 1);
        TestView& view = View(name);
        if (step[0] == '-') return view.Hide();
        if (step[0] == '~') return view.object.DestroyNow();
        // The callback runs when the window's turn has come, which may be long after this step, so
        // it holds its own copy of the name. "First" leaves "(First) " when it is filled and
        // "First " when it is open.
        view.Show({&view, [=] { told += "(" + name + ") "; }}, !isPlain);
    }
};

TEST_F(ViewsTest, WindowsWaitForOneAnother) {
    const struct {
        const char* what;
        std::vector<std::string> steps;
        const char* told;
        bool isOneWaiting;
    } kCases[] = {
        {"the second opens after the first, and is filled only then",
         {"First", "Second", "-First"},
         "(First) First -First (Second) Second ",
         true},
        {"while the queue stands, all wait", {"stop", "First", "Second", "go"}, "(First) First ", true},
        {"nor does one come because another closes",
         {"stop", "First", "Free", "-Free", "go"},
         "(Free) Free -Free (First) First ",
         true},
        {"a free one opens over others and lets the queue go on",
         {"Free", "First", "-Free", "-First"},
         "(Free) Free -Free (First) First -First ",
         false},
        {"asked for twice, it opens twice",
         {"First", "First", "-First", "-First"},
         "(First) First -First (First) First -First ",
         false},
        {"one opened by force takes the place of the head",
         {"stop", "Second", "!First", "-First", "go"},
         "(First) First -First ",
         false},
        {"a destroyed one doesn't wait", {"First", "Second", "~Second", "-First"}, "(First) First -First ", false},
        {"one that closes below another doesn't come back",
         {"First", "Free", "-First", "-Free"},
         "(First) First (Free) Free -First -Free ",
         false},
        {"what is open can't be opened, what is closed can't be closed",
         {"-Free", "Free", "Free", "-Free", "-Free"},
         "(Free) Free -Free ",
         false},
    };
    for (const auto& one : kCases) {
        Begin();
        // No frame is played between the steps, so these windows open and close within the calls.
        // In the first case the step "Second" only puts that window in the queue; "-First" then
        // closes the one before it and brings Second in the same call.
        for (const std::string& step : one.steps) Do(step);
        EXPECT_EQ(told, one.told) << one.what;
        // A window of the queue counts as being in it while it is open, too: the first case ends
        // with Second open and nothing behind it, and still expects true.
        EXPECT_EQ(BaseView::IsViewInQueue(), one.isOneWaiting) << one.what;
    }
}

// A window that closes is the first in the queue until it has gone. Meanwhile the queue may be asked to go on, as when
// another window closes.
TEST_F(ViewsTest, AWindowThatClosesIsNotFilledAnew) {
    TestView& view = View("First");
    view.Animate(view.object.Add<SlowAnimation>());
    Do("First");
    Do("Second");
    Play(1);
    // First now needs half a second to close and stays at the head. "go" and the closing of Free
    // both push the queue during that time, and neither may fill First again or bring Second
    // early. Only the second of play after this lets First finish.
    for (const char* step : {"-First", "go", "Free", "-Free"}) Do(step);
    Play(1);
    EXPECT_EQ(told, "(First) First (Free) Free -Free -First (Second) Second ");
}

TEST_F(ViewsTest, TheInputComesBackWhateverHappens) {
    using Happens = void (*)(TestView&);
    const std::pair<const char*, Happens> kHappens[] = {
        {"nothing", [](TestView&) {}},
        {"it is switched off", [](TestView& view) { view.object.SetActive(false); }},
        {"all are switched off", [](TestView& view) { view.object.Parent()->SetActive(false); }},
        {"it is destroyed", [](TestView& view) { view.object.Destroy(); }},
        {"its scene ends", [](TestView&) { Scenes::Unload("cases/Queue"); }},
        {"its animation is destroyed", [](TestView& view) { view.object.Get<SlowAnimation>()->Remove(); }},
        {"its animation breaks", [](TestView& view) { view.object.Get<SlowAnimation>()->isBroken = true; }},
    };
    // Each mishap meets the window once while it opens and once while it closes. For the latter a
    // second is played first, so that the opening, which takes half of it, is over.
    for (const auto& [what, happen] : kHappens)
        for (const bool isHiding : {false, true}) {
            Begin();
            TestView& view = View("First");
            view.Animate(view.object.Add<SlowAnimation>());
            view.Show();
            if (isHiding) {
                Play(1);
                view.Hide();
            }
            EXPECT_FALSE(EventSystem::IsInputOn());
            happen(view);
            // The view may be gone by now, so it isn't touched any more. A second is more than the
            // animation needs, so even where nothing happens the input has to be back.
            Play(1);
            EXPECT_TRUE(EventSystem::IsInputOn()) << what << ", hiding: " << isHiding;
        }
}

TEST_F(ViewsTest, AWindowArrivesThoughAStepOfItBreaks) {
    // Whichever step throws, the expected string is the same: a broken start doesn't keep the
    // window from being filled and shown, and a broken end doesn't keep it from closing or the
    // input from returning.
    for (const auto step : {TestView::ShowStart, TestView::ShowDone, TestView::HideStart, TestView::HideDone}) {
        Begin();
        TestView::broken = step;
        Do("First");
        EXPECT_TRUE(EventSystem::IsInputOn()) << step;
        Do("-First");
        EXPECT_TRUE(EventSystem::IsInputOn()) << step;
        EXPECT_EQ(told, "(First) First -First ") << step;
    }
    TestView::broken = TestView::None;
}

// Whoever switches a window off on its way in finds it closed, and the next one comes.
TEST_F(ViewsTest, AWindowThatIsSwitchedOffHasClosed) {
    for (const std::string name : {"First", "Free"}) {  // its animation stands behind the view, or before it
        Begin();
        TestView& view = View(name);
        auto* animation = view.object.Get<SlowAnimation>();
        view.Animate(animation ? *animation : view.object.Add<SlowAnimation>());
        Do(name);
        Do("Second");
        // Nothing was played since Show, so the window is still opening. It is therefore told as
        // filled and closed but never as shown, and Second comes at once, without a frame.
        view.object.SetActive(false);
        EXPECT_EQ(told, "(" + name + ") -" + name + " (Second) Second ");
        EXPECT_FALSE(view.ShowCalled());
    }
}

TEST_F(ViewsTest, AWindowHasClosedThoughItsAnimationStandsBeforeIt) {
    GameObject& window = GameObject::Make("Window");
    auto& animation = window.Add<SlowAnimation>();
    auto& view = window.Add<FreeView>();
    view.Animate(animation);
    window.SetActive(false);
    view.Init();
    // The first round switches the window off while it opens, the second while it closes. Both use
    // the same view, so it must also be able to open again after the first.
    for (const bool isHiding : {false, true}) {
        view.Show();
        if (isHiding) {
            Play(1);
            view.Hide();
        }
        window.SetActive(false);
        EXPECT_FALSE(BaseView::IsAnyViewOpen()) << isHiding;
        EXPECT_FALSE(view.ShowCalled()) << isHiding;
    }
}

class GreetingsTest : public ViewsTest {
protected:
    // What a feature tells of when the game starts. Only invitations have a date.
    struct Told {
        std::string name;
        // Zero stands for no date: such a window is added plainly, any other is invited with a day
        // in June.
        int untilJune = 0;
        bool isOver = false;  // by the time it could open
    };

    // The windows that open at a start of the game, if each is closed.
    static std::string OpenAtAStart(const std::vector<Told>& windows, bool onlyNews = true) {
        // All the windows told of share the one view "Free", and only the callbacks know which of
        // them opened. They refer to the list and to the result, so they may run only as long as
        // this function does.
        Begin();
        TestView& view = View("Free");
        auto& greetings = view.object.Parent()->Add<Greetings>();
        greetings.onlyNews = onlyNews;
        std::string opened;
        for (const Told& one : windows) {
            const auto open = [&] {
                if (!one.isOver) opened += one.name + " ", view.Show();
            };
            if (one.untilJune == 0)
                greetings.Add({&view, open});
            else
                greetings.Invite(one.name, DateTime(2026, 6, one.untilJune), {&view, open});
        }
        // One round more than there are windows, so that one opening too many would show up.
        // Hiding does nothing when no window is open.
        for (size_t i = 0; i <= windows.size(); ++i) {
            Play(2);
            view.Hide();
        }
        return opened;
    }
};

TEST_F(GreetingsTest, AStartBringsOneInvitationThatIsNews) {
    const Told offer{"offer", 7}, season{"season", 9}, story{"story"};
    const struct {
        const char* what;
        std::vector<Told> told;
        const char* opened;
    } kStarts[] = {
        {"what has to be told is enough for a start", {offer, story, season}, "story "},
        {"then one invitation", {offer, season}, "offer "},
        {"the next time another one", {offer, season}, "season "},
        {"then there is none", {offer, season}, ""},
        {"with another end it is news again", {season, {"offer", 14}}, "offer "},
        {"one that is over leaves its place to the next", {{"isle", 8, true}, {"season", 30}}, "season "},
    };
    // The starts build on one another, so their order matters: which invitations have been seen
    // outlasts the fresh scene of each. Offer comes in the second start and season in the third,
    // so the fourth has none. In the fifth, offer ends on June 14 instead of 7 and is news again.
    // In the last, isle is over and opens nothing, so season follows with its new end.
    for (const auto& start : kStarts) EXPECT_EQ(OpenAtAStart(start.told), start.opened) << start.what;
}

TEST_F(GreetingsTest, ElseAllOpenAtEachStart) {
    const std::vector<Told> all{{"offer", 7}, {"story"}, {"season", 9}};
    // Without onlyNews nothing is held back as seen, so both starts are alike: first what has no
    // date, then the invitations in the order they were given.
    for (int start = 0; start < 2; ++start) EXPECT_EQ(OpenAtAStart(all, false), "story offer season ");
}

}  // namespace
