/*
 * Plays the game's view, flight, loop, fill bar, particle and animator motions frame by frame and
 * compares positions, scales and callbacks with values that follow from their settings. Made turns
 * a JSON text into an object in the scene, Pass moves time on by whole frames, and Count with
 * SecondsUntilCalled measures when and how often an animation reports its end. The settings in the
 * JSON and the expected numbers belong together: whoever changes one has to work out the other
 * again. The last two tests turn to the sound switches and the sound effects.
 */
#include "engine/objects/Tree.h"
#include "game/core/entrances/PopUpInOutAnimation.h"
#include "game/core/entrances/UIAnimationViewGroup.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/ui/FillBarAnimation.h"
#include "game/presentation/flights/MoveWithCurve.h"
#include "game/presentation/flights/ObjectMoveAnimation.h"
#include "game/presentation/inplace/ButtonClickAnimation.h"
#include "game/presentation/inplace/ScaleWithCurve.h"
#include "game/presentation/spare/ItemMoveAnimation.h"
#include "tests/engine/TestParts.h"

using namespace com::brenk::merge_game;

namespace {

constexpr float kFrame = 1 / 64.f;

class AnimationsTest : public EngineTest {
protected:
    // An object as content would say it.
    static GameObject& Made(const std::string& json) {
        // The object hangs below the boot root before Life::Update reaches it. Tests with
        // isPlayOnEnable rely on this: they pass time right after Made and start nothing
        // themselves.
        GameObject& made = Tree::Build(Json::Parse(json), "Thing");
        Tree::Hang(made, Scenes::BootRoot());
        Life::Update(made);
        return made;
    }

    // Rounds to the nearest frame, so 0.2 seconds become 13 frames or 0.203 seconds, and 0.1
    // become 6 frames or 0.094.
    static void Pass(float seconds) { Frames(int(std::lround(seconds / kFrame)), kFrame); }

    // The callback belongs to the listener, so the count doesn't hang on the state of the animated
    // object. It refers to the caller's counter, which must outlive the animation's use of it.
    Callback Count(int& calls) {
        return {&listener, [&calls] { ++calls; }};
    }

    // How long it takes until `calls` grows; -1: more than two seconds.
    static float SecondsUntilCalled(const int& calls) {
        // Looks before each frame, so a callback that comes within the starting call gives 0. The
        // counter has to be 0 at first, because whatever is above that counts as called. With 128
        // looks, the longest time it can find is 127 frames, about 1.98 seconds.
        for (int frames = 0; frames < 128; ++frames) {
            if (calls > 0) return float(frames) * kFrame;
            Frame(kFrame);
        }
        return -1;
    }

    GameObject& listener = GameObject::Make("Listener");
};

// Everything that one of the animations looks for by its name.
constexpr const char* kParts = R"(, "children": [
    { "name": "ViewObject", "Rect": { "position": [0, 50] }, "Group": {} }, { "name": "cg", "Group": { "alpha": 0.5 } },
    { "name": "characterObject" }, { "name": "PopUpAnimator", "Animator": {
        "clips": { "InAnimation": { "length": 0.1 }, "OutAnimation": { "length": 0.1 } } } },
    { "name": "One" }, { "name": "Two" }, { "name": "Three" },
    { "name": "Late", "UIAnimationView": { "inAnimationTime": 0.3, "outAnimationTime": 0.2 } },
    { "name": "Long", "UIAnimationView": { "inAnimationTime": 0.5, "outAnimationTime": 0.1 } },
    { "name": "Mute", "UIAnimationView": { "CanPlayInAnimation": false, "inAnimationTime": 9 } } ] })";

// Without its callback a view would keep all input off for good.
TEST_F(AnimationsTest, EveryShowAndHideCallsBackOnce) {
    // The times follow from the settings. In the filled group, Late waits 0.25 and plays 0.3,
    // which makes 0.55 and outlasts Long with its 0.5, while Mute doesn't play in and its 9
    // seconds don't count. Hiding ignores the wait and takes the longer of 0.2 and 0.1. The
    // animator's show calls back after a frame without waiting for its clip of 0.1, and its hide
    // goes by sizeofAnimationClip, not by the clip's length.
    struct {
        const char* animation;
        float show, hide;  // in seconds
    } const cases[] = {
        {R"("PopUpAnimation": {})", 0.4f, 0.15f},
        {R"("PopUpAlphaAnimation": {})", 0.45f, 0.35f},
        {R"("PopUpAlphaAnimation": { "completeImmediately": true })", 0, 0},
        {R"("PopUpCharacterAnimation": {})", 0.4f, 0.15f},
        {R"("PopUpAnimatorAnimation": { "sizeofAnimationClip": 0.25 })", kFrame, 0.25f},
        {R"("PopUpInOutAnimation": { "_popUpAnimationDataSO": { "interval": [0.1, 0.05], "speed": [0.3, 0.2] },
            "_objects": ["One", "Two", "Three"] })",
         0.3f + kFrame, 0.35f},
        {R"("PopUpInOutAnimation": {})", kFrame, 0},
        {R"("UIAnimationViewGroup": { "listUIAnimationViewData": [ { "uiAnimationView": "Late", "waitTime": 0.25 },
            { "uiAnimationView": "Long" }, { "uiAnimationView": "Mute" } ] })",
         0.55f, 0.2f},
        {R"("UIAnimationViewGroup": {})", kFrame, kFrame},
    };
    for (auto& each : cases) {
        SCOPED_TRACE(each.animation);
        // The shared parts begin with a comma and end with the closing brace, so the text is valid
        // JSON only in this order.
        GameObject& view = Made("{" + std::string(each.animation) + kParts);
        auto& animation = *view.Get<BaseUiAnimation>();

        int shown = 0, hidden = 0;
        animation.ShowAnimation(Count(shown));
        // The tolerance lies just above three frames, about 0.048 seconds. A callback that doesn't
        // come gives -1, which is out of reach of each expected time.
        EXPECT_NEAR(SecondsUntilCalled(shown), each.show, 3.1f * kFrame);
        // Leaves a second callback time to come, which the counts below would show.
        Pass(1);
        animation.HideAnimation(Count(hidden));
        EXPECT_NEAR(SecondsUntilCalled(hidden), each.hide, 3.1f * kFrame);
        Pass(1);
        EXPECT_EQ(shown, 1);
        EXPECT_EQ(hidden, 1);

        animation.ShowAnimation(Count(shown));
        // Read after the show, because one that completes immediately has already called back by
        // now; the others haven't. Either way the hide must not let another one through.
        const int shownBefore = shown;
        animation.HideAnimation(Count(hidden));
        Pass(1);
        EXPECT_EQ(shown, shownBefore) << "a hide takes the place of a show";
        EXPECT_EQ(hidden, 2);

        // Without frames for an inactive view, show and hide have to call back within the call
        // itself: nothing passes time before the counts are compared.
        view.SetActive(false);
        animation.ShowAnimation(Count(shown));
        animation.HideAnimation(Count(hidden));
        EXPECT_EQ(shown, shownBefore + 1);
        EXPECT_EQ(hidden, 3);
        // An empty callback must be accepted too.
        animation.ShowAnimation({});
    }
    for (const char* incomplete : {"PopUpAnimation", "PopUpAlphaAnimation", "PopUpCharacterAnimation",
                                   "PopUpAnimatorAnimation", "PopUpInOutAnimation"}) {
        SCOPED_TRACE(incomplete);
        int calls = 0;
        // Here the parts that the animations look up by name are absent. They still have to call
        // back, within 6 frames and without an error line.
        auto& animation = *Made(Text("{\"", incomplete, "\": {}}")).Get<BaseUiAnimation>();
        animation.ShowAnimation(Count(calls));
        Pass(0.1f);
        EXPECT_EQ(calls, 1);
        animation.HideAnimation(Count(calls));
        Pass(0.1f);
        EXPECT_EQ(calls, 2);
    }
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(AnimationsTest, PopupsMoveInTheirOwnTimeAndEndExactly) {
    GameObject& sliding = Made(std::string(R"({ "PopUpAnimation": { "yCurve": "Linear" })") + kParts);
    const GameObject& panel = *sliding.Child("ViewObject");
    int calls = 0;
    Clock::SetScale(0);
    sliding.Get<BaseUiAnimation>()->ShowAnimation(Count(calls));
    Pass(1);
    EXPECT_EQ(panel.LocalPosition(), vec3(0, -930, 0)) << "stands with the game's clock";
    Clock::SetScale(1);
    // The way from -930 to 50 takes 0.4 seconds. 13 frames are 0.203 seconds, about half of it,
    // and the middle is -440. One frame moves the panel by about 38. The next 8 frames lead to
    // 0.328, still short of the end, and 8 more to 0.453, past it.
    Pass(0.2f);
    EXPECT_NEAR(panel.LocalPosition().y, -440, 30);
    Pass(0.125f);
    EXPECT_EQ(sliding.Child("cg")->Get<Group>()->alpha, 1) << "opaque before it is there";
    EXPECT_EQ(calls, 0);
    Pass(0.125f);
    // Compared exactly: the end must be the authored position and not the last sample of the
    // curve.
    EXPECT_EQ(panel.LocalPosition(), vec3(0, 50, 0));
    EXPECT_EQ(calls, 1);

    GameObject& popping = Made(std::string(R"({ "PopUpInOutAnimation": { "_objects": ["One"], "_popUpAnimationDataSO": {
        "interval": [0.1, 0.1], "speed": [0.3, 0.2], "xInCurve": [[0, 0], [0.5, 2], [1, 1]] } })") +
                               kParts);
    auto& animation = *popping.Get<PopUpInOutAnimation>();
    const GameObject &part = *popping.Child("One"), &row = *popping.Child("Two");
    animation.AddToObjectAfterAnimate(popping.Child("Three"));
    animation.AddToObjectAfterAnimate(popping.Child("Two"));
    // Destroyed after it was added, so the animation meets an entry whose object is gone.
    popping.Child("Three")->DestroyNow();
    // Unlike the sliding panel, this animation has to run on while the game's clock stands.
    Clock::SetScale(0);
    animation.ShowAnimation({});
    Pass(0.11f);
    // The curve for x passes 2 at its middle, so x is ahead of y on the way there.
    EXPECT_GT(part.LocalScale().x, part.LocalScale().y) << "each axis by its own curve";
    EXPECT_EQ(row.LocalScale(), vec3(0));
    Pass(0.5f);
    EXPECT_EQ(part.LocalScale(), vec3(1));
    EXPECT_EQ(row.LocalScale(), vec3(1, 1, 0)) << "rows come last";
    animation.HideAnimation({});
    Pass(0.5f);
    // Hiding shrinks x and y and leaves z alone, as showing did with the row, whose z stayed at 0.
    EXPECT_EQ(part.LocalScale(), vec3(0, 0, 1));
    Clock::SetScale(1);
}

TEST_F(AnimationsTest, CopiesFlyAndAreGone) {
    GameObject& batch = Made(R"({ "MoveWithCurve": { "foodobject": "views/Panel", "interval": 0.125, "time": 0.5 },
        "children": [ { "name": "startPoss" }, { "name": "midPos", "position": [0, 4, 0] },
                      { "name": "endPos", "position": [4, 0, 0] } ] })");
    auto& food = *batch.Get<MoveWithCurve>();
    int calls = 0;
    food.Animate(3, {4, 0, 0}, Count(calls));
    Pass(0.25f);
    // The three authored children come first, so index 3 is the first copy.
    const GameObject* first = batch.Child(3);
    // The bend pulls like the control point of a quadratic curve: at one half, the start counts a
    // quarter, midPos a half and endPos a quarter, which gives (0, 2, 0) + (1, 0, 0) = (1, 2, 0).
    EXPECT_NEAR(Distance(first->Position(), vec3(1, 2, 0)), 0, 0.3f) << "half way, and drawn towards the bend";
    // The third copy leaves after 2 × 0.125 and flies for 0.5, so the batch ends at 0.75, of which
    // 0.25 have passed. The first lands earlier without a callback.
    EXPECT_NEAR(SecondsUntilCalled(calls), 0.5f, 3 * kFrame);
    Frame();
    EXPECT_EQ(batch.ChildCount(), 3) << "no copy is left";
    food.Animate(2, {4, 0, 0}, Count(calls));
    food.Animate(2, {4, 0, 0}, Count(calls));
    Pass(1);
    EXPECT_EQ(calls, 2) << "a new batch replaces the old one";

    GameObject& single = Made(R"({ "ObjectMoveAnimation": { "objectToAnimate": "views/Panel", "time": 0.25 },
        "children": [ { "name": "startPoss", "position": [1, 0, 0] }, { "name": "midPos" },
                      { "name": "endPos", "position": [0, 0, 5] } ] })");
    single.Get<ObjectMoveAnimation>()->DefaultAnimation(Count(calls), true);
    // A Ref, because the copy is destroyed when its flight ends.
    Ref<GameObject> copy = single.Child(3);
    Frame(kFrame);
    EXPECT_GT(copy->Position().z, 3) << "backwards, from the end";
    // With the frame before, 14 frames or 0.219 of 0.25 seconds have passed, so the copy is close
    // to startPoss but still exists.
    Pass(0.2f);
    EXPECT_NEAR(copy->Position().x, 1, 0.3f);
    Pass(0.1f);
    EXPECT_EQ(calls, 3);
    single.Get<ObjectMoveAnimation>()->DefaultAnimation(Count(calls));
    // Switching off drops the flight: the copy goes and no callback comes, unlike with the views
    // above.
    single.SetActive(false);
    Pass(1);
    EXPECT_EQ(calls, 3);
    EXPECT_EQ(single.ChildCount(), 3);

    GameObject& carried =
        Made(R"({ "ItemMoveAnimation": { "objectToAnimate": "views/Panel", "initObjects": 2, "speed": 0.25 },
        "children": [ { "name": "StartRect", "Rect": {} }, { "name": "midPos" }, { "name": "endPos", "position": [50, 0, 0] } ] })");
    Frame();
    // Counts active images as copies, which holds as long as views/Panel shows one Image.
    const auto flying = [&] { return int(carried.GetAllActiveBelow<Image>().size()); };
    for (int i = 0; i < 3; ++i) carried.Get<ItemMoveAnimation>()->Animate();
    EXPECT_EQ(flying(), 2) << "the third finds no free one";
    Pass(0.35f);
    EXPECT_EQ(flying(), 0);
    // The landed copies are free again, so this call finds one.
    carried.Get<ItemMoveAnimation>()->FunctionCall();
    EXPECT_EQ(flying(), 1);
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(AnimationsTest, LoopsRepeatUntilTheyAreStopped) {
    GameObject& pulse = Made(R"({ "ScaleWithCurve": { "startDelay": 0.5, "time": 1, "interval": 0.25, "isLooping": true,
        "isPlayOnEnable": true, "scaleCurveX": [[0, 1], [1, 2]] } })");
    const auto width = [&] { return pulse.LocalScale().x; };
    // One cycle is 0.5 delay, 1 of motion and 0.25 interval, and the delay comes back in each. The
    // last Pass covers the remaining half of the motion and the interval, with three frames to
    // spare for the changes between waits.
    for (int cycle = 0; cycle < 2; ++cycle) {
        Pass(0.5f);
        EXPECT_NEAR(width(), 1, 0.1f);
        Pass(0.5f);
        EXPECT_NEAR(width(), 1.5f, 0.1f);
        Pass(0.75f + 3 * kFrame);
    }
    // Ends in the middle of the third motion, so that stopping has to hold a width between the two
    // ends.
    Pass(1);
    pulse.Get<ScaleWithCurve>()->StopAnimation();
    const float stopped = width();
    Pass(1);
    EXPECT_EQ(width(), stopped);
    int calls = 0;
    pulse.Get<ScaleWithCurve>()->StartReversAnimation(Count(calls));
    // The reverse run starts from the far end within the call, without the delay, and ends after
    // one pass although isLooping is set.
    EXPECT_EQ(width(), 2);
    Pass(2);
    EXPECT_EQ(width(), 1);
    EXPECT_EQ(calls, 1);
    pulse.SetActive(false);
    pulse.Get<ScaleWithCurve>()->StartReversAnimation(Count(calls));
    EXPECT_EQ(calls, 1);

    const GameObject& glass =
        *Made(R"({ "RotationWithCurve": {}, "children": [ { "name": "hourGlassRect" } ] })").Child(0);
    const auto upright = [&] { return glass.Up().y; };
    Pass(0.9f);
    // The y of the up vector is the cosine of the turn, so 0.001 allows about 2.5 degrees.
    EXPECT_NEAR(upright(), -1, 0.001f) << "stands on its head";
    Pass(1);
    EXPECT_NEAR(upright(), 1, 0.001f);

    const GameObject& bell = *Made(R"({ "RotateCurve": { "isPlayOnEnable": true, "startAngle": -10, "endAngle": 10,
        "rotationCount": 3, "time": 0.25 }, "children": [ { "name": "spriteObject", "rotation": [0, 0, 3] } ] })")
                                  .Child(0);
    Pass(0.125f);
    // Half of the first swing from -10 to 10. The tolerance of 2 leaves out the authored 3
    // degrees, so a bell that doesn't move fails here.
    EXPECT_NEAR(bell.Rotation().z, 0, 2);
    Pass(1);
    // Three swings of 0.25 are over after 0.75 seconds, and 1.125 have passed.
    EXPECT_NEAR(bell.Rotation().z, 3, 0.001f) << "rests as it was authored";

    GameObject& walker = Made(R"({ "MoveAtPointAnimatiom": { "isPlayOnEnable": true, "isLooping": true, "time": 0.25,
        "Positions": ["A", "B", "C"] }, "children": [ { "name": "ObjectToAnimate" }, { "name": "A" },
        { "name": "B", "position": [2, 0, 0] }, { "name": "C", "position": [2, 2, 0] } ] })");
    Pass(0.375f);
    // Each leg takes 0.25 seconds, so 0.375 is one and a half legs: half way from B to C.
    EXPECT_NEAR(Distance(walker.Child(0)->LocalPosition(), vec3(2, 1, 0)), 0, 0.3f);
    Made(R"({ "MoveAtPointAnimatiom": { "isPlayOnEnable": true, "isLooping": true } })");  // nowhere to go
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(AnimationsTest, ABarGoesThroughFull) {
    GameObject& object = Made(R"({ "FillBarAnimation": { "fillTime": 0.5 }, "children": [
        { "name": "rectFillBar", "RectFillBar": { "width": 200, "height": 20 },
          "children": [ { "name": "rectTransform", "Rect": { "size": [10, 20] } } ] } ] })");
    auto& animation = *object.Get<FillBarAnimation>();
    auto& bar = *object.GetBelow<RectFillBar>();
    const Rect& rect = *object.GetBelow<Rect>();
    animation.SetDirectFill(1.4f);
    // A fill above 1 is cut to the full width of 200.
    EXPECT_EQ(rect.Size(), vec2(200, 20));
    animation.SetDirectFill(0.75f);
    int calls = 0;
    animation.FillAnimation(0.25f, Count(calls));
    // From 0.75 to a smaller 0.25 the bar first fills up, then starts again from empty. Each part
    // takes fillTime and calls back, so this is the first of two callbacks. 0.25 seconds later the
    // second part is half done, at 0.125, and it ends at 0.25 of 200, which is 50.
    EXPECT_NEAR(SecondsUntilCalled(calls), 0.5f, 3 * kFrame);
    Pass(0.25f);
    EXPECT_NEAR(bar.FillAmount, 0.125f, 0.02f);
    Pass(0.5f);
    EXPECT_EQ(rect.Size(), vec2(50, 20));
    EXPECT_EQ(calls, 2);

    object.SetActive(false);
    animation.FillAnimation(1, Count(calls));
    Pass(1);
    // On an inactive object the call changes nothing and doesn't call back.
    EXPECT_EQ(bar.FillAmount, 0.25f);
    EXPECT_EQ(calls, 2);
}

TEST_F(AnimationsTest, ParticlesFollowTheirWay) {
    GameObject& trail =
        Made(R"({ "ParticleSystem": { "pictures": [""], "burst": 1, "lifetime": [2, 2] }, "Follower": {},
        "position": [1, 0, 0], "children": [
            { "name": "target1", "position": [1, 0, 0] }, { "name": "target2", "position": [2, 1, 0] },
            { "name": "target3", "position": [3, 1, 0] }, { "name": "target4", "position": [3, 2, 0] },
            { "name": "target5", "position": [2, 2, 0] }, { "name": "target6", "position": [1, 3, 0] } ] })");
    const auto& particles = trail.Get<ParticleSystem>()->particles;
    Pass(1);
    ASSERT_EQ(particles.size(), 1u);
    EXPECT_NEAR(Distance(particles[0].position, vec2(3, 1)), 0, 0.3f) << "the third of six places at half its life";
    // Stops two frames before the lifetime of 2 seconds is over, when the particle is nearly at
    // target6 but still in the list.
    Pass(2 - 2 * kFrame - 1);
    ASSERT_EQ(particles.size(), 1u);
    EXPECT_NEAR(Distance(particles[0].position, vec2(1, 3)), 0, 0.3f);
    Pass(0.1f);
    EXPECT_TRUE(particles.empty());
}

TEST_F(AnimationsTest, AnAnimatorPlaysItsClips) {
    GameObject& object = Made(R"({ "Animator": { "state": "Idle", "clips": {
        "Idle": { "length": 1, "isLooping": true, "tracks": [ { "object": "Sun", "turn": [[0, 0], [1, 90]] } ] },
        "Rise": { "length": 0.5, "tracks": [ { "object": "Sun", "y": [[0, -8], [1, 0]], "scale": [[0, 0], [1, 1]],
                                              "alpha": [[0, 0], [1, 1]] } ] } } },
        "children": [ { "name": "Sun", "position": [1, 2, 0], "scale": [2, 2, 1], "Group": {} } ] })");
    const GameObject& sun = *object.Child(0);
    auto& animator = *object.Get<Animator>();
    Pass(1.5f);
    // 1.5 seconds are the middle of the second round of Idle, half of 90 degrees.
    EXPECT_NEAR(sun.LocalRotation().z, 45, 2);
    animator.Play("Rise");
    Pass(0.25f);
    // Key times are fractions of the clip's length, and y is added to the authored position: 0.25
    // of 0.5 seconds gives -4, and 2 - 4 = -2. Scale works as a factor, so a final 1 brings back
    // the authored (2, 2, 1).
    EXPECT_NEAR(sun.LocalPosition().y, -2, 0.3f);
    EXPECT_NEAR(sun.Get<Group>()->alpha, 0.5f, 0.05f);
    Pass(1);
    EXPECT_EQ(sun.LocalPosition(), vec3(1, 2, 0));
    EXPECT_EQ(sun.LocalScale(), vec3(2, 2, 1));
    EXPECT_EQ(animator.LengthOf("Rise"), 0.5f);
    // A name without a clip has length 0 and makes no error line.
    EXPECT_EQ(animator.LengthOf("Set"), 0);
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(AnimationsTest, SoundSwitchesPersist) {
    // Without any saved entry, Music has to come up as on. The default of -1 in the reads below
    // tells a stored 0 from an entry that isn't there.
    PlayerPrefbsHelper::DeleteAllLocalSaveKey();
    PlayerPrefbsHelper::SetInt("Sound", 2);
    auto& sounds = *Made(R"({ "SoundManager": {} })").Get<SoundManager>();
    EXPECT_FALSE(sounds.IsSoundOn()) << "only 1 is on";
    EXPECT_EQ(PlayerPrefbsHelper::GetInt("Sound", -1), 0);
    EXPECT_TRUE(sounds.IsMusicOn());
    EXPECT_EQ(PlayerPrefbsHelper::GetInt("Music", -1), 1);
    sounds.SetSFXVolume(true);
    sounds.SetMusicVolume(false);
    EXPECT_TRUE(sounds.IsSoundOn());
    EXPECT_FALSE(sounds.IsMusicOn());
}

TEST_F(AnimationsTest, EveryEffectHasASoundOfItsOwn) {
    Sounds::Start(false);
    Template("managers/SoundManager").Copy();
    // Refused has to stay the last effect: later ones would not be played here.
    constexpr int kLast = int(SFXType::Refused);
    for (int type = 1; type <= kLast; ++type) SoundManager::Play(SFXType(type));
    // No frame passes between playing and counting, so all that was played bears the present time.
    // Two effects that share a sound would count once and leave the sum below kLast.
    int heard = 0;
    for (const auto& entry : Content::Read("sounds/Effects").AsMap())
        heard += Sounds::PlayedAt(entry.first) == Clock::RealTime();
    EXPECT_EQ(heard, kLast);
    EXPECT_EQ(NewErrors(), 0);
    Sounds::End();
}

}  // namespace
