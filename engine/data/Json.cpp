/*
 * Turns JSON text into Json values and back. The rapidjson reader sends events to JsonMaker, which
 * keeps a stack of open containers and puts each finished value into the one around it;
 * JsonSplitter hears the same events but only cuts out the texts of the outermost map's entries.
 * Reading a const Json of the wrong kind gives a fallback or one of the shared empty constants.
 * JsonWriter appends to one growing buffer, and its needsComma flag carries from call to call
 * whether a comma is due.
 */
#include "engine/data/Json.h"

#include <rapidjson/error/en.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>

#include <algorithm>
#include <charconv>
#include <cmath>

#include "engine/app/Log.h"

namespace engine {

namespace {

// Const lookups return references to these, so a chain such as json["a"]["b"] runs on through
// missing steps and ends at kNull.
const Json kNull;
const std::string kNoText;
const Json::List kNoList;
const Json::Map kNoMap;

// A file's number is its position here, so names are only ever appended. The empty name holds 0,
// which therefore marks a value that came from no named file.
std::vector<std::string>& Files() {
    static std::vector<std::string> files{""};
    return files;
}

uint16_t NumberOfFile(std::string_view file) {
    auto& files = Files();
    auto found = std::ranges::find(files, file);
    if (found == files.end()) found = files.insert(files.end(), std::string(file));
    return uint16_t(found - files.begin());
}

}  // namespace

Json::Json() = default;
Json::Json(const Json&) = default;
Json::Json(Json&&) noexcept = default;
Json& Json::operator=(const Json&) = default;
Json& Json::operator=(Json&&) noexcept = default;
Json::~Json() = default;
Json::Json(std::nullptr_t) {}
Json::Json(bool yes) : value(yes) {}
Json::Json(int number) : value(int64_t(number)) {}
Json::Json(int64_t number) : value(number) {}
// Held as a double but marked, so that Value narrows it again: 0.1f is written as 0.1, not as
// 0.10000000149011612.
Json::Json(float number) : value(double(number)), isShort(true) {}
Json::Json(double number) : value(number) {}
// Without this overload a string literal would become a bool, since a pointer converts to bool
// sooner than to std::string.
Json::Json(const char* text) : value(std::string(text)) {}
Json::Json(std::string text) : value(std::move(text)) {}
Json::Json(List list) : value(std::move(list)) {}
Json::Json(Map map) : value(std::move(map)) {}

namespace {

// The iterative flag keeps nesting off the call stack. Full precision makes a double read back
// exactly as the writer's shortest form gave it.
constexpr unsigned kHow = rapidjson::kParseIterativeFlag | rapidjson::kParseCommentsFlag |
                          rapidjson::kParseTrailingCommasFlag | rapidjson::kParseFullPrecisionFlag;
// Both handlers refuse the 201st open container. Copying, comparing, writing and destroying a Json
// recurse into what it holds, so this also bounds the stack they need for a parsed value.
constexpr size_t kDeepest = 200;

// The line to which a reader has come.
class LineCounter {
public:
    explicit LineCounter(std::string_view text, int first = 1) : text(text), line(first) {}
    // Counts on from the last place asked for, so a whole parse scans the text once. An earlier
    // place is taken as the last one, and the line never goes back.
    int At(size_t place) {
        place = std::clamp(place, seen, text.size());
        line += int(std::count(text.begin() + long(seen), text.begin() + long(place), '\n'));
        seen = place;
        return line;
    }

private:
    std::string_view text;
    size_t seen = 0;
    int line;
};

// Tells all of a text to a handler. Whether there was no mistake.
template <class Handler>
bool ReadAll(rapidjson::MemoryStream& stream, std::string_view text, Handler& handler, std::string* mistake) {
    const auto done = rapidjson::Reader().Parse<kHow>(stream, handler);
    if (!done.IsError()) return true;
    // The reader reports termination when a handler returns false. With the flags of kHow,
    // RawNumber isn't called, so only the depth limit leads here.
    const char* what = done.Code() == rapidjson::kParseErrorTermination ? "it is nested too deeply"
                                                                        : rapidjson::GetParseError_En(done.Code());
    if (mistake) *mistake = engine::Text("line ", LineCounter(text).At(done.Offset()), ": ", what);
    return false;
}

}  // namespace

// Builds a value from the reader's events.
class JsonMaker {
public:
    JsonMaker(const rapidjson::MemoryStream& stream, LineCounter lines, std::string_view file)
        : stream(stream), lines(lines), file(NumberOfFile(file)) {}

    bool Null() { return Add({}); }
    bool Bool(bool yes) { return Add(yes); }
    bool Int(int number) { return Add(int64_t(number)); }
    bool Uint(unsigned number) { return Add(int64_t(number)); }
    bool Int64(int64_t number) { return Add(number); }
    // What exceeds int64_t is kept as a rounded double: 18446744073709551615 becomes
    // 18446744073709551616.
    bool Uint64(uint64_t number) { return number > INT64_MAX ? Add(double(number)) : Add(int64_t(number)); }
    bool Double(double number) { return Add(number); }
    bool RawNumber(const char*, size_t, bool) { return false; }
    bool String(const char* letters, size_t length, bool) { return Add(std::string(letters, length)); }
    bool Key(const char* letters, size_t length, bool) {
        // The key waits in the slot of the innermost open map until its value is finished. A
        // container opened meanwhile has its own slot, so its keys don't overwrite this one.
        keys.back().assign(letters, length);
        return true;
    }
    bool StartObject() { return Open(Json::Map()); }
    bool EndObject(size_t) { return Close(); }
    bool StartArray() { return Open(Json::List()); }
    bool EndArray(size_t) { return Close(); }

    // All that was read before a mistake.
    Json TakeRest() {
        while (!open.empty()) Close();
        // Each Close has put the innermost container into its parent, and the outermost became the
        // result: {"a": [1, 2 gives a map whose "a" holds 1 and 2. A key still without a value is
        // dropped.
        return std::move(result);
    }

    Json result;

private:
    bool Open(Json made) {
        if (open.size() >= kDeepest) return false;
        Mark(made);
        open.push_back(std::move(made));
        keys.emplace_back();
        return true;
    }

    // The container leaves both stacks before Put, which then finds the parent on top, together
    // with the key waiting there.
    bool Close() {
        Json done = std::move(open.back());
        open.pop_back();
        keys.pop_back();
        if (file) Trim(done);
        Put(std::move(done));
        return true;
    }

    bool Add(Json made) {
        Mark(made);
        Put(std::move(made));
        return true;
    }

    void Put(Json made) {
        if (open.empty())
            result = std::move(made);
        else if (open.back().IsMap())
            open.back().MakeMap()[keys.back()] = std::move(made);
        else
            open.back().MakeList().push_back(std::move(made));
    }

    // Content stays as long as the game runs, so it keeps no room to grow.
    static void Trim(Json& made) {
        if (made.IsMap())
            made.MakeMap().shrink_to_fit();
        else
            made.MakeList().shrink_to_fit();
    }

    void Mark(Json& made) {
        made.file = file;
        if (file) made.line = uint32_t(lines.At(stream.Tell()));
    }

    const rapidjson::MemoryStream& stream;
    LineCounter lines;
    uint16_t file;
    std::vector<Json> open;
    // Runs parallel to `open`, one slot for each open container; the slots of lists stay unused.
    std::vector<std::string> keys;
};

Json Json::Parse(std::string_view text, std::string* mistake, std::string_view file, int line) {
    rapidjson::MemoryStream stream(text.data(), text.size());
    JsonMaker maker(stream, LineCounter(text, line), file);
    if (ReadAll(stream, text, maker, mistake)) return std::move(maker.result);
    return file.empty() ? Json() : maker.TakeRest();
}

namespace {

// Notes where the entries of a map begin and end.
class JsonSplitter : public rapidjson::BaseReaderHandler<rapidjson::UTF8<>, JsonSplitter> {
public:
    JsonSplitter(std::string_view text, const rapidjson::MemoryStream& stream)
        : text(text), stream(stream), lines(text) {}

    bool Default() { return End(stream.Tell()); }  // a value that holds no others
    bool Key(const char* letters, size_t length, bool) {
        // The entry's text starts right behind the colon, spaces included: {"a": 1} gives the name
        // a and the text " 1". Deeper keys belong to an entry's text and are passed over.
        if (depth == 1) name.assign(letters, length), begin = text.find(':', stream.Tell()) + 1;
        return true;
    }
    bool StartObject() { return ++depth <= kDeepest; }
    // The reader calls this before it takes the closing bracket, hence the + 1. The depth drops
    // first, so a container that is an entry's value ends at depth 1, while the outermost one ends
    // at 0 and adds nothing.
    bool EndObject(size_t) { return --depth, End(stream.Tell() + 1); }
    bool StartArray() { return StartObject(); }
    bool EndArray(size_t) { return EndObject(0); }

    std::vector<Json::Entry> entries;

private:
    bool End(size_t end) {
        if (depth == 1 && begin > 0)  // a list has no keys
            entries.push_back({name, std::string(text.substr(begin, end - begin)), lines.At(begin)});
        return true;
    }

    std::string_view text;
    const rapidjson::MemoryStream& stream;
    LineCounter lines;
    std::string name;
    size_t depth = 0, begin = 0;
};

}  // namespace

std::vector<Json::Entry> Json::Split(std::string_view text, std::string* mistake) {
    rapidjson::MemoryStream stream(text.data(), text.size());
    JsonSplitter splitter(text, stream);
    // Entries completed before a mistake are still returned; a caller who needs them all has to
    // look at `mistake`.
    ReadAll(stream, text, splitter, mistake);
    return std::move(splitter.entries);
}

std::string Json::Write() const {
    JsonWriter writer;
    writer.Value(*this);
    return writer.Take();
}

bool Json::Bool(bool fallback) const {
    auto* yes = std::get_if<bool>(&value);
    return yes ? *yes : fallback;
}

// Clamped rather than wrapped: 3000000000 gives 2147483647.
int Json::Int(int fallback) const { return int(std::clamp<int64_t>(Whole(fallback), INT32_MIN, INT32_MAX)); }

int64_t Json::Whole(int64_t fallback) const {
    if (auto* whole = std::get_if<int64_t>(&value)) return *whole;
    auto* number = std::get_if<double>(&value);
    // Cuts toward zero, so 2.9 gives 2. The limit keeps the cast within int64_t, and a NaN fails
    // the comparison and gives the fallback.
    return number && std::abs(*number) < 9e18 ? int64_t(*number) : fallback;
}

double Json::Number(double fallback) const {
    if (auto* whole = std::get_if<int64_t>(&value)) return double(*whole);
    auto* number = std::get_if<double>(&value);
    return number ? *number : fallback;
}

const std::string& Json::Text() const& {
    auto* text = std::get_if<std::string>(&value);
    return text ? *text : kNoText;
}

const Json::List& Json::AsList() const& {
    auto* list = std::get_if<List>(&value);
    return list ? *list : kNoList;
}

const Json::Map& Json::AsMap() const& {
    auto* map = std::get_if<Map>(&value);
    return map ? *map : kNoMap;
}

const Json& Json::operator[](std::string_view key) const {
    const Json* found = AsMap().Find(key);
    return found ? *found : kNull;
}

const Json& Json::operator[](size_t index) const {
    const List& list = AsList();
    return index < list.size() ? list[index] : kNull;
}

Json& Json::operator[](std::string_view key) { return MakeMap()[std::string(key)]; }

Json::List& Json::MakeList() {
    // A value of another kind is thrown away, but `file` and `line` stay, so messages still point
    // to where it was read.
    if (!IsList()) value = List();
    return std::get<List>(value);
}

Json::Map& Json::MakeMap() {
    if (!IsMap()) value = Map();
    return std::get<Map>(value);
}

std::string Json::Place() const { return file ? engine::Text(Files()[file], ":", int(line)) : ""; }

const char* Json::KindName() const {
    // Indexed by the variant, so the order must be that of the alternatives of `value`.
    static constexpr const char* kNames[] = {"nothing", "a bool", "a whole number", "a number",
                                             "a text",  "a list", "a map"};
    return kNames[value.index()];
}

// Where the values were read doesn't count. Numbers compare as doubles, so 1 equals 1.0, and maps
// must hold equal entries in the same order.
bool operator==(const Json& a, const Json& b) {
    if (a.IsMap() && b.IsMap()) {
        const auto &one = a.AsMap(), &other = b.AsMap();
        return std::equal(one.begin(), one.end(), other.begin(), other.end());
    }
    if (a.IsNumber() && b.IsNumber()) return a.Number() == b.Number();
    if (a.value.index() != b.value.index()) return false;
    return a.IsNull() || (a.IsBool() && a.Bool() == b.Bool()) || (a.IsText() && a.Text() == b.Text()) ||
           (a.IsList() && a.AsList() == b.AsList());
}

// --- Writing: letters go straight into a text that grows in leaps ---

inline char* JsonWriter::Room(size_t letters) {
    // `text` is kept longer than what was written, and `used` marks the end: with 90 of 100
    // letters used, asking for 20 makes it 200. Growing may move the text, so the returned pointer
    // holds only until the next call.
    if (text.size() - used < letters) text.resize(std::max(text.size() * 2, used + letters));
    return text.data() + used;
}

inline void JsonWriter::Put(char letter) {
    *Room(1) = letter;
    ++used;
}

inline void JsonWriter::Put(std::string_view letters) {
    std::ranges::copy(letters, Room(letters.size()));
    used += letters.size();
}

std::string JsonWriter::Take() {
    // Cuts off the spare room behind the last written letter.
    text.resize(std::exchange(used, 0));
    return std::move(text);
}

inline void JsonWriter::Separate() {
    if (needsComma) Put(',');
    needsComma = true;
}

template <class Given> void JsonWriter::PutNumber(Given number) {
    constexpr size_t kLongest = 32;
    // Must come before Room, since the comma may make the text grow and move. 32 letters are
    // enough for the longest int64_t (20) and the longest double in shortest form (24).
    Separate();
    char* const digits = Room(kLongest);
    used += size_t(std::to_chars(digits, digits + kLongest, number).ptr - digits);
}

void JsonWriter::Null() { Raw("null"); }
void JsonWriter::Bool(bool yes) { Raw(yes ? "true" : "false"); }

void JsonWriter::Whole(int64_t number) { PutNumber(number); }

void JsonWriter::Number(double number) {
    if (!std::isfinite(number)) {
        LogError(engine::Text("a number to be saved is ", number, "; 0 is written instead"));
        number = 0;
    }
    // 2.0 is written as 2 and so comes back as a whole number, which Json::Number accepts as well.
    PutNumber(number);
}

void JsonWriter::Number(float number) {
    if (!std::isfinite(number)) return Number(double(number));
    PutNumber(number);
}

namespace {
// Where char is signed, the bytes of UTF-8 letters from 0x80 up would be negative without the cast
// and pass for control letters.
bool NeedsEscape(char letter) { return static_cast<unsigned char>(letter) < 0x20 || letter == '"' || letter == '\\'; }
}  // namespace

void JsonWriter::Text(std::string_view letters) {
    Separate();
    if (std::ranges::none_of(letters, NeedsEscape)) {  // as in most texts
        char* to = Room(letters.size() + 2);
        *to++ = '"';
        to = std::ranges::copy(letters, to).out;
        *to = '"';
        used += letters.size() + 2;
        return;
    }
    Put('"');
    size_t plain = 0;  // letters from here on need no escape
    for (size_t i = 0; i < letters.size(); ++i) {
        if (!NeedsEscape(letters[i])) continue;
        const auto letter = static_cast<unsigned char>(letters[i]);
        // Copies the plain run before the escape in one go: for a"b it puts a, then the escaped
        // quote, and the last run, b, follows after the loop.
        Put(letters.substr(plain, i - plain));
        plain = i + 1;
        switch (letter) {
            case '"':
                Put("\\\"");
                break;
            case '\\':
                Put("\\\\");
                break;
            case '\n':
                Put("\\n");
                break;
            case '\r':
                Put("\\r");
                break;
            case '\t':
                Put("\\t");
                break;
            default: {
                static constexpr char kDigits[] = "0123456789abcdef";
                Put("\\u00");
                Put(kDigits[letter >> 4]);
                Put(kDigits[letter & 15]);
            }
        }
    }
    Put(letters.substr(plain));
    Put('"');
}

void JsonWriter::Raw(std::string_view json) {
    Separate();
    Put(json);
}

void JsonWriter::BeginMap() {
    Separate();
    Put('{');
    needsComma = false;
}

void JsonWriter::Key(std::string_view key) {
    // Text puts the comma that is due before the key and leaves the flag set; clearing it below
    // keeps a comma from standing between the colon and the value.
    Text(key);
    Put(':');
    needsComma = false;
}

void JsonWriter::EndMap() {
    Put('}');
    // The closed map is itself a value of whatever holds it, so the next one there needs a comma,
    // even if this map was empty.
    needsComma = true;
}

void JsonWriter::BeginList() {
    Separate();
    Put('[');
    needsComma = false;
}

void JsonWriter::EndList() {
    Put(']');
    needsComma = true;
}

void JsonWriter::Value(const Json& json) {
    if (json.IsNull()) return Null();
    if (json.IsBool()) return Bool(json.Bool());
    // Must be asked before IsNumber, which is true for whole numbers too: as a double, one beyond
    // 2^53 could lose its last digits.
    if (json.IsWhole()) return Whole(json.Whole());
    if (json.IsNumber()) return json.isShort ? Number(float(json.Number())) : Number(json.Number());
    if (json.IsText()) return Text(json.Text());
    if (json.IsList()) {
        BeginList();
        for (const Json& one : json.AsList()) Value(one);
        return EndList();
    }
    BeginMap();
    for (const auto& [key, one] : json.AsMap()) {
        Key(key);
        Value(one);
    }
    EndMap();
}

}  // namespace engine
