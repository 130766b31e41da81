/*
 * Checks how fingers, the mouse and its wheel become touches with phases and gestures, and how
 * rays and touches find colliders. The tests inject events, run a frame so that the engine takes
 * them in, and only then look at Touches or at the calls that Sensor has noted in one shared list.
 * Tests clear that list right before the step they judge. The ray tests run no frames in between,
 * since picking has to answer for where things stand at that moment.
 */
#include <SDL2/SDL_events.h>

#include <set>

#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

// Calls from all sensors in one list, so that the order between objects can be compared too.
std::vector<std::string> touched;

struct Sensor : Component, PointerTarget, TapTarget {
    void OnPress() override { touched.push_back(object.name + " press"); }
    void OnRelease() override { touched.push_back(object.name + " release"); }
    void OnEnter() override { touched.push_back(object.name + " enter"); }
    void OnLeave() override { touched.push_back(object.name + " leave"); }
    void OnTap() override { touched.push_back(object.name + " tap"); }
    FIELDS_OF(Component)
};
REGISTER(Sensor)

using Does = Touches::Does;
using Events = std::vector<std::string>;

const vec3 kDown{0, -1, 0};

}  // namespace

class TouchTest : public EngineTest {
protected:
    // Every size used here has a height of 0, so a ray from straight above meets a box at exactly
    // the height of its object.
    static GameObject& Box(const char* name, vec3 at, vec3 size, const char* layer) {
        GameObject& object = GameObject::Make(name);
        object.SetPosition(at);
        auto& box = object.Add<BoxCollider>();
        box.SetSize(size);
        box.SetLayer(layer);
        return object;
    }
};

TEST_F(TouchTest, RaysMeetThingsWhereTheyStandNow) {
    GameObject& ground = Box("ground", {0, 0, 0}, {100, 0, 100}, "Ground");
    GameObject& cell = Box("cell", {3, 0, 3}, {1, 0, 1}, "Cell");
    const Ray ray{{3, 10, 3}, kDown};

    EXPECT_EQ(Picking::Nearest(ray, "Cell").object, &cell);
    EXPECT_EQ(Picking::Nearest(ray, "Cell").point, vec3(3, 0, 3));
    EXPECT_EQ(Picking::Nearest(ray, "Ground").object, &ground);
    // The cell is 10 away from the ray's start, just beyond this reach.
    EXPECT_FALSE(Picking::Nearest(ray, "Cell", 9.9f));
    // A ray that meets nothing gives a hit whose point is zero, so the point alone can't tell a
    // miss from a hit at the origin.
    EXPECT_EQ(Picking::Nearest({{3, 10, 3}, {0, 1, 0}}).point, vec3(0));

    cell.SetPosition({8, 2, 3});
    EXPECT_FALSE(Picking::Nearest(ray, "Cell"));
    EXPECT_EQ(Picking::Nearest({{8, 10, 3}, kDown}, "Cell").point, vec3(8, 2, 3));
    cell.SetRotation({0, 45, 0});  // a corner reaches out to 0.707 now, an edge only to 0.5
    EXPECT_TRUE(Picking::Nearest({{8.65f, 10, 3}, kDown}, "Cell"));
    // This spot is 0.45 off on both axes, inside the box before it was turned. Along the diagonal
    // it is 0.636 away, beyond the edge at 0.5.
    EXPECT_FALSE(Picking::Nearest({{8.45f, 10, 3.45f}, kDown}, "Cell"));

    const auto all = Picking::All({{8, 10, 3}, kDown});
    ASSERT_EQ(all.size(), 2u);
    // The nearest comes first: the cell lies at height 2, the ground at 0.
    EXPECT_EQ(all[0].object, &cell);
    cell.SetActive(false);
    EXPECT_EQ(Picking::All({{8, 10, 3}, kDown}).size(), 1u);
}

TEST_F(TouchTest, ManyThingsComingAndGoingAreFoundAsBySearchingThemAll) {
    std::vector<Ref<GameObject>> boxes;
    const auto place = [] { return vec3(Random::Range(0, 20), Random::Range(0, 9), Random::Range(0, 20)); };
    for (int turn = 0; turn < 2000; ++turn) {
        // In six turns four boxes come, one moves and one goes, so the number grows to 300 and
        // then stays close to it.
        if (boxes.empty() || (boxes.size() < 300 && turn % 3)) {
            boxes.push_back(Box("box", place(), {1, 0, 1}, "Cell"));
        } else {
            auto& any = Random::Pick(boxes);
            turn % 2 ? any->SetPosition(place()) : any->DestroyNow();
            // Only DestroyNow() makes the Ref false. The index comes from the address, as Pick
            // returns a reference into the vector, so nothing may be added to or removed from it
            // in between.
            if (!any) boxes.erase(boxes.begin() + (&any - boxes.data()));
        }
        // Boxes stand on whole numbers and reach 0.5 to each side. With 0.2 added, a ray is 0.2
        // from the middle of its own column and 0.8 from the next one's, so no hit hangs on
        // rounding at an edge. It starts at a height of 10 or more, above the highest box at 8.
        const vec3 from = place() + vec3(0.2f, 10, 0.2f);
        float highest = -1;
        for (auto& box : boxes) {
            const vec3 away = glm::abs(box->Position() - from);
            if (away.x <= 0.5f && away.z <= 0.5f) highest = std::max(highest, box->Position().y);
        }
        const Hit hit = Picking::Nearest({from, kDown}, "Cell");
        // The heights are small whole numbers, which floats hold exactly, so they can be compared
        // without a tolerance. No box is lower than 0, which leaves -1 free to mean none.
        ASSERT_EQ(hit ? hit.point.y : -1, highest);
    }
}

TEST_F(TouchTest, AFingerShowsWhatItDidSinceTheLastFrame) {
    Touches::Inject(Does::Press, {10, 10});
    Touches::Inject(Does::Move, {15, 10});
    Frame();
    ASSERT_EQ(Touches::Count(), 1);
    EXPECT_EQ(Touches::At(0).phase, TouchPhase::Began);
    EXPECT_EQ(Touches::At(0).position, glm::vec2(10, 10));  // where it came down, however fast it goes on
    // No new event is needed: the move to 15 was held back in the frame before and comes out now.
    Frame();
    EXPECT_EQ(Touches::At(0).position, glm::vec2(15, 10));
    Frame();
    EXPECT_EQ(Touches::At(0).phase, TouchPhase::Stationary);
    Touches::Inject(Does::Move, {20, 10});
    Touches::Inject(Does::Move, {30, 10});
    Frame();
    EXPECT_EQ(Touches::At(0).phase, TouchPhase::Moved);
    // Both moves of the frame are added up, from 15 to 30.
    EXPECT_EQ(Touches::At(0).movement, glm::vec2(15, 0));

    Touches::Inject(Does::Lift, {30, 10});
    Touches::Inject(Does::Press, {40, 10});  // the same finger again: in the next frame
    Touches::Inject(Does::Lift, {40, 10});
    Frame();
    EXPECT_EQ(Touches::At(0).phase, TouchPhase::Ended);
    EXPECT_FALSE(Touches::At(0).hasBegun);
    Frame();
    ASSERT_EQ(Touches::Count(), 1);
    // This press and lift were at the same place, so one frame shows both. Code that waits for a
    // frame with only a beginning would miss such a touch.
    EXPECT_TRUE(Touches::At(0).hasBegun && Touches::At(0).HasEnded());
    Frame();
    EXPECT_EQ(Touches::Count(), 0);
    EXPECT_EQ(Touches::PointerPosition(), glm::vec3(40, 10, 0));

    // A flick and the next press within one frame: nothing is lost, and nothing changes its turn.
    Touches::Inject(Does::Press, {10, 10});
    // The lift is 80 pixels from its press and so gets a frame of its own. Three events take three
    // frames: Began, Ended, Began.
    Touches::Inject(Does::Lift, {90, 10});
    Touches::Inject(Does::Press, {10, 10});
    for (const TouchPhase phase : {TouchPhase::Began, TouchPhase::Ended, TouchPhase::Began}) {
        Frame();
        EXPECT_EQ(Touches::At(0).phase, phase);
    }
}

TEST_F(TouchTest, FingersTapDragOrZoom) {
    Screen::OpenHidden({1280, 720});
    // Runs one frame for each place. The first place of a finger is a press, its later ones are
    // moves, and seconds is the time between two steps.
    const auto meansAfter = [](std::initializer_list<std::pair<int, vec2>> places, float seconds) {
        std::set<int> down;
        for (const auto& [finger, place] : places) {
            Touches::Inject(down.insert(finger).second ? Does::Press : Does::Move, place, finger);
            Frame(seconds);
        }
        // Copied before the lifts, because the touch is over after them.
        const Gesture gesture = Touches::First()->gesture;
        for (const int finger : down) Touches::Inject(Does::Lift, {0, 0}, finger);
        // The fingers must be gone before the next case, or its first press would not be the first
        // finger.
        Frames(2);
        return gesture;
    };
    const vec2 here(600, 300), there(700, 300), beside(610, 300), far(900, 300);
    EXPECT_EQ(meansAfter({{0, here}, {0, beside}}, 3), Gesture::Tap);
    // Coming back to the start does not turn a drag into a tap again.
    EXPECT_EQ(meansAfter({{0, here}, {0, there}, {0, here}}, 1), Gesture::Drag);
    EXPECT_EQ(meansAfter({{0, here}, {1, far}}, 1), Gesture::Tap);
    // A second finger that only rests leaves the first one's tap alone, as in the case above; it
    // has to move to make a zoom.
    EXPECT_EQ(meansAfter({{0, here}, {1, far}, {1, there}}, 1), Gesture::Zoom);
    // A gesture once decided stays. With a second between the steps the drag is settled before the
    // other finger comes; the next case has the same places and differs only in time.
    EXPECT_EQ(meansAfter({{0, here}, {0, there}, {1, far}}, 1), Gesture::Drag);
    EXPECT_EQ(meansAfter({{0, here}, {0, there}, {1, far}}, 0.03f), Gesture::Zoom);  // both at once, as good as
}

TEST_F(TouchTest, TheMouseIsAFingerAndItsWheelPinches) {
    Screen::OpenHidden({1280, 720});
    SDL_Event event{};
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = 99;
    event.button.y = 19;
    Touches::Read(event);
    Frame();
    ASSERT_TRUE(Touches::First());
    // SDL counts pixels from the top, touches count from the bottom, and both coordinates mean the
    // pixel's middle: 99 + 0.5 and 720 - 19 - 0.5.
    EXPECT_EQ(Touches::First()->position, glm::vec2(99.5f, 700.5f));
    event.type = SDL_MOUSEBUTTONUP;
    Touches::Read(event);
    Frames(2);

    event = {};
    event.type = SDL_MOUSEWHEEL;
    event.wheel.preciseY = -1;
    Touches::Read(event);
    float spread = 0;
    // One turn of the wheel lasts several frames as two fingers, and the loop runs until both are
    // gone.
    for (Frame(); Touches::Count() == 2; Frame()) {
        // The wheel's fingers never count as the first one and show neither beginning nor end, so
        // nothing can take them for a press or a tap.
        EXPECT_FALSE(Touches::First() || Touches::At(0).hasBegun || Touches::At(0).HasEnded());
        // The change of the distance between the two; below 0 they draw together.
        spread += Touches::At(1).movement.x - Touches::At(0).movement.x;
    }
    EXPECT_NEAR(spread, -120, 2);

    // The event still holds the wheel's turn from above, which starts a second pinch for the click
    // to interrupt.
    Touches::Read(event);
    Frame();
    event = {};
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = 99;
    Touches::Read(event);
    Frames(2);  // a click while the wheel still turns is a click
    EXPECT_EQ(Touches::PointerPosition().x, 99.5f);
    EXPECT_TRUE(Touches::Means(Gesture::Tap));
    event.type = SDL_MOUSEBUTTONUP;
    Touches::Read(event);
    Frames(2);
    EXPECT_EQ(Touches::Count(), 0);
}

TEST_F(TouchTest, CollidersAreToldOfTheFinger) {
    GameObject& eye = GameObject::Make("camera");
    eye.SetPosition({0, 10, 0});
    eye.SetRotation({90, 0, 0});
    auto& camera = eye.Add<Camera>();
    Box("zone", {0, 2, 0}, {4, 0, 4}, "Zone").Add<Sensor>();
    Box("key", {0, 1, 0}, {1, 0, 1}, "Key").Add<Sensor>();
    // The pixel at which the camera, looking straight down, sees the point x on the floor.
    const auto at = [&](float x) { return vec2(camera.WorldToScreen({x, 0, 0})); };

    touched.clear();
    Touches::Inject(Does::Press, at(0));
    Frame();
    // All colliders under the finger are entered, the nearest first, but only the nearest one is
    // pressed.
    EXPECT_EQ(touched, (Events{"zone enter", "key enter", "zone press"}));
    touched.clear();
    // At 1.5 the finger is past the key's half width of 0.5 and still within the zone's 2; at 3 it
    // has left both.
    Touches::Inject(Does::Move, at(1.5f));
    Frame();
    Touches::Inject(Does::Move, at(3));
    Frame();
    Touches::Inject(Does::Lift, at(3));
    Frame();
    // The release goes to the object that was pressed, although the finger left it a frame before.
    EXPECT_EQ(touched, (Events{"key leave", "zone leave", "zone release"}));
}

TEST_F(TouchTest, ATapIsNeitherADragNorForTheUI) {
    Screen::OpenHidden({1280, 720});
    GameObject& eye = GameObject::Make("camera");
    eye.SetPosition({0, 10, 0});
    eye.SetRotation({90, 0, 0});
    eye.Add<Camera>();
    Box("zone", {0, 2, 0}, {4, 0, 4}, "Zone");  // wants no taps, and hides nobody who does
    Box("well", {0, 1, 0}, {1, 0, 1}, "Item").Add<Sensor>();
    GameObject& window = GameObject::Make("window", &GameObject::Make("canvas"));
    window.Parent()->Add<Canvas>();
    window.Add<Rect>().SetSize({300, 300});
    window.Add<Image>();
    window.SetActive(false);

    const vec2 middle(640, 360);
    // Presses, lets something happen, then lifts, and tells whether the well got exactly one tap
    // from that. It hides the window again afterwards, so each case starts without it unless it is
    // shown first.
    const auto isTapped = [&](std::function<void()> meanwhile) {
        Touches::Inject(Does::Press, middle);
        Frame();
        meanwhile();
        Frame();
        touched.clear();
        // Lifted where the pointer is now, so that the lift itself adds no movement.
        Touches::Inject(Does::Lift, Touches::PointerPosition());
        Frames(2);
        window.SetActive(false);
        return std::ranges::count(touched, "well tap") == 1;
    };
    EXPECT_TRUE(isTapped([] {}));
    EXPECT_TRUE(isTapped([&] { Touches::Inject(Does::Move, middle + vec2(9, 0)); }));
    EXPECT_FALSE(isTapped([&] { Touches::Inject(Does::Cancel, middle); }));
    EXPECT_FALSE(isTapped([&] { window.SetActive(true); }));
    EXPECT_FALSE(isTapped([&] {
        Touches::Inject(Does::Move, middle + vec2(40, 0));
        // Without this frame both moves would fall into one, and the way out and back would add up
        // to nothing.
        Frame();
        Touches::Inject(Does::Move, middle);
    }));
    EXPECT_FALSE(isTapped([&] {
        Touches::Inject(Does::Press, {20, 20}, 1);
        Frame();
        Touches::Inject(Does::Lift, {90, 20}, 1);
    }));
    window.SetActive(true);
    // The window was there at the press, so the touch stays the UI's even after the window has
    // gone.
    EXPECT_FALSE(isTapped([&] { window.SetActive(false); }));
}
