#pragma once

#include <optional>

#include "engine/objects/Component.h"

namespace engine {

// A point of a rectangle, from (0, 0) at its bottom left to (1, 1) at its top right. Content may name it: "top left",
// "top", "center", "right" ...
struct Anchor {
    vec2 point{0.5f};

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;
};

// The place and size of a UI object. Its anchors are two points of the parent's rectangle: where they coincide the
// object keeps its size, where they lie apart it grows with its parent. It is always laid out: every question about it,
// its object's place in the world included, is answered for this very moment.
class Rect : public Component {
public:
    // Where the pivot lies, measured from the anchors. Moving the object itself changes it as well.
    vec2 Position() const;
    void SetPosition(vec2 position);
    void SetPosition3D(vec3 position);  // z: in front of the parent or behind it

    vec2 Size() const;
    void SetSize(vec2 size);  // whatever the anchors are
    void SetWidth(float width) { SetSize({width, Size().y}); }
    void SetHeight(float height) { SetSize({Size().x, height}); }

    vec2 AnchorMin() const { return anchorMin; }
    vec2 AnchorMax() const { return anchorMax; }
    vec2 Pivot() const { return pivot; }
    void SetAnchors(vec2 min, vec2 max);  // keeps the position, and the size beyond the anchors
    void SetPivot(vec2 pivot);            // keeps the position
    void CopyAnchors(const Rect& from);   // its pivot too
    void PutAt(vec2 parentPoint);         // both anchors there, nothing between them and the pivot

    // The corners in the object's own space, where the pivot is the origin.
    vec2 Min() const { return -pivot * Size(); }
    vec2 Max() const { return (vec2(1) - pivot) * Size(); }
    bool Contains(vec2 ownPoint) const;

    // Where a point of the screen lies in the object's own space, seen through its canvas.
    vec2 FromScreen(vec2 screenPoint) const;
    vec2 FromScreen(vec2 screenPoint, bool isInWorld) const;
    bool IsAt(vec2 screenPoint, bool isInWorld) const { return Contains(FromScreen(screenPoint, isInWorld)); }

    static Rect* Of(const GameObject& object);  // quicker than `Get`

    // Where an object stands below its parent. One that comes to life only now is put in its place first.
    static vec3 PlaceOf(const GameObject& object);

    void OnCreated() override;
    void OnActivated() override;
    void OnDeactivated() override;
    void OnTreeChanged(Keep keep) override;

    FIELDS_OF(Component, anchor, anchorMin, anchorMax, pivot, position, size, fill)

private:
    void Read();          // what content said, once
    void Place();         // by its fields, in its parent's rectangle of now
    void TakePosition();  // from where its object stands
    void TellGroupAbove() const;
    const Rect* Above() const;
    Rect& Placed() const;

    std::optional<Anchor> anchor;  // stands for both anchors and the pivot at once
    vec2 anchorMin{0.5f};
    vec2 anchorMax{0.5f};
    vec2 pivot{0.5f};
    vec2 position{0};
    vec2 size{0};       // beyond the span of the anchors
    bool fill = false;  // the whole parent, grown by `size`

    bool isPlaced = false;
    vec2 anchorPoint{0};  // in the parent's space
    vec2 wholeSize{0};
};

}  // namespace engine
