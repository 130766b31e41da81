/*
 * Checks how JSON text becomes records, ordered maps and game objects, and how much survives when
 * the text is wrong. The fixture writes small content files of its own; tests read them through
 * Template and look at the fields and at the number of error lines. Record and Lamp exist to have
 * fields of many kinds. A mistake inside an object costs an error line, while the rest of the
 * object still comes out.
 */
#include "engine/data/DidYouMean.h"

#include "tests/engine/TestParts.h"

using namespace engine;

namespace {

// MainGame must stay first: a test reads the key "0" as this value.
enum class GameType { MainGame, MetaGame };

struct Reward {
    virtual ~Reward() = default;
    int level = 1;
    FIELDS(level)
};
struct FixedReward : Reward {
    int count = 3;
    FIELDS_OF(Reward, count)
};
REGISTER_KIND(FixedReward, Reward)

struct Record {
    bool isLocked = true;
    int heals = 7;
    float weight = 0.1f;
    std::string name = "none";
    std::optional<OrderedMap<std::string, Json>> itemData;
    OrderedMap<GameType, int> counts;
    OrderedMap<int, std::vector<int>> lists;
    std::vector<std::shared_ptr<Reward>> rewards;
    DateTime until;
    // Read when the text has it, but neither this nor `gift` is written, so ToText leaves them
    // out.
    int hint = 0;
    std::shared_ptr<Reward> gift = std::make_shared<Reward>();
    // The order here is the order in the text, which RecordsSurviveTheirText compares letter by
    // letter.
    FIELDS(isLocked, heals, weight, name, itemData, counts, lists, rewards, until)
    NOT_SAVED(hint, gift)
};

class DataTest : public EngineTest {
protected:
    // The body runs before `content` is destroyed, so the objects go before the content they were
    // built from.
    ~DataTest() override { Scenes::UnloadAll(); }
    void Write(const char* name, const char* text) const { content.Write(Text(name, ".json"), text); }

    const OwnContent content;
};

TEST_F(DataTest, RecordsSurviveTheirText) {
    // Holds the awkward cases: escaped quotes and a line break, a null reward that keeps its
    // place, map keys that are a number or an enum's name, and "MetaGame" before "MainGame"
    // although its value is higher.
    const std::string text =
        R"({"isLocked":false,"heals":-2,"weight":0.3,"name":"a \"b\"\n","itemData":{"Level":2,"z":1.5,"ItemID":20},)"
        R"("counts":{"MetaGame":4,"MainGame":1},"lists":{"7":[1,2]},"rewards":[{"type":"FixedReward","level":2,"count":5},null],)"
        R"("until":"2026-12-24T18:30:00.25"})";
    Record record;
    ASSERT_TRUE(FromText(text, record));
    EXPECT_EQ(ToText(record), text);
    EXPECT_EQ(NewErrors(), 0);
}

// What is missing or wrong keeps its default; only what is wrong is an error line.
TEST_F(DataTest, BadFieldsKeepTheirDefaults) {
    Record record;
    ASSERT_TRUE(FromText(R"({"heals":"many","isLocked":1,"unknown":3,"counts":{"0":1,"Nowhere":2},)"
                         R"("rewards":[{"type":"Nonsense"}],"hint":4,"gift":{"type":"Nonsense"}})",
                         record));
    EXPECT_EQ(record.heals, 7);
    EXPECT_TRUE(record.isLocked);
    EXPECT_EQ(record.counts.Get(GameType::MainGame), 1);
    // A reward of unknown kind is left out, unlike null, which stays in the list as an empty
    // pointer.
    EXPECT_TRUE(record.rewards.empty());
    EXPECT_EQ(record.hint, 4);
    EXPECT_TRUE(record.gift);
    auto table = std::make_shared<Record>();
    FromJson(Json("assets/Missing"), table);
    EXPECT_TRUE(table);
    EXPECT_EQ(NewErrors(), 6);
    for (const char* broken : {"", "null", "{", "{\"a\":1", "[1,2}"}) EXPECT_FALSE(FromText(broken, record)) << broken;
    // A reader that calls itself for each bracket could run out of stack here; it must answer
    // false instead.
    EXPECT_FALSE(FromText(std::string(100'000, '['), record));
}

TEST_F(DataTest, MapsKeepTheirOrderHoweverLarge) {
    OrderedMap<int, int> map;
    // Filled downwards so that the order of insertion differs from the order of keys. Writing 50
    // again adds no entry, 98 goes and 200 joins at the end: 100 - 1 + 1 = 100.
    for (int i = 99; i >= 0; --i) map[i] = i;
    map[50] = -1;
    map.Remove(98);
    map[200] = 3;
    EXPECT_EQ(map.front().first, 99);
    EXPECT_EQ(map.back().first, 200);
    EXPECT_EQ(map.Get(50), -1);
    EXPECT_FALSE(map.Has(98));
    EXPECT_EQ(map.size(), 100u);
}

TEST_F(DataTest, ALargeFileIsReadEntryByEntry) {
    const auto entries = Json::Split("{ // all\n \"a\": [1, {\"b\": 2}],\n\n \"c: d\": -3.5, \"e\": {},\n}");
    std::string found;
    for (const auto& entry : entries)
        found += Text(entry.name, " on line ", entry.line, " is ", Json::Parse(entry.text).Write(), "\n");
    EXPECT_EQ(found, "a on line 2 is [1,{\"b\":2}]\nc: d on line 4 is -3.5\ne on line 4 is {}\n");
}

// A lamp that content can switch.
class Lamp : public Component {
public:
    int power = 1;
    Ref<Lamp> bulb;
    Ref<GameObject> shade;
    AuthoredEvent click;
    Template spare;
    std::shared_ptr<Record> record;
    const ComponentClass* opens = nullptr;
    int switched = 0;
    void Switch(int times) { switched += times; }
    FIELDS_OF(Component, power, bulb, shade, click, spare, record, opens)
    OPERATIONS(Switch)
};
REGISTER(Lamp)

TEST_F(DataTest, TemplatesBuildOnOneAnother) {
    // A setting is a short name for a field deeper inside: "text": 8 in views/Big goes to
    // Inner.Lamp.power.
    Write("views/Lamp", R"({
        "settings": { "text": "Inner.Lamp.power", "click": "Lamp.click" },  // comments are welcome
        "Lamp": { "power": 5, "record": { "heals": 9 }, "opens": "Lamp" },
        "children": [ { "name": "Inner", "position": [1, 2, 3], "Lamp": {} }, { "name": "shade" }, ]
    })");
    Write("views/Big", R"({ "template": "views/Lamp", "text": 8, "Lamp": { "bulb": "Inner" },
        "change": { "Inner": { "active": false } },
        "children": [ { "template": "views/Lamp", "click": ["Switch", 2], "change": { "shade": { "name": "other" } } } ] })");
    Template big("views/Big");
    ASSERT_TRUE(big);
    EXPECT_EQ(NewErrors(), 0);
    EXPECT_EQ(big.Get<Lamp>()->power, 5);
    EXPECT_EQ(big.Get<Lamp>()->opens, &big.Get<Lamp>()->Class());

    GameObject& one = big.Copy();
    GameObject& two = big.Copy(&one, {4, 0, 0});
    Lamp& lamp = *two.Get<Lamp>();
    Lamp* inner = two.Child("Inner")->Get<Lamp>();
    EXPECT_EQ(two.name, "Big");
    EXPECT_EQ(two.Position(), vec3(4, 0, 0));
    EXPECT_EQ(lamp.bulb, inner);
    EXPECT_EQ(inner->power, 8);
    EXPECT_FALSE(inner->object.IsActive());
    // No content sets `shade`: the reference was filled with the child that has the field's name.
    EXPECT_EQ(lamp.shade, two.Child("shade"));

    // Copies share no record, and an event calls the copy's own component.
    lamp.record->heals = 1;
    EXPECT_EQ(one.Get<Lamp>()->record->heals, 9);
    two.Child("Lamp")->Get<Lamp>()->click.Call();
    EXPECT_EQ(two.Child("Lamp")->Get<Lamp>()->switched, 2);
    EXPECT_EQ(lamp.switched, 0);
}

TEST_F(DataTest, MistakesInContentAreOneLineEach) {
    // The JSON itself is well formed here; the fault is in a name or a value. "Switch" fails for
    // want of its number, "twin" because two objects answer to it.
    const char* kMistakes[] = {
        R"({ "Lamp": { "power": "strong" } })",
        R"({ "Lamp": { "bulb": "nobody" } })",
        R"({ "Lamp": { "bulb": "twin" }, "children": [ { "name": "twin", "Lamp": {} }, { "name": "twin", "Lamp": {} } ] })",
        R"({ "Lamp": { "click": "Explode" } })",
        R"({ "Lamp": { "click": "Switch" } })",
        R"({ "Lamp": { "spare": "views/Missing" } })",
        R"({ "Lamp": { "opens": "Lamb" } })",
        R"({ "Lamp": { "pover": 3 } })",
        R"({ "position": [1, "two", 3] })",
        R"({ "Lamb": {} })",
        R"({ "potision": [1, 2, 3] })",
        R"({ "template": "../../etc/passwd" })",
        R"({ "children": [ 3 ] })",
    };
    for (const char* mistake : kMistakes) {
        // The cases share one file name, so the template read for the last one must be dropped
        // first.
        Template::Forget();
        Write("views/Wrong", mistake);
        const int before = ErrorsLogged();
        EXPECT_TRUE(Template("views/Wrong")) << mistake;
        EXPECT_EQ(ErrorsLogged() - before, 1) << mistake;
    }
}

TEST_F(DataTest, AMisspeltNameIsAnsweredWithTheLikeliest) {
    const std::vector<std::string> known{"Corn",       "items/Corn",   "Mint", "views/WishRow", "board/producers/Well",
                                         "items/Well", "OnOrderButton"};
    // The pairs fix how far a guess may go: swapped letters and case are forgiven, and
    // "board/Well" prefers the Well under board to the one under items. A beginning such as
    // "OnOrder" is completed, but "MintView" isn't cut down to "Mint".
    const std::pair<const char*, const char*> kNames[] = {{"cron", "Corn"},
                                                          {"items/Crn", "items/Corn"},
                                                          {"views/WhishRow", "views/WishRow"},
                                                          {"Mnit", "Mint"},
                                                          {"board/Well", "board/producers/Well"},
                                                          {"OnOrder", "OnOrderButton"},
                                                          {"Dragon", nullptr},
                                                          {"views/Juicer", nullptr},
                                                          {"MintView", nullptr},
                                                          {"", nullptr}};
    for (auto& [name, meant] : kNames)
        EXPECT_EQ(DidYouMean(name, known), meant ? Text("; did you mean \"", meant, "\"?") : "") << name;
}

TEST_F(DataTest, AFileWithATypingMistakeKeepsWhatStandsBeforeIt) {
    // The second child lacks a colon, so reading stops there with power and Inner already taken.
    // In views/Lamp the colon is missing after the very first key, before there is anything to
    // keep.
    Write("views/Torn", R"({ "Lamp": { "power": 3 }, "children": [ { "name": "Inner" }, { "nme" 5 } ] })");
    Write("views/Lamp", R"({ "Lamp" { "power": 3 } })");
    Template torn("views/Torn"), lamp("views/Lamp");
    EXPECT_EQ(NewErrors(), 2);
    ASSERT_TRUE(torn && torn.Get<Lamp>());
    EXPECT_EQ(torn.Get<Lamp>()->power, 3);
    EXPECT_TRUE(torn.Copy().Child("Inner"));
    EXPECT_TRUE(lamp && lamp.Get<Lamp>()) << "a file that is named after a class still makes one";
}

TEST_F(DataTest, ATemplateThatBuildsOnItselfEnds) {
    Write("views/Loop", R"({ "template": "views/Loop" })");
    Template loop("views/Loop");
    EXPECT_EQ(NewErrors(), 1);
    // Without a stop the work would double with each level: 2, 4, 8, and over a billion after 30.
    Write("views/Twins", R"({ "children": [ { "template": "views/Twins" }, { "template": "views/Twins" } ] })");
    Template twins("views/Twins");
    EXPECT_EQ(NewErrors(), 3);
    Write("views/Nest", R"({ "Lamp": { "spare": "views/Nest" } })");
    Template nest("views/Nest");
    EXPECT_EQ(NewErrors(), 4);
}

}  // namespace
