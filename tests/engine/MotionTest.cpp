/*
 * Steps the clock in frames of known length and checks where tweens, curves, gradients and
 * routines have brought an object by then. The fixture gives a test one object with a Mover, whose
 * amount and colour are there to be moved and whose log shows in which order completions ("!") and
 * finished waits ("w") came. Positions can often be compared exactly because the frame length is a
 * power of two.
 */
#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

constexpr float kFrame = 1 / 16.f;  // adds up without rounding

// Has something to move, and notes what it is told.
class Mover : public Component {
public:
    float amount = 2;
    Color color;
    std::string log;
    std::function<void()> inside;

    float Amount() const { return amount; }
    void SetAmount(float value) {
        amount = value;
        // Comes last: the call may destroy this Mover, and nothing of it may be touched
        // afterwards.
        if (inside) inside();
    }
    void Note() { log += "!"; }

    // How a component that moves by a curve looks: a pause, a pulse, and again.
    Routine Pulse(float delay, float time, int times) {
        while (times-- > 0) {
            co_await Seconds(delay);
            co_await Progress(time, [=, this](float progress) { SetAmount(progress); });
            Note();
        }
    }
    Routine WaitFor(Tween tween) {
        co_await tween;
        log += "w";
    }

    FIELDS_OF(Component, amount)
};
REGISTER(Mover)

class MotionTest : public EngineTest {
protected:
    GameObject& object = GameObject::Make("Thing");
    Mover& mover = object.Add<Mover>();
};

TEST_F(MotionTest, EasesAndCurvesGiveTheirValues) {
    // OutQuad at 0.5 is 1 - 0.5 * 0.5 = 0.75. Keys of two numbers are joined by straight lines;
    // further numbers are slopes, so [0, 0, 0] to [1, 1, 0] at 0.25 gives 3 * 0.0625 - 2 *
    // 0.015625 = 0.15625. Outside its keys a curve holds the nearest end value, and keys may come
    // unsorted.
    struct {
        const char* curve;
        float time, value;
    } const cases[] = {
        {R"("OutQuad")", 0.5f, 0.75f},
        {R"("InOutExpo")", 0.25f, 0.015625f},
        {R"("InOutExpo")", 0.75f, 0.984375f},
        {R"("InBack")", 0.5f, -0.0876975f},
        {R"("InBounce")", 1 - 6 / 11.f, 0.25f},
        {R"("OutSine")", 2, 1},
        {"[[0, 0], [0.5, 2], [1, 1]]", 0.25f, 1},
        {"[[0, 0], [0.5, 2], [1, 1]]", 0.75f, 1.5f},
        {"[[0, 3], [0.5, 2], [1, 1]]", -0.1f, 3},
        {"[[1, 1], [0, 3]]", 1.1f, 1},
        {"[[0, 0, 0], [1, 1, 0]]", 0.25f, 0.15625f},
        {"[[0, 0, 0, 4], [1, 0, -4, 0]]", 0.5f, 1},
        {"[[0, 0], [0.5, 0], [0.5, 1], [1, 1]]", 0.5f, 1},  // a jump
    };
    for (auto& each : cases) {
        Curve curve;
        ASSERT_TRUE(FromText(each.curve, curve));
        EXPECT_NEAR(curve(each.time), each.value, 1e-5f) << each.curve << " at " << each.time;
        Curve again;
        ASSERT_TRUE(FromText(ToText(curve), again));
        EXPECT_NEAR(again(each.time), each.value, 1e-5f) << ToText(curve);
    }
    for (Ease ease : {Ease::OutQuad, Ease::InCubic, Ease::OutCubic, Ease::InSine, Ease::OutSine, Ease::InOutExpo,
                      Ease::InBack, Ease::InBounce}) {
        EXPECT_NEAR(Curve(ease)(0), 0, 1e-6f);
        // Exact, as a tween must land on its target and not beside it.
        EXPECT_EQ(Curve(ease)(1), 1);
    }
    EXPECT_EQ(NewErrors(), 0);

    Curve kept = Ease::InCubic;
    // A key without a value spoils the whole text, and the old curve stays: 0.5 cubed is 0.125.
    EXPECT_TRUE(FromText("[[0, 0], [1]]", kept));
    EXPECT_EQ(kept(0.5f), 0.125f);
    EXPECT_EQ(NewErrors(), 1);
}

TEST_F(MotionTest, AGradientBlendsColoursAndOpacity) {
    Gradient gradient;
    ASSERT_TRUE(FromText(R"([[0, "#00000000"], [0.5, "#ff0000ff"], [1, "#ffffff00"]])", gradient));
    EXPECT_EQ(gradient(0.25f), (Color{0.5f, 0, 0, 0.5f}));
    EXPECT_EQ(gradient(7), (Color{1, 1, 1, 0}));

    // Colour and opacity have keys of their own here: at 0.25 red is a quarter and opacity a half.
    // After the text they are only near, as a channel of two hex digits has steps of 1/255, about
    // 0.004.
    const Gradient apart({{0, Color::Black}, {1, Color::White}}, {{0, 0}, {0.5f, 1}});
    Gradient again;
    ASSERT_TRUE(FromText(ToText(apart), again));
    for (const Gradient& each : {apart, again}) EXPECT_NEAR(each(0.25f).r, 0.25f, 0.01f) << ToText(apart);
    EXPECT_NEAR(again(0.25f).a, 0.5f, 0.01f);
    EXPECT_EQ(again(0.75f).a, 1);
}

TEST_F(MotionTest, ATweenStartsFromWhatItFindsAndEndsExactly) {
    Tween move = MoveTo(object, {0, 0, 8}, 4 * kFrame).Then({&mover, &Mover::Note});
    // Moved after the tween was made, yet y runs from 4: the start is read later, when the tween
    // first moves. At half time three quarters of the way are done, so y is 4 - 3 = 1 and z is 6.
    object.SetPosition({0, 4, 0});
    Frames(2, kFrame);
    EXPECT_EQ(object.Position(), vec3(0, 1, 6)) << "quadratic out, half of its time gone";
    object.SetActive(false);
    Frame(kFrame);
    EXPECT_TRUE(move.IsRunning());
    Frame(kFrame);
    EXPECT_EQ(object.Position(), vec3(0, 0, 8));
    EXPECT_FALSE(move.IsRunning());
    Frame(kFrame);
    EXPECT_EQ(mover.log, "!");
}

// A star that is touched again while it still swings comes back to its own size.
TEST_F(MotionTest, WhatSwingsComesBackHoweverOftenItIsTouched) {
    int ends = 0;
    for (int touch = 0; touch < 5; ++touch) {
        PunchScale(object, vec3(0.5f), 8 * kFrame, 1).Then({&mover, [&ends] { ++ends; }});
        Frames(3, kFrame);
        EXPECT_GT(object.LocalScale().x, 1.1f);
        PulseScale(object, vec3(1), vec3(2), 8 * kFrame).With(Curve({{0, 0}, {0.5f, 1}, {1, 0}}));
        PunchRotation(object, {0, 0, 20}, 8 * kFrame, 1);
        Frames(3, kFrame);
    }
    // The last punch had only 3 of its 8 frames before the pulse took over the scale, so five ends
    // mean that a newer swing completes the older one and doesn't just drop it.
    EXPECT_EQ(ends, 5);
    Frames(9, kFrame);
    EXPECT_EQ(object.LocalScale(), vec3(1));
    EXPECT_EQ(object.LocalRotation(), vec3(0));
}

TEST_F(MotionTest, TweensRepeatStopAndGiveWay) {
    // From 2 to 4 in four frames: 3.5 after three, and 2.5 after five, one frame into the second
    // round.
    ChangeTo(mover, &Mover::amount, 4, 4 * kFrame).With(Ease::Linear).Loop(2).Then({&mover, &Mover::Note});
    Frames(3, kFrame);
    EXPECT_EQ(mover.amount, 3.5f);
    Frames(2, kFrame);
    EXPECT_EQ(mover.amount, 2.5f) << "begins again from its start value";
    Frames(3, kFrame);
    EXPECT_EQ(mover.amount, 4);
    EXPECT_EQ(mover.log, "!");

    Tween endless = ChangeTo(mover, &Mover::amount, 8, kFrame).Loop().Then({&mover, &Mover::Note});
    mover.Start(mover.WaitFor(endless));
    Frames(50, kFrame);
    EXPECT_EQ(mover.log, "!");
    // Even an endless tween can be completed: it jumps to its end value and notes that once, so
    // the second call adds nothing. The waiting routine goes on only in the next frame.
    endless.Complete();
    endless.Complete();
    EXPECT_EQ(mover.amount, 8);
    EXPECT_EQ(mover.log, "!!");
    Frame();
    EXPECT_EQ(mover.log, "!!w");

    ChangeTo(mover, &Mover::amount, 0, 1);
    ChangeTo(mover, &Mover::Amount, &Mover::SetAmount, 16, 2 * kFrame).With(Ease::Linear);
    MoveLocalTo(&mover, {0, 5, 0}, 0).Then({&mover, &Mover::Note});
    Frames(2, kFrame);
    EXPECT_EQ(mover.amount, 16) << "the later one wins";
    EXPECT_EQ(object.LocalPosition(), vec3(0, 5, 0));
    // The one-second tween to 0 was made for 16 frames and only 2 have passed; nothing may pull
    // the amount away from 16 after this.
    Tweens::KillAllOf(object);
    Frames(3, kFrame);
    EXPECT_EQ(mover.amount, 16);
    EXPECT_EQ(mover.log, "!!w!");
}

TEST_F(MotionTest, AColourAndItsOpacityMoveTogetherOrApart) {
    ColorTo(mover, Color::Black, 2 * kFrame).With(Ease::Linear);
    // Both work on one colour. Opacity goes from 1 to 0.5, and 0.75 after one frame shows that
    // ColorTo leaves it alone.
    FadeTo(Ref(mover), 0.5f, 2 * kFrame).With(Ease::Linear);
    Frame(kFrame);
    EXPECT_EQ(mover.color, (Color{0.5f, 0.5f, 0.5f, 0.75f}));
    Frame(kFrame);
    EXPECT_EQ(mover.color, (Color{0, 0, 0, 0.5f}));
}

TEST_F(MotionTest, RealTimeGoesOnWhileGameTimeStands) {
    Clock::SetScale(0);
    ScaleTo(object, 3, 2 * kFrame);
    MoveTo(object, {1, 0, 0}, 2 * kFrame).InRealTime();
    Frames(3, kFrame);
    Clock::SetScale(1);
    EXPECT_EQ(object.LocalScale(), vec3(1));
    EXPECT_EQ(object.Position(), vec3(1, 0, 0));
}

TEST_F(MotionTest, ObjectsMayGoFromInsideTheirTweens) {
    // Stands on an object of its own and so outlives the others; if a tween of theirs still
    // completed after they went, this log would show it.
    Mover& witness = GameObject::Make("Witness").Add<Mover>();
    const auto goes = [](Mover& one, bool atOnce) {
        return [&one, atOnce] { atOnce ? one.object.DestroyNow() : one.object.Destroy(); };
    };
    for (bool atOnce : {true, false}) {
        // In a value's own setter, with a second tween on the same object.
        Mover& first = GameObject::Make("First").Add<Mover>();
        first.inside = goes(first, atOnce);
        Tween running = ChangeTo(first, &Mover::Amount, &Mover::SetAmount, 1, 1).Then({&witness, &Mover::Note});
        ScaleTo(first, 2, 1).Then({&witness, &Mover::Note});
        Frames(2);
        EXPECT_FALSE(running.IsRunning());

        // In a completion, which also makes new tweens.
        Mover& second = GameObject::Make("Second").Add<Mover>();
        ScaleTo(second, 2, 0).Then({&second, [&] {
                                        for (int i = 0; i < 100; ++i) MoveTo(second, witness, 0.1f);
                                        goes(second, atOnce)();
                                    }});

        // In a pose that a routine sets.
        Mover& third = GameObject::Make("Third").Add<Mover>();
        third.Start(third.Pulse(0, kFrame, 9));
        Frame();
        // Set only once the routine has started, so that the object goes from within a pose, while
        // its own routine is setting it.
        third.inside = goes(third, atOnce);
        Frames(20);
    }
    EXPECT_EQ(witness.log, "");
    EXPECT_EQ(NewErrors(), 0);

    // Stopped, or completed once more, by its own setter.
    Tween own = ChangeTo(witness, &Mover::Amount, &Mover::SetAmount, 1, 1).Then({&witness, &Mover::Note});
    // Completing sets the amount, which calls this again; the inner call must find the tween
    // ended, or it would never stop.
    witness.inside = [&] { own.Complete(); };
    Frames(2);
    EXPECT_EQ(witness.log, "!");
    own = ChangeTo(witness, &Mover::Amount, &Mover::SetAmount, 1, 0).Then({&witness, &Mover::Note});
    // Killed after its value is set but before its completion, so no second "!" comes.
    witness.inside = [&] { own.Kill(); };
    Frames(2);
    EXPECT_EQ(witness.log, "!");
}

TEST_F(MotionTest, ProgressIsTheLoopThatAnimationsAreWrittenWith) {
    RoutineRun run;
    // A wait of two frames, then the poses: 0.25 in frame 2, 1 in frame 5, and the note in frame
    // 6.
    run.Restart(mover.Pulse(2 * kFrame, 4 * kFrame, 2));
    Frame(kFrame);
    EXPECT_EQ(mover.amount, 2) << "still waits";
    Frame(kFrame);
    EXPECT_EQ(mover.amount, 0.25f) << "the first pose comes at once";
    Frames(3, kFrame);
    EXPECT_EQ(mover.amount, 1);
    EXPECT_EQ(mover.log, "");
    Frame(kFrame);
    EXPECT_EQ(mover.log, "!") << "done in the first frame that finds it at its end";
    Frames(20, kFrame);
    EXPECT_EQ(mover.log, "!!");
    EXPECT_FALSE(run.IsRunning());
}

TEST_F(MotionTest, PunchesShakesAndJumpsComeBack) {
    PunchScale(object, vec3(1), 2 * kFrame, 2, 0.5f).With(Ease::Linear);
    ShakePosition(object, 10 * kFrame, 0.5f);
    float farthest = 0, largest = 1, smallest = 1;
    for (int i = 0; i < 100; ++i) {
        // Eighths of a frame meet the peaks of the punch, so 2 and 0.75 can be compared exactly.
        // The 100 steps make 12.5 frames, more than the 10 of the shake, so both are over at the
        // end.
        Frame(kFrame / 8);
        farthest = std::max(farthest, Distance(object.Position(), vec3(0)));
        largest = std::max(largest, object.LocalScale().x);
        smallest = std::min(smallest, object.LocalScale().x);
    }
    EXPECT_NEAR(farthest, 0.5f, 0.1f);
    EXPECT_EQ(largest, 2);
    EXPECT_EQ(smallest, 0.75f) << "half the size, half as far to the other side";
    EXPECT_EQ(object.LocalScale(), vec3(1));
    EXPECT_EQ(object.Position(), vec3(0));

    // The arc comes on top of a straight way: halfway x is 2 with the full height of 3, and at the
    // end no height is left.
    JumpTo(object, {4, 0, 0}, 3, 2 * kFrame).With(Ease::Linear);
    Frame(kFrame);
    EXPECT_EQ(object.Position(), vec3(2, 3, 0));
    Frame(kFrame);
    EXPECT_EQ(object.Position(), vec3(4, 0, 0));
}

}  // namespace
