#pragma once

#include <glm/glm.hpp>
#include <string>

namespace engine {

class Painter;

// The window, or a surface that nobody sees.
class Screen {
public:
    // False when there is no display to open a window on. Without one all works the same, for pictures and tests; what
    // it takes to draw is made ready by the first frame that is drawn.
    static bool OpenWindow(const std::string& title, glm::ivec2 size);
    static void OpenHidden(glm::ivec2 size);
    static void Close();
    static bool IsSeen();     // there is a window, and so a player
    static bool IsPutAway();  // but it is minimised
    static void ComeToFront();

    static constexpr glm::vec2 kLaidOutOn{1920, 1080};  // units

    static glm::vec2 Size();        // in pixels
    static float PixelsPerUnit();   // as many as fit, whichever way the window is narrower
    static float PixelsPerPoint();  // of the system's own measure, in which it tells where the mouse is

    // Draws a frame: the world through the main camera, then what was added to be in front of it.
    static void Draw() { Prepare(), Show(); }
    static void Prepare();  // hands all pictures to the renderer
    static void Show();
    static int DrawCalls();                           // of the last frame
    static void DrawInFront(void (*draw)(Painter&));  // said once, for all frames

    // Writes what a player sees as a PNG.
    static bool SavePicture(const std::string& path);
};

}  // namespace engine
