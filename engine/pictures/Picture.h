#pragma once

#include <glm/vec2.hpp>
#include <string>
#include <string_view>

namespace engine {

class Json;
class JsonWriter;
struct PictureSource;

// A picture by its name in content/pictures. Which drawn shapes or image file it is, only content knows.
class Picture {
public:
    Picture() = default;
    Picture(std::string_view name);  // an unknown name is an error line and no picture
    Picture(const char* name) : Picture(std::string_view(name)) {}

    explicit operator bool() const { return source; }
    friend bool operator==(const Picture&, const Picture&) = default;
    const std::string& Name() const;
    glm::vec2 Size() const;  // in units of the UI; 100 of them are one unit of the world

    // Whether one sees something there, which a shadow isn't. Its lower left is 0, its upper right 1.
    bool IsPaintedAt(glm::vec2 part) const;

    static bool Exists(std::string_view name);

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    friend class Painter;
    PictureSource* source = nullptr;
};

}  // namespace engine
