/*
 * Moves records between memory and JSON, and from one to another, without knowing their classes.
 * The record functions add each field's offset to the start of the record and call its `Type`, and
 * the functions for lists, maps and pointers call on to their elements until plain values are
 * reached. A mistake in the data doesn't end the reading: the value concerned is passed over,
 * `Mistake` counts it, and the rest goes on. Rebinding belongs after copying, since until then
 * copied references still lead to the originals.
 */
#include "engine/data/Fields.h"

#include "engine/app/Log.h"
#include "engine/data/Content.h"
#include "engine/data/DidYouMean.h"
#include "engine/data/Mistakes.h"
#include "engine/data/NamedNumbers.h"
#include "engine/data/Numbers.h"

namespace engine {

const Field* RecordType::Find(const void* object, std::string_view name) {
    for (const Field& field : Of(object))
        if (field.name == name) return &field;
    return nullptr;
}

std::vector<std::string> RecordType::Names(const void* object) {
    std::vector<std::string> names;
    for (const Field& field : Of(object)) names.emplace_back(field.name);
    return names;
}

// Goes through the fields of the class, not those of the JSON, so they are set in the class's
// order and unwritten ones keep their defaults. `record` must be the start of an object that
// `type` describes.
void ReadRecord(const Json& from, void* record, RecordType& type) {
    if (from.IsNull()) return;
    if (!from.IsMap()) return Expected("a map of fields", from);
    for (const Field& field : type.Of(record))
        if (const Json* written = from.AsMap().Find(std::string_view(field.name)))
            field.type->read(*field.type, *written, static_cast<char*>(record) + field.offset);
    // Unknown names are told only for files. "type" is let through because `ReadPointer` uses it
    // to choose the class.
    if (!from.IsFromFile()) return;
    for (const auto& [name, value] : from.AsMap())
        if (name != "type" && !type.Find(record, name)) NoSuch("field", name, type.Names(record), value);
}

namespace {
// Shared with `WritePointer`, which may put "type" into the map first. `isSaved` counts only here:
// reading and copying take such a field all the same.
void WriteFields(JsonWriter& to, const void* record, RecordType& type) {
    for (const Field& field : type.Of(record)) {
        if (!field.isSaved) continue;
        to.Key(field.name);
        field.type->write(*field.type, to, static_cast<const char*>(record) + field.offset);
    }
}
}  // namespace

void WriteRecord(JsonWriter& to, const void* record, RecordType& type) {
    to.BeginMap();
    WriteFields(to, record, type);
    to.EndMap();
}

// Both records must be of the class that `type` describes, as offsets found for `from` are used on
// `to` as well. What isn't a field stays as it was in `to`.
void CopyRecord(const void* from, void* to, RecordType& type) {
    for (const Field& field : type.Of(from))
        field.type->copy(*field.type, static_cast<const char*>(from) + field.offset,
                         static_cast<char*>(to) + field.offset);
}

void RebindRecord(void* record, RecordType& type, const Twins& twins) {
    for (const Field& field : type.Of(record))
        if (field.type->rebind) field.type->rebind(*field.type, static_cast<char*>(record) + field.offset, twins);
}

namespace {
int mistakes = 0;
}

int Mistakes() { return mistakes; }

// Each mistake is counted, but one in a file is logged only when `IsNewMistake` agrees, so
// `Mistakes` can be higher than the number of lines.
void Mistake(const Json& where, std::string_view what) {
    ++mistakes;
    if (!where.IsFromFile()) return LogError(what);
    const std::string line = Text(where.Place(), ": ", what);
    if (Content::IsNewMistake(line)) LogError(line);
}

// A plain value is quoted, as in `expected a number, found true`. Anything else is named by its
// kind, since a whole list or map would swamp the message.
void Expected(std::string_view what, const Json& found) {
    const bool isPlain = found.IsText() || found.IsNumber() || found.IsBool();
    Mistake(found, Text("expected ", what, ", found ", isPlain ? found.Write() : found.KindName()));
}

void NoSuch(std::string_view what, std::string_view name, const std::vector<std::string>& known, const Json& where) {
    Mistake(where, Text("there is no ", what, " \"", name, "\"", DidYouMean(name, known)));
}

namespace detail {

// Keeps the distance from `begin` and not an address, so one entry serves all objects of the
// class: a field 16 bytes in is later found at `record + 16`.
void FieldCollector::Add(const char* name, void* field, const Type& type) {
    into.fields.push_back({name, uint32_t(static_cast<char*>(field) - begin), isSaved, &type});
}

// --- Plain values. Null keeps the default. ---

namespace {

// The test and the getter of `Json` are fixed at compile time. Only a value that passes the test
// is stored; a wrong one is told and the default stays.
template <class T, bool (Json::*IsIt)() const, auto Get>
constexpr Type Plain(void (*write)(const Type&, JsonWriter&, const void*)) {
    return {[](const Type&, const Json& from, void* to) {
                if ((from.*IsIt)())
                    *static_cast<T*>(to) = T((from.*Get)({}));
                else if (!from.IsNull())
                    Expected(std::is_same_v<T, bool> ? "true or false" : "a number", from);
            },
            write, &Assign<T>};
}

// For a vec3, `2` gives (2, 2, 2), while `[1, 5]` sets x and y and leaves z at its default.
template <class Vector> void ReadVector(const Type&, const Json& from, void* to) {
    constexpr int kLength = Vector::length();
    auto& vector = *static_cast<Vector*>(to);
    if (from.IsNull()) return;
    if (from.IsNumber()) {  // one number stands for all
        vector = Vector(float(from.Number()));
        return;
    }
    const size_t given = from.AsList().size();
    if (given < 2 || given > kLength) return Expected(Text("a list of ", kLength, " numbers"), from);
    // All are checked before the first is stored, so a bad list changes nothing.
    for (const Json& number : from.AsList())
        if (!number.IsNumber()) return Expected("a number", number);
    for (size_t i = 0; i < given; ++i) vector[int(i)] = float(from[i].Number());
}

template <class Vector> void WriteVector(const Type&, JsonWriter& to, const void* from) {
    to.BeginList();
    for (int i = 0; i < Vector::length(); ++i) to.Number((*static_cast<const Vector*>(from))[i]);
    to.EndList();
}

}  // namespace

const Type boolType = Plain<bool, &Json::IsBool, &Json::Bool>(
    [](const Type&, JsonWriter& to, const void* from) { to.Bool(*static_cast<const bool*>(from)); });
// Of the number types only this one also takes a text, if `NamedNumbers` knows it. For an unknown
// one the message may suggest a similar name.
const Type intType{
    [](const Type&, const Json& from, void* to) {
        if (from.IsNumber())
            *static_cast<int*>(to) = from.Int();
        else if (!from.IsText())
            from.IsNull() ? void() : Expected("a number", from);
        else if (!NamedNumbers::Find(from.Text(), *static_cast<int*>(to)))
            Mistake(from,
                    Text("expected a number, found ", from.Write(), DidYouMean(from.Text(), NamedNumbers::All())));
    },
    [](const Type&, JsonWriter& to, const void* from) { to.Whole(*static_cast<const int*>(from)); }, &Assign<int>};
const Type wholeType = Plain<int64_t, &Json::IsNumber, &Json::Whole>(
    [](const Type&, JsonWriter& to, const void* from) { to.Whole(*static_cast<const int64_t*>(from)); });
const Type floatType = Plain<float, &Json::IsNumber, &Json::Number>(
    [](const Type&, JsonWriter& to, const void* from) { to.Number(*static_cast<const float*>(from)); });
const Type doubleType = Plain<double, &Json::IsNumber, &Json::Number>(
    [](const Type&, JsonWriter& to, const void* from) { to.Number(*static_cast<const double*>(from)); });

const Type textType{
    [](const Type&, const Json& from, void* to) {
        if (from.IsText())
            *static_cast<std::string*>(to) = from.Text();
        else if (!from.IsNull())
            Expected("a text", from);
    },
    [](const Type&, JsonWriter& to, const void* from) { to.Text(*static_cast<const std::string*>(from)); },
    &Assign<std::string>};

// Takes any value, even null, which here replaces the default.
const Type jsonType{[](const Type&, const Json& from, void* to) { *static_cast<Json*>(to) = from; },
                    [](const Type&, JsonWriter& to, const void* from) { to.Value(*static_cast<const Json*>(from)); },
                    &Assign<Json>};

const Type vec2Type{&ReadVector<glm::vec2>, &WriteVector<glm::vec2>, &Assign<glm::vec2>};
const Type vec3Type{&ReadVector<glm::vec3>, &WriteVector<glm::vec3>, &Assign<glm::vec3>};
const Type vec4Type{&ReadVector<glm::vec4>, &WriteVector<glm::vec4>, &Assign<glm::vec4>};

// --- Enumerations: numbers as values, names as keys. Both are understood everywhere. ---

bool KeyFromText(std::string_view text, int& key) { return ReadNumber(text, key) || NamedNumbers::Find(text, key); }

// A signature ends with "[with auto value = engine::Shape::Box]", or "(engine::Shape)7]" for a number that has no name.
// A "_" at the end only keeps a name apart from the language's own words.
EnumNames NamesIn(const Signatures& signatures) {
    EnumNames names;
    for (size_t number = 0; number < signatures.size(); ++number) {
        std::string_view name = signatures[number]();
        // For Box, "engine::Shape::Box]" is left here, then "Box]" after the last colon, and "Box"
        // without the bracket.
        name = name.substr(name.rfind("= ") + 2);
        if (name.starts_with('(')) continue;
        // Without a colon `rfind` gives npos, and npos + 1 is 0, so the name of an enumerator
        // outside any scope is kept whole.
        name = name.substr(name.rfind(':') + 1);
        name.remove_suffix(name.ends_with("_]") ? 2 : 1);
        names.emplace_back(name, int64_t(number));
    }
    return names;
}

// An enumerator's own name goes before the same name in `NamedNumbers`. A number written as text
// is taken even if no enumerator has it.
bool EnumFromText(std::string_view text, const EnumNames& names, int64_t& value) {
    for (auto& [name, number] : names)
        if (name == text) return value = number, true;
    int number = 0;
    if (!KeyFromText(text, number)) return false;
    value = number;
    return true;
}

std::string EnumToText(int64_t value, const EnumNames& names) {
    for (auto& [name, number] : names)
        if (number == value) return std::string(name);
    return std::to_string(value);
}

void ReadEnum(const Type& type, const Json& from, void* to) {
    const auto& ways = *static_cast<const EnumWays*>(type.ways);
    int64_t value = from.Whole();
    if (from.IsNull()) return;
    // A number is stored whether or not an enumerator has it, and a text fills `value` within this
    // condition. Otherwise the message lists the names, as in `expected one of Box, Ball`.
    if (!from.IsNumber() && !(from.IsText() && EnumFromText(from.Text(), ways.names(), value))) {
        std::string known;
        for (auto& [name, number] : ways.names()) known += Text(known.empty() ? "one of " : ", ", name);
        return Expected(known, from);
    }
    ways.set(to, value);
}

void WriteEnum(const Type& type, JsonWriter& to, const void* from) {
    to.Whole(static_cast<const EnumWays*>(type.ways)->get(from));
}

// --- Lists ---

// Whether `entry` has stayed empty because there is no such "type", or no such file.
bool IsUnknown(const Type& type, const Json& from, const void* entry) {
    // A written null is meant to be empty, so it keeps its place in the list.
    return type.read == &ReadPointer && !from.IsNull() && !static_cast<const PointerWays*>(type.ways)->get(entry);
}

void ReadList(const Type& type, const Json& from, void* to) {
    const auto& ways = *static_cast<const ListWays*>(type.ways);
    if (from.IsNull()) return;
    if (!from.IsList()) return Expected("a list", from);
    const auto& list = from.AsList();
    // Emptied first, so that entries start from the defaults of their type and not from what the
    // list held before. A `std::array` can't shrink, so for it only the next call's result counts.
    ways.resize(to, 0);
    if (!ways.resize(to, list.size())) return Expected(Text("a list of ", ways.size(to)), from);
    // If the second of three shared records is unknown, `count` stays 1, the third is read into
    // entry 1, and the list is cut to 2 at the end.
    size_t count = 0;
    for (const Json& each : list) {
        void* entry = ways.at(to, count);
        type.element->read(*type.element, each, entry);
        if (!IsUnknown(*type.element, each, entry)) ++count;  // else the next one takes its place
    }
    ways.resize(to, count);
}

void WriteList(const Type& type, JsonWriter& to, const void* from) {
    const auto& ways = *static_cast<const ListWays*>(type.ways);
    to.BeginList();
    for (size_t i = 0; i < ways.size(from); ++i)
        type.element->write(*type.element, to, ways.at(const_cast<void*>(from), i));
    to.EndList();
}

void CopyList(const Type& type, const void* from, void* to) {
    const auto& ways = *static_cast<const ListWays*>(type.ways);
    // Entries that `to` already has are copied over, not made anew. For a `std::array` both
    // lengths are the same and this does nothing.
    ways.resize(to, ways.size(from));
    for (size_t i = 0; i < ways.size(from); ++i)
        type.element->copy(*type.element, ways.at(const_cast<void*>(from), i), ways.at(to, i));
}

void RebindList(const Type& type, void* value, const Twins& twins) {
    if (!type.element->rebind) return;
    const auto& ways = *static_cast<const ListWays*>(type.ways);
    for (size_t i = 0; i < ways.size(value); ++i) type.element->rebind(*type.element, ways.at(value, i), twins);
}

// --- Maps, in the order of their entries ---

void ReadMap(const Type& type, const Json& from, void* to) {
    const auto& ways = *static_cast<const MapWays*>(type.ways);
    if (from.IsNull()) return;
    if (!from.IsMap()) return Expected("a map", from);
    // A written map replaces the default one instead of adding to it.
    ways.clear(to);
    for (const auto& [key, value] : from.AsMap()) {
        // Two texts can mean one key: if Box is 0, "Box" and "0" lead to the same entry, and the
        // second is read over the first. Each entry is filled before the next is added, so its
        // address needn't outlast a change of the map.
        if (void* entry = ways.add(to, key))
            type.element->read(*type.element, value, entry);
        else
            Expected(Text("another key than \"", key, "\""), value);
    }
}

void WriteMap(const Type& type, JsonWriter& to, const void* from) {
    const auto& ways = *static_cast<const MapWays*>(type.ways);
    std::string key;
    to.BeginMap();
    for (size_t i = 0; i < ways.size(from); ++i) {
        const void* value = ways.at(const_cast<void*>(from), i, key);
        to.Key(key);
        type.element->write(*type.element, to, value);
    }
    to.EndMap();
}

void CopyMap(const Type& type, const void* from, void* to) {
    const auto& ways = *static_cast<const MapWays*>(type.ways);
    std::string key;
    ways.clear(to);
    for (size_t i = 0; i < ways.size(from); ++i) {
        const void* value = ways.at(const_cast<void*>(from), i, key);
        // Keys go over as text because this code doesn't know their type.
        type.element->copy(*type.element, value, ways.add(to, key));
    }
}

void RebindMap(const Type& type, void* value, const Twins& twins) {
    if (!type.element->rebind) return;
    const auto& ways = *static_cast<const MapWays*>(type.ways);
    std::string key;
    for (size_t i = 0; i < ways.size(value); ++i) type.element->rebind(*type.element, ways.at(value, i, key), twins);
}

// --- Optional values, shared records, records whose class the data names ---

void ReadPointer(const Type& type, const Json& from, void* to) {
    const auto& ways = *static_cast<const PointerWays*>(type.ways);
    // Null is a value here: it empties the pointer even if the default held something.
    if (from.IsNull()) return ways.reset(to);
    // An optional has no `load`, so a text written for an optional string goes on to its element
    // as the value itself.
    if (ways.load && from.IsText()) {
        const bool isThere = Content::Has(from.Text()) && ways.load(to, from.Text());  // else the default stays
        if (!isThere) NoSuch("file", from.Text(), Content::List(""), from);
        return;
    }
    // `make` puts a new value in place, so fields that aren't written don't keep what the old one
    // held.
    if (!ways.makeKind) return type.element->read(*type.element, from, ways.make(to));

    const std::string& name = from["type"].Text();
    // Without a "type" the name is empty, and `makeKind` falls back on the field's own class if
    // that can be made.
    const Kind* kind = ways.makeKind(to, name);
    if (kind) return ReadRecord(from, ways.get(to), *kind->type);  // else the default stays
    name.empty() ? Expected("a map with a \"type\"", from) : NoSuch("type", name, ways.kindNames(), from);
}

void WritePointer(const Type& type, JsonWriter& to, const void* from) {
    const auto& ways = *static_cast<const PointerWays*>(type.ways);
    const void* value = ways.get(from);
    if (!value) return to.Null();
    if (!ways.kindOf) return type.element->write(*type.element, to, value);

    const Kind* kind = ways.kindOf(from);
    // The null stands where the record would, so the JSON around it stays well formed.
    if (!kind) {
        LogError("a record to be saved has a class that isn't registered");
        return to.Null();
    }
    to.BeginMap();
    // The field's own class has an empty name, and reading a map without "type" makes that class
    // again.
    if (*kind->name) {
        to.Key("type");
        to.Text(kind->name);
    }
    WriteFields(to, value, *kind->type);
    to.EndMap();
}

// A copy has records of its own, but shares those that are files.
void CopyPointer(const Type& type, const void* from, void* to) {
    const auto& ways = *static_cast<const PointerWays*>(type.ways);
    const void* value = ways.get(from);
    if (!value) return ways.reset(to);
    // Tested before anything is made, so that a file's record stays one object for all who use it.
    // An optional has no `share` and passes on.
    if (ways.share && IsSharedFile(value)) return ways.share(from, to);
    if (!ways.kindOf) return type.element->copy(*type.element, value, ways.make(to));
    const Kind* kind = ways.kindOf(from);
    // A class that isn't registered can't be made by name, so both pointers hold the same record.
    if (!kind) return ways.share(from, to);
    ways.makeKind(to, kind->name);
    CopyRecord(value, ways.get(to), *kind->type);
}

void RebindPointer(const Type& type, void* value, const Twins& twins) {
    const auto& ways = *static_cast<const PointerWays*>(type.ways);
    void* held = ways.get(value);
    // `CopyPointer` shares a file's record instead of copying it, so redirecting its references
    // would change them for all its holders.
    if (!held || (ways.share && IsSharedFile(held))) return;
    if (ways.kindOf) {
        if (const Kind* kind = ways.kindOf(value)) RebindRecord(held, *kind->type, twins);
    } else if (type.element->rebind) {
        type.element->rebind(*type.element, held, twins);
    }
}

}  // namespace detail
}  // namespace engine
