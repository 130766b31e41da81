/*
 * Checks the UI: where rectangles and groups come to stand, which control a touch reaches,
 * selection, scrolling, and how text is broken into lines. The fixture makes a canvas, Area puts
 * rectangles on it, and Do turns a place on the canvas into a pixel, injects a touch there and
 * runs a frame. Listener and Dragged note what reaches them in one shared list, which Told() hands
 * over and empties, so each check sees only what came since the last one. Layout is read back
 * without a frame in between, since it has to be right as soon as it is asked for.
 */
#include "engine/pictures/Letters.h"
#include "engine/ui/Lines.h"
#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

std::vector<std::string> told;

// Notes every touch that reaches its object, and may do something about it.
struct Listener : Control, PressHandler, ClickHandler {
    // Most tests leave this unset, so calling an empty Callback has to do nothing.
    Callback atClick;

    void Note(const char* what) { told.push_back(Text(object.name, " ", what)); }
    void OnPointerDown(const Pointer&) override { Note("down"); }
    void OnPointerUp(const Pointer&) override { Note("up"); }
    void OnPointerClick(const Pointer&) override {
        // Noted before the call, because the callback may destroy this listener, and its object's
        // name could not be read after that.
        Note("click");
        atClick();
    }
    FIELDS_OF(Control)
};
REGISTER(Listener)

struct Dragged : Component, DragHandler {
    void Note(const char* what) { told.push_back(Text(object.name, " ", what)); }
    void OnDragStart(const Pointer&) override { Note("drag start"); }
    void OnDrag(const Pointer&) override { Note("drag"); }
    void OnDragEnd(const Pointer&) override { Note("drag end"); }
    FIELDS_OF(Component)
};
REGISTER(Dragged)

using Does = Touches::Does;

}  // namespace

class UiTest : public EngineTest {
protected:
    UiTest() {
        // The list outlives each test, so what an earlier one left has to go.
        told.clear();
        canvas = &GameObject::Make("Canvas");
        canvas->Add<Canvas>();
    }
    // Runs before the base class's destructor, so the screen closes while the scene still stands.
    ~UiTest() override { Screen::Close(); }

    // A coloured area of the canvas, its middle `at` units from the canvas's.
    GameObject& Area(const char* name, vec2 at, vec2 size = {200, 100}, GameObject* parent = nullptr) {
        // With a parent given, the place is measured from the parent's middle.
        GameObject& object = GameObject::Make(name, parent ? parent : canvas);
        Rect& rect = object.Add<Rect>();
        rect.SetPosition(at);
        rect.SetSize(size);
        object.Add<Image>();
        return object;
    }

    // For this canvas world units are the window's pixels, so its world position can be used as a
    // touch.
    vec2 PixelOf(vec2 at) const { return vec2(canvas->ToWorld(vec3(at, 0))); }
    // Each event gets its own frame. Several moves in one frame would be merged, and the handlers
    // would hear of them once.
    void Do(Does what, vec2 at, int finger = 0) {
        Touches::Inject(what, PixelOf(at), finger);
        Frame();
    }
    void Tap(vec2 at) {
        Do(Does::Press, at);
        Do(Does::Lift, at);
    }
    std::vector<std::string> Told() { return std::exchange(told, {}); }

    GameObject* canvas;
};

using Events = std::vector<std::string>;

TEST_F(UiTest, RectanglesKeepTheirPlacesAtOnce) {
    GameObject& panel = Area("panel", {100, 50}, {400, 200});
    Rect& child = *Rect::Of(Area("child", {0, 0}, {50, 50}, &panel));

    child.SetAnchors({0, 1}, {1, 1});  // along the upper edge
    child.SetPivot({0.5f, 1});
    child.SetWidth(380);
    child.SetPosition({0, -10});
    // Min() counts from the pivot, here the middle of the upper edge: half of 380 to the left and
    // the full 50 down.
    EXPECT_EQ(child.Min(), vec2(-190, -50));
    // The panel's upper edge is 100 above its middle, and the pivot hangs 10 below that.
    EXPECT_EQ(vec2(child.object.LocalPosition()), vec2(0, 90));

    Rect::Of(panel)->SetSize({600, 300});
    // Anchored to both sides, the child keeps its difference to the panel's width and not the
    // width itself: 380 - 400 = -20, and 600 - 20 = 580. The upper edge is now at 150, which gives
    // 150 - 10 = 140 below.
    EXPECT_EQ(child.Size(), vec2(580, 50));
    EXPECT_EQ(vec2(child.object.LocalPosition()), vec2(0, 140));

    child.object.SetLocalPosition({30, 100, 0});  // as a motion would
    // The position is worked back from the local one: 100 is 50 below the anchor at 150.
    EXPECT_EQ(child.Position(), vec2(30, -50));

    Rect& corner = *Rect::Of(Area("corner", {0, 0}));
    corner.PutAt({0, 0});
    EXPECT_EQ(vec2(corner.object.Position()), vec2(0, 0));  // the window's bottom left, in pixels
}

TEST_F(UiTest, NewParentKeepsThePlaceThatWasAskedFor) {
    GameObject& from = Area("from", {-300, 0}, {400, 400});
    GameObject& to = Area("to", {-300, 0}, {800, 800});
    for (Keep keep : {Keep::WorldPose, Keep::LocalValues}) {
        GameObject& moved = Area("moved", {0, 0}, {10, 10}, &from);
        // PutAt takes parts of the parent, not units: {1, 1} is its upper right corner, with a
        // position of 0 there.
        Rect::Of(moved)->PutAt({1, 1});
        const vec3 before = moved.Position();
        moved.SetParent(&to, keep);
        // That corner is 200 from the middle of the old parent and 400 from the middle of the new
        // one, which stand at the same place. Keeping the world pose leaves the object where it
        // was; keeping local values leaves the position 0 and so takes the object to the new
        // corner.
        if (keep == Keep::WorldPose)
            EXPECT_EQ(moved.Position(), before);
        else
            EXPECT_EQ(Rect::Of(moved)->Position(), vec2(0));
    }
}

TEST_F(UiTest, TouchesComeInOrderToTheNearestThatHandlesThem) {
    GameObject& list = Area("list", {0, 0}, {800, 800});
    list.Add<Dragged>();
    GameObject& entry = Area("entry", {0, 0}, {200, 100}, &list);
    entry.Add<Listener>();
    // The icon lies on top but handles nothing, so its touches go up to the entry, and drags go on
    // to the list.
    Area("icon", {0, 0}, {50, 50}, &entry);

    Tap({0, 0});
    EXPECT_EQ(Told(), (Events{"entry down", "entry up", "entry click"}));

    Do(Does::Press, {0, 0});
    Do(Does::Move, {2, 0});  // too little for a drag
    Do(Does::Lift, {2, 0});
    EXPECT_EQ(Told(), (Events{"entry down", "entry up", "entry click"}));

    Do(Does::Press, {0, 0});
    Do(Does::Move, {40, 0});
    Do(Does::Move, {300, 0});
    Do(Does::Move, {50, 0});
    Do(Does::Lift, {50, 0});
    // The first long move brings both the start and a drag, so three moves make three drags. The
    // lift is still within the entry, yet brings no click, because the press has become a drag.
    // The entry hears its up before the list hears the end.
    EXPECT_EQ(Told(), (Events{"entry down", "list drag start", "list drag", "list drag", "list drag", "entry up",
                              "list drag end"}));

    Do(Does::Press, {0, 0}, 0);
    Do(Does::Press, {0, 0}, 1);  // other fingers do nothing here
    Do(Does::Lift, {0, 0}, 1);
    EXPECT_EQ(Told(), (Events{"entry down"}));
    Do(Does::Cancel, {0, 0}, 0);
    // A cancelled press ends with an up, so that a control can let go, but without a click.
    EXPECT_EQ(Told(), (Events{"entry up"}));
}

// Small things are easy to hit: 130 units of a window of 1920 × 1080 are 9 mm on a phone.
TEST_F(UiTest, AFingerMayMissSmallButtonsByALittle) {
    Area("window", {0, 0}, {800, 600}).Add<Listener>();
    Area("card", {200, 0}, {300, 300}).Add<Listener>();
    Area("corner", {340, 140}, {40, 40}).Add<Listener>();
    // An area smaller than 130 is hit as if it were 130 wide, 65 to each side of its middle. At 50
    // above, the left one is still hit; at 80 the window gets the tap. At x = -260 both small ones
    // are in reach, 40 and 60 away, and the nearer one wins.
    Area("left", {-300, 0}, {60, 60}).Add<Listener>();
    Area("right", {-200, 0}, {60, 60}).Add<Listener>();
    const std::pair<vec2, const char*> kTaps[] = {
        {{-300, 50}, "left"},    // beside it
        {{-300, 80}, "window"},  // too far away
        {{-260, 0}, "left"},     // between two: the nearer one
        {{-240, 0}, "right"},   {{-231, 10}, "right"},
        {{310, 110}, "corner"},                          // it stands on the card, which is large enough
        {{270, 0}, "card"},     {{400, 200}, "corner"},  // beyond the window
    };
    for (const auto& [at, hit] : kTaps) {
        Tap(at);
        // The click is the last of the three notes. The large window lies below, so a missed
        // button shows up as the window's click.
        EXPECT_EQ(Told().back(), Text(hit, " click")) << at.x << ", " << at.y;
    }
}

TEST_F(UiTest, SelectionEndsWithAPressElsewhereAndWithItsObject) {
    GameObject& button = Area("button", {0, 0});
    button.Add<Button>();
    Area("panel", {500, 0});

    const auto select = [&] {
        Tap({0, 0});
        // ASSERT_EQ leaves only this lambda when it fails; the test goes on after it.
        ASSERT_EQ(EventSystem::Selected(), &button);
        EXPECT_TRUE(EventSystem::IsPointerOverUI());
    };
    select();
    Do(Does::Press, {0, 400});
    // The press alone ends the selection, before the finger is lifted.
    EXPECT_FALSE(EventSystem::Selected());
    EXPECT_FALSE(EventSystem::IsPointerOverUI());
    Do(Does::Lift, {0, 400});

    select();
    Tap({500, 0});
    // The panel can't be selected itself, but pressing it still takes the selection from the
    // button.
    EXPECT_FALSE(EventSystem::Selected());
    EXPECT_TRUE(EventSystem::IsPointerOver("panel"));

    select();
    button.SetActive(false);
    button.SetActive(true);
    // Switching an object off drops its selection for good; switching it on again does not bring
    // it back.
    EXPECT_FALSE(EventSystem::Selected());

    select();
    button.DestroyNow();
    EXPECT_FALSE(EventSystem::Selected());
}

TEST_F(UiTest, ButtonsMayDestroyThemselvesFromTheirClick) {
    for (bool atOnce : {false, true}) {
        GameObject& view = Area("view", {0, 0});
        auto& listener = Area("button", {0, 0}, {100, 50}, &view).Add<Listener>();
        const Ref<GameObject> alive = view;
        // With atOnce the view, the button and this listener are gone before the next line runs,
        // so the lambda uses only its copies, and whoever calls it has to hold it until it
        // returns. Destroy() waits instead: the Ref is still true inside the callback and false
        // once the frame is over.
        listener.atClick = {&listener, [=] {
                                atOnce ? alive->DestroyNow() : alive->Destroy();
                                told.push_back(alive ? "still whole" : "gone");
                            }};
        Tap({0, 0});
        EXPECT_FALSE(alive);
        EXPECT_EQ(Told(), (Events{"button down", "button up", "button click", atOnce ? "gone" : "still whole"}));
        Tap({0, 0});
        // Nothing is left at that place to take the second tap.
        EXPECT_EQ(Told(), Events());
    }
    EXPECT_EQ(NewErrors(), 0);
}

TEST_F(UiTest, DeadControlsAreInTheWayAndGhostsAreNot) {
    auto& below = Area("below", {0, 0}).Add<Listener>();
    GameObject& above = Area("above", {0, 0});
    auto& button = above.Add<Button>();
    auto& group = above.Add<Group>();
    int clicks = 0;
    button.click.Add({&button, [&] { ++clicks; }});

    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
    group.isInteractable = false;
    Tap({0, 0});
    EXPECT_EQ(clicks, 1);
    EXPECT_FALSE(EventSystem::Selected());
    // A control that is switched off still takes the touch, so the one below hears nothing.
    EXPECT_EQ(Told(), Events());
    // Now the touch passes through to the one below, which gets selected.
    group.blocksRays = false;
    Tap({0, 0});
    EXPECT_EQ(EventSystem::Selected(), &below.object);
    group.Remove();
    Tap({0, 0});
    EXPECT_EQ(clicks, 2);
}

TEST_F(UiTest, TheSwitchEndsAPressWithoutAClick) {
    Area("button", {0, 0}).Add<Listener>();
    Do(Does::Press, {0, 0});
    EventSystem::SetInputOn(false);
    // The press ends at once, without waiting for a frame, so no control stays pressed while input
    // is off.
    EXPECT_EQ(Told(), (Events{"button down", "button up"}));
    Do(Does::Lift, {0, 0});
    Touches::InjectBack();
    Tap({0, 0});
    EXPECT_EQ(Told(), Events());
    EventSystem::SetInputOn(true);
    Tap({0, 0});
    // Down, up and click of this one tap; nothing that came while input was off is made up for.
    EXPECT_EQ(Told().size(), 3u);
}

TEST_F(UiTest, GroupsPlaceWhatStandsInThemBeforeAnybodyAsks) {
    GameObject& list = Area("list", {0, 0}, {500, 100});
    auto& group = list.Add<LayoutGroup>();
    group.spacing = {10, 20};
    group.padding = {5, 6, 7, 8};
    group.align.point = {0, 1};
    group.fitsWidth = group.fitsHeight = true;
    std::vector<GameObject*> entries;
    for (float width : {100.f, 200.f, 50.f}) entries.push_back(&Area("entry", {0, 0}, {width, 40}, &list));

    // The entries' left edges, measured from the list's own left edge. Min() counts from the
    // pivot, so the position has to be added.
    const auto lefts = [&] {
        const Rect& own = *Rect::Of(list);
        std::vector<float> found;
        for (GameObject* each : entries)
            found.push_back(Rect::Of(*each)->Position().x + Rect::Of(*each)->Min().x - own.Min().x);
        return found;
    };
    const Rect& rect = *Rect::Of(list);
    // The padding adds 5 + 7 across and 6 + 8 upwards. The entries take 100 + 200 + 50 and two
    // gaps of 10, together 370.
    EXPECT_EQ(rect.Size(), vec2(12 + 370, 14 + 40));
    // Each begins after the one before it and a gap: 5, 5 + 100 + 10 = 115, 115 + 200 + 10 = 325.
    EXPECT_EQ(lefts(), (std::vector<float>{5, 115, 325}));

    entries[2]->SetAsFirstSibling();
    // The order of the siblings decides, not the order of creation: the narrow one takes 5, and
    // the others follow at 65 and 175.
    EXPECT_EQ(lefts(), (std::vector<float>{65, 175, 5}));
    Rect::Of(*entries[0])->SetWidth(150);
    EXPECT_EQ(rect.Size().x, 12 + 420);
    entries[1]->SetActive(false);
    // An inactive entry gives up its gap as well: 150 + 50 + 10.
    EXPECT_EQ(rect.Size().x, 12 + 210);
    entries[1]->SetActive(true);
    EXPECT_EQ(rect.Size().x, 12 + 420);
    entries[0]->Destroy();
    Area("entry", {0, 0}, {0, 0}, &list);  // one that dies counts no more
    // Destroy() leaves the object until the frame, but it no longer counts. The new one is 0 wide
    // and still takes a gap: 200 + 50 + 0 + 20.
    EXPECT_EQ(rect.Size().x, 12 + 270);

    group.arrange = Arrangement::Grid;
    group.columns = 1;
    group.cell = {60, 30};
    // These are plain fields, so the group can't notice that they were written and has to be told.
    group.Change();
    // Three cells of 30 and two gaps of 20 make 130.
    EXPECT_EQ(rect.Size(), vec2(12 + 60, 14 + 130));

    // Three entries, and room for two above one another
    group.columns = 0;
    group.fitsHeight = false;
    Rect::Of(list)->SetHeight(14 + 100);
    group.Change();
    // With 0 columns the height decides: two cells and a gap take 80 of the 100, and a third would
    // need 130. That makes two columns: 60 + 10 + 60.
    EXPECT_EQ(rect.Size(), vec2(12 + 130, 14 + 100));
}

TEST_F(UiTest, ScrollViewsMoveTheirContentAndComeBack) {
    GameObject& view = Area("view", {0, 0}, {300, 200});
    GameObject& content = Area("content", {0, 0}, {300, 1000}, &view);
    auto& scroll = view.Add<ScrollView>();
    scroll.viewport = Rect::Of(view);
    scroll.content = Rect::Of(content);
    // The content's upper edge above the view's middle. At the very top it is 100, half the view's
    // height, and the content can move 1000 - 200 = 800 from there.
    const auto top = [&] { return content.LocalPosition().y + 500; };

    scroll.SetPosition({1, 1});
    EXPECT_EQ(top(), 100);
    EXPECT_EQ(scroll.Position(), vec2(0, 1));  // there is nothing to scroll to horizontally
    scroll.SetPosition({0, 0.5f});
    // Position 1 is the top and 0 the bottom, so one half moves the content by 400.
    EXPECT_EQ(top(), 500);

    Do(Does::Press, {0, 0});
    EXPECT_EQ(EventSystem::Selected(), &view);
    for (float y : {20, 40, 60}) Do(Does::Move, {0, y});
    EXPECT_NEAR(top(), 560, 0.01f);  // it stays under the finger
    Do(Does::Lift, {0, 60});
    Frames(5);
    EXPECT_GT(top(), 570);  // and glides on
    // Long enough for the glide to run out, so that the next drag starts from rest.
    Frames(300);

    const float before = top();
    Do(Does::Press, {0, 0});
    for (float y : {20, 40, 60}) Do(Does::Move, {0, y});
    // The finger stays down without moving, which uses up the speed of the drag.
    Frames(20);
    Do(Does::Lift, {0, 60});
    Frames(5);
    EXPECT_NEAR(top(), before + 60, 0.01f);  // but not from under a finger that has rested

    for (ScrollMovement movement : {ScrollMovement::Clamped, ScrollMovement::Elastic}) {
        scroll.movement = movement;
        scroll.SetPosition({0, -1});
        // One whole length beyond the bottom, which lies at 100 + 800 = 900. SetPosition lets it
        // go there; the next frames bring it back.
        EXPECT_EQ(top(), 900 + 800);
        Frame();
        // Clamped is back after a single frame. Elastic takes longer, but must come to rest at
        // exactly 900.
        EXPECT_EQ(top() == 900, movement == ScrollMovement::Clamped);
        Frames(100);
        EXPECT_EQ(top(), 900);
    }

    Rect::Of(content)->SetHeight(50);  // a content that fits lies at the top
    Frames(100);
    EXPECT_FLOAT_EQ(content.LocalPosition().y + 25, 100);
    EXPECT_EQ(scroll.Position(), vec2(0, 1));
}

// Writes broken lines as one reads them: "|" between lines, "#3" for a small picture, "-" before a struck letter.
static std::string Written(std::string_view text, float width) {
    std::string written;
    for (const Line& line : BreakIntoLines(text, width)) {
        if (!written.empty()) written += "|";
        for (const Sign& sign : line.signs) {
            if (sign.isStruck) written += "-";
            written += sign.icon >= 0 ? Text("#", sign.icon) : std::string(1, char(sign.letter));
        }
    }
    return written;
}

TEST_F(UiTest, TextsAreBrokenWhereTheyMay) {
    // The lines below are measured in letters of one width, ten to a line. The small extra where
    // texts are compared keeps rounding from pushing the tenth letter to the next line.
    const float ten = 10 * Letters::Width(U'o');
    const struct {
        const char *text, *written;
    } cases[] = {
        {"ooooo ooo ooo", "ooooo ooo|ooo"},
        {"oooooooooo oo", "oooooooooo|oo"},
        {"oooooooooooooo", "oooooooooo|oooo"},
        {"oo<br>oo\noo", "oo|oo|oo"},
        {"<sprite=9> ", "#9 "},  // blanks are kept as they are
        {"<color=red><s></color>25</s> 5", "-2-5 5"},
        {"<b> < 3", "<b> < 3"},  // no tags of ours
        {"", ""},
    };
    for (const auto& [text, written] : cases) EXPECT_EQ(Written(text, ten * 1.001f), written) << text;

    // This line ends at a blank, so no word is cut.
    EXPECT_FALSE(BreakIntoLines("ooooo ooo ooo", ten)[0].endsInWord);
    EXPECT_TRUE(BreakIntoLines("oo oooooooooooo", ten)[1].endsInWord);  // a label that may shrink does so instead

    const auto struck = BreakIntoLines("<color=red><s></color>25</s>", ten)[0].signs[0];
    // The stroke takes the colour that holds where it is opened. The colour ends before the 2, so
    // the digit itself has none.
    EXPECT_FALSE(struck.color);
    Color red;
    ASSERT_TRUE(Color::FromText("red", red));
    EXPECT_EQ(struck.strikeColor, red);
}

// Written as one reads them, shown as they are seen from the left.
TEST_F(UiTest, TextsMayReadFromTheRight) {
    const auto seen = [](std::string_view text) {
        std::u32string letters;
        // Wide enough for one line, so the letters come in the order in which they are seen.
        const auto lines = BreakIntoLines(text, 1000);
        for (const Sign& sign : lines[0].signs) letters += sign.letter;
        return letters;
    };
    // The first letter that has a direction sets that of the whole line: after "Hi" the
    // exclamation mark stays at the right end, while the full stop after the time goes to the left
    // end. Numbers and Latin words keep their own order within a line that runs the other way. In
    // the Arabic word two letters join into one sign, so four letters become three.
    const std::pair<const char*, std::u32string> kTexts[] = {
        {"left (to) 3/5", U"left (to) 3/5"},
        {"שלום 3/5 (ab)", U"(ab) 3/5 םולש"},
        {"שלום 01d:02h:30m.", U".01d:02h:30m םולש"},
        {"Hi שלום!", U"Hi םולש!"},
        {"سلام", U"\uFEE1\uFEFC\uFEB3"},  // its first letter takes the next one's hand, the last one stands alone
        {"غنِّ", U"\uFEE6\uFECF"},          // without its vowels
        {"5 <sprite=3>", std::u32string{U'5', U' ', 0}},  // an amount reads alike everywhere
    };
    // An icon has the letter 0, which is why the last expected text ends in one.
    for (const auto& [text, expected] : kTexts) EXPECT_TRUE(seen(text) == expected) << text;
}

TEST_F(UiTest, CanvasesInTheWorldAreTouchedThroughTheCamera) {
    GameObject& eye = GameObject::Make("camera");
    eye.SetPosition({-30, 30, 30});
    eye.SetRotation({35, 135, 0});
    auto& camera = eye.Add<Camera>();
    GameObject& popup = GameObject::Make("popup");
    popup.SetPosition({2, 1, -1});
    // Turned like the camera, so that the canvas faces it.
    popup.SetRotation({35, 135, 0});
    popup.Add<Canvas>().isInWorld = true;
    GameObject& button = Area("button", {0, 0}, {1, 1}, &popup);
    // In the world a canvas unit is a world unit, so the button covers 0 to 1 on both axes, to one
    // side of the popup's origin.
    Rect::Of(button)->SetPosition({0.5f, 0.5f});

    const auto at = [&](vec3 own) { return vec2(camera.WorldToScreen(popup.ToWorld(own))); };
    // Near the far corner of the button. With an axis mirrored, this point would fall outside it.
    EXPECT_EQ(EventSystem::ObjectsAt(at({0.9f, 0.9f, 0})), std::vector{&button});
    EXPECT_TRUE(EventSystem::ObjectsAt(at({-0.1f, 0.5f, 0})).empty());
}
