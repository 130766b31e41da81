#pragma once

#include "game/core/realm/BoardRecord.h"
#include "outside/Door.h"

namespace com::brenk::merge_game {

// The keys of the cloud copy, and what stands behind each. An island lists them once, for the table that packs it and
// for the one that restores it:
//   table.Record("Mine", record.mineData);
class CloudTable {
public:
    explicit CloudTable(const outside::Texts& copy) : copy(copy) {}
    virtual ~CloudTable() = default;

    template <class Value> void Record(const std::string& key, Value& value) {
        Value* const at = &value;
        Entry(
            key, [at] { return ToText(*at); }, [at](const std::string& text) { FromText(text, *at = Value()); });
    }
    // What a feature keeps as a text of its own, or none.
    void Document(const std::string& key, std::optional<std::string>& text);
    // One key for each area: "Area-3".
    void Areas(const std::string& prefix, OrderedMap<int, BoardRecord::CellMap>& areas);
    // Under as many keys as it takes: "Bubble-0", "Bubble-1".
    void List(const std::string& prefix, std::vector<FieldMap>& list);
    // A list in pieces that one key can hold, the first of them even when it is empty.
    static std::vector<std::string> Split(const std::vector<FieldMap>& list);

protected:
    using Write = std::function<std::string()>;
    using Read = std::function<void(const std::string& text)>;

    // Without `write` this device has nothing for the key.
    virtual void Entry(const std::string& key, const Write& write, const Read& read) = 0;

    const outside::Texts& copy;  // as the cloud has it

private:
    // The keys of the copy that go on after the prefix with a number, in their order.
    std::vector<std::string> Numbered(const std::string& prefix) const;
};

// Something of the player's that the cloud keeps: an island, with all that belongs to it. It lives as long as the game.
class CloudShare {
public:
    CloudShare() { all.push_back(this); }
    virtual ~CloudShare() { std::erase(all, this); }
    CloudShare(const CloudShare&) = delete;
    CloudShare& operator=(const CloudShare&) = delete;

    virtual void Pack(CloudTable& table) = 0;     // as it stands on the disk
    virtual void Restore(CloudTable& table) = 0;  // in place of what stands there

    static const std::vector<CloudShare*>& All() { return all; }

private:
    static inline std::vector<CloudShare*> all;
};

}  // namespace com::brenk::merge_game
