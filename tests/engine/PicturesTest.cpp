/*
 * Draws small scenes on a hidden screen, saves what is seen, loads it again and compares single
 * pixels; what no pixel can tell is asked of the picture sources, the pages, the artist and the
 * pixel cache directly. The fixture keeps content and cache in one folder of the test's own and
 * sets up a camera under which a unit is 50 pixels wide. A test names pictures with Show and looks
 * at them with Take. Where it matters which work is finished, the tests call the screen and the
 * artist by hand, so the order of those calls is part of what they check.
 */
#include <SDL_image.h>
#include <sanitizer/lsan_interface.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "engine/pictures/making/PictureSource.h"
#include "engine/touch/Picking.h"
#include "tests/engine/TestParts.h"

using namespace engine;
namespace files = std::filesystem;

namespace {

// Only the build with the sanitizers looks for leaks.
void MindLeaks([[maybe_unused]] bool isOn) {
#ifdef __SANITIZE_ADDRESS__
    // What is allocated between the two calls isn't reported as a leak. They have to come in
    // pairs, off first and then on: an enable without its disable ends the program.
    isOn ? __lsan_enable() : __lsan_disable();
#endif
}

using Pixel = std::array<int, 3>;
constexpr Pixel kRed{255, 0, 0}, kGreen{0, 255, 0}, kBlue{0, 0, 255};

// Written as a player would see it, and read again.
class Photo {
public:
    explicit Photo(const std::string& path) {
        Screen::SavePicture(path);
        SDL_Surface* read = IMG_Load(path.c_str());
        // Whatever format was loaded, a pixel is now three bytes in the order red, green, blue,
        // which At counts on.
        surface = SDL_ConvertSurfaceFormat(read, SDL_PIXELFORMAT_RGB24, 0);
        SDL_FreeSurface(read);
    }
    ~Photo() { SDL_FreeSurface(surface); }

    Pixel At(int x, int y) const {  // from the bottom left, as everywhere
        // Rows are stored from the top, and a row may be longer in memory than its pixels, hence
        // pitch instead of w * 3. In a picture 200 high, y = 0 reads row 199.
        const auto* pixel =
            static_cast<const uint8_t*>(surface->pixels) + (surface->h - 1 - y) * surface->pitch + x * 3;
        return {pixel[0], pixel[1], pixel[2]};
    }
    Pixel Middle() const { return At(surface->w / 2, surface->h / 2); }

private:
    SDL_Surface* surface;
};

}  // namespace

// A content folder and a cache of its own, and a small hidden screen that shows 4 x 4 units.
class PicturesTest : public EngineTest {
protected:
    PicturesTest() {
        // Named before the screen opens and forgotten only after it has closed, so that the cache
        // of whoever runs the tests isn't touched. The folder itself, a member, is there before
        // this body and until after the destructor's.
        setenv("XDG_CACHE_HOME", content.Folder().c_str(), 1);
        content.Write("pictures/Plain.json", R"({
            "red": { "shape": "Box", "fill": "#ff0000" },
            "green": { "shape": "Box", "fill": "#00ff00" },
            "blue": { "shape": "Box", "fill": "#0000ff" },
            "sea": { "size": [32, 540], "border": 0, "shape": "Box", "fill": "#0000ff" },
            "framed": { "shape": "Box", "size": 600, "corner": 200, "outline": 40, "fill": ["#ff0000", "#0000ff"] },
            "tall hat": { "size": 128, "layers": [ { "shape": "Ellipse", "size": [60, 220], "fill": "#ff0000" } ] }
        })");
        Screen::OpenHidden({200, 200});
        GameObject& eye = GameObject::Make("Camera");
        eye.SetPosition({0, 0, -50});
        eye.Add<Camera>().size = 2;
    }
    ~PicturesTest() override {
        Screen::Close();
        unsetenv("XDG_CACHE_HOME");
    }

    Photo Take() const {
        MindLeaks(false);  // the graphics driver forgets a few bytes whenever it is closed
        Screen::Draw();
        MindLeaks(true);
        // Made directly in the caller's place, without a copy, so the surface is freed once.
        return Photo(content.Folder() / "photo.png");
    }

    // The camera stands at -50 and looks towards higher z, so a smaller distance is nearer. It is
    // a place in the world, also for an object with a parent.
    static SpriteRenderer& Show(const char* picture, float distance = 0, GameObject* parent = nullptr) {
        GameObject& object = GameObject::Make(picture, parent);
        object.SetPosition({0, 0, distance});
        auto& sprite = object.Add<SpriteRenderer>();
        sprite.picture = picture;
        return sprite;
    }

    const OwnContent content;
};

TEST_F(PicturesTest, TheWorldIsDrawnBackToFront) {
    auto& red = Show("red", 5);
    auto& green = Show("green", 3);
    EXPECT_EQ(Take().Middle(), kGreen) << "the nearer one covers the other";
    red.order = 1;
    EXPECT_EQ(Take().Middle(), kRed) << "the order counts more than the distance";
    green.layer = SortingLayer::PickItem;
    EXPECT_EQ(Take().Middle(), kGreen) << "the layer counts more than the order";
    green.object.SetActive(false);
    EXPECT_EQ(Take().Middle(), kRed);
    Show("blue", 5).order = 1;
    EXPECT_EQ(Take().Middle(), kBlue) << "of two in the same place, the later one is in front";
}

TEST_F(PicturesTest, AGroupIsOneThing) {
    GameObject& item = GameObject::Make("Item");
    item.SetPosition({0, 0, 5});
    auto& group = item.Add<SortingGroup>();
    auto& first = Show("red", 1, &item);
    Show("green", 8, &item);
    EXPECT_EQ(Take().Middle(), kGreen) << "its parts follow the tree, whatever their distance";
    // At 4 it is nearer than the item at 5, whose place counts for both parts, although red itself
    // stands at 1.
    Show("blue", 4);
    EXPECT_EQ(Take().Middle(), kBlue) << "its parts share its place, even the nearest one";
    group.order = 1;
    // The group's order of 1 now beats blue's 0, and within the group red, as the last sibling,
    // covers green.
    first.object.SetAsLastSibling();
    EXPECT_EQ(Take().Middle(), kRed);

    GameObject& note = GameObject::Make("Note", &item);
    // As the first sibling the note would lie beneath red and green. Only its own place, with
    // order 2 against the group's 1, brings it to the front.
    note.SetAsFirstSibling();
    auto& apart = note.Add<SortingGroup>();
    apart.isApart = true;
    apart.order = 2;
    Show("blue", 8, &note);
    EXPECT_EQ(Take().Middle(), kBlue) << "what stands apart has a place of its own";
}

TEST_F(PicturesTest, PanelsKeepTheirCornersAtAnySize) {
    GameObject& canvas = GameObject::Make("Canvas");
    canvas.Add<Canvas>();
    GameObject& panel = GameObject::Make("Panel", &canvas);
    panel.Add<Image>().picture = "framed";
    // Takes a size in units and returns 24 pixels on the diagonal that leads inwards from the
    // panel's bottom left corner, the panel being in the middle of the screen. A panel of 60 x 60
    // pixels starts at 100 - 30 = 70 and is read from (70, 70) to (93, 93); one of 160 x 100
    // starts at (20, 50). Equal rows of pixels mean that the corner wasn't stretched.
    const auto corner = [&](vec2 size) {
        panel.Get<Rect>()->SetSize(size);
        App::Frame(0);
        const Photo photo = Take();
        const vec2 at = vec2(100) - size * Screen::PixelsPerUnit() / 2.f;
        std::vector<Pixel> pixels;
        for (int i = 0; i < 24; ++i) pixels.push_back(photo.At(int(std::lround(at.x)) + i, int(std::lround(at.y)) + i));
        return pixels;
    };
    const float unit = 1 / Screen::PixelsPerUnit();
    const auto small = corner(vec2(60, 60) * unit);
    EXPECT_EQ(small, corner(vec2(160, 100) * unit));
    // Without this, two diagonals on which nothing was drawn would pass as equal.
    EXPECT_NE(small.front(), small.back()) << "the corner is round";
}

TEST_F(PicturesTest, TheSeaReachesTheEdgesOfTheWindow) {
    Camera::Main()->backdrop = "sea";
    const Photo photo = Take();
    // The middle of each edge, 199 being the last of 200 pixels. The picture is much narrower than
    // it is high, so it has to be widened to get there.
    for (const auto& [x, y] : {std::pair(0, 100), {199, 100}, {100, 0}, {100, 199}}) EXPECT_EQ(photo.At(x, y), kBlue);
}

TEST_F(PicturesTest, AGreyPictureHasNoColours) {
    auto& sprite = Show("red");
    // A material as it is made changes nothing, so what follows is the work of grey alone.
    sprite.material = std::make_shared<Material>();
    EXPECT_EQ(Take().Middle(), kRed);
    sprite.material->grey = 1;
    const Pixel grey = Take().Middle();
    EXPECT_EQ(grey[0], grey[1]);
    EXPECT_EQ(grey[1], grey[2]);
    // Black has three equal parts as well.
    EXPECT_GT(grey[0], 0);
}

// The ellipse is 220 high in a picture of 128, and what sticks out must not be cut off, neither in
// its own colours nor when only its shape is used.
TEST_F(PicturesTest, AShapeIsAsTallAsItsPicture) {
    auto& hat = Show("tall hat");
    const auto brim = [this] { return Take().At(100, 125); };  // beyond the picture's own size
    EXPECT_EQ(brim(), kRed);
    hat.material = std::make_shared<Material>();
    hat.material->isShapeOnly = true;
    hat.color = Color(0, 0, 1, 1);
    // Red tinted with blue would be black, so blue shows that the picture's own colour no longer
    // counts.
    EXPECT_EQ(brim(), kBlue);
}

TEST_F(PicturesTest, AMistakeInAPictureIsOneLine) {
    constexpr std::pair<const char*, const char*> kLines[] = {
        {"misspelt word", R"({ "shape": "Box", "colour": "#ffffff" })"},
        {"no colour", R"({ "shape": "Box", "fill": "reddish" })"},
        {"no shape", R"({ "shape": "Cube" })"},
        {"nothing to draw", R"({ "size": 100 })"},
        {"no such file", R"("images/Missing.png")"},
        {"outside", R"("../../secret.png")"}};
    std::string all = "{";
    // The last entry ends with a comma too, which the reader has to accept.
    for (auto& [name, line] : kLines) all += Text("\"", name, "\": ", line, ",\n");
    content.Write("pictures/Broken.json", all + "}");
    for (auto& [name, line] : kLines) {
        const int before = ErrorsLogged();
        // Counted around this first request alone. A picture with a mistake still counts as
        // present, so that those who show it needn't ask.
        EXPECT_TRUE(Picture(name)) << name;
        EXPECT_EQ(ErrorsLogged() - before, 1) << name;
        Show(name);
    }
    // Nearer than the broken ones, which stand at 0 and are drawn behind it.
    Show("red", -1);
    EXPECT_EQ(Take().Middle(), kRed) << "the game goes on";
}

TEST_F(PicturesTest, AMissingFontIsOneLine) {
    content.Write("fonts/Fonts.json", R"({ "letters": ["Nowhere.ttf", "quicksand/Quicksand-Bold.ttf"] })");
    EXPECT_GT(Letters::Width(U'W'), Letters::Width(U'i')) << "the next font has the letter";
    EXPECT_EQ(NewErrors(), 1);
}

TEST_F(PicturesTest, ADamagedCacheIsDrawnAnew) {
    const files::path cache = content.Folder() / "merge-game" / "pictures";
    // Stands for the end of the game and its next start, after which the cache is found on the
    // disk.
    const auto restart = [&] {
        Screen::Close();
        Screen::OpenHidden({200, 200});
    };
    Show("red");
    EXPECT_EQ(Take().Middle(), kRed);
    restart();
    const auto whole = files::file_size(cache);
    // With more than 100 bytes, cutting off 50 leaves over half of the file.
    ASSERT_GT(whole, 100u);
    files::resize_file(cache, whole - 50);  // killed while it wrote
    EXPECT_EQ(Take().Middle(), kRed);
    restart();
    // The picture that was cut off has been stored again, and the torn end takes up no room beside
    // it.
    EXPECT_EQ(files::file_size(cache), whole);
    // Opened for reading as well, since opening for writing alone would empty the file. The size
    // stays the same, so only the content can give the damage away.
    std::fstream(cache, std::ios::in | std::ios::out | std::ios::binary).seekp(long(whole) / 2) << "damaged";
    EXPECT_EQ(Take().Middle(), kRed);
}

TEST_F(PicturesTest, AWholeScreenIsDrawnWithoutAGpu) {
    // SDL loads the graphics libraries that these two name, and there is none of that name.
    for (const char* driver : {"SDL_VIDEO_EGL_DRIVER", "SDL_VIDEO_GL_DRIVER"}) setenv(driver, "none", 1);
    Screen::OpenHidden({1920, 1080});
    // All three lie at the same distance with the same order, so the last one made is in front.
    for (const char* picture : {"red", "framed", "green"}) Show(picture).object.SetLocalScale({20, 20, 1});
    EXPECT_EQ(Take().Middle(), kGreen);
}

TEST_F(PicturesTest, WhatTheArtistHasYetToDrawIsSeenAllTheSame) {
    Show("framed");
    // The photo comes before the artist's step, so what this frame asked for isn't ready yet and
    // something coarser has to stand in. Black is the empty screen.
    const auto seen = [&] {
        App::Frame(0.016f);
        const Photo photo = Take();
        Artist::Step();
        return photo.Middle() != Pixel{0, 0, 0};
    };
    EXPECT_TRUE(seen());
    Camera::Main()->size = 0.1f;  // as near as it gets
    for (int i = 0; i < 30; ++i) EXPECT_TRUE(seen());
}

TEST_F(PicturesTest, WhatIsNearBecomesFineInAnotherWindowToo) {
    PictureSource& red = *PictureSource::Find("red");
    // Asks for far more than is needed, 100, and so gets the finest level there is, which ends at
    // twice the detail of the pages.
    const auto isFine = [&] {
        App::Frame(0.016f);
        Screen::Draw();
        Artist::Step();
        return red.At(100, PictureLook::Plain()).pixelsPerUnit == 2 * Pages::Detail();
    };
    Screen::Draw();
    Artist::Step();
    const auto slow = Artist::Ask([] {
        SDL_Delay(50);  // so that the next order is lost
        return Pixels();
    });
    // The answers don't matter here: these frames only place the order for the fine picture while
    // the artist is held up.
    for (int i = 0; i < 12; ++i) isFine();
    Screen::OpenHidden({100, 100});
    int tries = 0;
    while (!isFine() && ++tries < 500) Artist::GiveTime(0.1);
    // The loop also ends at 500 tries, which then fails here.
    EXPECT_LT(tries, 500);
}

TEST_F(PicturesTest, WhatIsLargeIsSeenAtOnceAndSoonCrisp) {
    // So large that no frame has time to read it, even if the artist has drawn it ahead by now.
    content.Write("pictures/Large.json", R"({ "large": { "shape": "Ellipse", "size": 2500, "fill": "#ff0000" } })");
    Screen::Draw();
    Artist::Step();
    PictureSource& large = *PictureSource::Find("large");
    // Plays one frame and tells how fine the picture is that it got. It may be coarser than asked
    // for, but it must already have a place on a page.
    const auto fineness = [&] {
        App::Frame(0.016f);
        const auto& level = large.At(Pages::Detail(), PictureLook::White());
        EXPECT_GE(level.spot->page, 0);
        return level.pixelsPerUnit;
    };
    // Read by the artist while the test changes it, hence atomic. As long as it is true, the
    // artist can't get to the large picture.
    std::atomic<bool> isBusy = true;
    const auto other = Artist::Ask([&] {
        while (isBusy) SDL_Delay(1);
        return Pixels();
    });
    // An expectation that lets the test go on: leaving here would keep the artist waiting on a
    // variable that is gone.
    EXPECT_LT(fineness(), Pages::Detail());
    isBusy = false;
    while (!other->isDone) SDL_Delay(1);  // the artist ends that order first
    int tries = 0;
    while (fineness() < Pages::Detail() && ++tries < 10) Artist::GiveTime(1);
    EXPECT_LT(tries, 10);
}

TEST_F(PicturesTest, ThingsOfAllSizesShareAPage) {
    constexpr int kSide = 4000;
    Screen::Draw();
    std::vector<std::shared_ptr<Spot>> spots;
    int area = 0;
    for (int i = 0; area < kSide * kSide / 5 * 4; ++i) {
        // Sizes from 40 to 499 that look random but are the same in each run: 40 x 40, then 157 x
        // 351, then 274 x 202. They are added until four fifths of 4000 x 4000 are covered.
        const int width = 40 + i * 577 % 460, height = 40 + i * 311 % 460;
        spots.push_back(Pages::Put(Pixels{width, height, {}, std::vector<uint32_t>(size_t(width * height))}));
        area += width * height;
    }
    const auto areApart = [](const Spot& one, const Spot& other) {
        // Spots may touch, so equal edges count as apart.
        return one.max.x <= other.min.x || other.max.x <= one.min.x || one.max.y <= other.min.y ||
               other.max.y <= one.min.y;
    };
    for (const auto& one : spots) {
        EXPECT_EQ(one->page, spots[0]->page);
        for (const auto& other : spots) EXPECT_TRUE(one == other || areApart(*one, *other));
    }
}

TEST_F(PicturesTest, PagesThatWereTidiedAwayLeaveTheMemory) {
    constexpr long kMegabyte = 1 << 20, kFewPages = 400;
    const auto megabytes = [] {
        long all = 0, resident = 0;
        // The second number is the memory in use, counted in the system's pages: 51,200 of them at
        // 4096 bytes are 200 megabytes.
        std::ifstream("/proc/self/statm") >> all >> resident;
        return resident * sysconf(_SC_PAGESIZE) / kMegabyte;
    };
    Screen::Draw();
    std::vector<std::shared_ptr<Spot>> spots;
    const auto put = [&](int width) {
        spots.push_back(Pages::Put(Pixels{width, 500, {}, std::vector<uint32_t>(size_t(width) * 500, ~0u)}));
    };
    for (int i = 0; i < 24; ++i) put(1300);           // fill a page
    for (int i = 0; i < 16; ++i) put(1300), put(10);  // lie on the next one and in what is left of the first by turns
    Screen::Draw();
    const long before = megabytes();
    for (int i = 0; i < 7; ++i) {
        // Nothing is marked as seen for 60 frames, then everything at once, so the spots go out of
        // use and come back in each round.
        for (int frame = 0; frame < 60; ++frame) Pages::Begin(0);
        for (const auto& spot : spots) Pages::MarkSeen(*spot);
        Pages::Begin(100);
        Screen::Show();
    }
    // The first 24 pieces take 24 * 1300 * 500 * 4 bytes, about 60 megabytes. If each of the seven
    // rounds left that much behind, it would come to about 417, over the 400 allowed.
    EXPECT_LT(megabytes(), before + kFewPages);
}

TEST_F(PicturesTest, TheWidestPicturesAreSeenOnTheLargestScreens) {
    content.Write("pictures/Wide.json", R"({ "wide": { "shape": "Ellipse", "size": [1900, 20] } })");
    Screen::Draw();
    for (float detail : {1.f, 2.f, 4.f}) {
        Pages::SetDetail(detail);
        for (float near : {1.f, 2.f})
            EXPECT_GE(PictureSource::Find("wide")->At(near * detail, PictureLook::Plain()).spot->page, 0) << detail;
    }
}

TEST_F(PicturesTest, WhatIsStillSeenOutlivesAFullCache) {
    Pixels noise{2600, 2600, {}, {}}, found;
    // Multiplying by an odd number and wrapping at 32 bits gives no value twice, so packing can
    // hardly make this smaller. One such picture is 2600 * 2600 * 4 bytes, about 27 megabytes, and
    // a fill adds four.
    for (uint32_t i = 0; i < 2600 * 2600; ++i) noise.bytes.push_back(i * 2'654'435'761u);
    const auto fill = [&](const char* name) {
        for (int i = 0; i < 4; ++i) PixelCache::Add(Text(name, i), noise);
        PixelCache::Close();  // the game ends
    };
    // The two differ in nothing but their name, so what becomes of them depends on their use
    // alone.
    for (const char* name : {"seen", "forgotten"}) PixelCache::Add(name, {5, 1, {1, 2, 3}, {7, 8, 8, 8, 8}});
    fill("first");
    // This look is what saves it in the next fill. It has to be remembered although the cache is
    // closed in between.
    EXPECT_TRUE(PixelCache::Find("seen", found));
    fill("second");
    EXPECT_FALSE(PixelCache::Find("forgotten", found));
    EXPECT_TRUE(PixelCache::Find("seen", found));
    EXPECT_EQ(found.bytes, (std::vector<uint32_t>{7, 8, 8, 8, 8}));
    EXPECT_EQ(found.notes[2], 3);
}

TEST_F(PicturesTest, TheCameraFindsPointsOfTheWorldOnTheScreen) {
    Camera& camera = *Camera::Main();
    camera.object.SetRotation({35, -45, 0});
    camera.object.SetPosition({3, 20, -4});
    for (const vec3 point : {vec3(0), vec3(1, 2, 3), vec3(-7, 0, 11)}) {
        const vec3 onScreen = camera.WorldToScreen(point);
        // The way back needs the depth in z as well, so the whole vec3 is handed on.
        EXPECT_LT(glm::distance(camera.ScreenToWorld(onScreen), point), 1e-4f);
        const Ray ray = camera.RayThrough(vec2(onScreen));
        // The cross product is zero when the point lies on the line of the ray.
        EXPECT_LT(glm::length(glm::cross(point - ray.from, ray.direction)), 1e-4f);
        EXPECT_LT(glm::distance(vec2(camera.WorldToViewport(point)), vec2(onScreen) / 200.f), 1e-5f);
    }
    EXPECT_LT(glm::distance(vec2(camera.WorldToScreen(camera.object.Position())), vec2(100)), 1e-3f);
}
