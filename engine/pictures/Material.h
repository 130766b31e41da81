#pragma once

#include "engine/data/Fields.h"
#include "engine/pictures/Color.h"

namespace engine {

// A way of drawing that several things share. Two are the same only if they are one and the same record.
struct Material {
    float grey = 0;             // how much of the colours is gone, from 0 to 1
    Color dark = Color::Black;  // what the darkest and the brightest parts of the grey are then
    Color light = Color::White;
    bool isShapeOnly = false;  // the picture's outline, filled with the colour it is drawn in

    // A band of light that lies across the picture.
    float strength = 0;         // how bright, from 0 to 1
    float slide = 0;            // where its middle is, from 0 at the left to 1 at the right
    float distortStrength = 0;  // how far it leans to the right, in widths of the picture

    FIELDS(grey, dark, light, isShapeOnly, strength, slide, distortStrength)
};

}  // namespace engine
