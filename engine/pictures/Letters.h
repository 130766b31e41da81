#pragma once

namespace engine {

// The measures of letters, in parts of the height of a line. They are the same at every size; `Painter` draws them.
class Letters {
public:
    static float Width(char32_t letter);       // from its beginning to that of the next one
    static constexpr float kBaseline = 0.22f;  // above the bottom of the line
    static constexpr float kCapitals = 0.56f;  // the height of an "E"
};

}  // namespace engine
