#pragma once

#include "game/core/realm/BoardRecord.h"

namespace com::brenk::merge_game {

class CurrencyTimeBase;
class XP;
struct UnlockRewardsConfig;

enum class GameType { MainGame, MetaGame };

// What the running scene is played for: the island, a live event's isle or the other island. The board and all that
// stands around it speak to `Here()`; who means the main island, wherever the player is, says `DataManager`.
class Realm {
public:
    static Realm& Here();

    virtual BoardRecord& Board() = 0;
    virtual std::string SaveKey() const = 0;    // of its record in the settings
    void SavePlayerData();                      // the whole record
    void SaveDiscovery() { SavePlayerData(); }  // after its map in the record was changed in place

    // Which island this is: things that belong to it wait here when they are won elsewhere. None, as on an event's
    // isle: nothing belongs here, and what is won goes home.
    virtual std::optional<GameType> Island() const { return {}; }

    // What is counted here alone. Coins, gems and keys belong to the whole game.
    virtual CurrencyTimeBase& OwnEnergy() = 0;
    virtual XP* OwnExperience() { return nullptr; }  // none: nobody rises in level here
    virtual const UnlockRewardsConfig* RewardOfLevel(int) { return nullptr; }
    bool HasReached(int level);  // always, where nobody rises

    // The parts of the board, each saved at once.
    void SaveCellData(int areaId, int cellId, std::shared_ptr<CellConfig> config);
    std::shared_ptr<CellConfig> GetCellData(int areaId, int cellId) { return Board().GetCellData(areaId, cellId); }
    void SaveBubbleData(int index, FieldMap fields);
    void RemoveBubbleData(int index);
    const std::vector<FieldMap>& GetAllBubbleData() { return Board().bubbleData; }
    void AddToUnlockArea(int areaId);
    bool IsAreaUnlock(int areaId) { return Contains(Board().OpenLand(), areaId); }
    void SaveMarketData(std::string json);
    const BoardRecord::JsonText& GetMarketData() { return Board().marketData; }

    // Small records of anyone's, by key. One that was never saved is none.
    template <class Record> void SaveOtherData(const std::string& key, const Record& record) {
        Board().otherData[key] = ToText(record);
        SavePlayerData();
    }
    template <class Record> std::optional<Record> GetOtherData(const std::string& key) {
        const std::string* text = Board().otherData.Find(key);
        Record record{};
        return text && FromText(*text, record) ? std::optional(std::move(record)) : std::nullopt;
    }

protected:
    ~Realm() = default;

    // Reads the board's record as it was saved. One that can't be read is kept aside, and the game goes on with what is
    // left of it.
    template <class Record> void LoadPlayerData(Record& record) {
        if (!Read(SavedText(), record)) KeepAside(SaveKey()), SavePlayerData();
    }

    // A field of the wrong kind costs only itself, unless it is the one with the whole board.
    static bool IsRecord(const Json& json) {
        const Json& board = json["cellData"];
        return json.IsMap() && (board.IsMap() || board.IsNull());
    }
    template <class Record> static bool Read(const std::string& text, Record& record) {
        record = {};
        const Json json = Json::Parse(text);
        FromJson(json, record);
        return text.empty() || IsRecord(json);
    }
    std::string SavedText() const;
    static void KeepAside(const std::string& key);  // a record, under a key of its own; the player is told

private:
    friend class Visit;
    static inline std::vector<Realm*> visited;  // the main island's, and over it that of another scene
};

// The running scene is played for this realm as long as the visit lasts. The scene's first component holds it, so that
// all others there find their own record from their first step to their last.
class Visit {
public:
    explicit Visit(Realm& realm) : realm(realm) { Realm::visited.push_back(&realm); }
    ~Visit() { std::erase(Realm::visited, &realm); }
    Visit(const Visit&) = delete;
    Visit& operator=(const Visit&) = delete;

private:
    Realm& realm;
};

}  // namespace com::brenk::merge_game
