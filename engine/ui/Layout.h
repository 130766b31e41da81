#pragma once

namespace engine {

// Keeps rectangles in their places. A frame in which nothing changed costs nothing.
class Layout {
public:
    static void Step();  // once a frame, after objects are destroyed and before drawing
};

}  // namespace engine
