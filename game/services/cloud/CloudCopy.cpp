#include "game/services/cloud/CloudCopy.h"

#include "game/core/save/DataManager.h"
#include "game/services/cloud/CloudReport.h"
#include "game/services/cloud/CloudTable.h"

namespace com::brenk::merge_game {

using outside::Changes;
using outside::Texts;

namespace {

constexpr const char* kComing = "Coming-";

// The names that are written down: of the save that this device has seen last in the cloud, and of those sent since.
constexpr const char* kCloudSaves = "CloudSaves";
std::vector<std::string> OwnSaves() {
    std::vector<std::string> saves;
    FromText(Settings::GetText(kCloudSaves), saves);
    return saves;
}

// It belongs to the island. So whoever takes one over saves it at once, and the list lies there for the other devices.
constexpr const char* kOutgrown = "CloudOutgrown";

// Of this device: a save, and the print of the island that has nothing besides.
constexpr const char* kSaveOfNow = "CloudHasAll";
struct NotedSave {
    std::string save;
    std::string print;  // empty: no island's
    FIELDS(save, print)
};

void Note(const NotedSave& noted) { Settings::SetText(kSaveOfNow, ToText(noted)); }

NotedSave Noted() {
    NotedSave noted;
    FromText(Settings::GetText(kSaveOfNow), noted);
    return noted;
}

// That time has passed is no change, nor is which save brought the amounts.
std::string AmountsAlone(CurrencyDataConfig amounts) {
    amounts.energyLastUpdateDate = {};
    amounts.save = amounts.device = "";
    amounts.outgrown.clear();
    return ToText(amounts);
}

// Finds what differs from the copy.
class Packer : public CloudTable {
public:
    using CloudTable::CloudTable;

    Changes changes;

protected:
    void Entry(const std::string& key, const Write& write, const Read&) override {
        std::string text = write ? write() : "";
        const std::string* there = copy.Find(key);
        if (text.empty() && there) changes[key] = std::nullopt;
        if (!text.empty() && (!there || *there != text)) changes[key] = std::move(text);
    }
};

// Reads the copy back.
class Restorer : public CloudTable {
public:
    using CloudTable::CloudTable;

    bool isComplete = true;

protected:
    void Entry(const std::string& key, const Write&, const Read& read) override {
        const std::string* text = copy.Find(key);
        if (!text) return;
        if (CloudCopy::IsWhole(*text)) return read(*text);
        isComplete = false;
        LogError(Text("a record of the cloud can't be read, it is kept aside---", key));
        Settings::SetText(key + "_bad", *text);
    }
};

}  // namespace

// --- Whose it is ---

bool CloudCopy::HasIsland() const { return records.Has(kAmounts); }

CurrencyDataConfig CloudCopy::Amounts() const {
    CurrencyDataConfig amounts;
    FromText(records.Get(kAmounts), amounts);
    return amounts;
}

bool CloudCopy::IsOwn() const {
    const std::string save = Amounts().save;
    return !save.empty() && Contains(OwnSaves(), save);
}

// While the save that was seen last still lies there, a later one may be on its way: its name stays, too.
void CloudCopy::Adopt() const {
    const std::string save = Amounts().save;
    if (const auto saves = OwnSaves(); saves.empty() || saves.front() != save)
        Settings::SetText(kCloudSaves, ToText(std::vector{save}));
    Settings::SetFloat(kServerDataVersion, float(version));
    DataManager::ForgetLostRecords();
}

void CloudCopy::Expect(std::string save) {
    auto saves = OwnSaves();
    saves.push_back(std::move(save));
    Settings::SetText(kCloudSaves, ToText(saves));
}

void CloudCopy::Forget() {
    Settings::Delete(kCloudSaves);
    Settings::Delete(kOutgrown);
    Settings::Delete(kEntityId);
}

// --- Whether one island has all of another ---

bool CloudCopy::HasOutgrown(const std::string& save) const {
    const auto is = [&](const auto& one) { return one.second == save; };
    const auto isWhole = [](const auto& one) { return IsWhole(one.second); };
    return !save.empty() && std::ranges::any_of(Amounts().outgrown, is) && std::ranges::all_of(records, isWhole);
}

OrderedMap<std::string, std::string> CloudCopy::Outgrown() {
    OrderedMap<std::string, std::string> outgrown;
    FromText(Settings::GetText(kOutgrown), outgrown);
    return outgrown;
}

// An older game writes down its saves, but notes none of them.
void CloudCopy::ForgetOutgrownByOlderGame() {
    if (!Contains(OwnSaves(), Noted().save)) Settings::Delete(kOutgrown);
}

void CloudCopy::NoteSaveOfNow(const std::string& save) { Note({save, Print()}); }

std::string CloudCopy::SaveOfNow() {
    const NotedSave noted = Noted();
    return noted.print == Print() ? noted.save : "";
}

// Another number for each island.
std::string CloudCopy::Print() {
    uint64_t sum = 0;
    for (const auto& [key, text] : CloudCopy().Compare()) sum += std::hash<std::string>()(key + *text);
    return Text(sum);
}

// --- What lies there ---

std::string CloudCopy::Coming(std::string save) { return kComing + std::move(save) + "-"; }

Changes CloudCopy::Compare() const {
    Packer packer(records);
    for (CloudShare* share : CloudShare::All()) share->Pack(packer);
    for (const auto& [key, text] : records)
        if (key.starts_with(kComing)) packer.changes[key] = std::nullopt;
    const std::string amounts = AmountsAlone(DataManager::Instance->GetCurrencyData());
    if (!HasIsland() || AmountsAlone(Amounts()) != amounts) packer.changes[kAmounts] = amounts;
    return std::move(packer.changes);
}

void CloudCopy::Change(const Changes& changes, int64_t newVersion) {
    version = newVersion;
    for (const auto& [key, text] : changes) {
        if (text)
            records[key] = *text;
        else
            records.Remove(key);
    }
}

bool CloudCopy::IsWhole(const std::string& text) {
    std::string mistake;
    Json::Parse(text, &mistake);
    return mistake.empty();
}

// The records as they will be once the save that lies there has put all of them in their places.
Texts CloudCopy::Whole() const {
    CloudCopy whole = *this;
    const std::string coming = Coming(Amounts().save);
    for (const auto& [key, text] : records) {
        std::vector<Changes> pieces;
        if (key.starts_with(coming)) FromText(text, pieces);
        for (const Changes& piece : pieces) whole.Change(piece, version);
    }
    return std::move(whole.records);
}

void CloudCopy::Restore() const {
    const Texts whole = Whole();
    Restorer restorer(whole);
    for (CloudShare* share : CloudShare::All()) share->Restore(restorer);

    const CurrencyDataConfig amounts = Amounts();
    auto outgrown = amounts.outgrown;
    outgrown[amounts.device] = amounts.save;
    if (!restorer.isComplete) outgrown.clear();  // other devices may have what couldn't be read
    Settings::SetText(kOutgrown, ToText(outgrown));
    Note({.save = amounts.save, .print = ""});
}

}  // namespace com::brenk::merge_game
