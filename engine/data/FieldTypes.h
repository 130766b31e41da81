/*
 * Turns the C++ type of a field into a `Type`, a table of plain functions made at compile time.
 * `TypeOf<T>` hands out a ready constant for plain values and otherwise picks a `TypeFor`
 * specialization, which joins shared functions such as `ReadList` with a table of ways that alone
 * knows the real type behind a void pointer. Containers point to the `Type` of what they hold, so
 * the work goes down level by level. Classes that the data names are looked up in a list for each
 * base, which `AddKind` must have filled before such data is read.
 */
#pragma once

#include <array>
#include <concepts>
#include <glm/glm.hpp>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>
#include <vector>

#include "engine/data/Fields.h"
#include "engine/data/Json.h"
#include "engine/data/OrderedMap.h"
#include "engine/objects/Ref.h"

// What a field may be: plain values, enumerations, records, lists, maps, optional values, shared records and
// references. Each type has one constant that says how it is read, written and copied.
namespace engine::detail {

extern const Type boolType, intType, wholeType, floatType, doubleType, textType, jsonType;
extern const Type vec2Type, vec3Type, vec4Type;

// Any class can say itself how it is read and written.
template <class T>
concept ReadsItself = requires(T& value, const Json& from, JsonWriter& to) {
    value.ReadFrom(from);
    value.WriteTo(to);
};
template <class T>
concept IsRecord = requires(T& value) {
    value.OwnFields();
};

// Lets `ReadEnum` and `WriteEnum` be compiled once for all enumerations: a value passes through as
// an int64_t, and only these casts know its type.
struct EnumWays {
    const EnumNames& (*names)();
    int64_t (*get)(const void*);
    void (*set)(void*, int64_t);
};
struct ListWays {
    size_t (*size)(const void*);
    void* (*at)(void*, size_t);
    bool (*resize)(void*, size_t);  // false when it can't be that long
};
// `add` gives the entry that is already there when the map has the key, so what is read next goes
// over it. `at` writes the key's text into the caller's string, which a loop can use again for
// each entry.
struct MapWays {
    void (*clear)(void*);
    void* (*add)(void*, std::string_view key);  // none when the map can't have such a key
    size_t (*size)(const void*);
    void* (*at)(void*, size_t, std::string& key);
};
struct Kind {
    const char* name;
    RecordType* type;
};
// Which members are null decides the path taken. An optional has only the first three. A shared
// record has `load` and `share` too, and if its class is polymorphic, `makeKind`, `kindOf` and
// `kindNames` in place of `make`.
struct PointerWays {
    void* (*get)(const void*);
    void* (*make)(void*);
    void (*reset)(void*);
    // For records whose class the data names.
    const Kind* (*makeKind)(void*, std::string_view name) = nullptr;
    const Kind* (*kindOf)(const void*) = nullptr;
    std::vector<std::string> (*kindNames)() = nullptr;
    // For records that may be files of their own, shared by all who name them.
    bool (*load)(void*, std::string_view file) = nullptr;
    void (*share)(const void* from, void* to) = nullptr;
};

void ReadEnum(const Type&, const Json&, void*);
void WriteEnum(const Type&, JsonWriter&, const void*);
void ReadList(const Type&, const Json&, void*);
void WriteList(const Type&, JsonWriter&, const void*);
void CopyList(const Type&, const void*, void*);
void RebindList(const Type&, void*, const Twins&);
void ReadMap(const Type&, const Json&, void*);
void WriteMap(const Type&, JsonWriter&, const void*);
void CopyMap(const Type&, const void*, void*);
void RebindMap(const Type&, void*, const Twins&);
void ReadPointer(const Type&, const Json&, void*);
void WritePointer(const Type&, JsonWriter&, const void*);
void CopyPointer(const Type&, const void*, void*);
void RebindPointer(const Type&, void*, const Twins&);
void ReadRef(const Type&, const Json&, void*);  // engine/objects/Tree.cpp
void WriteRef(const Type&, JsonWriter&, const void*);

// For values that one assignment copies whole. A `Ref` copied this way still leads to the
// original's object until `RebindRef` has run.
template <class T> void Assign(const Type&, const void* from, void* to) {
    *static_cast<T*>(to) = *static_cast<const T*>(from);
}

// The compiler knows what an enumerator is called, and says so in the signature of a function that is made for it.
template <auto value> const char* Signature() { return __PRETTY_FUNCTION__; }
// The numbers 0 to 63 are tried, so an enumerator of 64 or more, or below zero, gets no name and
// is handled as a number.
constexpr size_t kMostNames = 64;
using Signatures = std::array<const char* (*)(), kMostNames>;
template <class T, size_t... numbers> Signatures SignaturesFor(std::index_sequence<numbers...>) {
    return {&Signature<T(numbers)>...};
}
EnumNames NamesIn(const Signatures& signatures);
template <class T> const EnumNames& NamesOfEnum() {
    static const EnumNames names = NamesIn(SignaturesFor<T>(std::make_index_sequence<kMostNames>()));
    return names;
}
template <class T>
inline constexpr EnumWays enumWays{&NamesOfEnum<T>,
                                   [](const void* value) { return int64_t(*static_cast<const T*>(value)); },
                                   [](void* value, int64_t number) { *static_cast<T*>(value) = T(number); }};

bool KeyFromText(std::string_view text, int& key);
bool EnumFromText(std::string_view text, const EnumNames& names, int64_t& value);
std::string EnumToText(int64_t value, const EnumNames& names);

// A key that is neither an enumeration nor a text must be an int, because `KeyFromText` takes its
// result by reference to one.
template <class Key> bool ReadKey(std::string_view text, Key& key) {
    if constexpr (std::is_enum_v<Key>) {
        int64_t value = 0;
        if (!EnumFromText(text, NamesOfEnum<Key>(), value)) return false;
        key = Key(value);
        return true;
    } else if constexpr (std::is_same_v<Key, std::string>) {
        key = text;
        return true;
    } else {
        return KeyFromText(text, key);
    }
}
// The reverse of `ReadKey`. `CopyMap` relies on that, as it takes each key through its text and
// back.
template <class Key> std::string WriteKey(const Key& key) {
    if constexpr (std::is_enum_v<Key>)
        return EnumToText(int64_t(key), NamesOfEnum<Key>());
    else if constexpr (std::is_same_v<Key, std::string>)
        return key;
    else
        return std::to_string(key);
}

template <class T> struct TypeFor {
    static_assert(sizeof(T) == 0,
                  "a field's type must be plain, a record with FIELDS, or a list, map or optional of such");
};

template <ReadsItself T> struct TypeFor<T> {
    static constexpr Type Make() {
        Type type{[](const Type&, const Json& from, void* to) { static_cast<T*>(to)->ReadFrom(from); },
                  [](const Type&, JsonWriter& to, const void* from) { static_cast<const T*>(from)->WriteTo(to); },
                  &Assign<T>};
        // Without a `Rebind` of the class, `rebind` stays null, and callers take that to mean that
        // nothing inside has to be redirected.
        if constexpr (requires(T & value, const Twins& twins) { value.Rebind(twins); })
            type.rebind = [](const Type&, void* value, const Twins& twins) { static_cast<T*>(value)->Rebind(twins); };
        return type;
    }
};

template <class T>
requires(IsRecord<T> && !ReadsItself<T>) struct TypeFor<T> {
    // The fields are asked for when one of these functions runs, not while the constant is made,
    // so a record's fields may lead back to its own class.
    static constexpr Type Make() {
        return {[](const Type&, const Json& from, void* to) { ReadRecord(from, to, RecordTypeOf<T>()); },
                [](const Type&, JsonWriter& to, const void* from) { WriteRecord(to, from, RecordTypeOf<T>()); },
                [](const Type&, const void* from, void* to) { CopyRecord(from, to, RecordTypeOf<T>()); },
                [](const Type&, void* value, const Twins& twins) { RebindRecord(value, RecordTypeOf<T>(), twins); }};
    }
};

template <class T>
requires std::is_enum_v<T>
struct TypeFor<T> {
    static constexpr Type Make() { return {&ReadEnum, &WriteEnum, &Assign<T>, nullptr, nullptr, &enumWays<T>}; }
};

template <class List>
inline constexpr ListWays listWays{[](const void* list) { return static_cast<const List*>(list)->size(); },
                                   [](void* list, size_t at) -> void* { return &(*static_cast<List*>(list))[at]; },
                                   [](void* list, size_t size) {
                                       // A `std::array` has no `resize`, so its length is only
                                       // compared: for one of 4, asking for 3 gives false and
                                       // changes nothing.
                                       if constexpr (requires(List & sized) { sized.resize(size); })
                                           static_cast<List*>(list)->resize(size);
                                       return static_cast<List*>(list)->size() == size;
                                   }};

template <class T> struct TypeFor<std::vector<T>> {
    // `std::vector<bool>` packs its values as bits, so `listWays` could not give the address of
    // one.
    static_assert(!std::is_same_v<T, bool>, "a list of bools is a std::vector<int>");
    static constexpr Type Make() {
        return {&ReadList, &WriteList, &CopyList, &RebindList, &TypeOf<T>(), &listWays<std::vector<T>>};
    }
};
template <class T, size_t N> struct TypeFor<std::array<T, N>> {
    static constexpr Type Make() {
        return {&ReadList, &WriteList, &CopyList, &RebindList, &TypeOf<T>(), &listWays<std::array<T, N>>};
    }
};

template <class Map>
inline constexpr MapWays mapWays{[](void* map) { static_cast<Map*>(map)->clear(); },
                                 [](void* map, std::string_view text) -> void* {
                                     std::remove_const_t<typename Map::Entry::first_type> key{};
                                     // The key is parsed before the map is touched, so a bad one
                                     // leaves no empty entry behind.
                                     return ReadKey(text, key) ? &(*static_cast<Map*>(map))[key] : nullptr;
                                 },
                                 [](const void* map) { return static_cast<const Map*>(map)->size(); },
                                 [](void* map, size_t at, std::string& key) -> void* {
                                     auto& entry = *(static_cast<Map*>(map)->begin() + long(at));
                                     key = WriteKey(entry.first);
                                     return &entry.second;
                                 }};

template <class Key, class Value> struct TypeFor<OrderedMap<Key, Value>> {
    static constexpr Type Make() {
        return {&ReadMap, &WriteMap, &CopyMap, &RebindMap, &TypeOf<Value>(), &mapWays<OrderedMap<Key, Value>>};
    }
};

template <class T>
inline constexpr PointerWays optionalWays{
    [](const void* value) -> void* {
        auto& held = *const_cast<std::optional<T>*>(static_cast<const std::optional<T>*>(value));
        return held ? &*held : nullptr;
    },
    [](void* value) -> void* { return &static_cast<std::optional<T>*>(value)->emplace(); },
    [](void* value) { static_cast<std::optional<T>*>(value)->reset(); }};

template <class T> struct TypeFor<std::optional<T>> {
    static constexpr Type Make() {
        return {&ReadPointer, &WritePointer, &CopyPointer, &RebindPointer, &TypeOf<T>(), &optionalWays<T>};
    }
};

// Records whose class the data names.
template <class Base> struct KindOfBase {
    Kind kind;
    const std::type_info* info;
    std::shared_ptr<Base> (*make)();
};
// Kept inside a function so that the list exists as soon as the first `AddKind` needs it, even
// while globals are still being set up.
template <class Base> std::vector<KindOfBase<Base>>& KindsOf() {
    static std::vector<KindOfBase<Base>> kinds;
    return kinds;
}
// Registers a class under the name that data gives as "type". The result is always true, which
// lets a variable's initializer make the call. Pointers from `MakeKind` and `KindOf` may lead into
// the list, which can move when this adds to it.
template <class Class, class Base> bool AddKind(const char* name) {
    // The type of a pointer to an inherited member names the parent class, so a class that only
    // inherits `OwnFields` fails here instead of being registered with its parent's fields alone.
    static_assert(std::is_same_v<decltype(&Class::OwnFields), void (Class::*)()>,
                  "this class has no FIELDS of its own");
    KindsOf<Base>().push_back({{name, &RecordTypeOf<Class>()}, &typeid(Class), []() -> std::shared_ptr<Base> {
                                   return std::make_shared<Class>();
                               }});
    return true;
}

bool IsSharedFile(const void* record);

template <class T> std::shared_ptr<T>& PointerAt(const void* value) {
    return *static_cast<std::shared_ptr<T>*>(const_cast<void*>(value));
}

template <class T> const Kind& PlainKind() {  // the field's own class needs no "type"
    static const Kind kind{"", &RecordTypeOf<T>()};
    return kind;
}
// The old record is replaced only once the name is found. Otherwise the pointer keeps what it had
// and the result is null.
template <class T> const Kind* MakeKind(void* value, std::string_view name) {
    for (auto& one : KindsOf<T>())
        if (one.kind.name == name) return PointerAt<T>(value) = one.make(), &one.kind;
    if constexpr (std::is_default_constructible_v<T>)
        if (name.empty()) return PointerAt<T>(value) = std::make_shared<T>(), &PlainKind<T>();
    return nullptr;
}
// Needs a pointer that isn't empty. The class must match exactly: one derived from a registered
// class, but not registered itself, gives null and not its parent's kind.
template <class T> const Kind* KindOf(const void* value) {
    const T& record = *PointerAt<T>(value);
    for (auto& one : KindsOf<T>())
        if (*one.info == typeid(record)) return &one.kind;
    return typeid(record) == typeid(T) ? &PlainKind<T>() : nullptr;
}

template <class T> constexpr PointerWays MakeSharedWays() {
    PointerWays ways{[](const void* value) -> void* {
                         // The cast to void* finds where the whole object begins. Field offsets
                         // are counted from there, and with several bases the T part may begin
                         // further in.
                         if constexpr (std::is_polymorphic_v<T>)
                             return dynamic_cast<void*>(PointerAt<T>(value).get());
                         else
                             return PointerAt<T>(value).get();
                     },
                     nullptr, [](void* value) { PointerAt<T>(value).reset(); }};
    if constexpr (std::is_polymorphic_v<T>) {
        ways.makeKind = &MakeKind<T>;
        ways.kindOf = &KindOf<T>;
        ways.kindNames = [] {
            std::vector<std::string> names;
            for (auto& one : KindsOf<T>()) names.emplace_back(one.kind.name);
            return names;
        };
    } else {
        ways.make = [](void* value) -> void* { return (PointerAt<T>(value) = std::make_shared<T>()).get(); };
    }
    ways.share = [](const void* from, void* to) { PointerAt<T>(to) = PointerAt<T>(from); };
    ways.load = [](void* to, std::string_view file) {
        PointerAt<T>(to) = LoadShared<T>(file);
        return bool(PointerAt<T>(to));
    };
    return ways;
}
template <class T> inline constexpr PointerWays sharedWays = MakeSharedWays<T>();

template <class T> struct TypeFor<std::shared_ptr<T>> {
    static constexpr Type Make() {
        // Stays null for a polymorphic class, whose fields are known only from its kind. The
        // pointer functions turn to `makeKind` or `kindOf` before they would use it.
        const Type* element = nullptr;
        if constexpr (!std::is_polymorphic_v<T>) element = &TypeOf<T>();
        return {&ReadPointer, &WritePointer, &CopyPointer, &RebindPointer, element, &sharedWays<T>};
    }
};

// A reference names an object of the same file.
struct RefWays {
    bool (*take)(void* ref, GameObject& from);  // false when that object has no such component
};
template <class T>
inline constexpr RefWays refWays{[](void* ref, GameObject& from) {
    T* found = PartOf<T>(from);
    if (found) *static_cast<Ref<T>*>(ref) = found;
    return found != nullptr;
}};
// Meant for a copy: a reference to an object that was copied along moves to its twin, and one to
// an object without a twin keeps leading to the original.
template <class T> void RebindRef(const Type&, void* value, const Twins& twins) {
    auto& ref = *static_cast<Ref<T>*>(value);
    if (T* original = ref.Get())
        if (Referable* twin = twins.TwinOf(*original)) ref = static_cast<T*>(twin);
}
template <class T> struct TypeFor<Ref<T>> {
    static constexpr Type Make() { return {&ReadRef, &WriteRef, &Assign<Ref<T>>, &RebindRef<T>, nullptr, &refWays<T>}; }
};

template <class T> inline constexpr Type typeOf = TypeFor<T>::Make();

template <class T> constexpr const Type& TypeOf() {
    // These come before `typeOf<T>` because a type such as bool has no `TypeFor` of its own and
    // would stop at the static_assert.
    if constexpr (std::is_same_v<T, bool>)
        return boolType;
    else if constexpr (std::is_same_v<T, int>)
        return intType;
    else if constexpr (std::is_same_v<T, int64_t>)
        return wholeType;
    else if constexpr (std::is_same_v<T, float>)
        return floatType;
    else if constexpr (std::is_same_v<T, double>)
        return doubleType;
    else if constexpr (std::is_same_v<T, std::string>)
        return textType;
    else if constexpr (std::is_same_v<T, Json>)
        return jsonType;
    else if constexpr (std::is_same_v<T, glm::vec2>)
        return vec2Type;
    else if constexpr (std::is_same_v<T, glm::vec3>)
        return vec3Type;
    else if constexpr (std::is_same_v<T, glm::vec4>)
        return vec4Type;
    else
        return typeOf<T>;
}

}  // namespace engine::detail
