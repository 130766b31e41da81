#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/data/Json.h"
#include "engine/objects/Ref.h"

// A class names its fields once; content, save records and services' records are read and written through that list.
//
//   struct CellConfig {
//       bool isCellLock = true;
//       int healCount = 0;
//       FIELDS(isCellLock, healCount)
//   };
//
// A missing field keeps its default. A wrong type keeps it too and is one error line; so is an unknown field of a
// content file, while those of saved records, which an older or newer game may have written, are passed over in
// silence. A record whose class or file nobody knows is an error line, too, and a list leaves it out.

#define FIELDS(...)                                               \
    using FieldsBegin = void;                                     \
    void OwnFields() {}                                           \
    template <class List> void ListFields(List& fieldList_) {     \
        (void)fieldList_;                                         \
        __VA_OPT__(ENGINE_REPEAT(ENGINE_EACH_FIELD(__VA_ARGS__))) \
    }

// The fields of a class that builds on another.
#define FIELDS_OF(Base, ...)                                      \
    using FieldsBegin = Base;                                     \
    void OwnFields() {}                                           \
    template <class List> void ListFields(List& fieldList_) {     \
        Base::ListFields(fieldList_);                             \
        __VA_OPT__(ENGINE_REPEAT(ENGINE_EACH_FIELD(__VA_ARGS__))) \
    }

// Fields that content may set but no save holds. They stand beside the FIELDS of their class, not in it.
#define NOT_SAVED(...)   \
    void OwnUnsaved() {} \
    template <class List> void ListUnsaved(List& fieldList_) { ENGINE_REPEAT(ENGINE_EACH_FIELD(__VA_ARGS__)) }

// What a button or another authored event may call: public operations taking numbers, bools, texts or a Ref.
#define OPERATIONS(...)                                                        \
    void OwnOperations() {}                                                    \
    template <class Self, class List> static void ListOperations(List& list) { \
        ENGINE_REPEAT(ENGINE_EACH_OPERATION(__VA_ARGS__))                      \
    }

// A record whose class the data names: {"type": "FixedReward", ...} in a field of type std::shared_ptr<Base>.
// Stands once in the record's .cpp, for each base that fields use.
#define REGISTER_KIND(Class, Base) \
    [[maybe_unused]] static const bool isKind##Class##Of##Base = ::engine::detail::AddKind<Class, Base>(#Class);

#define ENGINE_NO_ARGUMENTS ()
#define ENGINE_EACH_FIELD(field, ...) \
    fieldList_(#field, field);        \
    __VA_OPT__(ENGINE_FIELD_AGAIN ENGINE_NO_ARGUMENTS(__VA_ARGS__))
#define ENGINE_FIELD_AGAIN() ENGINE_EACH_FIELD
#define ENGINE_EACH_OPERATION(operation, ...)        \
    list.template Add<&Self::operation>(#operation); \
    __VA_OPT__(ENGINE_OPERATION_AGAIN ENGINE_NO_ARGUMENTS(__VA_ARGS__))
#define ENGINE_OPERATION_AGAIN() ENGINE_EACH_OPERATION
#define ENGINE_REPEAT(...) ENGINE_REPEAT3(ENGINE_REPEAT3(ENGINE_REPEAT3(ENGINE_REPEAT3(__VA_ARGS__))))
#define ENGINE_REPEAT3(...) ENGINE_REPEAT2(ENGINE_REPEAT2(ENGINE_REPEAT2(ENGINE_REPEAT2(__VA_ARGS__))))
#define ENGINE_REPEAT2(...) ENGINE_REPEAT1(ENGINE_REPEAT1(ENGINE_REPEAT1(ENGINE_REPEAT1(__VA_ARGS__))))
#define ENGINE_REPEAT1(...) __VA_ARGS__

namespace engine {

class GameObject;
struct Type;
struct RecordType;

using EnumNames = std::vector<std::pair<std::string_view, int64_t>>;

// Tells what stands for an object of a tree in the tree's copy.
class Twins {
public:
    virtual ~Twins() = default;
    virtual Referable* TwinOf(Referable& original) const = 0;  // none for what lies outside the tree
};

// How values of one type are read, written and copied. One constant per type; the work is done by ordinary code.
struct Type {
    void (*read)(const Type&, const Json& from, void* to);
    void (*write)(const Type&, JsonWriter& to, const void* from);
    void (*copy)(const Type&, const void* from, void* to);
    // Points references into a copied tree; only types that can hold references have it.
    void (*rebind)(const Type&, void* value, const Twins& twins) = nullptr;
    const Type* element = nullptr;  // of lists, maps and optional values
    const void* ways = nullptr;     // what `read` to `rebind` need to know of the type
};

struct Field {
    const char* name;
    uint32_t offset;
    bool isSaved;
    const Type* type;
};

// The fields of a class, learned from its first object.
struct RecordType {
    void (*learn)(void* object, RecordType& type);
    std::vector<Field> fields;

    const std::vector<Field>& Of(const void* object) {
        if (fields.empty()) learn(const_cast<void*>(object), *this);
        return fields;
    }
    const Field* Find(const void* object, std::string_view name);
    std::vector<std::string> Names(const void* object);
};

// Logs one error line: "items/Corn.json:12: there is no picture "cron"". A mistake in content is told once, however
// often it is read; and while a file can't be read to its end, only that is told, since the rest may follow from it.
void Mistake(const Json& where, std::string_view what);
// The same for a value of the wrong kind: 'items/Corn.json:12: expected a number, found "2"'.
void Expected(std::string_view what, const Json& found);
// The same for a name that nothing bears: 'items/Corn.json:12: there is no picture "cron"; did you mean "corn"?'
void NoSuch(std::string_view what, std::string_view name, const std::vector<std::string>& known, const Json& where);

void ReadRecord(const Json& from, void* record, RecordType& type);
void WriteRecord(JsonWriter& to, const void* record, RecordType& type);
void CopyRecord(const void* from, void* to, RecordType& type);
void RebindRecord(void* record, RecordType& type, const Twins& twins);

namespace detail {

template <class T> constexpr const Type& TypeOf();
template <class T> RecordType& RecordTypeOf();
template <class T> std::shared_ptr<T> LoadShared(std::string_view file);  // engine/data/Content.h
template <class T> T* PartOf(GameObject& object);                         // engine/objects/Component.h

// Collects what a class's FIELDS and NOT_SAVED name.
class FieldCollector {
public:
    FieldCollector(void* object, RecordType& into) : begin(static_cast<char*>(object)), into(into) {}
    template <class T> void operator()(const char* name, T& field) { Add(name, &field, TypeOf<T>()); }
    bool isSaved = true;

private:
    void Add(const char* name, void* field, const Type& type);
    char* begin;
    RecordType& into;
};

template <class T, class Object> void ListUnsavedOf(Object& object, FieldCollector& list) {
    if constexpr (requires { requires std::is_same_v<decltype(&T::OwnUnsaved), void (T::*)()>; })
        object.T::ListUnsaved(list);
    if constexpr (!std::is_void_v<typename T::FieldsBegin>) ListUnsavedOf<typename T::FieldsBegin>(object, list);
}

template <class T> RecordType& RecordTypeOf() {
    static RecordType type{[](void* object, RecordType& into) {
                               auto& record = *static_cast<T*>(object);
                               FieldCollector list(object, into);
                               record.ListFields(list);
                               list.isSaved = false;
                               ListUnsavedOf<T>(record, list);
                           },
                           {}};
    return type;
}

}  // namespace detail

// A whole record as JSON, and back. `FromText` tells whether the text was a record at all; the fields that it lacks
// keep their defaults.
template <class T> std::string ToText(const T& value) {
    JsonWriter writer;
    const Type& type = detail::TypeOf<T>();
    type.write(type, writer, &value);
    return writer.Take();
}
template <class T> void FromJson(const Json& from, T& value) {
    const Type& type = detail::TypeOf<T>();
    type.read(type, from, &value);
}
template <class T> bool FromText(std::string_view text, T& value) {
    std::string mistake;
    Json json = Json::Parse(text, &mistake);
    if (!mistake.empty() || json.IsNull()) return false;
    FromJson(json, value);
    return true;
}
template <class T> Json ToJson(const T& value) { return Json::Parse(ToText(value)); }

}  // namespace engine

#include "engine/data/FieldTypes.h"
