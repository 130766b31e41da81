#include "engine/pictures/making/Fonts.h"
#include "game/core/catalogue/ItemContainer.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/text/MergeLocalization.h"
#include "game/producers/items/ChestItem.h"
#include "game/services/content/RemoteData.h"
#include "game/services/language/LanguageSelectionView.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

// Opens a part of what the game is filled with. Whatever is misspelt, missing or in the wrong place is an error line.
class ContentTest : public GameTest {
protected:
    ~ContentTest() override { EXPECT_EQ(NewErrors(), 0) << "The lines above say what is wrong."; }
};

int IdOf(const Json& chain) {
    int id = -1;
    FromJson(chain, id);
    return id;
}

// Two ids stand for the chest and the piece of the season that runs. All seasons have the same levels.
int IdOfReward(const Json& chain) {
    const int id = IdOf(chain);
    return id == ItemIDConstant::SeasonalEventChest_NotToUseInItem  ? IdOf("ClocksChests")
           : id == ItemIDConstant::SeasonalEventItem_NotToUseInItem ? IdOf("Clocks")
                                                                    : id;
}

bool HasText(const std::string& term) { return MergeLocalization::HasText(term); }

}  // namespace

TEST_F(ContentTest, TemplatesAndScenesHoldTogether) {
    for (const char* folder : {"board", "figures", "views", "scenes"})
        for (const std::string& file : Content::List(folder)) {
            const Template tree(file);
            ASSERT_TRUE(tree) << file;
            tree.CopyInactive().DestroyNow();
        }
}

namespace {

// Whether a value refers to any object of its file.
class AnyReference : public Twins {
public:
    static bool In(const Field& field, void* value) {
        AnyReference any;
        field.type->rebind(*field.type, value, any);
        return any.isFound;
    }

private:
    Referable* TwinOf(Referable&) const override { return isFound = true, nullptr; }
    mutable bool isFound = false;
};

bool IsFilled(const Field& field, void* value) {
    JsonWriter writer;  // it tells of records, lists and templates, but never of objects
    field.type->write(*field.type, writer, value);
    const Json written = Json::Parse(writer.Take());
    const bool isEmpty = written.AsList().empty() && written.AsMap().size() == 0 && written.Text().empty();
    return !isEmpty || (field.type->rebind && AnyReference::In(field, value));
}

// Lists and maps refer to something when their elements do.
bool IsReference(const engine::Type& type) {
    if (&type == &engine::detail::TypeOf<Template>()) return true;
    return type.rebind && (!type.element || IsReference(*type.element));
}

}  // namespace

// A reference that nothing fills does nothing, and says nothing. These may be empty.
constexpr std::string_view kMayBeEmpty[] = {
    "Cell.groupCells",                               // no cell is covered with another
    "TutorialMono.baseTutorialMonoBehaviour",        // it is made for those that have none
    "UIAnimationViewGroup.listUIAnimationViewData",  // windows fill it as they open
    "SpriteRenderer.material",                       // the code's business
    "GuestRealm.energy",                             // who visits brings the island's own
    "GuestRealm.xP",                                 // nobody rises in level there
};

TEST_F(ContentTest, EveryReferenceIsFilledSomewhere) {
    // A field that classes have from a common base lies at the same place in all of them.
    std::map<std::pair<std::string, uint32_t>, std::string> empty;
    std::set<std::pair<std::string, uint32_t>> filled;
    const auto look = [&](const Template& tree) {
        GameObject& copy = tree.CopyInactive();
        for (Component* part : copy.GetAllBelow<Component>())
            for (const Field& field : part->Class().fields.Of(part)) {
                if (!IsReference(*field.type)) continue;
                const std::pair<std::string, uint32_t> key{field.name, field.offset};
                if (IsFilled(field, reinterpret_cast<char*>(part) + field.offset))
                    filled.insert(key);
                else
                    empty.emplace(key, part->Class().name);
            }
        copy.DestroyNow();
    };
    for (const char* folder : {"board", "figures", "views", "scenes", "managers"})
        for (const std::string& file : Content::List(folder))
            if (file.find("/cases/") == file.npos && file.find("/bench/") == file.npos) look(Template(file));
    for (const std::string& file : Content::List("items"))
        for (const auto& [level, item] : Content::Load<ItemContainer>(file)->items) look(item.baseItem);
    for (const auto& [field, owner] : empty) {
        const std::string name = Text(owner, ".", field.first);
        EXPECT_TRUE(filled.count(field) || Contains(kMayBeEmpty, name)) << "nothing fills " << name;
    }
}

TEST_F(ContentTest, PicturesCanBeMade) {
    for (const std::string& file : Content::List("pictures"))
        for (const auto& [name, line] : Content::Read(file).AsMap()) EXPECT_TRUE(Picture::Exists(name)) << name;
}

// A player who merges up a chain always gets something that can be seen and has a name.
TEST_F(ContentTest, ChainsAreComplete) {
    const auto ids = Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig;
    for (const auto& [id, name] : ids->idMapping) {
        const auto chain = Content::Load<ItemContainer>(name);
        ASSERT_TRUE(chain) << name;
        EXPECT_EQ(IdOf(name.substr(name.rfind('/') + 1)), id) << name << " shares its name with another chain";
        for (int level = 0; level < int(chain->items.size()); ++level) {
            EXPECT_TRUE(chain->GetItem(level)) << name << " " << level;
            EXPECT_TRUE(chain->GetRender(level)) << name << " " << level;
            EXPECT_TRUE(HasText(chain->GetName(level))) << name << " " << level;
        }
    }
    for (const auto& [scene, needs] : Content::Load<RemoteDataMapping>("assets/RemoteDataMapping")->remoteDataMapping)
        for (const std::string& key : needs->GetRemoteAssetKey()) EXPECT_NE(ids->GetIdFromName(key), -1) << key;
}

// Rewards, wishes, recipes and the like name items by chain and level.
static void ExpectItems(const Json& part, const ItemIDMappingConfig& ids) {
    const auto chainOf = [&](const Json& chain) {
        const int id = IdOfReward(chain);
        EXPECT_TRUE(ids.idMapping.Has(id)) << chain.Place() << ": there is no chain " << chain.Write();
        return Content::Load<ItemContainer>(ids.GetNameFromId(id));
    };
    const auto expect = [&](const Json& id, int level) {
        const auto chain = chainOf(id);
        EXPECT_TRUE(chain && chain->GetItem(level)) << id.Place() << ": it has no level " << level;
    };
    for (const Json& each : part.AsList()) ExpectItems(each, ids);
    for (const auto& [key, value] : part.AsMap()) {
        Json::List named;
        if (key == "itemIds") named = value.AsList();
        if ((key == "itemID" || key == "itemId") && value.Int() >= 0) named = {value};
        for (const Json& id : named) {
            expect(id, std::max(part["level"].Int(), part["itemLevel"].Int()));
            for (const Json& level : part["levels"].AsList()) expect(id, level.Int());  // one of them is drawn
        }
        ExpectItems(value, ids);
    }
}

TEST_F(ContentTest, WhatIsGivenOrAskedForCanBeMade) {
    const auto ids = Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig;
    for (const std::string& file : Content::List("")) ExpectItems(Content::Read(file), *ids);
}

TEST_F(ContentTest, AllTipsThatAreWrittenAreTold) {
    std::set<std::string> told, written;
    for (const Json& tip : Content::Read("views/LoadingView")["LoadingView"]["tips"].AsList()) told.insert(tip.Text());
    for (const auto& [category, texts] : Content::Read("texts/English").AsMap())
        for (const auto& [term, text] : texts.AsMap())
            if (term.starts_with("Tip ")) written.insert(term);
    EXPECT_EQ(told, written);
}

// What stands under these names in a record is a term, and so needs words. So do a live event and a page of the book.
static void ExpectTexts(const std::string& file, const Json& part) {
    constexpr std::string_view kTerms[] = {"recipeName",  "lableStringText", "message",          "title",
                                           "discription", "story",           "eventaDescription"};
    for (const Json& each : part.AsList()) ExpectTexts(file, each);
    std::vector<std::string> terms;
    const std::string event = part["eventName"].Text(), page = part["itemName"].Text();
    if (!part["eventaDescription"].IsNull()) terms = {event};
    if (!part["requidItemContainerItemId"].IsNull()) terms = {page, page + " line"};
    for (const auto& [key, value] : part.AsMap()) {
        if (value.IsText() && Contains(kTerms, key)) terms.push_back(value.Text());
        ExpectTexts(file, value);
    }
    for (const std::string& term : terms) EXPECT_TRUE(HasText(term)) << file << ": " << term;
}

TEST_F(ContentTest, NoWordsAreMissing) {
    constexpr std::string_view kOthers[] = {"managers/StoryManager", "scenes/PatternCard"};  // have no terms there
    for (const char* folder : {"assets", "items", "managers", "scenes", "tutorials"})
        for (const std::string& file : Content::List(folder))
            if (!Contains(kOthers, file) && !file.starts_with("scenes/cases/")) ExpectTexts(file, Content::Read(file));
    for (const std::string& file : WishFiles())
        for (const Json& quest : Content::Read(file)["allQuests"].AsList())
            for (const auto& [field, ending] : {std::pair("title", ""), {"discription", " help"}}) {
                const std::string term = Text("quest ", quest["questID"].Int(), ending);
                EXPECT_TRUE(!quest[field].IsNull() || HasText(term)) << term;
            }
}

// A level's list is written by hand beside the dishes. By then all that they take must grow.
TEST_F(ContentTest, HeroesWishForDishesThatAreKnown) {
    std::map<std::string, int> growsFrom;
    for (const Json& part : Content::Read("board/Board")["children"].AsList())
        for (size_t i = 0; i < part["InventoryManager"]["ingredientsIds"].AsList().size(); ++i)
            growsFrom[part["InventoryManager"]["ingredientsIds"][i].Text()] =
                part["InventoryManager"]["ingredientsCropUnlockLevels"][i].Int();
    const Json& recipes = Content::Read("assets/Recipes");
    std::map<int, int> knownFrom, growsAllFrom;
    for (const Json& dish : recipes["allRecipeConfigs"].AsList()) {
        knownFrom[dish["id"].Int()] = dish["unlockLevel"].Int();
        for (const auto& [ingredient, count] : dish["ingredients"].AsMap())
            growsAllFrom[dish["id"].Int()] = std::max(growsAllFrom[dish["id"].Int()], growsFrom.at(ingredient));
    }
    std::set<int> wished;
    for (const auto& [level, dishes] : recipes["levelRecipeConfigs"].AsMap())
        for (const Json& dish : dishes.AsList()) {
            EXPECT_TRUE(knownFrom.count(dish.Int())) << dish.Place();
            EXPECT_LE(knownFrom[dish.Int()], std::stoi(level)) << dish.Place();
            EXPECT_LE(growsAllFrom[dish.Int()], std::stoi(level)) << dish.Place();
            wished.insert(dish.Int());
        }
    EXPECT_EQ(wished.size(), knownFrom.size()) << "nobody ever wishes for some dish";
}

// Somebody in a story whom nobody has drawn, or who has no place in it, would be missing there without an error.
TEST_F(ContentTest, WhoTalksIsThere) {
    const auto figures = Content::List("figures");
    for (const std::string& file : Content::List("stories")) {
        const Json& story = Content::Read(file);
        const auto& places = story["characterPositions"].AsMap();
        const auto expectPlace = [&](const Json& who) {
            const bool isOnStage = places.empty();  // with all the others
            EXPECT_TRUE(isOnStage || places.Has(who["characterName"].Text())) << who.Place();
        };
        for (const auto& [name, side] : places)
            EXPECT_TRUE(std::ranges::count(figures, "figures/" + name)) << file << ": " << name;
        for (const Json& line : story["singleDialogues"].AsList()) {
            expectPlace(line["speakerConfig"]);
            for (const Json& who : line["listeners"].AsList()) expectPlace(who);
        }
    }
}

// What is made for the first time waits in its board's book, so each chain needs a place in one. Heroes have their own.
TEST_F(ContentTest, EveryChainIsInTheBook) {
    std::vector<int> known{ItemIDConstant::Character, ItemIDConstant::DragonItem};
    const auto add = [&](const Json& ids) {
        for (const Json& id : ids.AsList()) known.push_back(IdOf(id));
    };
    for (const auto& [file, manager] : {std::pair("managers/DiscoveryManager", "DiscoveryManager"),
                                        {"managers/isle/ActiveEventDiscoveryManager", "ActiveEventDiscoveryManager"},
                                        {"managers/snoring/DiscoveryManager", "ActiveEventDiscoveryManager"}}) {
        const Json& book = Content::Read(file)[manager];
        add(book["nonDiscovaryItem"]);
        for (const auto& [tab, pages] : book["contents"]["tabs"].AsMap())
            for (const Json& page : pages.AsList()) add(page["requidItemContainerItemId"]);
    }
    for (const auto& [hero, pieces] :
         Content::Read("managers/CharacterManager")["CharacterManager"]["characterItems"].AsMap())
        known.push_back(IdOf(pieces));
    for (const auto& [id, name] :
         Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig->idMapping)
        if (!name.starts_with("items/cases/")) {
            EXPECT_TRUE(Contains(known, id)) << name;
        }
}

// Events give points for merging by category. The chains that are named here are never merged.
TEST_F(ContentTest, WhatIsMergedHasACategory) {
    std::vector<std::string> known{"Castle",  "Dishes", "Dragons",   "Eleventh", "Juice",
                                   "Letters", "Lost",   "LongTable", "Mines"};
    const Json& helper = Content::Read("managers/ItemRewardseparateHelper")["ItemRewardseparateHelper"];
    for (const auto& [category, chains] : helper["itemIdAndTypeMap"].AsMap())
        for (const Json& chain : chains["itemIds"].AsList()) known.push_back(chain.Text());
    for (const std::string& file : Content::List("items")) {
        const std::string folder = file.substr(0, file.rfind('/')), chain = file.substr(folder.size() + 1);
        const bool isElsewhere = folder == "items/isle" || folder == "items/snoring" || folder == "items/cases";
        const bool isMerged = !isElsewhere && Content::Read(file)["items"].AsMap().size() > 1;
        EXPECT_TRUE(!isMerged || Contains(known, chain))
            << chain << " needs a category in managers/ItemRewardseparateHelper.json";
    }
}

// The chains that land, presents and shops bring, by their names.
static void AddWhatIsGiven(const Json& part, std::vector<std::string>& given) {
    for (const Json& each : part.AsList()) AddWhatIsGiven(each, given);
    for (const auto& [key, value] : part.AsMap()) {
        if (key == "Keepsake") continue;  // only reminds
        if (key == "itemID" || key == "itemId") given.push_back(value.Text());
        if (key == "itemIds" || key == "decorationItems")
            for (const Json& chain : value.AsList()) given.push_back(chain.Text());
        if (key == "signs")
            for (const auto& [sign, things] : value.AsMap())
                for (const Json& thing : things.AsList()) given.push_back(thing.Text());
        AddWhatIsGiven(value, given);
    }
}

// A page that nobody could ever fill would be a promise that isn't kept.
TEST_F(ContentTest, WhatStandsInTheBookCanBeFound) {
    constexpr std::string_view kOnlyAsk[] = {"assets/Quests", "assets/DailyTasks", "managers/", "tutorials/", "views/"};
    std::vector<std::string> given{"Castle"};
    for (const std::string& file : Content::List("")) {
        const bool onlyAsks = std::ranges::any_of(kOnlyAsk, [&](auto who) { return file.starts_with(who); });
        if (!onlyAsks && file.find("cases/") == file.npos) AddWhatIsGiven(Content::Read(file), given);
    }
    AddWhatIsGiven(Content::Read("managers/MarketManager"), given);
    for (const Json& wish : Content::Read("assets/Quests")["allQuests"].AsList()) {
        AddWhatIsGiven(wish["presents"], given);
        AddWhatIsGiven(wish["found"], given);
    }
    for (const auto& [tab, pages] :
         Content::Read("managers/DiscoveryManager")["DiscoveryManager"]["contents"]["tabs"].AsMap())
        for (const Json& page : pages.AsList())
            for (const Json& chain : page["requidItemContainerItemId"].AsList())
                EXPECT_TRUE(Contains(given, chain.Text())) << "nothing gives " << chain.Text();
}

static bool HasWords(const std::string& text) {
    const auto isLetter = [](char sign) { return std::isalpha(uint8_t(sign)); };
    return text.find('<') == text.npos && std::ranges::count_if(text, isLetter) > 1;
}

static std::vector<std::string> Languages() {
    std::vector<std::string> languages;
    for (const auto& [code, language] : Content::Read("texts/Languages").AsMap()) languages.push_back(language.Text());
    return languages;
}

// The pictures and places for numbers in a text, which are the same in each language.
static std::multiset<std::string> MarksIn(const std::string& text) {
    std::multiset<std::string> marks;
    for (size_t at = text.find_first_of("{<"); at != text.npos; at = text.find_first_of("{<", at + 1))
        marks.insert(text.substr(at, text.find_first_of("}>", at) - at));
    return marks;
}

// A new term needs its words in each language.
TEST_F(ContentTest, EachLanguageHasWordsForAll) {
    const auto expectSame = [](const std::string& language, const std::string& other) {
        const Json& texts = Content::Read("texts/" + other);
        for (const auto& [category, terms] : Content::Read("texts/" + language).AsMap())
            for (const auto& [term, text] : terms.AsMap()) {
                const Json& same = texts[category][term];
                EXPECT_TRUE(same.IsText()) << other << " lacks " << category << ", \"" << term << "\"";
                if (same.IsText()) {
                    EXPECT_EQ(MarksIn(text.Text()), MarksIn(same.Text())) << other << ": " << term;
                }
            }
    };
    for (const std::string& language : Languages()) expectSame(language, "English"), expectSame("English", language);
}

// Stories carry their own words: a language that a line lacks is heard in English.
TEST_F(ContentTest, StoriesAreToldInEachLanguage) {
    for (const std::string& file : Content::List("stories"))
        for (const Json& line : Content::Read(file)["singleDialogues"].AsList())
            for (const std::string& language : Languages())
                EXPECT_FALSE(line["dialogue"][language].Text().empty())
                    << line.Place() << " isn't told in " << language;
}

// A paragraph that is new in one language, as about a player's data, belongs in all.
TEST_F(ContentTest, PagesSayAsMuchInEachLanguage) {
    const auto tagsOf = [](const std::string& page) {
        return MarksIn(ReadFile(Content::Folder() + "/" + page + ".html").value_or("")).size();
    };
    for (const std::string& language : Languages())
        for (const auto& [page, told] : Content::Read("texts/" + language)["Pages"].AsMap()) {
            EXPECT_GT(tagsOf(page), 0u) << page;
            EXPECT_EQ(tagsOf(told.Text()), tagsOf(page)) << told.Text();
        }
}

TEST_F(ContentTest, FontsHaveAllLetters) {
    const auto draw = [](char32_t letter) { return Fonts::Draw(letter, 40, 0); };
    const Pixels none = draw(0xF0000);  // the sign for a letter that no font has
    const auto isNone = [&](const Pixels& drawn) { return drawn.width == none.width && drawn.bytes == none.bytes; };
    std::set<char32_t> letters{U'🦄'};  // players have such signs in their names
    for (const std::string& language : Languages()) {
        const std::string all = Content::Read("texts/" + language).Write();
        for (size_t at = 0; at < all.size();) letters.insert(Letters::Next(all, at));
    }
    for (const char32_t letter : letters) EXPECT_TRUE(letter <= ' ' || !isNone(draw(letter))) << uint32_t(letter);
}

constexpr float kLegible = 24;  // on a phone of 640 × 360 points: eight of them

// All that a window says by itself stands in the text table, and can be read in its place.
static void ExpectWordsToFit() {
    GameObject& screen = GameObject::Make("Screen");
    screen.Add<Rect>().SetSize({1920, 1080});
    for (const char* folder : {"board", "views", "outside"})
        for (const std::string& file : Content::List(folder)) {
            if (Content::Read(file)["children"].IsNull() && Content::Read(file)["template"].IsNull()) continue;
            GameObject& view = Template(file).CopyInactive(&screen);
            for (Label* label : view.GetAllBelow<Label>()) {
                if (label->size < 1) continue;  // that stands on the board, in units of the world
                EXPECT_GE(label->size, kLegible) << file << ", " << label->object.name;
                if (label->smallestSize > 0) label->smallestSize = std::max(label->smallestSize, kLegible);
            }
            for (LocalizedLabel* words : view.GetAllBelow<LocalizedLabel>()) {
                auto* label = words->object.Get<Label>();
                if (!label || words->term.empty()) continue;
                EXPECT_TRUE(HasText(words->term)) << file << ": " << words->term;
                label->text = MergeLocalization::GetTranslate(words->term);
                EXPECT_TRUE(label->FitsIn()) << file << ", " << label->object.name << ": " << label->text;
            }
            for (const Label* label : view.GetAllBelow<Label>())
                if (!label->object.Get<LocalizedLabel>() && !label->object.GetAbove<LanguageSelectionButton>() &&
                    !file.starts_with("board/cases/")) {
                    EXPECT_FALSE(HasWords(label->text)) << file << ", " << label->object.name << ": " << label->text;
                }
            view.DestroyNow();
        }
    screen.DestroyNow();
}

TEST_F(ContentTest, WordsFitTheirFrames) {
    for (const std::string& language : Languages()) {
        SCOPED_TRACE(language);
        MergeLocalization::Speak(language);
        ExpectWordsToFit();
    }
}

// Whoever would like to set out says why.
TEST_F(ContentTest, TravellersHaveTheirReasons) {
    GameObject& question = Template("views/FarewellView").CopyInactive();
    Label& reason = *question.Child("infoMessageText")->Get<Label>();
    const auto ids = Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig;
    for (const std::string& language : Languages()) {
        MergeLocalization::Speak(language);
        for (const auto& [id, file] : ids->idMapping) {
            const auto chain = Content::Load<ItemContainer>(file);
            const int last = int(chain->items.size()) - 1;
            if (!chain->GetItem(last).Get<TravellerItem>()) continue;
            const std::string term = chain->GetName(last) + " leaves";
            EXPECT_TRUE(HasText(term)) << term;
            reason.text = MergeLocalization::GetTranslate(term);
            EXPECT_TRUE(reason.FitsIn()) << language << ": " << reason.text;
        }
    }
    question.DestroyNow();
}

// The book has the least room for a thing's name, and by it two things are told apart.
TEST_F(ContentTest, NamesHaveRoomInTheBook) {
    GameObject& thing = Template("views/book/Thing").CopyInactive();
    Label& name = *thing.Child("itemName")->Get<Label>();
    name.smallestSize = 0;  // it keeps its size
    const auto ids = Content::Load<OtherPrefabHolder>("assets/PrefabHolder")->itemIdMappingConfig;
    for (const std::string& language : Languages()) {
        MergeLocalization::Speak(language);
        std::map<std::string, std::string> terms;  // by names
        for (const auto& [id, file] : ids->idMapping) {
            const auto chain = Content::Load<ItemContainer>(file);
            for (int level = 0; level < int(chain->items.size()); ++level) {
                const std::string term = chain->GetName(level);
                name.text = MergeLocalization::GetTranslate(term);
                EXPECT_TRUE(name.FitsIn()) << language << ", " << file << " " << level << ": " << name.text;
                EXPECT_EQ(terms.try_emplace(name.text, term).first->second, term) << language << ": " << name.text;
            }
        }
    }
    thing.DestroyNow();
}
