#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/data/OrderedMap.h"

namespace engine {

// A piece of JSON: what a content file, a save record or a service's answer holds.
class Json {
public:
    using List = std::vector<Json>;
    using Map = OrderedMap<std::string, Json>;

    // Not inline: every file would pay for them at each build.
    Json();
    Json(const Json&);
    Json(Json&&) noexcept;
    Json& operator=(const Json&);
    Json& operator=(Json&&) noexcept;
    ~Json();
    Json(std::nullptr_t);
    Json(bool yes);
    Json(int number);
    Json(int64_t number);
    Json(float number);
    Json(double number);
    Json(const char* text);
    Json(std::string text);
    Json(List list);
    Json(Map map);

    bool IsNull() const { return value.index() == 0; }
    bool IsBool() const { return std::holds_alternative<bool>(value); }
    bool IsWhole() const { return std::holds_alternative<int64_t>(value); }
    bool IsNumber() const { return IsWhole() || std::holds_alternative<double>(value); }
    bool IsText() const { return std::holds_alternative<std::string>(value); }
    bool IsList() const { return std::holds_alternative<List>(value); }
    bool IsMap() const { return std::holds_alternative<Map>(value); }

    // Each gives `fallback`, or something empty, when the value is of another kind.
    bool Bool(bool fallback = false) const;
    int Int(int fallback = 0) const;
    int64_t Whole(int64_t fallback = 0) const;
    double Number(double fallback = 0) const;
    const std::string& Text() const&;
    const List& AsList() const&;
    const Map& AsMap() const&;
    std::string Text() && { return std::string(std::as_const(*this).Text()); }  // a copy: the value itself is going
    List AsList() && { return List(std::as_const(*this).AsList()); }
    Map AsMap() && { return Map(std::as_const(*this).AsMap()); }
    const Json& operator[](std::string_view key) const;  // null when missing
    const Json& operator[](size_t index) const;

    // To change it. A null becomes a map or a list.
    Json& operator[](std::string_view key);
    List& MakeList();
    Map& MakeMap();

    // Where it was read, for messages: "content/scenes/GamePlay.json:12". Empty when it was made by code.
    std::string Place() const;
    bool IsFromFile() const { return file != 0; }
    const char* KindName() const;

    friend bool operator==(const Json& a, const Json& b);

    // Reads a text. A mistake leaves null and tells what was expected, with its line: "line 3: expected ',' or '}'". Of
    // a file of content it leaves what stands before the mistake, so that the game can go on. Comments (// and /* */)
    // and a comma before a closing bracket are allowed. `line` is the one of the file on which the text begins.
    static Json Parse(std::string_view text, std::string* mistake = nullptr, std::string_view file = {}, int line = 1);

    // The entries of a map, each still a text: for whoever needs a few of thousands, or each of them once.
    struct Entry {
        std::string name, text;
        int line;
    };
    static std::vector<Entry> Split(std::string_view text, std::string* mistake = nullptr);

    // Compact, entries in their order.
    std::string Write() const;

private:
    friend class JsonMaker;
    friend class JsonWriter;
    std::variant<std::monostate, bool, int64_t, double, std::string, List, Map> value;
    bool isShort = false;  // a 32-bit number, written in its shortest form
    uint16_t file = 0;
    uint32_t line = 0;
};

// Writes JSON text piece by piece. A number that isn't finite is written as 0, with an error line.
class JsonWriter {
public:
    void Null();
    void Bool(bool yes);
    void Whole(int64_t number);
    void Number(double number);
    void Number(float number);  // in its shortest form
    void Text(std::string_view text);
    void Raw(std::string_view json);  // finished JSON
    void BeginMap();
    void Key(std::string_view key);
    void EndMap();
    void BeginList();
    void EndList();
    void Value(const Json& value);

    std::string Take();  // what was written

private:
    char* Room(size_t letters);
    void Put(char letter);
    void Put(std::string_view letters);
    template <class Given> void PutNumber(Given number);
    void Separate();

    std::string text;
    size_t used = 0;  // letters of `text`
    bool needsComma = false;
};

}  // namespace engine
