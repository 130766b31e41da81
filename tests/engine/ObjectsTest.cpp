/*
 * Moves small trees of game objects through activation, frames, changes of parent and destruction,
 * and checks what their components were told and what references read afterwards. Tellers append a
 * word and a letter to one shared string as the engine calls them; a test takes that string out
 * after a step and compares it whole, so a wrong order, a repeated call and a missing one all
 * show. The string outlives the tests, so the fixture empties it. Poses are compared within small
 * tolerances.
 */
#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

std::string lives;  // each step that components have told of, in order

// Tells each step of its life.
class Teller : public Component {
public:
    std::string word = "?";
    void OnCreated() override { lives += word + "c "; }
    void OnActivated() override { lives += word + "a "; }
    void OnStarted() override { lives += word + "s "; }
    void OnFrame() override { lives += word + "f "; }
    void OnDeactivated() override { lives += word + "d "; }
    void OnDestroyed() override { lives += word + "x "; }
    FIELDS_OF(Component, word)
};
REGISTER(Teller)

// Does something harmful at a chosen step.
class Trouble : public Component {
public:
    std::function<void()> onFrame;
    void OnFrame() override {
        if (onFrame) onFrame();
    }
    FIELDS_OF(Component)
};
REGISTER(Trouble)

class ObjectsTest : public EngineTest {
protected:
    ObjectsTest() { lives.clear(); }

    static std::string Told() { return std::exchange(lives, ""); }
    // Switches the object off before adding the component, so that no step is told while word is
    // still a question mark. The caller has to switch it on.
    static Teller& MakeTeller(const char* word, GameObject* parent = nullptr) {
        GameObject& object = GameObject::Make(word, parent);
        object.SetActive(false);
        auto& teller = object.Add<Teller>();
        teller.word = word;
        return teller;
    }
};

TEST_F(ObjectsTest, LivesGoInOrder) {
    Teller& above = MakeTeller("A");
    Teller& below = MakeTeller("B", &above.object);
    below.object.SetActive(true);
    EXPECT_EQ(Told(), "");
    above.object.SetActive(true);
    EXPECT_EQ(Told(), "Ac Aa Bc Ba ");
    Frame();
    // Starting waits for the first frame, and both are started before either gets its frame step.
    EXPECT_EQ(Told(), "As Bs Af Bf ");
    above.object.SetActive(false);
    above.object.SetActive(true);
    EXPECT_EQ(Told(), "Ad Bd Aa Ba ");
    below.SetEnabled(false);
    Frame();
    EXPECT_EQ(Told(), "Bd Af ");
    above.object.Destroy();
    EXPECT_TRUE(above.object.IsActiveInHierarchy());
    Frame();
    // Destroy waits for the end of the frame, so A still gets its frame step. B was disabled
    // before and is not told of a second deactivation.
    EXPECT_EQ(Told(), "Af Ad Ax Bx ");
}

TEST_F(ObjectsTest, NeverActivatedIsStillToldItsEnd) {
    MakeTeller("A").object.DestroyNow();
    EXPECT_EQ(Told(), "Ax ");
}

TEST_F(ObjectsTest, ReferencesReadAbsentAfterTheEnd) {
    Ref<Teller> kept = MakeTeller("A");
    Ref<GameObject> object = kept->object;
    kept->object.DestroyNow();
    EXPECT_FALSE(kept);
    EXPECT_FALSE(object);
    EXPECT_THROW(kept->word = "B", AbsentReference);
    Frame();
    GameObject::Make("takes the freed place");
    EXPECT_EQ(object.Get(), nullptr);
}

TEST_F(ObjectsTest, SurvivesItsOwnDestructionInAFrameStep) {
    for (bool atOnce : {true, false}) {
        auto& trouble = GameObject::Make("Trouble").Add<Trouble>();
        Ref<Trouble> kept = trouble;
        int runs = 0;
        trouble.onFrame = [&, atOnce] {
            // The rest of this function runs after DestroyNow, and its captures lie in the
            // component's own onFrame, so that memory must last until the step is over.
            atOnce ? trouble.object.DestroyNow() : trouble.object.Destroy();
            ++runs;
        };
        Frames(3);
        EXPECT_EQ(runs, 1);
        EXPECT_FALSE(kept);
    }
}

TEST_F(ObjectsTest, AnExceptionEndsOneStepOnly) {
    auto& trouble = GameObject::Make("Trouble").Add<Trouble>();
    int runs = 0;
    trouble.onFrame = [&] {
        ++runs;
        // An empty reference throws here. The second run shows that the component stays in use
        // after an exception.
        Ref<GameObject>()->SetActive(false);
    };
    Frames(2);
    EXPECT_EQ(runs, 2);
    EXPECT_EQ(NewErrors(), 2);
}

TEST_F(ObjectsTest, KeepsThePoseWhenTheParentChanges) {
    GameObject& a = GameObject::Make("a");
    a.SetPosition({1, 2, 3});
    a.SetRotation({35, -45, 10});
    a.SetLocalScale({2, 2, 2});
    GameObject& child = GameObject::Make("child");
    child.SetPosition({5, 6, 7});
    child.SetRotation({10, 20, 30});
    child.SetParent(&a);
    EXPECT_LT(glm::distance(child.Position(), vec3(5, 6, 7)), 1e-4f);
    EXPECT_LT(glm::distance(child.Rotation(), vec3(10, 20, 30)), 1e-2f);
    // The child's scale of 1 in the world becomes 1 / 2 under a parent of scale 2.
    EXPECT_LT(glm::distance(child.LocalScale(), vec3(0.5f)), 1e-4f);
    EXPECT_LT(glm::distance(a.ToWorld(a.ToLocal({9, 8, 7})), vec3(9, 8, 7)), 1e-4f);

    GameObject& local = GameObject::Make("local");
    local.SetLocalPosition({1, 0, 0});
    local.SetParent(&a, Keep::LocalValues);
    EXPECT_EQ(local.LocalPosition(), vec3(1, 0, 0));
}

// The board's camera looks down at an angle; z turns first, then x, then y.
TEST_F(ObjectsTest, TurnsLikeTheBoardCamera) {
    GameObject& rig = GameObject::Make("rig");
    rig.SetRotation({35, -45, 0});
    EXPECT_LT(glm::distance(rig.Right(), vec3(0.7071f, 0, 0.7071f)), 1e-3f);
    // Down by sin 35 = 0.5736, and along x and z by cos 35 * sin 45 = 0.8192 * 0.7071 = 0.5792.
    EXPECT_LT(glm::distance(rig.Forward(), vec3(-0.5792f, -0.5736f, 0.5792f)), 1e-3f);
}

}  // namespace
