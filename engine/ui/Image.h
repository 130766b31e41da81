#pragma once

#include "engine/ui/Graphic.h"

namespace engine {

// From which side a picture fills up.
enum class FillFrom { Left, Right, Bottom, Top };

// A picture that fills its rectangle; without one, a plain area of its colour. A panel keeps its corners at any size.
class Image : public Graphic {
public:
    Picture picture;
    std::shared_ptr<Material> material;  // none: the normal one
    float fillAmount = 1;                // the part of it that is seen, from 0 to 1
    FillFrom fillFrom = FillFrom::Left;
    bool keepsEnds = false;   // a part of it is drawn smaller instead of cut off, like the filling of a round bar
    bool keepsShape = false;  // as large as the rectangle allows without distorting it

    void Draw(Painter& painter, const Flat& on, float alpha) override;

    FIELDS_OF(Graphic, picture, material, fillAmount, fillFrom, keepsEnds, keepsShape)

private:
    Box Shown() const;
    Box Filled() const;
};

}  // namespace engine
