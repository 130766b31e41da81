/*
 * Checks how coroutine routines live and end with the component that hosts them, and how
 * callbacks, listener lists and delayed calls behave once their owner is gone. Host supplies the
 * routines, whose steps add letters to a log, so one string shows which steps ran and in what
 * order. The tests start a routine or raise a list, move time by hand with Frame and Frames, then
 * compare that string. Creating a routine doesn't run it: its first step needs a start call or an
 * outer routine that awaits it.
 */
#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

// Hosts the routines of these tests, which note what they did in `log`.
class Host : public Component {
public:
    std::string log;
    // Holds one routine at a time: StartOnce keeps the one that runs, Restart puts the new one in
    // its place.
    RoutineRun run;
    // Must be set before DoInside or InsideAtOnce gets to it, since calling an empty std::function
    // throws.
    std::function<void()> inside;

    Routine Count(float seconds) {
        log += "a";
        co_await Seconds(seconds);
        log += "b";
        co_await NextFrame();
        log += "c";
    }
    Routine Outer() {
        log += "(";
        co_await Count(0);
        log += ")";
    }
    Routine OuterOfAnother(Ref<Host> other) {
        co_await other->Count(0);
        log += "!";
    }
    Routine DoInside() {
        co_await NextFrame();
        inside();
        log += "x";
        co_await NextFrame();
        log += "never";
    }
    Routine InsideAtOnce() {
        // Takes the function out of the field first, so the callable sits in a temporary until the
        // call is over, whatever happens to the field meanwhile.
        std::exchange(inside, nullptr)();
        co_await NextFrame();
        log += "y";
    }
    Routine Fails() {
        co_await NextFrame();
        throw std::runtime_error("on purpose");
    }
    Routine OuterOfFailing() {
        co_await Fails();
        log += "never";
    }
    Routine WaitUntilGone() {
        // The comma makes the condition true right after it destroyed its own host, just when the
        // routine would otherwise go on.
        co_await Until([this] { return object.DestroyNow(), true; });
        log += "never";
    }
    void Note() { log += "n"; }
    // Removes itself while Raise is calling it. The callback built here isn't the one that was
    // added, but equals it by object and method.
    void NoteAndLeave() { log += "l", list.Remove({this, &Host::NoteAndLeave}); }
    Listeners<> list;

    FIELDS_OF(Component)
};
REGISTER(Host)

class WaitsTest : public EngineTest {
protected:
    Host& host = GameObject::Make("Host").Add<Host>();
};

TEST_F(WaitsTest, RunsToItsFirstWaitInsideTheCall) {
    host.run.StartOnce(host.Count(0.05f));
    EXPECT_EQ(host.log, "a");
    host.run.StartOnce(host.Count(0.05f));  // ignored while the first runs
    Frames(2);
    EXPECT_EQ(host.log, "a");
    Frame();
    EXPECT_EQ(host.log, "ab");
    Frame();
    EXPECT_EQ(host.log, "abc");
    EXPECT_FALSE(host.run.IsRunning());
    host.run.Restart(host.Count(1));
    host.run.Restart(host.Count(1));
    EXPECT_EQ(host.log, "abcaa");
}

TEST_F(WaitsTest, ARoutineCanBePartOfAnother) {
    host.run.Restart(host.Outer());
    Frames(3);
    EXPECT_EQ(host.log, "(abc)");
}

TEST_F(WaitsTest, EndsWhereItStandsWithItsObject) {
    host.Start(host.Count(0));
    // Switching off ends the routine for good: switching on again doesn't resume it, so b and c
    // don't come.
    host.object.SetActive(false);
    host.object.SetActive(true);
    Frames(3);
    EXPECT_EQ(host.log, "a");
    host.object.SetActive(false);
    host.run.Restart(host.Count(0));  // nothing starts on an inactive object
    EXPECT_EQ(host.log, "a");
    EXPECT_FALSE(host.run.IsRunning());
}

TEST_F(WaitsTest, GoesOnWhenThePartItWaitedForLostItsHost) {
    Host& other = GameObject::Make("Other").Add<Host>();
    host.Start(host.OuterOfAnother(other));
    other.object.DestroyNow();
    Frames(2);
    // The letter a of the inner Count went into the other host's log.
    EXPECT_EQ(host.log, "!");
}

TEST_F(WaitsTest, AnExceptionEndsTheWholeRoutine) {
    host.run.Restart(host.OuterOfFailing());
    Frames(3);
    EXPECT_EQ(host.log, "");
    EXPECT_FALSE(host.run.IsRunning());
    // The exception passes through the inner and the outer routine, but is reported once.
    EXPECT_EQ(NewErrors(), 1);
}

// Whatever a routine does to itself or its host, its running step goes on to the next wait and ends there.
TEST_F(WaitsTest, MayEndItselfFromInside) {
    const std::function<void(Host&)> kWays[] = {
        [](Host& host) { host.run.Stop(); },       [](Host& host) { host.object.SetActive(false); },
        [](Host& host) { host.object.Destroy(); }, [](Host& host) { host.object.DestroyNow(); },
        [](Host& host) { host.StopRoutines(); },
    };
    for (auto& way : kWays) {
        auto& victim = GameObject::Make("Victim").Add<Host>();
        std::string log;
        victim.inside = [&] { way(victim), victim.log.swap(log); };
        victim.run.Restart(victim.DoInside());
        Frame();
        Frames(2);
        EXPECT_EQ(log.find("never"), log.npos);
    }
}

TEST_F(WaitsTest, ItsConditionMayEndIt) {
    host.Start(host.WaitUntilGone());
    Frames(2);
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(WaitsTest, MayReplaceItsFieldInItsFirstStep) {
    // Runs before the outer Restart has returned. The newer Count must stay in the field, and the
    // replaced routine ends at its first wait, so no y is logged.
    host.inside = [&] { host.run.Restart(host.Count(0)); };
    host.run.Restart(host.InsideAtOnce());
    EXPECT_TRUE(host.run.IsRunning());
    Frames(3);
    EXPECT_EQ(host.log, "abc");
}

TEST_F(WaitsTest, CallbacksHaveAnIdentityAndFallSilent) {
    Callback note{&host, &Host::Note};
    EXPECT_TRUE(note == Callback(&host, &Host::Note));
    EXPECT_FALSE(note == Callback(&host, [&] { host.Note(); }));

    Listeners<> list;
    list.Add(note);
    // Equal to note, so the list keeps one of them and Raise logs a single n.
    list.Add({&host, &Host::Note});
    list.Raise();
    EXPECT_EQ(host.log, "n");
    host.object.DestroyNow();
    list.Raise();
    EXPECT_FALSE(note);
}

TEST_F(WaitsTest, AListenerThatLeavesMakesTheNextMissOneTurn) {
    host.list.Add({&host, &Host::NoteAndLeave});
    host.list.Add({&host, &Host::Note});
    host.list.Raise();
    EXPECT_EQ(host.log, "l");
    host.list.Raise();
    EXPECT_EQ(host.log, "ln");
}

TEST_F(WaitsTest, NobodyMissesATurnWhenOthersAreGoneAndNewOnesCome) {
    const auto pass = [&] { host.list.Add({&GameObject::Make("Passing").Add<Host>(), [&] { host.log += "p"; }}); };
    for (int i = 0; i < 100; ++i) pass();
    for (Host* passing : Scenes::All<Host>())
        if (passing != &host) passing->object.DestroyNow();
    // Makes the list grow by 200 while Raise walks it. The newcomers get their turn in the same
    // Raise, but after Note, hence one n before the p's.
    host.list.Add({&host, [&] {
                       for (int i = 0; i < 200; ++i) pass();
                   }});
    host.list.Add({&host, &Host::Note});
    host.list.Raise();
    EXPECT_EQ(host.log, "n" + std::string(200, 'p'));
}

TEST_F(WaitsTest, DelayedCallsComeOnceAndCanBeCancelled) {
    DelayedCall first = Delay(0.03f, {&host, &Host::Note});
    // Cancelled through the returned handle, so one n remains of two equal calls.
    Delay(0.03f, {&host, &Host::Note}).Cancel();
    Frame();
    EXPECT_TRUE(first.IsWaiting());
    Frames(3);
    EXPECT_FALSE(first.IsWaiting());
    EXPECT_EQ(host.log, "n");

    // A callback may destroy its own object.
    Delay(0, {&host, [this] { host.object.DestroyNow(); }});
    Delay(0, {&host, &Host::Note});
    Frames(2);
}

}  // namespace
