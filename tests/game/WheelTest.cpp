/*
 * Spins both kinds of wheel to given sections and checks that each spin ends within five seconds,
 * with the right slot at the pointer.
 */
#include "game/shop/wheel/SpinWheel.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class WheelTest : public GameTest {
protected:
    WheelTest() { Scenes::Open("cases/Parts"); }
};

// What is given was drawn before: the wheel must show the same.
TEST_F(WheelTest, TheSectionThatWasChosenComesToThePointer) {
    for (const char* file : {"views/wheel/Wheel", "views/wheel/PremiumWheel"}) {
        auto& wheel = Template(file).Copy(Scenes::Find("UI")).Need<SpinWheel>();
        // The same wheel is spun three times, so the later spins must also come out right on a
        // wheel that has turned before.
        for (int section : {1, 3, 7}) {
            bool hasLanded = false;
            wheel.Idle();
            wheel.OnSpinTheWheel(section, {&wheel, [&] { hasLanded = true; }});
            Play(5);
            EXPECT_TRUE(hasLanded) << file;
            const auto slots = wheel.object.GetAllBelow<SpinWheelSlot>();
            const auto height = [](const SpinWheelSlot* slot) { return slot->object.Position().y; };
            // The pointer is taken to be where y is greatest, so the slot with the greatest y must
            // be the chosen one.
            EXPECT_EQ(*std::ranges::max_element(slots, {}, height), wheel.Slot(section)) << file << " " << section;
        }
    }
}

}  // namespace
